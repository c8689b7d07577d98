/*
 * Plays whole chess games on the page, against the bot and between two players, mostly from a
 * saved position that is one move from its end. Such positions make the result certain, so the
 * tests can look at what surrounds it: the worker, resigning, undo, pay and awards. The bot moves
 * when the clock is run, which lets a test act before its reply, behind a dialog or after the end.
 */
import assert from "node:assert/strict";
import type { StatsRecord } from "../../../src/core/player/state";
import { pageTest, type Visit } from "../../browser";
import { coins, moveList, PAGE, play, saved, square, status } from "./board";

const EN = { lang: "en", clock: true } as const;
/** A game in which Black mates with its next move, at every level. */
const BOT_MATES = saved("f2f3 e7e5 g2g4", { mode: "ai", human: "w" });

const button = ({ page }: Visit, name: string) => page.getByRole("button", { name, exact: true });

pageTest("the bot answers from its worker, which needs no connection", EN, async (visit) => {
  const { page, clock, faults } = visit;
  await page.addInitScript("Int16Array = undefined"); // the page itself can't make a bot's tables
  await visit.open(PAGE);
  // The worker must have all it needs by now, as nothing more can be loaded before the bot's first
  // reply.
  await page.context().setOffline(true);
  await play(page, "e2e4");
  await clock.until(async () => (await status(page)) === "Your move");
  assert.match((await moveList(page)) ?? "", /^1\. e4 \w+$/);
  // Without a connection the icon may fail to load, and that alone is let through. `splice` also
  // empties the shared list, so this fault is gone for later readers.
  assert.deepEqual(
    faults.splice(0).filter((fault) => !fault.includes("icon.svg")),
    [],
  );
});

// The first script makes `new Worker` throw. The second makes a worker whose whole code is a lone
// bracket, so it is created and then fails with a syntax error.
for (const [name, script] of [
  ["cannot be made", "Worker = undefined"],
  ["fails", "const Real = Worker; Worker = function () { return new Real('data:,(') }"],
]) {
  pageTest(
    `when the worker ${name}, the page searches`,
    { ...EN, stored: BOT_MATES },
    async (visit) => {
      await visit.page.addInitScript(script);
      await visit.open(PAGE);
      await visit.clock.until(visit.page.getByRole("heading", { name: "You lost" }));
    },
  );
}

pageTest(
  "the bot waits behind the question to resign",
  { ...EN, stored: BOT_MATES },
  async (visit) => {
    const { page, clock } = visit;
    await visit.open(PAGE);
    await button(visit, "Resign").click();
    // Time enough for the bot to mate, if it didn't wait for the dialog.
    await clock.run(2000);
    await button(visit, "Confirm").click();
    await clock.until(page.getByRole("heading", { name: "You lost" }));
    // A reply that still came after the resignation would change the status or the coins.
    await clock.run(2000);
    assert.equal(await status(page), "Resign · You lost");
    assert.equal(await coins(visit), 1);
  },
);

pageTest(
  "undo cancels a reply that is still to come, but never takes back the bot's opening",
  EN,
  async (visit) => {
    const { page, clock } = visit;
    await visit.open(PAGE);
    await play(page, "e2e4");
    // The clock hasn't been run since the move, so the reply is still due. If undo left it
    // pending, it would show in the list after two seconds.
    await page.keyboard.press("u");
    await clock.run(2000);
    assert.equal(await moveList(page), "");

    await button(visit, "New game").click();
    await page.getByRole("tab", { name: "Black" }).click();
    await button(visit, "Start").click();
    await clock.until(async () => (await status(page)) === "Your move");
    const opening = await moveList(page);
    // h1 comes first when the board is seen from Black's side.
    assert.equal(await page.locator(".cs-sq").first().getAttribute("aria-label"), "h1 R");
    await play(page, "g8f6");
    await clock.until(async () => (await status(page)) === "Your move");
    // The first undo takes back g8f6 and the reply to it. The second finds just the bot's opening
    // and must leave it.
    for (let i = 0; i < 2; i++) await page.keyboard.press("u");
    assert.equal(await moveList(page), opening);
  },
);

