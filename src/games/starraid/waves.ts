/*
 * Starts and ends the waves of a raid by changing the raid state in place and adding events for
 * the caller. `startWave` raises the wave number, picks a formation or the boss, and resets shots
 * and timers; `endWave` pays for a clean wave and begins the pause. Random choices go through
 * `drawFrom`, so their order matters.
 */
import { clamp } from "../../core/random";
import { drawFrom } from "../../game-kit/rules/draws";
import { bossHp, knobs } from "./difficulty";
import { bossWave, placesOf, TEMPLATES, WEIGHT } from "./formations";
import { KIND, type Place, type Raid, type RaidEvent, type Raider, slot, W, WAVES } from "./raid";

const GAP = 2.2; // seconds after a wave
const LAST_GAP = 1.2; // seconds after the last wave

/** Picks an unused formation: one of the three whose weight is closest to a random one near `weight`. */
function pick(S: Raid, weight: number): number {
  // Moves the wish by up to 1.5 either way, so a weight of 6 looks for 4.5 to 7.5.
  const wanted = weight + (drawFrom(S) - 0.5) * 3;
  const distance = (index: number) => Math.abs(WEIGHT[index] - wanted);
  const fresh = WEIGHT.map((_, index) => index).filter((index) => !S.used.includes(index));
  // Equal distances fall back to the index, which keeps the order fully defined.
  fresh.sort((a, b) => distance(a) - distance(b) || a - b);
  const picked = fresh[Math.floor(drawFrom(S) * Math.min(3, fresh.length))];
  S.used.push(picked);
  return picked;
}

/** Rows fly in one after another, inner columns first, each raider from its own side. */
function raiderAt(S: Raid, place: Place, index: number): Raider {
  // Columns up to 3 come from the left, columns from 4 on from the right.
  const side = place.c < 3.5 ? -1 : 1;
  const hp = place.k === "k" ? bossHp(S.stage) : KIND[place.k].hp;
  return {
    id: S.wave * 100 + index,
    ...place,
    hp,
    hpMax: hp,
    st: "wait",
    side,
    d: 0.2 + Math.floor(place.r) * 0.55 + Math.abs(place.c - 3.5) * 0.07,
    x: clamp(slot(S, place).x + side * 160, -40, W + 40),
    y: -30,
    vx: 0,
    vy: 0,
    dt: 0,
    sh: 0,
    shootY: 0,
    fl: 0,
  };
}

export function startWave(S: Raid, events: RaidEvent[]): void {
  // The number goes up first, so the difficulty, the raider ids and the event all use the new
  // wave.
  const { weight, diveGap, fireGap } = knobs(S.stage, ++S.wave);
  const places = S.wave < WAVES ? placesOf(TEMPLATES[pick(S, weight)]) : bossWave(S.stage);
  S.foes = places.map((place, index) => raiderAt(S, place, index));
  Object.assign(S, {
    phase: "play",
    pb: [],
    eb: [],
    lost: false,
    bonus: 0,
    diveT: diveGap + 1.6,
    fireT: fireGap + 1.2,
    bossT: 2,
    bossN: 0,
    burst: 0,
  } satisfies Partial<Raid>);
  events.push({ e: "wave", n: S.wave });
}

export function endWave(S: Raid, events: RaidEvent[]): void {
  if (!S.lost) {
    // Stage 3, wave 2 gives 50 * 5 = 250.
    S.bonus = 50 * (S.stage + S.wave);
    S.score += S.bonus;
    S.clean++;
    S.top = Math.max(S.top, ++S.streak);
    events.push({ e: "clean", n: S.bonus });
  }
  events.push({ e: "cleared", n: S.wave });
  const timer = S.wave < WAVES ? GAP : LAST_GAP;
  Object.assign(S, { phase: "gap", timer, pb: [], eb: [], burst: 0 } satisfies Partial<Raid>);
}
