import type { Hand } from "../../game-kit/cards/hand";
import { capture, keepMoves } from "../../game-kit/input/pointers";

interface DragOptions {
  canPress(): boolean;
  /** A press ended that never became a drag. */
  tap(index: number): void;
  /** A card was dragged: it now lies at `to` among the others. */
  drop(from: number, to: number): void;
}

interface Press {
  pointer: number;
  node: HTMLButtonElement;
  startX: number;
  lastX: number;
  isDrag: boolean;
}

/** A press becomes a drag when it has moved so far sideways, in pixels. */
const DRAG_FROM = 10;

/** Lets the player push the cards of the hand into an order of their own. */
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
    const from = nodes().indexOf(node); // a key may have discarded it meanwhile
    const counts = type === "pointerup" && from >= 0;
    press = null;
    if (!isDrag) {
      if (counts) tap(from);
      return;
    }
    // it glides into its place from where it was let go
    node.style.left = `${node.offsetLeft + lastX - startX}px`;
    node.style.transform = "";
    void node.offsetWidth;
    node.classList.remove("gr-drag");
    if (from >= 0) drop(from, counts ? placeAt(lastX, node) : from);
  }

  /** How many of the other cards have their middle to the left of a point. */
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
  // a pointer's tap has been told already; the click of a key goes through
  root.addEventListener("click", (event) => event.detail > 0 && event.stopPropagation(), true);
}
