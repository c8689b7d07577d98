import { $$, el } from "../dom";
import { icon } from "../look/icons";
import { guardDoubleTaps } from "./double-tap";
import { FOCUSABLE, holdTab, makeFocus } from "./focus";
import { markMoreBelow } from "./more-below";
import { pressOnce } from "./press-keys";

interface DialogNeeds {
  t(key: string): string;
  feedback(kind: "tap"): void;
}

/** A paragraph of text, or an element; what is missing is skipped. */
type Entry = Node | string | null | undefined | false;

export interface DialogAction {
  label: string;
  kind?: "primary" | "danger";
  /** The tap leaves the dialog open, and the action may run again. */
  keepOpen?: boolean;
  /** Runs when the dialog has closed, or at once with `keepOpen`. */
  onClick?(): void;
}

export interface DialogOptions {
  title?: string;
  /** Names the dialog to a screen reader when it shows no title. */
  label?: string;
  body?: Entry | Entry[];
  actions?: DialogAction[];
  /** A close cross in the head. */
  closeButton?: boolean;
  /** False: a tap beside the panel does nothing, and Escape only closes by way of the cross. */
  dismissable?: boolean;
  /** Focuses the first primary action instead of the first action. */
  focusPrimary?: boolean;
  /**
   * It opens by itself, over a game that the player may still be busy with: at first it takes no
   * press and no key. Without it so does a dialog that no press and no key has opened.
   */
  unasked?: boolean;
  /** It asks about the game under way, and closes when that ends. */
  asksOfGame?: boolean;
  /** Runs once, with "x", "escape", "backdrop", "action" or the word given to `close`. */
  onClose?(via: string): void;
}

export interface DialogHandle {
  /** Closes the dialog; the reason is "action" when none is given. */
  close(via?: string): void;
  /** The panel. */
  box: HTMLElement;
}

export interface ConfirmOptions {
  title?: string;
  body?: DialogOptions["body"];
  okLabel?: string;
  cancelLabel?: string;
  /** Something is lost by it: the confirming button warns. */
  danger?: boolean;
  onOk?(): void;
  /** Runs once however the question is left without a yes. */
  onCancel?(): void;
}

const FOCUS_MS = 40;
const FADE_MS = 110;
/** From then on a dialog that has opened by itself is seen, and what meets it is meant for it. */
const SEEN_MS = 700;

/** Whether a dialog stands on the page; a closing one counts until it has faded. */
export const dialogOpen = (): boolean => document.querySelector(".tv-scrim") !== null;

/** Whether the page is answering a press or a key right now. */
const isAsked = (): boolean => window.event instanceof UIEvent;

