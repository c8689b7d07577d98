import { withDraws } from "../../core/random";
import type { Regions } from "./board";

/** Where the animals are: the column of the one in each row. */
export type Answer = number[];

/** Places all animals at random. Every time it tries a row, it shuffles the columns again. */
export function solution(n: number, random: () => number): Answer {
  const { shuffle } = withDraws(random);
  const columns = Array.from({ length: n }, (_, column) => column);
  const answer: Answer = [];
  function place(row: number): boolean {
    if (row === n) return true;
    return shuffle(columns).some((column) => {
      if (answer.includes(column) || Math.abs(column - answer[row - 1]) < 2) return false;
      answer.push(column);
      if (place(row + 1)) return true;
      answer.pop();
      return false;
    });
  }
  place(0);
  return answer;
}

/** Counts the ways to place all animals, up to a limit. */
export function count(n: number, regions: Regions, limit = 2): number {
  const most = limit || 2;
  function from(row: number, last: number, columns: number, taken: number): number {
    if (row === n) return 1;
    let found = 0;
    for (let column = 0; column < n && found < most; column++) {
      const region = regions[row * n + column];
      if ((columns >> column) & 1 || (taken >> region) & 1) continue;
      if (Math.abs(column - last) < 2) continue;
      found += from(row + 1, column, columns | (1 << column), taken | (1 << region));
    }
    return Math.min(found, most);
  }
  return from(0, Number.NaN, 0, 0);
}
