import type { Cells, Neighbors } from "./field";

/**
 * Whether the board can be cleared from its first cell by reasoning alone: from single numbers, from
 * pairs of numbers where one touches all hidden cells of the other, and from the count of all mines.
 *
 * Whatever is proved stays proved, so the order of the steps doesn't change the result. Only places
 * where something has changed are examined again. This way, a phone can try hundreds of boards before
 * a tap feels slow.
 */
export function solvable(
  mine: Cells,
  num: Cells,
  nb: Neighbors,
  rows: number,
  cols: number,
  first: number,
): boolean {
  const size = rows * cols;
  const isKnown = new Uint8Array(size); // open, or proved to be a mine
  const hidden = new Uint8Array(size); // how many cells around it are not known
  const left = Uint8Array.from(num); // how many mines are among those
  let minesLeft = 0;
  for (let cell = 0; cell < size; cell++) {
    hidden[cell] = nb[cell].length;
    minesLeft += mine[cell];
  }
  let safeLeft = size - minesLeft;

  const proved = mine[first] ? [] : [first];
  const fresh: number[] = []; // open numbers to examine on their own
  const unclear: number[] = []; // open numbers to compare with others

  /** Opens a proved cell, or counts it as a mine. */
  function learn(cell: number): void {
    if (isKnown[cell]) return;
    isKnown[cell] = 1;
    if (mine[cell]) minesLeft--;
    else {
      safeLeft--;
      fresh.push(cell);
    }
    for (const near of nb[cell]) {
      hidden[near]--;
      left[near] -= mine[cell];
      if (isKnown[near] && !mine[near]) fresh.push(near);
    }
  }

  /** Examines a number on its own: the hidden cells around it may all be safe, or all be mines. */
  function read(cell: number): void {
    if (hidden[cell] === 0) return;
    if (left[cell] === 0 || left[cell] === hidden[cell]) prove(cell);
    else unclear.push(cell);
  }

  /** Adds the hidden cells around a number to the proved ones, except those that touch `other`. */
  function prove(cell: number, other?: number): void {
    for (const near of nb[cell]) {
      if (!isKnown[near] && (other === undefined || !areAdjacent(near, other))) proved.push(near);
    }
  }

  const areAdjacent = (a: number, b: number) =>
    Math.abs((a % cols) - (b % cols)) <= 1 &&
    Math.abs(Math.floor(a / cols) - Math.floor(b / cols)) <= 1;

  /** If `b` touches all hidden cells around `a`, its other hidden cells have the rest of its mines. */
  function compare(a: number, b: number): void {
    const cells = hidden[b] - hidden[a];
    const mines = left[b] - left[a];
    if (cells <= 0 || (mines !== 0 && mines !== cells)) return;
    if (nb[a].every((cell) => isKnown[cell] || areAdjacent(cell, b))) prove(b, a);
  }

  /** Compares a number with all numbers that share a hidden cell with it. */
  function compareAround(a: number): void {
    for (const cell of nb[a]) {
      if (isKnown[cell]) continue;
      for (const b of nb[cell]) {
        if (!isKnown[b] || mine[b] || b === a) continue;
        compare(a, b);
        compare(b, a);
        if (proved.length === 0) continue;
        unclear.push(a); // it may prove more later
        return;
      }
    }
  }

  // the simplest reasoning first
  for (;;) {
    const steps = proved.length ? proved : fresh.length ? fresh : unclear;
    const cell = steps.pop();
    if (cell === undefined) return safeLeft === 0 || minesLeft === 0;
    if (steps === proved) learn(cell);
    else if (steps === fresh) read(cell);
    else compareAround(cell);
  }
}
