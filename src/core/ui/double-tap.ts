import { readTab, writeTab } from "../device/tab";
import { isControl, isSame, type Met, metBy, type Spot } from "./seen-things";

/** So little time lies between two presses that belong together, in ms. */
const SOON = 400;
/** The second half follows the first one in less than this part of the pause before that one. */
const HASTE = 0.7;
/** A board that is tapped again after this pause is meant, in ms. On a button it may still be a slow double tap. */
const AGAIN = 300;
/** A finger that goes further does not tap, and one that comes down further off taps elsewhere, in pixels. */
const NEAR = 16;

/** Where and when a page was tapped last before it gave way to another one. */
const LAST_TAP = "tavrin.tap";

/** A press that counted. */
export interface Press {
  met: Met;
  at: number; // when its finger or key was last known to be down, in ms
}

interface Tap extends Press, Spot {
  /** The borders of a button. What lies beside them has been in sight, and is meant. */
  box: DOMRect | null;
  reach: number; // how far off a second half may fall, in pixels
}

/**
 * Some players press everything twice. The rhythm of the hand tells a second half: it follows the first one much
 * sooner than that one followed the press before, wherever that was. What acts once takes none, nor does what has
 * come to lie in the place of the first half. Where a dialog has opened or closed since, no press counts that
 * follows so soon, whatever its rhythm.
 */
export function makeHand() {
  let beat = Number.NEGATIVE_INFINITY; // when it pressed last, be it in vain
  let pause = Number.POSITIVE_INFINITY; // between that press and the one before

  /** Hears of every press. `first` is the one that counted last in its place; is that thing still there? */
  return function isSecondHalf(met: Met, at: number, first: Press | null, isThere = false) {
    const gap = at - beat;
    const isHasty = gap < HASTE * pause;
    pause = gap;
    beat = at;
    if (!first || at - first.at >= SOON) return false;
    if (first.met.sheet !== met.sheet) return true;
    if (!isHasty) return false;
    if (!isSame(first.met, met)) return !isThere;
    return (first.met.isOnce || met.isOnce) && (gap < AGAIN || isControl(met.thing));
  };
}

/** Drops the second halves of double taps. */
export function guardDoubleTaps(): void {
  if (typeof document === "undefined") return;
  const isSecondHalf = makeHand();
  let last: Tap | null = null;
  let refusedAt = Number.POSITIVE_INFINITY; // when the last press came, if it was refused: later clicks are its own
  let held: PointerEvent | null = null; // a refused press whose finger is still down
  let timer = 0;

  /** The press that counted last, if what is met now lies in its place. */
  function lastInPlaceOf(spot: Spot, { thing }: Met): Tap | null {
    if (!last || wayBetween(last, spot) >= last.reach) return null;
    return !last.box || isOver(last.box, thing.getBoundingClientRect()) ? last : null;
  }

  const isThere = ({ met, clientX, clientY }: Tap) =>
    isSame(met, metBy(document.elementFromPoint(clientX, clientY)));

  function accept(event: PointerEvent, met: Met): void {
    const { clientX, clientY, timeStamp: at } = event;
    // a dialog hides what lies beside its buttons
    const hasBorders = isControl(met.thing) && met.sheet === document.documentElement;
    const box = hasBorders ? met.thing.getBoundingClientRect() : null;
    const reach = Number(met.thing.getAttribute("data-once")) || NEAR;
    last = { clientX, clientY, box, reach, met, at };
    refusedAt = Number.POSITIVE_INFINITY;
  }

  function down(event: PointerEvent): void {
    bringBack(); // who holds one finger and taps with another means both
    const met = metBy(event.target);
    const first = lastInPlaceOf(event, met);
    if (!isSecondHalf(met, event.timeStamp, first, first !== null && isThere(first))) {
      accept(event, met);
      return;
    }
    refusedAt = event.timeStamp;
    held = event;
    timer = window.setTimeout(bringBack, SOON);
    stop(event);
  }

  function letGo(): void {
    clearTimeout(timer);
    held = null;
  }

  /** It was no tap after all: the game hears late of a drag or a long press. */
  function bringBack(): void {
    const press = held;
    letGo();
    if (!press) return;
    accept(press, metBy(press.target));
    // a copy, since Firefox keeps an event stopped; with the press's own time, for what a long press does
    const copy = new PointerEvent(press.type, press);
    Object.defineProperty(copy, "timeStamp", { value: press.timeStamp });
    press.target?.dispatchEvent(copy);
  }

  function move(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId && wayBetween(held, event) > NEAR) bringBack();
  }

  function lift(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId) {
      letGo();
      if (event.type === "pointerup") stop(event);
    } else if (last && event.timeStamp < refusedAt) {
      last.at = event.timeStamp;
      if (wayBetween(last, event) > NEAR) last = null; // it was a drag, and no first half
    }
  }

  /**
   * A press may have changed the page before its own click comes. On a busy page the click of a first half comes
   * when the second one has been refused.
   */
  function click(event: MouseEvent): void {
    if (event.detail === 0) return; // a key's
    const met = metBy(event.target);
    const press = lastInPlaceOf(event, met);
    const isOwn = !press || isSame(press.met, met) || isThere(press);
    if (event.timeStamp >= refusedAt || !isOwn) stop(event);
  }

  function saveLastTap({ timeStamp }: Event): void {
    if (!last) return;
    writeTab(LAST_TAP, [last.clientX, last.clientY, Date.now() - (timeStamp - last.at)].join());
  }

  function restoreLastTap(): void {
    const [clientX, clientY, date] = (readTab(LAST_TAP) ?? "").split(",").map(Number);
    const age = Date.now() - date;
    if (!(age < SOON)) return;
    const other = document.createElement("i"); // like nothing that lies on this page
    const met = { thing: other, sheet: other, isOnce: false };
    last = { clientX, clientY, box: null, reach: NEAR, met, at: performance.now() - age };
  }

  restoreLastTap();
  window.addEventListener("pagehide", saveLastTap);
  window.addEventListener("pageshow", ({ persisted }) => persisted && restoreLastTap());
  // what scripts send is meant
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

const wayBetween = (a: Spot, b: Spot): number =>
  Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

/** Whether two boxes share more than a border. */
const isOver = (a: DOMRect, b: DOMRect): boolean =>
  Math.min(a.right, b.right) - Math.max(a.left, b.left) > 1 &&
  Math.min(a.bottom, b.bottom) - Math.max(a.top, b.top) > 1;

function stop(event: Event): void {
  event.preventDefault();
  event.stopImmediatePropagation();
}
