import { withDraws } from "../../core/random";
import { fieldsOf, isList, isNumber, isWhole, isWholes } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { hint, solve } from "./solver";
import {
  CAP,
  canPour,
  clone,
  full,
  key,
  moves,
  type Pour,
  pour,
  run,
  runs,
  solved,
  type Tube,
  top,
} from "./tubes";

export interface Deal {
  level: Level;
  start: Tube[];
  min: number; // the target: how many pours the solver needed
}

type Poured = [from: number, to: number, layers: number];

export interface Puzzle extends Deal {
  tubes: Tube[];
  moves: number; // pours since the last restart, including undone ones
  stack: Poured[]; // for undo
  extra: boolean; // whether an extra tube was bought; it is the last one
  hints: number; // number of hints bought
  shown: Pour | null; // the pour that the last hint showed, until anything is poured
}

export function WaterSortEngineFactory() {
  const COLORS = { easy: 5, medium: 8, hard: 11 };
  const WEIGHT = { easy: 1, medium: 1, hard: 1.25 };
  const EMPTY = 2;
  const TRIES = 200;

  /** Deals until the solver finds a solution; null if every try fails. Uses one shuffle per try. */
  function generate(level: Level, random: () => number): Deal | null {
    const colors = COLORS[level];
    const layers = Array.from({ length: colors * CAP }, (_, i) => Math.floor(i / CAP));
    for (let i = 0; i < TRIES; i++) {
      const bag = withDraws(random).shuffle(layers);
      const start = Array.from({ length: colors + EMPTY }, () => bag.splice(0, CAP));
      if (start.some((tube) => run(tube) >= 3)) continue;
      const found = solve(start, { w: WEIGHT[level] });
      if (found && "count" in found) return { level, start, min: found.count };
    }
    return null;
  }

  const begin = (deal: Deal): Puzzle => ({
    ...deal,
    tubes: clone(deal.start),
    moves: 0,
    stack: [],
    extra: false,
    hints: 0,
    shown: null,
  });

  function restart(puzzle: Puzzle): void {
    puzzle.tubes = clone(puzzle.extra ? [...puzzle.start, []] : puzzle.start);
    puzzle.moves = 0;
    puzzle.stack = [];
    puzzle.shown = null;
  }

  /** Reverses a pour. Returns false if it can't have led to these tubes. */
  function pourBack(tubes: Tube[], [from, to, layers]: Poured): boolean {
    if (from === to || run(tubes[to]) < layers || tubes[from].length + layers > CAP) return false;
    tubes[from].push(...tubes[to].splice(-layers));
    return true;
  }

  const stars = (poured: number, min: number): number =>
    poured <= min ? 3 : poured <= Math.ceil(1.5 * min) ? 2 : 1;

  /** Whether a stored value is this many tubes, with all layers of every colour. */
  function isRack(tubes: unknown, count: number, colors: number): boolean {
    const isLayer = (layer: unknown): layer is number => isWhole(layer, 0, colors - 1);
    const isTube = (tube: unknown): tube is Tube => isList(tube, isLayer) && tube.length <= CAP;
    if (!isList(tubes, isTube) || tubes.length !== count) return false;
    const layers = tubes.flat().sort((a, b) => a - b);
    return layers.length === colors * CAP && layers.every((c, i) => c === Math.floor(i / CAP));
  }

  function valid(saved: unknown): boolean {
    const { level, start, tubes, extra, moves, min } = fieldsOf(saved) ?? {};
    if (!LEVELS.includes(level as Level) || !isNumber(moves, 0) || !isNumber(min, 1)) return false;
    const colors = COLORS[level as Level];
    const count = colors + EMPTY;
    return isRack(start, count, colors) && isRack(tubes, extra ? count + 1 : count, colors);
  }

  /** Drops malformed entries, and all of them if the rest can't be undone from these tubes. */
  function readStack(stored: unknown, tubes: Tube[]): Poured[] {
    const isPoured = (entry: unknown): entry is Poured =>
      isWholes(entry, 3, 0, tubes.length - 1) && isWhole(entry[2], 1, CAP);
    const stack = Array.isArray(stored) ? stored.filter(isPoured) : [];
    const played = clone(tubes);
    return [...stack].reverse().every((entry) => pourBack(played, entry)) ? stack : [];
  }

  /** Rebuilds a stored puzzle; null if it is damaged. */
  function restore(saved: unknown): Puzzle | null {
    if (!valid(saved)) return null;
    const { level, start, min, tubes, moves, stack, extra, hints, shown } = saved as Puzzle;
    return {
      level,
      start: clone(start),
      min,
      tubes: clone(tubes),
      moves,
      stack: readStack(stack, tubes),
      extra: Boolean(extra),
      hints: isWhole(hints, 0) ? hints : 0,
      shown: isWholes(shown, 2, 0, tubes.length - 1) && canPour(tubes, ...shown) ? shown : null,
    };
  }

  return {
    CAP,
    LEVELS,
    COLORS,
    EMPTY,
    WEIGHT,
    clone,
    top,
    run,
    full,
    canPour,
    pour,
    pourBack,
    solved,
    runs,
    key,
    moves,
    solve,
    hint,
    generate,
    begin,
    restart,
    stars,
    valid,
    restore,
  };
}
