import { Tavrin } from "../../../core/tavrin";
import type { RivalSight } from "../../cards/rival-box";
import type { PageText } from "../../page/page";
import { facts } from "../../panels/facts";
import type { CardMatchText } from "./card-match-texts";

const t: PageText<CardMatchText> = (key, vars) => Tavrin.t(key, vars);

/** A longer fan wouldn't fit in its box; the number of cards is written below it anyway. */
const MAX_BACKS = 9;

/** The player is "You", even with a name in the profile; bots are named by their seat number. */
export const seatName = (seat: number): string =>
  seat === 0 ? t("you") : t("rivalN", { n: Tavrin.num(seat) });

export const cardsText = (cards: number): string =>
  cards === 1 ? t("oneCard") : t("cardsN", { n: Tavrin.num(cards) });

export const thinkingText = (seat: number): string => t("thinking", { n: seatName(seat) });

/** Result title of a match that `seat` has won. */
export const winnerText = (seat: number): string =>
  seat === 0 ? t("matchWon") : t("matchLost", { n: seatName(seat) });

/** Contents of the rivals' boxes. `turn` is -1 when nobody is to move. */
export const rivalSights = (hands: number[][], turn: number, scores?: string[]): RivalSight[] =>
  hands
    .map(({ length }, seat) => ({
      name: seatName(seat),
      backs: Math.min(length, MAX_BACKS),
      count: facts(cardsText(length), scores?.[seat]),
      isOn: seat === turn,
    }))
    .slice(1);
