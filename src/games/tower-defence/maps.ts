import { rng } from "../../core/random";
import { type Cell, genPath, type PathOptions } from "./path";

export const MIN_TURNS = 5;

/** In the picker's order. `genPath` makes each map from its seed. */
const MAPS = {
  m1: { seed: 101 },
  m2: { seed: 202 },
  m3: { seed: 303 },
  m4: { seed: 404, down: [2, 2], span: [6, 8], minTurns: 6 },
  m5: { seed: 505, down: [2, 3], span: [2, 3], minTurns: 4, minLen: 26 },
  m6: { seed: 606, down: [2, 3], span: [7, 9], minTurns: 4, minLen: 40 },
} satisfies Record<string, PathOptions & { seed: number }>;

export type MapId = keyof typeof MAPS;
export const MAP_IDS = Object.keys(MAPS) as MapId[];

export const pathOf = (id: MapId): Cell[] =>
  genPath(rng(MAPS[id].seed), { minTurns: MIN_TURNS, ...MAPS[id] });

/** Every wave has its own random generator, so that its preview shows what will actually come. */
export const waveDraws = (map: MapId | "daily", day: string | null, wave: number) =>
  rng(`td|${map}|${day ?? ""}|${wave}`);
