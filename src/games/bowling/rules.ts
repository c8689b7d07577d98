/*
 * Adapts the bowling engine to the callbacks of the `throw` frame. A throw becomes a `Ball` in
 * `ballOf`, which simulates the whole roll at once; `release` gives the time its motion takes,
 * `land` then enters the fallen pins on the sheet, and `end` turns the finished sheets into a
 * result. The callbacks share one `Game` that they change in place, though its sheet `s` is
 * replaced by a new copy after each ball. The lane's `hook` is fixed when the rules are built, so
 * people and bot throw on the same lane.
 */
import { Tavrin } from "../../core/tavrin";
import { modesOfTwo } from "../../game-kit/frames/throw/throw-choice";
import type { Ending, ThrowRules, Wait, Who } from "../../game-kit/frames/throw/throw-parts";
import { dayDraws, type GamePage } from "../../game-kit/page/page";
import { shareText } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import { byMotion } from "../../game-kit/time/bot-turn";
import { PICTURE, paintLane, paintPlay, rackOf } from "./art";
import type { BowlingEngine } from "./engine";
import { type Ball, type Game, SAMPLES_PER_MS } from "./game";
import type { Throw } from "./lane";
import { X_LIMIT } from "./swipe";
import type { texts } from "./texts";

const THINK_MS = 900;
const BALL_MS = 1000; // before another ball of the same frame
const FRAME_MS = 1300; // before the next frame or player
const END_MS = 1200;

const seatsOf = ({ mode }: Who) => (mode === "solo" ? 1 : 2);
/**
 * Looking at the first player's sheet is enough, because every new game starts with turn 0.
 */
const hasThrown = ({ s }: Game) => s.frames[0].length > 0;
/**
 * One player can roll at most 12 strikes, one in each of nine frames and three in the tenth. A
 * stored value that isn't a whole number in that range counts as 0.
 */
const readCount = (stored: unknown) => (isWhole(stored, 0, 12) ? stored : 0);

/**
 * Keeps one position per seat, with two entries even in a solo game. One bad entry discards the
 * pair, and the defaults are a new array each time, since `release` writes into it.
 */
function readStand(stored: unknown): number[] {
  const isSound = isList(stored, (x) => isNumber(x, -X_LIMIT, X_LIMIT)) && stored.length === 2;
  return isSound ? stored : [0.25, 0.25];
}

