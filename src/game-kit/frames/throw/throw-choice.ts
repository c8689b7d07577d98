import type { Store } from "../../../core/player/storage";
import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import type { GamePage, PageText } from "../../page/page";
import { askChoice } from "../../panels/choice-dialog";
import { modeRows } from "../../panels/choice-rows";
import { type Fields, fieldsOf, oneOf } from "../../rules/checks";
import { LEVELS, readLevel } from "../../rules/levels";
import type { Mode, ThrowChoices, Who } from "./throw-game";
import type { ThrowText } from "./throw-texts";

const prefsOf = (store: Store): Fields => fieldsOf(store.get("prefs")) ?? {};
const keepPrefs = (store: Store, changed: object) =>
  store.set("prefs", { ...prefsOf(store), ...changed });

/** Against the bot, or two people. */
export const modesOfTwo = (t: PageText<ThrowText>): SegmentOption<Mode>[] => [
  { value: "bot", label: t("vsBot") },
  { value: "people", label: t("people") },
];

/** A setting that holds at once, such as the way to aim. The first of `known` is the usual one. */
export function makeSetting<Value>(store: Store, key: string, known: readonly Value[]) {
  let value = oneOf(known, prefsOf(store)[key], known[0]);
  return {
    get: () => value,
    set(chosen: Value): void {
      value = chosen;
      keepPrefs(store, { [key]: value });
    },
  };
}

/** Asks what is played next, and remembers the answer. */
export function makeChooser<Choice extends Who>(
  { ctx, t, day }: GamePage<ThrowText>,
  choices: ThrowChoices<Choice>,
) {
  const modes = () => choices.modes().map(({ value }) => value);
  const of = (G: Who): Choice => choices.read({ mode: G.mode, level: G.level }, { ...G });

  function preferred(): Choice {
    const stored = prefsOf(ctx.store);
    const mode = stored.mode === "net" ? "bot" : oneOf(modes(), stored.mode, "bot");
    return choices.read({ mode, level: readLevel(stored.level) }, stored);
  }

  function readSaved(saved: Fields): Choice | null {
    const known: Mode[] = day === null ? modes() : [choices.daily.mode];
    // a match of two phones goes on between two people where there is no link
    const mode = oneOf<Mode | null>(
      known,
      saved.mode,
      saved.mode === "net" && day === null ? "people" : null,
    );
    const level = oneOf(LEVELS, saved.level, null);
    return mode && level && choices.read({ mode, level }, saved);
  }

  const rows = (choice: Choice): HTMLElement[] => [
    ...modeRows(choice, choices.modes()),
    ...(choices.rows?.(choice) ?? []),
  ];

  function badge({ mode, level }: Who, before: string, after: string, onclick: () => void) {
    const who = choices.modes().find(({ value }) => value === mode)?.label;
    const text = [before, who, mode === "bot" && t(level), after].filter(Boolean).join(" · ");
    return Tavrin.el("button", { class: "tv-badge tv-tap", type: "button", text, onclick });
  }

  return {
    /** The choices with which a game was begun. */
    of,
    preferred,
    readSaved,
    badge,
    /** Two phones are not remembered: the next visit may be in an app without the link. */
    keep(choice: Choice): void {
      if (day === null && choice.mode !== "net") keepPrefs(ctx.store, choice);
    },
    ask: (G: Who, atStake: boolean, onStart: (choice: Choice) => void) =>
      askChoice({ title: t("newMatch"), choice: of(G), rows, atStake, onStart }),
  };
}
