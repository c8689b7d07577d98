export const END = 63;
export const GEESE = [5, 9, 14, 18, 23, 27, 32, 36, 41, 45, 50, 54, 59];
export const INN = 19;
export const WELL = 31;
export const PRISON = 52;

/** Squares that move a pawn to another square. */
export const JUMPS: Record<number, number> = { 6: 12, 42: 39, 58: 1 };

export type Kind =
  "start" | "goose" | "bridge" | "inn" | "well" | "maze" | "prison" | "death" | "goal";

const KINDS: Record<number, Kind> = {
  0: "start",
  6: "bridge",
  [INN]: "inn",
  [WELL]: "well",
  42: "maze",
  [PRISON]: "prison",
  58: "death",
  [END]: "goal",
};

export const kind = (n: number): Kind | "" => (GEESE.includes(n) ? "goose" : (KINDS[n] ?? ""));

/** A square's position on the 8 by 8 grid. The spiral runs anticlockwise from the bottom left. */
export function cell(n: number): [column: number, row: number] {
  let ring = 0;
  let along = n;
  const sideOf = () => 7 - 2 * ring; // length of a side, in steps
  while (along >= 4 * sideOf()) {
    along -= 4 * sideOf();
    ring++;
  }
  const near = ring;
  const far = 7 - ring;
  const steps = along % sideOf();
  const sides: [number, number][] = [
    [near + steps, far],
    [far, far - steps],
    [far - steps, near],
    [near, near + steps],
  ];
  return sides[Math.floor(along / sideOf())];
}
