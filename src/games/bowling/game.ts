import type { ThrowPage } from "../../game-kit/frames/throw/throw";
import type { Who } from "../../game-kit/frames/throw/throw-parts";
import type { Roll, Sample } from "./physics";
import type { Bowling } from "./sheet";

/** A roll is shown faster than it was simulated: so many of its samples in a ms. */
export const SAMPLES_PER_MS = (60 * 1.35) / 1000;

export interface Game extends Who {
  s: Bowling;
  stand: number[]; // where each seat let go of its last ball
  // of seat 0
  strikes: number;
  spares: number;
  run: number; // strikes in a row
  /** From the end of a roll to the next turn: how the pins lie, and whether it is called out. */
  shown: { fallen: Sample; isBig: boolean } | null;
}

export interface Ball extends Roll {
  x: number; // where it was let go
  hits: number; // pins whose knock has sounded
}

export type Flow = ThrowPage<Game, Ball>;
