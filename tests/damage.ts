import type { Rng } from "../src/core/random";

type Fields = Record<string, unknown>;

/** Stored records with one field changed, and what was done to it. */
export interface Damaged {
  records: Fields;
  what: string;
}

/** What a field may hold after another version, a broken write or a curious player. */
const WRONG = [undefined, null, "x", -1, 999, 0.5, true, [], {}];
/** How many lists or records are lost, one at a time, and how many other fields are altered. */
const LOST = 3;
const ALTERED = 2;

const holdsFields = (value: unknown): value is Fields =>
  typeof value === "object" && value !== null;

/** A few ways in which `records` may be damaged. A page fails most easily over a missing list. */
export function damages(records: Fields, random: Rng): Damaged[] {
  if (!Object.keys(records).length) return [];
  const inner = holders(records).filter((path) => path.length > 1);
  const lost = random.shuffle(inner).slice(0, LOST);
  return [
    ...lost.map((path) => withField(records, path, null)),
    ...Array.from({ length: ALTERED }, () =>
      withField(records, anyPath(records, random), random.pick(WRONG)),
    ),
  ];
}

/** The paths of all lists and records, except those within lists. */
const holders = (fields: Fields): string[][] =>
  Object.entries(fields).flatMap(([key, value]) => {
    if (!holdsFields(value)) return [];
    const within = Array.isArray(value) ? [] : holders(value);
    return [[key], ...within.map((path) => [key, ...path])];
  });

/** The path of a random field, usually one without fields of its own. */
function anyPath(fields: Fields, random: Rng): string[] {
  const key = random.pick(Object.keys(fields));
  const value = fields[key];
  const goesOn = holdsFields(value) && Object.keys(value).length > 0 && random() < 0.85;
  return goesOn ? [key, ...anyPath(value, random)] : [key];
}

function withField(whole: Fields, path: string[], value: unknown): Damaged {
  const records = structuredClone(whole);
  const parent = path.slice(0, -1).reduce((fields, key) => fields[key] as Fields, records);
  parent[path[path.length - 1]] = value;
  return { records, what: `${path.join(" > ")} = ${JSON.stringify(value)}` };
}
