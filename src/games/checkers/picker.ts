import { endOf, type Move } from "./board";

/** A move that a person is entering. */
export interface Pick {
  from: number;
  steps: number[]; // the landings tapped so far
  goal?: number; // under `tolvar`: the chosen last square, if different captures end there
}

/** Returns the moves that still match the pick, and the squares that can be tapped next. */
export function pickOf(moves: Move[], { steps, goal }: Pick, isTolvar: boolean) {
  const cands = moves.filter(
    (move) =>
      steps.every((square, k) => move.path[k] === square) &&
      (goal === undefined || endOf(move) === goal),
  );
  const targets = new Set<number>();
  for (const { path } of cands) {
    const isAnywhere = isTolvar && goal === undefined;
    for (const square of isAnywhere ? path : path.slice(steps.length, steps.length + 1)) {
      targets.add(square);
    }
  }
  if (goal !== undefined && cands.some(({ path }) => path.length === steps.length)) {
    targets.add(goal);
  }
  return { cands, targets: Array.from(targets) };
}

/** Whether moves that end on the same square all capture the same pieces. */
function areAlike(moves: Move[]): boolean {
  const taken = moves.map(({ caps }) => String(caps.slice().sort((a, b) => a - b)));
  return new Set(taken).size === 1;
}

/** Applies a tap to a pick. Returns the complete move or the new pick; null if it hit no target. */
export function tapPick(
  moves: Move[],
  pick: Pick,
  square: number,
  isTolvar: boolean,
): { move: Move } | { sel: Pick } | null {
  const { cands, targets } = pickOf(moves, pick, isTolvar);
  if (!targets.includes(square)) return null;
  if (isTolvar && pick.goal === undefined) {
    const ending = cands.filter((move) => endOf(move) === square);
    return areAlike(ending) ? { move: ending[0] } : { sel: { ...pick, goal: square } };
  }

  const { length } = pick.steps;
  const stopped =
    square === pick.steps[length - 1] && cands.find(({ path }) => path.length === length);
  if (stopped) return { move: stopped };

  const next = { ...pick, steps: [...pick.steps, square] };
  const left = pickOf(moves, next, isTolvar).cands;
  const move = isTolvar
    ? areAlike(left) && left[0]
    : left.find(({ path }) => path.length === length + 1);
  return move ? { move } : { sel: next };
}
