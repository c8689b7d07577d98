import type { Page } from "playwright-core";
import type { Visit } from "../browser";
import type { Clock } from "../clock";

/** Throws once by key, and lets the turns pass until it is a person's turn again. */
export async function firstRoll(page: Page, clock: Clock): Promise<void> {
  await page.keyboard.press("r");
  await clock.run(20_000, 100);
}

/** Makes every die from now on show this face. */
export const loadDice = ({ page }: Visit, face: number) =>
  page.evaluate(`Math.random = () => ${(face - 0.5) / 6}`);

/** The saved race. */
export const savedRace = async <Game>({ stored }: Visit, id: string, slot = "session") =>
  ((await stored(`${id}.${slot}`)) as { g: Game } | null)?.g;
