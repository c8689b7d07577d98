/*
 * Starts the Fit Ten page: opens it with the game's description and texts, then hands it to the
 * shared tray game together with the engine, the view, the tutorial and the goals.
 */
import { Tavrin } from "../../core/tavrin";
import { startTrayGame } from "../../game-kit/frames/score/tray-game";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { about } from "./about";
import { FitTenEngineFactory } from "./engine";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeFitTenView } from "./view";

const engine = FitTenEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;

// The view must get the same engine as the game. Slots count from 0 but labels from 1, so slot 0
// reads "Piece 1".
startTrayGame(page, {
  prefix: "ft",
  engine,
  view: makeFitTenView(engine, (slot) => t("pieceN", { n: Tavrin.num(slot + 1) })),
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  daily: t("dailyFt"),
  dailyGoal: 400,
  feat: 1000,
  perCoin: 150,
  perPoint: 20,
});
