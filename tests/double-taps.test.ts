/*
 * Taps, clicks and presses keys in a real page twice in quick succession, and checks which of them
 * take effect. On a blank page, `setScene` lays out buttons that log what reaches them, and a test
 * compares that log with what it expects. Reading the log empties it, so each check covers what
 * has happened since the last one. The tests of the welcome and of the games look at headings,
 * page requests or saved sessions instead. Long runs of the clock separate the cases, so that the
 * end of one isn't paired with the start of the next.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import type { Match } from "../src/games/blackjack/match";
import { openBlank } from "./blank-page";
import { pageTest, type Visit } from "./browser";

/**
 * Exists on the page, not in this process. Functions handed to `page.evaluate` are sent as source
 * text, so they can use this, `scene` and their arguments, but no other variable of the test.
 */
declare const Tavrin: Core;
/** Buttons A and B side by side, a third one beneath A, and a log of presses and clicks. */
declare const scene: {
  /**
   * The listeners of the buttons keep hold of this array, so it has to be emptied in place and not
   * replaced.
   */
  heard: string[];
  A: HTMLButtonElement;
  B: HTMLButtonElement;
  put(text: string, left: number): HTMLButtonElement;
  /** Runs when A is clicked. */
  act(): void;
};

/** Runs on the page. */
function setScene(act: string): void {
  // A fresh log for each scene: entries that a previous case left unread can't show up in the next
  // one.
  const heard: string[] = [];
  // Each button is 60 px square with its top at 300, so A covers x from 100 to 160 and B follows
  // at once, from 160 to 220.
  function put(text: string, left: number): HTMLButtonElement {
    const box = { top: "300px", left: `${left}px`, width: "60px", height: "60px" };
    const button = Tavrin.el("button", { text, style: { position: "fixed", ...box } });
    button.addEventListener("pointerdown", () => heard.push(`press ${text}`));
    button.addEventListener("click", () => heard.push(`click ${text}`));
    return document.body.appendChild(button);
  }
  // One case sets this attribute on the body itself, where it would outlive the removal of the
  // nodes below.
  document.body.removeAttribute("data-once");
  for (const node of Tavrin.$$("body > :not(script)")) node.remove();
  // Has the same place as A but comes before it in the document, so A is painted over it and it
  // can be hit once A has gone.
  put("beneath", 100);
  const A = put("A", 100);
  const B = put("B", 160);
  // Added after the listener that logs the click, so the click is in the log before `act` changes
  // anything. `scene` is looked up at the click, when the next line has long defined it.
  A.addEventListener("click", () => scene.act());
  // `act` arrives as the source text of a function. `new Function` compiles it in the global
  // scope, where it finds `scene` and `Tavrin`.
  Object.assign(window, { scene: { heard, A, B, put, act: new Function(`(${act})()`) } });
}

/**
 * A tuple, so that it can be spread into the arguments of `tap` and `click`.
 */
type Point = [x: number, y: number];

/**
 * The test of the busy page spells out its options without `clock`, as it measures real time.
 */
const PLAYER = { lang: "en", clock: true, hasty: true } as const;
const ON_A: Point = [130, 330];
/** Points on both sides of the border between A and B. */
const EDGE_OF_A: Point = [155, 330];
/**
 * The border is at x = 160: 155 is 5 px inside A and 164 is 4 px inside B. The two taps are thus
 * only 9 px apart, but on different buttons.
 */
const EDGE_OF_B: Point = [164, 332];
/**
 * An empty name gives an empty list: such a tap may cause neither a press nor a click.
 */
const pressOf = (name: string) => (name ? [`press ${name}`, `click ${name}`] : []);
/**
 * Returns the log and empties it in one step.
 */
const heard = ({ page }: Visit) => page.evaluate(() => scene.heard.splice(0));

/**
 * What a tap on A changes, and which button gets the next tap ("" for none). That tap is at the
 * same place, or with `crossesBorder` on B, just across the border.
 */
