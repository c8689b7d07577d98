/*
 * Plays with the companion in a browser and reads the outcome from the card's data attributes, the
 * accessible names of the buttons and the stored values. Tests seed the storage before the page
 * opens and act through clicks, keys or mouse moves. Where the clock is controlled, they also move
 * time on between an action and its check, so the waits belong to what is tested: a changed wait
 * may turn one reaction into another. The last two tests run without that clock and wait for the
 * page instead.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { pageTest } from "../../browser";
import { hideAndShow } from "../runs";

const GAME = "games/companero/index.html";

/** A data attribute of the companion's card. */
const mark = (page: Page, name: string) => page.locator(".cp-compa").getAttribute(`data-${name}`);
const face = (page: Page) => mark(page, "expresion");
/** With these random numbers the companion wishes to play. No test here fulfils that wish. */
const seed = 3;
/**
 * The exact accessible name holds the state as well as the item, so one card is found as "Crown,
 * yours" before it is worn and as "Crown, in use" after.
 */
const card = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

const inventory = (more: object = {}) => ({
  version: 1,
  permanentes: ["corona"],
  consumibles: {},
  equipado: { animal: "fox", diseno: "natural", prendas: {} },
  movimientos: [],
  ...more,
});

pageTest(
  "touches are answered, five make it dizzy, and a stroke counts once",
  { lang: "en", seed, clock: true, motion: true },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    const companion = page.locator(".cp-compa");
    const points = async () => ((await stored("companero.cuidado")) as { puntos: number }).puntos;

    const reactions = [];
    // Each wait follows its click, so the gaps between the five touches are 250, 249, 250 and 250
    // ms, and the reaction is read before time moves. The last 3000 ms let the dizziness pass
    // before the face is checked.
    for (const wait of [250, 249, 250, 250, 3000]) {
      await companion.click();
      reactions.push(await mark(page, "reaccion"));
      await clock.run(wait);
    }
    const [first, second, third, , fifth] = reactions;
    assert.notEqual(first, second);
    assert.deepEqual([third, fifth], ["doble", "mareado"]);
    assert.equal(await face(page), "antojado");
    assert.equal(await points(), 1, "one touch within 30 seconds");

    const box = await companion.boundingBox();
    assert(box);
    const x = box.x + 100;
    const y = box.y + 150;
    // Moving one pixel at a time, 39 px gives one heart and leaves the single point from the
    // touches, while 100 px gives three hearts and a second point. Hearts are counted with the
    // button still down.
    const strokes: [length: number, hearts: number, points: number, face: string][] = [
      [39, 1, 1, "antojado"],
      [100, 3, 2, "feliz"],
    ];
    for (const [length, hearts, bond, shows] of strokes) {
      await page.mouse.move(x, y);
      await page.mouse.down();
      for (let by = 1; by <= length; by++) await page.mouse.move(x + by, y);
      assert.equal(await page.locator(".cp-corazon").count(), hearts);
      await page.mouse.up(); // the click that follows doesn't count as a touch
      assert.deepEqual([await points(), await face(page)], [bond, shows], `${length} px`);
      await clock.run(900);
      assert.equal(await page.locator(".cp-corazon").count(), 0);
    }
  },
);

pageTest(
  "it moves by itself and falls asleep, and a press that wakes it still does what it should",
  { lang: "en", seed, clock: true, motion: true, stored: { "companero.inventario": inventory() } },
  async ({ page, open, clock }) => {
    await open(GAME);
    const gestures = new Set<string | null>();
    for (let i = 0; i < 2; i++) {
      await clock.until(
        async () => (await mark(page, "gesto")) !== "" && (await mark(page, "gesto")),
      );
      gestures.add(await mark(page, "gesto"));
      // Without this pause the next wait could end at once on the gesture already counted, and the
      // set would stay at one.
      await clock.run(1400);
    }
    assert.equal(gestures.size, 2, "the same gesture twice in a row");
    await hideAndShow(page);

    await clock.until(async () => (await face(page)) === "dormido");
    await clock.run(60_000, 1000);
    assert.equal(await face(page), "dormido");
    const row = page.locator('[data-espacio="cabeza"]');
    await row.evaluate((cards) => cards.scrollTo(104, 0));
    // The browser may limit the scroll to what the row allows, so the position reached is read
    // back and not assumed to be 104.
    const scrolled = await row.evaluate((cards) => cards.scrollLeft);
    // The companion is asleep here, so this one click has to wake it and put the crown on.
    await card(page, "Crown, yours").click();
    assert.equal(await face(page), "feliz");
    await clock.run(3000);
    assert.equal(await face(page), "antojado");
    assert.equal(await row.evaluate((cards) => cards.scrollLeft), scrolled);
    assert(await card(page, "Crown, in use").evaluate((one) => one === document.activeElement));

    await clock.run(46_000, 1000);
    assert.equal(await face(page), "dormido");
    await page.getByRole("heading", { name: "Care" }).click();
    assert.equal(await face(page), "antojado");
  },
);