pageTest(
  "a mate by keys against the hard bot earns its pay and both awards",
  { ...EN, stored: saved("e2e4 f7f6 d2d4 g7g5", { mode: "ai", level: "hard" }) },
  async (visit) => {
    await visit.open(PAGE);
    // The first Enter picks up the queen on d1. Four steps up and four to the right lead to h5,
    // where she mates.
    const keys = `Up Down Left Enter ${"Up Right ".repeat(4)}Enter`.split(" ");
    for (const key of keys) await visit.page.keyboard.press(key === "Enter" ? key : `Arrow${key}`);
    await visit.page.getByRole("heading", { name: "You win!" }).waitFor();
    assert.equal(await visit.page.locator(".cs-sq--cur").count(), 0);
    assert.equal(await coins(visit), 16);
    // General awards may be stored as well, so the list is cut down to those of chess.
    const awards = Object.keys((await visit.stored("app.achievements")) as object);
    assert.deepEqual(awards.filter((id) => id.startsWith("cs-")).sort(), ["cs-bot", "cs-mate"]);
    assert.equal(await visit.stored("chess.session"), null);
  },
);

pageTest(
  "a loss that is taken back and won pays the rest and counts, the same mate again does not",
  { ...EN, stored: saved("e2e4 f7f6 d2d4 g7g5", { mode: "ai", level: "hard" }) },
  async (visit) => {
    const { page, clock } = visit;
    // Takes back the last move of a finished game and loads the page again, so the next win is
    // played from the saved record.
    const reopen = async () => {
      await clock.until(async () => (await page.locator(".tv-toast").count()) === 0);
      await button(visit, "See the board").click();
      await button(visit, "Undo move").click();
      await visit.open(PAGE); // the saved game knows what was paid, too
    };
    await visit.open(PAGE);
    // A move to throw away: when it is undone, White can still mate with d1h5.
    await play(page, "a2a3");
    await button(visit, "Resign").click();
    await button(visit, "Confirm").click();
    await clock.until(page.getByRole("heading", { name: "You lost" }));
    assert.equal(await coins(visit), 1);
    // Round 1 turns the loss into a win and adds 15 to the 1 coin already paid. Round 2 repeats
    // the mate and must add nothing.
    for (const round of [1, 2]) {
      await reopen();
      await play(page, "d1h5");
      await page.getByRole("heading", { name: "You win!" }).waitFor();
      assert.equal(await coins(visit), 16, `round ${round}`);
    }
    const { byGame } = (await visit.stored("app.stats")) as StatsRecord;
    // The loss and the first win are the two plays; the repeated mate is not a third.
    assert.deepEqual([byGame.chess.plays, byGame.chess.wins], [2, 1]);
  },
);

pageTest(
  "two players: the picker survives a slow touch, the board turns, and a drag moves",
  {
    ...EN,
    touch: true,
    motion: true,
    stored: saved("a2a4 b7b5 a4b5 a7a6 b5a6 c8b7 a6b7 h7h6", {}),
  },
  async (visit) => {
    const { page, clock } = visit;
    await visit.open(PAGE);
    // The saved moves have brought a white pawn to b7, where it can take on a8 and promote.
    await square(page, "b7").tap();
    const { x, y } = (await square(page, "a8").boundingBox()) ?? assert.fail();
    const finger = await page.context().newCDPSession(page);
    const touchPoints = [{ x: x + 20, y: y + 20 }];
    // the device takes over the touch, for its own swipe back
    await finger.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
    await finger.send("Input.dispatchTouchEvent", { type: "touchCancel", touchPoints: [] });
    // A touch that was cancelled is no tap, so it must not open the picker.
    assert.equal(await button(visit, "N").count(), 0);
    await finger.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
    // The finger rests for 450 ms before it is lifted. The picker has to be there after that, not
    // closed by the release.
    await clock.run(450);
    await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    await clock.run(500);
    await button(visit, "N").tap();
    assert.equal(await page.locator(".cs-gone").count(), 1);
    await clock.run(400);
    // Seen from White's side h1 would be last; a8 in its place shows that the board has turned for
    // Black.
    assert.equal(await page.locator(".cs-sq").last().getAttribute("aria-label"), "a8 N");

    await square(page, "e7").dragTo(square(page, "e5"));
    assert.match((await moveList(page)) ?? "", /5\. bxa8=N e5$/);
    await button(visit, "Draw").tap();
    await clock.run(500);
    await button(visit, "Confirm").tap();
    assert.equal(await status(page), "Draw by agreement");
    assert.equal(await coins(visit), 3);
  },
);
