import { Tavrin } from "../../../core/tavrin";
import type { PageText } from "../../page/page";
import { askChoice } from "../../panels/choice-dialog";
import { LEVELS, type Level } from "../../rules/levels";
import type { DuelText } from "./duel-texts";

const MODES = ["bot", "people"] as const;

/** Who plays: one person against the bot, or two people at the two ends of the screen. */
export interface DuelChoice {
  mode: (typeof MODES)[number];
  level: Level; // of the bot; kept while two people play
}

/** Reads a stored choice; what is damaged in it is missing. */
export function readChoice(stored: unknown): Partial<DuelChoice> {
  const { mode, level } = (stored ?? {}) as Record<string, unknown>;
  return {
    mode: MODES.find((known) => known === mode),
    level: LEVELS.find((known) => known === level),
  };
}

export interface DuelQuestion {
  choice: DuelChoice;
  /** Whether the match under way would be lost. */
  atStake: boolean;
  onStart(choice: DuelChoice): void;
}

/** Asks who plays the next match. */
export function askDuel(t: PageText<DuelText>, question: DuelQuestion): void {
  const { ui } = Tavrin;
  const labels = { bot: t("vsBot"), people: t("people") };
  const modes = MODES.map((value) => ({ value, label: labels[value] }));
  const levels = LEVELS.map((value) => ({ value, label: t(value) }));
  askChoice({
    ...question,
    title: t("newMatch"),
    rows(choice) {
      const levelRow = ui.segmented(levels, choice.level, (level) => {
        choice.level = level;
      });
      levelRow.hidden = choice.mode !== "bot";
      const modeRow = ui.segmented(modes, choice.mode, (mode) => {
        choice.mode = mode;
        levelRow.hidden = mode !== "bot";
      });
      return [modeRow, levelRow];
    },
  });
}
