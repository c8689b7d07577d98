/*
 * Runs the Ludo page by joining the engine, the board painter and the shared race page. A roll
 * leads to afterRoll, which gives the turn up, lets a bot move, plays the only possible move or
 * waits for a choice. Each move goes through move, the walk and arrive, and arrive hands the new
 * state to endTurn. Until then G.s is the state before the move, which capture and comeHome rely
 * on. The phase, message and walk live in the object from race.play(); the token chosen with the
 * keys is kept here.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas, type Point } from "../../game-kit/boards/canvas";
import { strokeRing } from "../../game-kit/boards/shapes";
import { makeRacePage } from "../../game-kit/frames/race/race";
import { boardColors, cacheBoard } from "../../game-kit/frames/race/race-art";
import { modeText, playersText } from "../../game-kit/frames/race/race-choice";
import type { Stop } from "../../game-kit/frames/race/race-parts";
import { bareDie } from "../../game-kit/frames/race/race-screen";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { paintBoard, paintHalo, paintTokens, SIDE, spotAt, spotsOf, tokenAt } from "./board";
import { LudoEngineFactory, type LudoMove } from "./engine";
import { makeFlights } from "./flights";
import { type Choice, type Game, lengthKey, ludoSetup } from "./game";
import { texts } from "./texts";
import { drawings } from "./tutorial";

const engine = LudoEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { el, num, ui } = Tavrin;

type Step = Stop & { k: number; p: number };

const race = makeRacePage<Choice, Game, Step>(page, ludoSetup(page, engine));
const board = makeCanvas({
  prefix: "lu",
  label: t("boardLabel"),
  width: SIDE,
  height: SIDE,
  onTap: (point) => pick(tokenUnder(point)),
  redraw: race.redraw,
});
const flights = makeFlights();
/** Functions that show the empty board, for 2, 3 and 4 players. */
const showBoard = [2, 3, 4].map((players) =>
  cacheBoard(board, (pen) => paintBoard(pen, engine.SEATS[players], boardColors("lu"))),
);

let sel = -1; // the token chosen with the keys
let isRingShown = false; // the ring around that token

/** The tokens that a person can choose from now. */
function choices(): number[] {
  const { G, phase } = race.play();
  // Empty outside the choosing phase. The glow, presses and arrow keys all use this list, so they
  // agree on what can move.
  return phase === "choose" ? engine.moves(G.s, G.roll) : [];
}

/**
 * The dead check comes first because a third six can't be played even when tokens could move that
 * far.
 */
function afterRoll(): void {
  const play = race.play();
  const { s, roll, level } = play.G;
  const dead = engine.dead(s, roll);
  const movable = engine.moves(s, roll);
  if (dead) {
    play.message = t(dead === "sixes" ? "threeSixes" : "noMove");
    race.later(1000, giveUp);
  } else if (race.isBot(s.turn)) {
    // The extra word keeps the bot's draws apart from the die's, which are tied to the same number
    // of rolls.
    race.later(420, () => move(engine.think(s, roll, level, dayDraws(page, "bot", s.rolls))));
  } else if (movable.length === 1) race.later(380, () => move(movable[0]));
  else {
    play.phase = "choose";
    play.message = t("pick");
    // The keys start from the first movable token, so a press works without an arrow key before
    // it.
    sel = movable[0];
  }
  race.render();
}

function giveUp(): void {
  const play = race.play();
  play.message = "";
  race.endTurn(engine.pass(play.G.s), 0);
}

function move(k: number): void {
  const play = race.play();
  const result = engine.play(play.G.s, k, play.G.roll);
  // The engine refuses an illegal move with null, and then nothing on the page changes.
  if (!result) return;
  // Leaving the choosing phase empties choices(), so the glow goes and further presses find no
  // token.
  play.phase = "busy";
  play.message = "";
  race.render();
  const ms = byMotion(120, 30);
  const steps = result.steps.slice(1).map((p): Step => ({ k, p, ms, sound: "place" }));
  race.walk(steps, () => arrive(k, result));
}

function arrive(k: number, result: LudoMove): void {
  const play = race.play();
  const { state, captured, home, again } = result;
  // A capture or a token coming home has its own message, so the hint to roll again is shown only
  // when neither happened.
  if (captured.length > 0) capture(result);
  else if (home) comeHome(k);
  else if (again) {
    const isBots = race.isBot(play.G.s.turn);
    play.message = facts(isBots && race.whoseTurn(), t("rollAgain"));
  }
  // The longer pause leaves time to see the flight or the sparks.
  race.endTurn(state, captured.length > 0 || home ? 600 : 250);
  race.render();
}

function capture(result: LudoMove): void {
  const play = race.play();
  const { G } = play;
  // Against bots seat 0 is the person, who gets a different message for losing a token.
  const isMine = G.mode === "bots" && result.captured.some(({ seat }) => seat === 0);
  // This needs the state before the move, where the captured tokens still have their old places.
  flights.start(G.s, result);
  Tavrin.feedback(race.isBot(G.s.turn) ? "bad" : "good");
  play.message = t(isMine ? "wasCaptured" : "captured");
  if (G.s.turn !== 0) return;
  G.captures += result.captured.length;
  // One move can capture several tokens and take the count from 2 to 4, so it is not compared with
  // exactly 3.
  if (G.mode === "bots" && G.captures >= 3) Tavrin.achievements.unlock("lu-hunter");
}

