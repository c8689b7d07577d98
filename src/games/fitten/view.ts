/*
 * Joins the grid, the tray and a layer for moving pieces into one board and returns the functions
 * that the game frame drives. reset has to come first, since the other functions read the state it
 * stores. A dragged piece goes through lift, moveTo and release; when it lands, release leaves its
 * last screen position in `dropped`, which the next play uses up. A timer delays the next tray
 * pieces, and whatever needs them sooner calls hurryRefill.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { glideFrom } from "../../game-kit/boards/glide";
import { burstLine, type TrayView } from "../../game-kit/frames/score/tray-game";
import type { Anchor, Carried } from "../../game-kit/frames/score/tray-hand";
import { clearOfFinger, type TrayPlace } from "../../game-kit/frames/score/tray-place";
import { boardLayer, makeUnitBoard } from "../../game-kit/frames/score/unit-board";
import type { TrayState } from "../../game-kit/rules/tray";
import { makeSchedule } from "../../game-kit/time/schedule";
import { makeTimer } from "../../game-kit/time/timer";
import { makeCursor } from "./cursor";
import type { FitTenEngine, Move } from "./engine";
import { makeGrid } from "./grid";
import { CELL, cellCorner, MARGIN, ON_BOARD, PITCH, pieceNode } from "./pieces";
import { makeTray } from "./tray";

const FINGER_GAP = 9; // distance between the finger and a carried piece, in board units

export function makeFitTenView(
  engine: FitTenEngine,
  slotLabel: (slot: number) => string,
): TrayView<Move> {
  const { SHAPES } = engine;
  const { ui } = Tavrin;
  const grid = makeGrid(engine);
  const tray = makeTray(engine, slotLabel);
  const air = boardLayer(); // for a piece being carried or landing
  const board = makeUnitBoard("ft-board", grid.root, ...tray.slots, grid.effects, air);
  const bursts = makeSchedule();
  const refill = makeTimer();

  // The object given to reset is kept, not copied, so changes to the game are seen here when they
  // are made in place.
  let S: TrayState;
  let dropped: DOMRect | null = null; // where the player let go of the piece about to be placed

  /** Where the tray is. Must match the positions of the slots in the style sheet. */
  const place = (): TrayPlace => ({ isBeside: board.isLandscape(), band: [103, 137], length: 100 });

  function reset(state: TrayState, isNew: boolean): void {
    S = state;
    // Bursts and a refill that are still waiting belong to the previous state and would otherwise
    // run on the new one.
    bursts.stop();
    refill.stop();
    grid.effects.textContent = "";
    tray.build(S, isNew);
  }

  /** Shows the next pieces at once if the player reaches for one before they have appeared. */
  function hurryRefill(): void {
    if (!refill.isPending()) return;
    refill.stop();
    tray.build(S, false);
  }

  function lift(slot: number, pointerType: string): Carried {
    // Until the refill runs, the state already lists the new shapes while the tray has no nodes
    // for them, so `resting` would be missing. The slot must hold a piece, as an empty one has no
    // shape to read.
    hurryRefill();
    const si = S.tray[slot];
    const { h, wd } = SHAPES[si];
    const resting = tray.piece(slot);
    const node = air.appendChild(pieceNode(SHAPES[si], ON_BOARD));
    const size = { width: wd * PITCH, height: h * PITCH };
    const isFinger = pointerType === "touch";
    // A touch shifts the piece by the offset from clearOfFinger; other pointers carry it by its
    // centre.
    const away = isFinger ? clearOfFinger(place(), size, FINGER_GAP) : { x: 0, y: 0 };
    let corner = { x: 0, y: 0 };
    node.classList.add("ft-lifted");
    resting?.classList.add("is-lifted");

    return {
      moveTo({ x, y }) {
        // The top left corner of the piece in board units; it is multiplied by the size of a unit
        // only for the CSS transform.
        corner = { x: x + away.x - size.width / 2, y: y + away.y - size.height / 2 };
        const unit = board.unit();
        node.style.transform = `translate(${corner.x * unit}px, ${corner.y * unit}px)`;
        // Snaps to the nearest cell: a corner 2.4 pitches past the margin gives 2, and 2.6 gives
        // 3. The anchor lists the row first, so y comes before x.
        const step = (at: number) => Math.round((at - MARGIN) / PITCH);
        const at: Anchor = [step(corner.y), step(corner.x)];
        return engine.canPlace(S.g, si, ...at) ? at : null;
      },
      // Counts as over the board if either the pointer or a point just inside the piece's top left
      // corner is on a cell, because a shifted piece can be there while the finger is not.
      isOverBoard: (point) =>
        [point, { x: corner.x + 4, y: corner.y + 4 }].some((one) => grid.cellAt(one) >= 0),
      release(how) {
        resting?.classList.remove("is-lifted");
        // The position has to be measured before the node is removed, as a detached element has an
        // empty rectangle.
        if (how === "lands") dropped = node.getBoundingClientRect();
        if (how === "flies" && resting) glideFrom(resting, node.getBoundingClientRect());
        node.remove();
      },
    };
  }

  function play(move: Move): void {
    // Taken and cleared at once, so that a later move made without dragging doesn't fly in from an
    // old position.
    const from = dropped;
    dropped = null;
    grid.paint(S.g, null);
    tray.take(move.slot);
    // Without a refill the remaining pieces are only checked again against the changed board. A
    // refill waits 260 ms, or not at all with reduced motion.
    if (!move.refilled) tray.dim(S);
    else if (ui.reduceMotion()) tray.build(S, false);
    else refill.after(260, () => tray.build(S, true));
    if (ui.reduceMotion()) return;

    const shape = SHAPES[move.shape];
    // Half a cell is taken off because burst adds half a cell again. A shape 3 wide at column 4
    // gives 4 + 1.5 - 0.5 = 5, its middle column.
    const middle = { x: move.c + shape.wd / 2 - 0.5, y: move.r + shape.h / 2 - 0.5 }; // in cells
    if (from) {
      const copy = air.appendChild(pieceNode(shape, ON_BOARD, cellCorner(move.r, move.c)));
      if (!ui.fly(copy, from, { ms: 130, onDone: () => copy.remove() })) copy.remove();
    }
    grid.play(move, middle);
    const sparks = [
      ...move.rows.map((row) => cellCorner(row, middle.x)),
      ...move.cols.map((column) => cellCorner(middle.y, column)),
    ];
    // Rows burst first, then columns, 60 ms apart: two rows and one column start at 0, 60 and 120
    // ms.
    for (const [j, corner] of sparks.entries()) bursts.after(60 * j, () => burst(corner, move.k));
  }

  function burst({ x, y }: Point, k: number): void {
    const { left, top } = board.root.getBoundingClientRect();
    const at = { x: left + (x + CELL / 2) * board.unit(), y: top + (y + CELL / 2) * board.unit() };
    // An undefined custom property reads as an empty string, so white takes over.
    burstLine(at, getComputedStyle(board.root).getPropertyValue(`--ft-${k}`).trim() || "#FFFFFF");
  }

  return {
    reset,
    lift,
    play,
    board: board.root,
    tray: place,
    cursor: makeCursor(engine),
    units: board.units,
    cellAt: grid.cellAt,
    show(picked, shadow) {
      // A picked slot needs its piece on screen before it is marked; a negative `picked` leaves
      // the refill waiting and clears the mark.
      if (picked >= 0) hurryRefill();
      tray.mark(picked);
      grid.paint(S.g, shadow);
    },
    fade: () => grid.fade(S.g),
  };
}
