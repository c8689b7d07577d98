/** The four directions on the board: 0 is up, 1 right, 2 down, 3 left. */
export const WAYS = [
  { down: -1, right: 0 },
  { down: 0, right: 1 },
  { down: 1, right: 0 },
  { down: 0, right: -1 },
];

export const opposite = (way: number): number => (way + 2) % 4;