const CASES: [name: string, act: () => unknown, target: string, crossesBorder?: boolean][] = [
  ["nothing changes", () => {}, "A"],
  ["A counts", () => (scene.A.textContent = "A 2"), "A"],
  ["A is redrawn", () => scene.A.replaceWith(scene.put("A", 100)), "A"],
  ["B is meant", () => {}, "B", true],
  ["B is meant, and A has left", () => scene.A.remove(), "B", true],
  ["A uncovers another button", () => scene.A.remove(), ""],
  ["another button replaces A", () => scene.A.replaceWith(scene.put("C", 100)), ""],
  ["A shows another text", () => (scene.A.textContent = "Crossed"), "A"],
  ["A is switched on", () => scene.A.setAttribute("aria-pressed", "true"), ""],
  ["A acts only once", () => scene.A.toggleAttribute("data-once", true), ""],
  ["everything acts only once", () => document.body.toggleAttribute("data-once", true), ""],
  ["B moves up", () => (scene.B.style.left = "110px"), ""],
  ["a dialog opens", () => Tavrin.ui.modal({ title: "?" }), ""],
  ["A has another label", () => scene.A.setAttribute("aria-label", "Has water"), "A"],
  ["a similar button replaces A", () => scene.A.replaceWith(scene.put("A 3", 100)), ""],
];
/** A pile from which each tap takes a card. */
const TAKE = "() => { scene.put('A', 100).onclick = () => scene.act(); }";
/**
 * The source text of a case's action, for use outside the table. The name has to match the one in
 * `CASES` exactly.
 */
const actOf = (name: string) => String(CASES.find(([one]) => one === name)?.[1]);

