/*
 * Keeps track of what the player to move is aiming at and turns taps and keys into moves. In pawn
 * mode a tap or the arrow cursor picks a cell; in wall mode the first choice makes a preview and
 * the same choice again confirms it. Mode, preview and message change together in `set`, which
 * also redraws, and the caller reads them back through `marks`, `mode` and `message`. `reset`
 * changes them without a redraw.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowStep, arrowTarget, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { type CorridorState, type Move, N, rc, type Wall } from "./board";
import type { CorridorEngine } from "./engine";
import { readTap, wallAt } from "./layout";
import type { Marks } from "./picture";

export type Mode = "pawn" | "wall";
type Message = "noWalls" | "wallHint" | "wallBad" | null;

/**
 * Stands in while there is no preview: it runs below columns 3 and 4 of row 3.
 */
const FIRST_WALL: Wall = { o: "h", r: 3, c: 3 };

export interface AimHost {
  state(): CorridorState;
  play(move: Move): void;
  redraw(): void;
}

/** What a player is about to do: move the pawn, or place a wall (one tap aims, the next confirms). */
export function makeAim(engine: CorridorEngine, { state, play, redraw }: AimHost) {
  let mode: Mode = "pawn";
  let preview: Wall | null = null;
  let message: Message = null; // replaces the status line's text
  let cursorAt = 0;

  // These four are functions because the turn, the pawns and the walls change during the game; a
  // stored value would go stale.
  const ownCell = () => state().pos[state().turn];
  const hasWalls = () => state().left[state().turn] > 0;
  const fits = (wall: Wall) => engine.wallOk(state(), wall);
  const targets = () => engine.pawnMoves(state(), state().turn);

  const cursor = makeArrowCursor({
    move(event, wasHidden) {
      // A hidden cursor starts from the player's own pawn, a visible one from where it is.
      cursorAt = arrowTarget(event, wasHidden ? ownCell() : cursorAt, N);
    },
    onTap: () => play({ t: "m", to: cursorAt }),
    redraw,
  });

  function set(next: Mode, wall: Wall | null = null, says: Message = null): void {
    [mode, preview, message] = [next, wall, says];
    redraw();
  }

  // The hint shows only if the wall fits; otherwise "wallBad" takes its place. A null hint leaves
  // the status line as it is.
  const aimAt = (wall: Wall, hint: Message) => set("wall", wall, fits(wall) ? hint : "wallBad");

  function refuseWall(): void {
    Tavrin.feedback("bad");
    set("pawn", null, "noWalls");
  }

  function place(wall: Wall): void {
    if (!fits(wall)) aimAt(wall, null);
    play({ t: "w", ...wall });
  }

  function rotate(): void {
    const wall = preview ?? FIRST_WALL;
    // Only the direction changes, so the wall turns about its middle: at row 3, column 3 both
    // directions meet at the lower right corner of that cell.
    aimAt({ ...wall, o: wall.o === "h" ? "v" : "h" }, "wallHint");
  }

  function tryWall(wall: Wall): void {
    // Checked before anything else, so a player without walls goes back to pawn mode and is told
    // why.
    if (!hasWalls()) refuseWall();
    else if (preview?.o === wall.o && preview.r === wall.r && preview.c === wall.c) place(wall);
    else {
      Tavrin.feedback("select");
      aimAt(wall, "wallHint");
    }
  }

  function press(point: Point): void {
    cursor.hide();
    const { cell, wall } = readTap(point);
    // A negative cell means that the tap hit no cell, so it aims a wall even in pawn mode. A tap
    // on a cell that the pawn can't reach does nothing.
    if (mode === "wall" || cell < 0) tryWall(wall);
    else if (targets().includes(cell)) play({ t: "m", to: cell });
  }

  /** Switches between pawn and wall. A new wall starts right in front of the player's own pawn. */
  function switchByKey(): void {
    const [r, c] = rc(ownCell());
    if (mode === "wall") set("pawn");
    else if (hasWalls()) aimAt(wallAt("h", state().turn === 0 ? r - 1 : r, c), null);
    else set("pawn", null, "noWalls");
  }

  function useKey(event: KeyboardEvent): boolean {
    if (Tavrin.keyIs(event, "w")) switchByKey();
    else if (mode === "pawn") return cursor.useKey(event);
    else if (Tavrin.keyIs(event, "r")) rotate();
    else if (event.key === "Escape") set("pawn");
    else if (isPress(event)) tryWall(preview ?? FIRST_WALL);
    else if (isArrow(event)) {
      const { o, r, c } = preview ?? FIRST_WALL;
      // The step comes as columns first, while `wallAt` takes the row first.
      const [columns, rows] = arrowStep(event);
      aimAt(wallAt(o, r + rows, c + columns), null);
    } else return false;
    return true;
  }

  function marks(): Marks {
    if (mode === "wall") return { preview: preview && { wall: preview, fits: fits(preview) } };
    return { targets: targets(), cursor: cursor.isShown() ? cursorAt : null };
  }

  /** Called when the position has changed. Only undo keeps the mode. */
  function reset(keepMode = false): void {
    // Even undo goes back to the pawn if the player to move has no walls. Call this after the
    // state has changed, since `hasWalls` and `ownCell` read it.
    if (!keepMode || !hasWalls()) mode = "pawn";
    preview = null;
    message = null;
    cursorAt = ownCell();
  }

  return {
    press,
    useKey,
    place: () => preview && place(preview),
    rotate,
    // Clears the preview and the message but stays in the current mode.
    drop: () => set(mode),
    choose: (next: Mode) => (next === "wall" && !hasWalls() ? refuseWall() : set(next)),
    reset,
    marks,
    mode: () => mode,
    message: () => message,
  };
}

export type Aim = ReturnType<typeof makeAim>;
