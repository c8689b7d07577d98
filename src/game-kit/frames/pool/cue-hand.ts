import type { Shot } from "../../../cue/records";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { CueState } from "./pool-parts";

/** A weaker pull doesn't shoot. */
const MIN_POWER = 0.04;

/** What the cue controls can read and do on their page. */
export interface CueHand<Frame extends PoolFrame = PoolFrame> {
  cue: CueState;
  frame(): Frame;
  /** Whether a person is to shoot. */
  humanTurn(): boolean;
  shoot(shot: Shot): void;
  /** Redraws the table and the power bar. */
  redraw(): void;
}

/** Ends a pull: shoots if it was strong enough and not cancelled. Returns whether it has shot. */
export function letGo({ cue, humanTurn, shoot }: CueHand, end: PointerEvent): boolean {
  const isShot = end.type === "pointerup" && cue.power >= MIN_POWER && humanTurn();
  if (isShot) shoot({ angle: cue.aimA, power: cue.power });
  else cue.power = 0;
  return isShot;
}