/** The rules that the `throw` frame plays bowling by. */
export function bowlingRules(page: GamePage<keyof typeof texts.en>, engine: BowlingEngine) {
  const { about, t, day } = page;
  const { num, feedback, achievements } = Tavrin;
  /** How much balls curve on this lane: every daily's is oiled differently. */
  const hook = day === null ? 1 : 0.7 + 0.6 * dayDraws(page)();

  const ballOf = ({ s }: Game, thrown: Throw): Ball => ({
    ...engine.simulate(s.standing, thrown, hook),
    x: thrown.x,
    hits: 0,
  });

  function pinsText({ count, gutter }: Ball): string {
    // The gutter matters only when no pin fell.
    if (count > 1) return t("pinsDown", { n: num(count) });
    if (count === 1) return t("pinOne");
    return t(gutter ? "gutter" : "noPins");
  }

  // Enters a ball on the sheet and returns the message and the pause that follow. `turn` and
  // `frame` are read first because `roll` may already have passed the turn in the state it
  // returns.
  function land(G: Game, ball: Ball): Wait {
    const { turn, frame } = G.s;
    const outcome = engine.roll(G.s, ball.down);
    if (!outcome) return { message: "", ms: 0 };
    const { state, strike, spare } = outcome;
    const isBig = strike || spare;
    G.s = state;
    G.shown = { fallen: ball.frames[ball.frames.length - 1], isBig };
    if (isBig) feedback("good");
    // The tallies belong to the first player alone, which is why `end` leaves them out when it
    // shows the second player's score.
    if (turn === 0) {
      G.strikes += Number(strike);
      G.spares += Number(spare);
      // Any ball that isn't a strike breaks the run, even the first ball of a spare. Strikes in
      // three successive frames bring it to 1, 2 and 3, and so do three in the tenth.
      G.run = strike ? G.run + 1 : 0;
      if (G.run >= 3 && G.mode !== "people") achievements.unlock("bw-turkey");
    }
    const message = isBig ? t(strike ? "strike" : "spare") : pinsText(ball);
    // This has to come before the comparison below: the last ball of a solo game leaves turn 0 and
    // frame 9 unchanged, so it would pass for a ball within the frame.
    if (state.done) return { message, ms: END_MS };
    // Both values are compared because a solo game changes only the frame, while a first player's
    // finished frame in a game for two changes only the turn.
    return { message, ms: state.turn === turn && state.frame === frame ? BALL_MS : FRAME_MS };
  }

  function end({ mode, level, s, strikes, spares }: Game): Ending {
    // A solo game has one sheet, so the missing second total becomes 0.
    const [mine, theirs = 0] = s.frames.map(engine.total);
    // A tie with the bot isn't a win, and without a bot there is no win or loss, hence null.
    const won = mode === "bot" ? mine > theirs : null;
    const isPlayerTwos = mode === "people" && theirs > mine; // the result shows the winner's score
    const score = isPlayerTwos ? theirs : mine;
    const lines = [{ label: t("score"), value: num(score) }];
    if (!isPlayerTwos) {
      lines.push({ label: t("strikesLabel"), value: num(strikes) });
      lines.push({ label: t("sparesLabel"), value: num(spares) });
    }
    // Only solo games spread this into the result. A score of 130 pays 7 coins and 65 points, and
    // anything under 50 pays 2 coins.
    const alone = {
      title: num(mine),
      pay: { coins: Math.max(2, Math.round(mine / 20)), points: Math.round(mine / 2) },
    };
    if (won) achievements.unlock("bw-win");
    if (won && level === "hard") achievements.unlock("bw-hard");
    // Games between two people don't count towards the best score.
    if (mode !== "people") Tavrin.stats.best(about.id, "score", mine, false);
    return {
      won,
      winner: mine === theirs ? -1 : Number(theirs > mine),
      ...(mode === "solo" && alone),
      daily: { label: num(mine), win: true },
      lines,
      shareText: shareText(about.name.fa, day, String(score)),
      paint: fittedBoard(PICTURE, (pen) => {
        paintLane(pen);
        paintPlay(pen, rackOf(s.standing));
      }),
    };
  }

  // Resumes a game only if its sheet is unfinished and has the right number of seats; otherwise
  // returns null. The other fields are repaired one by one, so a damaged tally doesn't cost the
  // player the game. Mode and level come from `who`, not from the saved copy.
  const restore: ThrowRules<Who, Game, Ball>["restore"] = (saved, who) =>
    engine.isUnderWay(saved.s, seatsOf(who))
      ? {
          ...who,
          s: saved.s,
          stand: readStand(saved.stand),
          strikes: readCount(saved.strikes),
          spares: readCount(saved.spares),
          run: readCount(saved.run),
          shown: null,
        }
      : null;

  const rules: ThrowRules<Who, Game, Ball> = {
    choices: {
      modes: () => [{ value: "solo", label: t("solo") }, ...modesOfTwo(t)],
      daily: { mode: "solo", level: "medium" },
      options: {},
    },
    fresh: (who) => ({
      ...who,
      s: engine.newGame(seatsOf(who)),
      stand: readStand(null),
      strikes: 0,
      spares: 0,
      run: 0,
      shown: null,
    }),
    // A draw of 0.75 makes the hook 1.15 and the lane dry; a draw of 0.25 makes it 0.85 and the
    // lane oily.
    opening: () => (day === null ? "" : t(hook > 1 ? "laneDry" : "laneOily")),
    // Gives false until the first ball has landed, so an untouched game leaves nothing to save.
    snapshot: (G) => hasThrown(G) && { ...G, shown: undefined },
    restore,
    hasThrown,
    isOver: ({ s }) => s.done,
    turn: ({ s }) => s.turn,
    readyTurn(G) {
      G.shown = null;
    },
    botDelay: () => THINK_MS,
    // `think` gets the same hook as the simulation, so the bot plans for the lane that its ball
    // will roll on.
    botThrow: (G) => ballOf(G, engine.think(G.s.standing, G.level, Math.random, hook)),
    // Must run before `land`, while `turn` still names the thrower, or the position would be
    // stored for the wrong player. The sample count divided by the samples per millisecond is the
    // roll's duration.
    release(G, { x, frames }) {
      G.stand[G.s.turn] = x;
      feedback("roll");
      return byMotion(frames.length / SAMPLES_PER_MS, 0);
    },
    land,
    end,
  };

  return { rules, ballOf };
}
