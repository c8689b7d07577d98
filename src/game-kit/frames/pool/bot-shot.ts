import { Tavrin } from "../../../core/tavrin";
import type { Ball, Point, Shot } from "../../../cue/records";
import type { PlannedShot, Planner } from "../../rules/shots/pool-planner";
import type { CueState } from "./pool-parts";

const MIN_THINK_MS = 500;
const SWING_MS = 700;
const TURN_SHARE = 0.7; // fraction of the swing that turns the cue; the rest draws it back

export interface BotShotOptions {
  planner: Planner;
  triesPerFrame: number;
  cue: CueState;
  ball: Ball; // the cue ball
  place(spot: Point): void;
}

/** A turn of the bot, frame by frame: it thinks, moves the cue ball in hand, and swings its cue. */
export function makeBotShot({ planner, triesPerFrame, cue, ball, place }: BotShotOptions) {
  const askedAt = performance.now();
  let shown = ball;
  let swing: { shot: PlannedShot; from: number; by: number; at: number } | null = null;

  function think(now: number): void {
    const shot = planner.step(triesPerFrame) && now - askedAt >= MIN_THINK_MS && planner.result();
    if (!shot) return;
    const turn = shot.angle - cue.aimA;
    swing = { shot, from: cue.aimA, by: Math.atan2(Math.sin(turn), Math.cos(turn)), at: now };
  }

  return {
    isAiming: () => swing !== null,
    /** Returns the balls as they are shown: the cue ball in hand glides to its place. */
    show: (balls: Ball[]): Ball[] => balls.map((one) => (one === ball ? shown : one)),
    /** Does one frame's work. Returns the shot when it is time to play it. */
    advance(now: number): Shot | null {
      if (!swing) think(now);
      if (!swing) return null;
      if (Tavrin.ui.dialogOpen()) swing.at = now; // the player would miss the shot
      const { shot, from, by, at } = swing;
      const to = shot.place;
      const progress = Math.min(1, (now - at) / SWING_MS);
      const turned = Math.min(1, progress / TURN_SHARE);
      const eased = turned * (2 - turned);
      if (to) {
        const x = ball.x + (to.x - ball.x) * eased;
        const y = ball.y + (to.y - ball.y) * eased;
        shown = { ...ball, x, y };
      }
      cue.aimA = from + by * eased;
      cue.power = (shot.power * Math.max(0, progress - TURN_SHARE)) / (1 - TURN_SHARE);
      if (progress < 1) return null;
      if (to) place(to);
      return { angle: shot.angle, power: shot.power };
    },
  };
}

export type BotShot = ReturnType<typeof makeBotShot>;
