/*
 * Tests the frame around a game in a browser: results, dialogs, notices, saving and the way back.
 * `openGame` serves a page without rules and opens it from the home page; the tests then call
 * `ctx` and `Tavrin` inside it, as a game's script would. Callbacks there push words to
 * `probe.log`, and `log` takes them out again, so a comparison sees only what has happened since
 * the last one. What has to outlive a page is read from the storage.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import type { GameContext, Snapshot } from "../src/core/game/game-shell";
import type { Tavrin as Core } from "../src/core/tavrin";
import type { Visitor } from "../tools/browser";
import { pageTest, type Visit } from "./browser";
import { setHidden } from "./hidden";

/**
 * These exist only in the page. Declared here, they give types to the functions sent there, which
 * can't reach this module's own variables.
 */
declare const Tavrin: Core;
declare const ctx: GameContext;
/** What the test page saves, and a log of what has happened on it. */
declare const probe: { game: () => Snapshot | null; log: string[] };

/** The page of a game without rules: the tests do what its script would do. */
const PAGE = `<!doctype html><html lang="fa" dir="rtl"><head><meta charset="utf-8">
<title>-</title><link rel="icon" href="data:,"><link rel="stylesheet" href="../../lib/tavrin.css">
</head><body><script src="../../lib/tavrin.js"></script><script>
Tavrin.boot({});
const probe = { game: () => null, log: [] };
const ctx = Tavrin.game({ id: "probe", name: { fa: "آزمون", en: "Probe" }, accent: "#3C6E9A" });
ctx.button({ icon: "help", label: "first" });
ctx.main.append(Tavrin.el("input", { id: "field" }));
ctx.mount();
ctx.autosave(() => probe.game());
</script></body></html>`;

const GAME = "games/probe/index.html";
const PHONE: Visitor = { touch: true, motion: true };
const HASTY: Visitor = { hasty: true };

/** Opens the home page, and from there the game, as players do. */
async function openGame({ page, open }: Visit, query = ""): Promise<void> {
  // Answers each request below the game's folder with the page above. The route outlives
  // navigation, so a later reload or `goto` gets it too.
  await page.route("**/games/probe/**", (route) =>
    route.fulfill({ contentType: "text/html", body: PAGE }),
  );
  await open("");
  await page.evaluate(() => Tavrin.markNav());
  await open(GAME + query);
}

/**
 * Before the first finished game there may be nothing stored, which counts as zero.
 */
const plays = async ({ stored }: Visit) => {
  const stats = (await stored("app.stats")) as { plays: number } | null;
  return { plays: stats?.plays ?? 0, coins: (await stored("app.coins")) ?? 0 };
};
const sheet = (page: Page) => page.locator(".tv-scrim");
/** Waits until the topmost dialog has taken the focus. */
const focused = (page: Page) =>
  page.waitForFunction(() => document.activeElement?.closest(".tv-scrim:last-of-type"));
/** Waits for what the page has deferred until the end of its running script. */
const nextTask = (page: Page) => page.evaluate(() => new Promise((done) => setTimeout(done)));
/**
 * Reads and empties the log in one step, so no word is reported twice.
 */
const log = (page: Page) => page.evaluate(() => probe.log.splice(0));

