import { fieldsOf, isNumber } from "../../game-kit/rules/checks";
import { pickNumbers, readNumbers } from "../../game-kit/rules/numbers";
import { sceneOf } from "./choices";
import { height, START } from "./course";
import { fit, freshRun, type Run, type Wheel } from "./drive";

const SAVED_NUMBERS = [
  ...(["x", "y", "a", "vx", "vy", "w", "fuel", "coins", "cans", "best", "t"] as const),
  ...(["air", "airBest", "flips", "spin", "still", "finish", "seed"] as const),
];

/** What is saved of a run. Its road is generated again from the seed. */
export const snapshot = (S: Run) => ({
  ...pickNumbers(S, SAVED_NUMBERS),
  wh: S.wh.map((wheel) => ({ ...wheel })),
  got: Object.keys(S.got),
  fuelOut: S.fuelOut,
  touch: [...S.touch],
  scene: S.scene,
  car: S.car,
});

/** Restores a run from a snapshot. Returns null if it is damaged. */
export function restore(saved: unknown): Run | null {
  const fields = fieldsOf(saved);
  const kept = readNumbers(saved, SAVED_NUMBERS);
  if (!fields || !kept || !Array.isArray(fields.got)) return null;
  if (!isNumber(kept.fuel, 0, 1) || !isNumber(kept.seed, 0, 2 ** 32 - 1)) return null;
  const wheels = Array.isArray(fields.wh) ? fields.wh.map(readWheel) : [];
  const [rear, front] = wheels;
  if (kept.finish < 0 || wheels.length !== 2 || !rear || !front) return null;

  const S = freshRun(kept.seed, kept.finish, sceneOf(fields.scene));
  Object.assign(S, kept);
  S.wh = [rear, front];
  S.fuelOut = Boolean(fields.fuelOut);
  const touch: unknown[] = Array.isArray(fields.touch) ? fields.touch : [];
  S.touch = [Boolean(touch[0]), Boolean(touch[1])];
  for (const id of fields.got) if (/^[fc]\d+$/.test(String(id))) S.got[id] = 1;
  fit(S, fields.car);
  return isPlausible(S) ? S : null;
}

/** Reads a number that may be stored as a string. */
function toNumber(stored: unknown): number | null {
  const isText = typeof stored === "string" && stored.trim() !== "";
  const value = isText ? Number(stored) : stored;
  return isNumber(value) ? value : null;
}

function readWheel(stored: unknown): Wheel | null {
  const fields = fieldsOf(stored);
  const x = toNumber(fields?.x);
  const y = toNumber(fields?.y);
  if (!fields || x === null || y === null) return null;
  const rest = (key: string) => toNumber(fields[key]) ?? 0;
  return { x, y, vx: rest("vx"), vy: rest("vy"), sp: rest("sp"), rot: rest("rot") };
}

/**
 * Whether a car can really be where it was saved. Otherwise, generating the road up to it could
 * freeze the page, or its wheels could fling it away.
 */
function isPlausible(S: Run): boolean {
  const furthest = START + 2000 + 30 * S.t;
  if (!isNumber(S.t, 0, 1e5) || !isNumber(S.x, -40, furthest) || S.best > furthest) return false;
  const speeds = [S, ...S.wh].flatMap(({ vx, vy }) => [vx, vy]);
  if (speeds.some((speed) => Math.abs(speed) > 100) || Math.abs(S.w) > 10) return false;
  const isNear = ({ x, y }: Wheel) => Math.abs(x - S.x) < 5 && Math.abs(y - S.y) < 5;
  return S.wh.every(isNear) && Math.abs(S.y - height(S, S.x)) < 200;
}
