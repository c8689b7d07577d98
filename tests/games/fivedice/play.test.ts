/*
 * Finishes two games on the fivedice page: a saved one that lacks a single row, and a daily played
 * with keys from its first roll. The first checks the total and that the game is paid and its
 * session removed at the click, before the result appears. The second checks which keys count and
 * that dice and rolls survive a reload.
 */
import assert from "node:assert/strict";
import { pageTest } from "../../browser";
import { savedScore } from "../scores";

const GAME = "games/fivedice/index.html";
const sheet = {
  ones: 3,
  twos: 6,
  threes: 9,
  fours: 12,
  fives: 15,
  sixes: null,
  three: 20,
  four: 20,
  full: 25,
  small: 30,
  large: 40,
  yacht: 0,
  chance: 22,
};
/**
 * Rounds count from 0, so 12 is the last of the thirteen.
 */
const last = { dice: [6, 6, 6, 1, 2], held: Array(5).fill(false), rolls: 3, round: 12, seed: 0 };

pageTest(
  "the last row earns the bonus at 63, and the game is paid before its sheet opens",
  { lang: "en", clock: true, motion: true, stored: savedScore("fivedice", { ...last, sheet }) },
  async ({ page, open, stored, clock }) => {
    await open(GAME);
    await page.getByRole("button", { name: "Sixes: open, 18 points now" }).click();
    // The upper rows hold 45, and 18 for the sixes makes 63, which earns 35 more. With 157 from
    // the lower rows the total is 255.
    assert.equal(await page.locator(".fd-total .fd-val").textContent(), "255");
    assert.equal(await stored("fivedice.session"), null);
    assert(Number(await stored("app.coins")) >= 10);
    await clock.until(page.getByText("New best!"));
  },
);

pageTest(
  "a daily is played to its end by keys, through a reload",
  { lang: "en", clock: true },
  async ({ page, open, clock }) => {
    const daily = `${GAME}?daily=2026-11-20`;
    await open(daily);
    await page.keyboard.down("r");
    // A second press without a release is a key repeat and must not roll again: after the reload,
    // 2 rolls are still left.
    await page.keyboard.down("r");
    await page.keyboard.up("r");
    await page.keyboard.press("r"); // ignored: the player hasn't seen the dice yet
    await page.keyboard.press("2");
    await open(daily);
    await page.getByText("2 left").waitFor();
    await page.getByRole("button", { name: "Die 2", pressed: true }).waitFor();
    // a die keeps the focus while another one is held by its digit
    await page.getByRole("button", { name: "Die 1" }).focus();
    // Space acts on the focused die here and doesn't roll, so the count below is still 2 left.
    for (const key of ["3", "Space"]) await page.keyboard.press(key);
    await page.getByRole("button", { name: "Die 1", pressed: true }).waitFor();
    await page.getByText("2 left").waitFor();
    for (let round = 0; round < 13; round++) {
      await page.keyboard.press("Space");
      await page.keyboard.press("ArrowDown");
      await page.keyboard.press("Enter");
    }
    await clock.until(page.getByText("Sheet complete"));
  },
);
