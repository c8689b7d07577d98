import { clamp } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";

// size of the field; y is 0 at the top and H at the bottom
export const W = 640;
export const H = 440;

/** The height of every column from 0 to W, in whole units. There are no overhangs. */
export type Ground = number[];

/** Makes a hill in the middle, overlaid with four waves. */
export function terrain(random: Random): Ground {
  const waves = [1, 2, 3, 4].map((k) => ({
    size: 18 + (random() * 42) / k,
    pace: (k * (0.6 + random() * 0.9) * 2 * Math.PI) / W,
    phase: random() * 2 * Math.PI,
  }));
  const base = 120 + random() * 60;
  const hill = random() * 90;
  return Array.from({ length: W + 1 }, (_, x) => {
    let height = base + hill * Math.sin((Math.PI * x) / W);
    for (const { size, pace, phase } of waves) height += size * Math.sin(pace * x + phase);
    return clamp(Math.round(height), 40, H - 120);
  });
}

export const heightAt = (h: Ground, x: number): number => h[clamp(Math.round(x), 0, W)];

export const groundY = (h: Ground, x: number): number => H - heightAt(h, x);

/** Sets the height of each column that a circle covers. `half` is half the circle's height there. */
function reshape(h: Ground, cx: number, r: number, to: (height: number, half: number) => number) {
  for (let x = Math.max(0, Math.floor(cx - r)); x <= Math.min(W, Math.ceil(cx + r)); x++) {
    h[x] = to(h[x], Math.sqrt(Math.max(0, r * r - (x - cx) * (x - cx))));
  }
}

/** Removes the earth in a circle. The earth above falls in. */
export function dig(h: Ground, cx: number, cy: number, r: number): void {
  reshape(h, cx, r, (height, half) => {
    const cut = Math.max(0, Math.min(H, cy + half) - Math.max(H - height, cy - half));
    return Math.max(0, height - Math.round(cut));
  });
}

/** Adds half a disc of earth on top of the ground. The height of the impact makes no difference. */
export function build(h: Ground, cx: number, _cy: number, r: number): void {
  reshape(h, cx, r, (height, half) => Math.min(H - 60, height + Math.round(half)));
}
