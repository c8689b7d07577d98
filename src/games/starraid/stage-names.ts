/*
 * Turns a stage number, counted from 1, into its text key and its translated name.
 */
import type { GamePage } from "../../game-kit/page/page";
import type { texts } from "./texts";

export type Page = GamePage<keyof typeof texts.en>;

export const STAGE_KEYS = ["st1", "st2", "st3", "st4", "st5", "st6", "st7", "st8", "st9"] as const;

export const stageName = (t: Page["t"], stage: number): string => t(STAGE_KEYS[stage - 1]);
