import { Tavrin } from "../../../core/tavrin";
import type { PageText } from "../../page/page";
import { makeSeats, type Seats, usualSitter } from "../../panels/seats";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { PoolText } from "./pool-texts";

export const isBot = (F: PoolFrame, seat: number): boolean => F.mode === "ai" && seat === 1;

/** Who plays a frame. */
export const seatsOf = (t: PageText<PoolText>, F: PoolFrame): Seats =>
  makeSeats(t, {
    seats: () => (F.mode === "daily" ? [0] : [0, 1]),
    sitter: (seat) => (isBot(F, seat) ? "rival" : usualSitter(seat, true)),
    level: () => F.level,
  });

/** Says who is to shoot. */
export const turnText = (t: PageText<PoolText>, F: PoolFrame): string =>
  seatsOf(t, F).whoseTurn(F.turn);

/** Whether the player has beaten the bot. */
export const hasBeatenBot = (F: PoolFrame): boolean => F.mode === "ai" && F.winner === 0;

/** Whether the shot that this seat played can earn an award. */
export const playsForAwards = (F: PoolFrame, seat: number): boolean =>
  F.mode !== "daily" && !isBot(F, seat);

/** A figure of each seat, such as the two scores. */
export const bothSeats = (figures: number[]): string => Tavrin.pair(figures, " – ");
