/*
 * Turns a level into plain data for saving and back again. The snapshot leaves out the event list,
 * and restoring adds an empty one, so old events are not replayed. A stored level is accepted only
 * if its numbers, cells, queue and water front all pass; one failed check rejects it whole.
 */
import { type Fields, fieldsOf, isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import { type Level, QUEUE, SPEED_NAMES, type Speed } from "./level";
import { DIRS, exitOf, isPiece, NN } from "./pieces";

const BOUNDS: Record<string, [min: number, max: number]> = {
  level: [1, 999],
  goal: [1, 64],
  cd: [0, 120],
  cd0: [0, 120],
  cellT: [0.1, 10],
  busy: [0, 5],
  filled: [0, 999],
  score: [0, 10_000_000],
};

/**
 * The JSON round trip also copies nested arrays, so water that flows on later cannot change a
 * snapshot already taken.
 */
const copy = <T>(record: T): T => JSON.parse(JSON.stringify(record));
const isSide = (side: unknown): side is number => DIRS.includes(side as number);
const isBoard = (list: unknown): list is unknown[] => Array.isArray(list) && list.length === NN;

export const snapshot = ({ ev, ...kept }: Level): Omit<Level, "ev"> => copy(kept);

function isCell(piece: unknown, isRock: unknown, passes: unknown, isSource: boolean): boolean {
  if (typeof isRock !== "boolean" || !Array.isArray(passes) || passes.length > 2) return false;
  if (piece !== "" && (!isPiece(piece) || isRock || isSource)) return false;
  return passes.every((pass) => {
    if (!Array.isArray(pass) || pass.length !== 2 || !isSide(pass[1])) return false;
    const [from, to] = pass;
    // Water starts at the source from 0, as in the pass [0, srcDir]. In any other cell it must
    // leave by the exit that the piece gives for its entry side.
    return isSide(from) ? isSource || exitOf(piece, from) === to : isSource && from === 0;
  });
}

/** Whether the water has no front during the countdown, and afterwards one in a wet cell. */
function isHead({ cd, head }: Fields, segs: unknown[]): boolean {
  if (cd !== 0) return head === null;
  const { i, p } = fieldsOf(head) ?? {};
  return isWhole(i, 0, NN - 1) && isNumber(p, 0, 1) && (segs[i] as unknown[]).length > 0;
}

/** Restores a level from its snapshot, or returns null if that is damaged. */
export function restore(stored: unknown): Level | null {
  const saved = fieldsOf(stored);
  if (saved?.v !== 1) return null;
  const { grid, rock, segs, src, queue } = saved;
  // The order matters: `isCell` reads `rock` and `segs` by index and `isHead` reads the length of
  // a `segs` entry, so the shape of the lists must be proved first.
  const isSound =
    Object.entries(BOUNDS).every(([key, bounds]) => isNumber(saved[key], ...bounds)) &&
    isWhole(src, 0, NN - 1) &&
    isSide(saved.srcDir) &&
    typeof saved.qs === "number" &&
    SPEED_NAMES.includes(saved.speed as Speed) &&
    isList(queue, isPiece) &&
    queue.length === QUEUE &&
    isBoard(grid) &&
    isBoard(rock) &&
    isBoard(segs) &&
    grid.every((piece, cell) => isCell(piece, rock[cell], segs[cell], cell === src)) &&
    isHead(saved, segs);
  return isSound ? { ...copy(stored as Level), ev: [] } : null;
}
