import type { Kit } from "./kit";

export const W = 360;
export const H = 640;
export const DT = 1 / 60;
export const PY = H - 72; // y of the ship
export const PR = 10; // the radius within which the ship is hit
export const EDGE = 18; // the ship's least distance from the walls
export const STAGES = 9;
export const WAVES = 5;
export const DAILY_STAGE = 5;

/** Scout, winged raider, armoured raider, flagship. In play, a flagship's values vary by stage. */
export const KIND = {
  s: { hp: 1, pts: 10, r: 12 },
  w: { hp: 1, pts: 20, r: 13 },
  b: { hp: 2, pts: 40, r: 14 },
  k: { hp: 14, pts: 400, r: 28, boss: true },
};
export type Kind = keyof typeof KIND;

/** Weapon, rapid fire, shield, ship, and points in place of an upgrade that is already full. */
export const DROPS = { W: 1, R: 1, S: 1, L: 1, P: 1 };
export type DropKind = keyof typeof DROPS;
export const DROP_POINTS = 250;

export const RAIDER_STATES = ["wait", "enter", "form", "dive", "back"] as const;

export interface Spot {
  x: number;
  y: number;
}

/** A raider's kind, column and row in its formation. */
export interface Place {
  k: Kind;
  c: number;
  r: number;
}

export interface Raider extends Place, Spot {
  id: number;
  hp: number;
  hpMax: number;
  st: (typeof RAIDER_STATES)[number];
  d: number; // seconds until it flies in
  vx: number; // velocity in a dive
  vy: number;
  side: number; // -1 or 1: the side it came in from, then the side its dive swerves to
  dt: number; // seconds since its dive began
  sh: number; // shots left in this dive
  shootY: number; // it fires the next shot below this y
  fl: number; // seconds left of the flash after a hit
}

/** One stage in play. Times are in seconds. */
export interface Raid {
  v: 2;
  seed: number;
  rs: number; // the generator's state
  stage: number; // from 1
  daily: boolean;
  kit: Kit; // the ship at the start
  up: Omit<Kit, "lives">; // its current upgrades
  t: number;
  wave: number; // current or just cleared; 0 before the first
  phase: "gap" | "play" | "over";
  timer: number; // time left in the gap between two waves
  lives: number;
  score: number;
  kills: number;
  shots: number;
  hits: number;
  picks: number;
  clean: number; // waves without a lost ship
  streak: number; // the current run of such waves
  top: number; // the longest streak
  lost: boolean; // whether a ship was lost in this wave
  bonus: number; // points for the wave just cleared
  won: boolean;
  over: boolean;
  /** The ship. Time left: `cd` to reload, `dead` until the next ship, `inv` invulnerable. */
  p: { x: number; cd: number; dead: number; inv: number };
  pb: (Spot & { vx: number; g: number })[]; // own shots; `g` is the number of the volley
  eb: (Spot & { vx: number; vy: number })[]; // enemy shots
  foes: Raider[];
  drops: (Spot & { k: DropKind })[];
  used: number[]; // indices of the formations met so far
  vol: number; // number of the last volley
  diveT: number; // until the next dive
  fireT: number; // until the formation fires
  bossT: number; // until the flagship attacks
  bossN: number; // its attacks so far
  burst: number; // shots left in its sweep
  burstT: number; // until the next shot of the sweep
  burstA: number; // that shot's angle from straight down
  burstD: number; // angle from one shot to the next
}

export interface Input {
  x: number | null; // where the ship should go
  dir: number; // from the keys, -1 to 1; unless 0, it overrides `x`
  fire: boolean;
}

export type RaidEvent =
  | { e: "wave" | "win" | "clean" | "cleared"; n: number }
  | { e: "shot" | "over" | "eshot" }
  | { e: "dive"; k: Kind }
  | ({ e: "pick" | "drop"; k: DropKind } & Spot)
  | ({ e: "hit"; k: Kind } & Spot)
  | ({ e: "kill"; k: Kind; pts: number } & Spot)
  | ({ e: "shield" | "die" } & Spot);

/** A raider's current place in the swaying formation. */
export const slot = (S: Raid, { c, r }: Place): Spot => ({
  x: W / 2 + (c - 3.5) * 36 + 24 * Math.sin(0.85 * S.t),
  y: 84 + r * 34,
});

export const cleared = ({ won, wave, phase }: Raid): number =>
  won ? WAVES : Math.max(0, phase === "gap" ? wave : wave - 1);
