import { Tavrin } from "../../core/tavrin";
import { type Drag, followDrags } from "../../game-kit/input/drag";
import { keepMoves } from "../../game-kit/input/pointers";
import { trayScale } from "./tray";
import type { Moves, View } from "./view";

/** How far a pointer has to move before it lifts a piece. */
const LIFT_PX = 8;
const BACK_MS = 200;

/** Lets players drag pieces from the tray to the frame, one at a time. */
export function makeHand(
  { tray, frame, cutter, isSide }: View,
  { engine, game, landed, missed }: Moves,
) {
  let held = -1; // the piece that is pressed
  let floating: HTMLElement | null = null; // a full-size copy of it, once it has been lifted

  function lift(): HTMLElement {
    const canvas = cutter().pieceCanvas(held, 1);
    canvas.className = "jg-float";
    tray.setAway(held, true);
    Tavrin.haptic("tap");
    return document.body.appendChild(canvas);
  }

  /** Ends the drag without a drop. */
  function letGo(): void {
    floating?.remove();
    tray.setAway(held, false);
    drags.drop();
    floating = null;
    held = -1;
  }

  /** Drops a piece. Returns whether it has found its place. */
  function drop(piece: number, from: DOMRect): boolean {
    const { w, h, cw, ch, m } = cutter().layout;
    const { left, top } = frame.root.getBoundingClientRect();
    const x = from.left + m - left;
    const y = from.top + m - top;
    const fits = engine.fits(game(), piece, x, y, cw, ch);
    if (fits) landed(piece, from);
    else if (x > -cw && x < w && y > -ch && y < h) missed(piece);
    return fits;
  }

  /** Makes a piece that was let go glide back into the tray. It can be pressed there meanwhile. */
  function putBack(piece: number, copy: HTMLElement): void {
    const scale = trayScale(cutter().layout);
    const flight = Tavrin.ui.sendTo(copy, tray.boxOf(piece), { ms: BACK_MS, scale, fade: false });
    if (!flight) {
      copy.remove();
      return;
    }
    tray.setAway(piece, true);
    flight.onfinish = () => {
      copy.remove();
      if (held !== piece || !floating) tray.setAway(piece, false);
    };
  }

  /** Whether a finger first moves along the tray, which scrolls it instead of lifting a piece. */
  function isScrolling({ pointerType }: PointerEvent, dx: number, dy: number): boolean {
    return pointerType !== "mouse" && (isSide() ? dy > dx : dx > dy);
  }

  function press(down: PointerEvent): Drag | null {
    const piece = tray.pieceAt(down);
    const slot = tray.boxOf(piece);
    if (!slot || held >= 0) return null;
    held = piece;
    const scale = trayScale(cutter().layout);
    // the point of the piece that stays under the pointer
    const gripX = (down.clientX - slot.left) / scale;
    const gripY = (down.clientY - slot.top) / scale;

    function move(event: PointerEvent): void {
      const [dx, dy] = [event.clientX - down.clientX, event.clientY - down.clientY].map(Math.abs);
      if (!floating && Math.hypot(dx, dy) < LIFT_PX) return;
      if (!floating && isScrolling(event, dx, dy)) {
        letGo();
        return;
      }
      floating ??= lift();
      floating.style.transform = `translate(${event.clientX - gripX}px, ${event.clientY - gripY}px)`;
      event.preventDefault();
    }

    function end({ type }: PointerEvent): void {
      const copy = floating;
      const from = copy?.getBoundingClientRect();
      floating = null;
      letGo();
      if (!copy || !from) return;
      if (type === "pointerup" && drop(piece, from)) copy.remove();
      else putBack(piece, copy);
    }

    return { move, end };
  }

  const drags = followDrags(tray.root, press);
  // the browser judges the direction a little later than we do, and could still start to scroll
  keepMoves(tray.root, () => floating !== null);

  return { letGo, holds: (piece: number) => held === piece, isBusy: () => held >= 0 };
}
