import type { Hand } from "../../game-kit/cards/hand";
import { capture, keepMoves } from "../../game-kit/input/pointers";

interface DragOptions {
  canPress(): boolean;
  /** Called if a press ends without becoming a drag. */
  tap(index: number): void;
  /** Called after a drag. `to` is the card's new index. */
  drop(from: number, to: number): void;
}

interface Press {
  pointer: number;
  node: HTMLButtonElement;
  startX: number;
  lastX: number;
  isDrag: boolean;
}

/** How far a press must move sideways to become a drag, in pixels. */
const DRAG_FROM = 10;

/** Lets players rearrange the cards in their hand. */
export function dragCards({ root, nodes }: Hand, { canPress, tap, drop }: DragOptions): void {
  let press: Press | null = null;

  function down(event: PointerEvent): void {
    const node = nodes().find((card) => card.contains(event.target as Node));
    if (press || !node || event.button !== 0 || !canPress()) return;
    const { pointerId: pointer, clientX } = event;
    press = { pointer, node, startX: clientX, lastX: clientX, isDrag: false };
    capture(root, event);
  }

  function move({ pointerId, clientX }: PointerEvent): void {
    if (press?.pointer !== pointerId) return;
    press.lastX = clientX;
    press.isDrag ||= Math.abs(clientX - press.startX) >= DRAG_FROM;
    if (!press.isDrag) return;
    press.node.classList.add("gr-drag");
    press.node.style.transform = `translate(${clientX - press.startX}px, -6px)`;
  }

  function end({ pointerId, type }: PointerEvent): void {
    if (press?.pointer !== pointerId) return;
    const { node, isDrag, startX, lastX } = press;
    const from = nodes().indexOf(node); // -1 if the card has been discarded with a key meanwhile
    const isReleased = type === "pointerup" && from >= 0;
    press = null;
    if (!isDrag) {
      if (isReleased) tap(from);
      return;
    }
    // slide the card into place from where it was released
    node.style.left = `${node.offsetLeft + lastX - startX}px`;
    node.style.transform = "";
    void node.offsetWidth;
    node.classList.remove("gr-drag");
    if (from >= 0) drop(from, isReleased ? placeAt(lastX, node) : from);
  }

  /** The index for a card dropped at an x: the number of other cards whose centre is to the left. */
  const placeAt = (x: number, dragged: HTMLElement): number =>
    nodes().filter((node) => {
      const { left, width } = node.getBoundingClientRect();
      return node !== dragged && left + width / 2 <= x;
    }).length;

  root.addEventListener("pointerdown", down);
  for (const [type, listener] of [
    ["pointermove", move],
    ["pointerup", end],
    ["pointercancel", end],
  ] as const) {
    window.addEventListener(type, listener);
  }
  keepMoves(root, () => press?.isDrag === true);
  // taps are already handled above, so let only clicks from the keyboard through
  root.addEventListener("click", (event) => event.detail > 0 && event.stopPropagation(), true);
}
