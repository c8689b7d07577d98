import { readTab, writeTab } from "../device/tab";
import { look, type Sight, thingAt, wasThere } from "./seen-things";

/** So little time and way lie between two taps that belong together, in ms and pixels. */
const SOON = 400;
const NEAR = 24;
/** A finger that goes further does not tap, in pixels. */
const TRAVEL = 12;

/** Where and when a page was tapped last before it gave way to another one. */
const LAST_TAP = "tavrin.tap";

interface Press extends Sight {
  pointer: number;
  at: number; // when its finger was last known to be down, in ms
  date: number; // the same for other pages, ms since the epoch
}

/**
 * Some players tap everything twice. The second tap counts only if it meets what the first one met, or
 * what lay there already: not what has come to lie under the finger since, be it a dialog, another
 * button in the place of the first, a card that has moved up, the page behind a closing dialog, or
 * another page.
 */
export function guardDoubleTaps(): void {
  if (typeof document === "undefined") return;
  let presses: Press[] = []; // those that counted
  let isRefused = false; // the last press, its click included
  let held: PointerEvent | null = null; // a refused press whose finger is still down
  let timer = 0;

  const isRecent = ({ at }: Press, event: Event) => event.timeStamp - at < SOON;

  const lastNear = (event: MouseEvent) =>
    presses
      .filter(({ x, y }) => Math.hypot(event.clientX - x, event.clientY - y) < NEAR)
      .filter((press) => isRecent(press, event))
      .pop();

  function accept(event: PointerEvent): void {
    isRefused = false;
    const { pointerId: pointer, timeStamp: at } = event;
    presses.push({ ...look(event), pointer, at, date: Date.now() });
  }

  function down(event: PointerEvent): void {
    letGo();
    presses = presses.filter((press) => isRecent(press, event));
    const before = lastNear(event);
    const inRow = before === presses[presses.length - 1];
    if (!before || wasThere(before, event, inRow)) {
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
    for (const press of presses) {
      if (press.pointer !== event.pointerId) continue;
      press.at = event.timeStamp;
      press.date = Date.now();
    }
    if (event.pointerId !== held?.pointerId) return;
    letGo();
    if (event.type === "pointerup") stop(event);
  }

  /** A press may have changed the page before its own click comes. */
  function click(event: MouseEvent): void {
    if (event.detail === 0) return; // a key's
    const press = lastNear(event);
    const isOwn = !press || thingAt(event.target).contains(press.met) || wasThere(press, event);
    if (isRefused || !isOwn) stop(event);
  }

  function leaveWord(): void {
    const last = presses[presses.length - 1];
    writeTab(LAST_TAP, last ? [last.x, last.y, last.date].join() : null);
  }

  function takeWord(): void {
    const [x, y, date] = (readTab(LAST_TAP) ?? "").split(",").map(Number);
    const age = Date.now() - date;
    if (!(age < SOON)) return;
    const met = document.createElement("i"); // like nothing that lies on this page
    const at = performance.now() - age;
    presses.push({ x, y, met, state: "", boxes: new Map(), pointer: -1, at, date });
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
