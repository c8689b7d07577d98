/*
 * Starts the game's page: one engine supplies the rules to the tray frame and the geometry to the
 * view, so both number cells, lines and pieces alike. The page comes first, because its `t`
 * supplies the texts.
 */
import { startTrayGame } from "../../game-kit/frames/score/tray-game";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { about } from "./about";
import { HoneycombEngineFactory } from "./engine";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeHoneycombView } from "./view";

const engine = HoneycombEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;

startTrayGame(page, {
  prefix: "hc",
  engine,
  view: makeHoneycombView(engine, t("board")),
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  daily: t("dailyHc"),
  dailyGoal: 600,
  feat: 500,
  perCoin: 120,
  perPoint: 16,
});
