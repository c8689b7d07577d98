import { clamp, type Rng, withDraws } from "../../core/random";
import { DIRECTIONS } from "../../game-kit/rules/compass";
import {
  type Arrow,
  type Board,
  bent,
  type Field,
  freeArrows,
  MAX_H,
  MAX_W,
  make,
  playable,
  roomAhead,
  stepFrom,
} from "./board";
import { makePlacing } from "./placing";
import { type Plan, plan } from "./plan";
import { shape } from "./silhouettes";

// Every level and daily depends on the order of the random draws in this file, in `placing.ts` and in
// `silhouettes.ts`.

/** Makes one attempt to fill a field; null if it leaves a gap of three cells or is too simple. */
function build(field: Field, planned: Plan, turn: number, random: Rng): Arrow[] | null {
  const { w, h } = field;
  const { minLen } = planned;
  const maxLen = Math.max(minLen + 2, Math.round((w + h) / 2));
  const { arrows, isOpen, place, extend } = makePlacing(field, minLen, maxLen, random);
  const cells = playable(field);

  /** Draws a direction for a head, preferably with a long way out; -1 if no body fits behind it. */
  function dirFor(head: number): number {
    const open = DIRECTIONS.filter((d) => isOpen(stepFrom(field, head, d, -1)));
    if (open.length === 0) return -1;
    const weights = open.map((d) =>
      Math.exp((planned.lean * roomAhead(field, head, d)) / Math.max(w, h)),
    );
    let rest = random() * weights.reduce((sum, weight) => sum + weight);
    for (const [i, d] of open.entries()) {
      rest -= weights[i];
      if (rest < 0) return d;
    }
    return open[open.length - 1];
  }

  /** Draws a head whose way out is blocked by the given arrow; null if its cell isn't open. */
  function aimAt({ c }: Arrow): [head: number, d: number] | null {
    const target = random.pick(c);
    const d = random.int(4);
    const head = stepFrom(field, target, d, -1 - random.int(planned.reach));
    return isOpen(head) ? [head, d] : null;
  }

  function layChains(): void {
    let free = cells;
    let last: Arrow | null = null;
    let links = 0;
    for (let budget = 4 * w * h; budget > 0 && free.length > 0; budget--) {
      const aimed: number[] | null =
        last && links < planned.chainMax && random() < planned.chain ? aimAt(last) : null;
      const head: number = aimed ? aimed[0] : random.pick(free);
      const d: number = aimed ? aimed[1] : dirFor(head);
      last =
        d < 0
          ? null
          : place(head, d, minLen + Math.floor(random() ** 1.6 * (maxLen - minLen + 1)), turn);
      links = aimed ? links + 1 : 1;
      if (last) free = free.filter(isOpen);
    }
  }

  function fillGaps(pass: number): boolean {
    const cover = (cell: number) =>
      extend(cell) || DIRECTIONS.some((k) => place(cell, (k + pass) % 4, 3, 0.5));
    return cells.filter((cell) => isOpen(cell) && cover(cell)).length > 0;
  }

  layChains();
  for (let pass = 0; pass < 6 && fillGaps(pass); pass++);
  // in any three connected open cells, at least one has two open neighbours
  const isInGap = (cell: number) =>
    isOpen(cell) && DIRECTIONS.filter((d) => isOpen(stepFrom(field, cell, d))).length > 1;
  const least = Math.max(
    cells.length >= 26 ? 4 : 3,
    Math.floor(cells.length / (12 - 4 * planned.p)),
  );
  return !cells.some(isInGap) && arrows.length >= least && arrows.some(bent) ? arrows : null;
}

function fallback(level: number): Board {
  const arrows = [
    { d: 0, c: [0, 3, 6, 7] },
    { d: 2, c: [8, 5, 2] },
    { d: 0, c: [1, 4] },
  ];
  return make(3, 3, null, arrows, level) as Board;
}

/** Of the first two successful boards, picks the one whose share of free arrows is closer to plan. */
export function generate(level: number, next: () => number): Board {
  const random = withDraws(next);
  const planned = plan(level);
  const vary = (size: number, most: number) =>
    planned.level >= 6 ? clamp(size + random.int(3) - 1, 3, most) : size;
  const w = vary(planned.w, MAX_W);
  const h = vary(planned.h, MAX_H);
  const hole = planned.shaped ? shape(w, h, random) : null;
  const turn = planned.twisty ? 0.75 : random() < 0.5 ? 0.25 * random() : 0.1 + 0.2 * random();
  const found: Board[] = [];
  for (let i = 0; i < 16 && found.length < 2; i++) {
    const arrows = build({ w, h, hole }, planned, turn, random);
    const board = arrows && make(w, h, hole, arrows, planned.level);
    if (board) found.push(board);
  }
  const gap = (board: Board) =>
    Math.abs(freeArrows(board).length / board.arrows.length - planned.freeTarget);
  const [first = fallback(planned.level), second] = found;
  return second && gap(second) < gap(first) ? second : first;
}
