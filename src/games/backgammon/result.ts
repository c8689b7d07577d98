/*
 * Turns a finished match into the result for the finish page: it unlocks achievements, passes the
 * outcome to recordDaily, and gathers the pay, the text lines, the share text and a painter for
 * the final board. It reads the winner from the match's turn, which holds because a winning step
 * doesn't pass the turn. Player 1 counts as the person playing, so a win by player 2 is a loss
 * here.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import { botPay, LOWER_COINS, recordDaily, shareText } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import type { Seats } from "../../game-kit/panels/seats";
import { about } from "./about";
import { geo } from "./geometry";
import type { Match } from "./match";
import { drawBoard } from "./picture";
import { copy, type Player } from "./position";
import type { Text } from "./sayings";

const PEOPLE_PAY = 8;
const KINDS = ["single", "gammon", "backgammon"] as const;

/** Records a finished game and returns its result. `kind` is the engine's `result`, from 1 to 3. */
export function settle(t: Text, seats: Seats, match: Match, kind: number): PageResult {
  const { achievements, num } = Tavrin;
  const { mode, level, daily, turn: winner } = match;
  const won = winner === 1;
  const kindName = t(KINDS[kind - 1]);
  const title = seats.verdict(winner).title;
  const base = mode === "ai" ? LOWER_COINS[level] : PEOPLE_PAY;
  // A copy of the arrays, so that a later change to the match can't alter the picture, which is
  // painted only when paint is called.
  const final = { ...copy(match), turn: winner };
  const borneOff = (player: Player) => ({
    label: facts(t("borneOff"), seats.cardName(player)),
    value: num(match.off[player]),
  });

  if (won && mode === "ai") {
    achievements.unlock("bg-win");
    if (level === "hard") achievements.unlock("bg-hard");
    if (kind > 1) achievements.unlock("bg-gammon");
  }
  // Only a win is multiplied by its kind: a gammon between two people gives a base of 8 * 2 = 16,
  // a lost one stays at 8. The difference is signed, so a lost backgammon counts as -3.
  const pay = recordDaily(about.id, daily, botPay(won ? base * kind : base, won, 0.35), {
    label: facts(t(won ? "won" : "lost"), kindName),
    win: won,
    diff: won ? kind : -kind,
  });
  return {
    won,
    title,
    ...pay,
    lines: [{ label: t("winType"), value: kindName }, borneOff(1), borneOff(2)],
    shareText: shareText(about.name.fa, daily, `${title} · ${t("winType")} ${kindName}`),
    paint: (pen, width, height, colors) =>
      drawBoard(pen, geo(width, height), { ...colors, good: colors.game }, final),
  };
}
