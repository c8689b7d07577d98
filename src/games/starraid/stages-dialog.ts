/*
 * Builds one button for each entry of `best` and hands the choice back through `StageChoices`; it
 * neither starts a run nor changes the campaign.
 */
import { Tavrin } from "../../core/tavrin";
import type { Campaign } from "./campaign";
import { type Page, stageName } from "./stage-names";

export interface StageChoices {
  onPick(stage: number): void;
  /**
   * Called without a question here, so the caller has to ask before it erases anything.
   */
  onStartOver(): void;
}

/** Opens the dialog that lists the nine stages with their best scores. */
export function showStages(
  { t }: Page,
  camp: Campaign,
  played: number,
  choices: StageChoices,
): void {
  const { el, num } = Tavrin;
  // The handler runs on a click, when `dialog` below already has its value. Closing first keeps
  // this dialog from staying open under one that `then` opens.
  const closing = (then: () => void) => () => {
    dialog.close();
    then();
  };
  const rows = camp.best.map((best, index) => {
    const stage = index + 1;
    // With `unlocked` at 3, the stages from 4 on are disabled.
    const isLocked = stage > camp.unlocked;
    return el(
      "button",
      {
        class: `sr-stage${stage === played ? " is-on" : ""}`,
        type: "button",
        disabled: isLocked,
        "aria-current": String(stage === played),
        onclick: closing(() => choices.onPick(stage)),
      },
      [
        el("span", { class: "sr-stage__n", text: num(stage) }),
        el("span", { class: "sr-stage__name", text: stageName(t, stage) }),
        el("span", {
          class: "sr-stage__best",
          text: isLocked ? t("locked") : best ? num(best) : "",
        }),
      ],
    );
  });
  const dialog = Tavrin.ui.modal({
    title: t("stagesT"),
    body: [
      el("div", { class: "sr-stages" }, rows),
      el("button", {
        class: "tv-btn tv-btn--danger sr-reset",
        type: "button",
        text: t("startOver"),
        onclick: closing(choices.onStartOver),
      }),
    ],
    actions: [{ label: t("done"), kind: "primary" }],
  });
}
