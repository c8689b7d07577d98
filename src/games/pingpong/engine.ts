import { clamp } from "../../core/random";
import { fieldsOf, isWholes } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import { botTarget, plan, skillOf } from "./bot";
import {
  type Ball,
  contactY,
  DT,
  faceY,
  forward,
  H,
  isComingTo,
  type Match,
  type Paddle,
  PH,
  PW,
  PY,
  predictX,
  R,
  V0,
  VMAX,
  W,
} from "./table";

export type RallyEvent = "serve" | "wall" | "hit" | "point0" | "point1" | "win";
/** The x that each human player is moving to, by seat. */
type Targets = readonly (number | null)[] | null;

const WIN = 11;
const HIT_SPEEDUP = 16; // speed that each hit adds
const MAX_ANGLE = 62; // of a return, in degrees
const SERVE_SPREAD = 25; // degrees
const FULL_SWING = 2400; // paddle speed that would tilt a return all the way
const HUMAN_SPEED = 1500; // top speed of a human player's paddle
const SERVE_PAUSE = 0.9; // seconds before a serve
const OUT_DISTANCE = 3 * R; // how far past an end of the table the ball is out

export function PingPongEngineFactory() {
  function match(first?: unknown): Match {
    const S: Match = {
      score: [0, 0],
      first: first ? 1 : 0,
      phase: "serve",
      wait: SERVE_PAUSE,
      winner: -1,
      ball: { x: 0, y: 0, vx: 0, vy: 0, speed: V0 },
      pad: [
        { x: W / 2, vx: 0 },
        { x: W / 2, vx: 0 },
      ],
      hits: 0,
      longest: 0,
      last: -1,
      t: 0,
      bot: [null, null],
    };
    placeServe(S);
    return S;
  }

  /** The seat that serves. It changes after two serves, and after every serve from ten all. */
  function server({ score: [a, b], first }: Match): number {
    const turn = Math.min(a, b) >= WIN - 1 ? a + b : Math.floor((a + b) / 2);
    return (first + turn) % 2;
  }

  function setBot(S: Match, seat: number, level?: string | null): void {
    S.bot[seat] = level ? { level, delay: 0, off: 0 } : null;
  }

  function placeServe(S: Match): void {
    const seat = server(S);
    S.ball = { x: S.pad[seat].x, y: contactY(seat) + 2 * forward(seat), vx: 0, vy: 0, speed: V0 };
    S.phase = S.winner >= 0 ? "done" : "serve";
    S.wait = SERVE_PAUSE;
    S.hits = 0;
    S.last = -1;
  }

  function step(S: Match, input: Targets, random: Random): RallyEvent[] {
    if (S.phase === "done") return [];
    S.t += DT;
    for (let seat = 0; seat < 2; seat++) steer(S, seat, input?.[seat] ?? null);
    if (S.phase === "serve") return serve(S, random) ? ["serve"] : [];

    const events: RallyEvent[] = [];
    const { ball } = S;
    ball.x += ball.vx * DT;
    ball.y += ball.vy * DT;
    if (bounce(ball)) events.push("wall");
    for (let seat = 0; seat < 2; seat++) if (hit(S, seat, random)) events.push("hit");
    if (ball.y < -OUT_DISTANCE) givePoint(S, 0, events);
    else if (ball.y > H + OUT_DISTANCE) givePoint(S, 1, events);
    return events;
  }

  function steer(S: Match, seat: number, target: number | null): void {
    const bot = S.bot[seat];
    if (bot && bot.delay > 0) bot.delay -= DT;
    if (bot) slide(S.pad[seat], botTarget(S, seat, bot), skillOf(bot).speed);
    else slide(S.pad[seat], target, HUMAN_SPEED);
  }

  /** Keeps the ball on the server's paddle until it is served. Returns whether it was just served. */
  function serve(S: Match, random: Random): boolean {
    const seat = server(S);
    S.ball.x = S.pad[seat].x;
    S.wait -= DT;
    if (S.wait > 0 || !(S.bot[seat] || S.go)) return false;
    S.go = false;
    S.phase = "play";
    strike(S, seat, (2 * random() - 1) * SERVE_SPREAD, random);
    return true;
  }

  function hit(S: Match, seat: number, random: Random): boolean {
    const { ball } = S;
    const paddle = S.pad[seat];
    const depth = (contactY(seat) - ball.y) * forward(seat);
    const off = (ball.x - paddle.x) / (PW / 2 + R);
    if (!isComingTo(ball, seat) || depth < 0 || depth > PH + 2 * R || Math.abs(off) > 1) {
      return false;
    }
    ball.speed = Math.min(VMAX, ball.speed + HIT_SPEEDUP);
    ball.y = contactY(seat);
    S.hits++;
    S.longest = Math.max(S.longest, S.hits);
    strike(S, seat, clamp(off + paddle.vx / FULL_SWING, -1, 1) * MAX_ANGLE, random);
    return true;
  }

  /** Sends the ball to the other seat. `degrees` turns it from straight ahead towards larger x. */
  function strike(S: Match, seat: number, degrees: number, random: Random): void {
    const { ball } = S;
    const angle = (degrees * Math.PI) / 180;
    ball.vx = ball.speed * Math.sin(angle);
    ball.vy = ball.speed * Math.cos(angle) * forward(seat);
    S.last = seat;
    plan(S, 1 - seat, random);
  }

  function givePoint(S: Match, seat: number, events: RallyEvent[]): void {
    S.score[seat]++;
    events.push(seat === 0 ? "point0" : "point1");
    if (isDecided(S.score)) {
      S.winner = seat;
      events.push("win");
    }
    placeServe(S);
  }

  /** What is saved of a match. It resumes with the next serve at that score. */
  const snapshot = ({ score, first, longest }: Match) => ({ score: score.slice(), first, longest });

  /** Restores a match from a snapshot; null if it is damaged or won. Bots have to be set again. */
  function restore(saved: unknown): Match | null {
    const { score, first, longest } = fieldsOf(saved) ?? {};
    if (!isWholes(score, 2, 0, 59) || isDecided(score)) return null;
    const S = match(first === 1);
    S.score = [score[0], score[1]];
    S.longest = Math.max(0, Number(longest) | 0);
    placeServe(S);
    return S;
  }

  return {
    W,
    H,
    DT,
    PW,
    PH,
    PY,
    R,
    WIN,
    V0,
    VMAX,
    match,
    step,
    server,
    setBot,
    predictX,
    faceY,
    snapshot,
    restore,
  };
}

const isDecided = ([a, b]: number[]): boolean => Math.max(a, b) >= WIN && Math.abs(a - b) >= 2;

function slide(paddle: Paddle, target: number | null, speed: number): void {
  const from = paddle.x;
  const reach = speed * DT;
  if (target !== null) {
    paddle.x = clamp(clamp(target, PW / 2, W - PW / 2), from - reach, from + reach);
  }
  paddle.vx = (paddle.x - from) / DT;
}

/** Reflects a ball that has gone into a side wall. Returns whether it had. */
function bounce(ball: Ball): boolean {
  const wall = clamp(ball.x, R, W - R);
  if (wall === ball.x) return false;
  ball.vx = Math.sign(wall - ball.x) * Math.abs(ball.vx);
  ball.x = 2 * wall - ball.x;
  return true;
}
