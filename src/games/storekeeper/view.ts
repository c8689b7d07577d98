/*
 * Connects a puzzle to its canvas: it paints the room, the crates and the keeper, and turns
 * gestures into directions and cell numbers for the caller. It holds only the puzzle and the
 * canvas size; the running animation is asked for at each draw. Nothing is painted until a puzzle
 * has been shown and the canvas is fitted.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { clockwise } from "../../game-kit/input/directions";
import { readSwipes } from "../../game-kit/input/swipe";
import { facts } from "../../game-kit/panels/facts";
import { CELL, middleOf, paintCrate, paintKeeper, paintRoom, RIM, sizeOf } from "./drawing";
import type { Puzzle } from "./engine";
import { palette } from "./palette";
import { isGoal, type Play, stuck } from "./warehouse";

/** A change being animated: where everything was before it. */
export interface Slide extends Pick<Play, "boxes" | "player"> {
  progress: number; // 0 to 1
}

interface ViewOptions {
  label: string;
  slide(): Slide | null;
  onSwipe(direction: number): void;
  onTap(cell: number): void;
}

/** Draws the warehouse on a canvas, and reads the taps and swipes there. */
export function makeView({ label, slide, onSwipe, onTap }: ViewOptions) {
  let puzzle: Puzzle | null = null;
  let size = sizeOf({ w: 8, h: 9 });
  const board = makeCanvas({ prefix: "sk", label, shape: () => size, redraw: draw });

  function showEmpty(room: { w: number; h: number }): void {
    size = sizeOf(room);
    board.box.parentElement?.style.setProperty("--fit-ar", String(size.width / size.height));
  }

  function show(next: Puzzle): void {
    puzzle = next;
    // The size has to be set before the reshape, because the canvas asks for it through `shape`.
    showEmpty(next.lv);
    board.reshape();
  }

  function draw(): void {
    if (!puzzle || !board.isFitted()) return;
    const { lv, st } = puzzle;
    const pen = board.begin();
    const colors = palette();
    // Without a slide, everything counts as having arrived, so the positions before and after are
    // the same.
    const { boxes, player, progress } = slide() ?? { ...st, progress: 1 };

    function paintAt(cell: number, before: number, paint: () => void): void {
      const to = middleOf(lv, cell);
      const from = middleOf(lv, before);
      // The share of the way still to go, which shrinks fast at first and slowly at the end: at
      // progress 0.5 it is 0.25.
      const left = (1 - progress) ** 2;
      pen.save();
      pen.translate(to.x + (from.x - to.x) * left, to.y + (from.y - to.y) * left);
      paint();
      pen.restore();
    }

    paintRoom(pen, colors, lv);
    st.boxes.forEach((box, i) => {
      // A crate looks stored only once it rests on the goal, not while it slides there. This
      // relies on crates keeping their index between the two lists.
      const isStored = isGoal(lv, box) && box === boxes[i];
      const look = isStored ? "stored" : stuck(lv, box) ? "stuck" : "crate";
      paintAt(box, boxes[i], () => paintCrate(pen, colors, look));
    });
    paintAt(st.player, player, () => paintKeeper(pen, colors, st.face));
  }

  function tap(down: PointerEvent): void {
    if (!puzzle) return;
    const { w, h } = puzzle.lv;
    const point = board.pointAt(down);
    // The outer ring of wall is left out of this count, hence the 1: a tap half a cell inside the
    // rim gives 0 + 1, the first column of the room.
    const [x, y] = [point.x, point.y].map((units) => Math.floor((units - RIM) / CELL) + 1);
    // A tap on the rim or the outer ring is ignored, since clamping would change its column or
    // row.
    if (x === Tavrin.clamp(x, 1, w - 2) && y === Tavrin.clamp(y, 1, h - 2)) onTap(y * w + x);
  }

  readSwipes({
    area: board.canvas,
    distance: () => Math.max(16, 0.35 * CELL * board.scale()),
    acts: "lifted",
    onSwipe: (direction) => onSwipe(clockwise(direction)),
    onTap: tap,
  });
  board.canvas.tabIndex = 0;
  for (const name of ["mousedown", "contextmenu"]) {
    board.canvas.addEventListener(name, (event) => event.preventDefault());
  }

  return {
    root: board.box,
    showEmpty,
    show,
    draw,
    describe: (text: string) => board.canvas.setAttribute("aria-label", facts(label, text)),
  };
}
