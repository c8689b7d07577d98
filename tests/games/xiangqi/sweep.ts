import type { Page } from "playwright-core";
import { tap } from "./board";

/** Makes a first move, as two random taps seldom do. */
export const begin = (page: Page) => tap(page, 70, 67);