pageTest(
  "a finished game counts once, whatever happens before its result opens",
  PHONE,
  async (visit) => {
    const { page } = visit;
    /** The last animation runs until the test calls `land`. */
    const win = () => {
      // The promise's resolver becomes the page's global `land`. Each call replaces it, so `land`
      // ends the latest animation.
      const landed = new Promise((land) => Object.assign(window, { land }));
      ctx.finishAfter(landed, { won: true, coins: 7, title: "Won" });
    };
    const land = () => page.evaluate("land()");

    await openGame(visit);
    await page.evaluate(win);
    // Nothing has landed yet, so the play and its coins are booked before the sheet opens.
    assert.deepEqual(await plays(visit), { plays: 1, coins: 7 }, "at once");
    assert.equal(await sheet(page).count(), 0);
    assert.equal(await page.locator(".tv-toast").count(), 0, "an award would give away the result");
    await land();
    await sheet(page).getByText("Won").waitFor();
    await page.locator(".tv-toast").waitFor();
    // `void` makes the function return nothing, so `evaluate` doesn't wait for the result, which
    // can't show before the first sheet is closed below.
    await page.evaluate(() => void ctx.finishAfter(20, { won: false, title: "Lost" }));
    await page.locator(".tv-seeboard").click();
    await sheet(page).getByText("Lost").waitFor();

    await page.reload();
    await page.evaluate(win);
    // Leaves while the animation is still running. Its promise is lost with the page, and the
    // count has to stand all the same.
    await page.evaluate(() => Tavrin.back());
    await page.waitForURL((url) => !url.pathname.includes("probe"));
    // Three plays: the first win, the loss, and the win that was left. Only the two wins pay 7
    // each, hence 14.
    assert.deepEqual(await plays(visit), { plays: 3, coins: 14 }, "left for the home page");

    await openGame(visit);
    await page.evaluate(win);
    // `probe.game` had no state when the game was won. The first one saved after that means a new
    // game, so the old result becomes a notice instead of a sheet.
    await page.evaluate(() => {
      probe.game = () => ({ moves: 0 });
      ctx.save();
    });
    await page.locator(".tv-toast", { hasText: "Won" }).waitFor();
    await land();
    assert.equal(await sheet(page).count(), 0, "no old result over a new game");
    assert.deepEqual(await plays(visit), { plays: 4, coins: 21 });

    // This time `probe.game` has had a state since before the win, so saving it again doesn't
    // start a new game, and the sheet still comes.
    await page.evaluate(win);
    await page.evaluate(() => ctx.save()); // this game continues after its goal
    // An own `hidden` covers the document's real one. It has to be set before the event, whose
    // listeners would otherwise read the old value.
    const show = (hidden: boolean) => {
      Object.defineProperty(document, "hidden", { value: hidden, configurable: true });
      document.dispatchEvent(new Event("visibilitychange"));
    };
    await page.evaluate(show, true);
    await land();
    assert.equal(await sheet(page).count(), 0, "nobody sees the page");
    await page.evaluate(show, false);
    await sheet(page).getByText("Won").waitFor();
    // Five plays, four of them won: 4 × 7 = 28.
    assert.deepEqual(await plays(visit), { plays: 5, coins: 28 });
  },
);

pageTest("the result stays available until the next game", { lang: "en" }, async (visit) => {
  const { page } = visit;
  await openGame(visit);
  const button = page.locator(".tv-gamebar .tv-iconbtn--gold");
  const after = page.locator(".tv-afterbar");
  await page.evaluate(() => {
    const onAgain = () => void probe.log.push("again");
    // With `won: null` the sheet says "Finished", neither won nor lost, and 12.6 points are shown
    // rounded, as +13.
    ctx.finish({ won: null, points: 12.6, againLabel: "Next level", onAgain });
  });
  await page.waitForFunction(() => document.activeElement?.textContent === "Next level");
  // A click beside the sheet must not close it; the next line still reads its text.
  await page.mouse.click(5, 400);
  assert.match(await sheet(page).innerText(), /Finished[\s\S]*\+13/);

  await page.keyboard.press("Escape");
  await button.waitFor();
  assert.deepEqual(await after.locator("button").allInnerTexts(), ["Result", "Next level"]);
  assert(page.url().includes(GAME), "Escape only closes the sheet");
  assert.equal(
    await button.evaluate((node) => node.nextElementSibling),
    null,
    "it is the last button",
  );
  // Closing takes a moment. With the old sheet still in the document, the search for "See the
  // board" below could match two buttons and fail.
  await sheet(page).waitFor({ state: "detached" });

  await after.getByText("Result").click();
  await sheet(page).getByText("See the board").click();
  await after.getByText("Next level").click();
  assert.deepEqual(await log(page), ["again"]);
  assert.equal(await after.count(), 0);
  assert.equal(await button.isVisible(), false);

  // The state comes after the finish, so saving it means a new game, which takes the bar away. An
  // empty object is state enough.
  await page.evaluate(() => {
    ctx.finish({ won: true }).close("x");
    probe.game = () => ({});
    ctx.save();
  });
  assert.equal(await after.count(), 0, "a new game was saved");
  // Closed without naming a way, the result counts as closed by an action, and then no bar stays
  // behind.
  await page.evaluate(() => ctx.finish({ won: true }).close());
  assert.equal(await after.count(), 0, "closed by an action");
});

