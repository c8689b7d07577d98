import { fieldsOf, isWhole } from "../../game-kit/rules/checks";
import { type Kit, kitAfter, normKit } from "./kit";
import { type Raid, STAGES } from "./raid";

export interface Campaign {
  v: 1;
  unlocked: number; // the highest unlocked stage
  cur: number; // the stage selected when the page opens
  best: number[]; // scores, indexed by stage - 1
  kits: Record<number, Kit>; // the ship that each stage from the second on starts with
  done: boolean; // the last stage has been won
}

export const freshCamp = (): Campaign => ({
  v: 1,
  unlocked: 1,
  cur: 1,
  best: new Array(STAGES).fill(0),
  kits: {},
  done: false,
});

/** Reads a stored campaign and keeps whatever is valid. */
export function readCamp(stored: unknown): Campaign {
  const camp = freshCamp();
  const { v, unlocked, cur, best, kits, done } = fieldsOf(stored) ?? {};
  if (v !== 1 || !isWhole(unlocked, 1, STAGES)) return camp;
  camp.unlocked = unlocked;
  camp.cur = isWhole(cur, 1, unlocked) ? cur : unlocked;
  camp.done = done === true;
  if (Array.isArray(best)) {
    camp.best = camp.best.map((_, i) => (isWhole(best[i], 0, 1e9) ? best[i] : 0));
  }
  for (let stage = 2; stage <= unlocked; stage++) {
    const kit = fieldsOf(kits)?.[stage];
    if (kit) camp.kits[stage] = normKit(kit);
  }
  return camp;
}

/** A won stage passes its ship on to the next, even if a better one was stored there. */
export function recordStage(camp: Campaign, S: Raid): void {
  camp.best[S.stage - 1] = Math.max(camp.best[S.stage - 1], S.score);
  if (!S.won) return;
  if (S.stage === STAGES) camp.done = true;
  else {
    camp.cur = S.stage + 1;
    camp.unlocked = Math.max(camp.unlocked, camp.cur);
    camp.kits[camp.cur] = kitAfter(S);
  }
}
