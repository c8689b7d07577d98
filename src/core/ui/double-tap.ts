import { readTab, writeTab } from "../device/tab";
import { isControl, isSame, type Met, metBy, type Spot } from "./seen-things";

/** So little time lies between two presses that belong together, in ms. */
const SOON = 400;
/** The second half follows the first one in less than this part of the pause before that one. */
const HASTE = 0.6;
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
  /** What lies beyond its borders has been in sight, and is meant. */
  box: DOMRect | null;
}

/**
 * Some players press everything twice. What has come to lie in the place of a press takes no other one that
 * follows so soon. And what acts once takes no second half of a double tap, which the rhythm of the hand tells:
 * it follows the first half much sooner than that one followed the press before, wherever that was.
 */
export function makeHand() {
  let beat = Number.NEGATIVE_INFINITY; // when it pressed last, be it in vain
  let pause = Number.POSITIVE_INFINITY; // between that press and the one before

  /** Hears of every press. `first` is the one that counted last in its place; is that thing still there? */
  return function isSecondHalf(met: Met, at: number, first: Press | null, isThere = false) {
    const isHasty = at - beat < HASTE * pause;
    pause = at - beat;
    beat = at;
    if (!first || at - first.at >= SOON) return false;
    return isSame(first.met, met) ? isHasty && (first.met.isOnce || met.isOnce) : !isThere;
  };
}

/** Drops the second halves of double taps. */
export function guardDoubleTaps(): void {
  if (typeof document === "undefined") return;
  const isSecondHalf = makeHand();
  let last: Tap | null = null;
  let isRefused = false; // the last press, its click included
  let held: PointerEvent | null = null; // a refused press whose finger is still down
  let timer = 0;

  /** The press that counted last, if this event lies in its place. */
  const before = (spot: Spot) =>
    last && wayBetween(last, spot) < NEAR && (!last.box || isIn(last.box, spot)) ? last : null;

  const isThere = ({ met, clientX, clientY }: Tap) =>
    isSame(met, metBy(document.elementFromPoint(clientX, clientY)));

  function accept({ clientX, clientY, timeStamp: at }: PointerEvent, met: Met): void {
    // a dialog hides what lies beside its buttons
    const hasBorders = isControl(met.thing) && !met.thing.closest(".tv-scrim");
    const box = hasBorders ? met.thing.getBoundingClientRect() : null;
    last = { clientX, clientY, box, met, at };
    isRefused = false;
  }

  function down(event: PointerEvent): void {
    letGo();
    const met = metBy(event.target);
    const first = before(event);
    if (!isSecondHalf(met, event.timeStamp, first, first !== null && isThere(first))) {
      accept(event, met);
      return;
    }
    isRefused = true;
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
    press.target?.dispatchEvent(press); // with its own time, for what a long press does
  }

  function move(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId && wayBetween(held, event) > NEAR) bringBack();
  }

  function lift(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId) {
      letGo();
      if (event.type === "pointerup") stop(event);
    } else if (last && !isRefused) {
      last.at = event.timeStamp;
      if (wayBetween(last, event) > NEAR) last = null; // it was a drag, and no first half
    }
  }

  /** A press may have changed the page before its own click comes. */
  function click(event: MouseEvent): void {
    if (event.detail === 0) return; // a key's
    const press = before(event);
    const isOwn = !press || isSame(press.met, metBy(event.target)) || isThere(press);
    if (isRefused || !isOwn) stop(event);
  }

  function leaveWord({ timeStamp }: Event): void {
    if (!last) return;
    writeTab(LAST_TAP, [last.clientX, last.clientY, Date.now() - (timeStamp - last.at)].join());
  }

  function takeWord(): void {
    const [clientX, clientY, date] = (readTab(LAST_TAP) ?? "").split(",").map(Number);
    const age = Date.now() - date;
    if (!(age < SOON)) return;
    const met = { thing: document.createElement("i"), isOnce: false }; // like nothing that lies on this page
    last = { clientX, clientY, box: null, met, at: performance.now() - age };
  }

  takeWord();
  window.addEventListener("pagehide", leaveWord);
  window.addEventListener("pageshow", ({ persisted }) => persisted && takeWord());
  // what scripts send is meant
  const heed =
    <E extends Event>(act: (event: E) => void) =>
    (event: E) =>
      event.isTrusted && act(event);
  window.addEventListener("pointerdown", heed(down), true);
  window.addEventListener("pointermove", heed(move), true);
  window.addEventListener("pointerup", heed(lift), true);
  window.addEventListener("pointercancel", heed(lift), true);
  window.addEventListener("click", heed(click), true);
}

const wayBetween = (a: Spot, b: Spot): number =>
  Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

const isIn = ({ left, top, right, bottom }: DOMRect, { clientX: x, clientY: y }: Spot): boolean =>
  x >= left && x <= right && y >= top && y <= bottom;

function stop(event: Event): void {
  event.preventDefault();
  event.stopImmediatePropagation();
}
