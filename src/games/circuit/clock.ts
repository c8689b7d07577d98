import { Tavrin } from "../../core/tavrin";
import { DT } from "./race";

/** Writes a time in steps as seconds with two decimals. */
export const plainSeconds = (steps: number): string => (steps * DT).toFixed(2);

/** The same in the player's language. */
export const seconds = (steps: number): string => Tavrin.decimal(steps * DT, 2);

/** Records are stored in whole ms. */
export const toMs = (steps: number): number => Math.round(steps * DT * 1000);
export const fromMs = (ms: number): number => ms / 1000 / DT;
