/*
 * Decides whether a stored value is a raid that can be played on, and copies it if so. Numbers,
 * lists and kit fields are checked before the value counts as a `Raid`, and a single failure makes
 * `restore` return null. Nothing is repaired: finished runs and kits out of range are refused.
 */
import { type Fields, fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { readNumbers } from "../../game-kit/rules/numbers";
import { TEMPLATES } from "./formations";
import { MAXL, normKit } from "./kit";
import { DAILY_STAGE, DROPS, KIND, RAIDER_STATES, type Raid, STAGES, WAVES } from "./raid";

/**
 * Split at white space, so the line break separates names too.
 */
const RUN_NUMBERS = `t timer score kills shots hits picks clean streak top rs seed vol
  diveT fireT bossT bossN burst burstT burstA burstD bonus`;
const RAIDER_NUMBERS = "x y c r hp hpMax d vx vy dt sh shootY fl side id";

/**
 * The trip through JSON leaves no list or object shared with S, so changing the copy doesn't touch
 * the source.
 */
export const clone = (S: Raid): Raid => JSON.parse(JSON.stringify(S));

const hasNumbers = (stored: unknown, names: string): stored is Fields =>
  readNumbers(stored, names.split(/\s+/)) !== null;

const allHave = (list: unknown, names: string, is = (_: Fields) => true): boolean =>
  Array.isArray(list) && list.every((entry) => hasNumbers(entry, names) && is(entry));

/**
 * Looks at own keys only, so an inherited name such as `toString` doesn't count.
 */
const isKeyOf = (table: object, key: unknown): boolean =>
  Object.keys(table).some((known) => known === key);

/** Whether `normKit` would leave these fields of a kit unchanged. */
function isNormal(stored: unknown, keys: ("wl" | "rf" | "sh" | "lives")[]): boolean {
  // For example, `wl` 4 fails because `normKit` makes it 3, and `sh` true fails because it becomes
  // 1.
  return keys.every((key) => fieldsOf(stored)?.[key] === normKit(stored)[key]);
}

const isRaider = ({ k, st, hp, hpMax }: Fields): boolean =>
  isKeyOf(KIND, k) &&
  RAIDER_STATES.some((state) => state === st) &&
  Number(hp) >= 1 &&
  Number(hp) <= Number(hpMax);

/**
 * Fewer entries than `WAVES`, each a valid index into `TEMPLATES` and none twice.
 */
const isUsed = (used: unknown): boolean =>
  isList(used, (index) => isWhole(index, 0, TEMPLATES.length - 1)) &&
  used.length < WAVES &&
  new Set(used).size === used.length;

const isRaid = (o: unknown): o is Raid =>
  hasNumbers(o, RUN_NUMBERS) &&
  o.v === 2 &&
  isWhole(o.stage, 1, STAGES) &&
  isWhole(o.wave, 0, WAVES) &&
  isWhole(o.lives, 1, MAXL) &&
  Number(o.score) >= 0 &&
  !o.over &&
  !o.won &&
  (o.daily === false || (o.daily === true && o.stage === DAILY_STAGE)) &&
  typeof o.lost === "boolean" &&
  (o.phase === "play" || o.phase === "gap") &&
  isNormal(o.up, ["wl", "rf", "sh"]) &&
  isNormal(o.kit, ["wl", "rf", "sh", "lives"]) &&
  hasNumbers(o.p, "x cd dead inv") &&
  isUsed(o.used) &&
  allHave(o.pb, "x y vx g") &&
  allHave(o.eb, "x y vx vy") &&
  allHave(o.drops, "x y", ({ k }) => isKeyOf(DROPS, k)) &&
  allHave(o.foes, RAIDER_NUMBERS, isRaider);

export const restore = (stored: unknown): Raid | null => (isRaid(stored) ? clone(stored) : null);
