/*
 * Runs the care rules against a stored record, with the clock, the random numbers and the count of
 * finished games held in one mutable `state`. Each `care()` call stands for another page opened on
 * the same store, so a test can open several and compare what they share. What a page reads from
 * `state` it gets through callbacks, so changes made after opening still count.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { makeStorage } from "../../core/player/storage";
import { type CareEvent, CompaneroCuidado } from "./cuidado";

const { DESEOS } = CompaneroCuidado;

/** A companion with a clock, random numbers and finished games set by the test. */
function companion(stored: object = {}) {
  const store = makeStorage().open("companero");
  // With `ganas` empty, opening a page fills in the current number of games, so cravings start at
  // level 0.
  const record = { version: 1, puntos: 0, ultimas: {}, deseo: null, ultimoDeseo: null, ganas: {} };
  store.set("cuidado", { ...record, ...stored });
  const state = { now: 1_000_000, luck: 0, games: 0 };
  const care = () =>
    CompaneroCuidado.crear({
      store,
      economia: { usar: () => ({ ok: true }) },
      partidas: () => state.games,
      ahora: () => state.now,
      azar: () => state.luck,
    });
  /** Opens the page so that the companion wishes for this. */
  function visit(wish: string) {
    const opened = care();
    // Set before `visitar`, which draws the wish. The wish expected must differ from the record's
    // `ultimoDeseo`, or the next one in `DESEOS` would come up.
    state.luck = LUCK[wish] ?? 0;
    assert.equal(opened.visitar().id, wish);
    return opened;
  }
  return { store, state, care, visit };
}

/** Random numbers that lead to each wish: there are five kinds, and the first has seven foods. */
const LUCK: Record<string, number> = {};
DESEOS.forEach(({ id }, i) => {
  // Aims at the middle of each range: for "te", i = 6 gives 6.5 / 35, times 5 kinds is 0.93, so
  // kind 0, and 0.93 times 7 foods is 6.5, so food 6.
  LUCK[id] = i < 7 ? (i + 0.5) / 35 : (i - 6 + 0.5) / 5;
});

test("each kind of wish is equally likely, and a visit never repeats the last one's", () => {
  /** How many of 35 equally spaced random numbers lead to each wish. */
  function chances(ultimoDeseo: string | null): number[] {
    // 35 is 5 kinds times 7 foods, so each food gets one number and each other kind gets seven.
    const drawn = Array.from({ length: 35 }, (_, i) => {
      const { state, care } = companion({ ultimoDeseo });
      state.luck = (i + 0.5) / 35;
      return care().visitar().id;
    });
    return DESEOS.map(({ id }) => drawn.filter((wish) => wish === id).length);
  }
  assert.deepEqual(chances(null), [1, 1, 1, 1, 1, 1, 1, 7, 7, 7, 7]);
  // The draw that hits "te" passes to the next wish, "banio", which gets 7 + 1.
  assert.deepEqual(chances("te"), [1, 1, 1, 1, 1, 1, 0, 8, 7, 7, 7]);
  // "caricias" is last in `DESEOS`, so its seven draws wrap around to the first food.
  assert.deepEqual(chances("caricias"), [8, 1, 1, 1, 1, 1, 1, 7, 7, 7, 0]);
});

test("care, a fulfilled wish and a satisfied craving add to the bond", () => {
  const { state, visit } = companion();
  const care = visit("caricias");
  state.games = 8; // cravings: eat 2, play 2, bath 1
  // The steps build on each other. The refused stroke at 29,999 ms doesn't restart the wait, so 1
  // ms later the full 30,000 have passed. Soap satisfies a craving of level 1, which is reported
  // but earns no bonus.
  const steps: [event: CareEvent, wait: number, points: number, stilled: string | null][] = [
    [{ accion: "tocar" }, 0, 1, null],
    [{ accion: "acariciar" }, 0, 1 + 3, null],
    [{ accion: "acariciar" }, 29_999, 0, null],
    [{ accion: "acariciar" }, 1, 1, null],
    [{ accion: "acariciar" }, -60_000, 1, null], // the clock was set back
    [{ accion: "jugar" }, 0, 1 + 2, "jugar"],
    [{ usar: "pastel" }, 0, 1 + 2, "comer"],
    [{ usar: "pastel" }, 0, 1, null],
    [{ usar: "jabon" }, 0, 1, "banio"],
    [{ equipar: "prenda" }, 0, 0, null],
  ];
  for (const [event, wait, suma, atendio] of steps) {
    state.now += wait;
    // Only the fulfilled wish makes 4 points here, 1 + 3; a satisfied craving makes 3.
    const cumplioDeseo = suma === 4;
    const what = JSON.stringify(event);
    assert.deepEqual(care.hecho(event), { ok: true, suma, cumplioDeseo, atendio }, what);
  }
  assert.deepEqual(care.hecho({ accion: "constructor" }), { ok: false });
  assert.deepEqual(care.vinculo(), { puntos: 15, nivel: 2, niveles: 5, maximo: 100 });
  assert.equal(care.expresionAlAbrir(), "contento");
  // All counts stand at 8 by now, so 9 more games raise eating to 9 / 3 = 3, the highest level,
  // but playing only to 2 and the bath to 1.
  state.games += 9;
  assert.deepEqual([care.ganaFuerte(), care.expresionAlAbrir()], ["comer", "antojado"]);
});

test("two live pages share the bond, and each visit keeps its own wish", () => {
  const { visit, care } = companion({ puntos: 98 });
  const first = visit("te");
  const second = visit("ropa");
  // Worth 1 + 3 points, but 98 + 4 is capped at 100.
  first.hecho({ usar: "te" });
  assert.deepEqual(second.deseo(), { id: "ropa", cumplido: false });
  second.hecho({ accion: "jugar" });
  assert.equal(care().vinculo().puntos, 100);
  assert.deepEqual(first.deseo(), { id: "te", cumplido: true });
  // This event loads the record that the second page saved, with "ropa" as its wish; the first
  // page must still keep its own.
  assert.equal(first.hecho({ accion: "tocar" }).ok, true);
  assert.deepEqual(first.deseo(), { id: "te", cumplido: true });
});

test("damaged counts and timestamps are repaired; a record of another shape starts over", () => {
  const { store, state, care } = companion({
    puntos: 12,
    ultimas: { tocar: "yesterday" },
    ganas: { comer: 50, jugar: "x" },
  });
  // Must be set before the page opens, since loading compares the stored counts with it: 50 is too
  // high, "x" is no number and `banio` is missing.
  state.games = 20;
  const opened = care();
  // Read before any event, to show that the repair is saved at once. Otherwise each new page would
  // start the cravings from zero again.
  assert.deepEqual(store.get<{ ganas: unknown }>("cuidado").ganas, {
    comer: 20,
    jugar: 20,
    banio: 20,
  });
  assert.deepEqual(opened.ganas(), { comer: 0, jugar: 0, banio: 0 });
  assert.deepEqual(opened.hecho({ accion: "tocar" }), {
    ok: true,
    suma: 1,
    cumplioDeseo: false,
    atendio: null,
  });
  for (const damage of [{ version: 2 }, { puntos: "12" }, { ultimas: null }]) {
    assert.equal(
      companion({ puntos: 12, ...damage })
        .care()
        .vinculo().puntos,
      0,
    );
  }
});
