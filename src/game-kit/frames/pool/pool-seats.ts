import { Tavrin } from "../../../core/tavrin";
import type { PageText } from "../../page/page";
import { makeSeats, type Seats, usualSitter } from "../../panels/seats";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { PoolText } from "./pool-texts";

export const isBot = (F: PoolFrame, seat: number): boolean => F.mode === "ai" && seat === 1;

/** The seats of a frame. */
export const seatsOf = (t: PageText<PoolText>, F: PoolFrame): Seats =>
  makeSeats(t, {
    seats: () => (F.mode === "daily" ? [0] : [0, 1]),
    sitter: (seat) => (isBot(F, seat) ? "rival" : usualSitter(seat, true)),
    level: () => F.level,
  });

/** The text that says whose shot it is. */
export const turnText = (t: PageText<PoolText>, F: PoolFrame): string =>
  seatsOf(t, F).whoseTurn(F.turn);

/** Whether the player has beaten the bot. */
export const hasBeatenBot = (F: PoolFrame): boolean => F.mode === "ai" && F.winner === 0;

/** Whether a shot by this seat can earn awards. */
export const playsForAwards = (F: PoolFrame, seat: number): boolean =>
  F.mode !== "daily" && !isBot(F, seat);

/** Joins one figure per seat, such as the scores. */
export const bothSeats = (figures: number[]): string => Tavrin.pair(figures, " – ");