pageTest(
  "the second half of a double tap hits what the first half hit, or nothing",
  { ...PLAYER, touch: true },
  async (visit) => {
    const { page, clock } = visit;
    await openBlank(visit);
    // Both gaps are short enough for a double tap, so each case must end the same way after
    // either.
    for (const gap of [80, 350]) {
      for (const [name, act, target, crossesBorder] of CASES) {
        await page.evaluate(setScene, act.toString());
        await page.touchscreen.tap(...(crossesBorder ? EDGE_OF_A : ON_A));
        await clock.run(gap);
        await page.touchscreen.tap(...(crossesBorder ? EDGE_OF_B : ON_A));
        // The first tap always counts. For "B is meant" this gives press A, click A, press B,
        // click B; for a target of "" it ends after the click on A.
        const expected = [...pressOf("A"), ...pressOf(target)];
        assert.deepEqual(await heard(visit), expected, `${name}, after ${gap} ms`);
        await clock.run(1000);
      }
    }

    // Four taps on A, each followed by its gap. With 110, 540, 110, 540 they come at 0, 110, 650
    // and 760 ms: two pairs, each counted once. With 200, 180, 220, 200 they come at 0, 200, 380
    // and 600 ms: a steady series, of which three count.
    for (const [act, gaps, presses] of [
      [actOf("A acts only once"), [110, 540, 110, 540], 2],
      [actOf("A acts only once"), [250, 400, 250, 400], 2],
      [actOf("A acts only once"), [200, 180, 220, 200], 3],
      [TAKE, [110, 540, 110, 540], 2],
      [TAKE, [300, 260, 330, 300], 3],
    ] as const) {
      await page.evaluate(setScene, act);
      for (const gap of gaps) {
        await page.touchscreen.tap(...ON_A);
        await clock.run(gap);
      }
      const all = Array.from({ length: presses }, () => pressOf("A")).flat();
      assert.deepEqual(await heard(visit), all, `pairs or a steady series: ${gaps}`);
      await clock.run(1000);
    }

    // a second tap on a board counts if it comes after more than 0.3 s
    await page.evaluate(() => {
      // Appended last, the canvas lies over the buttons and gets the taps aimed at A.
      const style = { position: "fixed", top: "0", left: "0", height: "500px" };
      const board = Tavrin.el("canvas", { "data-once": true, style });
      board.addEventListener("pointerdown", () => scene.heard.push("board"));
      document.body.append(board);
    });
    // The taps come at 0, 360, 1260 and 1510 ms. The last follows the third by 250 ms and is
    // dropped, which leaves three.
    for (const gap of [360, 900, 250, 1000]) {
      await page.touchscreen.tap(...ON_A);
      await clock.run(gap);
    }
    assert.deepEqual(await heard(visit), ["board", "board", "board"]);

    await page.evaluate(setScene, actOf("A acts only once"));
    // The second tap on A comes 160 ms after the first, but counts, because B was tapped in
    // between.
    for (const where of [ON_A, EDGE_OF_B, ON_A]) {
      await page.touchscreen.tap(...where);
      await clock.run(80);
    }
    const turns = [...pressOf("A"), ...pressOf("B"), ...pressOf("A")];
    assert.deepEqual(await heard(visit), turns, "a tap on B in between");
    await clock.run(1000);

    for (const act of ["A acts only once", "another button replaces A"]) {
      // A begins at x = 100, so 95 is 5 px beside it and 102 just inside. Either way the two taps
      // may give one press of A in all, and none of a button that replaces it.
      for (const first of [95, 102]) {
        await page.evaluate(setScene, actOf(act));
        for (const [x, gap] of [
          [first, 110],
          [95, 1000],
        ]) {
          await page.touchscreen.tap(x, ON_A[1]);
          await clock.run(gap);
        }
        assert.deepEqual(await heard(visit), pressOf("A"), `${act}, tapped at its edge`);
      }
    }

    await page.evaluate(setScene, '() => scene.A.setAttribute("data-once", "8")');
    // Taps at x = 130, 140 and 137, all of them on A and 230 ms apart, of which two must count.
    for (const offset of [0, 10, 7]) {
      await page.touchscreen.tap(ON_A[0] + offset, ON_A[1]);
      await clock.run(230);
    }
    assert.deepEqual(await heard(visit), [...pressOf("A"), ...pressOf("A")], "small cells");
    await clock.run(1000);

    // The same case gave nothing for the second tap after 350 ms; after 420 ms it reaches the new
    // button.
    await page.evaluate(setScene, actOf("another button replaces A"));
    await page.touchscreen.tap(...ON_A);
    await clock.run(420);
    await page.touchscreen.tap(...ON_A);
    assert.deepEqual(await heard(visit), [...pressOf("A"), ...pressOf("C")], "after a long pause");

    const actions = [{ label: "OK" }];
    await page.evaluate((actions) => void Tavrin.ui.modal({ title: "?", actions }), actions);
    await clock.run(1000);
    const ok = (await page.getByText("OK").boundingBox()) ?? assert.fail();
    await page.evaluate(({ x, y }) => {
      // B is 60 px high, so this puts its lower edge 2 px above OK. A tap 5 px below the top of OK
      // hits OK, and one 5 px above it hits B once the dialog is gone.
      Object.assign(scene.B.style, { left: `${x}px`, top: `${y - 62}px` });
    }, ok);
    for (const [below, gap] of [
      [5, 120],
      [-5, 1000], // slipped off the button
    ]) {
      await page.touchscreen.tap(ok.x + 20, ok.y + below);
      await clock.run(gap);
    }
    assert.deepEqual(await heard(visit), [], "a button behind a dialog that closes");
    // The same point again, after a second: it now presses B, so B did lie under the tap that was
    // ignored.
    await page.touchscreen.tap(ok.x + 20, ok.y - 5);
    assert.deepEqual(await heard(visit), pressOf("B"));
  },
);

pageTest(
  "a page ignores the second half of the double tap that opened it",
  PLAYER,
  async (visit) => {
    const { page, clock } = visit;
    await openBlank(visit);
    await page.mouse.click(...ON_A);
    await page.reload();
    // The reload has wiped the page, so the scene is built between the two clicks, without running
    // the clock.
    await page.evaluate(setScene, "() => {}");
    await page.mouse.click(...ON_A);
    assert.deepEqual(await heard(visit), []);
    await clock.run(400);
    await page.mouse.click(...ON_A);
    assert.deepEqual(await heard(visit), pressOf("A"));
  },
);

