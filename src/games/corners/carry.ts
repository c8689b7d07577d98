import { Tavrin } from "../../core/tavrin";
import { keepMoves } from "../../game-kit/input/pointers";
import { makeTimer } from "../../game-kit/time/timer";
import { TAP_SLACK } from "./view";

/** How long a finger must rest to pick up a piece. A shorter touch can still scroll the tray. */
const HOLD_MS = 260;
/** How far above the finger the carried piece is shown, in pixels. */
const FINGER_LIFT = 70;

export interface CarryListener {
  /** Called when a piece leaves the tray. Returns its drawing. */
  onLift(piece: number): string;
  /** Returns whether the piece is over the board, where its ghost is shown instead. */
  onCarry(point: { clientX: number; clientY: number }): boolean;
  /** `isMeant` is false if the device cancelled the drag. */
  onDrop(isMeant: boolean): void;
}

/** Lets players drag pieces from the tray: at once with a mouse or pen, after a hold with a finger. */
export function makeCarry(tray: HTMLElement, { onLift, onCarry, onDrop }: CarryListener) {
  const hold = makeTimer();
  let pressed: { piece: number; down: PointerEvent } | null = null;
  let float: HTMLElement | null = null; // the piece being carried
  let hasLifted = false; // during the latest press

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
  // otherwise the tray would scroll during the drag, and the browser would cancel the pointer
  keepMoves(tray, () => float !== null);
  tray.addEventListener("contextmenu", (event) => event.preventDefault());

  return {
    press(piece: number, down: PointerEvent): void {
      if (float || down.button !== 0) return;
      hasLifted = false;
      pressed = { piece, down };
      if (isFinger(down)) hold.after(HOLD_MS, () => lift(piece, down));
    },
    /** Whether a click merely ends a press that carried a piece. */
    isAftermath: (click: MouseEvent): boolean => hasLifted && click.detail > 0,
  };
}
