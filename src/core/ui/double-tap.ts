import { readTab, writeTab } from "../device/tab";
import { ground, isSame, type Met, metBy, type Spot } from "./seen-things";

/** So little time and way lie between two taps that belong together, in ms and pixels. */
const SOON = 400;
const NEAR = 24;
/** A finger that goes further does not tap, in pixels. */
const TRAVEL = 12;
/** The second half follows the first one in less than this part of the pause before that one. */
const HASTE = 0.6;

/** Where and when a page was tapped last before it gave way to another one. */
const LAST_TAP = "tavrin.tap";

/** A press that counted, and what it met. */
interface Press extends Spot {
  met: Met;
  at: number; // when its finger was last known to be down, in ms
  beat: number; // when that thing was pressed last, be it in vain
  pause: number; // between that press and the one before, in ms
}

const lyingAt = ({ clientX, clientY }: Spot): Met =>
  metBy(document.elementFromPoint(clientX, clientY), { clientX, clientY });

/**
 * Some players tap everything twice. A press counts, unless it is the second half of a double tap and
 * meets something that has come to lie there since the first, or something that acts once. Who taps in a
 * steady row means each press, from the third on.
 */
export function guardDoubleTaps(): void {
  if (typeof document === "undefined") return;
  let last: Press | null = null;
  let isRefused = false; // the last press, its click included
  let held: PointerEvent | null = null; // a refused press whose finger is still down
  let timer = 0;

  /** The press that counted last, if this event is so soon and so near that it may belong to it. */
  function before(event: MouseEvent): Press | null {
    if (!last || event.timeStamp - last.at >= SOON) return null;
    return wayBetween(last, event) < NEAR ? last : null;
  }

  /**
   * Whether a later press meets what has come to lie at the first one. A finger beside a thing meets it,
   * too, so what lies at the two points is compared.
   */
  const isNew = (met: Met, spot: Spot, first: Press): boolean =>
    met.thing !== ground() && !isSame(first.met, met) && isSame(lyingAt(first), lyingAt(spot));

  function isSecondHalf(met: Met, event: PointerEvent, first: Press): boolean {
    if (!isSame(first.met, met)) return isNew(met, event, first);
    // the first half may have taken the mark away
    const isOnce = first.met.isOnce || met.isOnce;
    return isOnce && event.timeStamp - first.beat < HASTE * first.pause;
  }

  function accept({ clientX, clientY, timeStamp: at }: PointerEvent, met: Met): void {
    const pause = last && isSame(last.met, met) ? at - last.beat : Number.POSITIVE_INFINITY;
    last = { clientX, clientY, met, at, beat: at, pause };
    isRefused = false;
  }

  function down(event: PointerEvent): void {
    letGo();
    const first = before(event);
    const met = metBy(event.target, event);
    if (!first || !isSecondHalf(met, event, first)) {
      accept(event, met);
      return;
    }
    first.pause = event.timeStamp - first.beat;
    first.beat = event.timeStamp;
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
    accept(press, metBy(press.target, press));
    press.target?.dispatchEvent(press); // with its own time, for what a long press does
  }

  function move(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId && wayBetween(held, event) > TRAVEL) bringBack();
  }

  function lift(event: PointerEvent): void {
    if (event.pointerId === held?.pointerId) {
      letGo();
      if (event.type === "pointerup") stop(event);
    } else if (last && !isRefused) {
      last.at = event.timeStamp;
      if (wayBetween(last, event) > TRAVEL) last = null; // it was a drag, and no first half
    }
  }

  /** A press may have changed the page before its own click comes. */
  function click(event: MouseEvent): void {
    if (event.detail === 0) return; // a key's
    const press = before(event);
    const met = metBy(event.target, event);
    // one of the two may meet a container, and the other the thing in it
    const isOwn =
      !press ||
      met.thing.contains(press.met.thing) ||
      (press.met.thing !== ground() && press.met.thing.contains(met.thing)) ||
      !isNew(met, event, press);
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
    const at = performance.now() - age;
    last = { clientX, clientY, met, at, beat: at, pause: Number.POSITIVE_INFINITY };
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

function stop(event: Event): void {
  event.preventDefault();
  event.stopImmediatePropagation();
}
