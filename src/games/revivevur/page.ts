/*
 * Runs a match on the page: taps, keys and the bot's moves change one shared `scene`, which the
 * screen and the map then show. An attack first shows an arrow; when the timer fires, `strike`
 * applies it to the game and shows the hit. Ending a turn applies at once and shows the dice
 * gained. Both then go through `settleAfter`, which saves and sets the timer for `proceed`, where
 * the effect is cleared and the bot is asked to plan. While an effect is set, neither people nor
 * bots may act.
 */
import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { dropFocus } from "../../game-kit/input/focus";
import { makeChoices } from "../../game-kit/page/choices";
import { startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { byMotion, byPace, makeBotTurn } from "../../game-kit/time/bot-turn";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { RevivevurEngineFactory } from "./engine";
import {
  CHOICE,
  type Choice,
  DAILY_CHOICE,
  isBot,
  isBotsTurn,
  isOver,
  isUnderWay,
  type Match,
  mayAct,
  readMatch,
  type Scene,
  sidesOf,
} from "./match";
import { settle } from "./result";
import { canAttack, regionsOf } from "./rules";
import { makeSides } from "./sayings";
import { askPlayers, makeScreen } from "./screen";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeMapView } from "./view";

const engine = RevivevurEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day } = page;

const choices = makeChoices<Choice>(ctx, CHOICE);
let scene: Scene;
const sides = makeSides(t, () => scene.match);

const timer = makeTimer(); // ends the effect being shown
const view = makeMapView(t("map"), tapRegion);
const screen = makeScreen(t, sides, view.root, { choose: askNew, endTurn });
const bot = makeBotTurn({
  delay: () => byPace(260, 104),
  isDue: () => scene.effect === null && isBotsTurn(scene.match),
  move: moveBot,
});

/** Random numbers. On a daily, everyone gets the same ones at the same point of the game. */
function draws(tag: "t" | "a" | "e"): () => number {
  // These three are read when `draws` is called, as an argument, so they describe the game before
  // the engine applies the move.
  const { round, turn, moves } = scene.match.S;
  return dayDraws(page, tag, round, turn, moves);
}

function show(change: Partial<Scene>): void {
  // Changes the scene in place; only `take` replaces the object, and then hands the new one to
  // `view.reset`.
  Object.assign(scene, change);
  screen.show(scene);
  view.show(scene);
}

/** Ends the current effect and lets the side to move continue. */
function proceed(): void {
  show({ effect: null });
  bot.plan();
}

function take(match: Match): void {
  // A strike still waiting from the previous game would otherwise hit the same region numbers in
  // the new one.
  timer.stop();
  scene = { match, sel: -1, effect: null, last: null };
  view.reset(scene);
  screen.showTop(match);
  proceed();
  ctx.save();
}

function newGame(choice: Choice): void {
  const { mode, level } = choice;
  if (day === null) choices.keep(choice);
  page.begin();
  take({ mode, level, daily: day, S: engine.newGame(sidesOf(choice), dayDraws(page)) });
}

/** The choices of the current game. */
function current(): Choice {
  const { mode, level, S } = scene.match;
  const { bots } = choices.last();
  // Four sides against bots give 3. With two people the sides say nothing about bots, so the last
  // chosen number is kept.
  return { mode, level, bots: mode === "bot" ? S.sides - 1 : bots };
}

function askNew(): void {
  if (day === null) askPlayers(t, scene.match, current(), newGame);
  else askFirst(isUnderWay(scene.match), t("newMatch"), () => newGame(DAILY_CHOICE));
}

/** Saves the game and shows what has just happened for `ms`. Ends the game if it is over. */
function settleAfter(ms: number): void {
  // The move is already in the game although its effect has yet to play, so leaving the page now
  // doesn't lose it.
  ctx.save();
  timer.after(ms, proceed);
  if (!isOver(scene.match)) return;
  const result = { ...settle(t, scene.match, sides), onAgain: () => newGame(current()) };
  void page.finish(result, ms + byMotion(700, 150));
}

function attack(from: number, to: number): void {
  Tavrin.feedback("roll");
  show({ sel: from, effect: { kind: "arrow", from, to, since: performance.now() } });
  timer.after(byPace(380, 152), () => strike(from, to));
}

function strike(from: number, to: number): void {
  const { match } = scene;
  const last = engine.attack(match.S, from, to, draws("a"));
  // Without a result there is no hit to show, but the arrow must still be cleared, or `mayAct`
  // would stay false.
  if (!last) {
    proceed();
    return;
  }
  const isBots = isBot(match, last.side);
  if (isBots) Tavrin.feedback(last.win ? "thud" : "tap");
  else {
    Tavrin.feedback(last.win ? "good" : "bad");
    view.moveCursor(to);
  }
  show({ sel: -1, last, effect: { kind: "hit", from, to, since: performance.now() } });
  settleAfter(byPace(420, 168));
}

function endTurn(): void {
  dropFocus();
  // Bots end their turns through `reinforce` directly, since `mayAct` is false during their turn.
  if (mayAct(scene)) reinforce();
}

function reinforce(): void {
  const { match } = scene;
  const end = engine.endTurn(match.S, draws("e"));
  if (!end) return;
  const { side, placed } = end;
  Tavrin.feedback("place");
  if (!isBot(match, match.S.turn)) view.moveCursor(regionsOf(match.S, match.S.turn)[0]);
  show({
    sel: -1,
    last: { side, gain: placed.length },
    effect: { kind: "gain", placed, since: performance.now() },
  });
  settleAfter(byPace(520, 208));
}

function moveBot(): void {
  const { S, level } = scene.match;
  const move = engine.think(S, level, draws("t"));
  if (move) attack(...move);
  else reinforce();
}

function tapRegion(region: number): void {
  const { match, sel } = scene;
  if (!mayAct(scene)) return;
  // Attacking comes first. Otherwise a tap moves the selection to another region that can attack,
  // and any other tap, even on the selected region itself, cancels it.
  if (sel >= 0 && engine.legalAttack(match.S, sel, region)) attack(sel, region);
  else if (region !== sel && canAttack(match.S, region)) {
    Tavrin.feedback("select");
    show({ sel: region });
  } else if (sel >= 0) unselect();
  else Tavrin.feedback("bad");
}

function unselect(): void {
  Tavrin.feedback("tap");
  show({ sel: -1 });
}

function useKey(event: KeyboardEvent): boolean {
  if (!mayAct(scene)) return false;
  if (Tavrin.keyIs(event, "e")) endTurn();
  else if (event.key === "Escape" && scene.sel >= 0) unselect();
  else return view.useKey(event);
  return true;
}

startPage(page, {
  view: screen.root,
  tutorial: tutorial(t),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("kCursor")],
      ["Space / Enter", t("kGo")],
      ["E", t("endTurn")],
      ["Esc", t("kCancel")],
    ],
  }),
  buttons: [{ icon: "refresh", label: t("newMatch"), onClick: askNew }],
  useKey,
  keyOptions: { repeats: isArrow },
  // Gives false before the first move and once the game is over.
  snapshot: () => isUnderWay(scene.match) && scene.match,
  savedAs: "g",
  resume(saved) {
    const match = readMatch(saved, day);
    if (match) take(match);
    return match !== null;
  },
  fresh: () => newGame(day === null ? choices.last() : DAILY_CHOICE),
});
