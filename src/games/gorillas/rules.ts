/*
 * Translates between the engine and the throw page. A throw is simulated in full by `bananaOf`,
 * shown for the time that `release` returns, and only then entered into the match by `land`. After
 * a hit, `land` either lets `nextRound` deal a new city or leaves a decided match to `end`. Cities
 * and bot throws draw from generators keyed by round and throw, so they don't depend on what was
 * drawn before.
 */
import { Tavrin } from "../../core/tavrin";
import { flightMs, scoreText } from "../../game-kit/frames/throw/artillery";
import { modesOfTwo } from "../../game-kit/frames/throw/throw-choice";
import type { Ending, ThrowRules, Wait, Who } from "../../game-kit/frames/throw/throw-parts";
import { dayDraws, type GamePage } from "../../game-kit/page/page";
import { shareText } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { numberedSitter, type Seats } from "../../game-kit/panels/seats";
import { USUAL_SIDES } from "../../game-kit/panels/two-sides";
import type { Aim } from "../../game-kit/rules/ballistics";
import { isWhole } from "../../game-kit/rules/checks";
import { byMotion } from "../../game-kit/time/bot-turn";
import type { GorillasEngine } from "./engine";
import type { Banana, Game } from "./game";
import type { texts } from "./texts";
import type { CityView } from "./view";

const NEW_CITY_MS = 900;

const hasThrown = ({ M }: Game) => M.throws[0] + M.throws[1] > 0;

/** The rules of a match, as the page needs them. */
export function gorillasRules(
  page: GamePage<keyof typeof texts.en>,
  engine: GorillasEngine,
  view: CityView,
) {
  const { about, t, day } = page;
  const { feedback, achievements } = Tavrin;

  // Takes the thrower from `M.turn`, so it must run before `record` passes the turn on.
  const bananaOf = ({ M }: Game, aim: Aim): Banana => ({
    ...aim,
    shot: engine.shoot(M.city, M.turn, aim.angle, aim.power),
  });

  function deal(G: Game): void {
    // The key is built before the engine raises the round, hence the + 1: after round 1 comes
    // "city2", following the "city1" of `fresh`.
    engine.nextRound(G.M, dayDraws(page, `city${G.M.round + 1}`));
    G.blast = undefined;
  }

  function nextRound(G: Game, { isYou, name }: Seats): Wait {
    // Read before dealing, which sets `roundWinner` back to -1.
    const winner = G.M.roundWinner;
    deal(G);
    const key = isYou(winner) ? "roundToYou" : "roundTo2";
    return { message: t(key, { n: name(winner) }), ms: NEW_CITY_MS };
  }

  function land(G: Game, { shot, angle, power }: Banana, seats: Seats): Wait {
    const { M } = G;
    // Kept because `record` passes the turn to the other seat on a miss.
    const seat = M.turn;
    const { kind, who } = shot.end;
    // Misses count per round, so 0 means that this is the player's first throw in it.
    if (G.mode === "bot" && seat === 0 && who === 1 && M.misses[0] === 0) G.firstHits++;
    engine.record(M, seat, shot, angle, power);
    if (kind !== "out") G.blast = { ...shot.end, t0: performance.now() };
    if (who === undefined) {
      feedback(kind === "out" ? "tap" : "thud");
      return { message: t("missed"), ms: byMotion(650, 200) };
    }
    G.dance = performance.now();
    Tavrin.audio.sfx("boom");
    Tavrin.haptic("tap");
    const hitOther = seats.isYou(who) ? "hitYou" : "hitOther";
    const message = t(who === seat ? "hitSelf" : hitOther, { n: seats.name(who) });
    // The old city stays in view, with the winner dancing, until the wait is over and `next`
    // deals.
    if (M.winner < 0) return { message, ms: byMotion(1700, 400), next: () => nextRound(G, seats) };
    feedback(M.winner === 0 || G.mode === "people" ? "good" : "bad");
    return { message, ms: byMotion(1800, 300) };
  }

  function end(G: Game): Ending {
    const { winner, score, throws } = G.M;
    // Without a bot there is no side to win or lose for, so the result is null.
    const won = G.mode === "bot" ? winner === 0 : null;
    const label = scoreText(score);
    if (won) achievements.unlock("gor-win");
    if (won && G.level === "hard") achievements.unlock("gor-hard");
    // Needs no win: one round opened with a direct hit is enough.
    if (G.firstHits > 0) achievements.unlock("gor-sharp");
    return {
      won,
      winner,
      daily: { label, win: won },
      lines: [
        { label: t("rounds"), value: label },
        { label: t("throws"), value: scoreText(throws) },
      ],
      shareText: shareText(about.name.fa, day, label),
      paint: fittedBoard({ width: engine.W, height: engine.H }, (pen) =>
        view.paintCity(pen, G, performance.now()),
      ),
    };
  }

  const rules: ThrowRules<Who, Game, Banana> = {
    choices: { modes: () => modesOfTwo(t), daily: USUAL_SIDES, options: {} },
    fresh: (who) => ({ ...who, M: engine.match(dayDraws(page, "city1")), firstHits: 0 }),
    // Both times come from `performance.now()`, which starts again with each page load, so they
    // would mean nothing later.
    snapshot: (G) => hasThrown(G) && { ...G, blast: undefined, dance: undefined },
    // A bad match is refused, but a bad `firstHits` only falls back to 0.
    restore: ({ M, firstHits }, who) =>
      engine.validMatch(M) ? { ...who, M, firstHits: isWhole(firstHits, 0) ? firstHits : 0 } : null,
    hasThrown,
    isOver: ({ M }) => M.winner >= 0,
    turn: ({ M }) => M.turn,
    sitter: ({ mode }, seat) => numberedSitter(seat, mode !== "bot"),
    readyTurn(G) {
      // Still set if the match was stored between a hit and the next deal; the new city must come
      // before anybody throws.
      if (G.M.roundWinner >= 0) deal(G);
      G.dance = undefined;
    },
    botDelay: () => byMotion(900, 300),
    botThrow(G) {
      const { city, round, misses, throws } = G.M;
      // `throws` counts over the whole match, so each bot throw has its own key: "bot2.3" is the
      // one in round 2 after three earlier throws.
      const random = dayDraws(page, `bot${round}.${throws[1]}`);
      return bananaOf(G, engine.botAim(city, 1, G.level, misses[1], random));
    },
    release(_, { shot }) {
      feedback("whoosh");
      return byMotion(flightMs([shot.path]), 0);
    },
    land,
    end,
  };

  return { rules, bananaOf };
}
