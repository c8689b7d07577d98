/*
 * Tests the cards' labels, speed and drawings through `makeCards`, with a minimal core and store
 * from `deck`. The settings object is passed on as it is, not copied, so a test can see whether a
 * setter changed it.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { AppStore, Settings } from "../player/state";
import { makeCards } from "./cards";

function deck(stored: Partial<Settings>) {
  const persian = (text: string) => text.replace(/\d/g, (digit) => "۰۱۲۳۴۵۶۷۸۹"[Number(digit)]);
  const app = { state: { settings: stored }, saveSettings() {} } as AppStore;
  const num = (value: unknown) => (stored.lang === "fa" ? persian(String(value)) : String(value));
  return makeCards({ t: (key) => key, num, feedback() {}, ui: {} as never }, app);
}

test("a card's label uses the player's script, and never an emoji for the suit", () => {
  // A card is rank * 4 + suit, so rank 9 and suit 2 give 38; 47 and 51 are the queen and king of
  // spades.
  const tenOfHearts = 9 * 4 + 2;
  const names = (lang: Settings["lang"]) => [0, tenOfHearts, 47, 51].map(deck({ lang }).label);
  assert.deepEqual(names("fa"), ["تـ♣\uFE0E", "۱۰♥\uFE0E", "بـ♠\uFE0E", "شـ♠\uFE0E"]);
  assert.deepEqual(names("ar"), ["A♣\uFE0E", "10♥\uFE0E", "Q♠\uFE0E", "K♠\uFE0E"]);
  assert.deepEqual([0, 1, 2, 3].map(deck({}).isRed), [false, true, true, false]);
});

test("the speed follows the settings, and unknown values are ignored", () => {
  // Every object inherits `toString`, so a lookup that accepted inherited keys would take it for a
  // speed.
  const paces = ["fast", "slow", "normal", "toString"].map((cardSpeed) =>
    deck({ cardSpeed }).pace(750),
  );
  assert.deepEqual(paces, [450, 1125, 750, 750]);
  const settings = { cardSpeed: "fast", cardBack: "termeh" };
  const cards = deck(settings);
  assert.deepEqual([cards.setSpeed("toString"), cards.setBack("plaid")], [false, false]);
  assert.deepEqual(settings, { cardSpeed: "fast", cardBack: "termeh" });
});

test("a page can repeat a drawing: it has no ids, and no broken numbers", () => {
  const { faceSvg, backSvg } = deck({});
  const drawings = [10, 11, 12].map(faceSvg).concat(["carpet", "termeh"].map(backSvg));
  assert.equal(new Set(drawings).size, 5);
  // Ids would clash when a drawing is repeated in a page; `e-` with a digit reveals a tiny number
  // in exponent form.
  for (const drawing of drawings) assert.doesNotMatch(drawing, /\bid=|NaN|undefined|e-\d/);
});
