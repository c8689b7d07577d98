import { Tavrin } from "../../../core/tavrin";
import type { RivalSight } from "../../cards/rival-box";
import type { PageText } from "../../page/page";
import { facts } from "../../panels/facts";
import type { CardMatchText } from "./card-match-texts";

const t: PageText<CardMatchText> = (key, vars) => Tavrin.t(key, vars);

/** A longer fan would not fit its box, and the count stands under it. */
const MOST_BACKS = 9;

/** The player is "You", whatever the profile says; a bot goes by its seat. */
export const seatName = (seat: number): string =>
  seat === 0 ? t("you") : t("rivalN", { n: Tavrin.num(seat) });

export const cardsText = (cards: number): string =>
  cards === 1 ? t("oneCard") : t("cardsN", { n: Tavrin.num(cards) });

export const thinkingText = (seat: number): string => t("thinking", { n: seatName(seat) });

/** The title of a match that a seat has won. */
export const winnerText = (seat: number): string =>
  seat === 0 ? t("matchWon") : t("matchLost", { n: seatName(seat) });

/** What the rivals' boxes say. `turn` is -1 when nobody is to move; a score follows the count. */
export const rivalSights = (hands: number[][], turn: number, scores?: string[]): RivalSight[] =>
  hands
    .map(({ length }, seat) => ({
      name: seatName(seat),
      backs: Math.min(length, MOST_BACKS),
      count: facts(cardsText(length), scores?.[seat]),
      isOn: seat === turn,
    }))
    .slice(1);
