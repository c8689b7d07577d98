/*
 * Solves puzzles on the page with the lines from the game's own list, so the test knows the right
 * moves and can also make a wrong one. A row holds a position and a line in which the other side
 * moves first. The tests go through a set with a break in it, a daily played twice, and a page
 * whose list fails to arrive. The clock must be run before a solver's move, as the other side's
 * move is played first.
 */
import assert from "node:assert/strict";
import { daily } from "../../../src/core/days";
import { ChessEngineFactory } from "../../../src/games/chess/engine";
import { dailySet, type PuzzleRow } from "../../../src/games/chess/puzzle-set";
import { CHESS_PUZZLES } from "../../../src/games/chess/puzzles";
import { pageTest, type Visit } from "../../browser";
import { coins, PAGE, play, status } from "./board";

const DAY = "2026-11-20";
const EN = { lang: "en", clock: true } as const;
/**
 * The stored tier doesn't exist, so the page has to choose one itself; the set below expects easy.
 */
const IN_PUZZLES = { "chess.prefs": { mode: "puzzle", tier: "nonsense" } };

const engine = ChessEngineFactory();

const press = ({ page }: Visit, name: string) => page.getByRole("button", { name }).click();

async function solve({ page, clock }: Visit, [, , line]: PuzzleRow): Promise<void> {
  // Even plies belong to the other side, which the page plays. Of a line of four moves, the solver
  // taps the second and the fourth.
  for (const move of line.split(" ").filter((_, ply) => ply % 2)) {
    await clock.run(700);
    await play(page, move);
    // A fifth character means a promotion, such as e7e8q. `play` taps just the squares, so the
    // picker is answered here with its first piece, which must be the one the line wants.
    if (move.length > 4) {
      await clock.run(500);
      await page.locator(".cs-promo button").first().click();
    }
  }
}

/** A wrong but legal first move for the solver. */
function wrongMove([, fen, line]: PuzzleRow): string {
  const [opening, right] = line.split(" ");
  const start = engine.parse(fen);
  const position = engine.make(start, engine.moveOf(start, opening) ?? assert.fail());
  // Another mate could be as good as the right move, and a promotion would stop at the picker, so
  // neither serves as a slip.
  const moves = engine.legal(position).filter((move) => !/[#=]/.test(engine.san(position, move)));
  return moves.map(engine.uciOf).find((uci) => uci !== right) ?? assert.fail();
}

pageTest(
  "a set: a slip, a hint, the solution, a break, and its pay",
  { ...EN, stored: IN_PUZZLES },
  async (visit) => {
    const { page, clock } = visit;
    const rows = CHESS_PUZZLES.easy;
    await visit.open(PAGE);
    await clock.run(700);
    await play(page, wrongMove(rows[0]));
    assert.equal(await status(page), "Not that one. Try again");
    await solve(visit, rows[0]);
    assert.equal(await status(page), "Solved, after a slip");

    await press(visit, "Next puzzle");
    await clock.run(700);
    await press(visit, "Hint");
    const hinted = await page.locator(".cs-sq--sel").getAttribute("aria-label");
    // The first move in the line is the other side's, so the hint must mark the square from which
    // the second one starts.
    assert.equal(hinted?.slice(0, 2), rows[1][2].split(" ")[1].slice(0, 2));
    await page.keyboard.press("Escape");
    await solve(visit, rows[1]);

    // The set goes on at its third puzzle after the page is loaded again.
    await visit.open(PAGE);
    await clock.run(700);
    await press(visit, "Solution");
    await clock.until(page.getByText("Next puzzle"));
    for (const row of rows.slice(3, 5)) {
      await press(visit, "Next puzzle");
      await solve(visit, row);
    }
    await press(visit, "Finish");
    // The second, fourth and fifth puzzles count, even though the second had a hint. The first had
    // a slip and the third was shown.
    await page.getByRole("heading", { name: "3 of 5 solved" }).waitFor();
    await clock.run(2000);
    assert.equal(await coins(visit), 6);
    // Progress moves on by all five puzzles, solved or not.
    assert.deepEqual(await visit.stored("chess.pzProgress"), { easy: 5, medium: 0, hard: 0 });
  },
);

pageTest("a daily counts with its last move, and pays its bonus once", EN, async (visit) => {
  // The day's seed gives the test the same three puzzles as the page.
  const { items } = dailySet(CHESS_PUZZLES, DAY, daily("chess", DAY).rng);
  // The second round adds 6 coins where the first gave 14, so the bonus of 8 is not paid again.
  // The wallet is read right after the last move, before the result is on show.
  for (const wallet of [14, 20]) {
    await visit.open(`${PAGE}?daily=${DAY}`);
    for (const [tier, index] of items) {
      await solve(visit, CHESS_PUZZLES[tier][index]);
      if (tier !== "hard") await press(visit, "Next puzzle");
    }
    assert.equal(await coins(visit), wallet);
  }
  await visit.clock.until(visit.page.getByRole("heading", { name: "3 of 3 solved" }));
  assert.equal(await visit.stored("chess.pzProgress"), null);
});

pageTest(
  "if the list of puzzles is missing, chess can still be played",
  { ...EN, stored: IN_PUZZLES },
  async (visit) => {
    const { page } = visit;
    // The request succeeds with an empty script, so the page goes on loading but has no list.
    await page.route("**/puzzles.js*", (route) =>
      route.fulfill({ contentType: "text/javascript", body: "" }),
    );
    await visit.open(PAGE);
    assert.deepEqual(await page.getByRole("tab").allTextContents(), ["Versus AI", "Two players"]);
    await visit.open(`${PAGE}?daily=${DAY}`);
    await page.getByText("The puzzles are missing").waitFor();
    assert.equal(await status(page), "Your move");
  },
);