pageTest(
  "a result ignores keys and taps that were meant for the game",
  { ...PHONE, lang: "en", clock: true },
  async (visit) => {
    const { page, clock } = visit;
    await openGame(visit);
    await page.locator(".tv-gamebar button").first().focus();
    await page.keyboard.down("Space"); // and it stays down
    await page.evaluate(() => {
      ctx.finish({ won: false, onAgain: () => void probe.log.push("again") });
    });
    // a locator would wait until the sheet accepts presses
    const [x, y] = await page.evaluate(() => {
      const again = Tavrin.$(".tv-modal .tv-btn--primary")?.getBoundingClientRect();
      return [again?.x ?? 0, again?.y ?? 0];
    });
    // Six rounds, with `passed` from 0 to 500 and 100 ms of the page's clock after each, so the
    // presses are spread over the sheet's first 600 ms.
    for (let passed = 0; passed < 600; passed += 100) {
      await page.touchscreen.tap(x + 9, y + 9);
      // None of these keys is released in between, so from the second round on they arrive as
      // repeats. Space does from the first, as it was already down before the result.
      for (const key of ["Space", "Enter", "Escape"]) await page.keyboard.down(key);
      await clock.run(100);
    }
    await clock.until(sheet(page));
    // Still the old press of Space. A button acts when the key comes up, so the release is the
    // risky part and must do nothing here; only the full press after it counts.
    await page.keyboard.down("Space");
    await page.keyboard.up("Space");
    assert.deepEqual([await log(page), await sheet(page).count()], [[], 1]);
    await page.keyboard.press("Space");
    assert.deepEqual(await log(page), ["again"]);
  },
);

pageTest(
  "a result waits for an open dialog, closes questions about the game, and leaves awards for later",
  { lang: "en", clock: true },
  async (visit) => {
    const { page, clock } = visit;
    const notices = page.locator(".tv-toast");
    await openGame(visit);
    // Opens two dialogs and then ends the game beneath them: one only informs, the other asks
    // about the game that is about to be over.
    await page.evaluate(() => {
      const say = (word: string) => () => void probe.log.push(word);
      Tavrin.ui.modal({ title: "Rules", actions: [{ label: "OK" }] });
      Tavrin.ui.confirm({ title: "New game", onOk: say("new"), onCancel: say("kept") });
      const result = { won: true, coins: 100, title: "Won", onAgain: ctx.begin };
      void ctx.finishAfter(20, result);
    });
    // Long enough for the 20 ms to pass. The question has been answered with its `onCancel`, while
    // the rules stay open and keep the result waiting.
    await clock.run(3000);
    assert.deepEqual(
      [await sheet(page).allInnerTexts(), await log(page)],
      [["Rules\nOK"], ["kept"]],
    );
    await page.getByText("OK", { exact: true }).click();
    await clock.until(sheet(page).getByText("Won"));
    // The result earns more than one award, but they show one at a time: "Hundred coins" is still
    // to come when the new game begins.
    assert.deepEqual(await notices.allInnerTexts(), ["First step\nPlay your first game"]);
    await page.locator(".tv-modal .tv-btn--primary").click();
    assert.deepEqual(await notices.allInnerTexts(), [], "the new game is left alone");

    // A second page of the same context shares the local storage, so the award that wasn't shown
    // has to have been kept there.
    const later = await page.context().newPage(); // the app was closed meanwhile
    await later.goto("");
    await later.locator(".tv-toast").getByText("Hundred coins").waitFor();
    await later.reload();
    // Without this wait, the count could be zero merely because the page hasn't been built yet.
    await later.locator("#app > *").waitFor();
    assert.equal(await later.locator(".tv-toast").count(), 0, "shown once");
  },
);

