/*
 * Turns a finished game into what the puzzle frame shows and shares at the end. `ending` also has
 * lasting effects: it unlocks achievements, stores the best number of guesses and records the
 * day's result, so it should run once for each finished game.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import type { GamePage } from "../../game-kit/page/page";
import { botPay, recordDaily, shareText } from "../../game-kit/page/results";
import { cardPaint } from "./card";
import type { CodeGame, GuessRow } from "./engine";
import { pinsOf } from "./pegs";
import type { texts } from "./texts";
import { revealMs } from "./view";

const BASE_COINS = { easy: 5, normal: 10, hard: 18 };
const SIGNS = { exact: "●", near: "○", none: "·" };

/**
 * One exact and two near pins in four slots give "●○○·". The shared text holds only such signs, so
 * it doesn't reveal any colours.
 */
const pinsText = ({ g, b, w }: GuessRow): string =>
  pinsOf(g.length, b, w)
    .map((pin) => SIGNS[pin])
    .join("");

/** Records a finished game and returns its result. `allowed` is how many guesses it allowed. */
export function ending(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  game: CodeGame,
  allowed: number,
): Ending {
  const { achievements, num, stats } = Tavrin;
  const { level, rows, won } = game;
  const used = rows.length;
  if (won) {
    achievements.unlock("cb-win");
    if (level === "hard") achievements.unlock("cb-hard");
    if (level !== "easy" && used <= 4) achievements.unlock("cb-quick");
    stats.best(about.id, `guesses-${level}`, used, true);
  }
  // Unused guesses raise the pay: a win with 4 of 10 gives a factor of 1.6, or 16 on the normal
  // level. A win with the last guess, like a loss, leaves the factor at 1.
  const forSpareGuesses = won ? 1 + (allowed - used) / allowed : 1;
  const pay = botPay(BASE_COINS[level] * forSpareGuesses, won, 0.35);
  const score = `${won ? num(used) : "×"}/${num(allowed)}`;

  // The delay lets the secret code turn over first: 890 ms for four pegs. With reduced motion the
  // view shows it at once, so there is nothing to wait for.
  return {
    won,
    title: t(won ? "cracked" : "notCracked"),
    ...recordDaily(about.id, day, pay, { label: score, win: won, guesses: used }),
    lines: [
      { label: t("guesses"), value: t("ofTen", { n: num(used), m: num(allowed) }) },
      { label: t("level"), value: t(level) },
    ],
    shareText: shareText(`${about.name.fa} · ${t(level)}`, day, score, ...rows.map(pinsText)),
    paint: cardPaint(game, document.dir === "rtl"),
    delay: Tavrin.ui.reduceMotion() ? 0 : revealMs(game.secret.length),
  };
}
