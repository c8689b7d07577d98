/*
 * Draws a level as one SVG and turns pointer positions back into cells. draw is meant to be called
 * often: it compares a short key for each cell, and the markup of the effects, with what was shown
 * last, and rebuilds just what differs. Between rebuilds the moving water and the countdown change
 * through the dash pattern of strokes remembered in `front` and `ring`.
 */
import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import { replay } from "../../game-kit/boards/replay";
import {
  CELL,
  CURSOR,
  EDGE,
  groundSvg,
  inCell,
  outletSvg,
  pieceSvg,
  rockSvg,
  sourceSvg,
  WAVES,
  waterSvg,
} from "./drawing";
import type { Level } from "./level";
import { COLS, NN, ROWS } from "./pieces";

const RIM = 8;
const SIDE = COLS * CELL + 2 * RIM;

/** The countdown's ring around the source. Its end moves back to the top. */
const RING = `<circle class="fl-ring" cx="50" cy="50" r="44" pathLength="100" transform="rotate(-90 50 50)"/>`;

/**
 * The source comes first, then rock, then a piece. An empty grid entry is an empty string and is
 * returned as it is, so the cell stays blank.
 */
function cellSvg({ grid, rock, src, srcDir, segs }: Level, cell: number): string {
  const piece = grid[cell];
  const water = waterSvg(piece, segs[cell]);
  if (cell === src) return sourceSvg(srcDir) + (water && water + WAVES);
  if (rock[cell]) return rockSvg(cell);
  return piece && pieceSvg(piece) + water;
}

function puddle({ i, side }: { i: number; side: number }): string {
  const drops =
    '<ellipse rx="34" ry="24"/><circle cx="22" cy="-18" r="9"/><circle cx="-26" cy="14" r="7"/>';
  return inCell(i, COLS, `<g class="fl-puddle" transform="translate(${EDGE[side]})">${drops}</g>`);
}

/** The board as an SVG. Most animation frames change only the dash pattern of one stroke. */
export function makeBoard() {
  const { $, $$, clamp, el } = Tavrin;
  // One group per cell in index order, so that `cells[cell]` is the right node.
  const holders = Array.from({ length: NN }, (_, cell) =>
    inCell(cell, COLS, '<g class="fl-cell"></g>'),
  );
  const root = el("div", {
    class: "fl-board",
    role: "img",
    tabindex: "0",
    html: `<svg viewBox="${-RIM} ${-RIM} ${SIDE} ${SIDE}" aria-hidden="true">${groundSvg(COLS, ROWS, RIM)}${holders.join("")}<g class="fl-effects"></g></svg>`,
  });
  const cells = $$<Element>(".fl-cell", root);
  const [effects] = $$<Element>(".fl-effects", root);
  // An empty key is also the key of an empty cell, so blank cells are not touched on the first
  // draw.
  const keys = cells.map(() => ""); // describes what each cell shows
  let shownEffects = "";
  let ring: Element | null = null;
  let front: Element | null = null; // the stroke that the water's head draws

  // Where a path length is 100, as on the ring, a part of 0.25 draws a quarter, and the gap of 200
  // keeps a second dash from showing. Clamping matters at the source, where the value is negative
  // for the first half.
  const dash = (stroke: Element | null, part: number) =>
    stroke?.setAttribute("stroke-dasharray", `${100 * clamp(part, 0, 1)} 200`);

  function drawCells(level: Level): void {
    const { grid, rock, src, srcDir, segs, head } = level;
    cells.forEach((node, cell) => {
      const holds = rock[cell] ? "r" : cell === src ? `s${srcDir}` : grid[cell];
      // The key changes with the content, with the number of water segments and when the head
      // enters or leaves. Progress within a cell is left out, as it would force a rebuild on every
      // frame.
      const key = holds && `${holds}|${segs[cell].length}${head?.i === cell ? "|h" : ""}`;
      if (key === keys[cell]) return;
      keys[cell] = key;
      node.innerHTML = cellSvg(level, cell);
      // Rebuilding replaces the nodes, so the head's stroke has to be looked up again. The last
      // one is the newest; on later frames `front` still points to it.
      if (head?.i === cell) front = $$<Element>(".fl-water", node).pop() ?? null;
    });
    // the water starts at the centre of the source
    if (head) dash(front, head.i === src ? 2 * head.p - 1 : head.p);
  }

  function drawEffects({ cd, cd0, src, srcDir, spill, passed }: Level, cursor: number): void {
    const markup = [
      cd > 0 ? inCell(src, COLS, RING + outletSvg(srcDir)) : "",
      spill && !passed ? puddle(spill) : "",
      cursor >= 0 ? inCell(cursor, COLS, CURSOR) : "",
    ].join("");
    // Compared with the remembered string, since reading innerHTML back can return different text
    // for the same markup.
    if (markup !== shownEffects) {
      shownEffects = markup;
      effects.innerHTML = markup;
      ring = $<Element>(".fl-ring", effects);
    }
    // With 6.5 of 26 left the ring shows a quarter. Once `cd` reaches 0 there is no ring, and the
    // call does nothing.
    dash(ring, cd / cd0);
  }

  /** `cursor` is -1 if hidden. */
  function draw(level: Level, cursor: number, label: string): void {
    drawCells(level);
    drawEffects(level, cursor);
    root.classList.toggle("fl-board--keys", cursor >= 0);
    // Written only when it differs, so that the attribute isn't changed on every frame.
    if (root.getAttribute("aria-label") !== label) root.setAttribute("aria-label", label);
  }

  function animate(cell: number, motion: "swap" | "refuse"): void {
    // Removes the class of an earlier motion, so that swap and refuse are never both set.
    cells[cell].setAttribute("class", "fl-cell");
    replay(cells[cell], `fl-cell--${motion}`);
  }

  /** The cell under a pointer, or -1 on the frame. */
  function cellAt({ clientX, clientY }: Spot): number {
    const { left, top, width, height } = root.getBoundingClientRect();
    // Scales the position to SVG units and takes off the rim, where the view box starts. On the
    // left or top rim the result is negative.
    const line = (part: number) => Math.floor((part * SIDE - RIM) / CELL);
    const col = line((clientX - left) / width);
    const row = line((clientY - top) / height);
    return col >= 0 && col < COLS && row >= 0 && row < ROWS ? row * COLS + col : -1;
  }

  return { root, draw, animate, cellAt };
}
