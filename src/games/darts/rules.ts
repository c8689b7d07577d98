/*
 * Adapts the darts engine to the shared throw page: modes, pauses, messages, sounds, rewards,
 * saved games and the bot's throws. A throw reaches land() as a landing; land() replaces G.s with
 * the engine's next state, adds a mark, and lets endVisit() close a finished visit. Marks of a
 * finished visit stay on the board until readyTurn() removes them. end() then reads the result
 * from the last state, which still holds the winning visit because a win doesn't pass the turn.
 */
import { Tavrin } from "../../core/tavrin";
import { modesOfTwo } from "../../game-kit/frames/throw/throw-choice";
import type { Ending, ThrowRules, Wait } from "../../game-kit/frames/throw/throw-parts";
import type { GamePage } from "../../game-kit/page/page";
import { botPay, HIGHER_COINS, type Pay, shareText } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { choiceRow } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { fieldsOf, isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import { byMotion } from "../../game-kit/time/bot-turn";
import { paintBoard, paintDart, SIDE } from "./art";
import { dartText } from "./cards";
import type { DartsEngine, Landing } from "./engine";
import { type Choice, DAILY_DARTS, type Game, type Mark } from "./game";
import type { texts } from "./texts";

/**
 * Shared with the page's painting of the flight, so that the picture and the wait for the landing
 * keep the same time.
 */
export const FLIGHT_MS = 420;
const THINK_MS = 750;
const BOT_DART_MS = 1000; // from the landing of a bot's dart to its next throw, including THINK_MS
const VISIT_MS = 1700; // pause after a visit
const END_MS = 900; // pause after the game
const STARTS = [501, 301];

/**
 * Only a solo game, and so the daily one, has a limit of darts; the other modes go on until
 * somebody wins.
 */
const isOver = ({ mode, s }: Game) =>
  s.winner >= 0 || (mode === "solo" && s.thrown[0] >= DAILY_DARTS);
const hasThrown = ({ s }: Game) => s.thrown.some((darts) => darts > 0);
/**
 * The check for zero is needed because slice(-0) would return all the marks instead of none.
 */
const visitMarks = ({ s, marks }: Game) => (s.darts.length > 0 ? marks.slice(-s.darts.length) : []);

/**
 * 60 is the highest score of a dart, a triple 20. The position has no limits here, since a miss
 * may lie outside the board.
 */
function isMark(stored: unknown): stored is Mark {
  const { x, y, seat, score } = fieldsOf(stored) ?? {};
  return isNumber(x) && isNumber(y) && isWhole(seat, 0, 1) && isWhole(score, 0, 60);
}

/**
 * Two people at one board get no pay. A solo win earns fewer points with more darts: 20 darts give
 * 120 - 40 = 80, and from 50 darts on it stays at 20.
 */
function payOf({ mode, level, start, s }: Game): Pay | undefined {
  const won = s.winner === 0;
  if (mode === "bot") return botPay(HIGHER_COINS[level] + (start === 501 ? 4 : 0), won, 0.3);
  if (mode !== "solo") return undefined;
  if (!won) return { coins: 3, points: 10 };
  return { coins: 10, points: Math.max(20, 120 - 2 * s.thrown[0]) };
}

/** The rules of a game of darts, as the page needs them. */
export function dartsRules(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  engine: DartsEngine,
): ThrowRules<Choice, Game, Landing> {
  const { num, feedback, achievements } = Tavrin;

  function land(G: Game, { x, y, hit }: Landing): Wait {
    // Read before the throw, because throwDart() passes the turn when the visit ends and the mark
    // belongs to the thrower.
    const seat = G.s.turn;
    const outcome = engine.throwDart(G.s, hit);
    // The game was already won, so nothing changes and there is nothing to wait for.
    if (!outcome) return { message: "", ms: 0 };
    G.s = outcome.state;
    G.marks.push({ x, y, seat, score: hit.score });
    feedback(hit.score > 0 ? "thud" : "tap");
    // endVisit() also plays a sound and updates the best visit, so it has to run once, and after
    // G.s has been replaced, because it reads s.last.
    const message = [
      hit.score > 0 ? facts(dartText(t, hit), num(hit.score)) : t("miss"),
      ...(outcome.over ? [endVisit(G)] : []),
    ].join(" — ");
    if (outcome.won) feedback("good");
    // Must come before the test for a finished visit: the last dart of a solo game may end the
    // game in the middle of a visit.
    if (isOver(G)) return { message: outcome.won ? message : t("outOf"), ms: END_MS };
    if (outcome.over) return { message, ms: VISIT_MS };
    // The bot's next throw comes after 1000 - 750 = 250 ms here plus the 750 ms of botDelay. A
    // person can go on at once.
    return { message, ms: G.mode === "bot" && seat === 1 ? BOT_DART_MS - THINK_MS : 0 };
  }

  function endVisit(G: Game): string {
    const visit = G.s.last;
    if (!visit || visit.bust) {
      feedback("bad");
      return t("bust");
    }
    // Only seat 0's best visit is kept, which is why end() has none to show for player two.
    if (visit.seat === 0) G.bestTurn = Math.max(G.bestTurn, visit.total);
    if (G.bestTurn === 180 && G.mode !== "people") achievements.unlock("dt-180");
    return t("turnTotal", { n: num(visit.total) });
  }

  function end(G: Game): Ending {
    const { s, mode, marks } = G;
    const won = s.winner === 0;
    const darts = s.thrown[0];
    // Without a limit of darts, a game between two people that seat 0 hasn't won was won by seat
    // 1.
    const isPlayerTwos = mode === "people" && !won; // whether the result shown is theirs
    const lines = isPlayerTwos
      ? [{ label: t("dartsN", { n: num(s.thrown[1]) }), value: "" }]
      : [
          { label: t("dartsLabel"), value: num(darts) },
          { label: t("bestTurn"), value: num(G.bestTurn) },
        ];
    // The winning visit doesn't pass the turn, so turnStart still holds what it began with: a
    // player who had 121 left and cleared it gets a checkout of 121.
    if (won || isPlayerTwos) lines.push({ label: t("checkoutLabel"), value: num(s.turnStart) });
    if (won && mode === "bot") {
      achievements.unlock("dr-win");
      if (G.level === "hard") achievements.unlock("dr-hard");
      if (G.start === 501) Tavrin.stats.best(about.id, "darts501", darts, true);
    }
    return {
      won: mode === "people" ? null : won,
      winner: s.winner,
      title: s.winner < 0 ? t("lost") : undefined,
      pay: payOf(G),
      daily: { label: won ? t("dartsN", { n: num(darts) }) : t("outOf"), win: won },
      lines,
      shareText: shareText(about.name.fa, day && `${day} · ${darts} دارت`),
      paint: fittedBoard({ width: SIDE, height: SIDE }, (pen) => {
        // The painters draw around the origin, so it moves to the middle of the square first.
        pen.translate(SIDE / 2, SIDE / 2);
        paintBoard(pen, engine);
        for (const mark of marks) paintDart(pen, engine, mark);
      }),
    };
  }

  // With one seat, passing the turn leads back to seat 0, so a solo game needs no rules of its
  // own.
  const seatsOf = ({ mode }: Choice) => (mode === "solo" ? 1 : 2);
  const starts = STARTS.map((value) => ({ value, label: num(value) }));

  return {
    choices: {
      modes: () => modesOfTwo(t),
      daily: { mode: "solo", level: "medium", start: 301 },
      options: { start: { allowed: STARTS, fallback: 501 } },
      rows: (choice) => [choiceRow(choice, "start", starts)],
    },
    fresh: (choice) => ({
      ...choice,
      s: engine.newGame(seatsOf(choice), choice.start),
      marks: [],
      bestTurn: 0,
    }),
    // Gives false before the first dart, when there is nothing worth keeping. Marks of a finished
    // visit are left out.
    snapshot: (G) => hasThrown(G) && { ...G, marks: visitMarks(G) },
    // A damaged state gives up the whole game, but damaged marks or a wrong best visit are merely
    // replaced by empty values, since the game can go on without them.
    restore: ({ s, marks, bestTurn }, choice) =>
      engine.isUnderWay(s, seatsOf(choice), choice.start)
        ? {
            ...choice,
            s,
            marks: isList(marks, isMark) ? marks : [],
            bestTurn: isWhole(bestTurn, 0, 180) ? bestTurn : 0,
          }
        : null,
    hasThrown,
    isOver,
    turn: ({ s }) => s.turn,
    // Between visits s.darts is empty, which clears the board; during a visit its own darts stay.
    readyTurn(G) {
      G.marks = visitMarks(G);
    },
    botDelay: () => THINK_MS,
    // The bot picks a bed, aims at its point and misses by a random error that is larger on easier
    // levels. Math.random will do, because the daily game is solo and has no bot.
    botThrow: ({ s, level }) =>
      engine.land(...engine.aimPoint(engine.think(s)), engine.SPREAD[level], Math.random),
    release() {
      feedback("whoosh");
      return byMotion(FLIGHT_MS, 60);
    },
    land,
    end,
  };
}
