import { applyStep, copy, type Player, type Position, type Step, stepsFor } from "./position";

/** A whole turn, and the position after it. */
export interface TurnPlay {
  steps: Step[];
  B: Position;
}

/** Returns the dice left after one is used. */
export function without(left: number[], die: number): number[] {
  const rest = left.slice();
  rest.splice(rest.indexOf(die), 1);
  return rest;
}

/** Returns the steps possible with any die, larger die first. A daily's bot needs this order. */
function nextSteps(position: Position, player: Player, left: number[]): Step[] {
  const steps: Step[] = [];
  for (let die = 6; die >= 1; die--) {
    if (left.includes(die)) steps.push(...stepsFor(position, player, die));
  }
  return steps;
}

function after(position: Position, player: Player, step: Step): Position {
  const next = copy(position);
  applyStep(next, player, step);
  return next;
}

/** Returns a short key for a position and its dice. Borne-off checkers follow from the rest. */
const nodeKey = ({ pts, bar }: Position, left: number[]) =>
  String.fromCharCode.apply(null, pts.concat(bar, left));

/** If only one of two dice can be played, it must be the larger one where possible. */
function byLargerDie<T>(choices: T[], most: number, left: number[], dieOf: (choice: T) => number) {
  if (most !== 1 || left.length !== 2) return choices;
  const larger = choices.filter((choice) => dieOf(choice) === Math.max(...left));
  return larger.length > 0 ? larger : choices;
}

/** Returns the steps that still let the player use as many dice as possible this turn. */
export function legalSteps(position: Position, player: Player, left: number[]): Step[] {
  const known = new Map<string, number>();

  const depthOf = (from: Position, dice: number[], step: Step): number =>
    1 + maxDepth(after(from, player, step), without(dice, step.die));

  function maxDepth(from: Position, dice: number[]): number {
    if (dice.length === 0) return 0;
    const node = nodeKey(from, dice);
    let best = known.get(node);
    if (best !== undefined) return best;
    best = 0;
    for (const step of nextSteps(from, player, dice)) {
      best = Math.max(best, depthOf(from, dice, step));
      if (best === dice.length) break;
    }
    known.set(node, best);
    return best;
  }

  const steps = nextSteps(position, player, left);
  const depths = steps.map((step) => depthOf(position, left, step));
  const most = Math.max(0, ...depths);
  const deepest = steps.filter((_, i) => depths[i] === most);
  return byLargerDie(deepest, most, left, ({ die }) => die);
}

/** Returns one way to reach each possible end of the turn, and the number of dice they use. */
export function turnPlays(position: Position, player: Player, left: number[]) {
  const walked = new Set<string>();
  const ends = new Map<string, TurnPlay>();
  const path: Step[] = [];
  let max = 0;

  function walk(from: Position, dice: number[]): void {
    const node = nodeKey(from, dice);
    if (walked.has(node)) return;
    walked.add(node);
    const steps = nextSteps(from, player, dice);
    for (const step of steps) {
      path.push(step);
      walk(after(from, player, step), without(dice, step.die));
      path.pop();
    }
    if (steps.length > 0) return;
    const end = dice.length === 0 ? node : nodeKey(from, []);
    if (path.length > (ends.get(end)?.steps.length ?? -1)) {
      ends.set(end, { steps: path.slice(), B: from });
    }
    max = Math.max(max, path.length);
  }

  walk(copy(position), left);
  const longest = [...ends.values()].filter(({ steps }) => steps.length === max);
  return { max, plays: byLargerDie(longest, max, left, ({ steps }) => steps[0].die) };
}