pageTest("a clicked button leaves Space to the game", { lang: "en" }, async (visit) => {
  const { page } = visit;
  await openGame(visit);
  await page.evaluate(() => {
    ctx.button({ icon: "refresh", label: "New run", onClick: () => void probe.log.push("new") });
  });
  await page.getByLabel("New run").click();
  // The browser would press a focused button again on Space. A single word in the log shows that
  // the click didn't leave the key to the button.
  await page.keyboard.press("Space");
  assert.deepEqual(await log(page), ["new"]);
  // The log was emptied above, so both words come from Space: a button focused without a pointer
  // keeps the key, even after its first press.
  await page.getByLabel("New run").focus();
  for (let i = 0; i < 2; i++) await page.keyboard.press("Space");
  assert.deepEqual(await log(page), ["new", "new"], "reached by key");
});

pageTest("each game is saved in its own slot, even when the player leaves", {}, async (visit) => {
  const { page, stored, faults } = visit;
  const day = "session.daily.2024-03-05";
  // An empty `daily` counts as none, so the second address uses the ordinary slot.
  for (const [query, slot, other] of [
    ["?daily=2024-03-05", day, "session"],
    ["?daily=", "session", day],
  ]) {
    await openGame(visit, query);
    await page.evaluate(() => {
      probe.game = () => ({ moves: 3 });
    });
    // Nobody has called `ctx.save`, so it is the leaving that saves. The JSON file runs no script
    // that could change the slot before it is read.
    await page.goto("games.json");
    const saved = (await stored(`probe.${slot}`)) as Record<string, unknown>;
    // `inProgress` isn't part of the state given above; saving adds it.
    assert.deepEqual([saved.inProgress, saved.moves], [true, 3]);
    assert.equal(await stored(`probe.${other}`), null);

    // No state, a game that is over, and a function that throws: none of them leaves anything to
    // resume, so the slot has to end up empty.
    for (const none of ["null", "{ inProgress: false }", "missing()"]) {
      await openGame(visit, query);
      await page.evaluate((game) => {
        ctx.store.set(new URLSearchParams(location.search).get("daily") ? "x" : "session", {});
        // Functions can't be passed to `evaluate` as arguments, so the expression travels as text
        // and becomes a function in the page.
        probe.game = new Function(`return ${game}`) as typeof probe.game;
        ctx.save();
      }, none);
      assert.equal(await stored(`probe.${slot}`), null, none);
    }
    // The fault doesn't come out of `ctx.save`, or `evaluate` would have failed above. It is
    // thrown later, so it needs a moment to arrive.
    await nextTask(page);
    // `splice` empties the list, so the second address has to bring its own fault.
    assert.match(faults.splice(0).join(), /^ReferenceError: missing/, "the fault shows");
  }
});

pageTest("the back key leaves a game, and nothing but a game", { lang: "en" }, async (visit) => {
  const { page } = visit;
  await openGame(visit);
  // `history.back` now only logs, and a navigation logs as it starts, so an empty log means that
  // the key hasn't left the game.
  const stays = async (what: string, key: string) => {
    await page.evaluate(() => {
      history.back = () => void probe.log.push("back");
      navigation.onnavigate = () => void probe.log.push("home");
    });
    await page.keyboard.press(key);
    // The page may put off leaving to the end of its script, so an empty log says nothing before
    // the next task.
    await nextTask(page);
    assert.deepEqual(await log(page), [], what);
  };
  await stays("with a modifier", "Shift+Escape");
  await page.focus("#field");
  await stays("typed into a field", "Backspace");
  await page.locator("#field").blur();
  await page.evaluate(() => void Tavrin.ui.modal({ title: "x" }));
  await page.locator(".tv-scrim:not(.tv-scrim--unseen)").waitFor();
  await stays("closes a dialog", "Escape");
  await sheet(page).waitFor({ state: "detached" });
  // Preventing the default marks the key as used. The listener goes after one key, so Backspace
  // can leave further down.
  await page.evaluate(() =>
    window.addEventListener("keydown", (event) => event.preventDefault(), { once: true }),
  );
  await stays("used by the page", "Escape");

  // Deleting the own property uncovers the prototype's real `back`, which `stays` had replaced.
  await page.evaluate(() => Reflect.deleteProperty(history, "back"));
  await page.keyboard.press("Backspace");
  await page.waitForURL((url) => !url.pathname.includes("probe"));

  // The shortcut takes away the bar's plain buttons (apart from `data-fs`), the back key and the
  // result's "Menu", also once the address no longer names it.
  await openGame(visit, "?from=shortcut");
  await page.goto(GAME); // the tab remembers the shortcut
  assert.deepEqual(await page.locator(".tv-gamebar .tv-iconbtn--plain:not([data-fs])").count(), 0);
  await stays("opened from a shortcut", "Escape");
  await page.evaluate(() => void ctx.finish({ won: true }));
  assert.equal(await sheet(page).getByText("Menu").count(), 0);
});

