import type { Cells, Neighbors } from "./field";

/**
 * Whether the board can be cleared from its first cell by reasoning alone: from one number, from two
 * of which one touches all that the other does, and from the count of all mines.
 *
 * What is proved stays proved, so the order of the steps changes nothing in the end. This looks again
 * only where something has changed: a phone can try hundreds of boards before a tap feels slow.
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
  const hidden = new Uint8Array(size); // cells around it that are not known
  const left = Uint8Array.from(num); // mines among those
  let minesLeft = 0;
  for (let cell = 0; cell < size; cell++) {
    hidden[cell] = nb[cell].length;
    minesLeft += mine[cell];
  }
  let safeLeft = size - minesLeft;

  const proved = mine[first] ? [] : [first];
  const fresh: number[] = []; // open numbers to read by themselves
  const unclear: number[] = []; // those to compare with others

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

  /** What a number tells alone: all that is hidden around it is safe, or all of it mines. */
  function read(cell: number): void {
    if (hidden[cell] === 0) return;
    if (left[cell] === 0 || left[cell] === hidden[cell]) prove(cell);
    else unclear.push(cell);
  }

  /** All that is hidden around a number is proved, but for what another one touches too. */
  function prove(cell: number, other?: number): void {
    for (const near of nb[cell]) {
      if (!isKnown[near] && (other === undefined || !touch(near, other))) proved.push(near);
    }
  }

  const touch = (a: number, b: number) =>
    Math.abs((a % cols) - (b % cols)) <= 1 &&
    Math.abs(Math.floor(a / cols) - Math.floor(b / cols)) <= 1;

  /** When `b` touches all that is hidden around `a`, the rest around `b` holds the rest of its mines. */
  function compare(a: number, b: number): void {
    const cells = hidden[b] - hidden[a];
    const mines = left[b] - left[a];
    if (cells <= 0 || (mines !== 0 && mines !== cells)) return;
    if (nb[a].every((cell) => isKnown[cell] || touch(cell, b))) prove(b, a);
  }

  /** Compares a number with all that share a hidden cell with it. */
  function compareAround(a: number): void {
    for (const cell of nb[a]) {
      if (isKnown[cell]) continue;
      for (const b of nb[cell]) {
        if (!isKnown[b] || mine[b] || b === a) continue;
        compare(a, b);
        compare(b, a);
        if (proved.length === 0) continue;
        unclear.push(a); // it may tell more later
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
