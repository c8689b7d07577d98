import { newPack } from "../../core/cards/code";
import { isWhole } from "../../game-kit/rules/checks";
import { COLUMNS } from "./position";

export const MAX_DEAL = 32000;

/** The only one of these deals that can't be won. */
export const BAD_DEAL = 11982;

export const validDeal = (value: unknown): value is number =>
  isWhole(value, 1, MAX_DEAL) && value !== BAD_DEAL;

export function pickDeal(random: () => number): number {
  for (let tries = 0; tries < 100; tries++) {
    const number = 1 + Math.floor(random() * MAX_DEAL);
    if (validDeal(number)) return number;
  }
  return 1;
}

/** The columns of a numbered deal. Never change this, because players know deals by their numbers. */
export function deal(number: number): number[][] {
  const pack = newPack();
  const cols = COLUMNS.map((): number[] => []);
  let seed = number;
  for (let k = 0; k < 52; k++) {
    seed = (seed * 214013 + 2531011) % 2 ** 31;
    const i = Math.floor(seed / 65536) % pack.length;
    cols[k % cols.length].push(pack[i]);
    pack[i] = pack[pack.length - 1];
    pack.pop();
  }
  return cols;
}
