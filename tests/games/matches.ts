import type { Fields } from "../../src/game-kit/rules/checks";
import { awardsOf, type Visit } from "../browser";

/**
 * A stored match, against the medium bot unless its fields say otherwise. `daily` makes it that
 * day's.
 */
export const savedMatch = (id: string, key: "s" | "g", fields: Fields) => ({
  [`${id}.session${fields.daily ? `.daily.${fields.daily}` : ""}`]: {
    inProgress: true,
    [key]: {
      mode: key === "g" ? "bot" : "ai",
      level: "medium",
      daily: null,
      elapsed: 60_000,
      ...fields,
    },
  },
});

/** What has been earned so far: the coins, and the game's awards by their prefix. */
export async function earned(visit: Visit, prefix: string) {
  return {
    coins: Number(await visit.stored("app.coins")),
    awards: await awardsOf(visit, prefix),
  };
}

/** Presses a drawn board. x and y are fractions of its width and height. */
export async function pressBoard({ page }: Visit, x: number, y: number): Promise<void> {
  const box = await page.locator(".tv-canvas").boundingBox();
  if (!box) throw new Error("no board");
  await page.mouse.click(box.x + x * box.width, box.y + y * box.height);
}

export async function pressKeys({ page }: Visit, ...keys: string[]): Promise<void> {
  for (const key of keys) await page.keyboard.press(key);
}

/** Starts a match from the dialog, after tapping these options in it. */
export async function startWith({ page, clock }: Visit, ...options: string[]): Promise<void> {
  await page.getByRole("button", { name: "Settings" }).click();
  await clock.run(500); // or the next tap would count as the second of a double tap
  for (const name of options) await page.getByRole("tab", { name, exact: true }).click();
  await page.getByRole("button", { name: "Start", exact: true }).click();
  await clock.until(async () => (await page.locator(".tv-scrim").count()) === 0);
}
