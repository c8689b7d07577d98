import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../page/choices";
import type { PageText } from "../page/page";
import { botPay, HIGHER_COINS, type Pay } from "../page/results";
import type { Level } from "../rules/levels";
import { askChoice } from "./choice-dialog";
import { modeRows } from "./choice-rows";
import { choiceBadge } from "./elements";
import { facts } from "./facts";
import { makeSeats, type Seats, type Sitter } from "./seats";
import type { SidesText } from "./two-sides-texts";

const MODES = ["bot", "people"] as const;
const PEOPLE_PAY = { coins: 6, points: 15 };

/** Who plays: one person on seat 0 against the bot, or two people on one screen. */
export interface Sides {
  mode: (typeof MODES)[number];
  level: Level; // of the bot; kept while two people play
}

/** Also those of every daily. */
export const USUAL_SIDES: Sides = { mode: "bot", level: "medium" };

export const makeSidesChoice = (ctx: GameContext) =>
  makeChoices<Sides>(ctx, { mode: { known: MODES, usual: "bot" }, level: LEVEL_OPTION });

export interface SidesQuestion {
  title: string;
  choice: Sides;
  /** Whether the match under way would be lost. */
  atStake: boolean;
  onStart(choice: Sides): void;
}

/** Asks who plays the next match. */
export function askSides(t: PageText<SidesText>, question: SidesQuestion): void {
  const labels = { bot: t("vsBot"), people: t("people") };
  const modes = MODES.map((value) => ({ value, label: labels[value] }));
  askChoice({
    ...question,
    rows: (choice) => modeRows(choice, modes),
  });
}

/** The badge that says who plays, and asks anew when it is tapped. */
export function sidesBadge(t: PageText<SidesText>, sides: Sides, onclick: () => void): HTMLElement {
  const text = sides.mode === "people" ? t("people") : facts(t("vsBot"), t(sides.level));
  return choiceBadge(text, onclick);
}

/** Who sits on one of the two seats. */
export function sidesSitter(t: PageText<SidesText>, { mode }: Sides, seat: number): Sitter {
  if (mode === "people") return { person: t("playerN", { n: Tavrin.num(seat + 1) }) };
  return seat === 0 ? "owner" : { bot: t("bot") };
}

/** The two seats; `sides` tells who plays now. */
export const sidesSeats = (t: PageText<SidesText>, sides: () => Sides): Seats =>
  makeSeats(
    t,
    () => [0, 1],
    (seat) => sidesSitter(t, sides(), seat),
  );

/** What a match pays; a draw against the bot as much as a loss. */
export const sidesPay = ({ mode, level }: Sides, won: boolean | null): Pay =>
  mode === "people" ? PEOPLE_PAY : botPay(HIGHER_COINS[level], won === true, 0.3);
