import { $, $$, el } from "../dom";
import { icon } from "../look/icons";

interface BarsNeeds {
  t(key: string): string;
  feedback(kind: "tap"): void;
}

/** A bar's looks and texts. */
interface Kind {
  classes: string;
  text: string;
  action: string;
}

const UPDATE: Kind = { classes: "tv-update", text: "updateReady", action: "updateNow" };
const INSTALL: Kind = {
  classes: "tv-update tv-install",
  text: "installReady",
  action: "installNow",
};

/** The bars above the home page's navigation. Only one is shown at a time: they would overlap. */
export function makeBars(core: BarsNeeds) {
  /** Shows a bar with a text, a button that can be tapped once, and a close button. */
  function showBar(
    { classes, text, action }: Kind,
    onGo: (button: HTMLButtonElement) => void,
    onCross: () => void,
  ): HTMLElement {
    const go = el("button", {
      class: "tv-btn tv-btn--primary tv-btn--sm",
      type: "button",
      text: core.t(action),
      onclick: () => {
        core.feedback("tap");
        go.disabled = true;
        onGo(go);
      },
    });
    const props = {
      class: "tv-iconbtn tv-iconbtn--plain",
      type: "button",
      "aria-label": core.t("close"),
      onclick: () => {
        core.feedback("tap");
        onCross();
      },
    };
    const bar = el("div", { class: classes, role: "status" }, [
      el("div", { class: "tv-update__t", text: core.t(text) }),
      go,
      el("button", props, icon("close", 18)),
    ]);
    return document.body.appendChild(bar);
  }

  /** Offers a new version. The bar stays until the player closes it or the page has reloaded. */
  function updateBar(onGo?: () => void): HTMLElement {
    const shown = $(".tv-update:not(.tv-install)");
    if (shown) return shown;
    closeInstall();
    const bar = showBar(
      UPDATE,
      (button) => {
        button.textContent = "…";
        onGo?.();
      },
      () => bar.remove(),
    );
    return bar;
  }

  /** Blocks taps and keys until the page reloads, after the player has accepted the new version. */
  function updateWait(): void {
    const bar = updateBar();
    for (const button of $$<HTMLButtonElement>("button", bar)) {
      button.disabled = true;
      if (button.textContent) button.textContent = "…";
    }
    document.body.append(el("div", { class: "tv-scrim" }, bar));
    window.addEventListener("keydown", (event) => event.preventDefault(), true);
  }

  /** Offers to install the app; null if there is a bar already. Closes when `onGo` has settled. */
  function installBar(onGo: () => unknown, onNo?: () => void): HTMLElement | null {
    if ($(".tv-update")) return null;
    const bar = showBar(
      INSTALL,
      () => {
        const close = () => bar.remove();
        new Promise((settle) => settle(onGo())).then(close, close);
      },
      () => {
        onNo?.();
        bar.remove();
      },
    );
    return bar;
  }

  const closeInstall = () => $(".tv-install")?.remove();

  return { updateBar, updateWait, installBar: Object.assign(installBar, { close: closeInstall }) };
}
