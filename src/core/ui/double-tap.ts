import { readTab, writeTab } from "../device/tab";
import { type Hit, hitByPointer, isControl, isSame, type Spot } from "./seen-things";

/** A second half comes within this time after the first half has ended. */
const SECOND_HALF_MS = 400;
/** The pause before a second half is shorter than this share of the pause before the first half. */
const HASTY_SHARE = 0.7;
/** On a board, a press after a longer pause is meant. On a button, double taps can be slower. */
const BOARD_REPEAT_MS = 300;
/** A finger that moves further is dragging, and one that lands further away taps elsewhere. */
const TAP_RADIUS = 16; // pixels

/** Session storage key: where and when the previous page of this tab was last tapped. */
const LAST_TAP = "tavrin.tap";

/** A press that counted. */
export interface Press {
  hit: Hit;
  at: number; // when its finger or key was last known to be down, in ms
}

interface Tap extends Press, Spot {
  /** The area of a button. What is outside it was in sight all along, so a tap there is meant. */
  box: DOMRect | null;
  reach: number; // how far away a second half can land, in pixels
}

/**
 * Recognises the second half of a double tap by its rhythm. Some players press everything twice:
 * their second press follows the first one much sooner than the first one followed the press before
 * it, wherever that was.
 *
 * For example, a player taps "Next" at 0, 1000 and 1150 ms. The last tap is a second half: it came
 * after 150 ms, which is less than 0.7 * 1000 ms. With steady taps at 0, 200, 400 and 600 ms, only
 * the one at 200 ms is taken for a second half, because there was no tap shortly before the first.
 * The next two count: 200 ms is not less than 0.7 * 200 ms.
 *
 * A second half is ignored on things that act once, and on anything that has replaced what the
 * first half hit. If a dialog has opened or closed since the first half, any press that follows
 * within `SECOND_HALF_MS` is ignored, whatever its rhythm.
 */
export function makeSecondHalfCheck() {
  let lastAt = Number.NEGATIVE_INFINITY; // time of the last press, whether it counted or not
  let lastPause = Number.POSITIVE_INFINITY; // between that press and the one before it

  /**
   * Called for every press. `first` is the last press that counted at this place; `isThere` says
   * whether what it hit is still there.
   */
  return function isSecondHalf(hit: Hit, at: number, first: Press | null, isThere = false) {
    const pause = at - lastAt;
    const isHasty = pause < HASTY_SHARE * lastPause;
    lastPause = pause;
    lastAt = at;
    if (!first || at - first.at >= SECOND_HALF_MS) return false;
    if (first.hit.sheet !== hit.sheet) return true;
    if (!isHasty) return false;
    if (!isSame(first.hit, hit)) return !isThere;
    return (first.hit.isOnce || hit.isOnce) && (pause < BOARD_REPEAT_MS || isControl(hit.thing));
  };
}

