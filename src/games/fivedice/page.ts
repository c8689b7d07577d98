/*
 * Connects the engine, the score sheet and the shared dice frame into the running page. The frame
 * owns the state, calls render to show it and cheerFiveAlike after a roll. A click on a row goes
 * through pick, which lets the engine place the score, plays the effects and then tells the frame
 * that the round has ended.
 */
import { Tavrin } from "../../core/tavrin";
import { makeDiceGame } from "../../game-kit/frames/dice/dice-game";
import { isArrow } from "../../game-kit/input/arrows";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { makeSchedule } from "../../game-kit/time/schedule";
import { about } from "./about";
import { type Cat, type FiveDice, FiveDiceEngineFactory } from "./engine";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeSheet, symbol } from "./view";

const GOLD = "#FFD27A";

const engine = FiveDiceEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { ui, achievements } = Tavrin;
/**
 * The sheet is built before `game` exists. That works because pick reads `game` only when a row is
 * clicked.
 */
const sheet = makeSheet(engine, t, pick);
const schedule = makeSchedule();

const game = makeDiceGame<FiveDice>(page, {
  ...engine,
  // Must come after the spread: it replaces the engine's total, which takes a sheet, with one that
  // takes the whole state.
  total: (S) => engine.total(S.sheet),
  restore(saved) {
    if (!engine.valid(saved)) return null;
    // Picks out the known fields, so that anything else in the stored object is dropped.
    const { dice, held, rolls, round, seed } = saved;
    return { dice, held, rolls, round, sheet: saved.sheet, seed };
  },
  // A total of 250 pays 10 coins and 83 points.
  pay: (total) => ({ coins: Math.round(total / 25), points: Math.round(total / 3) }),
  lines: (S) => [{ label: t("fdBonusL"), value: sheet.bonusText(S.sheet) }],
  awards: { daily: "fd-daily", big: "fd-250", bigFrom: 250 },
});

function cheerFiveAlike(S: FiveDice): void {
  // Cancels a burst still waiting from an earlier roll, even if this roll has no five alike.
  schedule.stop();
  if (engine.score("yacht", S.dice) === 0) return;
  const colors = [about.color, "#E8A15C", GOLD];
  schedule.after(450, () => ui.burst(game.dice().root, { count: 40, colors, ring: 90 }));
}

function pick(cat: Cat): void {
  const placed = engine.place(game.state(), cat);
  // The engine refuses a row that is filled or a pick before the first roll; then nothing happens.
  if (!placed) return;
  const { node, value } = sheet.row(cat);
  Tavrin.feedback(placed.points > 0 ? "place" : "tap");
  // Giving up this row for 0 earns no award.
  if (cat === "yacht" && placed.points > 0) {
    achievements.unlock("fd-yacht");
    ui.burst(node, { count: 30, colors: [about.color, GOLD] });
  }
  if (placed.bonus) {
    achievements.unlock("fd-bonus");
    ui.burst(sheet.bonusRow, { count: 24, colors: ["#5C9A6B", GOLD] });
  }
  game.roundEnded();
  if (placed.points > 0) ui.fly(value, game.dice().root, { ms: 340 });
}

game.start({
  prefix: "fd",
  sheet: sheet.root,
  render: sheet.render,
  symbol,
  dieName: (i, v) => t("die", { i, v }),
  lastLabel: t("fdNoRoll"),
  tutorial: tutorialPages(t, [1, 2, 3, 4, 5], drawings),
  onRoll: cheerFiveAlike,
  keys: [["← ↑ → ↓", t("hintLast")]],
  useKey: (event) => isArrow(event) && sheet.moveFocus(event),
});
