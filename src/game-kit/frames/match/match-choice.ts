import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import { askFirst, type GamePage } from "../../page/page";
import { askName } from "../../panels/ask-name";
import { LEVELS, type Level, readLevel } from "../../rules/levels";
import type { MatchText } from "./match-texts";

/** Against the bot, two people on this phone, against another phone. */
export const MODES = ["ai", "2p", "net"] as const;
export type Mode = (typeof MODES)[number];

export interface MatchChoice {
  mode: Mode;
  level: Level; // the bot's; kept in every mode
}

export interface MatchChoiceOptions {
  /** Names the mode of two phones; without it there is none. */
  netLabel?: string;
  /** Whether another choice would end a match under way. */
  isUnderWay(): boolean;
  /** The player wants such a match now. */
  onChoice(choice: MatchChoice): void;
  /** The choice did not change after all, or the second player's name did. */
  redraw(): void;
}

/** What the player chooses for a match: pickers above the board, and the second player's name. */
export function makeMatchChoice(
  { ctx, t }: Pick<GamePage<MatchText>, "ctx" | "t">,
  { netLabel, isUnderWay, onChoice, redraw }: MatchChoiceOptions,
) {
  const { ui } = Tavrin;
  const prefs = readPrefs();

  function readPrefs() {
    // a copy travels with the saved match, for a device that lost the rest
    const stored = ctx.store.get("prefs") ?? ctx.loadSave()?.prefs;
    const { mode, level, p2name, ...options } = (stored ?? {}) as Record<string, unknown>;
    return {
      ...options, // of the game's own
      mode: (mode === "2p" ? "2p" : "ai") as Mode,
      level: readLevel(level),
      p2name: typeof p2name === "string" ? p2name : "",
    };
  }

  function save(change: Partial<typeof prefs>): void {
    ctx.store.set("prefs", Object.assign(prefs, change));
  }

  /** A choice that begins a new match when it changes. */
  function picker<Value>(
    options: SegmentOption<Value>[],
    current: Value,
    choose: (value: Value) => void,
  ): HTMLElement {
    return ui.segmented(options, current, (value) => {
      if (value === current) return;
      askFirst(isUnderWay(), t("newMatch"), () => choose(value));
      redraw(); // shows the old choice as long as the question is open
    });
  }

  const modes: SegmentOption<Mode>[] = [
    { value: "ai", label: t("vsAi") },
    { value: "2p", label: t("twoPlayers") },
  ];
  if (netLabel) modes.push({ value: "net", label: netLabel });
  const levels = LEVELS.map((value) => ({ value, label: t(value) }));

  return {
    prefs,
    save,
    picker,
    modePicker: ({ mode: current, level }: MatchChoice): HTMLElement =>
      picker(modes, current, (mode) => {
        if (mode !== "net") save({ mode }); // the next visit may not find the other phone
        onChoice({ mode, level });
      }),
    levelPicker: ({ mode, level: current }: MatchChoice): HTMLElement =>
      picker(levels, current, (level) => {
        save({ level });
        onChoice({ mode, level });
      }),
    renamePlayer2: (): void =>
      askName({
        title: t("renameP2"),
        name: prefs.p2name,
        placeholder: t("player2"),
        onName(p2name) {
          save({ p2name });
          redraw();
        },
      }),
  };
}
