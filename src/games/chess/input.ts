/*
 * Turns pointer, click and key input into moves of the current game. The selection, its possible
 * moves and the key cursor live in one `marks` object that `paint` hands to the view. Taps and key
 * presses meet in `tapSquare`, which commits a move to a marked target or else leaves the square
 * to `choose`. The game is fetched through `play()` on each use, so the same input goes on working
 * after another game has begun.
 */
import { Tavrin } from "../../core/tavrin";
import { arrowTarget, isArrow } from "../../game-kit/input/arrows";
import { dropFocus } from "../../game-kit/input/focus";
import { followPieces } from "../../game-kit/input/piece-press";
import { isPress } from "../../game-kit/input/press-key";
import type { ChessEngine } from "./engine";
import type { Play } from "./play";
import { colorOf } from "./position";
import { askPromo } from "./promotion";
import { type BoardView, FIRST_PLACE, type Marks } from "./view";

/** Turns taps, drags and keys on the board into moves. */
export function makeInput(engine: ChessEngine, view: BoardView, play: () => Play) {
  const marks: Marks = { sel: -1, targets: [], cur: -1 };

  const paint = () => view.paint(play().scene(), marks);

  function select(square: number): void {
    marks.sel = square;
    const moves = square < 0 ? [] : engine.legal(play().scene().position);
    marks.targets = moves.filter(({ from }) => from === square);
  }

  function tapSquare(square: number): void {
    if (!play().mayMove()) return;
    const moves = marks.targets.filter(({ to }) => to === square);
    // A pawn that reaches the last row has four moves to the same square, one for each of q, r, b
    // and n, so the player has to pick one.
    if (moves.length > 1) askPromo(moves, play().commit);
    else if (moves.length === 1) play().commit(moves[0]);
    else choose(square);
  }

  function choose(square: number): void {
    const { board, turn } = play().scene().position;
    // The selected square fails this test when tapped again, so it falls through to the branch
    // that deselects it.
    if (square !== marks.sel && colorOf(board[square]) === turn) {
      select(square);
      Tavrin.feedback(marks.targets.length > 0 ? "select" : "bad");
    } else if (marks.sel >= 0) {
      select(-1);
      Tavrin.feedback("tap");
    }
    paint();
  }

  followPieces(view.root, {
    cellAt: ({ clientX, clientY }) => view.squareOf(document.elementFromPoint(clientX, clientY)),
    picked: () => marks.sel,
    pick(square) {
      marks.cur = -1;
      const { board, turn } = play().scene().position;
      const isPicked = play().mayMove() && square !== marks.sel && colorOf(board[square]) === turn;
      if (isPicked) choose(square);
      else paint();
      return isPicked;
    },
    tap: (square) => square >= 0 && tapSquare(square),
  });
  // a focused square can be clicked with a key, like any button
  view.root.addEventListener("click", ({ detail, target }) => {
    // A click made by a key has a `detail` of 0. Pointer clicks count from 1 and are skipped, as
    // `followPieces` already reports those taps.
    if (detail === 0 && view.squareOf(target) >= 0) tapSquare(view.squareOf(target));
  });

  /** Returns whether the key was meant for the board. */
  function useKey(event: KeyboardEvent): boolean {
    if (event.key === "Escape" && marks.sel >= 0) select(-1);
    else if (isArrow(event)) {
      // The first arrow key only brings up the cursor. `cur` holds a place, which `view.sqAt`
      // turns into a square before it is tapped.
      marks.cur = marks.cur < 0 ? FIRST_PLACE : arrowTarget(event, marks.cur, 8);
      view.focus(marks.cur);
    } else if (isPress(event) && marks.cur >= 0) tapSquare(view.sqAt(marks.cur));
    else return false;
    paint();
    return true;
  }

  function clear(): void {
    if (marks.cur >= 0) dropFocus();
    select(-1);
    marks.cur = -1;
  }

  return { select, clear, paint, useKey };
}
