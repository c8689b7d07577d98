import { clamp } from "../../core/random";
import { gauss, type Random } from "../../game-kit/rules/draws";
import { readLevel } from "../../game-kit/rules/levels";
import { HEAD, PINS, type Throw } from "./lane";
import { crossing } from "./physics";

const NOISE = {
  easy: { angle: 0.02, speed: 1 },
  medium: { angle: 0.009, speed: 0.5 },
  hard: { angle: 0.0045, speed: 0.3 },
};

/** Returns the angle at which a ball from `x` on the foul line reaches `toX`, `toY`. */
export function aimAngle(
  x: number,
  toX: number,
  toY: number,
  speed: number,
  spin: number,
  hook = 1,
): number {
  let low = -0.08;
  let high = 0.08;
  for (let i = 0; i < 40; i++) {
    const angle = (low + high) / 2;
    if (crossing({ x, angle, speed, spin }, toY, hook) < toX) low = angle;
    else high = angle;
  }
  return (low + high) / 2;
}

/** Plans a hook into the pocket of a full rack, or else a straight ball at the front pins. */
function plan(standing: boolean[]) {
  const left = PINS.filter((_, i) => standing[i]);
  if (left.length === 10) return { x: 0.3, toX: 0.075, toY: HEAD, speed: 7.5, spin: 0.5 };
  const toY = Math.min(...left.map(([, y]) => y));
  const front = left.filter(([, y]) => y < toY + 0.3);
  const toX = front.reduce((sum, [x]) => sum + x, 0) / front.length;
  return { x: clamp(-0.8 * toX, -0.32, 0.32), toX, toY, speed: 8, spin: 0 };
}

export function think(standing: boolean[], level: string, random: Random, hook = 1): Throw {
  const { x, toX, toY, speed, spin } = plan(standing);
  const noise = NOISE[readLevel(level)];
  const angle = aimAngle(x, toX, toY, speed, spin, hook) + gauss(random) * noise.angle;
  return { x, angle, speed: speed + gauss(random) * noise.speed, spin };
}
