/*
 * Plugs the tanks engine into the shared throw game as its rules. A shot first goes through
 * release, which stores the aim and returns the flight time, then through land, which applies the
 * simulated result to the match M; readyTurn afterwards settles which seat fires and with what
 * arm. G wraps M with the chosen arm, the best hit and the impact on show. Wind and bot draws are
 * seeded with the shot number M.n, and net mode deals, saves and restores through phones.
 */
import { Tavrin } from "../../core/tavrin";
import { flightMs, scoreText } from "../../game-kit/frames/throw/artillery";
import { modesOfTwo } from "../../game-kit/frames/throw/throw-choice";
import type { Ending, ThrowRules, Wait, Who } from "../../game-kit/frames/throw/throw-parts";
import type { GamePage } from "../../game-kit/page/page";
import { shareText } from "../../game-kit/page/results";
import { numberedSitter } from "../../game-kit/panels/seats";
import { USUAL_SIDES } from "../../game-kit/panels/two-sides";
import { type Fields, isWhole } from "../../game-kit/rules/checks";
import { byMotion } from "../../game-kit/time/bot-turn";
import type { TanksEngine } from "./engine";
import { type Floater, type Game, gameOf, type Shot } from "./game";
import type { Phones } from "./phones";
import type { Blast } from "./shot";
import type { texts } from "./texts";
import { cardPaint } from "./view";

/**
 * Compared with the sum over a shot's blasts, so three hits of 10 from one triple are enough.
 */
const BOOM_DAMAGE = 30; // from which a hit sounds like an explosion
const AWARD_DAMAGE = 40; // from which a hit earns an award

const shownMs = ({ sim }: Shot) => byMotion(flightMs(sim.paths), 0);

/** Keeps the sign before the number in every language. */
const signed = (sign: string, points: number) => Tavrin.pair([`${sign}${points}`]);

