/*
 * Sets up the air hockey page and hands the engine to the duel frame, which gets the match rules,
 * the hooks for pieces and awards, and then the view and texts on start. Its own step wraps the
 * engine's, to hold bots still in the opening and to free a stuck puck afterwards.
 */
import { Tavrin } from "../../core/tavrin";
import { makeDuel } from "../../game-kit/frames/duel/duel";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { about } from "./about";
import { AirHockeyEngineFactory } from "./engine";
import { makePuckFinder } from "./lost-puck";
import type { Body, Match } from "./rink";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeRinkView } from "./view";

const engine = AirHockeyEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { num } = Tavrin;

const findPuck = makePuckFinder(engine);
/**
 * The arrow puts off reading `duel`, which is declared further down; a redraw before that line has
 * finished would throw.
 */
const rink = makeRinkView(engine, t("rink"), () => duel.redraw());

/** The bot keeps still during the opening, as a player may have just tapped "Again". */
const isOpening = ({ wait, t }: Match) => wait > 0 && t < 1;

const isGliding = ({ vx, vy }: Body) => vx !== 0 || vy !== 0;

const duel = makeDuel(page, {
  ...engine,
  points: ["goal0", "goal1"],
  tag: "g",
  piece: (match, seat) => match.mal[seat],
  lastHitter: (match) => match.touched,
  stride: 15,
  axes: ["x", "y"],
  step(match, aims, random) {
    const { bot } = match;
    // With both seats empty the engine doesn't call `think`. The same bot objects go back right
    // after the step, so their timers and targets survive.
    if (isOpening(match)) match.bot = [null, null];
    const events = engine.step(match, aims, random);
    match.bot = bot;
    // Needed only with a bot on seat 1, as the finder looks only at that seat's half, y < H / 2.
    if (bot[1]) findPuck(match);
    return events;
  },
  isMoving: ({ puck, mal }) => isGliding(puck) || mal.some(isGliding),
  awards: ({ level, state }) => [
    "air-win",
    ...(level === "hard" ? ["air-hard"] : []),
    ...(state.score[1] === 0 ? ["air-shut"] : []),
  ],
});
duel.start({
  ...rink,
  prefix: "ah",
  text: {
    daily: t("dailyAh"),
    goal: t("firstTo", { n: num(engine.WIN) }),
    pointOf: (name, isYou) => (isYou ? t("yourGoal") : t("goalOf", { n: name })),
    score: t("ahScore"),
    rules: t("rules"),
  },
  keys: [
    ["← ↑ → ↓", t("kMove")],
    ["W A S D", t("kMove2")],
  ],
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  line: ({ hits }) => ({ label: t("ahHits"), value: num(hits) }),
});
