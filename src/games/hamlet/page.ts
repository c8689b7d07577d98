/*
 * Connects the dice game's engine to its page: the shared dice frame keeps the state, the plots
 * show it, and clicks and keys end in the same two functions. Each of these asks the engine to act
 * first and stops if it refuses, so sounds, awards and animations follow only moves that counted.
 */
import { Tavrin } from "../../core/tavrin";
import { makeDiceGame } from "../../game-kit/frames/dice/dice-game";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { about } from "./about";
import { type Hamlet, HamletEngineFactory, type Kind } from "./engine";
import { symbol } from "./pictures";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makePlots } from "./view";

const FACE_NAMES = ["hmTimber", "hmStone", "hmReed", "hmWater", "hmSeed", "hmSun"] as const;
const GOLD = "#F2B21A";

const engine = HamletEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { num, ui, achievements } = Tavrin;
/**
 * Both handlers use game, which is set further down. That works because they are hoisted functions
 * that run only on a click or a key.
 */
const plots = makePlots(engine, t, { build: buildKind, end: doEnd });

const bonusText = (points: number) => (points > 0 ? `+${num(points)}` : num(0));

const game = makeDiceGame<Hamlet>(page, {
  ...engine,
  // Copies the known fields one by one, so anything else in the saved object is dropped.
  restore(saved) {
    if (!engine.valid(saved)) return null;
    const { dice, held, used, rolls, round, built, seed } = saved;
    return { dice, held, used, rolls, round, built, seed };
  },
  // Must come after the spread, since it replaces the engine's own pay, which build still uses
  // internally. A total of 23 gives 3 coins and 46 points.
  pay: (total) => ({ coins: Math.round(total / 8), points: 2 * total }),
  lines: (S) => [
    { label: t("hmBuilt"), value: num(engine.count(S)) },
    { label: t("hmRowsL"), value: bonusText(engine.rowBonuses(S)) },
    { label: t("hmBalL"), value: bonusText(engine.balanced(S) ? engine.BALANCE : 0) },
  ],
  awards: { daily: "hm-daily", big: "hm-big", bigFrom: 40 },
});

function buildKind(kind: Kind): void {
  // Read before building, because afterwards the old balance can no longer be told from the new
  // one.
  const wasBalanced = engine.balanced(game.state());
  const building = engine.build(game.state(), kind);
  if (!building) return;
  Tavrin.feedback("place");
  game.changed();
  plots.raise(building, game.dice().buttons[building.dice[0]]);
  if (building.rowDone) {
    achievements.unlock("hm-row");
    ui.burst(plots.row(kind).button, { count: 30, colors: [about.color, "#6FA33A", GOLD] });
  }
  if (building.balanced && !wasBalanced) {
    achievements.unlock("hm-bal");
    ui.burst(plots.chip, { count: 22, colors: [about.color, GOLD] });
  }
}

function doEnd(): void {
  if (!engine.endRound(game.state())) return;
  Tavrin.feedback("tap");
  game.roundEnded();
}

game.start({
  prefix: "hm",
  sheet: plots.root,
  next: plots.end,
  chip: plots.chip,
  render: plots.render,
  deadEnd: (S) => (plots.isDeadEnd(S) ? t("hintEnd") : null),
  symbol,
  dieName: (i, face, isUsed) => t(isUsed ? "hmDieUsed" : "die", { i, v: t(FACE_NAMES[face - 1]) }),
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  keys: [
    ["6–9", t("hmKBuild")],
    ["E", t("hmKEnd")],
  ],
  useKey(event, digit) {
    // With five dice, 6 gives index 0, the path, and 9 gives index 3, the field. Digits up to 5
    // fall through and return false.
    if (digit !== null && digit > engine.DICE) buildKind(engine.KINDS[digit - engine.DICE - 1]);
    else if (Tavrin.keyIs(event, "e")) doEnd();
    else return false;
    return true;
  },
});
