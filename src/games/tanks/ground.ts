import { clamp } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";

// the field; y grows downwards to its bottom at H
export const W = 640;
export const H = 440;

/** The height of every column from 0 to W, in whole units. Nothing overhangs. */
export type Ground = number[];

/** Four waves on a hill in the middle. */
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

/** Gives each column under a circle a new height; `half` is half the circle's chord there. */
function reshape(h: Ground, cx: number, r: number, to: (height: number, half: number) => number) {
  for (let x = Math.max(0, Math.floor(cx - r)); x <= Math.min(W, Math.ceil(cx + r)); x++) {
    h[x] = to(h[x], Math.sqrt(Math.max(0, r * r - (x - cx) * (x - cx))));
  }
}

/** Takes away the earth in a circle; what lay above it falls in. */
export function dig(h: Ground, cx: number, cy: number, r: number): void {
  reshape(h, cx, r, (height, half) => {
    const cut = Math.max(0, Math.min(H, cy + half) - Math.max(H - height, cy - half));
    return Math.max(0, height - Math.round(cut));
  });
}

/** Sets half a disc on the ground, from whatever height it fell. */
export function build(h: Ground, cx: number, _cy: number, r: number): void {
  reshape(h, cx, r, (height, half) => Math.min(H - 60, height + Math.round(half)));
}