pageTest("dialogs answer once and keep keys and focus to themselves", HASTY, async (visit) => {
  const { page } = visit;
  await openGame(visit);
  const ask = () =>
    page.evaluate(() => {
      const say = (word: string) => () => void probe.log.push(word);
      const question = Tavrin.ui.confirm({ title: "?", onOk: say("ok"), onCancel: say("cancel") });
      // Kept on `window`, so that a later `evaluate` can close the question by its handle.
      Object.assign(window, { question });
    });
  // Every way but the OK button cancels, Enter included. One word is expected for each, so a
  // double click must neither log "ok" twice nor add a "cancel".
  const answers: [string, () => Promise<unknown>, string][] = [
    ["Enter", () => page.keyboard.press("Enter"), "cancel"],
    ["Escape", () => page.keyboard.press("Escape"), "cancel"],
    ["a tap beside it", () => page.mouse.click(5, 5), "cancel"],
    ["its handle", () => page.evaluate("question.close()"), "cancel"],
    ["yes, twice", () => page.locator(".tv-btn--primary").dblclick(), "ok"],
  ];
  for (const [how, answer, expected] of answers) {
    await ask();
    // Until the dialog has the focus, Enter would go to whatever had it before.
    await focused(page);
    await answer();
    await sheet(page).waitFor({ state: "detached" });
    assert.deepEqual(await log(page), [expected], how);
  }

  await page.evaluate(() => {
    const onClose = (via: string) => void probe.log.push(via);
    const field = Tavrin.el("input", { id: "name" });
    Tavrin.ui.modal({ closeButton: true, dismissable: false, body: field, onClose });
    Tavrin.ui.modal({ actions: [{ label: "a" }, { label: "b" }], onClose });
  });
  await focused(page);
  // From "a", Tab goes to "b" and round to "a", and Shift+Tab back round to "b". The field in the
  // dialog beneath would show up as an empty text.
  const walk: unknown[] = [];
  for (const key of ["Tab", "Tab", "Shift+Tab"]) {
    await page.keyboard.press(key);
    walk.push(await page.evaluate(() => document.activeElement?.textContent));
  }
  assert.deepEqual(walk, ["b", "a", "b"]);
  // One press closes both, the lower one too, although it has `dismissable: false`; each `onClose`
  // is told the way.
  await page.keyboard.press("Escape");
  assert.deepEqual(await log(page), ["escape", "escape"], "every open dialog hears Escape");

  await page.evaluate(() => {
    const onClick = () => void Tavrin.ui.modal({ title: "Rules" });
    ctx.button({ icon: "help", label: "Rules", onClick });
  });
  // The second click comes when the dialog has just opened. It must neither open another one nor
  // count as a tap beside the first.
  await page.getByRole("button", { name: "Rules" }).dblclick();
  const open = sheet(page).and(page.locator(':not([style*="pointer-events"])')); // not closing
  assert.equal(await open.count(), 1, "a double tap opens one, and leaves it open");
});

