import { Tavrin } from "../../core/tavrin";
import { keepMoves } from "../../game-kit/input/pointers";
import { makeTimer } from "../../game-kit/time/timer";
import { TAP_SLACK } from "./view";

/** A finger rests so long before it lifts a piece, in ms: a swipe must still scroll the tray. */
const HOLD_MS = 260;
/** It carries the piece so many pixels above itself. */
const FINGER_LIFT = 70;

export interface CarryListener {
  /** A piece leaves the tray. Gives its drawing. */
  onLift(piece: number): string;
  /** Tells whether it is over the board, where its ghost stands for it. */
  onCarry(point: { clientX: number; clientY: number }): boolean;
  /** `isMeant`: it was let go, and not cancelled by the device. */
  onDrop(isMeant: boolean): void;
}

/** Carries pieces out of a tray: at once with a mouse or pen, after a hold with a finger. */
export function makeCarry(tray: HTMLElement, { onLift, onCarry, onDrop }: CarryListener) {
  const hold = makeTimer();
  let pressed: { piece: number; down: PointerEvent } | null = null;
  let float: HTMLElement | null = null; // the piece under way
  let hasLifted = false; // with the latest press

  const isFinger = (event: PointerEvent) => event.pointerType === "touch";

  function lift(piece: number, event: PointerEvent): void {
    hasLifted = true;
    float = Tavrin.el("div", { class: "cn-drag", html: onLift(piece) });
    document.body.append(float);
    carry(float, event);
  }

  function carry({ style }: HTMLElement, event: PointerEvent): void {
    const { clientX } = event;
    const clientY = event.clientY - (isFinger(event) ? FINGER_LIFT : 0);
    style.transform = `translate(${Math.round(clientX)}px, ${Math.round(clientY)}px)`;
    style.opacity = onCarry({ clientX, clientY }) ? "0" : "0.9";
  }

  function end(event: PointerEvent): void {
    if (pressed?.down.pointerId !== event.pointerId) return;
    hold.stop();
    pressed = null;
    if (!float) return;
    float.remove();
    float = null;
    onDrop(event.type === "pointerup");
  }

  window.addEventListener("pointermove", (event) => {
    if (pressed?.down.pointerId !== event.pointerId) return;
    const { piece, down } = pressed;
    if (float) carry(float, event);
    else if (Math.hypot(event.clientX - down.clientX, event.clientY - down.clientY) <= TAP_SLACK) {
      return;
    } else if (isFinger(event)) end(event);
    else lift(piece, event);
  });
  window.addEventListener("pointerup", end);
  window.addEventListener("pointercancel", end);
  // or the tray would scroll under the piece, and the browser cancel the pointer
  keepMoves(tray, () => float !== null);
  tray.addEventListener("contextmenu", (event) => event.preventDefault());

  return {
    press(piece: number, down: PointerEvent): void {
      if (float || down.button !== 0) return;
      hasLifted = false;
      pressed = { piece, down };
      if (isFinger(down)) hold.after(HOLD_MS, () => lift(piece, down));
    },
    /** Whether a click is only the end of a press that has carried a piece. */
    isAftermath: (click: MouseEvent): boolean => hasLifted && click.detail > 0,
  };
}
