export function clamp(v: number, lo: number, hi: number): number {
  if (v < lo) return lo;
  if (v > hi) return hi;
  return v;
}

/** 32-bit FNV-1a over UTF-16 code units. Daily challenges depend on it: never change it. */
export function hash32(text: string): number {
  let h = 2166136261;
  for (let i = 0; i < text.length; i++) h = Math.imul(h ^ text.charCodeAt(i), 16777619);
  return h >>> 0;
}

/** A random number generator. Calling it, `int`, `range` or `pick` takes exactly one draw. */
export interface Rng {
  /** The next number in [0, 1). */
  (): number;
  /** A whole number from 0 to n - 1. */
  int(n: number): number;
  /** A whole number from a to b, both ends included. */
  range(a: number, b: number): number;
  pick<T>(list: readonly T[]): T;
  /** A shuffled copy; one draw for each position from the last down to the second. */
  shuffle<T>(list: readonly T[]): T[];
}

/**
 * One step of mulberry32, whose whole state is `seed`. Every daily challenge and every seeded deal
 * depends on it: never change it.
 */
export function nextDraw(state: { seed: number }): number {
  const a = (state.seed + 0x6d2b79f5) | 0;
  state.seed = a;
  let t = Math.imul(a ^ (a >>> 15), a | 1);
  t = (t + Math.imul(t ^ (t >>> 7), t | 61)) ^ t;
  return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
}

/** Makes a generator from a text or a number. A seed of 0 counts as 1. */
export function rng(seed: string | number): Rng {
  const state = { seed: (typeof seed === "string" ? hash32(seed) : Number(seed)) | 0 || 1 };
  return withDraws(() => nextDraw(state));
}

/** Makes a generator from any source of numbers in [0, 1). */
export function withDraws(next: () => number): Rng {
  const int = (n: number) => Math.floor(next() * n);
  return Object.assign(() => next(), {
    int,
    range: (a: number, b: number) => a + int(b - a + 1),
    pick: <T>(list: readonly T[]) => list[int(list.length)] as T,
    shuffle: <T>(list: readonly T[]) => {
      const copy = list.slice();
      for (let i = copy.length - 1; i > 0; i--) {
        const j = int(i + 1);
        const held = copy[i] as T;
        copy[i] = copy[j] as T;
        copy[j] = held;
      }
      return copy;
    },
  });
}

const ID_LETTERS = "abcdefghijklmnopqrstuvwxyz0123456789";

/** Twelve random letters and digits: the anonymous player id. */
export function randomId(): string {
  let bytes = Array.from({ length: 12 }, () => Math.floor(Math.random() * 256));
  try {
    bytes = Array.from(crypto.getRandomValues(new Uint8Array(12)));
  } catch {
    // no cryptographic source: keep the ordinary random numbers
  }
  return bytes.map((b) => ID_LETTERS[b % 36]).join("");
}
