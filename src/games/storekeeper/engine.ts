/*
 * Bundles the puzzle's rules, search and level generator into one object and adds star ratings,
 * undo entries and the checks for stored games. `snap` and `unsnap` turn a play state into a
 * compact entry and back. `restore` treats its input as unknown: it checks the level first, then
 * the play state against that level, and then each undo entry with the same test.
 */
import { type Fields, fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { DX, DY } from "../../game-kit/rules/compass";
import { build, generate, room, SIZES } from "./generator";
import { deepest, live, solve } from "./search";
import {
  isFloor,
  isGoal,
  type Level,
  ORDER,
  off,
  type Plan,
  type Play,
  reach,
  type Size,
  start,
  step,
  stuck,
  walk,
  won,
} from "./warehouse";

/** A play state in the form kept on the undo stack. */
export type Snap = [boxes: number[], player: number, moves: number, pushes: number, face: number];

export interface Puzzle {
  lv: Level;
  st: Play;
  stack: Snap[]; // oldest first
}

export function StorekeeperEngineFactory() {
  const MAX_UNDOS = 400;

  // The margin for two stars is a fifth of the best, rounded up, but at least 2. With a best of 14
  // it is 3, so 17 pushes earn two stars and 18 earn one; with a best of 8 it is 2.
  const stars = (pushes: number, best: number): number =>
    pushes <= best ? 3 : pushes <= best + Math.max(2, Math.ceil(0.2 * best)) ? 2 : 1;

  // Copies the crate list, so later pushes can't change the entry.
  const snap = ({ boxes, player, moves, pushes, face }: Play): Snap => [
    boxes.slice(),
    player,
    moves,
    pushes,
    face,
  ];
  // Hands over the entry's own crate list without copying it, so an entry that is played on must
  // no longer be on the stack.
  const unsnap = ([boxes, player, moves, pushes, face]: Snap): Play => ({
    boxes,
    player,
    moves,
    pushes,
    face,
  });

  function remember({ stack }: Puzzle, entry: Snap): void {
    // Beyond 400 entries the oldest is dropped.
    if (stack.push(entry) > MAX_UNDOS) stack.shift();
  }

  /** Whether there is one crate per goal, and crates and keeper are on separate floor cells. */
  function standApart(plan: Plan, { boxes, player }: Fields): boolean {
    const isPlace = (cell: unknown): cell is number => isWhole(cell, 0) && isFloor(plan, cell);
    if (!isList(boxes, isPlace) || !isPlace(player) || boxes.length !== plan.goals.length) {
      return false;
    }
    // A set drops duplicates, so its size falls short if two crates share a cell or the keeper
    // stands on one.
    return new Set([...boxes, player]).size === boxes.length + 1;
  }

  function validLevel(stored: unknown): stored is Level {
    const fields = fieldsOf(stored) ?? {};
    const { size, w, h, map, goals, best } = fields;
    if (!ORDER.includes(size as Size) || !isWhole(w, 3) || !isWhole(h, 3) || !isWhole(best, 1)) {
      return false;
    }
    if (typeof map !== "string" || map.length !== w * h) return false;
    // The first and last rows must be all wall, and each row between must start and end with one.
    // Together with the length check this keeps every floor cell off the map's edge, which lets
    // neighbours be looked up without range checks.
    const walledIn = new RegExp(`^#{${w}}(#[#. ]{${w - 2}}#)*#{${w}}$`);
    const isMark = (cell: unknown): cell is number => isWhole(cell, 0) && map[cell] === ".";
    if (!walledIn.test(map) || !isList(goals, isMark) || goals.length === 0) return false;
    return standApart({ w, h, map, goals }, fields);
  }

  function validState(level: Level, stored: unknown): stored is Play {
    const fields = fieldsOf(stored) ?? {};
    const { moves, pushes, face } = fields;
    return (
      standApart(level, fields) && isWhole(moves, 0) && isWhole(pushes, 0) && isWhole(face, 0, 3)
    );
  }

  /** Rebuilds a stored puzzle, without damaged undo entries; null if the puzzle itself is damaged. */
  function restore({ lv, boxes, player, moves, pushes, face = 0, stack }: Fields): Puzzle | null {
    const st = { boxes, player, moves, pushes, face };
    if (!validLevel(lv) || !validState(lv, st)) return null;
    // The array test comes first, because unpacking null would throw.
    const isSnap = (entry: unknown) =>
      Array.isArray(entry) && validState(lv, unsnap(entry as Snap));
    return { lv, st, stack: Array.isArray(stack) ? stack.filter(isSnap) : [] };
  }

  return {
    DX,
    DY,
    SIZES,
    ORDER,
    off,
    isFloor,
    isGoal,
    reach,
    walk,
    start,
    step,
    won,
    stars,
    /** The second argument isn't used, but callers pass it. */
    stuck: (plan: Plan, _: Play, box: number) => stuck(plan, box),
    live,
    solve,
    room,
    deepest,
    generate,
    build,
    snap,
    unsnap,
    remember,
    validLevel,
    validState,
    restore,
  };
}

export type StorekeeperEngine = ReturnType<typeof StorekeeperEngineFactory>;
