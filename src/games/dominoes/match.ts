import { LEVEL_OPTION, type Options } from "../../game-kit/page/choices";
import { type Fields, fieldsOf, isWhole, isWholes, oneOf } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import type { DominoesEngine } from "./engine";
import { ARMS, type Hand } from "./hand";

export const RULES = ["fives", "plain"] as const;
export const GOALS = [100, 200];

/** What the player chooses for a match, stored as `prefs`. */
export interface Choice {
  rules: (typeof RULES)[number]; // All Fives, or plain dominoes
  goal: number; // points that win the match
  level: Level; // the bot's
}

export const DAILY_CHOICE: Choice = { rules: "fives", goal: 100, level: "medium" };

/** Hands until somebody has the points of the goal. */
export interface Match extends Choice {
  daily: string | null;
  score: number[]; // the person's and the bot's
  hands: number; // finished and counted
  leader: number | null; // who won the last hand that had a winner, and leads the next one
  best: number; // the most that the person has scored with one tile
  done: boolean;
  H: Hand;
}

export const CHOICE: Options<Choice> = {
  rules: { known: RULES, usual: "fives" },
  goal: { known: GOALS, usual: 200 },
  level: LEVEL_OPTION,
};

export const hasReachedGoal = ({ score, goal }: Match): boolean => Math.max(...score) >= goal;

/** Whether something would be lost with the match. */
export const isUnderWay = ({ done, hands, H }: Match): boolean =>
  !done && (hands > 0 || H.log.length > 0);

/** Whether every tile lies where it fits, and the hand is over only when it has a result. */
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

/** Reads a saved match; null when it is damaged. */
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
