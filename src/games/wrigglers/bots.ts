import {
  type Arena,
  drawPlace,
  type Food,
  LEVELS,
  MIN,
  makeSnake,
  R,
  radius,
  rnd,
  type Snake,
  squared,
  wrapAngle,
} from "./arena";
import type { Grids } from "./grids";

const PLACE_TRIES = 30;
/** The headings that `dodge` tries, relative to the aim. */
const PROBES = [0, -0.45, 0.45, -0.9, 0.9, -1.4, 1.4, -2, 2];

/** Makes a new bot, away from the other heads if it finds such a place. */
export function spawnBot(S: Arena): Snake {
  const isCrowded = ([x, y]: number[]) =>
    S.snakes.some(
      ({ alive, bot, pts }) => alive && squared(pts[0] - x, pts[1] - y) < (bot ? 220 : 520) ** 2,
    );
  let place = drawPlace(S, R - 250);
  for (let tries = 1; tries < PLACE_TRIES && isCrowded(place); tries++) {
    place = drawPlace(S, R - 250);
  }
  const len = MIN + rnd(S) * (LEVELS[S.level].startMax - MIN);
  return makeSnake(S, ...place, 2 * Math.PI * rnd(S) - Math.PI, len, true);
}

/**
 * Decides where a bot steers until it thinks again. The order matters: prey overrides food, and the
 * wall and other dangers override both.
 */
export function think(S: Arena, grids: Grids, index: number): void {
  const bot = S.snakes[index];
  const { sense, hunt, look, react } = LEVELS[S.level];
  bot.ctl.boost = false;
  bot.wander = wrapAngle(bot.wander + (rnd(S) - 0.5) * 0.9);
  const food = bestFood(S, grids, bot, sense);
  if (food) bot.wander = Math.atan2(food.y - bot.pts[1], food.x - bot.pts[0]);
  bot.ctl.aim = bot.wander;
  if (hunt) cutOff(S, bot);
  avoidWall(bot, look);
  if (rnd(S) < react) dodge(grids, bot, index, look);
}

function bestFood(S: Arena, grids: Grids, { pts, ang }: Snake, sense: number): Food | null {
  const count = grids.food.gather(pts[0], pts[1], sense);
  const aheadX = Math.cos(ang);
  const aheadY = Math.sin(ang);
  let best: Food | null = null;
  let most = 0;
  for (let i = 0; i < count; i++) {
    const food = S.food[grids.food.near[i]];
    const dx = food.x - pts[0];
    const dy = food.y - pts[1];
    const distance = Math.sqrt(squared(dx, dy));
    const worth = (food.v * (dx * aheadX + dy * aheadY < 0 ? 0.4 : 1)) / (distance + 30);
    if (distance > sense || worth <= most) continue;
    best = food;
    most = worth;
  }
  return best;
}

/** Aims at a point ahead of the player's head. */
function cutOff(S: Arena, { pts, len, ctl }: Snake): void {
  const prey = S.snakes[0];
  const dx = prey.pts[0] - pts[0];
  const dy = prey.pts[1] - pts[1];
  const distance = Math.sqrt(squared(dx, dy));
  if (!prey.alive || len <= 18 || distance >= 420) return;
  const lead = 50 + 0.45 * distance;
  ctl.aim = Math.atan2(dy + lead * Math.sin(prey.ang), dx + lead * Math.cos(prey.ang));
  ctl.boost = distance < 260 && len > 30 && rnd(S) < 0.5;
}

function avoidWall({ pts, ctl }: Snake, look: number): void {
  if (squared(pts[0], pts[1]) <= (R - 140 - look) ** 2) return;
  const inward = Math.atan2(-pts[1], -pts[0]);
  const off = wrapAngle(ctl.aim - inward);
  if (Math.abs(off) > 1.2) ctl.aim = wrapAngle(inward + Math.sign(off));
}

const danger = (grids: Grids, x: number, y: number, r: number, self: number): boolean =>
  squared(x, y) > (R - r - 24) ** 2 || grids.bodyNear(x, y, r + 6, self);

/** Takes the first heading that is clear at three points, or else the one that is clear farthest. */
function dodge(grids: Grids, { pts, len, ctl }: Snake, self: number, look: number): void {
  const r = radius(len);
  const third = (look + 2 * r) / 3;
  const wanted = ctl.aim;
  let farthest = -1;
  for (const offset of PROBES) {
    const heading = wrapAngle(wanted + offset);
    const dx = third * Math.cos(heading);
    const dy = third * Math.sin(heading);
    let probe = 1;
    while (probe <= 3 && !danger(grids, pts[0] + probe * dx, pts[1] + probe * dy, r, self)) probe++;
    if (probe <= farthest) continue;
    farthest = probe;
    ctl.aim = heading;
    if (probe > 3) return;
  }
  ctl.boost = false;
}
