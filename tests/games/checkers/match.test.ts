/*
 * Plays checkers by taps on squares numbered 0 to 63, row by row, and follows the game through the
 * length of its stored history. The tests cover a daily against the bot with undo, the capture
 * setting, and a saved ending that one double jump wins. Moves of the bot and captures take time
 * on the page, so the clock is run until their effect appears.
 */
import assert from "node:assert/strict";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch } from "../matches";

const PAGE = "games/checkers/index.html";
const DAY = "2026-11-20";
const PLAYER = { lang: "en", clock: true } as const;

async function tap(visit: Visit, ...squares: number[]): Promise<void> {
  const share = (line: number) => 0.03 + (0.94 * (line + 0.5)) / 8;
  for (const square of squares) await pressBoard(visit, share(square % 8), share(square >> 3));
}

async function pliesOf({ stored }: Visit, slot = "session"): Promise<number> {
  const saved = (await stored(`checkers.${slot}`)) as { s: { history: unknown[] } } | null;
  // No stored game counts as 0 plies, the same as a game without moves.
  return saved?.s.history.length ?? 0;
}

pageTest(
  "the hard bot answers a daily from its worker; undo drops a pick first",
  PLAYER,
  async (visit) => {
    const slot = `session.daily.${DAY}`;
    await visit.open(`${PAGE}?daily=${DAY}`);
    await tap(visit, 40, 33);
    await visit.clock.until(async () => (await pliesOf(visit, slot)) === 2);
    assert.equal(visit.page.workers().length, 1);
    await visit.clock.run(1000);
    // Picks up a man without moving it. The first undo drops the pick and leaves both plies; the
    // second takes back the bot's reply and the player's move together.
    await tap(visit, 44);
    await pressKeys(visit, "u");
    assert.equal(await pliesOf(visit, slot), 2);
    await pressKeys(visit, "u");
    assert.equal(await pliesOf(visit, slot), 0);
  },
);

pageTest("the choice of capture outlasts a game of tolvar", PLAYER, async ({ page, open }) => {
  await open(PAGE);
  // Forced capture is not pressed here, so the page itself must have it selected once the style is
  // no longer Tolvar.
  for (const name of ["Tolvar Style", "Easy", "Spanish"]) {
    await page.getByRole("tab", { name }).click();
  }
  await page.getByRole("tab", { name: "Forced capture", selected: true }).waitFor();
});

/**
 * The man on 49 jumps over 42 to 35, then over 28 to 21, which takes both rivals. The man on 62
 * has no jump.
 */
const pieces: Record<number, number> = { 49: 1, 62: 1, 42: 2, 28: 2 };
const ending = savedMatch("checkers", "s", {
  level: "hard",
  board: Array.from({ length: 64 }, (_, square) => pieces[square] ?? 0),
  turn: 1,
  history: [
    { m: { from: 33, path: [42], caps: [], crown: false }, v: 2, took: [], t: 2, quiet: 0 },
  ],
});

pageTest(
  "a double jump wins, and pays once even if the page is left",
  { ...PLAYER, motion: true, stored: ending },
  async (visit) => {
    await visit.open(PAGE);
    await visit.page.getByText("You must jump").waitFor();
    // 62 to 53 is a plain step, refused while a jump is due. 49 to 35 is half of the jump, so the
    // history keeps its one saved ply until 21 is tapped.
    await tap(visit, 62, 53, 49, 35);
    assert.equal(await pliesOf(visit), 1);
    await tap(visit, 21);
    const rivals = visit.page.locator(".ck-player__score").last();
    assert.equal(await rivals.innerText(), "2", "none is captured before the jump is seen");
    await visit.clock.until(async () => (await rivals.innerText()) === "0");
    await visit.open(PAGE);
    assert.deepEqual(await earned(visit, "ck"), { coins: 18, awards: ["ck-hard", "ck-win"] });
    assert.equal(await pliesOf(visit), 0);
  },
);
