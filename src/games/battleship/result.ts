/*
 * Turns a finished battle into the result that the page shows and shares. The figures are counted
 * from the boards once and then used for the label, the table and the shared text. Along the way
 * it unlocks achievements and records the best and the daily, so calling it again for the same
 * battle would repeat those steps.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { GamePage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS, recordDaily } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { facts } from "../../game-kit/panels/facts";
import type { Battle } from "./battle";
import { FLEET } from "./fleet";
import { engine, foeView } from "./match";
import type { NetBattle } from "./net-battle";
import { GHOST, paintSea } from "./picture";
import { HIT } from "./sea";
import type { texts } from "./texts";

const PHONE_COINS = 8;
const LOSS_SHARE = 0.35;

/** Records the awards, the best and the daily of a finished battle, and returns its result. */
export function settle(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  battle: Battle | NetBattle,
  peerName: string,
): PageResult {
  const { num } = Tavrin;
  const won = battle.winner === "me";
  const shots = battle.shots.me;
  // The shots stored on the rival's board are the ones this player fired.
  const hits = battle.foe.shots.filter((shot) => shot === HIT).length;
  // Without any shots the accuracy is 0, which avoids dividing by zero. 17 hits in 40 shots are
  // 42.5, shown as 43.
  const accuracy = `${num(shots ? Math.round((hits * 100) / shots) : 0)}%`;
  const afloat = FLEET.length - engine.wrecksOf(battle.me).length;
  const label = won ? t("wonIn", { n: num(shots) }) : t("lost");
  const pay = botPay(battle.net ? PHONE_COINS : LOWER_COINS[battle.level], won, LOSS_SHARE);

  // A win between two phones earns no achievement and no best here.
  if (won && !battle.net) {
    Tavrin.achievements.unlock("bs-win");
    if (battle.level === "hard") Tavrin.achievements.unlock("bs-hard");
    if (afloat === FLEET.length) Tavrin.achievements.unlock("bs-intact");
    Tavrin.stats.best(about.id, "shots", shots, true);
  }
  // Without a daily the second entry is false, and the filter below drops it, so no empty line is
  // shared.
  const shared = [
    facts(t("appName"), about.name[Tavrin.state.settings.lang]),
    battle.net ? t("twoPhones") : day !== null && `${t("dailyLine")} ${day}`,
    facts(label, `${t("accuracy")} ${accuracy}`),
  ];
  // The order matters: fields from `recordDaily` would replace `won` and `title`, while those
  // listed after it replace its own.
  return {
    won,
    title: t(won ? "won" : "lost"),
    ...recordDaily(about.id, day, pay, { label, win: won, diff: afloat }),
    lines: [
      { label: t("shots"), value: num(shots) },
      { label: t("accuracy"), value: accuracy },
      { label: t("shipsLeft"), value: Tavrin.pair([afloat, FLEET.length]) },
      { label: t("rival"), value: battle.net ? peerName || t("twoPhones") : t(battle.level) },
    ],
    shareText: shared.filter(Boolean).join("\n"),
    paint: squareBoard((pen, side) => {
      const board = foeView(battle); // looked up now, as the winner's fleet may have arrived since
      paintSea(pen, side, { ships: board.ships, board, afloat: GHOST });
    }),
  };
}
