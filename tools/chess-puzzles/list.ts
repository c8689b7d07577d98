import { parse } from "../../src/games/chess/position";
import type { PuzzleList, PuzzleRow } from "../../src/games/chess/puzzle-set";
import { mates, type Puzzle, pliesOf } from "./line";

export interface Candidate extends Puzzle {
  id: string;
  rating: number;
  /** The game that it comes from. */
  source: string;
}

const TIER_ROWS = 200;
const MAX_PER_GAME = 2;
/** Puzzles per tier that may end alike. Otherwise, too many knights take rooks in corners. */
const MAX_ALIKE = 6;

/**
 * The ratings in each tier, and the mix that it should have: how many puzzles of one, two, three
 * and four moves end in mate, and how many win in another way.
 */
export const TIERS = {
  easy: { from: 800, below: 1300, mates: [23, 48, 9, 2], gains: [0, 88, 29, 1] },
  medium: { from: 1300, below: 1700, mates: [7, 22, 12, 1], gains: [0, 86, 59, 13] },
  hard: { from: 1700, below: 2300, mates: [1, 11, 16, 3], gains: [0, 56, 89, 24] },
};

type Tier = (typeof TIERS)[keyof typeof TIERS];

const tagOf = (puzzle: Puzzle) => (pliesOf(puzzle).some(mates) ? `m${puzzle.line.length / 2}` : "");

/** How a puzzle ends: the piece that moves, what it takes and where, from the solver's side. */
function endingOf(puzzle: Puzzle): string {
  const { before, move } = pliesOf(puzzle)[puzzle.line.length - 1];
  return `${move.piece}${move.captured}${before.turn === "w" ? move.to : move.to ^ 56}`.toLowerCase();
}

/**
 * Picks the puzzles of a tier. Each range of a hundred rating points has its turn, as long as it
 * has candidates, and supplies the kind of puzzle that is most needed.
 */
function pickTier(tier: Tier, candidates: Candidate[], accept: (one: Candidate) => boolean) {
  const hundreds = Array.from({ length: (tier.below - tier.from) / 100 }, (_, i) =>
    candidates
      .filter(({ rating }) => Math.floor((rating - tier.from) / 100) === i)
      .map((one) => ({ ...one, tag: tagOf(one), opponent: parse(one.fen).turn })),
  );
  const had = { mates: [0, 0, 0, 0], gains: [0, 0, 0, 0], w: 0, b: 0 };
  const rows: PuzzleRow[] = [];
  const endings: string[] = [];

  function want({ line, tag, opponent }: (typeof hundreds)[0][0]): number {
    const kind = tag ? "mates" : "gains";
    const moves = line.length / 2 - 1;
    const shareHad = (had[kind][moves] + 0.5) / (tier[kind][moves] + 0.01);
    return -shareHad - had[opponent] / 1000;
  }

  while (rows.length < TIER_ROWS) {
    const open = hundreds.filter((hundred) => hundred.length > 0);
    if (open.length === 0) {
      throw new Error(`Too few puzzles are rated from ${tier.from} to ${tier.below - 1}.`);
    }
    const left = open[rows.length % open.length];
    const best = left.reduce((a, b) => (want(b) > want(a) ? b : a));
    left.splice(left.indexOf(best), 1);
    const ending = endingOf(best);
    if (endings.filter((one) => one === ending).length >= MAX_ALIKE || !accept(best)) continue;
    endings.push(ending);
    had[best.tag ? "mates" : "gains"][best.line.length / 2 - 1]++;
    had[best.opponent]++;
    rows.push([best.id, best.fen, best.line.join(" "), best.rating, best.tag]);
  }
  return rows.sort((a, b) => a[3] - b[3] || (a[0] < b[0] ? -1 : 1));
}

/** Of equally good candidates, the first is picked. `isSound` is only called if one is needed. */
export function pickList(candidates: Candidate[], isSound = (_: Candidate) => true): PuzzleList {
  const taken: Candidate[] = [];
  const accept = (one: Candidate) => {
    const isTwin = taken.some(({ fen, id }) => fen === one.fen || id === one.id);
    const siblings = taken.filter(({ source }) => source === one.source).length;
    if (isTwin || siblings >= MAX_PER_GAME || !isSound(one)) return false;
    taken.push(one);
    return true;
  };
  // hard puzzles are the rarest, so they are picked first
  const hard = pickTier(TIERS.hard, candidates, accept);
  const medium = pickTier(TIERS.medium, candidates, accept);
  return { easy: pickTier(TIERS.easy, candidates, accept), medium, hard };
}

/** The source code of the game's script with the puzzles. */
export function listSource(list: PuzzleList, origin: string): string {
  const line = (row: PuzzleRow) =>
    `    [${row.map((value) => JSON.stringify(value)).join(", ")}],\n`;
  const tiers = Object.entries(list).map(
    ([name, rows]) => `  ${name}: [\n${rows.map(line).join("")}  ],\n`,
  );
  return `// Written by \`npm run puzzles\`: ${origin}.
import type { PuzzleList } from "./puzzle-set";

// biome-ignore format: one row a line
export const CHESS_PUZZLES: PuzzleList = {
${tiers.join("")}};
`;
}
