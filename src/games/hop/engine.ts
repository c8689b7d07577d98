import { clamp } from "../../core/random";
import { countingDraws } from "../../game-kit/rules/draws";
import { pickNumbers, readNumbers } from "../../game-kit/rules/numbers";
import { wrap } from "../../game-kit/rules/wrap";
import { botSteer } from "./bot";
import type { Climb, Platform } from "./course";
import {
  cameraAt,
  GRAV,
  gapRange,
  grow,
  JUMP,
  KINDS,
  PW,
  platform,
  REACH,
  RUN,
  shortWay,
  VIEW,
  W,
} from "./course";

export type HopEvent = "crumble" | "jump" | "spring" | "summit" | "fall";

const DT = 1 / 60;
const R = 14; // Hop's radius
const PH = 12; // a platform's thickness
const SPRING = 1.6; // factor on a plain jump's speed
const ACCEL = 2400; // sideways, in units per second squared
const LOST = 40; // the climb is over this far below the view

const KEEP = [
  "x",
  "y",
  "vx",
  "vy",
  "cam",
  "best",
  "t",
  "top",
  "summit",
  "face",
  "landed",
  "floor",
  "draws",
] as const;

export function HopEngineFactory() {
  /** Starts with the first jump under way. Without a summit the climb is endless. */
  function newGame(random: () => number, summit = 0): Climb {
    const ground = platform("base", W / 2, 0, W);
    const S: Climb = {
      x: W / 2,
      y: PH,
      vx: 0,
      vy: JUMP,
      cam: 0,
      best: 0,
      over: false,
      won: false,
      t: 0,
      plats: [ground],
      top: 0,
      summit,
      squash: 0,
      face: 1,
      landed: 0,
      floor: 0,
      floorPlat: ground,
      draws: 0,
      rnd: random,
    };
    S.rnd = countingDraws(S, random);
    grow(S, 2 * VIEW);
    return S;
  }

  /** Plays one step and returns what happened. `steer` goes from -1 (full left) to 1. */
  function step(S: Climb, steer = 0): HopEvent[] {
    if (S.over || S.won) return [];
    const before = S.y;
    S.t += DT;
    fly(S, steer);
    for (const moving of S.plats) slide(moving);

    const met = S.vy < 0 ? S.plats.find((one) => catches(one, S, before)) : undefined;
    const events = met ? land(S, met) : [];
    S.best = Math.max(S.best, S.y);
    S.cam = cameraAt(S, S.y);
    if (S.y < S.cam - LOST) {
      S.over = true;
      events.push("fall");
    }
    if (!S.won) {
      grow(S, S.cam + 2 * VIEW);
      if (S.plats.length > 80) S.plats = S.plats.filter(({ y }) => y > S.cam - 60);
    }
    return events;
  }

  function fly(S: Climb, steer: number): void {
    S.vx += clamp(clamp(steer, -1, 1) * RUN - S.vx, -ACCEL * DT, ACCEL * DT);
    if (Math.abs(S.vx) > 5) S.face = Math.sign(S.vx);
    S.vy -= GRAV * DT;
    S.x = wrap(S.x + S.vx * DT, W);
    S.y += S.vy * DT;
    straighten(S, DT);
  }

  /** Returns whether Hop is still flattened by its last landing. */
  function straighten(S: Climb, seconds: number): boolean {
    S.squash = Math.max(0, S.squash - 5 * seconds);
    return S.squash > 0;
  }

  function slide(moving: Platform): void {
    if (!moving.vx) return;
    const free = moving.x + moving.vx * DT;
    moving.x = clamp(free, moving.w / 2, W - moving.w / 2);
    if (moving.x !== free) moving.vx = -moving.vx;
  }

  /** Whether Hop's feet have come down through a platform's top since they were at height `before`. */
  const catches = ({ x, y, w, broken }: Platform, S: Climb, before: number): boolean =>
    !broken && before >= y && y >= S.y && Math.abs(shortWay(x - S.x)) <= w / 2 + 0.6 * R;

  function land(S: Climb, met: Platform): HopEvent[] {
    met.broken = met.kind === "crumble";
    S.y = met.y;
    S.vy = met.kind === "spring" ? JUMP * SPRING : JUMP;
    S.squash = 1;
    S.landed++;
    S.floor = met.y;
    S.floorPlat = met.broken ? null : met;
    S.won = met.kind === "summit";
    if (met.broken) return ["crumble", "jump"];
    if (S.won) return ["jump", "summit"];
    return [met.kind === "spring" ? "spring" : "jump"];
  }

  const snapshot = (S: Climb) => ({
    plats: S.plats.map((one) => ({ ...one })),
    ...pickNumbers(S, KEEP),
  });

  /** `random` is a fresh generator with the climb's seed, so the course continues as it would have. */
  function restore(saved: unknown, random: () => number): Climb | null {
    const numbers = readNumbers(saved, KEEP);
    if (!numbers) return null;
    const { plats: stored } = saved as Record<string, unknown>;
    const { x, y, vy, cam, top, floor, draws } = numbers;
    if (!Array.isArray(stored) || stored.length === 0) return null;
    if (x < 0 || x > W || y < cam - LOST || draws < 0 || draws > 1_000_000) return null;
    // with impossible heights or speeds, the next step would go on laying platforms for ever
    if (top < y || Math.abs(top) > 1e9 || vy > JUMP * SPRING) return null;

    const plats = stored.map(readPlatform);
    const floorPlat = plats.filter((one) => Math.abs(one.y - floor) <= 1e-6).pop() ?? null;
    const S = { ...numbers, plats, floorPlat, over: false, won: false, squash: 0 };
    return Object.assign(S, { rnd: countingDraws(S, random) });
  }

  /** A platform with missing numbers gets NaN instead, and never catches Hop. */
  function readPlatform(stored: unknown): Platform {
    const { x, y, w, kind, vx, broken } = (stored ?? {}) as Record<string, unknown>;
    const known = KINDS.find((one) => one === kind) ?? "normal";
    const rebuilt = platform(known, Number(x), Number(y), Number(w));
    return { ...rebuilt, vx: Number(vx) || 0, broken: Boolean(broken) };
  }

  const metres = (height: number): number => Math.max(0, Math.floor(height / 10));

  return {
    W,
    VIEW,
    R,
    PW,
    PH,
    REACH,
    DT,
    newGame,
    grow,
    step,
    straighten,
    snapshot,
    restore,
    metres,
    gapRange,
    botSteer,
  };
}

export type HopEngine = ReturnType<typeof HopEngineFactory>;
