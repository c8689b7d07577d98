import type { Page } from "playwright-core";
import { tap } from "./board";

/** Two random taps seldom make a move. */
export const begin = (page: Page) => tap(page, 70, 67);
