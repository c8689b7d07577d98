/*
 * Simulates and draws a crash. Each burst keeps its own age and pieces in a closure: `move`
 * advances them and tells the caller when to stop, while `draw` only reads them. The randomness is
 * for looks alone and doesn't touch the flight.
 */
import { fillOval, type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { G, type Ship } from "./flight";
import { height } from "./ground";
import type { Palette } from "./palette";

const PIECES = 64;
const FIREBALL_SECONDS = 1.3;
const COLORS = ["flame", "flameIn", "foil", "bit", "body"] as const;

/** The fireball of a crash and the pieces that fly off, drawn in metres. */
export function makeBurst({ L, x, y, hit }: Ship) {
  let age = 0;
  // Angles from 0 to π send every piece upwards or sideways, never into the ground. Some of the
  // ship's sideways speed at impact carries over.
  const bits = Array.from({ length: PIECES }, () => {
    const angle = Math.PI * Math.random();
    const speed = 2 + 9 * Math.random();
    return {
      x,
      y: y + 0.4,
      vx: speed * Math.cos(angle) + 0.3 * (hit?.vx ?? 0),
      vy: speed * Math.sin(angle),
      life: 0.7 + 0.8 * Math.random(),
      color: COLORS[Math.floor(COLORS.length * Math.random())],
      size: 0.5 + 1.1 * Math.random(),
    };
  });

  /** Moves everything on. Returns whether anything is left to be seen. */
  function move(seconds: number): boolean {
    age += seconds;
    for (const bit of bits) {
      bit.vy -= 2 * G * seconds;
      bit.x += bit.vx * seconds;
      bit.y += bit.vy * seconds;
      // A piece that has sunk below the ground is put back on it and bounces with 30% of its
      // speed: falling at 5 m/s, it rises at 1.5.
      const ground = height(L, bit.x);
      if (bit.y >= ground) continue;
      bit.y = ground;
      bit.vy *= -0.3;
      bit.vx *= 0.6;
    }
    return age < FIREBALL_SECONDS || bits.some(({ life }) => life > age);
  }

  /** `pixel` is the size of a page's pixel, in metres. */
  function draw(pen: Pen, colors: Palette, pixel: number): void {
    for (const bit of bits) {
      if (bit.life <= age) continue;
      const half = Math.max(1.5 * pixel, 0.14 * bit.size);
      // Fades over the last half second: with 0.25 s left, the opacity is 0.5.
      pen.globalAlpha = Math.min(1, 2 * (bit.life - age));
      pen.fillStyle = colors[bit.color];
      pen.fillRect(bit.x - half, bit.y - half, 2 * half, 2 * half);
    }
    const swell = Math.min(1, age / 0.45);
    const spent = Math.min(1, age / 0.9);
    pen.globalAlpha = 0.85 * (1 - spent);
    fillOval(pen, colors.flame, x, y, 0.8 + 3.4 * swell);
    pen.globalAlpha = 1 - spent;
    fillOval(pen, colors.flameIn, x, y, 0.4 + 2 * swell);
    pen.globalAlpha = 0.8 * (1 - spent);
    strokeRing(pen, colors.text, Math.max(2 * pixel, 0.25), x, y, 1 + 8 * spent);
    pen.globalAlpha = 1;
  }

  return { move, draw };
}

export type Burst = ReturnType<typeof makeBurst>;
