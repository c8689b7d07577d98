import type { StoneChoice } from "../../game-kit/frames/match/stone-seating";
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { CELLS, type Side } from "./board";
import type { FinalScore } from "./playout";
import type { GoState } from "./state";

interface Moment {
  g: GoState;
  last: number; // point of the latest stone; -1 if there is none or the last move was a pass
}

/** A match as the page stores it. */
export interface Position extends Moment {
  history: Moment[]; // before each move, oldest first; a daily's opening stones don't count as moves
  end: FinalScore | null;
}

const isSide = (value: unknown): value is Side => isWhole(value, 1, 2);
const isPointOrNone = (value: unknown): value is number => isWhole(value, -1, CELLS - 1);

/** Whether a stored value is the state of an unfinished game. */
function isState(value: unknown): value is GoState {
  const { board, turn, ko, passes, caps, moves } = fieldsOf(value) ?? {};
  return (
    isWholes(board, CELLS, 0, 2) &&
    isSide(turn) &&
    isPointOrNone(ko) &&
    isWhole(passes, 0, 1) &&
    isWholes(caps, 3, 0) &&
    isWhole(moves, 0)
  );
}

function isMoment(value: unknown): value is Moment {
  const { g, last } = fieldsOf(value) ?? {};
  return isState(g) && isPointOrNone(last);
}

/** The fields of a saved match. */
export function writeMatch({
  mode,
  level,
  color,
  g,
  last,
  history,
}: Position & StoneChoice): object {
  return { mode, level, human: color, g, last, history };
}

/** Reads a saved match, or returns null if it is damaged. */
export function readMatch(saved: Fields): (Position & StoneChoice) | null {
  const { g, last, history, human } = saved;
  if (!isState(g) || !isSide(human) || !isList(history, isMoment) || history.length === 0) {
    return null;
  }
  return {
    mode: saved.mode === "2p" ? "2p" : "ai",
    level: readLevel(saved.level),
    color: human,
    g,
    last: isPointOrNone(last) ? last : -1,
    history,
    end: null,
  };
}

/** Takes back a person's last move together with the bot's reply. Returns false if there is none. */
export function takeBack(match: Position & StoneChoice): boolean {
  const { history, mode, color, g } = match;
  const steps = mode === "ai" && g.turn === color ? 2 : 1;
  if (history.length < steps) return false;
  const [before] = history.splice(-steps);
  match.g = before.g;
  match.last = before.last;
  return true;
}
