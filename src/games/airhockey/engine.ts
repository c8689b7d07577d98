import { clamp } from "../../core/random";
import { asSeen, crossX, makeBot, skillOf, think } from "./bot";
import type { Body, Match, Point } from "./rink";
import { DT, GOAL, H, home, RM, RP, resting, TOUCH, W } from "./rink";

export type RinkEvent = "hit" | "wall" | "goal0" | "goal1" | "win";

const WIN = 7; // goals needed to win
const WAIT = 0.8; // seconds the puck rests before each point
const VMAX = 1100; // top speed of the puck after a hit, units per second
const HAND_SPEED = 2600; // top speed of a person's mallet, units per second
const BOUNCE = 0.9; // share of its speed towards a board that the puck keeps when it bounces off
const HITE = 0.92; // the same for a bounce off a mallet, relative to the mallet
/**
 * Share of its speed that the puck keeps in each step: e^(-0.22 DT), written out because devices
 * compute different last digits.
 */
const GLIDE = 0.9981683461956866;
const HALF_MOUTH = GOAL / 2 - 0.3 * RP; // a puck closer than this to the middle enters the goal

const NOTHING: readonly RinkEvent[] = []; // shared, as most steps have no events

export function AirHockeyEngineFactory() {
  const match = (): Match => ({
    score: [0, 0],
    winner: -1,
    wait: WAIT,
    t: 0,
    puck: resting(W / 2, H / 2),
    mal: [home(0), home(1)],
    bot: [null, null],
    hits: 0,
    touched: -1,
  });

  /** Puts a bot on a seat, or a person if there is no level. */
  function setBot(S: Match, seat: number, level?: string | null): void {
    S.bot[seat] = level ? makeBot(seat, level) : null;
  }

  // a mallet can't leave its seat's half
  const reachX = (x: number): number => clamp(x, RM, W - RM);
  const reachY = (seat: number, y: number): number =>
    seat === 0 ? clamp(y, H / 2 + RM, H - RM) : clamp(y, RM, H / 2 - RM);

  /** Returns the point nearest to x, y that a seat's mallet can reach. */
  const clampMallet = (seat: number, x: number, y: number): Point => ({
    x: reachX(x),
    y: reachY(seat, y),
  });

  /**
   * Plays one step and returns its events in order. `input` has the point each person wants to move
   * their mallet to, by seat; a mallet without one stops. Only bots use `random`.
   */
  function step(
    S: Match,
    input: readonly (Point | null | undefined)[] | null,
    random: () => number,
  ): readonly RinkEvent[] {
    if (S.winner >= 0) return NOTHING;
    S.t += DT;
    for (let seat = 0; seat < 2; seat++) moveMallet(S, seat, input?.[seat], random);
    if (S.wait > 0 && !isReached(S)) {
      S.wait -= DT;
      return NOTHING;
    }
    S.wait = 0;
    return movePuck(S);
  }

  function movePuck(S: Match): readonly RinkEvent[] {
    const { puck } = S;
    puck.vx *= GLIDE;
    puck.vy *= GLIDE;
    puck.x += puck.vx * DT;
    puck.y += puck.vy * DT;
    let events = NOTHING;
    if (strike(S, 0)) events = [...events, "hit"];
    if (strike(S, 1)) events = [...events, "hit"];
    if (bounceSide(puck)) events = [...events, "wall"];
    if (bounceEnd(puck)) events = [...events, "wall"];
    if (puck.y < -RP || puck.y > H + RP) events = [...events, ...score(S, puck.y < 0 ? 0 : 1)];
    return events;
  }

  function moveMallet(
    S: Match,
    seat: number,
    wanted: Point | null | undefined,
    random: () => number,
  ): void {
    const mallet = S.mal[seat];
    const bot = S.bot[seat];
    if (bot) {
      think(S, seat, bot, random);
      moveTo(mallet, reachX(bot.tx), reachY(seat, asSeen(seat, bot.ty)), skillOf(bot).speed);
    } else if (wanted) {
      moveTo(mallet, reachX(wanted.x), reachY(seat, wanted.y), HAND_SPEED);
    } else {
      mallet.vx = 0;
      mallet.vy = 0;
    }
  }

  function moveTo(mallet: Body, x: number, y: number, speed: number): void {
    const dx = x - mallet.x;
    const dy = y - mallet.y;
    const part = (speed * DT) / Math.sqrt(dx * dx + dy * dy);
    const nextX = part < 1 ? mallet.x + part * dx : x;
    const nextY = part < 1 ? mallet.y + part * dy : y;
    mallet.vx = (nextX - mallet.x) / DT;
    mallet.vy = (nextY - mallet.y) / DT;
    mallet.x = nextX;
    mallet.y = nextY;
  }

  /** Whether a mallet touches the resting puck. */
  const isReached = ({ puck, mal }: Match): boolean =>
    distance(puck, mal[0]) < TOUCH || distance(puck, mal[1]) < TOUCH;

  /** Pushes the puck off a seat's mallet if they overlap; returns whether it was a hit. */
  function strike(S: Match, seat: number): boolean {
    const { puck } = S;
    const mallet = S.mal[seat];
    const apart = distance(puck, mallet);
    if (apart === 0 || apart >= TOUCH) return false;
    const nx = (puck.x - mallet.x) / apart;
    const ny = (puck.y - mallet.y) / apart;
    puck.x = mallet.x + TOUCH * nx;
    puck.y = mallet.y + TOUCH * ny;
    const closing = (puck.vx - mallet.vx) * nx + (puck.vy - mallet.vy) * ny;
    if (closing >= 0) return false;

    puck.vx -= (1 + HITE) * closing * nx;
    puck.vy -= (1 + HITE) * closing * ny;
    const speed = Math.sqrt(puck.vx ** 2 + puck.vy ** 2);
    if (speed > VMAX) {
      puck.vx *= VMAX / speed;
      puck.vy *= VMAX / speed;
    }
    S.hits++;
    S.touched = seat;
    return true;
  }

  function bounceSide(puck: Body): boolean {
    if (puck.x >= RP && puck.x <= W - RP) return false;
    const inwards = puck.x < RP ? 1 : -1;
    puck.x = clamp(puck.x, RP, W - RP);
    puck.vx = inwards * Math.abs(puck.vx) * BOUNCE;
    return true;
  }

  function bounceEnd(puck: Body): boolean {
    const isFree = puck.y >= RP && puck.y <= H - RP;
    if (isFree || Math.abs(puck.x - W / 2) < HALF_MOUTH) return false;
    const inwards = puck.y < RP ? 1 : -1;
    puck.y = clamp(puck.y, RP, H - RP);
    puck.vy = inwards * Math.abs(puck.vy) * BOUNCE;
    return true;
  }

  /** Counts a goal by `seat`. The next point starts with the puck in the other player's half. */
  function score(S: Match, seat: number): readonly RinkEvent[] {
    S.score[seat]++;
    S.puck = resting(W / 2, seat === 0 ? H / 4 : (3 * H) / 4);
    S.wait = WAIT;
    S.touched = -1;
    const goal = seat === 0 ? "goal0" : "goal1";
    if (S.score[seat] < WIN) return [goal];
    S.winner = seat;
    return [goal, "win"];
  }

  /** Returns what is saved of a match, which is only the score. */
  const snapshot = ({ score }: Match) => ({ score: score.slice() });

  /** Restores a match from a snapshot; null if it is damaged or won. Bots have to be set again. */
  function restore(saved: unknown): Match | null {
    const { score } = (saved ?? {}) as { score?: unknown };
    const isGoals = (n: unknown): n is number =>
      Number.isInteger(n) && Number(n) >= 0 && Number(n) < WIN;
    if (!Array.isArray(score) || score.length !== 2 || !score.every(isGoals)) return null;
    return { ...match(), score: [score[0], score[1]] };
  }

  return {
    W,
    H,
    DT,
    RP,
    RM,
    GOAL,
    WIN,
    VMAX,
    match,
    setBot,
    clampMallet,
    crossX,
    step,
    snapshot,
    restore,
  };
}

export type AirHockeyEngine = ReturnType<typeof AirHockeyEngineFactory>;

function distance(a: Point, b: Point): number {
  const dx = a.x - b.x;
  const dy = a.y - b.y;
  return Math.sqrt(dx * dx + dy * dy);
}