/** Stops the second halves of double taps before the page gets them. */
export function guardDoubleTaps(): void {
  if (typeof document === "undefined") return;
  const isSecondHalf = makeSecondHalfCheck();
  let last: Tap | null = null;
  /** The time of the last press if it was refused, to recognise its click; otherwise infinite. */
  let refusedAt = Number.POSITIVE_INFINITY;
  let held: PointerEvent | null = null; // a refused press whose finger is still down
  let timer = 0;

  /** Returns the last tap that counted if this press came down at the same place. */
  function lastTapAt(spot: Spot, { thing }: Hit): Tap | null {
    if (!last || distance(last, spot) >= last.reach) return null;
    return !last.box || overlap(last.box, thing.getBoundingClientRect()) ? last : null;
  }

  const isThere = ({ hit, clientX, clientY }: Tap) =>
    isSame(hit, hitByPointer(document.elementFromPoint(clientX, clientY)));

  function accept(event: PointerEvent, hit: Hit): void {
    const { clientX, clientY, timeStamp: at } = event;
    // around a dialog's buttons there may be things that the player couldn't see until it closed
    const hasEdges = isControl(hit.thing) && hit.sheet === document.documentElement;
    const box = hasEdges ? hit.thing.getBoundingClientRect() : null;
    const reach = Number(hit.thing.getAttribute("data-once")) || TAP_RADIUS;
    last = { clientX, clientY, box, reach, hit, at };
    refusedAt = Number.POSITIVE_INFINITY;
  }

  function down(event: PointerEvent): void {
    deliverHeld(); // a player who holds one finger down and taps with another means both
    const hit = hitByPointer(event.target);
    const first = lastTapAt(event, hit);
    if (!isSecondHalf(hit, event.timeStamp, first, first !== null && isThere(first))) {
      accept(event, hit);
      return;
    }
    refusedAt = event.timeStamp;
    held = event;
    timer = window.setTimeout(deliverHeld, SECOND_HALF_MS);
    stop(event);
  }

  function dropHeld(): void {
    clearTimeout(timer);
    held = null;
  }

  /** Passes a refused press on to the page after all: it was part of a drag or a long press. */
  function deliverHeld(): void {
    const press = held;
    dropHeld();
    if (!press) return;
    accept(press, hitByPointer(press.target));
    // a copy, because in Firefox a stopped event stays stopped; it keeps the time, which long
    // presses measure
    const copy = new PointerEvent(press.type, press);
    Object.defineProperty(copy, "timeStamp", { value: press.timeStamp });
    press.target?.dispatchEvent(copy);
  }

  function move(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId && distance(held, event) > TAP_RADIUS) deliverHeld();
  }

  function lift(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId) {
      dropHeld();
      if (event.type === "pointerup") stop(event);
    } else if (last && event.timeStamp < refusedAt) {
      last.at = event.timeStamp;
      if (distance(last, event) > TAP_RADIUS) last = null; // a drag can't be a first half
    }
  }

  /**
   * Stops the click of a refused press, and a click that would hit something new because its own
   * press has changed the page. On a busy page the first half's click may arrive after the second
   * half was refused; its earlier timestamp lets it through.
   */
  function click(event: MouseEvent): void {
    if (event.detail === 0) return; // made by a key
    const hit = hitByPointer(event.target);
    const press = lastTapAt(event, hit);
    const isOwn = !press || isSame(press.hit, hit) || isThere(press);
    if (event.timeStamp >= refusedAt || !isOwn) stop(event);
  }

  function saveLastTap({ timeStamp }: Event): void {
    if (!last) return;
    writeTab(LAST_TAP, [last.clientX, last.clientY, Date.now() - (timeStamp - last.at)].join());
  }

  function restoreLastTap(): void {
    const [clientX, clientY, date] = (readTab(LAST_TAP) ?? "").split(",").map(Number);
    const age = Date.now() - date;
    if (!(age < SECOND_HALF_MS)) return;
    const other = document.createElement("i"); // equals nothing on this page
    const hit = { thing: other, sheet: other, isOnce: false };
    last = { clientX, clientY, box: null, reach: TAP_RADIUS, hit, at: performance.now() - age };
  }

  restoreLastTap();
  window.addEventListener("pagehide", saveLastTap);
  window.addEventListener("pageshow", ({ persisted }) => persisted && restoreLastTap());
  // events that scripts dispatch always count
  const ifTrusted =
    <E extends Event>(act: (event: E) => void) =>
    (event: E) =>
      event.isTrusted && act(event);
  window.addEventListener("pointerdown", ifTrusted(down), true);
  window.addEventListener("pointermove", ifTrusted(move), true);
  window.addEventListener("pointerup", ifTrusted(lift), true);
  window.addEventListener("pointercancel", ifTrusted(lift), true);
  window.addEventListener("click", ifTrusted(click), true);
}

const distance = (a: Spot, b: Spot): number =>
  Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

/** Whether two boxes overlap by more than a shared border. */
const overlap = (a: DOMRect, b: DOMRect): boolean =>
  Math.min(a.right, b.right) - Math.max(a.left, b.left) > 1 &&
  Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > 1;

function stop(event: Event): void {
  event.preventDefault();
  event.stopImmediatePropagation();
}
