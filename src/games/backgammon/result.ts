import type { GameResult } from "../../core/game/finish";
import { Tavrin } from "../../core/tavrin";
import { botPay, recordDaily, shareText } from "../../game-kit/page/results";
import { about } from "./about";
import { geo } from "./geometry";
import type { Match } from "./match";
import { drawBoard } from "./picture";
import { copy, type Player } from "./position";
import type { Sayings, Text } from "./sayings";

const BASE_PAY = { easy: 5, medium: 10, hard: 18 };
const PEOPLE_PAY = 8;
const KINDS = ["single", "gammon", "backgammon"] as const;

/** Records a game that has just ended with a win of some kind, 1 to 3, and gives its result. */
export function settle(t: Text, say: Sayings, match: Match, kind: number): GameResult {
  const { achievements, num } = Tavrin;
  const { mode, level, daily, turn: winner } = match;
  const won = winner === 1;
  const kindName = t(KINDS[kind - 1]);
  const title = say.ending(match, winner);
  const base = mode === "ai" ? BASE_PAY[level] : PEOPLE_PAY;
  const final = { ...copy(match), turn: winner };
  const borneOff = (player: Player) => ({
    label: `${t("borneOff")} · ${say.name(match, player)}`,
    value: num(match.off[player]),
  });

  if (won && mode === "ai") {
    achievements.unlock("bg-win");
    if (level === "hard") achievements.unlock("bg-hard");
    if (kind > 1) achievements.unlock("bg-gammon");
  }
  const pay = recordDaily(about.id, daily, botPay(won ? base * kind : base, won, 0.35), {
    label: `${t(won ? "won" : "lost")} · ${kindName}`,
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
