import { isWholes } from "../../game-kit/rules/checks";
import { count, solution } from "./answers";
import { ANIMAL, CROSS, clash, connected, EMPTY, type Mark, type Regions, touching } from "./board";
import { generate, grow } from "./generator";
import { solve } from "./solver";

/** A game in progress. */
export interface TerritoriesGame {
  n: number; // cells per side
  reg: Regions;
  g: Mark[]; // the player's marks
  mistakes: number; // animals placed where they clashed with another
}

export function TerritoriesEngineFactory() {
  const SIZES = [6, 7, 8];

  const animalsOf = (g: Mark[]): number[] =>
    Array.from(g.keys()).filter((cell) => g[cell] === ANIMAL);

  /** For each cell, whether an animal on another cell rules out one there. */
  function ruledOut(n: number, reg: Regions, g: Mark[]): boolean[] {
    const animals = animalsOf(g);
    return g.map((_, cell) => animals.some((animal) => clash(n, reg, cell, animal)));
  }

  /** For each cell, whether it has an animal that clashes with another one. */
  const conflicts = (n: number, reg: Regions, g: Mark[]): boolean[] =>
    ruledOut(n, reg, g).map((is, cell) => is && g[cell] === ANIMAL);

  /** For each cell, whether it has no animal and can't have one, given those on the board. */
  const seen = (n: number, reg: Regions, g: Mark[]): boolean[] =>
    ruledOut(n, reg, g).map((is, cell) => is && g[cell] !== ANIMAL);

  /** With n animals and no clashes, every row, column and region has exactly one. */
  const won = (n: number, reg: Regions, g: Mark[]): boolean =>
    animalsOf(g).length === n && !conflicts(n, reg, g).includes(true);

  /** What a tap turns a mark into. */
  const cycle = (mark: Mark): Mark => (mark === EMPTY ? CROSS : mark === CROSS ? ANIMAL : EMPTY);

  const stars = (mistakes: number): number => Math.max(1, 3 - Math.max(0, mistakes));

  /** Whether a stored value is a valid game. */
  function valid(saved: unknown): saved is TerritoriesGame {
    const { n, reg, g, mistakes } = (saved ?? {}) as Record<string, unknown>;
    if (!SIZES.includes(n as number)) return false;
    const side = Number(n);
    return (
      isWholes(reg, side * side, 0, side - 1) &&
      isWholes(g, side * side, 0, ANIMAL) &&
      reg.slice(0, side).every((_, region) => connected(side, reg, region)) &&
      typeof mistakes === "number" &&
      mistakes >= 0
    );
  }

  return {
    SIZES,
    EMPTY,
    CROSS,
    ANIMAL,
    clash,
    touching,
    solution,
    grow,
    connected,
    solve,
    count,
    generate,
    conflicts,
    seen,
    won,
    cycle,
    stars,
    valid,
  };
}

export type TerritoriesEngine = ReturnType<typeof TerritoriesEngineFactory>;
