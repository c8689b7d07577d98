import type { Rng } from "../src/core/random";

/** What a field may hold after another version, a broken write or a curious player. */
const WRONG = [undefined, null, "x", -1, 999, 0.5, true, [], {}];

/** Changes one field somewhere in `records`, those near the top more often, and says what it did. */
export function damage(records: Record<string, unknown>, random: Rng): string {
  let parent = records;
  const path = [random.pick(Object.keys(parent))];
  for (;;) {
    const key = path[path.length - 1];
    const value = parent[key];
    const fields = typeof value === "object" && value ? Object.keys(value) : [];
    if (!fields.length || random() < 0.08 * path.length) {
      parent[key] = random.pick(WRONG.filter((wrong) => wrong !== value));
      return `${path.join(" > ")} = ${JSON.stringify(parent[key])}`;
    }
    parent = value as Record<string, unknown>;
    // a field that holds more fields has more that can go wrong
    const weighed = fields.flatMap((field) => Array(weight(parent[field])).fill(field));
    path.push(random.pick(weighed));
  }
}

const weight = (value: unknown): number =>
  typeof value === "object" && value ? Math.min(6, 1 + Object.keys(value).length) : 1;
