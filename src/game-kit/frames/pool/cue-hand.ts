import type { Shot } from "../../../cue/records";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { CueState } from "./pool-parts";

/** The least pull that shoots. */
const LEAST_POWER = 0.04;

/** What the controls of the cue see of their page, and may do to it. */
export interface CueHand<Frame extends PoolFrame = PoolFrame> {
  cue: CueState;
  frame(): Frame;
  /** Whether a person is to shoot. */
  humanTurn(): boolean;
  shoot(shot: Shot): void;
  /** Shows the table and the power bar as they are now. */
  redraw(): void;
}

/** Shoots with the pull that is made, if it ends as a shot should; else gives it up. */
export function letGo({ cue, humanTurn, shoot }: CueHand, end: PointerEvent): boolean {
  const shoots = end.type === "pointerup" && cue.power >= LEAST_POWER && humanTurn();
  if (shoots) shoot({ angle: cue.aimA, power: cue.power });
  else cue.power = 0;
  return shoots;
}
