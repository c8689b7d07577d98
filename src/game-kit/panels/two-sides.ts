import type { GameContext } from "../../core/game/game-shell";
import { LEVEL_OPTION, makeChoices } from "../page/choices";
import type { PageText } from "../page/page";
import { botPay, HIGHER_COINS, type Pay } from "../page/results";
import type { Level } from "../rules/levels";
import { askChoice } from "./choice-dialog";
import { companyText, modeRows } from "./choice-rows";
import { choiceBadge } from "./elements";
import { makeSeats, numberedSitter, type Seats } from "./seats";

const MODES = ["bot", "people"] as const;
const PEOPLE_PAY = { coins: 6, points: 15 };

/** Who plays: one person on seat 0 against the bot, or two people on one screen. */
export interface Sides {
  mode: (typeof MODES)[number];
  level: Level; // of the bot; kept while two people play
}

/** The default, also used by every daily. */
export const USUAL_SIDES: Sides = { mode: "bot", level: "medium" };

export const makeSidesChoice = (ctx: GameContext) =>
  makeChoices<Sides>(ctx, { mode: { allowed: MODES, fallback: "bot" }, level: LEVEL_OPTION });

export interface SidesQuestion {
  title: string;
  choice: Sides;
  /** Whether the match under way would be lost. */
  atStake: boolean;
  onStart(choice: Sides): void;
}

/** Asks who plays the next match. */
export function askSides(t: PageText<never>, question: SidesQuestion): void {
  const labels = { bot: t("vsBot"), people: t("twoPlayers") };
  const modes = MODES.map((value) => ({ value, label: labels[value] }));
  askChoice({
    ...question,
    rows: (choice) => modeRows(choice, modes),
  });
}

/** The badge that says who plays. `onclick` should let the player change it. */
export const sidesBadge = ({ mode, level }: Sides, onclick: () => void): HTMLElement =>
  choiceBadge(companyText(mode === "people", level), onclick);

/** The two seats; `sides` returns who plays now. */
export const sidesSeats = (t: PageText<never>, sides: () => Sides): Seats =>
  makeSeats(t, {
    seats: () => [0, 1],
    sitter: (seat) => numberedSitter(seat, sides().mode === "people"),
  });

/** What a match pays. A draw against the bot pays as much as a loss. */
export const sidesPay = ({ mode, level }: Sides, won: boolean | null): Pay =>
  mode === "people" ? PEOPLE_PAY : botPay(HIGHER_COINS[level], won === true, 0.3);
