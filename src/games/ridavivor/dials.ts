import { clamp } from "../../core/random";

export const SPEED_UNITS = ["kmh", "mph", "off"] as const;
export type SpeedUnit = (typeof SPEED_UNITS)[number];

/** One metre per second in each unit. */
const RATES = { kmh: 3.6, mph: 3600 / 1609.344 };

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Where the dials and pedals are on a surface of this size, in its pixels. */
export function hudLayout(w: number, h: number) {
  const u = Math.max(0.8, Math.min(1.4, w / 420, h / 260));
  const m = 12 * u;
  const gauge = 12 * u;
  const dial = 60 * u;
  const pedal = { w: 46 * u, h: 62 * u };
  return {
    u,
    tank: { x: m, y: m, w: 136 * u, h: gauge },
    buy: { x: m, y: m + gauge + 10 * u, w: 136 * u, h: 34 * u },
    coins: { x: w - m - 90 * u, y: m - 4 * u, w: 90 * u, h: gauge + 8 * u },
    dial: { x: w - m - dial, y: m + gauge + 14 * u, w: dial, h: dial },
    brake: { x: m, y: h - pedal.h - m, ...pedal },
    gas: { x: w - m - pedal.w, y: h - pedal.h - m, ...pedal },
  };
}

export type HudLayout = ReturnType<typeof hudLayout>;

/** The speed that the dial shows; null for an unknown unit. */
export function speedOf(vx: unknown, unit: unknown): number | null {
  if (unit !== "kmh" && unit !== "mph") return null;
  return Math.round(Math.abs(Number(vx) || 0) * RATES[unit]);
}

/** How far a speed is along the dial's scale, 0 to 1. */
export const dialFrac = (speed: unknown, unit: unknown): number =>
  clamp((Number(speed) || 0) / (unit === "mph" ? 50 : 80), 0, 1);
