import { Tavrin } from "../../core/tavrin";
import { refill } from "../input/focus";

export interface ChoiceDialogOptions<Choice> {
  title: string;
  /** What is selected when the dialog opens. The dialog works on a copy. */
  choice: Choice;
  /** The controls, which change the copy. `rebuild` renews them, if one depends on another. */
  rows(choice: Choice, rebuild: () => void): HTMLElement[];
  /** Whether a game under way would be lost. */
  atStake: boolean;
  onStart(choice: Choice): void;
}

/** A small text in such a dialog: what a row is for, or what a choice means. */
export const caption = (text: string): HTMLElement =>
  Tavrin.el("p", { class: "tv-xs tv-dim tv-center", text });

/** A control below its caption, or beside it in a low window. */
export const captioned = (text: string, control: HTMLElement): HTMLElement =>
  Tavrin.el("div", { class: "tv-choice" }, [caption(text), control]);

/** Asks how to play the next game. Nothing changes until the player starts it. */
export function askChoice<Choice extends object>(options: ChoiceDialogOptions<Choice>): void {
  const { el, t } = Tavrin;
  const choice = { ...options.choice };
  const warning = options.atStake && caption(t("resetWarn"));
  const body = el("div", { class: "tv-col", style: { "align-items": "center" } });
  const rebuild = () => refill(body, [warning, ...options.rows(choice, rebuild)]);
  rebuild();
  Tavrin.ui.modal({
    title: options.title,
    closeButton: true,
    asksOfGame: true,
    body,
    actions: [
      { label: t("cancel") },
      { label: t("start"), kind: "primary", onClick: () => options.onStart(choice) },
    ],
  });
}
