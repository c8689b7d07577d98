import { $, $$, el } from "../dom";
import { figure } from "../language/figure";
import { type IconName, icon } from "../look/icons";

export interface ToastOptions {
  icon?: IconName; // a star by default
  title?: string;
  sub?: string;
  ms?: number; // time on screen, 3200 by default
  /** Runs when the notice has timed out or the player has closed it. */
  onGone?(): void;
}

const SHOWN_MS = 3200;
const LEAVING_MS = 260;

/** A notice that is on the page. */
interface Notice {
  key: string; // its texts, by which a repeated notice is recognised
  hideIn(ms?: number): void;
}

export function makeNotices() {
  const notices = new WeakMap<Element, Notice>();

  function toastHost(): HTMLElement {
    const host = $(".tv-toasts");
    if (host) return host;
    const made = el("div", { class: "tv-toasts", role: "status", "aria-live": "polite" });
    document.addEventListener("visibilitychange", () => {
      for (const shown of $$(".tv-toast", made)) notices.get(shown)?.hideIn();
    });
    return document.body.appendChild(made);
  }

  /**
   * Shows a notice for a while. If the same notice is still showing, it just stays longer, so that
   * repeated taps don't fill the page with copies.
   */
  function toast({ title = "", sub = "", onGone, ...options }: ToastOptions): HTMLElement {
    const ms = options.ms || SHOWN_MS;
    const key = `${title}\0${sub}`;
    const host = toastHost();
    for (const shown of $$(".tv-toast:not(.tv-toast--out)", host)) {
      const notice = notices.get(shown);
      if (notice?.key !== key) continue;
      notice.hideIn(ms);
      return shown;
    }

    const node = el("div", { class: "tv-toast" }, [
      el("div", { class: "tv-toast__icon" }, icon(options.icon ?? "star", 26)),
      el("div", { class: "tv-grow" }, [
        el("div", { class: "tv-toast__t", text: title }),
        sub !== "" && el("div", { class: "tv-toast__s" }, figure(sub)),
      ]),
    ]);
    let timer = 0;
    const stopTimer = () => clearTimeout(timer);

    /** Restarts the notice's time. While the page is hidden, no time passes. */
    function hideIn(time = ms): void {
      stopTimer();
      if (!document.hidden) timer = window.setTimeout(hide, time);
    }

    function hide(): void {
      stopTimer();
      if (node.classList.contains("tv-toast--out")) return;
      node.classList.add("tv-toast--out");
      setTimeout(() => {
        if (!node.isConnected) return;
        node.remove();
        onGone?.();
      }, LEAVING_MS);
    }

    node.addEventListener("pointerenter", stopTimer);
    node.addEventListener("pointerdown", stopTimer);
    node.addEventListener("pointerleave", () => hideIn());
    node.addEventListener("click", hide);
    notices.set(node, { key, hideIn });
    host.appendChild(node);
    hideIn();
    return node;
  }

  /** Removes all notices. They are out of date when something new is shown. */
  function clearNotices(): void {
    toastHost().textContent = "";
  }

  return { toastHost, toast, clearNotices };
}
