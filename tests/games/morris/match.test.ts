/*
 * Plays morris on the drawn board by turning point numbers into presses, and compares the saved
 * moves. The tests cover a mill that waits for its removal, the bot's opening of a daily, and two
 * endings reached from one stored position.
 */
import assert from "node:assert/strict";
import { POINTS, XY } from "../../../src/games/morris/board";
import { pageTest, type Visit } from "../../browser";
import { earned, pressBoard, pressKeys, savedMatch } from "../matches";

const PAGE = "games/morris/index.html";
const DAY = "2026-11-19"; // the bot opens
const PLAYER = { lang: "en", clock: true } as const;

async function tap(visit: Visit, ...points: number[]): Promise<void> {
  const share = (line: number) => 0.075 + (0.85 * line) / 6;
  for (const point of points) await pressBoard(visit, share(XY[point][0]), share(XY[point][1]));
}

/** The saved moves, each as the point reached and the one emptied. */
async function movesOf({ stored }: Visit, slot = "session"): Promise<string[]> {
  const saved = (await stored(`morris.${slot}`)) as {
    s: { history: { m: { to: number; remove: number } }[] };
  } | null;
  // A negative `remove` means that no piece was taken. Placing on 1 and taking 16 reads as 1x16.
  return saved?.s.history.map(({ m }) => (m.remove < 0 ? `${m.to}` : `${m.to}x${m.remove}`)) ?? [];
}

pageTest(
  "a mill is neither played nor saved until its removal",
  { ...PLAYER, stored: { "morris.prefs": { mode: "2p" } } },
  async (visit) => {
    await visit.open(PAGE);
    await pressKeys(visit, "Enter", "ArrowDown", "Enter"); // the arrow crosses the empty centre
    await tap(visit, 4, 21);
    // Point 1 closes the mill 1, 4, 7, but 4 is the player's own piece and can't be taken. Either
    // key then gives up the half-made move, which frees point 1 for the next round.
    for (const key of ["u", "Escape"]) {
      await tap(visit, 1, 4);
      await visit.page.getByRole("status").getByText("A mill!").waitFor();
      assert.deepEqual(await movesOf(visit), ["7", "16", "4", "21"]);
      await pressKeys(visit, key);
    }
    await tap(visit, 1, 16);
    assert.deepEqual(await movesOf(visit), ["7", "16", "4", "21", "1x16"]);
  },
);

pageTest("the bot opens a daily, and the same way after an undo", PLAYER, async (visit) => {
  const slot = `session.daily.${DAY}`;
  await visit.open(`${PAGE}?daily=${DAY}`);
  await visit.clock.run(400);
  const opened = await movesOf(visit, slot);
  assert.equal(opened.length, 1);
  // Undo leaves the daily without moves, so the bot has to open again.
  await pressKeys(visit, "u");
  assert.deepEqual(await movesOf(visit, slot), []);
  await visit.clock.run(400);
  assert.deepEqual(await movesOf(visit, slot), opened);
});

/**
 * The player has nine pieces and the rival three, so one removal leaves the rival with two.
 */
const board = POINTS.map((point) =>
  [0, 1, 14, 3, 5, 6, 8, 10, 13].includes(point) ? 1 : [21, 22, 16].includes(point) ? 2 : 0,
);
const entry = { m: { from: 19, to: 16, remove: -1 }, b: board.join(""), h: [0, 0, 0], t: 2, q: 0 };
/**
 * With `quiet` at 49, the next move without a mill is the fiftieth.
 */
const ending = { level: "hard", board, hand: [0, 0, 0], turn: 1, quiet: 49, history: [entry] };

for (const [taps, why, coins, awards] of [
  [[14, 2, 16], "Down to two pieces", 18, ["mr-clean", "mr-hard", "mr-win"]],
  [[14, 23], "Fifty moves without a mill", 11, []],
] as const) {
  pageTest(
    `the end and its pay: ${why}`,
    { ...PLAYER, stored: savedMatch("morris", "s", ending) },
    async (visit) => {
      await visit.open(PAGE);
      await tap(visit, ...taps);
      await visit.page.getByText(why, { exact: true }).waitFor();
      assert.deepEqual(await earned(visit, "mr"), { coins, awards });
    },
  );
}
