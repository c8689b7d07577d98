/*
 * Turns the level and the mode of the screen into the words shown around the board: cell labels,
 * status, timer, button and note. The functions only read the state and keep none, so the view can
 * call them again on each draw. Numbers go through `Tavrin.num` before they reach a text.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { facts, inLine } from "../../game-kit/panels/facts";
import type { Level } from "./level";
import { COLS, PIECES, type PieceName } from "./pieces";
import type { Flood, Mode } from "./run";
import type { texts } from "./texts";
import { clearBonus, secondsLeft } from "./water";

export type Text = TextOf<typeof texts>;

/**
 * Keyed by the kind of a piece, so all pieces of one kind share a name, whichever way they turn.
 */
const PIECE_KEY = {
  straight: "flStraight",
  bend: "flBend",
  tee: "flTee",
  cross: "flCross",
} as const;

export const kindName = (t: Text, piece: PieceName): string => t(PIECE_KEY[PIECES[piece].k]);

/** Says where a cell is and what is on it. */
export function cellLabel(t: Text, { rock, src, grid, segs }: Level, cell: number): string {
  const { num } = Tavrin;
  const piece = grid[cell];
  const place = t("cellN", { r: num(Math.floor(cell / COLS) + 1), c: num((cell % COLS) + 1) });
  if (!piece) return facts(place, t(rock[cell] ? "flRock" : cell === src ? "flSource" : "flEmpty"));
  // A cell is wet as soon as water enters it, before it counts as filled.
  return facts(place, kindName(t, piece), segs[cell].length > 0 && t("flWet"));
}

/**
 * Water may flow on past the goal, so the count is held there: 11 filled cells with a goal of 8
 * read as 8 of 8.
 */
export function statusParts(t: Text, { level, filled, goal, score }: Level): string[] {
  const { num } = Tavrin;
  return [
    t("levelN", { n: num(level) }),
    t("flGoalN", { a: num(Math.min(filled, goal)), b: num(goal) }),
    t("ptsN", { n: num(score) }),
  ];
}

export function timerText(t: Text, level: Level): string {
  if (level.over) return "";
  // `cd` is set to 0 when the water starts, so a positive value means the countdown is still
  // running. 2.4 seconds left show as 3.
  if (level.cd > 0) return t("flWaterIn", { s: Tavrin.num(secondsLeft(level)) });
  return t(level.hurry ? "flRushing" : "flFlowing");
}

export function buttonText(t: Text, { level }: Level, mode: Mode): string {
  // The next level does not exist yet, so its number is derived: after level 4 the button names
  // level 5.
  if (mode === "between") return t("levelN", { n: Tavrin.num(level + 1) });
  return t(mode === "ready" ? "start" : mode === "paused" ? "resumeGame" : "flHurry");
}

/** The note over the board. During play it shows the current message. An empty title hides it. */
export function noteTexts(
  t: Text,
  { run, level }: Flood,
  mode: Mode,
  message: string,
): [title: string, line: string] {
  if (mode === "play") return [message, ""];
  if (mode === "end") return [t("flSpilled"), ""];
  if (mode === "paused") return [t("pause"), t("tapGo")];
  const { num } = Tavrin;
  const n = num(level.level);
  if (mode === "between") {
    // The bonus was already added to the score when the water spilled; this only shows it, for
    // example +90 for level 4.
    return [t("flCleared", { n }), facts(Tavrin.pair([`+${clearBonus(level.level)}`]), t("tapGo"))];
  }
  const daily = run.daily !== null && level.level === 1 ? `${t("flDaily")} — ` : "";
  return [
    daily + inLine(t("levelN", { n })),
    `${t("flLevelGoal", { n: num(level.goal) })} ${t("tapGo")}`,
  ];
}
