import { $$, el } from "../dom";
import { icon } from "../look/icons";
import type { BarsBridge, Shell } from "./phone-shell";
import { readTab, writeTab } from "./tab";

interface FullscreenNeeds {
  t(key: string): string;
  feedback(kind: "tap"): void;
}

/** The attribute of fullscreen buttons. */
const BUTTON_MARK = "data-fs";

/** Fullscreen mode: in the native app without system bars, elsewhere the browser's own. */
export function makeFullscreen(core: FullscreenNeeds, shell: Shell) {
  /** The native app's bars, if they can be hidden. */
  function native(): BarsBridge | null {
    return shell.native && shell.bars?.setImmersive ? shell.bars : null;
  }

  function available(): boolean {
    if (shell.native) return native() !== null;
    try {
      const { documentElement: root, fullscreenEnabled, fullscreenElement } = document;
      if (!fullscreenEnabled || !root.requestFullscreen) return false;
      // an installed app that always opens in fullscreen has nothing to switch
      return Boolean(fullscreenElement) || !matchMedia("(display-mode: fullscreen)").matches;
    } catch {
      return false;
    }
  }

  function on(): boolean {
    const bars = native();
    if (!bars) return Boolean(document.fullscreenElement);
    try {
      return Boolean(bars.isImmersive?.());
    } catch {
      return false;
    }
  }

  /** Call this during a gesture. Otherwise browsers refuse it. */
  async function toggle(): Promise<void> {
    const bars = native();
    if (bars) {
      bars.setImmersive?.(!on());
      document.dispatchEvent(new Event("fullscreenchange"));
    } else if (on()) {
      await document.exitFullscreen();
    } else {
      await document.documentElement.requestFullscreen({ navigationUI: "hide" });
    }
  }

  /** Updates a button's icon and label to show what a tap on it does now. */
  function label(button: Element): void {
    const full = on();
    button.textContent = "";
    button.append(icon(full ? "collapse" : "expand", 22));
    button.setAttribute("aria-label", core.t(full ? "exitFullscreen" : "fullscreen"));
    button.setAttribute("aria-pressed", String(full));
  }

  /** A button for a page's bar; null if fullscreen isn't available. */
  function button(className = ""): HTMLButtonElement | null {
    if (!available()) return null;
    const node = el("button", {
      class: `tv-iconbtn ${className}`.trim(),
      type: "button",
      [BUTTON_MARK]: true,
      onclick: () => {
        core.feedback("tap");
        toggle().catch(ignore);
      },
    });
    label(node);
    return node;
  }

  const fullscreen = { native, available, on, toggle, button };
  if (typeof document !== "undefined") {
    document.addEventListener("fullscreenchange", () => $$(`[${BUTTON_MARK}]`).forEach(label));
    if (!shell.native) carryOver(fullscreen);
  }
  return fullscreen;
}

/** Session storage key: "1" while the player wants fullscreen. */
const WANTED = "tavrin.fullscreen";
const GESTURES = ["pointerup", "keydown", "click"];
/** How long after restoring a page the browser may report that leaving it ended fullscreen. */
const LATE_EXIT_MS = 1000;

/**
 * Keeps fullscreen from page to page. Browsers end it whenever a page is left, so the tab remembers
 * that the player wants it, and the next page restores it at the first gesture, which also does its
 * usual work.
 */
function carryOver({ on, toggle }: { on(): boolean; toggle(): Promise<void> }): void {
  let isLeaving = false;
  let isAsking = false; // a tap fires two events, and only the first may ask
  let timer = 0;

  const wanted = () => readTab(WANTED) === "1";

  function disarm(): void {
    for (const name of GESTURES) removeEventListener(name, restore, true);
  }

  function arm(): void {
    for (const name of GESTURES) addEventListener(name, restore, true);
  }

  function restore(event: Event): void {
    if (on() || !wanted()) {
      disarm();
      return;
    }
    if (isAsking || !mayAsk(event)) return;
    isAsking = true;
    toggle()
      .then(disarm, ignore)
      .then(() => {
        isAsking = false;
      });
  }

  document.addEventListener("fullscreenchange", () => {
    if (!isLeaving) writeTab(WANTED, on() ? "1" : null);
  });
  addEventListener("pagehide", () => {
    clearTimeout(timer);
    isLeaving = true;
  });
  addEventListener("pageshow", ({ persisted }) => {
    if (!persisted) return;
    timer = window.setTimeout(() => {
      isLeaving = false;
    }, LATE_EXIT_MS);
    arm();
  });
  arm();
}

/**
 * Whether a gesture may restore fullscreen. Escape may not, and a tap on the fullscreen button
 * toggles it anyway.
 */
function mayAsk(event: Event): boolean {
  if (event instanceof KeyboardEvent && event.key === "Escape") return false;
  if (event.target instanceof Element && event.target.closest(`[${BUTTON_MARK}]`)) return false;
  return navigator.userActivation?.isActive !== false;
}

function ignore(): void {
  // refused: the page stays as it is
}
