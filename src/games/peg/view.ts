import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { type Board, HOLES, holeAt, type Jump } from "./board";
import { CELL, centreOf, HOLE_RADIUS, PEG_RADIUS, PLATE, SIDE } from "./drawing";

/** What the board shows; -1 stands for no cell. */
export interface Sight {
  board: Board;
  selected: number;
  landings: number[];
  cursor: number;
  isOver: boolean;
  /** Describes the board to screen readers. */
  label: string;
}

const JUMP_MS = 280;

const PEG = `<circle class="pg-shadow" cy="4" r="${PEG_RADIUS}"/><circle class="pg-ball" r="${PEG_RADIUS}"/><circle class="pg-shine" cx="-10" cy="-11" r="10"/>`;

const onEveryHole = (drawing: string): string =>
  HOLES.map((hole) => `<g transform="translate(${centreOf(hole)})">${drawing}</g>`).join("");

/** The board as an SVG drawing. Its parts are created once, then only shown, hidden and moved. */
export function makeView() {
  const { $$, el, ui } = Tavrin;
  const root = el("div", {
    class: "pg-boardbox",
    role: "img",
    tabindex: "0",
    html: `<svg class="pg-svg" viewBox="0 0 ${SIDE} ${SIDE}" aria-hidden="true"><path class="pg-rim" d="${PLATE}"/><path class="pg-plate" d="${PLATE}"/>${onEveryHole(`<circle class="pg-hole" r="${HOLE_RADIUS}"/><circle class="pg-target" r="30"/>`)}<g><circle class="pg-gone" r="${PEG_RADIUS}"/></g><g>${onEveryHole(`<g class="pg-peg">${PEG}</g>`)}</g><rect class="pg-cursor" x="-46" y="-46" width="92" height="92" rx="18"/><g class="pg-ghost">${PEG}</g></svg>`,
  });
  const parts = (name: string) => $$<SVGElement>(`.pg-${name}`, root);
  const [holes, pegs, targets] = ["hole", "peg", "target"].map(parts);
  const [gone, cursor, ghost] = ["gone", "cursor", "ghost"].flatMap(parts);
  let jumping: Animation | null = null; // the last jump, until it is undone

  const setShown = (part: Element, isShown: boolean) => part.classList.toggle("pg-off", !isShown);
  const moveTo = (part: Element | null, x: number, y: number) =>
    part?.setAttribute("transform", `translate(${x} ${y})`);

  function draw(sight: Sight): void {
    HOLES.forEach((hole, i) => {
      const hasPeg = sight.board[hole] === 1;
      setShown(pegs[i], hasPeg);
      holes[i].classList.toggle("pg-hole--filled", hasPeg);
      setShown(targets[i], sight.landings.includes(hole));
      pegs[i].classList.toggle("pg-peg--selected", hole === sight.selected);
    });
    setShown(cursor, sight.cursor >= 0);
    moveTo(cursor, ...centreOf(sight.cursor));
    root.classList.toggle("pg-boardbox--over", sight.isOver);
    root.classList.toggle("pg-boardbox--keys", sight.cursor >= 0);
    root.setAttribute("aria-label", sight.label);
  }

  const pegAt = (cell: number) => pegs[HOLES.indexOf(cell)];

  /** Animates the peg that has moved from one hole to another. */
  function hop(from: number, to: number): Animation {
    const peg = pegAt(to);
    const [fromX, fromY] = centreOf(from);
    const [x, y] = centreOf(to);
    const holder = peg.parentElement;
    holder?.parentElement?.append(holder); // drawn above all other pegs
    const transform = [0, 0.25, 0.5, 0.75, 1].map((part) => {
      const rise = 4 * part * (1 - part);
      const place = `${(fromX - x) * (1 - part)}px, ${(fromY - y) * (1 - part) - 60 * rise}px`;
      return `translate(${place}) scale(${1 + 0.15 * rise})`;
    });
    return peg.animate({ transform }, { duration: JUMP_MS, easing: "ease-in-out" });
  }

  /** Animates a jump that has been made. A dragged peg is already in its hole, so it only pops. */
  function playJump({ from, over, to }: Jump, isDragged: boolean): void {
    if (ui.reduceMotion()) return;
    jumping = null;
    if (isDragged) {
      const easing = "cubic-bezier(0.34, 1.56, 0.64, 1)";
      pegAt(to).animate({ transform: ["scale(0.6)", "scale(1)"] }, { duration: 240, easing });
    } else jumping = hop(from, to);
    moveTo(gone.parentElement, ...centreOf(over));
    gone.animate(
      { transform: ["scale(1)", "scale(0)"], opacity: [1, 0] },
      { duration: 220, delay: 90, fill: "backwards" },
    );
  }

  /** Animates a jump that has been undone, given as in the history. In mid-air the peg turns round. */
  function playBack([from, over, to]: number[]): void {
    if (ui.reduceMotion()) return;
    const skipped = JUMP_MS - Number(jumping?.currentTime ?? JUMP_MS);
    jumping = null;
    hop(to, from).currentTime = skipped;
    pegAt(over).animate({ transform: ["scale(0)", "scale(1)"] }, 220).currentTime = skipped;
  }

  /** A pointer's position in SVG units. */
  function pointAt({ clientX, clientY }: PointerEvent): Point {
    const { left, top, width, height } = root.getBoundingClientRect();
    return { x: ((clientX - left) / width) * SIDE, y: ((clientY - top) / height) * SIDE };
  }

  /** The hole whose square a pointer is in; -1 for none. */
  function cellAt(event: PointerEvent): number {
    const { x, y } = pointAt(event);
    return holeAt(Math.floor(y / CELL), Math.floor(x / CELL));
  }

  /** Shows the selected peg under the pointer that drags it; with null, it is back in its hole. */
  function showGhost(event: PointerEvent | null): void {
    setShown(ghost, event !== null);
    root.classList.toggle("pg-boardbox--drag", event !== null);
    if (!event) return;
    const { x, y } = pointAt(event);
    moveTo(ghost, x, y);
  }

  showGhost(null);
  return { root, draw, playJump, playBack, cellAt, showGhost };
}

export type View = ReturnType<typeof makeView>;
