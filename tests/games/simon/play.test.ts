/*
 * Plays Simon against the same sequences as the page, since both derive them from the same seeds.
 * The tests follow the lit pads in time, answer by mouse, keys or raw pointer events, and then
 * compare the coins, session and daily record. Answers count once “Now repeat it” is shown, so a
 * test has to wait for that text before each round's notes.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { rng } from "../../../src/core/random";
import { SimonEngineFactory } from "../../../src/games/simon/engine";
import { pageTest } from "../../browser";
import { hideAndShow } from "../runs";

const DAY = "2026-11-20";
const { sequence } = SimonEngineFactory();

/**
 * Gives the index of the lit pad, or -1 while none is lit. The pads are read in one call, so they
 * are all seen at the same moment.
 */
const litPad = (page: Page) =>
  page
    .locator(".sm-pad")
    .evaluateAll((pads) => pads.findIndex((pad) => pad.matches(".sm-pad--lit")));

pageTest(
  "a round plays on an even beat, again after a pause, and a mistake shows the pad that was due",
  {
    lang: "en",
    clock: true,
    stored: { "simon.session": { seed: 2, round: 4, tries: 1, daily: null } },
  },
  async ({ page, open, clock, stored }) => {
    const notes = sequence(rng(2), 5);
    // With a repeated pad among the four notes, the dark gap checked below is what separates one
    // note from the next.
    assert(
      notes.slice(0, 3).some((pad, i) => pad === notes[i + 1]),
      "a pad comes twice in a row",
    );
    await open("games/simon/index.html");
    await page.getByText("Round 4").waitFor();
    await page.keyboard.press("Space");
    // Looks 20 ms into the first note, which starts after 500 ms. Each pass of the loop then takes
    // 488 + 220 = 708 ms, so the samples stay in place only if the beat is even.
    await clock.run(500 + 20);
    for (const pad of notes.slice(0, 4)) {
      assert.equal(await litPad(page), pad);
      await page.keyboard.press("1"); // doesn't count yet
      await clock.run(488);
      assert.equal(await litPad(page), -1);
      await clock.run(220);
    }
    const pads = page.locator(".sm-pad");
    // One right answer before the pause. The round is then shown again, and has to be answered
    // from its first note.
    await pads.nth(notes[0]).click();
    await hideAndShow(page);
    await page.getByText("Watch and listen…").waitFor();
    await clock.until(page.getByText("Now repeat it"));
    for (const pad of notes.slice(0, 4)) await pads.nth(pad).click();
    await page.getByText("✓").waitFor();

    await page.getByRole("button", { name: "Help" }).click(); // the round waits, and is shown again
    await clock.run(10_000);
    await page.keyboard.press("Escape");
    await clock.until(page.getByText("Watch and listen…"));
    await clock.until(page.getByText("Now repeat it"));
    // Letters work as well as digits: q, w, a and s stand for pads 0 to 3. The next pad round is a
    // sure mistake, for example 0 after 3.
    await page.keyboard.press("qwas"[(notes[0] + 1) % 4]);
    await page.keyboard.press("Space"); // can't start a game before the result
    await clock.run(600);
    assert.equal(await litPad(page), notes[0]);
    assert.deepEqual([await stored("app.coins"), await stored("simon.session")], [3, null]);
    await clock.until(page.getByRole("dialog").getByText("Best: 4"));
    await page.getByRole("dialog").getByText("Rounds completed: 4").waitFor();
    await page.getByRole("dialog").getByRole("button", { name: "Start" }).click();
    await page.getByRole("button", { name: "Round 1" }).waitFor();
  },
);

pageTest(
  "a daily that is lost on its first note can still be won, with eight rounds",
  { lang: "en", clock: true },
  async ({ page, open, clock, stored }) => {
    const notes = sequence(rng(`tavrin|simon|${DAY}`), 9);
    const daily = async () =>
      ((await stored("app.stats")) as { daily: Record<string, { simon: object }> }).daily[DAY]
        ?.simon;
    // Plays this many rounds without a mistake and loses the next one on its first note, so
    // `play(0)` loses at once.
    async function play(rounds: number): Promise<void> {
      for (let round = 1; round <= rounds + 1; round++) {
        await clock.until(page.getByText("Now repeat it"), 100);
        const pads = round > rounds ? [(notes[0] + 1) % 4] : notes.slice(0, round);
        for (const pad of pads) await page.keyboard.press(String(pad + 1));
      }
      await clock.until(page.getByRole("dialog"));
    }
    await open(`games/simon/index.html?daily=${DAY}`);
    await page.locator(".sm-hub").click();
    await play(0);
    assert.equal(await daily(), undefined);
    await page.getByRole("dialog").getByRole("button", { name: "Start" }).click();
    await play(8);
    // The time of the record varies, so it is overwritten with 0 before comparing.
    assert.deepEqual(
      { ...(await daily()), at: 0 },
      { at: 0, label: "Round 8", win: true, tries: 2 },
    );
    assert.equal(await stored("app.coins"), 1 + 5);
    assert("smn-daily" in ((await stored("app.achievements")) as object));
  },
);

pageTest(
  "a pad that a trembling finger hits twice counts once",
  { lang: "en", clock: true, hasty: true, stored: { "simon.session": { seed: 2, round: 4 } } },
  async ({ page, open, clock }) => {
    const [first, second] = sequence(rng(2), 2);
    // If both notes were the same pad, the second hit would be a right answer and the test would
    // show nothing.
    assert.notEqual(first, second);
    await open("games/simon/index.html");
    await page.keyboard.press("Space");
    await clock.until(page.getByText("Now repeat it"));
    await page
      .locator(".sm-pad")
      .nth(first)
      .evaluate((pad) => {
        // Both events are sent within one call, with practically no time between them. If the
        // second counted, it would be a mistake, as another pad is due.
        for (let i = 0; i < 2; i++) pad.dispatchEvent(new PointerEvent("pointerdown"));
      });
    await page.locator(".sm-pad").nth(second).click();
    await page.getByText("Now repeat it").waitFor();
  },
);
