import type { Spot } from "../../core/ui/seen-things";
import { capture, keepMoves } from "../input/pointers";

/** A table whose cards can be pressed, whether they are elements or drawn. */
export interface PressedTable {
  board: HTMLElement;
  /** The card at a point of the window; -1 for none. */
  cardAt(spot: Spot): number;
  placeOf(card: number): { x: number; y: number };
  /** Shows cards that follow a finger, at this distance from their places. */
  hold(cards: number[], dx: number, dy: number): void;
  letGo(cards: number[]): void;
}

export interface PressActions {
  /**
   * Called when a press begins. Returns the cards that it would drag, the lowest first; none ends
   * the press.
   */
  grab(card: number, event: PointerEvent): number[];
  tap(card: number): void;
  /**
   * Called when cards are dropped. x, y is the corner of the lowest one, in pixels of the board.
   */
  drop(card: number, x: number, y: number, event: PointerEvent): void;
  /** Called when a press is cancelled: the cards belong where they were. */
  giveBack(): void;
}

interface Press {
  pointer: number;
  cards: number[];
  x: number; // where it began, in pixels of the window
  y: number;
  dx: number; // how far it has moved
  dy: number;
  isDrag: boolean;
}

/** How far a press has to move to become a drag, in pixels. */
const DRAG_FROM = 8;

/** Follows a finger that taps or drags cards; one finger at a time. */
export function followPress(table: PressedTable, actions: PressActions): void {
  const { board } = table;
  let press: Press | null = null;

  function begin(event: PointerEvent): void {
    event.preventDefault(); // or the card would take the focus, and the keys with it
    if (press?.pointer === event.pointerId) end(event); // its end was missed outside the window
    if (press || event.button !== 0) return;
    const cards = actions.grab(table.cardAt(event), event);
    if (!cards.length) return;
    const { pointerId: pointer, clientX: x, clientY: y } = event;
    press = { pointer, cards, x, y, dx: 0, dy: 0, isDrag: false };
    capture(board, event);
  }

  function move(event: PointerEvent): void {
    if (press?.pointer !== event.pointerId) return;
    press.dx = event.clientX - press.x;
    press.dy = event.clientY - press.y;
    press.isDrag ||= Math.abs(press.dx) + Math.abs(press.dy) >= DRAG_FROM;
    if (press.isDrag) table.hold(press.cards, press.dx, press.dy);
  }

  function end(event: PointerEvent): void {
    if (press?.pointer !== event.pointerId) return;
    const { cards, dx, dy, isDrag } = press;
    const [card] = cards;
    press = null;
    if (isDrag) table.letGo(cards);
    if (event.type !== "pointerup") actions.giveBack();
    else if (isDrag) {
      const { x, y } = table.placeOf(card);
      actions.drop(card, x + dx, y + dy, event);
    } else actions.tap(card);
  }

  board.addEventListener("pointerdown", begin);
  board.addEventListener("pointermove", move);
  board.addEventListener("pointerup", end);
  board.addEventListener("pointercancel", end);
  keepMoves(board, () => press !== null);
}
