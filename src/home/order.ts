import { Tavrin } from "../core/tavrin";
import { type GameEntry, gameName } from "./catalogue";

export const SORTS = ["default", "name", "recent", "played", "new", "updated"] as const;
export type Sort = (typeof SORTS)[number];

/** A game with its index before sorting, which is the last tie-break. */
interface Placed {
  game: GameEntry;
  place: number;
}

type Compare = (a: Placed, b: Placed) => number;

/** The rank of games that were never opened: after all others. */
const NEVER_OPENED = 1_000_000;

const laterFirst = (a: string, b: string): number => (a === b ? 0 : a < b ? 1 : -1);

function byRecent(): Compare {
  const opened = new Map(Tavrin.recent.list().map((id, i) => [id, i]));
  const rank = ({ game }: Placed) => opened.get(game.id) ?? NEVER_OPENED;
  return (a, b) => rank(a) - rank(b);
}

const COMPARE: Record<Sort, () => Compare> = {
  default: () => () => 0,
  name() {
    const { compare } = new Intl.Collator(Tavrin.state.settings.lang || "fa");
    return (a, b) => compare(gameName(a.game), gameName(b.game));
  },
  recent: byRecent,
  played() {
    const { byGame } = Tavrin.stats.get();
    const plays = ({ game }: Placed) => byGame[game.id]?.plays ?? 0;
    const recent = byRecent();
    return (a, b) => plays(b) - plays(a) || recent(a, b);
  },
  new: () => (a, b) => laterFirst(a.game.added, b.game.added) || b.place - a.place,
  updated() {
    const day = ({ game }: Placed) => game.updated ?? game.added ?? "";
    // on the same day, a new game comes before one that only changed
    const changed = (item: Placed) => Number(item.game.added !== day(item));
    return (a, b) => laterFirst(day(a), day(b)) || changed(a) - changed(b);
  },
};

/** Sorts the games; `list` is in catalogue order. */
export function sortGames(list: readonly GameEntry[], by: Sort): GameEntry[] {
  const compare = COMPARE[by]();
  return list
    .map((game, place) => ({ game, place }))
    .sort((a, b) => compare(a, b) || a.place - b.place)
    .map(({ game }) => game);
}
