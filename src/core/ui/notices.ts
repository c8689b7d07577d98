import { $, $$, el } from "../dom";
import { figure } from "../language/figure";
import { type IconName, icon } from "../look/icons";

export interface ToastOptions {
  icon?: IconName; // star when missing
  title?: string;
  sub?: string;
  ms?: number; // time on screen, 3200 when missing
  /** For news that can wait: called when the notice has to go before it could be read. */
  onUnread?(): void;
}

const SHOWN_MS = 3200;
const LEAVING_MS = 260;
const READ_MS = 1500;
const FRAME_MS = 50; // a notice that is younger has not been seen at all
/** Marks a host that shows only its newest notice; the others wait for their turn. */
const IN_TURNS = "tv-toasts--turns";

/** A notice on the page, by its element. */
interface Notice {
  key: string; // what it says
  ms: number; // the time it was made with, which starts anew when it is let go
  timer: number;
  shownAt: number; // ms, when its whole time last began
  onUnread?(): void;
}

export function makeNotices() {
  const notices = new WeakMap<Element, Notice>();

  function toastHost(): HTMLElement {
    const host = $(".tv-toasts");
    if (host) return host;
    const made = el("div", { class: "tv-toasts", role: "status", "aria-live": "polite" });
    return document.body.appendChild(made);
  }

  const shownIn = (host: Element) =>
    $$(".tv-toast:not(.tv-toast--out)", host).map(
      (node) => [node, notices.get(node)] as [HTMLElement, Notice],
    );

  function hideIn(node: Element, notice: Notice, ms: number): void {
    clearTimeout(notice.timer);
    notice.timer = window.setTimeout(() => isWaiting(node) || hide(node, notice), ms);
  }

  const isWaiting = (node: Element) => node.matches(`.${IN_TURNS} > :not(:last-child)`);

  /** A notice that has waited gets its whole time. */
  function showAnew(node: Element | null): void {
    const notice = node && notices.get(node);
    if (!node || !notice) return;
    notice.shownAt = performance.now();
    hideIn(node, notice, notice.ms);
  }

  function hide(node: Element, notice: Notice): void {
    clearTimeout(notice.timer);
    if (node.classList.contains("tv-toast--out")) return;
    node.classList.add("tv-toast--out");
    setTimeout(() => {
      const next = node.previousElementSibling;
      const waited = next && isWaiting(next);
      node.remove();
      if (waited) showAnew(next);
    }, LEAVING_MS);
  }

  /**
   * Shows a notice for a while. One that says the same and is still there stays instead, so that
   * repeated taps don't pile copies over the page.
   */
  function toast(options: ToastOptions): HTMLElement {
    const { title = "", sub = "" } = options;
    const ms = options.ms || SHOWN_MS;
    const key = `${title}\0${sub}`;
    const host = toastHost();
    for (const [shown, notice] of shownIn(host)) {
      if (notice.key !== key) continue;
      if (isWaiting(shown)) host.appendChild(shown);
      hideIn(shown, notice, ms);
      return shown;
    }

    const node = el("div", { class: "tv-toast" }, [
      el("div", { class: "tv-toast__icon" }, icon(options.icon ?? "star", 26)),
      el("div", { class: "tv-grow" }, [
        el("div", { class: "tv-toast__t", text: title }),
        sub !== "" && el("div", { class: "tv-toast__s" }, figure(sub)),
      ]),
    ]);
    const { onUnread } = options;
    const notice: Notice = { key, ms, timer: 0, shownAt: performance.now(), onUnread };
    notices.set(node, notice);
    const hold = () => clearTimeout(notice.timer);
    node.addEventListener("pointerenter", hold);
    node.addEventListener("pointerdown", hold);
    node.addEventListener("pointerleave", () => hideIn(node, notice, notice.ms));
    node.addEventListener("click", () => hide(node, notice));
    host.appendChild(node);
    hideIn(node, notice, ms);
    return node;
  }

  /**
   * Keeps the notices that come with a dialog, such as a first win's awards, from covering it: it
   * stands below the room of one, and they take turns there. What was said before, such as a hint's
   * words, is over. Call what it gives when the dialog closes.
   */
  function makeRoomForNotices({ box }: { box: Element }): () => void {
    let isOpen = true;
    const host = toastHost();
    for (const [node, notice] of shownIn(host)) {
      if (!notice.onUnread && performance.now() - notice.shownAt > FRAME_MS) node.remove();
    }
    // the script that opens the dialog may have more to tell
    void Promise.resolve().then(() => {
      if (!host.firstChild || !isOpen) return;
      host.classList.add(IN_TURNS);
      box.parentElement?.classList.add("tv-scrim--low");
    });
    return () => {
      isOpen = false;
      const waiting = Array.from(host.children).filter(isWaiting);
      host.classList.remove(IN_TURNS);
      waiting.forEach(showAnew);
    };
  }

  /** Takes away the news that can wait: the next game begins, or another dialog needs the room. */
  function putOffNews(): void {
    for (const [node, notice] of shownIn(toastHost())) {
      if (!notice.onUnread) continue;
      const shownFor = isWaiting(node) ? 0 : performance.now() - notice.shownAt;
      if (shownFor < READ_MS) notice.onUnread();
      if (shownFor < FRAME_MS) node.remove();
      else hide(node, notice);
    }
  }

  return { toastHost, toast, makeRoomForNotices, putOffNews };
}