export function makeDialogs(core: DialogNeeds) {
  const { focus, usesKeys, leaveButtons } = makeFocus();
  pressOnce();
  guardDoubleTaps();
  const questions = new Set<DialogHandle>(); // about the game under way
  const waiting: (() => void)[] = [];

  /** Opens a dialog that comes by itself as soon as no other one stands on the page. */
  function whenFree(open: () => void): void {
    waiting.push(open);
    openNext();
  }

  function openNext(): void {
    while (!dialogOpen()) {
      const open = waiting.shift();
      if (!open) return;
      open();
    }
  }

  /** The game is over: what was asked about it has no meaning any more. */
  function closeQuestions(): void {
    for (const question of questions) question.close("over");
  }

  function modal(options: DialogOptions): DialogHandle {
    const { title, closeButton, dismissable = true, actions = [] } = options;
    const { unasked = !isAsked() } = options;
    const box = el("div", { class: "tv-modal" });
    const scrim = el(
      "div",
      {
        class: "tv-scrim",
        role: "dialog",
        "aria-modal": "true",
        "aria-label": title || options.label,
      },
      box,
    );
    const handle = { close, box };
    let closed = false;
    let isSeen = !unasked;

    function close(via = "action"): void {
      if (closed) return;
      closed = true;
      document.removeEventListener("keydown", onKey);
      // a second tap during the fade must not reach a button again
      scrim.style.pointerEvents = "none";
      fadeOut(scrim);
      questions.delete(handle);
      setTimeout(() => {
        scrim.remove();
        openNext();
      }, FADE_MS);
      options.onClose?.(via);
    }

    function onKey(event: KeyboardEvent): void {
      if (!isSeen) {
        event.preventDefault();
        return;
      }
      if (event.key === "Escape" && !event.repeat && (dismissable || closeButton)) close("escape");
      if (event.key !== "Tab") return;
      const scrims = $$(".tv-scrim");
      if (scrims[scrims.length - 1] === scrim) holdTab(event, box);
    }

    function actionButton(action: DialogAction): HTMLButtonElement {
      const look = action.kind ? ` tv-btn--${action.kind}` : "";
      const onclick = () => {
        if (closed && !action.keepOpen) return;
        core.feedback("tap");
        if (!action.keepOpen) close("action");
        action.onClick?.();
      };
      return el("button", { class: `tv-btn${look}`, type: "button", text: action.label, onclick });
    }

    if (title || closeButton) {
      const cross = closeButton && closeCross(() => close("x"));
      box.append(el("div", { class: "tv-modal__head" }, [el("h2", { text: title ?? "" }), cross]));
    }
    for (const entry of Array.isArray(options.body) ? options.body : [options.body]) {
      if (!entry) continue;
      box.append(typeof entry === "string" ? el("p", { class: "tv-dim", text: entry }) : entry);
    }
    const buttons = actions.map(actionButton);
    if (buttons.length > 0) box.append(el("div", { class: "tv-modal__actions" }, buttons));

    document.addEventListener("keydown", onKey);
    if (dismissable) {
      scrim.addEventListener("click", ({ target }) => {
        if (target === scrim && isSeen) close("backdrop");
      });
    }
    scrim.classList.toggle("tv-scrim--unseen", unasked);
    document.body.append(scrim);
    markMoreBelow(box);

    const primary = options.focusPrimary ? actions.findIndex((a) => a.kind === "primary") : -1;
    const target = buttons[primary] ?? buttons[0] ?? box.querySelector<HTMLElement>(FOCUSABLE);
    function open(): void {
      isSeen = true;
      scrim.classList.remove("tv-scrim--unseen");
      // a caller may have put the focus into a field
      if (target && !closed && !box.contains(document.activeElement)) focus(target);
    }
    if (unasked && document.activeElement instanceof HTMLElement) document.activeElement.blur();
    setTimeout(open, unasked ? SEEN_MS : FOCUS_MS);
    if (options.asksOfGame) questions.add(handle);
    return handle;
  }

  function closeCross(close: () => void): HTMLElement {
    const onclick = () => {
      core.feedback("tap");
      close();
    };
    const label = core.t("close");
    const look = "tv-iconbtn tv-iconbtn--plain";
    const props = { class: look, type: "button", "aria-label": label, onclick };
    return el("button", props, icon("close", 20));
  }

  /** Asks before something happens. Cancel has the focus, so that Enter alone loses nothing. */
  function confirm(options: ConfirmOptions): DialogHandle {
    const cancel = () => options.onCancel?.();
    const { box, close } = modal({
      title: options.title,
      body: options.body,
      actions: [
        { label: options.cancelLabel ?? core.t("cancel"), onClick: cancel },
        {
          label: options.okLabel ?? core.t("confirm"),
          kind: options.danger ? "danger" : "primary",
          onClick: () => options.onOk?.(),
        },
      ],
      asksOfGame: true,
      onClose: (via) => via !== "action" && cancel(),
    });
    return { box, close: () => close("cancel") };
  }

  return { modal, confirm, whenFree, closeQuestions, focus, usesKeys, leaveButtons, dialogOpen };
}

/** Plays the scrim's own entrance backwards; an animation of the same name has to start anew. */
function fadeOut(scrim: HTMLElement): void {
  scrim.style.animation = "none";
  void scrim.offsetWidth;
  scrim.style.animation = "tv-fade var(--t-fast) var(--ease) reverse forwards";
}