/** How a match proceeds, shot by shot. */
export function tanksRules(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  engine: TanksEngine,
  phones: Phones,
): ThrowRules<Who, Game, Shot> {
  const { num, feedback, achievements } = Tavrin;

  function fresh(who: Who): Game {
    if (who.mode === "net") return gameOf(who, phones.deal());
    phones.leave();
    return gameOf(who, engine.match(phones.seeded("field")));
  }

  // Gives a falsy value while a local match has no shot yet, so there is nothing to keep.
  function snapshot({ mode, level, M, best }: Game) {
    const kept = mode === "net" ? phones.snapshot() : M.n > 0 && { M };
    return kept && { mode, level, best, ...kept };
  }

  function restore(saved: Fields, who: Who): Game | null {
    const { M, best } = saved;
    // M is checked first, so phones.restore runs only with a valid match.
    if (!engine.validMatch(M) || (who.mode === "net" && !phones.restore(saved, M))) return null;
    return gameOf(who, M, isWhole(best, 0) ? best : 0);
  }

  function readyTurn(G: Game): void {
    const { M } = G;
    // Firing hands the turn over even if the other seat has no shots left, so it is handed back
    // here.
    if (M.shots[M.turn] === 0) {
      M.turn = 1 - M.turn;
      phones.passTurn(M.turn);
    }
    // Both seats share G.arm, so the arm chosen by one may have run out for the other.
    if (engine.left(M, M.turn, G.arm) === 0) G.arm = "shell";
  }

  // Points gained rise from the top of the blast, points lost from above the firing tank. With
  // seat 0 and dmg [10, 25], that is "+25" at the blast and "−10" at tank 0.
  function floatersOf({ M }: Game, seat: number, { x, y, r, dmg }: Blast): Floater[] {
    const own = { x: M.tanks[seat].x, y: engine.tankY(M, seat) - 30, seat: null };
    return [
      ...(dmg[1 - seat] > 0 ? [{ x, y: y - r, seat, text: signed("+", dmg[1 - seat]) }] : []),
      ...(dmg[seat] > 0 ? [{ ...own, text: signed("−", dmg[seat]) }] : []),
    ];
  }

  const isOthers = ({ mode }: Game, seat: number) =>
    mode === "bot" ? seat === 1 : phones.isRemote(seat);

  function messageOf(G: Game, { arm, sim }: Shot, seat: number, dealt: number): string {
    if (arm === "dirt") return t("mound");
    if (dealt > 0) return t(dealt === 1 ? "hitOne" : "hitN", { n: num(dealt) });
    // Nothing was dealt to the opponent by this point, so any damage left is the shooter's own. A
    // shot without blasts also counts as missed.
    if (sim.blasts.every(({ dmg }) => dmg[seat] === 0)) return t("missed");
    return t(isOthers(G, seat) ? "selfHitOther" : "selfHit");
  }

  function land(G: Game, shot: Shot): Wait {
    const { M } = G;
    const { arm, angle, power, sim } = shot;
    // Read before firing, because fire moves M.turn to the other seat. The wind's seed likewise
    // uses M.n before fire raises it.
    const seat = M.turn;
    const fired = engine.fire(M, seat, arm, angle, power, sim, phones.seeded(`wind${M.n}`));
    if (!fired) return { message: "", ms: 0 };
    const { dealt } = fired;
    const { blasts } = sim;
    phones.landed(M, shot.sum);
    const floaters = blasts.flatMap((blast) => floatersOf(G, seat, blast));
    G.impact = { t0: performance.now(), blasts, floaters };
    // Skips the bot and a remote player, so best belongs to whoever plays on this device.
    if (!isOthers(G, seat)) G.best = Math.max(G.best, dealt);
    if (dealt >= BOOM_DAMAGE) Tavrin.audio.sfx("boom");
    else feedback(blasts.length > 0 ? "thud" : "tap");
    if (dealt > 0) Tavrin.haptic("tap");
    const ms = engine.over(M) ? byMotion(1800, 300) : byMotion(900, 200);
    return { message: messageOf(G, shot, seat, dealt), ms };
  }

  // Null means that there is no side to speak for: two players on one device, or no winner between
  // two phones. Against the bot, no winner counts as not won.
  function wonOf({ mode }: Game, winner: number): boolean | null {
    if (mode === "bot") return winner === 0;
    return mode === "net" && winner >= 0 ? winner === phones.side() : null;
  }

  function end(G: Game): Ending | null {
    // Comes first, so that a refused claim neither unlocks awards nor builds an ending.
    if (!phones.claimPay()) return null;
    const { M, mode, level, best } = G;
    const winner = engine.winner(M);
    const won = wonOf(G, winner);
    const label = scoreText(M.score);
    if (won && mode === "bot") achievements.unlock("tnk-win");
    if (won && mode === "bot" && level === "hard") achievements.unlock("tnk-hard");
    if (best >= AWARD_DAMAGE && mode !== "net") achievements.unlock("tnk-big");
    return {
      won,
      winner,
      daily: { label, win: won },
      lines: [
        { label: t("points"), value: label },
        { label: t("best"), value: num(best) },
      ],
      shareText: shareText(about.name.fa, day, label),
      paint: cardPaint(M),
    };
  }

  const twoPhones = { value: "net" as const, label: t("twoPhones") };

  return {
    choices: {
      modes: () => [...modesOfTwo(t), ...(phones.isAvailable() ? [twoPhones] : [])],
      daily: USUAL_SIDES,
      options: {},
    },
    fresh,
    snapshot,
    restore,
    hasThrown: ({ M }) => M.n > 0,
    isOver: ({ M }) => engine.over(M),
    turn: ({ M }) => M.turn,
    sitter: ({ mode }, seat) =>
      mode === "net" ? phones.sitter(seat) : numberedSitter(seat, mode !== "bot"),
    isElsewhere: ({ M }) => phones.waits(M.turn),
    readyTurn,
    afterStep: phones.pump,
    botDelay: () => byMotion(900, 300),
    botThrow({ M, level }) {
      // The simulation made here travels with the shot, and land passes it on to fire, so the
      // result applied is the flight that was shown.
      const plan = engine.botPlan(M, 1, level, phones.seeded(`bot${M.n}`));
      return { ...plan, sim: engine.simulate(M, 1, plan.arm, plan.angle, plan.power) };
    },
    release(G, shot) {
      // While no aim is given, the view takes a tank's angle from M.last, so this must be set
      // before the flight, not just on landing.
      G.M.last[G.M.turn] = { angle: shot.angle, power: shot.power };
      G.isBlocked = false;
      feedback("whoosh");
      return shownMs(shot);
    },
    replay: shownMs,
    land,
    end,
  };
}
