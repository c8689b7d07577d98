import { Tavrin } from "../../core/tavrin";
import type { PageText } from "../page/page";
import { botPay, type Pay } from "../page/results";
import { fieldsOf } from "../rules/checks";
import { LEVELS, type Level } from "../rules/levels";
import { askChoice } from "./choice-dialog";
import { modeRows } from "./choice-rows";
import type { SidesText } from "./two-sides-texts";

const MODES = ["bot", "people"] as const;
export const BASE_PAY = { easy: 6, medium: 12, hard: 20 };
const PEOPLE_PAY = { coins: 6, points: 15 };

/** Who plays: one person on seat 0 against the bot, or two people on one screen. */
export interface Sides {
  mode: (typeof MODES)[number];
  level: Level; // of the bot; kept while two people play
}

/** Also those of every daily. */
export const USUAL_SIDES: Sides = { mode: "bot", level: "medium" };

/** Reads stored sides; what is damaged in them is missing. */
export function readSides(stored: unknown): Partial<Sides> {
  const { mode, level } = fieldsOf(stored) ?? {};
  return {
    mode: MODES.find((known) => known === mode),
    level: LEVELS.find((known) => known === level),
  };
}

/** The same with the usual choice for what is damaged. */
export function sidesOrUsual(stored: unknown): Sides {
  const { mode = USUAL_SIDES.mode, level = USUAL_SIDES.level } = readSides(stored);
  return { mode, level };
}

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
  const text = sides.mode === "people" ? t("people") : `${t("vsBot")} · ${t(sides.level)}`;
  return Tavrin.el("button", { class: "tv-badge tv-tap", type: "button", text, onclick });
}

export function sideName(t: PageText<SidesText>, { mode }: Sides, seat: number): string {
  if (mode === "people") return t("playerN", { n: Tavrin.num(seat + 1) });
  return seat === 0 ? Tavrin.state.profile.name || t("you") : t("bot");
}

/** Whether a seat goes by "You": a sentence about it has a key of its own. */
export const goesByYou = ({ mode }: Sides, seat: number): boolean =>
  mode === "bot" && seat === 0 && !Tavrin.state.profile.name;

/** What a match pays; a draw against the bot as much as a loss. */
export const sidesPay = ({ mode, level }: Sides, won: boolean | null): Pay =>
  mode === "people" ? PEOPLE_PAY : botPay(BASE_PAY[level], won === true, 0.3);
