/*
 * Builds the two dialogs that explain a game: a list of actions with their keys, and a tutorial in
 * pages. Both open through the modal of the core that is passed in. In the tutorial, buttons and
 * swipes lead to one step function, which redraws the same card or ends the walk-through,
 * depending on the page shown.
 */
import { el } from "../dom";
import type { DialogHandle, DialogOptions } from "./dialogs";

interface GuideNeeds {
  t(key: string): string;
  isRtl(): boolean;
  ui: { modal(options: DialogOptions): DialogHandle };
}

/** An action and the key that does it. */
export interface HelpRow {
  what: string;
  key: string;
}

export interface TutorialPage {
  title: string;
  text: string;
  /** Markup of a small wide drawing. */
  art?: string;
}

const MIN_SWIPE = 40; // pixels

export function makeGuides(core: GuideNeeds) {
  function help(title: string, rows: HelpRow[]): DialogHandle {
    const items = rows.map(({ what, key }) =>
      el("div", { class: "tv-item" }, [
        el("span", { class: "tv-item__label", text: what }),
        el("span", { class: "tv-badge", text: key }),
      ]),
    );
    return core.ui.modal({
      title,
      body: el("div", { class: "tv-list" }, items),
      actions: [{ label: core.t("done"), kind: "primary" }],
    });
  }

  /**
   * A short illustrated walk-through. Only its buttons close it; `onDone` then runs once, even if
   * the player skipped pages.
   */
  function tutorial(pages: TutorialPage[], onDone?: () => void): DialogHandle {
    const art = el("div", { class: "tv-tut__art" });
    const title = el("h2", { class: "tv-center" });
    const text = el("p", { class: "tv-dim tv-center" });
    const dots = el("div", { class: "tv-tut__dots" });
    const card = el("div", { class: "tv-tut" }, [art, title, text, dots]);
    let shown = 0;

    const dialog = core.ui.modal({
      label: core.t("tutorial"),
      body: card,
      dismissable: false,
      focusPrimary: true,
      actions: [
        { label: core.t("skip"), keepOpen: true, onClick: () => (shown > 0 ? go(-1) : end()) },
        { label: core.t("next"), kind: "primary", keepOpen: true, onClick: () => go(1) },
      ],
    });
    dialog.box.classList.add("tv-guide");
    // The buttons are expected in the order of the actions above, so the first one skips or goes
    // back. They are kept because show() rewrites their labels.
    const buttons = Array.from(dialog.box.querySelectorAll(".tv-modal__actions button"));
    const [left, right] = buttons;
    // every press of "Next" shows another page, so a double tap would skip one
    for (const button of buttons) button.toggleAttribute("data-once", true);

    function show(index: number): void {
      const page = pages[index];
      // A swipe back on the first page asks for page -1, finds none and changes nothing.
      if (!page) return;
      shown = index;
      art.innerHTML = page.art ?? "";
      title.textContent = page.title;
      text.textContent = page.text;
      const dot = (_: TutorialPage, i: number) =>
        el("span", { class: `tv-tut__dot${i === index ? " tv-tut__dot--on" : ""}` });
      dots.textContent = "";
      dots.append(...pages.map(dot));
      // This condition has to match the one in the left button's onClick, or its label would
      // promise the wrong thing.
      if (left) left.textContent = core.t(index > 0 ? "back" : "skip");
      if (right) right.textContent = core.t(index === pages.length - 1 ? "gotIt" : "next");
    }

    function go(step: number): void {
      if (shown + step >= pages.length) end();
      else show(shown + step);
    }

    let hasEnded = false;
    function end(): void {
      if (hasEnded) return;
      // Set before closing, so that a call made meanwhile can't run onDone a second time.
      hasEnded = true;
      dialog.close();
      onDone?.();
    }

    onSwipe(card, (toRight) => {
      // Forward is a swipe to the left, but to the right in a right-to-left language, where both
      // sides are true.
      const forward = toRight === core.isRtl();
      // On the last page a forward swipe does nothing, so that only the button finishes the
      // tutorial.
      if (!forward || shown < pages.length - 1) go(forward ? 1 : -1);
    });
    show(0);
    return dialog;
  }

  return { help, tutorial };
}

/** Calls `turn` for every sideways swipe over the node. */
function onSwipe(node: HTMLElement, turn: (toRight: boolean) => void): void {
  let start: { x: number; y: number } | null = null;
  node.addEventListener("pointerdown", (event) => {
    start = { x: event.clientX, y: event.clientY };
  });
  node.addEventListener("pointercancel", () => {
    start = null;
  });
  node.addEventListener("pointerup", (event) => {
    if (!start) return;
    const dx = event.clientX - start.x;
    const dy = event.clientY - start.y;
    start = null;
    // Mostly upright movement doesn't count. With dx -60 and dy 30, 60 reaches both 40 and 45, so
    // the page turns; with dy 50 it would need 75.
    if (Math.abs(dx) >= MIN_SWIPE && Math.abs(dx) >= 1.5 * Math.abs(dy)) turn(dx > 0);
  });
}
