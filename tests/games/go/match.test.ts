/*
 * The tests play Go on a 9 by 9 board against the bot and between two people, then compare the
 * stored session, coins and awards. Points are numbered row by row from 0 to 80, and a pass is
 * stored as a last move of -1. Most positions are reached by pressing the board; the win starts
 * from a filled board that needs one more pass.
 */
import assert from "node:assert/strict";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch } from "../matches";

const PAGE = "games/go/index.html";
const DAY = "2026-11-20";
const PLAYER = { lang: "en", clock: true } as const;

/**
 * Presses the points one after another, since each press is a turn. The board is 9 cells plus a
 * margin of 0.2 cell on each side, so point 12, in row 1 and column 3, lies at 3.7 / 9.4 across
 * and 1.7 / 9.4 down.
 */
async function place(visit: Visit, ...points: number[]): Promise<void> {
  for (const point of points) {
    await pressBoard(visit, ((point % 9) + 0.7) / 9.4, (Math.floor(point / 9) + 0.7) / 9.4);
  }
}

/**
 * Without a stored game this gives 0 moves and an undefined last point.
 */
async function savedOf({ stored }: Visit, slot = "session") {
  const saved = (await stored(`go.${slot}`)) as { s: { last: number; history: unknown[] } } | null;
  return { last: saved?.s.last, moves: saved?.s.history.length ?? 0 };
}

pageTest(
  "a daily's bot seeds its replies with all moves, including the opening's",
  PLAYER,
  async (visit) => {
    const slot = `session.daily.${DAY}`;
    await visit.open(`${PAGE}?daily=${DAY}`);
    await place(visit, 10);
    await visit.clock.run(300);
    assert.deepEqual(await savedOf(visit, slot), { last: 15, moves: 2 });
    await pressKeys(visit, "u", "u");
    assert.equal(await visit.stored(`go.${slot}`), null);
  },
);

pageTest(
  "playing white, the bot's first stone stays; a pass asks first on an empty board",
  { ...PLAYER, stored: { "go.prefs": { level: "hard", color: 2 } } },
  async (visit) => {
    await visit.open(PAGE);
    await visit.clock.until(async () => (await savedOf(visit)).moves === 1);
    // The undo must leave the bot's stone, and the pass must wait for the dialog, so the count
    // stays at 1.
    await pressKeys(visit, "u", "p");
    assert.equal((await savedOf(visit)).moves, 1);
    await visit.page.getByRole("dialog").getByRole("button", { name: "Pass" }).click();
    await visit.page.getByText("You passed.").waitFor();
    await visit.clock.run(250);
    await pressKeys(visit, "u");
    assert.equal((await savedOf(visit)).moves, 1);
  },
);

pageTest(
  "two people are told about the ko, and Enter on Pass places no stone",
  { ...PLAYER, stored: { "go.prefs": { mode: "2p" } } },
  async (visit) => {
    const { page } = visit;
    await visit.open(PAGE);
    // White's stone on 10 has its last liberty at 11. Black plays there and captures it, and
    // white's return to 10 would take 11 straight back. That press is refused, so nine of the ten
    // moves count.
    await place(visit, 1, 2, 9, 12, 19, 20, 80, 10, 11, 10);
    await page.getByRole("status").getByText("That point is ko").waitFor();
    await pressKeys(visit, "ArrowDown");
    await page.getByRole("button", { name: "Pass" }).focus();
    // The cursor is shown on the board while the button has focus. A stone placed by this key
    // would make the last move a point instead of -1.
    await pressKeys(visit, "Enter");
    assert.deepEqual(await savedOf(visit), { last: -1, moves: 10 });
    await pressKeys(visit, "p");
    await page.getByText(/ wins$/).waitFor();
    assert.deepEqual(await earned(visit, "go"), { coins: 8, awards: [] });
  },
);

// black has six columns and white three, each with two eyes; white has passed
const board = Array.from({ length: 81 }, (_, point) =>
  [0, 18, 8, 26].includes(point) ? 0 : point % 9 < 6 ? 1 : 2,
);
/**
 * One pass is already made, so the player's own pass is the second in a row and ends the game.
 */
const g = { board, turn: 1, ko: -1, passes: 1, caps: [0, 0, 0], moves: 90 };

pageTest(
  "a win against the hard bot earns its pay, awards and margin",
  {
    ...PLAYER,
    stored: savedMatch("go", "s", { level: "hard", human: 1, g, history: [{ g, last: -1 }] }),
  },
  async (visit) => {
    await visit.open(PAGE);
    await visit.page.getByRole("button", { name: "Pass" }).click();
    await visit.page.getByText("You won").waitFor();
    assert.deepEqual(await earned(visit, "go"), { coins: 20, awards: ["go-hard", "go-win"] });
    const stats = (await visit.stored("app.stats")) as { byGame: { go: { best: object } } };
    // Stones and eyes give black 54 points and white 27. The lead of 27 less 6.5 for white makes
    // 20.5.
    assert.deepEqual(stats.byGame.go.best, { margin: 20.5 });
  },
);
