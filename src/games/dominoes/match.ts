import { LEVEL_OPTION, type Options } from "../../game-kit/page/choices";
import { type Fields, fieldsOf, isWhole, isWholes, oneOf } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import type { DominoesEngine } from "./engine";
import { ARMS, type Hand } from "./hand";

export const RULES = ["fives", "plain"] as const;
export const GOALS = [100, 200];

/** The player's choices for a match, stored in `prefs`. */
export interface Choice {
  rules: (typeof RULES)[number]; // All Fives, or plain dominoes
  goal: number; // points needed to win
  level: Level; // of the bot
}

export const DAILY_CHOICE: Choice = { rules: "fives", goal: 100, level: "medium" };

/** A match lasts until a player reaches the goal. */
export interface Match extends Choice {
  daily: string | null;
  score: number[]; // the player's and the bot's
  hands: number; // finished and scored
  leader: number | null; // who leads the next hand: the last one to have won a hand
  best: number; // the most points that the player has scored with one tile
  done: boolean;
  H: Hand;
}

export const CHOICE: Options<Choice> = {
  rules: { allowed: RULES, fallback: "fives" },
  goal: { allowed: GOALS, fallback: 200 },
  level: LEVEL_OPTION,
};

export const hasReachedGoal = ({ score, goal }: Match): boolean => Math.max(...score) >= goal;

/** Whether abandoning the match would lose any progress. */
export const isUnderWay = ({ done, hands, H }: Match): boolean =>
  !done && (hands > 0 || H.log.length > 0);

/** Whether every played tile fits where it is, and the hand has a result if it is over. */
function isSound(engine: DominoesEngine, H: Hand): boolean {
  const { root, arms, hands, passes, over, log } = H;
  const isLaid = ARMS.every((side) => {
    let pip = engine.open({ ...H, arms: { ...arms, [side]: [] } }, side);
    return arms[side].every(({ t, out, dbl }) => {
      const far = t[0] === pip ? t[1] : t[0];
      const fits = t.includes(pip) && out === far && dbl === engine.isDouble(t);
      pip = out;
      return fits;
    });
  });
  const hasBranches = arms.u.length + arms.d.length > 0;
  const mayBranch = engine.spinner(H) && arms.l.length > 0 && arms.r.length > 0;
  if (!isLaid || (hasBranches && !mayBranch) || !Array.isArray(log)) return false;
  if (!over) return over === false && isWhole(passes, 0, 1) && hands.every(({ length }) => length);
  const { winner, how, bonus } = fieldsOf(H.result) ?? {};
  return (
    root !== null &&
    isWhole(winner, -1, 1) &&
    isWhole(bonus, 0) &&
    (how === "out" ? hands[winner]?.length === 0 : how === "blocked")
  );
}

/** Reads a saved match, or returns null if it is damaged. */
export function readMatch(
  engine: DominoesEngine,
  saved: Fields,
  daily: string | null,
): Match | null {
  const { H, score, hands, leader, best } = saved;
  const level = oneOf(LEVELS, saved.level, null);
  const goal = oneOf(GOALS, saved.goal, null);
  if (!engine.valid(H) || !isSound(engine, H) || !isWholes(score, 2, 0) || !level || !goal) {
    return null;
  }
  return {
    level,
    goal,
    daily,
    score,
    H,
    done: false,
    rules: saved.rules === "plain" ? "plain" : "fives",
    hands: isWhole(hands, 0) ? hands : 0,
    leader: isWhole(leader, 0, 1) ? leader : null,
    best: isWhole(best, 0) ? best : 0,
  };
}
