import { Tavrin } from "../../../core/tavrin";
import type { PageText } from "../../page/page";
import type { PoolFrame } from "../../rules/cue/pool-frame";
import type { PoolText } from "./pool-texts";

export const isBot = (F: PoolFrame, seat: number): boolean => F.mode === "ai" && seat === 1;

/** Whether a seat goes by "You": a sentence about it has a key of its own. */
export const isYou = (seat: number): boolean => seat === 0 && !Tavrin.state.profile.name;

export function seatName(t: PageText<PoolText>, F: PoolFrame, seat: number): string {
  if (seat === 0) return Tavrin.state.profile.name || t("you");
  return isBot(F, seat) ? `${t("rival")} · ${t(F.level)}` : t("player2");
}

/** Says who is to shoot. */
export const turnText = (t: PageText<PoolText>, F: PoolFrame): string =>
  isYou(F.turn) ? t("yourTurn") : t("turnOf", { n: seatName(t, F, F.turn) });

/** Whether the player has beaten the bot. */
export const hasBeatenBot = (F: PoolFrame): boolean => F.mode === "ai" && F.winner === 0;

/** Whether the shot that this seat played can earn an award. */
export const playsForAwards = (F: PoolFrame, seat: number): boolean =>
  F.mode !== "daily" && !isBot(F, seat);

/** A figure of each seat, such as the two scores. */
export const bothSeats = (figures: number[]): string => Tavrin.pair(figures, " – ");
