import type { CueLibrary } from "../../cue/cue";
import type { Ball, Run } from "../../cue/records";
import { keepAcross, keepAlong } from "../../game-kit/rules/shots/flicks";
import { D, G0, G1, L, RD, SEGS, teamOf, W } from "./pitch";

const AFTER_GOAL = 210; // steps for which the ball keeps moving into the net

/** A flick in progress. */
export interface Flick extends Run {
  by: number; // the team
  goal: number; // the team that gets the goal, or -1
  goalAt: number; // the step of the goal
  kickoff: boolean;
  quick: boolean; // tried out by the bot; stops at once after a goal
}

/** The part of a match that a flick needs. */
interface Position {
  b: Ball[];
  turn: number;
  kick: boolean;
  winner: number;
}

const isBetweenPosts = ({ x }: Ball) => x > G0 && x < G1;

/** Moves the ball and the discs on the pitch, and detects goals. */
export function makeFlicks(Cue: CueLibrary) {
  const T = Cue.walls({
    segs: SEGS,
    length: L,
    width: W,
    radius: RD,
    ball: 0.88,
    cushion: 0.7,
    cushionSlide: 0.95,
    rollA: 40,
    rollB: 2.4,
    minSpeed: 2.5,
    maxSpeed: 460,
  });

  /** Starts a flick, or returns null if the match is over or it isn't the disc's team's turn. */
  function flick(M: Position, id: number, angle: number, power: number): Flick | null {
    if (M.winner >= 0 || !M.b[id] || teamOf(id) !== M.turn) return null;
    const own = { by: M.turn, goal: -1, goalAt: 0, kickoff: M.kick, quick: false };
    return Object.assign(Cue.start(T, M.b, { angle, power }, id), own);
  }

  /** Advances a flick by one step. Returns whether it is still moving. */
  function step(flick: Flick): boolean {
    const { balls } = flick;
    Cue.tick(flick);
    for (let i = 0; i < balls.length; i++) {
      keepAcross(T, balls[i], 0, W);
      const behind = isBetweenPosts(balls[i]) ? D : 0;
      keepAlong(T, balls[i], -behind, L + behind);
    }

    const ball = balls[0];
    if (flick.goal < 0 && (ball.y < 0 || ball.y > L) && isBetweenPosts(ball)) {
      flick.goal = ball.y < 0 ? 0 : 1;
      flick.goalAt = flick.ticks;
    }
    if (flick.goal >= 0 && (flick.quick || flick.ticks - flick.goalAt >= AFTER_GOAL)) {
      for (const one of balls) Object.assign(one, { vx: 0, vy: 0 } satisfies Partial<Ball>);
      flick.moving = false;
    }
    return flick.moving;
  }

  function run(flick: Flick): Flick {
    while (step(flick));
    return flick;
  }

  return { Cue, T, AFTER_GOAL, flick, step, run };
}

export type Flicks = ReturnType<typeof makeFlicks>;
