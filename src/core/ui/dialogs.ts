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

/** A paragraph of text, or an element. Empty entries are skipped. */
type Entry = Node | string | null | undefined | false;

export interface DialogAction {
  label: string;
  kind?: "primary" | "danger";
  /** The dialog stays open, so the action can run more than once. */
  keepOpen?: boolean;
  /** Runs on a tap, after the dialog has closed; with `keepOpen`, at once. */
  onClick?(): void;
}

export interface DialogOptions {
  title?: string;
  /** Names the dialog for screen readers if it has no title. */
  label?: string;
  body?: Entry | Entry[];
  actions?: DialogAction[];
  /** Shows a close button beside the title. */
  closeButton?: boolean;
  /** If false, a tap beside the panel does nothing, and Escape needs a close button to work. */
  dismissable?: boolean;
  /** Focuses the first primary action instead of the first action. */
  focusPrimary?: boolean;
  /**
   * Whether the dialog opens by itself, while the player may still be busy with the game. It then
   * ignores presses and keys at first. By default, true unless a press or a key has opened it.
   */
  unasked?: boolean;
  /** The dialog is a question about the current game, and closes when that game ends. */
  asksOfGame?: boolean;
  /** Runs once. `via` is "x", "escape", "backdrop", "action" or the reason passed to `close`. */
  onClose?(via: string): void;
}

export interface DialogHandle {
  /** Closes the dialog. The default reason is "action". */
  close(via?: string): void;
  /** The panel. */
  box: HTMLElement;
}

export interface ConfirmOptions {
  title?: string;
  body?: DialogOptions["body"];
  okLabel?: string;
  cancelLabel?: string;
  /** The player loses something by confirming, so the button is shown as a warning. */
  danger?: boolean;
  onOk?(): void;
  /** Runs once if the dialog closes in any way other than by confirming. */
  onCancel?(): void;
}

const FOCUS_MS = 40;
const FADE_MS = 110;
/** How long a dialog that opened by itself ignores input, which may be meant for the game. */
const UNSEEN_MS = 700;

/** Whether a dialog is open. One that is closing counts until it has faded out. */
export const dialogOpen = (): boolean => document.querySelector(".tv-scrim") !== null;

/** Whether a press or a key is being handled right now. */
const isAsked = (): boolean => window.event instanceof UIEvent;

export function makeDialogs(core: DialogNeeds) {
  const { focus, usesKeys, leaveButtons } = makeFocus();
  pressOnce();
  guardDoubleTaps();
  const questions = new Set<DialogHandle>(); // about the current game
  const waiting: (() => void)[] = [];

  /** Calls `open` as soon as no dialog is open. For dialogs that open by themselves. */
  function whenNoDialog(open: () => void): void {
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

  /** Closes the questions about a game that has just ended. */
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
    let isClosed = false;
    let isSeen = !unasked;

    function close(via = "action"): void {
      if (isClosed) return;
      isClosed = true;
      document.removeEventListener("keydown", onKey);
      // a second tap must not press a button while the dialog fades out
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
        if (isClosed && !action.keepOpen) return;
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
      // the caller may have focused a field of the dialog
      if (target && !isClosed && !box.contains(document.activeElement)) focus(target);
    }
    if (unasked && document.activeElement instanceof HTMLElement) document.activeElement.blur();
    setTimeout(open, unasked ? UNSEEN_MS : FOCUS_MS);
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

  /** Asks the player to confirm something. Cancel has the focus, so Enter alone loses nothing. */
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

  return {
    modal,
    confirm,
    whenNoDialog,
    closeQuestions,
    focus,
    usesKeys,
    leaveButtons,
    dialogOpen,
  };
}

/** Plays the scrim's entrance animation backwards. It only restarts if it is removed first. */
function fadeOut(scrim: HTMLElement): void {
  scrim.style.animation = "none";
  void scrim.offsetWidth;
  scrim.style.animation = "tv-fade var(--t-fast) var(--ease) reverse forwards";
}