pageTest("a dialog shows when there is more below", { width: 844, height: 390 }, async (visit) => {
  const { page } = visit;
  await openGame(visit);
  // The locator matches only while the panel has the class, so this waits for the hint to come or
  // go.
  const says = (state: "attached" | "detached") =>
    page.locator(".tv-modal.tv-more-below").waitFor({ state });
  // The height of the content less that of the panel is the furthest `scrollTop`, so `fromEnd` is
  // what stays hidden below: 50 leaves 50 px.
  const scroll = (fromEnd: number) =>
    page.evaluate((rest) => {
      const panel = Tavrin.$(".tv-modal") as HTMLElement;
      panel.scrollTop = panel.scrollHeight - panel.clientHeight - rest;
    }, fromEnd);
  const grow = (height: string) =>
    page.evaluate((value) => Tavrin.$("#text")?.style.setProperty("height", value), height);
  await page.evaluate(() => {
    const body = Tavrin.el("div", { id: "text" });
    Tavrin.ui.modal({ body, actions: [{ label: "OK" }] });
  });
  // The window is 390 px high, so 500 px of text can't fit.
  await grow("500px");
  await says("attached");
  await scroll(5); // so little is only padding
  await says("detached");
  await scroll(50);
  await says("attached");
  // Turned upright, the window has room for everything, so the hint has to go without any
  // scrolling.
  await page.setViewportSize({ width: 390, height: 844 });
  await says("detached");
  // The transform makes the panel's content reach further down without changing the size of any
  // element. Once the class has changed, the transform is removed, which resizes nothing either,
  // and the hint still has to go.
  await page.evaluate(async () => {
    const panel = Tavrin.$(".tv-modal") as HTMLElement;
    const text = Tavrin.$("#text") as HTMLElement;
    // Observes before the text is moved, or the change of class could be missed and the wait would
    // never end.
    const marked = new Promise((done) => {
      new MutationObserver(done).observe(panel, { attributeFilter: ["class"] });
    });
    text.style.height = "400px";
    text.style.transform = "translateY(600px)"; // as if it were still moving to its place
    await marked;
    text.style.transform = "";
  });
  await says("detached");
  await grow("900px");
  await says("attached");
});

pageTest(
  "equal notices show once, and a notice stays while it is pointed at or the page is hidden",
  {},
  async (visit) => {
    const { page } = visit;
    await openGame(visit);
    await page.clock.install();
    // The clock is moved a minute ahead and stops there. From now on the page's timers run only
    // through `runFor`, which makes the single milliseconds below exact.
    await page.clock.pauseAt(Date.now() + 60_000);
    const notices = page.locator(".tv-toast:not(.tv-toast--out)");
    // `&& undefined` keeps what `toast` returns inside the page.
    const tell = (sub: string) =>
      page.evaluate(
        (text) => Tavrin.ui.toast({ title: "Copied", sub: text, ms: 300 }) && undefined,
        sub,
      );
    // The last "1" doesn't follow its equal directly, but that one is still showing, so two
    // notices remain.
    for (const sub of ["1", "1", "2", "1"]) await tell(sub);
    assert.deepEqual(await notices.locator(".tv-toast__s").allInnerTexts(), ["1", "2"]);
    const { x, y } = (await notices.first().boundingBox()) ?? assert.fail();
    await page.mouse.move(x + 9, y + 9);
    // Three times the 300 ms of a notice: the second one goes, and the first is held by the mouse.
    await page.clock.runFor(900);
    assert.equal(await notices.count(), 1);
    // 200 of the 300 ms pass before the page is hidden. If only the rest were left, 100 ms would
    // do afterwards; instead the notice has to last 299 and go at 300.
    await page.mouse.move(5, 700);
    await page.clock.runFor(200);
    await setHidden(page, true);
    await page.clock.runFor(900);
    await setHidden(page, false);
    await page.clock.runFor(299);
    assert.equal(await notices.count(), 1, "its time has started over");
    await page.clock.runFor(1);
    assert.equal(await notices.count(), 0);
  },
);

