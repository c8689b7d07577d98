import { Tavrin } from "../../core/tavrin";
import { type Fields, isNumber } from "../../game-kit/rules/checks";
import { drawSeed, type Random } from "../../game-kit/rules/draws";
import type { LanderEngine } from "./engine";
import type { Grade, Ship } from "./flight";

/** A run: pad after pad, until a crash or a daily's last landing. */
export interface Mission {
  S: Ship;
  n: number; // number of the current pad, from 1
  score: number;
  landings: number;
  seeds: number[] | null; // for each pad of a daily; null otherwise
  grade: Grade | null; // null until the ship has landed
  rest: number; // seconds that the ship has been on the pad
}

const MIN_SAVED_SECONDS = 0.5; // a first flight of fewer seconds isn't saved

export function makeMissions(engine: LanderEngine, isDaily: boolean) {
  const { DAILY } = engine;
  const drawSeeds = (random: Random) => (isDaily ? DAILY.map(() => drawSeed(random)) : null);

  const placeOf = (seeds: number[] | null, n: number): [seed: number, level: number] =>
    seeds ? [seeds[n - 1], DAILY[n - 1]] : [drawSeed(), n];

  const levelOf = (seeds: number[] | null, n: number) => engine.newLevel(...placeOf(seeds, n));

  function create(random: Random): Mission {
    const seeds = drawSeeds(random);
    const place = placeOf(seeds, 1);
    const S = engine.ship({ ...engine.terrain(...place), fuel: 1 });
    const mission = { S, n: 1, score: 0, landings: 0, seeds, grade: null, rest: 0 };
    // finding out how much the full tank holds takes a test flight, which would delay the first picture
    Tavrin.ui.afterStart(() => {
      mission.S = engine.ship(engine.newLevel(...place));
    });
    return mission;
  }

  function countLanding(mission: Mission): void {
    mission.grade = engine.grade(mission.S);
    mission.score += mission.grade?.points ?? 0;
    mission.landings++;
  }

  function nextPad(mission: Mission): void {
    mission.n++;
    mission.S = engine.ship(levelOf(mission.seeds, mission.n));
    mission.grade = null;
    mission.rest = 0;
  }

  const isOver = ({ S, n }: Mission) => S.over || (isDaily && S.landed && n === DAILY.length);

  /** After a landing, the snapshot has the number of the next pad, and no flight. */
  function snapshot({ S, n, score, landings }: Mission) {
    if (S.landed) return { s: null, n: n + 1, score, landings };
    return (n > 1 || S.t >= MIN_SAVED_SECONDS) && { s: engine.snapshot(S), n, score, landings };
  }

  function restore(saved: Fields, random: Random): Mission | null {
    if (!isNumber(saved.n, 1) || !isNumber(saved.score, 0) || !isNumber(saved.landings, 0)) {
      return null;
    }
    const [n, score, landings] = [saved.n, saved.score, saved.landings].map(Math.trunc);
    if (isDaily && n > DAILY.length) return null;
    const seeds = drawSeeds(random);
    const S = saved.s ? restoreFlight(saved.s, seeds, n) : engine.ship(levelOf(seeds, n));
    return S && { S, n, score, landings, seeds, grade: null, rest: 0 };
  }

  /** Null unless a daily's flight is over the ground of that day. */
  function restoreFlight(saved: unknown, seeds: number[] | null, n: number): Ship | null {
    const S = engine.restore(saved);
    if (!S || !seeds) return S;
    const { seed, level } = levelOf(seeds, n);
    return S.L.seed === seed && S.L.level === level ? S : null;
  }

  return { create, countLanding, nextPad, isOver, snapshot, restore };
}
