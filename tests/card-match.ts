import type { Page } from "playwright-core";
import type { Visit } from "./browser";

/** The records of a visitor who left this match of a card game. It isn't a daily. */
export const savedMatch = (id: string, match: object) => ({
  [`${id}.session`]: { inProgress: true, m: { level: "medium", daily: null, ...match } },
});

/** The match that a card game has saved. */
export const matchOf = async <Match>({ stored }: Visit, id: string): Promise<Match> =>
  ((await stored(`${id}.session`)) as { m: Match }).m;

/** Taps a card of the hand, such as "10♥", on the strip that the next card doesn't cover. */
export const tapCard = (page: Page, label: string): Promise<void> =>
  page
    .locator(`.tv-hand > [aria-label^="${label}"]`)
    .first()
    .click({ position: { x: 8, y: 30 } });

export const statusOf = (page: Page): Promise<string | null> =>
  page.locator(".tv-cardmatch__status").textContent();
