import { clamp } from "../../core/random";
import type { Body, Bot, Match, Point } from "./rink";
import { DT, GOAL, H, home, RM, RP, TOUCH, W } from "./rink";

interface Skill {
  speed: number; // of its mallet, units per second
  err: number; // largest aiming error in defence, units; half as much again in attack
  react: number; // seconds between looks at the rink
  predict: boolean; // defends where the puck will arrive, not where it is now
  strike: number; // probability of attacking a slow puck
  corner: number; // probability that an attack aims for the corner away from the other mallet
}

const EASY = { speed: 330, err: 34, react: 0.32, predict: false, strike: 0.6, corner: 0 };
const MEDIUM = { speed: 440, err: 28, react: 0.24, predict: true, strike: 0.85, corner: 0.5 };
const HARD = { speed: 600, err: 16, react: 0.12, predict: true, strike: 1, corner: 0.9 };

const SKILLS = new Map<string, Skill>([
  ["easy", EASY],
  ["medium", MEDIUM],
  ["hard", HARD],
]);

export const skillOf = ({ level }: Bot): Skill => SKILLS.get(level) ?? MEDIUM;

const GUARD_Y = H - 74; // the line it defends on
const MAX_ATTACK_SPEED = 260; // units per second; a puck approaching faster is blocked, not attacked

export const makeBot = (seat: number, level: string): Bot => {
  const { x, y } = home(seat);
  return { level, timer: 0, tx: x, ty: y, err: 0 };
};

/**
 * Converts a y to the seat's own view, or back: every bot thinks with its own goal at the bottom.
 * Left and right aren't mirrored.
 */
export const asSeen = (seat: number, y: number): number => (seat === 0 ? y : H - y);

const bodyAsSeen = (seat: number, { x, y, vx, vy }: Body): Body =>
  seat === 0 ? { x, y, vx, vy } : { x, y: H - y, vx, vy: -vy };

/**
 * Advances a bot by one step. When its timer runs out, it looks at the rink and picks a new target.
 * The order of the draws must not change: the aiming error, whether to attack, whether to aim for a
 * corner.
 */
export function think(match: Match, seat: number, bot: Bot, random: () => number): void {
  bot.timer -= DT;
  if (bot.timer > 0) return;
  const skill = skillOf(bot);
  bot.timer = skill.react;
  bot.err = (2 * random() - 1) * skill.err;

  const puck = bodyAsSeen(seat, match.puck);
  const canStrike = puck.y > H / 2 - RP && puck.vy <= MAX_ATTACK_SPEED;
  if (canStrike && random() < skill.strike) {
    const aimsForCorner = skill.corner > 0 && random() < skill.corner;
    const rival = match.mal[1 - seat];
    const side = rival.x > W / 2 ? -1 : 1;
    const corner = aimsForCorner ? side * (GOAL / 2 - RP - 6) : 0;
    attack(bot, puck, bodyAsSeen(seat, match.mal[seat]), W / 2 + corner + 1.5 * bot.err);
  } else {
    const x = (skill.predict ? crossX(puck, GUARD_Y) : null) ?? puck.x;
    const post = GOAL / 2 + 6;
    bot.tx = clamp(x + bot.err, W / 2 - post, W / 2 + post);
    bot.ty = GUARD_Y;
  }
}

/** Moves behind the puck, then drives through it towards `aimX` on the far goal line. */
function attack(bot: Bot, puck: Point, mallet: Point, aimX: number): void {
  const dx = aimX - puck.x;
  const dy = -40 - puck.y; // slightly behind the goal line
  const length = Math.sqrt(dx * dx + dy * dy) || 1;
  const ux = dx / length;
  const uy = dy / length;
  const fromX = puck.x - (TOUCH + 4) * ux;
  const fromY = puck.y - (TOUCH + 4) * uy;

  const isThere = Math.sqrt((mallet.x - fromX) ** 2 + (mallet.y - fromY) ** 2) < 18;
  const isBehind = mallet.y > puck.y + 8 && Math.abs(mallet.x - puck.x) < RM;
  if (isThere || isBehind) {
    bot.tx = puck.x + TOUCH * ux;
    bot.ty = puck.y + TOUCH * uy;
  } else if (mallet.y < puck.y) {
    // go round the puck, so as not to hit it towards the bot's own goal
    bot.tx = puck.x + (mallet.x < puck.x ? -1 : 1) * (TOUCH + 16);
    bot.ty = puck.y + RM + 10;
  } else {
    bot.tx = fromX;
    bot.ty = fromY;
  }
}

/**
 * Returns the x where a body will cross the line y = `lineY`, including bounces off the sides; null
 * if it moves away from the line or parallel to it.
 */
export function crossX({ x, y, vx, vy }: Body, lineY: number): number | null {
  const time = (lineY - y) / vy;
  if (vy === 0 || time < 0) return null;
  // the boards act as mirrors: unfolded, the path is straight and repeats every two widths
  const span = W - 2 * RP;
  const path = (x + vx * time - RP) % (2 * span);
  const unfolded = path < 0 ? path + 2 * span : path;
  return RP + (unfolded <= span ? unfolded : 2 * span - unfolded);
}
