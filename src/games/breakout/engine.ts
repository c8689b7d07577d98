/*
 * Runs a level of Breakout on a `Field` that its functions change in place. `createGame` puts the
 * ball on the paddle, `launch` sends it off, and `advance` turns uneven animation time into fixed
 * steps. Each step moves the paddle first, then the ball through `sweep`, and returns the events
 * for the caller to show. `serialize` and `restore` keep a level's progress but not its flight.
 */
import { clamp } from "../../core/random";
import { fieldsOf, isNumber, isWhole } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import { pickNumbers } from "../../game-kit/rules/numbers";
import {
  BH,
  BW,
  breakableLeft,
  COLS,
  DT,
  type Field,
  type FieldEvent,
  H,
  PH,
  PW,
  PY,
  parseLevel,
  R,
  ROWS,
  TOP,
  W,
} from "./field";
import { MAX_ANGLE, MAX_SPEED, send, sweep, sweepBox } from "./flight";
import { LEVELS } from "./levels";
import { recordClear } from "./progress";

const LIVES = 3;
const SERVE_ANGLE = 0.35; // radians from the vertical
const MAX_FRAME = 0.1; // most seconds played in one animation frame
/**
 * Saving and restoring share this list, so a counter added here is handled by both.
 */
const COUNTS = ["score", "lost", "serves", "hits"] as const;

export function BreakoutEngineFactory() {
  const baseSpeed = (level: number): number => 260 + 10 * level;
  const resting = (x: number) => ({ x, y: PY - R, vx: 0, vy: 0 });
  const stars = (S: Field): number => (S.state === "won" ? S.lives : 0);
  // The remainder matters only if `random` returns exactly 1, which would otherwise point past the
  // last level.
  const dailyLevel = (random: Random): number =>
    Math.floor(random() * LEVELS.length) % LEVELS.length;

  // `rows` and `speed` replace the level's own values, but a lost ball returns to the base speed
  // of `level`, not to the given one.
  function createGame(level: number, options: { rows?: string[]; speed?: number } = {}): Field {
    return {
      level,
      bricks: parseLevel(options.rows ?? LEVELS[level]).bricks,
      ball: resting(W / 2),
      px: W / 2,
      lives: LIVES,
      attached: true,
      speed: options.speed ?? baseSpeed(level),
      state: "play",
      score: 0,
      steps: 0,
      serves: 0,
      lost: 0,
      idle: 0,
      hits: 0,
    };
  }

  // Does nothing and returns false if the ball is already flying or the level is over, so it may
  // be called on any press.
  function launch(S: Field): boolean {
    if (!S.attached || S.state !== "play") return false;
    send(S, S.serves++ % 2 === 0 ? SERVE_ANGLE : -SERVE_ANGLE);
    S.attached = false;
    return true;
  }

  /** Plays one step. `paddleX` is where the player wants the paddle's centre. */
  function step(S: Field, paddleX?: number): FieldEvent[] {
    const events: FieldEvent[] = [];
    if (S.state !== "play") return events;
    S.steps++;
    // NaN has to be kept out, because clamping wouldn't remove it and it would spread from the
    // paddle to the ball.
    if (typeof paddleX === "number" && !Number.isNaN(paddleX)) {
      S.px = clamp(paddleX, PW / 2, W - PW / 2);
    }
    // A resting ball is placed anew after the paddle has moved, so it follows the player until
    // launch.
    if (S.attached) S.ball = resting(S.px);
    else sweep(S, events);
    // The ball is lost once it is wholly below the field. The state is checked again because
    // `sweep` may just have won the level.
    if (S.state === "play" && S.ball.y - R > H) loseBall(S, events);
    return events;
  }

  // Broken bricks and score stay as they are; only the ball and its speed start afresh. The last
  // loss reports "lost" before "over".
  function loseBall(S: Field, events: FieldEvent[]): void {
    S.lives--;
    S.lost++;
    events.push({ type: "lost" });
    if (S.lives > 0) {
      S.attached = true;
      S.ball = resting(S.px);
      S.speed = baseSpeed(S.level);
    } else {
      S.state = "lost";
      events.push({ type: "over" });
    }
  }

  /**
   * Plays all steps that fit into a frame's `seconds` and those carried over from the last frame.
   * Returns the seconds to carry over to the next.
   */
  function advance(
    S: Field,
    carried: number,
    seconds: number,
    input: (S: Field) => number | undefined,
    onEvents?: (events: FieldEvent[]) => void,
  ): number {
    // The limit keeps a long pause from being played back in one go. With 0.005 s carried and a
    // frame of 0.016 s, two steps of 1/120 s are played and about 0.0043 s remain.
    let owed = carried + clamp(seconds, 0, MAX_FRAME);
    for (; owed >= DT && S.state === "play"; owed -= DT) {
      const events = step(S, input(S));
      if (events.length > 0) onEvents?.(events);
    }
    // Time left over when a level ends is dropped, so it can't leak into the next one.
    return S.state === "play" ? owed : 0;
  }

  /** The ball's flight isn't saved, so that nobody loses a ball they didn't see coming. */
  const serialize = (S: Field) => ({
    ...pickNumbers(S, ["level", "lives", ...COUNTS]),
    hp: S.bricks.map(({ hp }) => hp),
  });

  // Rebuilds the level from its rows and lays the saved hits over it. A wrong level, brick count
  // or number of lives gives null, while a bad counter just becomes 0. The ball waits on the
  // paddle at base speed.
  function restore(stored: unknown): Field | null {
    const saved = fieldsOf(stored);
    if (!saved || !isWhole(saved.level, 0, LEVELS.length - 1)) return null;
    const S = createGame(saved.level);
    const { hp, lives } = saved;
    if (!Array.isArray(hp) || hp.length !== S.bricks.length || !isNumber(lives, 1, LIVES)) {
      return null;
    }
    const count = (value: unknown) => (isNumber(value, 0) ? Math.floor(value) : 0);
    S.bricks.forEach((brick, i) => {
      // Steel keeps its own value, and no brick can have more hits left than it started with.
      if (!brick.steel) brick.hp = Math.min(brick.max, count(hp[i]));
    });
    S.lives = count(lives);
    for (const key of COUNTS) S[key] = count(saved[key]);
    // A level with nothing left to break couldn't be won any more, since winning is only noticed
    // when a brick is hit.
    return breakableLeft(S) > 0 ? S : null;
  }

  return {
    W,
    H,
    COLS,
    ROWS,
    BW,
    BH,
    TOP,
    R,
    PW,
    PH,
    PY,
    DT,
    MAX_SPEED,
    MAX_ANGLE,
    LIVES,
    LEVELS,
    parseLevel,
    baseSpeed,
    createGame,
    launch,
    step,
    advance,
    sweepBox,
    breakableLeft,
    stars,
    dailyLevel,
    serialize,
    restore,
    recordClear,
  };
}
