import type { Spot } from "../../core/ui/seen-things";
import { capture, keepMoves } from "../input/pointers";

/** A table whose cards can be pressed, be they elements or drawn. */
export interface PressedTable {
  board: HTMLElement;
  /** The card that a press meets; -1 for none. */
  cardAt(spot: Spot): number;
  placeOf(card: number): { x: number; y: number };
  /** Carries cards along with a finger, that far from their places. */
  hold(cards: number[], dx: number, dy: number): void;
  letGo(cards: number[]): void;
}

export interface PressActions {
  /** A press began. Gives the cards that it would carry, the lowest first; none when it is done. */
  grab(card: number, event: PointerEvent): number[];
  tap(card: number): void;
  /** Cards were let go with the corner of the lowest one at a point of the board. */
  drop(card: number, x: number, y: number, event: PointerEvent): void;
  /** Cards were let go without a word: they belong where they were. */
  giveBack(): void;
}

interface Press {
  pointer: number;
  cards: number[];
  x: number; // where it began, in pixels of the window
  y: number;
  dx: number; // how far it has gone
  dy: number;
  drags: boolean;
}

/** From so many pixels on a press drags. */
const DRAG_FROM = 8;

/** Follows the finger that taps cards or carries them; one at a time. */
export function followPress(table: PressedTable, actions: PressActions): void {
  const { board } = table;
  let press: Press | null = null;

  function begin(event: PointerEvent): void {
    event.preventDefault(); // or the card takes the focus, and with it the keys
    if (press?.pointer === event.pointerId) end(event); // its end got lost outside the window
    if (press || event.button !== 0) return;
    const cards = actions.grab(table.cardAt(event), event);
    if (!cards.length) return;
    const { pointerId: pointer, clientX: x, clientY: y } = event;
    press = { pointer, cards, x, y, dx: 0, dy: 0, drags: false };
    capture(board, event);
  }

  function move(event: PointerEvent): void {
    if (press?.pointer !== event.pointerId) return;
    press.dx = event.clientX - press.x;
    press.dy = event.clientY - press.y;
    press.drags ||= Math.abs(press.dx) + Math.abs(press.dy) >= DRAG_FROM;
    if (press.drags) table.hold(press.cards, press.dx, press.dy);
  }

  function end(event: PointerEvent): void {
    if (press?.pointer !== event.pointerId) return;
    const { cards, dx, dy, drags } = press;
    const [card] = cards;
    press = null;
    if (drags) table.letGo(cards);
    if (event.type !== "pointerup") actions.giveBack();
    else if (drags) {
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