pageTest(
  "the tutorial turns like pages, and is offered until it has been read to the end",
  {},
  async (visit) => {
    const { page, stored } = visit;
    await openGame(visit);
    const show = () =>
      page.evaluate(() => {
        const pages = ["one", "two", "three"].map((title) => ({ title, text: "" }));
        return ctx.tutorialIfNew(pages);
      });
    const swipe = async (dx: number, dy: number) => {
      const card = (await page.locator(".tv-tut").boundingBox()) ?? assert.fail();
      const x = card.x + card.width / 2;
      const y = card.y + 5;
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x + dx, y + dy);
      await page.mouse.up();
      return page.locator(".tv-tut h2").innerText();
    };
    // The tutorial counts as new only while `tutSeen` isn't stored.
    await page.evaluate(() => ctx.store.remove("tutSeen"));
    assert.equal(await show(), true);
    await page.locator(".tv-scrim:not(.tv-scrim--unseen)").waitFor(); // a swipe doesn't wait for this
    // 39 px is too short, 50 by 40 too slanting, and nothing comes before the first page or after
    // the third. The page is laid out from right to left, so a swipe to the right turns forward.
    const turns: [number, number, string][] = [
      [39, 0, "one"],
      [50, 40, "one"],
      [-60, 0, "one"],
      [60, 10, "two"],
      [60, 10, "three"],
      [60, 10, "three"],
      [-60, 10, "two"],
    ];
    for (const [dx, dy, title] of turns) assert.equal(await swipe(dx, dy), title, `${dx} ${dy}`);
    // Escape neither closes the tutorial nor marks it as read, although the third page has been
    // seen. The two clicks then lead from "two" to "three" and past the end.
    await page.keyboard.press("Escape");
    assert.equal(await stored("probe.tutSeen"), null);
    for (let i = 0; i < 2; i++) await page.locator(".tv-modal .tv-btn--primary").click();
    await sheet(page).waitFor({ state: "detached" });
    assert.equal(await stored("probe.tutSeen"), true);
    assert.equal(await show(), false);
  },
);

pageTest("the first touch turns the sound on", PHONE, async (visit) => {
  const { page } = visit;
  await openGame(visit);
  // Browsers hold sound back until the user acts, so the callback has to be kept until the tap and
  // then run once.
  await page.evaluate(() => Tavrin.afterUnlock(() => probe.log.push("unlocked")));
  assert.equal(await page.evaluate(() => Tavrin.audio.ready()), false);
  await page.touchscreen.tap(195, 700);
  await page.waitForFunction(() => Tavrin.audio.running());
  assert.deepEqual(await log(page), ["unlocked"]);
});

pageTest("two taps on Back of a busy page go back once", {}, async (visit) => {
  await openGame(visit);
  const steps = await visit.page.evaluate(() => {
    let count = 0;
    // Going back only counts here, so the page stays open between the two clicks, as it would
    // while it is slow to leave.
    history.back = () => void count++;
    const back = ctx.bar.querySelector("button");
    back?.click();
    back?.click();
    const first = count;
    // With `persisted`, these are the events of a page that the browser keeps when it is left and
    // shows again later. After them, Back has to work once more.
    for (const type of ["pagehide", "pageshow"]) {
      dispatchEvent(new PageTransitionEvent(type, { persisted: true }));
    }
    back?.click(); // Forward has brought the page back
    return [first, count];
  });
  assert.deepEqual(steps, [1, 2]);
});

// The last size is the first one turned on its side, where the notice and the sheet have the least
// height to share.
for (const [width, height] of [
  [390, 844],
  [360, 640],
  [844, 390],
]) {
  const visitor = { lang: "en", clock: true, width, height } as const;
  pageTest(
    `a first win's awards take turns above its result, ${width} wide`,
    visitor,
    async (visit) => {
      const { page, clock } = visit;
      await openGame(visit);
      // The first game, the hundred coins and `unlock` earn one award each, hence the three
      // notices below.
      await page.evaluate(() => {
        const lines = ["Time", "Moves", "Level"].map((label) => ({ label, value: "1" }));
        ctx.finish({ won: true, stars: 3, coins: 100, points: 9, lines, onAgain() {} });
        Tavrin.achievements.unlock("sampler");
      });
      const shown = page.locator(".tv-toast:visible");
      // Sets drop repeats: a notice met in two rounds counts once, and a sheet that keeps its
      // place leaves a single `y`.
      const told = new Set<string>();
      const tops = new Set<number>();
      while (await shown.count()) {
        const notice = await shown.boundingBox();
        const panel = await page.locator(".tv-modal").boundingBox();
        // `y` grows downwards: the notice's lower edge may touch the sheet's upper one, but not
        // pass it.
        assert(notice && panel && notice.y + notice.height <= panel.y, "covers the sheet");
        assert(panel.y + panel.height <= height);
        told.add(await shown.innerText());
        tops.add(panel.y);
        await clock.run(5000, 1000);
      }
      // Measured again after the last notice has gone, as the sheet could have made room only
      // while they showed.
      const panel = await page.locator(".tv-modal").boundingBox();
      assert.deepEqual([told.size, [...tops]], [3, [panel?.y]], "the sheet moves");
    },
  );
}
