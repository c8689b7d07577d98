import { withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { free, type LinkUpState, team } from "./board";
import { score, WIN } from "./resistance";
import { chain, need } from "./routes";

// how many of the best-rated crossings the hard bot tries, and how many as answers to each of them
const CANDIDATE_COUNT = 6;
const ANSWER_COUNT = 12;
const TIE = 1e-9;

interface Rated {
  cell: number;
  value: number;
}

function withLink(state: LinkUpState, cell: number, side: number): LinkUpState {
  const own = state.own.slice();
  own[cell] = side;
  return { ...state, own };
}

/** Blocks a threat half of the time; otherwise it mostly shortens its own path, or plays anywhere. */
function stumble(state: LinkUpState, threat: number | undefined, random: () => number): number {
  if (threat !== undefined && random() < 0.5) return threat;
  const side = team(state.turn);
  const now = need(state, side);
  const helpful = free(state).filter((cell) => need(withLink(state, cell, side), side) < now);
  return withDraws(random).pick(helpful.length > 0 && random() < 0.7 ? helpful : free(state));
}

/** The candidate with the best worst case after the rival's answer. */
function lookAhead(state: LinkUpState, ranked: Rated[]): number {
  const side = team(state.turn);
  let best: Rated = { cell: -1, value: Number.NEGATIVE_INFINITY };
  for (const candidate of ranked.slice(0, CANDIDATE_COUNT)) {
    const next = withLink(state, candidate.cell, side);
    const outcomes = ranked
      .slice(0, ANSWER_COUNT)
      .filter((answer) => answer !== candidate)
      .map(({ cell }) => withLink(next, cell, 1 - side))
      .map((answered) => (chain(answered, 1 - side) ? -WIN : score(answered, side)));
    const value = outcomes.length > 0 ? Math.min(...outcomes) : candidate.value;
    if (value > best.value + TIE) best = { cell: candidate.cell, value };
  }
  return best.cell;
}

/** The bot's crossing for the seat to move; -1 if the game is over. */
export function think(state: LinkUpState, level: Level, random: () => number): number {
  const open = free(state);
  if (state.winner >= 0 || open.length === 0) return -1;
  const side = team(state.turn);
  const winsFor = (who: number) => open.find((cell) => chain(withLink(state, cell, who), who));
  const winning = winsFor(side);
  if (winning !== undefined) return winning;
  const threat = winsFor(1 - side);
  if (level === "easy") return stumble(state, threat, random);
  if (threat !== undefined) return threat;

  const noise = () => (level === "hard" ? 0 : 4 * random());
  const ranked = open
    .map((cell) => ({ cell, value: score(withLink(state, cell, side), side) + noise() }))
    .sort((a, b) => b.value - a.value || a.cell - b.cell);
  return level === "hard" ? lookAhead(state, ranked) : ranked[0].cell;
}