pageTest(
  "a newcomer who double-taps everything sees each step of the welcome, and opens no game",
  { ...PLAYER, lang: "fa", touch: true, newcomer: true, motion: true },
  async ({ page, open, clock }) => {
    const games: string[] = [];
    // Set before the page opens, so that a game's page is noted and stopped whenever it is
    // requested.
    await page.route("**/games/*/index.html", (route) => {
      games.push(route.request().url());
      return route.abort();
    });
    await open("");
    // If the second tap on a step counted, it would skip the next one, whose title would then be
    // missing here.
    for (const title of ["welcomeTitle", "youTitle", "prefsTitle"]) {
      const text = await page.evaluate((title) => Tavrin.t(title), title);
      assert.deepEqual(await page.locator(".tv-welcome h1").allTextContents(), [text]);
      const next = await page.locator(".tv-welcome .tv-btn--primary").boundingBox();
      const { x, y, width, height } = next ?? assert.fail();
      for (const gap of [160, 1000]) {
        await page.touchscreen.tap(x + width / 2, y + height / 2);
        await clock.run(gap);
      }
    }
    // After the last step, the second tap falls on whatever has taken the place of the welcome,
    // and must not open a game there.
    assert.equal(await page.locator(".tv-welcome").count(), 0);
    assert.deepEqual(games, []);
  },
);

pageTest("a drag or a long press is never a second half", PLAYER, async (visit) => {
  const { page, clock } = visit;
  await openBlank(visit);
  // The move ends at x = 150, still within the button, so it is the movement that matters and not
  // leaving it.
  const gestures = [() => page.mouse.move(150, 330, { steps: 4 }), () => clock.run(450)];
  for (const gesture of gestures) {
    await page.evaluate(setScene, actOf("another button replaces A"));
    await page.mouse.click(...ON_A);
    await clock.run(100);
    await page.mouse.move(...ON_A);
    await page.mouse.down();
    // The second press is held back at first, as it may yet turn out to be a tap. The gesture
    // releases it while the mouse is still down.
    assert.deepEqual(await heard(visit), pressOf("A"));
    await gesture();
    assert.deepEqual(await heard(visit), ["press C"]);
    await page.mouse.up();
    await clock.run(1000);
  }
});

pageTest(
  "a second half that is held down counts as soon as another finger comes down",
  { ...PLAYER, touch: true },
  async (visit) => {
    const { page, clock } = visit;
    await openBlank(visit);
    await page.evaluate(setScene, actOf("A acts only once"));
    await page.touchscreen.tap(...ON_A);
    await clock.run(100);
    // `touchscreen.tap` lifts the finger at once, so fingers that stay down need raw touch events.
    const hand = await page.context().newCDPSession(page);
    const fingers = [ON_A, EDGE_OF_B].map(([x, y], id) => ({ x, y, id }));
    for (const count of [1, 2]) {
      const touchPoints = fingers.slice(0, count);
      await hand.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
    }
    // The press held back comes first, then that of the other finger. There are no further clicks,
    // since no finger is lifted.
    assert.deepEqual(await heard(visit), [...pressOf("A"), "press A", "press B"]);
  },
);

pageTest(
  "the first half of a double tap also counts on a busy page",
  { lang: "en", touch: true, hasty: true },
  async (visit) => {
    const { page } = visit;
    await openBlank(visit);
    await page.evaluate(setScene, "() => {}");
    const hand = await page.context().newCDPSession(page);
    const now = Date.now() / 1000;
    // Without points it lifts the finger. The timestamps, in seconds, tell when a touch happened,
    // however late the page gets to handle it.
    const touch = (at: number, ...points: Point[]) =>
      hand.send("Input.dispatchTouchEvent", {
        type: points.length ? "touchStart" : "touchEnd",
        touchPoints: points.map(([x, y]) => ({ x, y })),
        timestamp: now + at,
      });
    // All are sent without waiting for each other: awaiting the loop first would send the touches
    // to a page that is idle again.
    await Promise.all([
      page.evaluate(() => {
        scene.A.toggleAttribute("data-once", true);
        const end = performance.now() + 300;
        while (performance.now() < end);
      }),
      ...[touch(0, ON_A), touch(0.05), touch(0.15, ON_A), touch(0.2)],
    ]);
    assert.deepEqual(await heard(visit), pressOf("A"));
  },
);

