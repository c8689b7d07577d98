import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas, Point } from "../../game-kit/boards/canvas";
import { takePress } from "../../game-kit/frames/run/run-screen";
import { SIDE_KEYS, trackKeys } from "../../game-kit/input/held-keys";
import { capture } from "../../game-kit/input/pointers";
import { makeTimer } from "../../game-kit/time/timer";
import type { Steering } from "./arena";
import type { Stick } from "./hud";

const BOOST_KEYS = [" ", "ArrowUp", "w"];
const BURST_MS = 600; // of boost, when its button is pressed without a pointer
const FINGER_SLACK = 8; // px
const MOUSE_SLACK = 10;

/** The angle from one point to another; null if they are too close to tell. */
const angleTo = (from: Point, to: Point, slack: number): number | null =>
  Math.hypot(to.x - from.x, to.y - from.y) > slack
    ? Math.atan2(to.y - from.y, to.x - from.x)
    : null;

/** Reads fingers, mouse, keys and the boost button, which it adds to the arena. Each calls `go`. */
export function makeControls(board: BoardCanvas, label: string, go: () => void) {
  const { box } = board;
  const button = Tavrin.el(
    "button",
    { class: "wg-boost", type: "button", title: label, "aria-label": label },
    Tavrin.icon("bolt", 30),
  );
  const burst = makeTimer();
  const boosting = new Set<number>(); // ids of pointers: additional fingers, or the pressed mouse
  let finger: (Stick & { id: number; aim: number | null }) | null = null;
  let mouse: Point | null = null;
  let isButtonDown = false;

  const keys = trackKeys(
    [...SIDE_KEYS, ...BOOST_KEYS],
    () => {
      mouse = null;
      go();
    },
    ({ target }) => target === button,
  );

  function setButton(isDown: boolean): void {
    isButtonDown = isDown;
    button.classList.toggle("is-on", isDown);
  }

  function release(): void {
    keys.release();
    boosting.clear();
    finger = null;
    setButton(false);
  }

  /** Keys override a finger, and a finger the mouse. The head is at the centre of the view. */
  function input(): Steering {
    const turn = keys.sideways();
    const head = { x: board.width / 2, y: board.height / 2 };
    const aim = turn !== 0 ? null : (finger?.aim ?? (mouse && angleTo(head, mouse, MOUSE_SLACK)));
    return { aim, turn, boost: isButtonDown || boosting.size > 0 || BOOST_KEYS.some(keys.isHeld) };
  }

  box.addEventListener("pointerdown", (event) => {
    if (!takePress(event)) return;
    go();
    const point = board.pointAt(event);
    if (event.pointerType === "mouse") mouse = point;
    else capture(box, event);
    if (event.pointerType === "mouse" || finger) boosting.add(event.pointerId);
    else finger = { id: event.pointerId, from: point, to: point, aim: null };
  });
  box.addEventListener("pointermove", (event) => {
    if (event.pointerType === "mouse") mouse = board.pointAt(event);
    if (finger?.id !== event.pointerId) return;
    finger.to = board.pointAt(event);
    finger.aim = angleTo(finger.from, finger.to, FINGER_SLACK) ?? finger.aim;
  });
  for (const end of ["pointerup", "pointercancel", "pointerleave"] as const) {
    box.addEventListener(end, ({ pointerId }) => {
      boosting.delete(pointerId);
      if (finger?.id === pointerId) finger = null;
    });
    button.addEventListener(end, () => setButton(false));
  }
  box.addEventListener("contextmenu", (event) => event.preventDefault());

  button.addEventListener("pointerdown", (event) => {
    event.preventDefault();
    Tavrin.audio.unlock();
    go();
    burst.stop();
    setButton(true);
    capture(button, event);
  });
  button.addEventListener("click", ({ detail }) => {
    if (detail > 0) return;
    go();
    setButton(true);
    burst.after(BURST_MS, () => setButton(false));
  });
  window.addEventListener("blur", release);
  box.append(button);

  return { input, release, stick: (): Stick | null => finger };
}
