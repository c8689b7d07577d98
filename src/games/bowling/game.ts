import type { ThrowPage } from "../../game-kit/frames/throw/throw";
import type { Who } from "../../game-kit/frames/throw/throw-parts";
import type { Roll, Sample } from "./physics";
import type { Bowling } from "./sheet";

/** Samples of a roll shown per millisecond, which is 1.35 times the simulated speed. */
export const SAMPLES_PER_MS = (60 * 1.35) / 1000;

export interface Game extends Who {
  s: Bowling;
  stand: number[]; // x where each seat released its last ball
  // these three are counted for seat 0 only
  strikes: number;
  spares: number;
  run: number; // strikes in a row
  /** The end of the last roll, until the next turn. `isBig` means a strike or a spare. */
  shown: { fallen: Sample; isBig: boolean } | null;
}

export interface Ball extends Roll {
  x: number; // where it was released
  hits: number; // fallen pins whose sound has been played
}

export type Flow = ThrowPage<Game, Ball>;
