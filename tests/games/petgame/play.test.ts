/*
 * Checks the two ways in which the game treats touches and keys: a hold in the four corners leads
 * out of it, and nearly anything else pops critters. Fingers are sent through the browser's
 * debugging protocol, as several must rest on the screen at once. The second test follows one
 * running count from 90 to 101, so each step depends on the pops before it.
 */
import assert from "node:assert/strict";
import type { CDPSession, Page } from "playwright-core";
import { pageTest } from "../../browser";
import { hideAndShow } from "../runs";

const GAME = "games/petgame/index.html";

/**
 * Before the first pop nothing is stored, which counts as 0.
 */
const pops = async (stored: (key: string) => Promise<unknown>) =>
  ((await stored("petgame.pops")) as number | null) ?? 0;

/** Puts fingers down at these points of the window and keeps them there; without any, lifts them. */
const press = (device: CDPSession, ...places: [x: number, y: number][]) =>
  device.send("Input.dispatchTouchEvent", {
    type: places.length ? "touchStart" : "touchEnd",
    touchPoints: places.map(([x, y], id) => ({ id, x, y })),
  });

const atHome = (page: Page) => !page.url().includes("petgame");

pageTest(
  "four fingers in the corners leave the game, three don't",
  { lang: "en", clock: true, touch: true },
  async ({ page, open, clock }) => {
    await open(GAME);
    const device = await page.context().newCDPSession(page);
    // the last one touches the margin outside the field
    const corners: [number, number][] = [
      [30, 90],
      [360, 90],
      [30, 815],
      [386, 840],
    ];
    // Four fingers, but one is in the middle: the number alone isn't enough, even after four
    // seconds.
    await press(device, ...corners.slice(0, 3), [200, 400]);
    await clock.run(4000);
    assert(!atHome(page));
    await press(device);
    await press(device, ...corners);
    await clock.run(1000);
    await hideAndShow(page); // no finger counts until it is put down again
    await clock.run(4000);
    assert(!atHome(page));
    await press(device);
    await press(device, ...corners);
    // The hold starts anew with this touch, and 1400 ms are still too short.
    await clock.run(1400);
    assert(!atHome(page));
    await clock.until(() => atHome(page));
  },
);

pageTest(
  "a pressed pointer pops what it touches, and any key pops one critter",
  { lang: "en", clock: true, seed: 1, stored: { "petgame.pops": 90 } },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    await clock.run(500);
    const sweep = async () => {
      for (let y = 80; y < 840; y += 60) {
        await page.mouse.move(10, y);
        // The steps in between matter: without them the pointer would jump from edge to edge and
        // touch nothing on its way.
        await page.mouse.move(380, y, { steps: 10 });
      }
    };
    await sweep();
    // Moving without a pressed button pops nothing. The same path with the button down then brings
    // 5.
    assert.equal(await pops(stored), 90);
    await page.mouse.down();
    await sweep();
    await page.mouse.up();
    assert.equal(await pops(stored), 95);

    await clock.run(1000);
    for (const key of ["Escape", "Backspace", "Tab"]) await page.keyboard.press(key);
    // A second and third press without a release arrive as repeats of a held key. If each popped a
    // critter, the count would pass 99: 95 + 3 + 3 = 101.
    for (let repeats = 0; repeats < 3; repeats++) await page.keyboard.down("Shift");
    await page.keyboard.up("Shift");
    await page.keyboard.press("Control+a");
    assert.equal(await pops(stored), 99);
    // The award comes with the hundredth pop, so at 99 there must be none yet.
    assert.equal(await stored("app.achievements"), null);
    await page.keyboard.press("ArrowUp");
    await page.getByText("Little hunter").waitFor();
    await clock.run(8000); // the award's notice covers the bar until then

    await page.getByRole("button", { name: "Settings" }).click();
    await clock.run(500);
    await page.getByRole("tab", { name: "Lights" }).click();
    await page.keyboard.press("a");
    // While the settings are open, keys belong to them and the count stands still.
    assert.equal(await pops(stored), 100);
    await page.keyboard.press("Escape");
    await clock.run(500);
    // Space on a focused button would normally press it and open the settings again. Here it must
    // pop a critter instead, so the count goes to 101 and no dialog appears.
    await page.keyboard.press("Space"); // the gear has the focus again
    assert.equal(await pops(stored), 101);
    assert.equal(await page.getByRole("dialog").count(), 0);
    assert.deepEqual(await stored("petgame.prefs"), {
      mode: "light",
      speed: "normal",
      sound: true,
    });
  },
);