pageTest(
  "the shop: short of a coin, just enough, worn, taken off, eaten",
  { lang: "en", clock: true, stored: { "app.coins": 89 } },
  async ({ page, open, clock, stored }) => {
    await open(GAME);
    const dialog = page.getByRole("dialog");
    await card(page, "Owl, unlocked in your profile").click();
    await page.getByText("Unlocked in your profile", { exact: true }).last().waitFor();
    // With 89 coins the cap is one short and no dialog opens. The bow then leaves 89 - 80 = 9, and
    // the carrot 9 - 8 = 1.
    await card(page, "Cap, 90 coins").click();
    await page.getByText("You need 1 more coin", { exact: true }).waitFor();
    assert.equal(await dialog.count(), 0);

    await card(page, "Bow, 80 coins").press("Enter");
    await dialog.getByText("Unlock for 80 coins?").waitFor();
    await clock.run(500);
    await page.keyboard.press("Escape");
    await clock.run(500);
    await page.keyboard.press("Enter"); // the card has the focus again
    await clock.run(500);
    await dialog.getByRole("button", { name: "Unlock" }).press("Enter");
    await clock.run(500);
    assert.equal(await stored("app.coins"), 9);
    assert.equal(await card(page, "Bow, in use").getAttribute("aria-pressed"), "true");
    await page.locator('[data-ninguna="cuello"]').click();
    assert.equal(await card(page, "Bow, yours").getAttribute("aria-pressed"), "false");

    await card(page, "Carrot, 8 coins").click();
    await clock.run(500);
    // The second click of the pair must not buy again: one carrot is shown and 8 coins go.
    await dialog.getByRole("button", { name: "Unlock" }).dblclick();
    assert.equal(await page.locator('[data-comida="zanahoria"]').count(), 1);
    await clock.run(2500);
    assert.equal(await page.locator("[data-escena]").count(), 0);
    assert.equal(await stored("app.coins"), 1);
    assert.equal(await card(page, "Carrot, 8 coins").count(), 1);
    assert(await page.getByText("You have no coins yet").isHidden());
  },
);

pageTest(
  "a card that gets the focus is in sight, and shows what another window has bought",
  { lang: "en", stored: { "app.coins": 220 } },
  async ({ page, open }) => {
    await open(GAME);
    await card(page, "Boots, 140 coins").focus();
    await card(page, "Crown, 220 coins").focus();
    const crown = await card(page, "Crown, 220 coins").boundingBox();
    const companion = await page.locator(".cp-compa").boundingBox();
    assert(crown && companion && crown.y > companion.y + companion.height);

    // Pages of one context share their storage, so the purchase made here has to reach the first
    // page, which is never reloaded.
    const other = await page.context().newPage();
    await other.goto(GAME);
    await card(other, "Crown, 220 coins").click();
    await other.getByRole("dialog").getByRole("button", { name: "Unlock" }).click();
    await card(page, "Crown, in use").waitFor();
    await page.getByText("You have no coins yet").waitFor();
  },
);

// An ordinary lookup finds "__proto__" and "constructor" on any plain object, so they must be
// refused as names of things, like the number and the object given where a name belongs. The fox
// is shown in place of the unknown animal.
pageTest(
  "unknown things aren't worn, and owned ones aren't lost because of them",
  {
    lang: "fa",
    stored: {
      "app.coins": 0,
      "companero.inventario": inventory({
        consumibles: { pastel: 12 },
        equipado: {
          animal: "__proto__",
          diseno: 5,
          prendas: { cabeza: "constructor", cuello: {} },
        },
      }),
    },
  },
  async ({ page, open, stored }) => {
    await open(GAME);
    await page.getByRole("img", { name: "روباه" }).waitFor();
    await card(page, "کیک، ×۱۲").waitFor();
    await card(page, "تاج، مال توست").click();
    const { permanentes } = (await stored("companero.inventario")) as { permanentes: string[] };
    assert.deepEqual(permanentes, ["corona"]);
    await page.getByText("هنوز سکه نداری").waitFor();
  },
);
