/*
 * Exercises buying, wearing and using things on a simulated device. The wallet, the clock and the
 * unlocks live outside the pages, while each `open()` creates a page over the same store, so the
 * tests can tell what a page remembers itself from what it shares.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { makeStorage } from "../../core/player/storage";
import { CompaneroEconomia } from "./economia";

/** A device with a number of coins; `open` opens the companion's page on it. */
function device(coins: number, mascot?: string) {
  const store = makeStorage().open("companero");
  const state = { coins, now: 1_000_000, unlocks: [] as string[] };
  const wallet = {
    spend(price: number): boolean {
      if (state.coins < price) return false;
      state.coins -= price;
      return true;
    },
  };
  // Another store can be passed in, which is how a test imitates full storage while the coins stay
  // the same.
  const open = (from = store) =>
    CompaneroEconomia.crear({
      store: from,
      coins: wallet,
      nucleo: () => ({ unlocks: state.unlocks, mascot }),
      ahora: () => state.now,
    });
  return { store, state, open };
}

test("a purchase is charged once, and refused without a charge", () => {
  const { state, open } = device(300);
  const economy = open();
  // Coins and time carry over from row to row. The balance shows the prices: 280 for "gala", 5 for
  // "fruta" and 8 for "zanahoria". A second "fruta" is refused as a double tap 399 ms after the
  // first, and sold at 400.
  const steps: [id: string, wait: number, outcome: string, coins: number][] = [
    ["vossamer", 0, "owned", 300],
    ["fox", 0, "nucleo", 300],
    ["constructor", 0, "desconocido", 300],
    ["gala", 0, "bought", 20],
    ["gala", 0, "owned", 20],
    ["fruta", 0, "bought", 15],
    ["fruta", 399, "doble", 15],
    ["fruta", 1, "bought", 10],
    ["zanahoria", 0, "bought", 2],
    ["fruta", 0, "saldo", 2],
  ];
  for (const [id, wait, outcome, coins] of steps) {
    state.now += wait;
    const answer = economy.comprar(id);
    const got = answer.ok ? (answer.yaTenia ? "owned" : "bought") : answer.motivo;
    assert.deepEqual([got, state.coins], [outcome, coins], `${id} after ${wait} ms`);
  }
  // Only consumables are counted, so "gala" gives 0 although it is owned.
  assert.deepEqual(["fruta", "zanahoria", "pastel", "gala"].map(economy.cantidad), [2, 1, 0, 0]);
});

test("only owned things can be worn, one garment in each slot", () => {
  const { state, open } = device(1000, "owl");
  const economy = open();
  // The mascot is worn from the start, yet putting it on is refused until the core lists its
  // unlock.
  assert.deepEqual(economy.equipado(), { animal: "owl", diseno: "natural", prendas: {} });
  assert.equal(economy.equipar("owl").ok, false);
  // Added after the page opened, so the economy has to notice unlocks that arrive later.
  state.unlocks.push("mascot.owl");
  assert.equal(economy.equipar("owl").ok, true);

  for (const id of ["gorra", "corona", "botas", "fruta"]) economy.comprar(id);
  // "gorra" and "corona" share the head slot, so the later one takes its place.
  for (const id of ["gorra", "corona", "botas"]) economy.equipar(id);
  // "fruta" is in stock but can't be worn; the other two were never bought.
  for (const id of ["fruta", "lentes", "panda"]) assert.equal(economy.equipar(id).ok, false, id);
  assert.equal(economy.usar("gorra").ok, false);
  assert.deepEqual(economy.equipado().prendas, { cabeza: "corona", pies: "botas" });
  economy.equipado().prendas.cuello = "lazo"; // a copy
  economy.quitar("cabeza");
  assert.deepEqual(economy.equipado().prendas, { pies: "botas" });
});

test("two open pages share what was bought, even while storage is full", () => {
  const { store, open } = device(1000);
  const first = open();
  const second = open();
  // Both pages were opened before these purchases, so each must pick up the other's changes before
  // saving its own, or "corona" or "botas" would be lost.
  first.comprar("corona");
  second.comprar("botas");
  first.comprar("fruta");
  second.usar("fruta");
  const third = open();
  assert.deepEqual(["corona", "botas"].map(third.poseido), [true, true]);
  assert.equal(third.cantidad("fruta"), 0);

  // This `set` returns the value but stores nothing, so purchases last only in the page's memory.
  // The second one must not bring back the stored inventory and lose the first.
  const full = open({ ...store, set: (_key, value) => value });
  full.comprar("lazo");
  full.comprar("perlas");
  assert.deepEqual(["corona", "lazo", "perlas"].map(full.poseido), [true, true, true]);

  store.wipe(); // the home page erased the game's data
  // The page still remembers "corona", but a purchase after the wipe must not write it back.
  first.comprar("lazo");
  assert.deepEqual(["corona", "lazo"].map(first.poseido), [false, true]);
});

test("a stored inventory is kept if it has the right shape, whatever its lists hold", () => {
  // The shape is right although `prendas` is missing and the lists hold odd entries. Amounts are
  // read as whole numbers: 2.7 counts as 2, while a string or a negative number counts as 0.
  const kept = {
    version: 1,
    permanentes: ["corona", "hat of another version"],
    consumibles: { pastel: 2.7, te: "3", fruta: -1 },
    equipado: { animal: "corona", diseno: "natural" },
    movimientos: Array(200).fill("damaged"),
  };
  const { store, open } = device(100);
  store.set("inventario", kept);
  const economy = open();
  assert.deepEqual(["pastel", "te", "fruta"].map(economy.cantidad), [2, 0, 0]);
  economy.comprar("pastel");
  const after = store.get<typeof kept>("inventario");
  // One more than the 2 that were counted; the fraction is gone.
  assert.equal(after.consumibles.pastel, 3);
  assert.deepEqual(after.permanentes, kept.permanentes);
  // The new entry records the price, 15, as `cantidad`, and its date is the test clock's 1,000,000
  // ms, or 16 minutes 40 seconds after the epoch.
  assert.deepEqual(after.movimientos.slice(-2), [
    "damaged",
    { tipo: "compra", item: "pastel", cantidad: 15, fecha: "1970-01-01T00:16:40.000Z" },
  ]);
  // The list was already 200 long, so an older entry made room.
  assert.equal(after.movimientos.length, 200);

  // Each of these faults alone makes the whole inventory start over, even the parts that were
  // intact.
  for (const damage of [{ version: 2 }, { consumibles: [] }, { equipado: null }]) {
    store.set("inventario", { ...kept, ...damage });
    assert.equal(open().poseido("corona"), false, JSON.stringify(damage));
  }
});
