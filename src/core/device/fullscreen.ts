import { $$, el } from "../dom";
import { icon } from "../look/icons";
import type { BarsBridge, Shell } from "./phone-shell";
import { readTab, writeTab } from "./tab";

interface FullscreenNeeds {
  t(key: string): string;
  feedback(kind: "tap"): void;
}

/** Marks the fullscreen button. */
const MARK = "data-fs";

/** Fullscreen by way of the native app's bars where there are any, else by the browser's own. */
export function makeFullscreen(core: FullscreenNeeds, shell: Shell) {
  /** The native app's bars, when they can be hidden. */
  function native(): BarsBridge | null {
    return shell.native && shell.bars?.setImmersive ? shell.bars : null;
  }

  function available(): boolean {
    if (shell.native) return native() !== null;
    try {
      const { documentElement: root, fullscreenEnabled, fullscreenElement } = document;
      if (!fullscreenEnabled || !root.requestFullscreen) return false;
      // an app that was installed to open in fullscreen has nothing to switch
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

  /** To be called within a gesture: a browser refuses it otherwise. */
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

  /** Shows on a button what its tap does. */
  function label(button: Element): void {
    const full = on();
    button.textContent = "";
    button.append(icon(full ? "collapse" : "expand", 22));
    button.setAttribute("aria-label", core.t(full ? "exitFullscreen" : "fullscreen"));
    button.setAttribute("aria-pressed", String(full));
  }

  /** A button for a page's bar; null where there is no fullscreen. */
  function button(className = ""): HTMLButtonElement | null {
    if (!available()) return null;
    const node = el("button", {
      class: `tv-iconbtn ${className}`.trim(),
      type: "button",
      [MARK]: true,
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
    document.addEventListener("fullscreenchange", () => $$(`[${MARK}]`).forEach(label));
    if (!shell.native) carryOver(fullscreen);
  }
  return fullscreen;
}

/** "1" in the tab's memory while the player wants fullscreen. */
const WANTED = "tavrin.fullscreen";
const GESTURES = ["pointerup", "keydown", "click"];
/** How long after a page's return the browser may still tell that it left fullscreen back then. */
const LATE_EXIT = 1000;

/**
 * A browser leaves fullscreen whenever a page is left. The tab remembers that the player wants it,
 * and the next page takes it back with the first gesture, which does its usual work too.
 */
function carryOver({ on, toggle }: { on(): boolean; toggle(): Promise<void> }): void {
  let leaving = false;
  let asking = false; // one tap is two events: only the first may ask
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
    if (asking || !mayAsk(event)) return;
    asking = true;
    toggle()
      .then(disarm, ignore)
      .then(() => {
        asking = false;
      });
  }

  document.addEventListener("fullscreenchange", () => {
    if (!leaving) writeTab(WANTED, on() ? "1" : null);
  });
  addEventListener("pagehide", () => {
    clearTimeout(timer);
    leaving = true;
  });
  addEventListener("pageshow", ({ persisted }) => {
    if (!persisted) return;
    timer = window.setTimeout(() => {
      leaving = false;
    }, LATE_EXIT);
    arm();
  });
  arm();
}

/** Escape is no wish for fullscreen, and a tap on the button toggles by itself. */
function mayAsk(event: Event): boolean {
  if (event instanceof KeyboardEvent && event.key === "Escape") return false;
  if (event.target instanceof Element && event.target.closest(`[${MARK}]`)) return false;
  return navigator.userActivation?.isActive !== false;
}

function ignore(): void {
  // refused: the page stays as it is
}
