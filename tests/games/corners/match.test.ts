/*
 * Plays on the board through touch, mouse and keys, and checks the moves in the log of the saved
 * session. Helpers turn a board square or a piece into page coordinates for the taps and drags. A
 * log entry reads player, piece, orientation, row and column. For the end of the game, the engine
 * first plays both sides, and the test starts from the position before the last placement.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import { CornersEngineFactory } from "../../../src/games/corners/engine";
import { pageTest, type Visit } from "../../browser";
import { earned, pressKeys, savedMatch } from "../matches";

const PAGE = "games/corners/index.html";
const PLAYER = { lang: "en", clock: true } as const;

type Spot = { x: number; y: number };

async function spotOf({ page }: Visit, selector: string, across = 0.5, down = 0.5): Promise<Spot> {
  const box = await page.locator(selector).boundingBox();
  assert.ok(box);
  return { x: box.x + across * box.width, y: box.y + down * box.height };
}

/**
 * Half a cell is added to aim at the centre of a square: row 13, column 0 is 0.5/14 across and
 * 13.5/14 down, in the bottom left corner.
 */
const square = (visit: Visit, row: number, column: number) =>
  spotOf(visit, ".cn-canvas", (column + 0.5) / 14, (row + 0.5) / 14);
const piece = (visit: Visit, p: number) => spotOf(visit, `.cn-piece:nth-child(${p + 1})`);

async function logOf({ stored }: Visit): Promise<number[][]> {
  const saved = (await stored("corners.session")) as { g: { S: { log: number[][] } } } | null;
  return saved?.g.S.log ?? [];
}

/** A real finger: it touches down, rests for `rest` ms, and moves. */
async function stroke({ page, clock }: Visit, from: Spot, rest: number, to: Spot): Promise<void> {
  const device = await page.context().newCDPSession(page);
  await device.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [from] });
  // The clock moves only between the touchdown and the first move, so this rest alone tells a hold
  // (300 ms) from a swipe (20 ms).
  await clock.run(rest);
  for (let k = 1; k <= 6; k++) {
    const at = { x: from.x + ((to.x - from.x) * k) / 6, y: from.y + ((to.y - from.y) * k) / 6 };
    await device.send("Input.dispatchTouchEvent", { type: "touchMove", touchPoints: [at] });
  }
  await device.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
}

pageTest(
  "on a small phone a hold carries a piece, and a swipe scrolls the tray",
  { ...PLAYER, touch: true, width: 360, height: 640 },
  async (visit) => {
    const { page, clock } = visit;
    const scrolled = () => page.locator(".cn-tray").evaluate((tray) => tray.scrollTop);
    await visit.open(PAGE);
    const corner = await square(visit, 13, 0);
    // The finger ends 70 px below the centre of the corner square, and the piece still lands on
    // the board, at row 12, column 0.
    await stroke(visit, await piece(visit, 8), 300, { x: corner.x, y: corner.y + 70 });
    await clock.until(async () => (await logOf(visit)).length === 2);
    assert.deepEqual([(await logOf(visit))[0], await scrolled()], [[0, 8, 0, 12, 0], 0]);

    const from = await piece(visit, 10);
    await stroke(visit, from, 20, { x: from.x, y: from.y - 60 });
    await clock.until(async () => (await scrolled()) > 0);
    await clock.run(400);
    assert.equal(await page.locator(".cn-piece--on").count(), 0);
  },
);

pageTest(
  "two taps place a piece, a drag on the board does not, and keys do",
  { ...PLAYER, stored: { "corners.prefs": { mode: "two" } } },
  async (visit) => {
    const { page } = visit;
    const click = ({ x, y }: Spot) => page.mouse.click(x, y);
    await visit.open(PAGE);
    for (let taps = 0; taps < 2; taps++) await click(await piece(visit, 2)); // the second turns it
    await click(await square(visit, 5, 5));
    await page.getByRole("status").getByText("Your first piece must cover").waitFor();
    const corner = await square(visit, 13, 0);
    // The mouse is still on square 5, 5 from the last click, so the drag starts on the board and
    // ends in the corner, where a tap is a legal move.
    await page.mouse.down();
    await page.mouse.move(corner.x, corner.y, { steps: 3 });
    await page.mouse.up();
    assert.deepEqual(await logOf(visit), []);
    await click(corner);
    await pressKeys(visit, "Tab", "Tab", "r", "ArrowRight", "ArrowUp", "Enter");
    assert.deepEqual(await logOf(visit), [
      [0, 2, 1, 11, 0],
      [1, 1, 1, 0, 13],
    ]);
    await pressKeys(visit, "u");
    assert.equal((await logOf(visit)).length, 1);
  },
);

/** A game in which the bot has passed, and the player has one placement left. */
function nearlyWon() {
  const engine = CornersEngineFactory();
  const random = rng(1);
  for (let S = engine.newGame(); ; ) {
    // A copy takes the move, so S is still the position before it when the loop ends on a
    // placement.
    const next = engine.clone(S);
    const last = engine.think(S, S.turn === 0 ? "medium" : "easy", random);
    engine.play(next, last);
    if (next.over && last) return { S, last, engine };
    S = next;
  }
}

const { S, last, engine } = nearlyWon();

pageTest(
  "the last piece wins, and pays once even if the page is left",
  { ...PLAYER, stored: savedMatch("corners", "g", { level: "hard", S }) },
  async (visit) => {
    const { page } = visit;
    await visit.open(PAGE);
    await page.getByText("out of moves").waitFor();
    await page.locator(".cn-piece").nth(last.p).click();
    // Keys and engine go step by step together: three turns, a flip as the fourth step, then turns
    // again, so that flipped orientations are reached too. The loop ends when o is the orientation
    // the engine chose.
    for (let o = 0, turns = 1; o !== last.o; turns++) {
      await pressKeys(visit, turns === 4 ? "f" : "r");
      o = (turns === 4 ? engine.flip : engine.rot)(last.p, o);
    }
    // Fourteen steps up and thirteen left reach row 0, column 0 from any square, provided the
    // piece stops at the edges. The steps for last.r and last.c are counted from there.
    await pressKeys(visit, ...Array(14).fill("ArrowUp"), ...Array(13).fill("ArrowLeft"));
    await pressKeys(visit, ...Array(last.r).fill("ArrowDown"), ...Array(last.c).fill("ArrowRight"));
    await page.getByRole("button", { name: "Place" }).click();
    await visit.open(PAGE);
    assert.deepEqual(await earned(visit, "cn"), { coins: 20, awards: ["cn-hard", "cn-win"] });
    assert.deepEqual(await logOf(visit), []);
  },
);
