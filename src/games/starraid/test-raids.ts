import { StarRaidEngineFactory } from "./engine";
import type { Raid } from "./raid";

const engine = StarRaidEngineFactory();

/** A stage whose flagship and escort have just taken their places. The ship can't be hurt. */
export function facingFlagship(stage: number): Raid {
  const S = { ...engine.newRun(1, { stage, kit: { wl: 3, rf: 2, sh: 1 } }), wave: 4, timer: 0 };
  S.p.inv = 999;
  do engine.step(S);
  while (S.foes.some(({ st }) => st === "wait" || st === "enter"));
  return S;
}
