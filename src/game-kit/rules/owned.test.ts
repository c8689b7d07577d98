/*
 * Tests purchases with an in-memory store and wallet that share the record `kept`, from which the
 * tests read the saved list and the coins left.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Store } from "../../core/player/storage";
import { makeOwned } from "./owned";

const CARS = ["buggy", "jeep", "truck"] as const;

function shop(stored: unknown, coins: number) {
  const kept = { cars: stored, coins };
  const store = {
    get: () => kept.cars,
    set: (_: string, value: unknown) => Object.assign(kept, { cars: value }),
  } as unknown as Store;
  const can = (price: number) => price <= kept.coins;
  const spend = (price: number) => {
    if (can(price)) kept.coins -= price;
    return true;
  };
  return { kept, store, wallet: { can, spend } };
}

test("a purchase keeps what another open page has bought, and is paid once", () => {
  const { kept, store, wallet } = shop(null, 1200);
  const one = makeOwned(store, "cars", CARS);
  // Both read the store while it is empty, so `other` learns of the jeep only because `buy` reads
  // again.
  const other = makeOwned(store, "cars", CARS);
  assert.equal(one.buy("jeep", 300, wallet), "bought");
  assert.equal(other.buy("truck", 800, wallet), "bought");
  assert.deepEqual(kept.cars, ["buggy", "jeep", "truck"]);
  // 1200 - 300 - 800 leaves 100 coins, enough for this price: only the ownership check prevents a
  // second payment.
  assert.equal(other.buy("jeep", 100, wallet), "owned");
  assert.equal(kept.coins, 100);
});

test("a purchase keeps what was bought with a newer build", () => {
  const { kept, store, wallet } = shop(["buggy", "hovercraft"], 300);
  assert.equal(makeOwned(store, "cars", CARS).buy("jeep", 300, wallet), "bought");
  assert.deepEqual(kept.cars, ["buggy", "hovercraft", "jeep"]);
});

test("a refused payment buys nothing", () => {
  const { kept, store, wallet } = shop(["truck", "tank", 4], 299);
  const owned = makeOwned(store, "cars", CARS);
  // With 299 coins, `can` refuses. The next wallet agrees to the price but fails to spend, which
  // must end the same way.
  assert.equal(owned.buy("jeep", 300, wallet), "short");
  assert.equal(owned.buy("jeep", 300, { can: () => true, spend: () => false }), "short");
  // `buggy` is owned without being stored, as the first of `CARS`.
  assert.deepEqual(
    [kept.cars, CARS.map(owned.has)],
    [
      ["truck", "tank", 4],
      [true, false, true],
    ],
  );
});
