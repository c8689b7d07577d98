import assert from "node:assert/strict";
import { fitBoard } from "../../../src/games/nonogram/geometry";
import { NONOGRAM_PICTURES } from "../../../src/games/nonogram/pictures";
import { readGame } from "../../../src/games/nonogram/saved";
import { pageTest, type Visit } from "../../browser";

const HOUSE = NONOGRAM_PICTURES.find(({ id }) => id === "house");
const PAGE = "games/nonogram/index.html";
/** Every picture but the house is solved, so the house is offered. */
const pics = Object.fromEntries(
  NONOGRAM_PICTURES.filter((picture) => picture !== HOUSE).map(({ id }) => [id, 5000]),
);
const stored = { "nonogram.pics": pics, "nonogram.prefs": { size: 10, pics: true } };

pageTest(
  "a finger paints straight runs without gaps, crosses a cell with a long press, and solves a picture",
  { lang: "en", touch: true, clock: true, stored },
  async (visit) => {
    const { page, open, clock } = visit;
    await open(PAGE);
    const finger = await makeFinger(visit);

    await finger([5, 9, 8]); // diagonally, then back by one cell
    assert.deepEqual(await cells(visit), ["00000", "11110", "00000", "00000", "00000"]);
    await finger([9, 24], 800);
    assert.deepEqual(await cells(visit), ["00000", "11112", "00002", "00002", "00002"]);
    await finger([7]);
    await page.getByRole("button", { name: "Undo" }).click();
    assert.deepEqual((await cells(visit))[1], "11112");

    await open(PAGE); // left and resumed
    await finger([9, 24]); // starting on a cross fills it, and the other crosses too
    for (const cell of [9, 5, 14, 19, 24]) await finger([cell]);
    assert.deepEqual(await cells(visit), ["00000", "01110", "00000", "00000", "00000"]);
    for (const run of [[2], [10, 14], [16, 18], [21, 23]]) await finger(run);
    await clock.until(page.getByRole("heading", { name: "House" }));
    assert.equal(await visit.stored("nonogram.session"), null);
    assert.ok(Number(((await visit.stored("nonogram.pics")) as typeof pics).house) < 60_000);
    assert.equal(await visit.stored("app.coins"), 7);
  },
);

/** The rows of the saved board. */
async function cells({ stored }: Visit): Promise<string[]> {
  const saved = (await stored("nonogram.session")) as { s: unknown } | null;
  const game = readGame(saved?.s);
  assert.ok(game);
  return Array.from({ length: 5 }, (_, r) => game.cells.slice(5 * r, 5 * r + 5).join(""));
}

/** A finger that presses the first cell, rests for `rest` ms, jumps from cell to cell and lifts. */
async function makeFinger({ page, clock }: Visit) {
  const touch = await page.context().newCDPSession(page);
  return async (path: number[], rest = 0) => {
    const box = await page.locator(".ng-canvas").boundingBox();
    assert.ok(box);
    const cols = Array.from({ length: 5 }, () => [1]); // the house has one number in each
    const room = { width: Number.POSITIVE_INFINITY, height: box.height };
    const { s } = fitBoard({ rows: cols, cols }, room, () => () => 0);
    const touchPoints = path.map((cell) => ({
      x: box.x + box.width - 2 - s * (4.5 - (cell % 5)),
      y: box.y + box.height - 2 - s * (4.5 - Math.floor(cell / 5)),
    }));
    const send = (type: "touchStart" | "touchMove" | "touchEnd", at: number) =>
      touch.send("Input.dispatchTouchEvent", { type, touchPoints: touchPoints.slice(at, at + 1) });
    await send("touchStart", 0);
    await clock.run(rest);
    for (let at = 1; at < path.length; at++) await send("touchMove", at);
    await send("touchEnd", path.length);
  };
}
