import assert from "node:assert/strict";
import { test } from "node:test";
import { Tavrin } from "../core/tavrin";
import type { GameEntry } from "./catalogue";
import { type Sort, sortGames } from "./order";

const game = (id: string, added: string, updated?: string) =>
  ({ id, name: { en: id }, added, updated }) as GameEntry;

const games = [
  game("chess", "2026-09-05", "2026-10-22"),
  game("go", "2026-09-05"),
  game("ajedrez", "2026-10-22", "2026-10-22"),
  game("hex", "2026-10-22", "2026-11-01"),
];

test("games that a sort finds equal still have a fixed order", () => {
  Tavrin.state.settings.lang = "en";
  Tavrin.store.set("recent", ["hex", "go"]);
  const record = { wins: 0, timeMs: 0, best: {} };
  Tavrin.state.stats.byGame = { chess: { plays: 3, ...record }, hex: { plays: 3, ...record } };

  const expected: Record<Sort, string> = {
    default: "chess go ajedrez hex",
    name: "ajedrez chess go hex",
    recent: "hex go chess ajedrez", // then the catalogue's order
    played: "hex chess go ajedrez", // then the last opened
    new: "hex ajedrez go chess", // on the same day, the last in the catalogue first
    updated: "hex ajedrez chess go", // on the same day, the new game before the changed one
  };
  for (const [by, order] of Object.entries(expected) as [Sort, string][]) {
    const ids = sortGames(games, by).map(({ id }) => id);
    assert.equal(ids.join(" "), order, by);
  }
});