const takeOver = () => {
  // Sent to the page as text, like the actions in `CASES`. It focuses the new button, so the next
  // key press goes there.
  const next = scene.put("C", 100);
  scene.A.replaceWith(next);
  next.focus();
};

pageTest(
  "a key pressed twice does not press what has just got the focus",
  PLAYER,
  async (visit) => {
    const { page, clock } = visit;
    await openBlank(visit);
    for (const key of ["Enter", "Space"]) {
      await page.evaluate(setScene, takeOver.toString());
      await page.evaluate(() => scene.A.focus());
      // The presses come at 0, 150 and 650 ms: the first clicks A, the second is ignored and the
      // third clicks C. Keys cause no pointer events, so the log holds clicks alone.
      for (const pause of [150, 500, 1000]) {
        await page.keyboard.press(key);
        await clock.run(pause);
      }
      assert.deepEqual(await heard(visit), ["click A", "click C"], key);

      await page.evaluate(setScene, actOf("A is switched on"));
      await page.evaluate(() => scene.A.focus());
      for (const pause of [240, 1000, 1000]) {
        await page.keyboard.press(key);
        await clock.run(pause);
      }
      assert.deepEqual(
        await heard(visit),
        ["click A", "click A"],
        `${key} on a button that it has switched on`,
      );
    }
  },
);

pageTest(
  "a double tap on Next hand makes no move in the new hand",
  { ...PLAYER, touch: true, seed: 5 },
  async ({ page, open, clock, stored }) => {
    await open("games/blackjack/index.html");
    for (let n = 2; n < 6; n++) {
      await page.getByText("Stand").tap();
      await clock.run(1000);
      const next = (await page.getByText("Next hand").boundingBox()) ?? assert.fail();
      // The gap grows with each hand: 90, 180, 270 and 360 ms.
      for (const gap of [90 * (n - 1), 1000]) {
        // Taps a point and not the button, which may be gone by the second tap.
        await page.touchscreen.tap(next.x + next.width / 2, next.y + next.height / 2);
        await clock.run(gap);
      }
      const { s } = (await stored("blackjack.session")) as { s: Match };
      // The second tap must not have drawn a card, which would make `player` longer than 2.
      assert.deepEqual([s.n, s.H.done, s.H.player.length], [n, false, 2]);
    }
  },
);

/** Each game's id and mode, what is double-tapped in turn, and what the saved game has then. */
const BOARDS: [id: string, mode: string, taps: string[], saved: RegExp][] = [
  ["chess", "two", [".cs-sq[data-v='52']", ".cs-sq[data-v='36']"], /"sans":\["e4"\]/],
  ["go", "2p", ["canvas", ".go-pass"], /"passes":1\b/],
  ["flood", "", [".fl-note", ".fl-board"], /"replaced":0,"placed":1\b/],
  ["sudoku", "", ["[data-once]"], /"hints":1\b/],
];

pageTest(
  "on a board the second half of a double tap neither moves a piece nor undoes a move",
  {
    ...PLAYER,
    touch: true,
    seed: 5, // with others, the middle of Flood's board may be its source
    stored: {
      "app.coins": 50,
      ...Object.fromEntries(BOARDS.map(([id, mode]) => [`${id}.prefs`, { mode }])),
    },
  },
  async ({ page, open, clock, stored }) => {
    for (const [id, , taps, saved] of BOARDS) {
      await open(`games/${id}/index.html`);
      for (const target of taps) {
        // Measured once for both taps, so that the second hits the same place whatever the first
        // has changed there.
        const { x, y, width, height } = (await page.locator(target).boundingBox()) ?? assert.fail();
        for (const gap of [120, 1000]) {
          await page.touchscreen.tap(x + width / 2, y + height / 2);
          await clock.run(gap);
        }
      }
      assert.match(JSON.stringify(await stored(`${id}.session`)), saved);
    }
  },
);
