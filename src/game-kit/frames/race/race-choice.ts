/*
 * Offers the choices made before a race with a table of two to four players, and reads back
 * numbers from a saved record. The allowed values feed both the option rules and the rows of
 * controls, so the two can't drift apart. Labels come from the page's texts, and the readers turn
 * a bad stored value into 0.
 */
import { Tavrin } from "../../../core/tavrin";
import type { Option, Options } from "../../page/choices";
import type { PageText } from "../../page/page";
import { choiceRow } from "../../panels/choice-rows";
import { isWhole } from "../../rules/checks";
import { byMotion } from "../../time/bot-turn";
import type { OneDieText, RaceText } from "./race-texts";

const PLAYERS = [2, 3, 4];
/**
 * `Table["mode"]` is derived from this list. A mode added here also needs a case in `modeText`,
 * which labels everything but "bots" as "people".
 */
const MODES = ["bots", "people"] as const;

/** The number of players, and whether those after the first are all bots or all people. */
export interface Table {
  players: number;
  mode: (typeof MODES)[number];
}

export const PLAYERS_OPTION: Option<number> = { allowed: PLAYERS, fallback: 2 };
export const TABLE_OPTIONS: Options<Table> = {
  players: PLAYERS_OPTION,
  mode: { allowed: MODES, fallback: "bots" },
};

/** Reads a stored count; 0 when it is damaged. */
export const readCount = (stored: unknown): number => (isWhole(stored, 0) ? stored : 0);

/**
 * A 4 stays 4, while 0, 7 or a damaged value gives 0, which in a race means no die is waiting.
 */
export const readDie = (stored: unknown): number => (isWhole(stored, 1, 6) ? stored : 0);

/** The pauses of races with one die, in ms. */
export const oneDiePauses = () => ({ bot: 650, air: byMotion(520, 120), result: 600 });

export const playersText = (t: PageText<RaceText>, players: number): string =>
  t("playersN", { n: Tavrin.num(players) });

export const modeText = (t: PageText<OneDieText>, mode: Table["mode"]): string =>
  t(mode === "bots" ? "vsBots" : "people");

export function playersRow(
  t: PageText<RaceText>,
  choice: { players: number },
  onChange?: () => void,
): HTMLElement {
  const options = PLAYERS.map((value) => ({ value, label: playersText(t, value) }));
  return choiceRow(choice, "players", options, { onChange });
}

/**
 * `onMode` goes to the mode row only; the players row gets no callback here.
 */
export function tableRows(t: PageText<OneDieText>, table: Table, onMode?: () => void) {
  const modes = MODES.map((value) => ({ value, label: modeText(t, value) }));
  return [playersRow(t, table), choiceRow(table, "mode", modes, { onChange: onMode })];
}
