import type { SegmentOption } from "../../../core/ui/controls";
import { LEVEL_OPTION, makeChoices, type Options } from "../../page/choices";
import type { GamePage, PageText } from "../../page/page";
import { askChoice } from "../../panels/choice-dialog";
import { modeRows } from "../../panels/choice-rows";
import { choiceBadge } from "../../panels/elements";
import { facts } from "../../panels/facts";
import { type Fields, oneOf } from "../../rules/checks";
import { LEVELS } from "../../rules/levels";
import type { Mode, ThrowChoices, Who } from "./throw-parts";
import type { ThrowText } from "./throw-texts";

/** The modes for two: against the bot, or two people. */
export const modesOfTwo = (t: PageText<ThrowText>): SegmentOption<Mode>[] => [
  { value: "bot", label: t("vsBot") },
  { value: "people", label: t("twoPlayers") },
];

/** Asks what to play next, and remembers the answer. */
export function makeChooser<Choice extends Who>(
  { ctx, t, day }: GamePage<ThrowText>,
  choices: ThrowChoices<Choice>,
) {
  const modes = () => choices.modes().map(({ value }) => value);
  const who: Options<Who> = {
    // "net" isn't remembered: the next visit may be in an app that can't link two phones
    mode: { allowed: modes().filter((mode) => mode !== "net"), fallback: "bot" },
    level: LEVEL_OPTION,
  };
  const kept = makeChoices(ctx, { ...who, ...choices.options } as Options<Choice>);

  function readSaved(saved: Fields): Choice | null {
    const known: Mode[] = day === null ? modes() : [choices.daily.mode];
    // without a link, a match between two phones continues on this one
    const mode = oneOf<Mode | null>(
      known,
      saved.mode,
      saved.mode === "net" && day === null ? "people" : null,
    );
    const level = oneOf(LEVELS, saved.level, null);
    return mode && level && { ...kept.readOrUsual(saved), mode, level };
  }

  const rows = (choice: Choice): HTMLElement[] => [
    ...modeRows(choice, choices.modes()),
    ...(choices.rows?.(choice) ?? []),
  ];

  function badge({ mode, level }: Who, before: string, after: string, onclick: () => void) {
    const who = choices.modes().find(({ value }) => value === mode)?.label;
    return choiceBadge(facts(before, who, mode === "bot" && t(level), after), onclick);
  }

  return {
    /** The choices a game was started with. */
    of: kept.of,
    preferred: kept.last,
    readSaved,
    badge,
    keep(choice: Choice): void {
      if (day === null && choice.mode !== "net") kept.keep(choice);
    },
    ask: (G: Choice, atStake: boolean, onStart: (choice: Choice) => void) =>
      askChoice({ title: t("newMatch"), choice: kept.of(G), rows, atStake, onStart }),
  };
}
