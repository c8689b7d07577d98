import type { Award } from "../core/player/achievements";

export const AWARD_SORTS = ["game", "earned", "locked", "recent", "name"] as const;
export type AwardSort = (typeof AWARD_SORTS)[number];

/** What sorting needs to know, besides the awards. */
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
  place: number; // index in the table of awards
  owner: number; // index of the game in the catalogue; -1 for the whole app
  earned: boolean;
  at: number; // 0 without a date
  title: string;
}

type Compare = (a: Placed, b: Placed) => number;

const UNLISTED = 1_000_000; // after every game of the catalogue
const FIRST_TIME = 1e12; // a smaller value is no time: the award was earned before times were kept

/** When an award was earned, in ms since the epoch; 0 if that isn't known. */
export const earnedTime = (at: unknown): number =>
  typeof at === "number" && at > FIRST_TIME ? at : 0;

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

/** Sorts the awards. Equal ones are ordered by game, then as in the table of awards. */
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