function comeHome(k: number): void {
  const play = race.play();
  const { s } = play.G;
  const { x, y } = tokenAt(s, s.turn, k, engine.HOME);
  const { left, top, width } = board.canvas.getBoundingClientRect();
  // The burst is placed in screen pixels but the board is measured in cells: at a width of 600
  // pixels a cell is 40.
  const cell = width / SIDE;
  const colors = [boardColors("lu").seats[s.colours[s.turn]], "#FFF1C9", "#F2B84B"];
  const sparks = { count: 26, speed: 260, ring: 1.2 * cell, colors };
  ui.burst({ x: left + x * cell, y: top + y * cell }, sparks);
  Tavrin.feedback("good");
  play.message = t("reachedHome");
}

function draw(now: number): boolean {
  const { G, walk } = race.play();
  const { s } = G;
  // The list starts at two players, so a game for three uses index 1.
  const pen = showBoard[G.players - 2]();
  const colors = boardColors("lu");
  const flying = flights.at(now);
  // The walking token and the flying ones are drawn where the animation has them, not where the
  // state does.
  const spots = spotsOf(s, { walker: walk?.stop, flying });
  const listed = choices();
  const movable = spots.filter(({ seat, k }) => seat === s.turn && listed.includes(k));
  const chosen = isRingShown && movable.find(({ k }) => k === sel);
  // The glow is painted before the tokens so that it lies under them.
  for (const spot of movable) paintHalo(pen, colors.seats[s.colours[s.turn]], spot, now);
  paintTokens(pen, s, spots, colors);
  if (chosen) strokeRing(pen, colors.text, 0.1, chosen.x, chosen.y, 1.55 * chosen.radius);
  // True while the picture keeps changing: during a flight, or while the glow pulses. The pulse
  // stops for reduced motion and on a hidden page.
  return flying.length > 0 || (movable.length > 0 && !ui.reduceMotion() && !document.hidden);
}

/** The movable token at a point; -1 for none. */
function tokenUnder(point: Point): number {
  const { s } = race.play().G;
  const own = s.pos[s.turn];
  const listed = choices();
  /** Of tokens in one place, only the first is listed. */
  const first = (k: number) => own.indexOf(own[k]);
  // Tokens in one place are drawn spread out, and each can be pressed. If tokens 0 and 2 are both
  // at 4, only 0 is listed, so a press on 2 becomes 0.
  const spots = spotsOf(s).filter(({ seat, k }) => seat === s.turn && listed.includes(first(k)));
  const spot = spotAt(spots, point);
  return spot ? first(spot.k) : -1;
}

function pick(token: number): void {
  if (token < 0) return;
  // A choice made by pressing the board no longer needs the ring of the keys.
  isRingShown = false;
  move(token);
}

function useKey(event: KeyboardEvent): boolean {
  if (isPress(event)) {
    move(sel);
    return true;
  }
  if (!isArrow(event) && event.key !== "Tab") return false;
  // Tab goes forward only; an arrow with a step of -1 goes back.
  const isBack = isArrow(event) && arrowStep(event).includes(-1);
  const listed = choices();
  // Adding the length less one steps back without a negative index: with three tokens, from index
  // 0 to (0 + 2) % 3 = 2.
  sel = listed[(listed.indexOf(sel) + (isBack ? listed.length - 1 : 1)) % listed.length];
  isRingShown = true;
  race.kick();
  return true;
}

function badges(): HTMLElement[] {
  const { players, mode, level, tokens } = race.play().G;
  // The daily game has fixed options, so its day and level are enough.
  if (day !== null) {
    return [
      dailyBadge(t("dailyLudo"), day),
      el("span", { class: "tv-badge", text: t("vsMedium") }),
    ];
  }
  const rivals = [modeText(t, mode), mode === "bots" && t(level)];
  return [race.badge(playersText(t, players), ...rivals, t(lengthKey(tokens)))];
}

function status(): string {
  const { G, message } = race.play();
  if (race.isOver()) return race.title();
  // While no roll is possible, a message such as the reason for a lost turn comes before the name
  // of whose turn it is.
  if (!race.canRoll()) return message || race.whoseTurn();
  return facts(message || (G.mode === "people" && race.whoseTurn()), t("roll"));
}

function standing(seat: number): string {
  const { s, tokens } = race.play().G;
  // The tokens at home out of all, such as 1/4.
  return num(`${s.pos[seat].filter((p) => p === engine.HOME).length}/${tokens}`);
}

race.start({
  prefix: "lu",
  board,
  dice: 1,
  dieFace: bareDie,
  // Seats and colours differ when fewer than four play, so the colour is looked up in the state.
  colorOf: (seat) => race.play().G.s.colours[seat],
  badges,
  standing: (seat) => ({ score: standing(seat) }),
  status: () => [status()],
  draw,
  playRoll: afterRoll,
  useKey,
  keyOptions: { repeats: isArrow, takesTab: page.clock.isOn },
  reset: flights.drop,
  onTap() {
    isRingShown = false;
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["Space / R", t("rollKey")],
      ["← → / Tab", t("pickKey")],
      ["Space / Enter", t("moveKey")],
    ],
  }),
});
