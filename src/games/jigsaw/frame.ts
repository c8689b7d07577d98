import { Tavrin } from "../../core/tavrin";
import { colorReader, followColors } from "../../game-kit/boards/page-colors";
import type { Cutter } from "./pieces";

const GLIDE_MS = 200;

/** The frame: the dashed outlines, the pieces that have landed, and the box for aiming with keys. */
export function makeFrame(label: string) {
  const { el } = Tavrin;
  const grid = el("div", { class: "jg-grid" });
  const cursor = el("div", { class: "jg-cur", hidden: true });
  const root = el("div", { class: "jg-frame", role: "group", "aria-label": label, dir: "ltr" });
  let cutter: Cutter | null = null;

  function drawGrid(): void {
    grid.textContent = "";
    if (cutter) grid.append(cutter.gridCanvas(colorReader()("--c-text-faint") || "#cccccc"));
  }

  function putInFrame(piece: number): HTMLElement | undefined {
    const canvas = cutter?.placedCanvas(piece);
    canvas?.classList.add("jg-piece");
    return canvas && root.insertBefore(canvas, cursor);
  }

  /** Redraws everything. */
  function show(next: Cutter, placed: number[]): void {
    cutter = next;
    root.textContent = "";
    root.append(grid, cursor);
    drawGrid();
    placed.forEach(putInFrame);
  }

  /** Makes a piece glide into its place and flash. */
  function land(piece: number, from: DOMRect | undefined): void {
    const canvas = putInFrame(piece);
    canvas?.classList.add("jg-snap");
    Tavrin.ui.fly(canvas, from, { ms: GLIDE_MS });
  }

  /** Puts the aiming box on a cell; -1 hides it. */
  function showAim(cell: number): void {
    cursor.hidden = cell < 0;
    if (!cutter || cell < 0) return;
    const [x, y] = cutter.cornerOf(cell);
    const { cw, ch } = cutter.layout;
    cursor.style.cssText = `left:${x}px;top:${y}px;width:${cw}px;height:${ch}px`;
  }

  followColors(drawGrid);

  return { root, show, land, showAim };
}

export type Frame = ReturnType<typeof makeFrame>;
