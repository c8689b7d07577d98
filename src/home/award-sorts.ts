import type { Award } from "../core/player/achievements";

export const AWARD_SORTS = ["game", "earned", "locked", "recent", "name"] as const;
export type AwardSort = (typeof AWARD_SORTS)[number];

/** What an order is made from besides the awards. */
export interface AwardFacts {
  games: readonly { id: string }[]; // in catalogue order
  /** The game of an award; null for one of the whole app. */
  gameOf(id: string): string | null;
  /** When an award was earned, in ms since the epoch. */
  at(id: string): number | undefined;
  title(award: Award): string;
  lang: string;
}

interface Placed {
  award: Award;
  place: number; // in the table
  owner: number; // the game's place in the catalogue, the whole app before all
  earned: boolean;
  at: number; // 0 without a date
  title: string;
}

type Compare = (a: Placed, b: Placed) => number;

const UNLISTED = 1_000_000; // behind every game of the catalogue
const OLDEST = 1e12; // an earlier time is none: the award was earned before times were kept

/** When an award was earned; 0 when that is not known. */
export const earnedTime = (at: unknown): number => (typeof at === "number" && at > OLDEST ? at : 0);

const earnedFirst: Compare = (a, b) => Number(b.earned) - Number(a.earned);

const COMPARE: Record<AwardSort, (lang: string) => Compare> = {
  game: () => () => 0,
  earned: () => earnedFirst,
  locked: () => (a, b) => earnedFirst(b, a),
  recent: () => (a, b) => earnedFirst(a, b) || b.at - a.at,
  name(lang) {
    const { compare } = new Intl.Collator(lang || "fa");
    return (a, b) => compare(a.title, b.title);
  },
};

/** The awards in an order; those that it leaves equal go by game, then as in the table. */
export function orderAwards(list: readonly Award[], by: AwardSort, facts: AwardFacts): Award[] {
  const places = new Map(facts.games.map(({ id }, i) => [id, i]));
  const ownerOf = (game: string | null) => (game === null ? -1 : (places.get(game) ?? UNLISTED));
  const compare = COMPARE[by](facts.lang);
  return list
    .map((award, place): Placed => {
      const at = facts.at(award.id);
      return {
        award,
        place,
        owner: ownerOf(facts.gameOf(award.id)),
        earned: at !== undefined,
        at: earnedTime(at),
        title: by === "name" ? facts.title(award) : "",
      };
    })
    .sort((a, b) => compare(a, b) || a.owner - b.owner || a.place - b.place)
    .map(({ award }) => award);
}
