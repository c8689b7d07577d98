/*
 * Runs the snakes page by joining the engine, the painter and the shared race frame. A roll leads
 * to `move`, which asks the engine for the outcome, turns it into a timed path and lets the frame
 * walk the token along it. Only when the walk ends does `arrive` set the message, count the jump
 * and hand over the new state. Until then the old state stays in place, and drawing adds the
 * moving token from the walk's current stop.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas, type Point } from "../../game-kit/boards/canvas";
import { makeRacePage } from "../../game-kit/frames/race/race";
import { boardColors, cacheBoard } from "../../game-kit/frames/race/race-art";
import { modeText, playersText } from "../../game-kit/frames/race/race-choice";
import type { Stop } from "../../game-kit/frames/race/race-parts";
import { bareDie } from "../../game-kit/frames/race/race-screen";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { makePainter, SIZE } from "./board";
import { SnakesEngineFactory, type SnakesMove } from "./engine";
import { type Choice, finishKey, type Game, longest, snakesSetup } from "./game";
import { texts } from "./texts";
import { drawings } from "./tutorial";

const engine = SnakesEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const LONGEST_LADDER = longest(engine.LADDERS);
const LONGEST_SNAKE = longest(engine.SNAKES);

type Step = Stop & Point;

const painter = makePainter(engine);
/**
 * The race comes before the canvas, which needs its `redraw`, and the painter before both.
 * Starting the race has to wait until the board and the functions' constants exist.
 */
const race = makeRacePage<Choice, Game, Step>(page, snakesSetup(t, engine, painter));
const board = makeCanvas({ prefix: "sl", label: t("boardLabel"), ...SIZE, redraw: race.redraw });
const showBoard = cacheBoard(board, (pen, pixel) =>
  painter.paintBoard(pen, boardColors("sl"), pixel),
);

/** The token's path: square by square, then after a pause along the ladder or snake. */
function pathOf({ steps, jump }: SnakesMove): Step[] {
  const ms = byMotion(130, 40);
  const path = steps.map((n): Step => ({ ...painter.centre(n), ms, sound: "place" }));
  if (!jump) return path;
  // Staying twice as long on the landing square makes the pause before the jump, for example 260
  // ms instead of 130.
  path[steps.length - 1].ms *= 2;
  const { len, at } = painter.lineFrom(jump.from);
  // Longer jumps get more stops, but never fewer than 10. The ladder from 4 to 45 is about 4.12
  // squares long and gets 21.
  const count = Math.max(10, Math.round(5 * len));
  for (let i = 1; i <= count; i++) path.push({ ...at(i / count), ms: byMotion(34, 12) });
  // This is the first stop after the walk, so the jump's sound plays once, as the token sets off.
  path[steps.length].sound = jump.kind === "ladder" ? "good" : "bad";
  return path;
}

function move(): void {
  const play = race.play();
  // The result is worked out in full before anything moves; a refused roll leaves the page as it
  // was.
  const result = engine.play(play.G.s, play.G.roll);
  if (!result) return;
  play.message = "";
  race.render();
  race.walk(pathOf(result), () => arrive(result));
}

function arrive({ state, jump, bounced, again }: SnakesMove): void {
  const play = race.play();
  const event = jump
    ? t(jump.kind === "ladder" ? "ladderUp" : "snakeDown")
    : bounced && t("bounced");
  // The game still holds the old state here, so `turn` is the seat that has just moved. A bot is
  // named only when it rolls again.
  const who = race.isBot(play.G.s.turn) && race.whoseTurn();
  play.message = facts(event, again && who, again && t("sixAgain"));
  // This must come before the turn ends, because afterwards `turn` may belong to the next seat.
  if (jump && play.G.s.turn === 0) countJump(play.G, jump.from);
  race.endTurn(state, jump ? 650 : 250);
}

function countJump(G: Game, from: number): void {
  if (from in engine.LADDERS) G.ladders++;
  else G.snakes++;
  // Remembered for the whole game, since the achievement for it is decided only at a win.
  if (from === LONGEST_SNAKE) G.bigSnake = true;
  // The ladder's achievement, by contrast, is given at once, but only in games against bots.
  if (from === LONGEST_LADDER && G.mode === "bots") Tavrin.achievements.unlock("sl-ladder");
}

function draw(): boolean {
  const { G, walk } = race.play();
  // While nothing is walking, `walk?.stop` is undefined and the tokens are all drawn at rest.
  painter.paintTokens(showBoard(), G.s, boardColors("sl"), walk?.stop);
  return false;
}

function status(): string {
  const { message } = race.play();
  const who = race.whoseTurn();
  // A finished game shows its title whatever message is left. Before a roll, the last message
  // stays beside the player's name; during a move it replaces the name.
  if (race.isOver()) return race.title();
  if (!race.canRoll()) return message || who;
  return message ? facts(message, who) : facts(who, t("roll"));
}

race.start({
  prefix: "sl",
  board,
  dice: 1,
  dieFace: bareDie,
  badges() {
    const { players, mode, exact } = race.play().G;
    return [race.badge(playersText(t, players), modeText(t, mode), t(finishKey(exact)))];
  },
  // A token that hasn't entered the board is on 0, which shows as a dash.
  standing: (seat) => ({ score: Tavrin.num(race.play().G.s.pos[seat] || "–") }),
  status: () => [status()],
  draw,
  playRoll: (isReplay) => race.later(isReplay ? 300 : 260, move),
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({ rules: t("rules"), keys: [["Space / R", t("rollKey")]] }),
});
