import type { ThrowPage } from "../../game-kit/frames/throw/throw";
import type { Who } from "../../game-kit/frames/throw/throw-parts";
import type { Aim } from "../../game-kit/rules/ballistics";
import type { Arm, Match } from "./match";
import type { Blast, Sim } from "./shot";

/** Points that float up from the field. */
export interface Floater {
  x: number;
  y: number;
  text: string;
  seat: number | null; // whose colour they have; null for damage to oneself
}

export interface Game extends Who {
  M: Match;
  best: number; // the most damage that a shot from this phone has done
  // the fields below are not saved
  arm: Arm; // picked for the next shot
  isBlocked: boolean; // whether the tank's last step was refused
  /** What the last shot did, and when it landed, in ms. */
  impact: { t0: number; blasts: Blast[]; floaters: Floater[] } | null;
}

export const gameOf = ({ mode, level }: Who, M: Match, best = 0): Game => ({
  mode,
  level,
  M,
  best,
  arm: "shell",
  isBlocked: false,
  impact: null,
});

export interface Shot extends Aim {
  arm: Arm;
  sim: Sim;
  /** Between two phones: the expected digest of the match after this shot. */
  sum?: string;
}

export type Flow = ThrowPage<Game, Shot>;
