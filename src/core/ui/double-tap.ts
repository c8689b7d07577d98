import { readTab, writeTab } from "../device/tab";
import { actsOnce, ground, isSame, stateOf, thingAt } from "./seen-things";
import { makeDoubleTaps } from "./tap-run";

/** So little time and way lie between two taps that belong together, in ms and pixels. */
const SOON = 400;
const NEAR = 24;
/** A finger that goes further does not tap, in pixels. */
const TRAVEL = 12;

/** Where and when a page was tapped last before it gave way to another one. */
const LAST_TAP = "tavrin.tap";

/** A press that counted, and what it met. */
interface Press {
  x: number;
  y: number;
  met: Element;
  state: string; // of what it met, before the page answered
  at: number; // when its finger was last known to be down, in ms
}

type Spot = Pick<Press, "x" | "y">;

const isNear = (a: Spot, b: Spot) => Math.hypot(a.x - b.x, a.y - b.y) < NEAR;

const topAt = (x: number, y: number) => thingAt(document.elementFromPoint(x, y));

/**
 * Some players tap everything twice. A press counts, unless it is the second half of a double tap and
 * meets something that has come to lie there since the first, or something that is marked to act once.
 */
export function guardDoubleTaps(): void {
  if (typeof document === "undefined") return;
  const endsDoubleTap = makeDoubleTaps(SOON, NEAR);
  let last: Press | null = null;
  let isRefused = false; // the last press, its click included
  let held: PointerEvent | null = null; // a refused press whose finger is still down
  let timer = 0;

  /** The press that counted last, if this event may belong to it. */
  function before({ clientX: x, clientY: y, timeStamp }: MouseEvent): Press | null {
    return last && timeStamp - last.at < SOON && isNear(last, { x, y }) ? last : null;
  }

  /**
   * Whether an event meets what has come to lie at an earlier press. A finger beside a thing meets it,
   * too, so the two points are compared.
   */
  function meetsNew({ target, clientX, clientY }: MouseEvent, { x, y, met }: Press): boolean {
    const thing = thingAt(target);
    const isOther = thing !== ground() && !isSame(met, thing);
    return isOther && topAt(x, y) === topAt(clientX, clientY);
  }

  function accept(event: PointerEvent): void {
    const met = thingAt(event.target);
    isRefused = false;
    last = { x: event.clientX, y: event.clientY, met, state: stateOf(met), at: event.timeStamp };
  }

  function down(event: PointerEvent): void {
    letGo();
    const isSecond = endsDoubleTap(event);
    const first = before(event);
    const thing = thingAt(event.target);
    const wouldChange = () => actsOnce(thing) || stateOf(thing) !== first?.state;
    const isMeant =
      !first || (isSame(first.met, thing) ? !isSecond || !wouldChange() : !meetsNew(event, first));
    if (isMeant) {
      accept(event);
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
    accept(press);
    press.target?.dispatchEvent(new PointerEvent(press.type, press));
  }

  function move({ pointerId, clientX, clientY }: PointerEvent): void {
    if (pointerId !== held?.pointerId) return;
    if (Math.hypot(clientX - held.clientX, clientY - held.clientY) > TRAVEL) bringBack();
  }

  function lift(event: PointerEvent): void {
    if (last && !isRefused) last.at = event.timeStamp;
    if (event.pointerId !== held?.pointerId) return;
    letGo();
    if (event.type === "pointerup") stop(event);
  }

  /** A press may have changed the page before its own click comes. */
  function click(event: MouseEvent): void {
    if (event.detail === 0) return; // a key's
    const press = before(event);
    const thing = thingAt(event.target);
    // one of the two may meet a container, and the other the thing in it
    const isOwn =
      !press ||
      thing.contains(press.met) ||
      (press.met !== ground() && press.met.contains(thing)) ||
      !meetsNew(event, press);
    if (isRefused || !isOwn) stop(event);
  }

  function leaveWord({ timeStamp }: Event): void {
    writeTab(LAST_TAP, last && [last.x, last.y, Date.now() - (timeStamp - last.at)].join());
  }

  function takeWord(): void {
    const [x, y, date] = (readTab(LAST_TAP) ?? "").split(",").map(Number);
    const age = Date.now() - date;
    if (!(age < SOON)) return;
    const met = document.createElement("i"); // like nothing that lies on this page
    last = { x, y, met, state: "", at: performance.now() - age };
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

function stop(event: Event): void {
  event.preventDefault();
  event.stopImmediatePropagation();
}
