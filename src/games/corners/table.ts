/*
 * Joins the board, the tray, the buttons and the keys around one shared hand, which knows the held
 * piece and its ghost. Input changes the hand and then asks the host to redraw; `show` reads the
 * position and the hand again and passes them to the board and the tray. A move leaves only
 * through placeGhost, which checks that the player may move and that the ghost fits before it
 * calls `host.act`.
 */
import { Tavrin } from "../../core/tavrin";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import type { TextOf } from "../../game-kit/page/page";
import type { CornersState, Placement } from "./board";
import type { CornersEngine } from "./engine";
import { makeHand } from "./hand";
import { pieceSvg } from "./piece-art";
import type { Cell } from "./pieces";
import type { texts } from "./texts";
import { makeTray } from "./tray";
import { makeBoardView } from "./view";

const MIRROR =
  '<svg viewBox="0 0 24 24" width="20" height="20" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round" aria-hidden="true">' +
  '<path d="M12 3v18M8 7v10H2.5zM16 7v10h5.5z"/></svg>';

/** What the table needs from the match. */
export interface TableHost {
  position(): CornersState;
  mayMove(): boolean;
  /** Called when the piece in hand or its ghost has changed. */
  redraw(): void;
  /** Called when a player taps the board with no piece in hand. */
  askForPiece(): void;
  /**
   * Gets a placement that the hand has just reported as fitting, at a time when `mayMove` was
   * true.
   */
  act(placement: Placement): void;
}

/** The board, the tools and the tray, with every way of moving a piece from the tray to the board. */
export function makeTable(engine: CornersEngine, t: TextOf<typeof texts>, host: TableHost) {
  const { el, feedback, icon } = Tavrin;
  const { position, mayMove, redraw } = host;
  const hand = makeHand(engine, position);

  const board = makeBoardView(t("board"), {
    mayMove,
    onTap: tapBoard,
    onDrag(square) {
      hand.putAt(square);
      redraw();
    },
  });

  const tray = makeTray(engine, t("piecesL"), {
    mayMove,
    // Choosing the piece that is already in hand turns it a quarter; choosing another one swaps it
    // in.
    onChoose(piece) {
      if (hand.held()?.p === piece) hand.reorient(engine.rot);
      else hand.take(piece);
      answer("tap");
    },
    onLift(piece) {
      // A piece that is already in hand is not taken again, so a turn or flip made before the lift
      // is kept.
      if (hand.held()?.p !== piece) hand.take(piece);
      return pieceSvg(engine.ORIENT[piece][hand.held()?.o ?? 0], position().turn);
    },
    onCarry(point) {
      // Null off the board. The hand is told in either case, and the result says whether the point
      // was over the board.
      const square = board.squareAt(point);
      hand.putAt(square);
      redraw();
      return square !== null;
    },
    onDrop(isMeant) {
      // A ghost that doesn't fit may get as far as placeGhost, which then answers with the "bad"
      // feedback itself. In the other branch, a drop that wasn't meant is "bad" if there is a
      // ghost, and a plain "tap" if there is none.
      if (isMeant && hand.ghost()) placeGhost();
      else answer(hand.ghost() ? "bad" : "tap");
    },
  });

  const tool = (look: string, sign: Element, text: string, onclick: () => void) =>
    el("button", { class: `tv-btn tv-btn--${look}`, type: "button", title: text, onclick }, [
      sign,
      text,
    ]);
  const rotate = tool("soft", icon("rotate", 20), t("rotateL"), () => reorient(engine.rot));
  const flip = tool("soft", el("span", { class: "cn-mirror", html: MIRROR }), t("flipL"), () =>
    reorient(engine.flip),
  );
  flip.toggleAttribute("data-once", true); // a double tap would flip it back
  const place = tool("primary", icon("check", 20), t("placeL"), placeGhost);

  function answer(kind: "tap" | "bad"): void {
    feedback(kind);
    redraw();
  }

  function reorient(how: (p: number, o: number) => number): void {
    hand.reorient(how);
    answer("tap");
  }

  function placeGhost(): void {
    // This is false when the player may not move and null when nothing fits; both lead to the
    // "bad" feedback.
    const placement = mayMove() && hand.fitting();
    if (placement) host.act(placement);
    else feedback("bad");
  }

  /** The first tap shows where the piece would go; tapping that ghost places it. */
  function tapBoard(square: Cell): void {
    if (!hand.held()) {
      feedback("bad");
      host.askForPiece();
      return;
    }
    const placement = hand.fitting();
    // `cellsOf` lists squares by index, so the tapped pair becomes row times N plus column before
    // the lookup.
    if (placement && engine.cellsOf(placement).includes(square[0] * engine.N + square[1])) {
      placeGhost();
    } else {
      // A tap outside a fitting ghost only moves the ghost. The feedback asks `fitting` again
      // because the answer may have changed.
      hand.fitAt(square);
      answer(hand.fitting() ? "tap" : "bad");
    }
  }

  function useKey(event: KeyboardEvent): boolean {
    // R gives the turn, F the flip and other keys false, so the two branches that test `turns` are
    // skipped for those.
    const turns = Tavrin.keyIs(event, "r") ? engine.rot : Tavrin.keyIs(event, "f") && engine.flip;
    // The order matters: R and F first try to turn a held piece, and call `ensure` only with an
    // empty hand. Escape without a piece, or a press without a ghost, falls through to false,
    // which tells the caller that the key wasn't used.
    if (event.key === "Tab") hand.takeNext();
    else if (isArrow(event)) hand.shift(...arrowStep(event));
    else if (turns && hand.held()) reorient(turns);
    else if (turns) hand.ensure();
    else if (event.key === "Escape" && hand.held()) hand.drop();
    else if (isPress(event) && hand.ghost()) placeGhost();
    else return false;
    redraw();
    // Read after the key has taken effect, since Tab may have changed the piece and Escape may
    // have dropped it.
    const held = hand.held();
    if (held) tray.reveal(held.p);
    return true;
  }

  /** Shows the position, with the given side's pieces in the tray. */
  function show(side: number): void {
    const state = position();
    const held = hand.held();
    const ghost = hand.ghost();
    const fits = hand.fitting() !== null;
    // Stays null with an empty hand, and then the board paints no anchors and no ghost.
    const holding = held && {
      side,
      fits,
      anchors: engine.anchors(state, side),
      ghost: ghost ? engine.cellsOf(ghost) : [],
    };
    board.show({ cells: state.cells, last: state.last, holding });
    tray.show(side, state.used[side], held);
    rotate.disabled = !held;
    flip.disabled = !held;
    place.disabled = !fits;
  }

  return {
    board: board.root,
    tools: el("div", { class: "cn-tools tv-ingame" }, [rotate, flip, place]),
    tray: tray.root,
    hand,
    useKey,
    show,
  };
}
