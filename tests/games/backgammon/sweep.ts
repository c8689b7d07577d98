import type { OwnWays } from "../../player";

/** Random taps seldom find a checker and its destination. */
export const begin: OwnWays["begin"] = async (page, clock) => {
  await clock.run(2000);
  for (const key of ["ArrowDown", "Enter", "Enter"]) await page.keyboard.press(key);
};
