import { Tavrin } from "../../core/tavrin";

export interface ChoiceDialogOptions<Choice> {
  title: string;
  /** What is chosen when the dialog opens; it works on a copy. */
  choice: Choice;
  /** The controls, which change the copy. */
  rows(choice: Choice): HTMLElement[];
  /** Whether a game under way would be lost. */
  atStake: boolean;
  onStart(choice: Choice): void;
}

/** Asks how the next game shall be played. Nothing changes until the player starts it. */
export function askChoice<Choice extends object>(options: ChoiceDialogOptions<Choice>): void {
  const { el, t } = Tavrin;
  const choice = { ...options.choice };
  const warning = options.atStake && el("p", { class: "tv-xs tv-dim", text: t("resetWarn") });
  Tavrin.ui.modal({
    title: options.title,
    closeButton: true,
    body: el("div", { class: "tv-col", style: { "align-items": "center" } }, [
      ...options.rows(choice),
      warning,
    ]),
    actions: [
      { label: t("cancel") },
      { label: t("start"), kind: "primary", onClick: () => options.onStart(choice) },
    ],
  });
}
