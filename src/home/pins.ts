import { Tavrin } from "../core/tavrin";
import { type GameEntry, gameName } from "./catalogue";
import { render } from "./frame";
import { saveSettings } from "./settings";

const HOLD_MS = 500;
const MAX_DRIFT = 10; // px that a resting finger may move
/** One press can trigger both the timer and the system's own long press: only the first counts. */
const REOPEN_MS = 800;

/** Asks whether to pin a game to the top, or to unpin it. */
function pinMenu(game: GameEntry, onClose?: () => void): void {
  const { t, pins } = Tavrin;
  Tavrin.feedback("select");
  const toggle = () => {
    pins.toggle(game.id);
    render(true);
  };
  Tavrin.ui.modal({
    title: gameName(game),
    actions: [
      { label: t("cancel") },
      { label: t(pins.has(game.id) ? "unpin" : "pin"), kind: "primary", onClick: toggle },
    ],
    onClose,
  });
}

/** Opens the pin dialog on a long press, a right click or the menu key. */
export function holdToPin(card: HTMLElement, game: GameEntry): void {
  let timer = 0;
  let isPressed = false; // by a finger or pen
  let from = { x: 0, y: 0 };
  let openedAt = Number.NEGATIVE_INFINITY;

  const letGo = () => {
    clearTimeout(timer);
    isPressed = false;
  };

  function open(): void {
    clearTimeout(timer);
    const now = performance.now();
    if (now - openedAt < REOPEN_MS) return;
    openedAt = now;
    pinMenu(game, isPressed ? swallowClick() : undefined);
  }

  card.addEventListener("pointerdown", (event) => {
    letGo();
    if (event.pointerType === "mouse") return;
    isPressed = true;
    from = { x: event.clientX, y: event.clientY };
    timer = window.setTimeout(open, HOLD_MS);
  });
  card.addEventListener("pointermove", ({ clientX, clientY }) => {
    if (Math.abs(clientX - from.x) + Math.abs(clientY - from.y) > MAX_DRIFT) clearTimeout(timer);
  });
  for (const end of ["pointerup", "pointercancel", "pointerleave"]) {
    card.addEventListener(end, letGo);
  }
  card.addEventListener("contextmenu", (event) => {
    event.preventDefault();
    open();
  });
}

/**
 * Suppresses the click that may follow when the finger is lifted after a hold, on the card or on the
 * dialog that now covers it. The next press or key ends this, and so does the returned function.
 */
function swallowClick(): () => void {
  const swallow = (event: Event) => {
    event.preventDefault();
    event.stopPropagation();
    stop();
  };
  const stop = () => {
    document.removeEventListener("click", swallow, true);
    document.removeEventListener("pointerdown", stop, true);
    document.removeEventListener("keydown", stop, true);
  };
  document.addEventListener("click", swallow, true);
  document.addEventListener("pointerdown", stop, true);
  document.addEventListener("keydown", stop, true);
  return stop;
}

/** Shows once, after the welcome, that holding a game pins it. */
export function pinHint(): void {
  if (Tavrin.state.settings.pinHint || Tavrin.store.get("welcomeSeen") !== true) return;
  saveSettings({ pinHint: true });
  setTimeout(() => Tavrin.ui.toast({ icon: "pin", title: Tavrin.t("pinHint"), ms: 5000 }), 900);
}
