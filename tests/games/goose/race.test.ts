/*
 * The tests resume goose races from prepared positions, or start one from stored preferences, and
 * let the clock carry the moves, bots and missed turns. saved() lays the few fields a test cares
 * about over a fresh game from the engine. What the race announces, stores and pays is then
 * compared.
 */
import assert from "node:assert/strict";
import { GooseEngineFactory } from "../../../src/games/goose/engine";
import type { Game } from "../../../src/games/goose/game";
import { pageTest } from "../../browser";
import { earned, pressKeys, savedMatch, startWith } from "../matches";
import { loadDice, savedRace } from "../races";

const GAME = "games/goose/index.html";
const { newGame } = GooseEngineFactory();

/**
 * The given state is spread last, so it overrides the defaults. A roll stands for dice that are
 * thrown but not yet moved; null means that the next seat still has to throw.
 */
const saved = (seats: string[], state: object, roll: number[] | null = null) =>
  savedMatch("goose", "g", {
    players: seats.length,
    seats,
    s: { ...newGame(seats.length), moved: seats.map(() => true), rolls: 9, ...state },
    roll,
  });

pageTest(
  "a chain of geese is announced as one move, and a missed turn passes by itself",
  {
    lang: "en",
    clock: true,
    stored: saved(["person", "person"], { pos: [62, 19], wait: [0, 1] }, [2, 3]),
  },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    // From 62, a throw of 5 goes one step to 63 and four back to 59. That is a goose, so 5 more
    // back lead to 54, another goose, and then to 49.
    await clock.until(page.getByText("Player 1: 2 + 3 · Past 63 and back · A goose! On again ×2"));
    assert.ok(await page.locator(".gs-die").isDisabled());
    await clock.until(page.getByText("Turn: Player 1 · Throw the dice"));
    await page.getByText("Turn missed: Player 2").waitFor();
    const game = await savedRace<Game>(visit, "goose");
    // Player 2 had one turn to wait. It is used up without a key, so both waits are 0 and player 1
    // throws again.
    assert.deepEqual([game?.s.pos, game?.s.wait, game?.geese], [[49, 19], [0, 0], 2]);
  },
);

pageTest(
  "bots throw by themselves, and a lost race has its pay and its award",
  { lang: "en", clock: true, stored: saved(["person", "bot", "bot"], { pos: [3, 4, 59] }) },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(GAME);
    await loadDice(visit, 2);
    // One key throws for the person. The bots follow without input, and the last one stands four
    // short of 63.
    await pressKeys(visit, "Enter");
    await clock.until(page.getByText("You lost"));
    assert.deepEqual(await earned(visit, "gs"), { coins: 2, awards: ["gs-finish"] });
  },
);

pageTest(
  "people and bots mix, and a seat that doesn't play keeps its choice",
  {
    lang: "en",
    clock: true,
    stored: { "goose.prefs": { players: 2, seats: ["bot", "person", "bot", "person"] } },
  },
  async (visit) => {
    await visit.open(GAME);
    await startWith(visit, "3 players");
    const names = await visit.page.locator(".gs-player bdi").allTextContents();
    assert.deepEqual(names, ["Player 1", "Player 2", "Bot 3"]);
    // The first seat turns from bot to person. The fourth is outside a game of three, yet its
    // choice stays stored.
    const seats = ["person", "person", "bot", "person"];
    assert.deepEqual(await visit.stored("goose.prefs"), { players: 3, seats });
  },
);
