import { Tavrin } from "../../core/tavrin";
import { caption } from "../../game-kit/panels/choice-dialog";
import { LEVELS } from "../../game-kit/rules/levels";
import { type Choice, GOALS, RULES } from "./match";
import type { Text } from "./view";

/** The controls of the dialog for a new match. They change the choice. */
export function choiceRows(t: Text, choice: Choice): HTMLElement[] {
  function row<Key extends keyof Choice>(
    key: Key,
    label: string,
    known: readonly Choice[Key][],
    nameOf: (value: Choice[Key]) => string,
  ): HTMLElement[] {
    const options = known.map((value) => ({ value, label: nameOf(value) }));
    const choose = (value: Choice[Key]) => {
      choice[key] = value;
    };
    return [caption(label), Tavrin.ui.segmented(options, choice[key], choose, label)];
  }

  return [
    ...row("rules", t("rulesT"), RULES, (rules) => t(rules)),
    ...row("goal", t("goalT"), GOALS, Tavrin.num),
    ...row("level", t("levelT"), LEVELS, (level) => t(level)),
  ];
}
