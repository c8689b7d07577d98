/*
 * Runs gameMatches on small entries whose names hold soft hyphens, accents, joiners and letter
 * variants, with queries that spell them differently. The last assertion covers a query that must
 * not match.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { GameEntry } from "./catalogue";
import { gameMatches } from "./search";

/**
 * The cast lets an entry leave out its other fields: gameMatches reads just the id and the names.
 */
const game = (id: string, name: GameEntry["name"]) => ({ id, name }) as GameEntry;

const towers = game("tower-defence", {
  en: "Tower Defence",
  de: "Turm\u00adver\u00adteidi\u00adgung",
});
const peak = game("peak", { fa: "دَوو", fr: "Échelle Étoilée", pl: "Łódka", hi: "क़िला" });
const pool = game("eightball", {
  en: "8-Ball Pool",
  de: "Knopffußball",
  fr: "Jeu de l’oie",
  hi: "साँप-सीढ़ी",
});
const persian = game("hokm", { fa: "شاه‌کلید یکی", ar: "أركان الأمة" });

test("a game is found however a player types one of its names", () => {
  // The empty query is expected to match, since every string contains "".
  const found: [GameEntry, string[]][] = [
    [towers, ["", "TOWER", "towerdef", "tower-def", "turmverteidigung", " de fence "]],
    [peak, ["دوو", "echelle", "ÉTOILEE", "lodka", "किला"]],
    [pool, ["8 ball", "8ball pool", "jeu de l'oie", "l’oie", "साँप सीढ़ी", "सांप", "fussball"]],
    [persian, ["شاهکلید", "شاه کلید", "شاه‌كليد", "يكى", "اركان", "الامه"]],
  ];
  for (const [entry, queries] of found) {
    for (const query of queries) assert.ok(gameMatches(entry, query), `${entry.id}: "${query}"`);
  }
  // The search looks for a contained text, not for similar words: "towerdefence" has no "s" after
  // "tower", so the longer query fails.
  assert.ok(!gameMatches(towers, "towers"));
});
