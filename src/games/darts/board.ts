/** The numbers, clockwise from the top. */
export const ORDER = [20, 1, 18, 4, 13, 6, 10, 15, 2, 17, 3, 19, 7, 16, 8, 11, 14, 9, 12, 5];

/** The edges of the rings in board radii, from a standard board with a radius of 170 mm. */
export const R = {
  bull: 6.35 / 170,
  outer: 15.9 / 170,
  tIn: 99 / 170,
  tOut: 107 / 170,
  dIn: 162 / 170,
  dOut: 1,
};

/** A point on the board in board radii: right of and below the centre. */
export type Place = [x: number, y: number];

export interface Hit {
  n: number; // 25 for both beds of the bull, 0 for a miss
  m: number; // multiplier of the ring
  score: number;
  label: string; // as in saved games: T20, D16, S5, BULL, 25, MISS
}

function labelOf(n: number, m: number): string {
  if (m === 0) return "MISS";
  if (n === 25) return m === 2 ? "BULL" : "25";
  return `${"SDT"[m - 1]}${n}`;
}

export const mk = (n: number, m: number): Hit => ({ n, m, score: n * m, label: labelOf(n, m) });

const ring = (m: number) => ORDER.map((_, i) => mk(20 - i, m));

/** Every bed, in the order in which the search for finishes tries them. */
export const THROWS = [...ring(3), mk(25, 2), mk(25, 1), ...ring(1), ...ring(2)];

/** The bed with this label, or a miss for any other text. */
export const bedOf = (label: unknown): Hit => THROWS.find((bed) => bed.label === label) ?? mk(0, 0);

export function hit(x: number, y: number): Hit {
  const r = Math.hypot(x, y);
  if (r <= R.bull) return mk(25, 2);
  if (r <= R.outer) return mk(25, 1);
  if (r > R.dOut) return mk(0, 0);
  const degrees = (Math.atan2(x, -y) * 180) / Math.PI;
  const n = ORDER[Math.floor(((degrees + 369) % 360) / 18)];
  if (r >= R.dIn) return mk(n, 2);
  return mk(n, r >= R.tIn && r <= R.tOut ? 3 : 1);
}

/** The centre of a bed. For a single this is the outer one. */
export function aimPoint(label: string): Place {
  const { n, m } = bedOf(label);
  if (n === 25) return [0, m === 2 ? 0 : -(R.bull + R.outer) / 2];
  const r = [R.tOut + R.dIn, R.dIn + R.dOut, R.tIn + R.tOut][m - 1] / 2;
  const angle = (ORDER.indexOf(n) * 18 * Math.PI) / 180;
  return [r * Math.sin(angle), -r * Math.cos(angle)];
}
