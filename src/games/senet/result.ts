/*
 * Turns a finished match into the result that the page shows: title, pay, achievements, share text
 * and a painted board. settle records as it goes, unlocking achievements and storing the daily
 * result, so it should run once per game.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import { fillOval, fillRounded, strokeRing } from "../../game-kit/boards/shapes";
import type { PageResult } from "../../game-kit/page/finish";
import { botPay, HIGHER_COINS, recordDaily, shareText } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import type { Seats } from "../../game-kit/panels/seats";
import { about } from "./about";
import { GLYPHS, LIGHT, placeOf } from "./drawings";
import type { Match } from "./match";
import { EMPTY } from "./rules";
import type { Text } from "./sayings";

const PEOPLE_COINS = 8;

/** Paints the board on the share card, always in three rows. A square is one unit. */
const cardPaint = (board: number[]): BoardPainter =>
  fittedBoard({ width: 10.4, height: 3.4 }, (pen) => {
    // Prefers the page's current colors and falls back to the light set when a variable is empty.
    const read = colorReader();
    const color = (name: keyof typeof LIGHT) => read(`--sn-${name}`) || LIGHT[name];
    fillRounded(pen, color("frame"), 0.05, 0.05, 10.3, 3.3, 0.18);
    board.forEach((side, square) => {
      const { line, along } = placeOf(square);
      // Centers lie one unit apart, starting at 0.7. A square with along 9 is centered on 9.7 and
      // spans 9.25 to 10.15, inside the frame's edge at 10.35.
      const x = 0.7 + along;
      const y = 0.7 + line;
      fillRounded(pen, color(GLYPHS[square] ? "sq-sp" : "sq"), x - 0.45, y - 0.45, 0.9, 0.9, 0.08);
      if (side === EMPTY) return;
      fillOval(pen, color(side === 0 ? "p0" : "p1"), x, y, 0.3);
      strokeRing(pen, color(side === 0 ? "p0-edge" : "p1-edge"), 0.06, x, y, 0.3);
    });
  });

/** Records a game that has just ended and returns its result. */
export function settle(t: Text, match: Match, seats: Seats): PageResult {
  const { achievements } = Tavrin;
  const { mode, level, daily, S } = match;
  const { won, title } = seats.verdict(S.winner);
  // Without a verdict of won or lost, the pay counts as for a win.
  const pay = botPay(mode === "bot" ? HIGHER_COINS[level] : PEOPLE_COINS, won ?? true, 0.3);
  if (won) {
    achievements.unlock("snt-win");
    if (level === "hard") achievements.unlock("snt-hard");
    // Side 0 is the player when the bot plays dark, so this asks for a win without a fall into the
    // water.
    if (level !== "easy" && S.wet[0] === 0) achievements.unlock("snt-dry");
  }
  // The painter gets a copy of the board, so later changes to the state can't alter the card.
  return {
    won,
    title,
    ...recordDaily(about.id, daily, pay, { label: title, win: won }),
    lines: [{ label: t("offL"), value: Tavrin.pair(S.off) }],
    shareText: shareText(about.name.fa, daily, title),
    paint: cardPaint(S.b.slice()),
  };
}
