/*
 * Builds the rows for rules, goal and bot level in the dialog for a new match; each row is given
 * the shared `choice` object and the name of the field it sets.
 */
import { Tavrin } from "../../core/tavrin";
import { captionedRow, levelOptions } from "../../game-kit/panels/choice-rows";
import { type Choice, GOALS, RULES } from "./match";
import type { Text } from "./view";

/** The controls in the dialog for a new match. They modify `choice`. */
export function choiceRows(t: Text, choice: Choice): HTMLElement[] {
  // The values of the rules double as keys of their texts, while goals are plain numbers.
  const rules = RULES.map((value) => ({ value, label: t(value) }));
  const goals = GOALS.map((value) => ({ value, label: Tavrin.num(value) }));
  return [
    ...captionedRow(t("rulesT"), choice, "rules", rules),
    ...captionedRow(t("goalT"), choice, "goal", goals),
    ...captionedRow(t("bot"), choice, "level", levelOptions()),
  ];
}
