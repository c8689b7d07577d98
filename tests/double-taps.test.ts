import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import type { Match } from "../src/games/blackjack/match";
import { openBlank } from "./blank-page";
import { pageTest, type Visit } from "./browser";

declare const Tavrin: Core;
/** Two buttons side by side, A and B, a third one beneath A, and what has been pressed and clicked. */
declare const scene: {
  heard: string[];
  A: HTMLButtonElement;
  B: HTMLButtonElement;
  put(text: string, left: number): HTMLButtonElement;
  /** Answers a click on A. */
  act(): void;
};

/** Runs on the page. */
function setScene(act: string): void {
  const heard: string[] = [];
  function put(text: string, left: number): HTMLButtonElement {
    const box = { top: "300px", left: `${left}px`, width: "60px", height: "60px" };
    const button = Tavrin.el("button", { text, style: { position: "fixed", ...box } });
    button.addEventListener("pointerdown", () => heard.push(`press ${text}`));
    button.addEventListener("click", () => heard.push(`click ${text}`));
    return document.body.appendChild(button);
  }
  document.body.removeAttribute("data-once");
  for (const node of Tavrin.$$("body > :not(script)")) node.remove();
  put("beneath", 100);
  const A = put("A", 100);
  const B = put("B", 160);
  A.addEventListener("click", () => scene.act());
  Object.assign(window, { scene: { heard, A, B, put, act: new Function(`(${act})()`) } });
}

type Point = [x: number, y: number];

const PLAYER = { lang: "en", clock: true, hasty: true } as const;
const ON_A: Point = [130, 330];
/** On either side of the border between A and B. */
const [BEFORE, BEHIND]: Point[] = [
  [155, 330],
  [164, 332],
];
const pressOf = (name: string) => (name ? [`press ${name}`, `click ${name}`] : []);
const heard = ({ page }: Visit) => page.evaluate(() => scene.heard.splice(0));

/** What a tap on A brings about, and what hears the next one: in the same place, or over the border. */
const CASES: [name: string, act: () => unknown, hears: string, isBeside?: boolean][] = [
  ["nothing changes", () => {}, "A"],
  ["A counts", () => (scene.A.textContent = "A 2"), "A"],
  ["A is drawn anew", () => scene.A.replaceWith(scene.put("A", 100)), "A"],
  ["B is meant", () => {}, "B", true],
  ["B is meant, and A has left", () => scene.A.remove(), "B", true],
  ["A uncovers another", () => scene.A.remove(), ""],
  ["another replaces A", () => scene.A.replaceWith(scene.put("C", 100)), ""],
  ["A says something else", () => (scene.A.textContent = "Crossed"), "A"],
  ["A is switched on", () => scene.A.setAttribute("aria-pressed", "true"), ""],
  ["A leads on each time", () => scene.A.toggleAttribute("data-once", true), ""],
  ["A stands among such things", () => document.body.toggleAttribute("data-once", true), ""],
  ["B moves up", () => (scene.B.style.left = "110px"), ""],
  ["a dialog opens", () => Tavrin.ui.modal({ title: "?" }), ""],
  ["A has another label", () => scene.A.setAttribute("aria-label", "Has water"), "A"],
  ["one of A's kind takes its place", () => scene.A.replaceWith(scene.put("A 3", 100)), ""],
];
/** A pile from which each tap takes a card. */
const TAKE = "() => { scene.put('A', 100).onclick = () => scene.act(); }";
const actOf = (name: string) => String(CASES.find(([one]) => one === name)?.[1]);

pageTest(
  "the second of two taps meets what the first one met, or nothing",
  { ...PLAYER, touch: true },
  async (visit) => {
    const { page, clock } = visit;
    await openBlank(visit);
    for (const gap of [80, 350]) {
      for (const [name, act, hears, isBeside] of CASES) {
        await page.evaluate(setScene, act.toString());
        await page.touchscreen.tap(...(isBeside ? BEFORE : ON_A));
        await clock.run(gap);
        await page.touchscreen.tap(...(isBeside ? BEHIND : ON_A));
        const expected = [...pressOf("A"), ...pressOf(hears)];
        assert.deepEqual(await heard(visit), expected, `${name}, after ${gap} ms`);
        await clock.run(1000);
      }
    }

    for (const [act, gaps, presses] of [
      [actOf("A leads on each time"), [110, 540, 110, 540], 2],
      [actOf("A leads on each time"), [250, 400, 250, 400], 2],
      [actOf("A leads on each time"), [200, 180, 220, 200], 3],
      [TAKE, [110, 540, 110, 540], 2],
      [TAKE, [300, 260, 330, 300], 3],
    ] as const) {
      await page.evaluate(setScene, act);
      for (const gap of gaps) {
        await page.touchscreen.tap(...ON_A);
        await clock.run(gap);
      }
      const all = Array.from({ length: presses }, () => pressOf("A")).flat();
      assert.deepEqual(await heard(visit), all, `pairs or a steady row: ${gaps}`);
      await clock.run(1000);
    }

    // who taps a board again after 0.3 s means it
    await page.evaluate(() => {
      const style = { position: "fixed", top: "0", left: "0", height: "500px" };
      const board = Tavrin.el("canvas", { "data-once": true, style });
      board.addEventListener("pointerdown", () => scene.heard.push("board"));
      document.body.append(board);
    });
    for (const gap of [360, 900, 250, 1000]) {
      await page.touchscreen.tap(...ON_A);
      await clock.run(gap);
    }
    assert.deepEqual(await heard(visit), ["board", "board", "board"]);

    await page.evaluate(setScene, actOf("A leads on each time"));
    for (const where of [ON_A, BEHIND, ON_A]) {
      await page.touchscreen.tap(...where);
      await clock.run(80);
    }
    const turns = [...pressOf("A"), ...pressOf("B"), ...pressOf("A")];
    assert.deepEqual(await heard(visit), turns, "B in between makes it another thought");
    await clock.run(1000);

    for (const act of ["A leads on each time", "another replaces A"]) {
      for (const first of [95, 102]) {
        await page.evaluate(setScene, actOf(act));
        for (const [x, gap] of [
          [first, 110],
          [95, 1000],
        ]) {
          await page.touchscreen.tap(x, ON_A[1]);
          await clock.run(gap);
        }
        assert.deepEqual(await heard(visit), pressOf("A"), `${act}, beside its border`);
      }
    }

    await page.evaluate(setScene, '() => scene.A.setAttribute("data-once", "8")');
    for (const way of [0, 10, 7]) {
      await page.touchscreen.tap(ON_A[0] + way, ON_A[1]);
      await clock.run(230);
    }
    assert.deepEqual(await heard(visit), [...pressOf("A"), ...pressOf("A")], "small cells");
    await clock.run(1000);

    await page.evaluate(setScene, actOf("another replaces A"));
    await page.touchscreen.tap(...ON_A);
    await clock.run(420);
    await page.touchscreen.tap(...ON_A);
    assert.deepEqual(await heard(visit), [...pressOf("A"), ...pressOf("C")], "seen and meant");

    const actions = [{ label: "OK" }];
    await page.evaluate((actions) => void Tavrin.ui.modal({ title: "?", actions }), actions);
    await clock.run(1000);
    const ok = (await page.getByText("OK").boundingBox()) ?? assert.fail();
    await page.evaluate(({ x, y }) => {
      Object.assign(scene.B.style, { left: `${x}px`, top: `${y - 62}px` });
    }, ok);
    for (const [below, gap] of [
      [5, 120],
      [-5, 1000], // the hand has slipped off the button
    ]) {
      await page.touchscreen.tap(ok.x + 20, ok.y + below);
      await clock.run(gap);
    }
    assert.deepEqual(await heard(visit), [], "what lies behind a dialog that closes");
    await page.touchscreen.tap(ok.x + 20, ok.y - 5);
    assert.deepEqual(await heard(visit), pressOf("B"));
  },
);

pageTest("a page takes nothing of the double tap that has opened it", PLAYER, async (visit) => {
  const { page, clock } = visit;
  await openBlank(visit);
  await page.mouse.click(...ON_A);
  await page.reload();
  await page.evaluate(setScene, "() => {}");
  await page.mouse.click(...ON_A);
  assert.deepEqual(await heard(visit), []);
  await clock.run(400);
  await page.mouse.click(...ON_A);
  assert.deepEqual(await heard(visit), pressOf("A"));
});

pageTest(
  "a newcomer who taps everything twice sees each step of the welcome, and then the games",
  { ...PLAYER, lang: "fa", touch: true, newcomer: true, motion: true },
  async ({ page, open, clock }) => {
    const games: string[] = [];
    await page.route("**/games/*/index.html", (route) => {
      games.push(route.request().url());
      return route.abort();
    });
    await open("");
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
    assert.equal(await page.locator(".tv-welcome").count(), 0);
    assert.deepEqual(games, []);
  },
);

pageTest("a drag and a long press are no second tap", PLAYER, async (visit) => {
  const { page, clock } = visit;
  await openBlank(visit);
  const ways = [() => page.mouse.move(150, 330, { steps: 4 }), () => clock.run(450)];
  for (const way of ways) {
    await page.evaluate(setScene, actOf("another replaces A"));
    await page.mouse.click(...ON_A);
    await clock.run(100);
    await page.mouse.move(...ON_A);
    await page.mouse.down();
    assert.deepEqual(await heard(visit), pressOf("A"));
    await way();
    assert.deepEqual(await heard(visit), ["press C"]);
    await page.mouse.up();
    await clock.run(1000);
  }
});

pageTest(
  "a second press that is held counts as soon as another finger comes down",
  { ...PLAYER, touch: true },
  async (visit) => {
    const { page, clock } = visit;
    await openBlank(visit);
    await page.evaluate(setScene, actOf("A leads on each time"));
    await page.touchscreen.tap(...ON_A);
    await clock.run(100);
    const hand = await page.context().newCDPSession(page);
    const fingers = [ON_A, BEHIND].map(([x, y], id) => ({ x, y, id }));
    for (const count of [1, 2]) {
      const touchPoints = fingers.slice(0, count);
      await hand.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
    }
    assert.deepEqual(await heard(visit), [...pressOf("A"), "press A", "press B"]);
  },
);

pageTest(
  "the first half of a double tap counts also on a page that is busy",
  { lang: "en", touch: true, hasty: true },
  async (visit) => {
    const { page } = visit;
    await openBlank(visit);
    await page.evaluate(setScene, "() => {}");
    const hand = await page.context().newCDPSession(page);
    const now = Date.now() / 1000;
    const touch = (at: number, ...points: Point[]) =>
      hand.send("Input.dispatchTouchEvent", {
        type: points.length ? "touchStart" : "touchEnd",
        touchPoints: points.map(([x, y]) => ({ x, y })),
        timestamp: now + at,
      });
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
  const next = scene.put("C", 100);
  scene.A.replaceWith(next);
  next.focus();
};

pageTest("a key pressed twice does not press what has taken the focus", PLAYER, async (visit) => {
  const { page, clock } = visit;
  await openBlank(visit);
  for (const key of ["Enter", "Space"]) {
    await page.evaluate(setScene, takeOver.toString());
    await page.evaluate(() => scene.A.focus());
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
      `${key} on what it has switched on`,
    );
  }
});

pageTest(
  "Next hand, tapped twice, leaves the new hand to the player",
  { ...PLAYER, touch: true, seed: 5 },
  async ({ page, open, clock, stored }) => {
    await open("games/blackjack/index.html");
    for (let n = 2; n < 6; n++) {
      await page.getByText("Stand").tap();
      await clock.run(1000);
      const next = (await page.getByText("Next hand").boundingBox()) ?? assert.fail();
      for (const gap of [90 * (n - 1), 1000]) {
        await page.touchscreen.tap(next.x + next.width / 2, next.y + next.height / 2);
        await clock.run(gap);
      }
      const { s } = (await stored("blackjack.session")) as { s: Match };
      assert.deepEqual([s.n, s.H.done, s.H.player.length], [n, false, 2]);
    }
  },
);

/** The mode of a game, what is tapped twice in it, one after the other, and what the save has then. */
const BOARDS: [id: string, mode: string, taps: string[], kept: RegExp][] = [
  ["chess", "two", [".cs-sq[data-v='52']", ".cs-sq[data-v='36']"], /"sans":\["e4"\]/],
  ["go", "2p", ["canvas", ".go-pass"], /"passes":1\b/],
  ["flood", "", [".fl-note", ".fl-board"], /"replaced":0,"placed":1\b/],
  ["sudoku", "", ["[data-once]"], /"hints":1\b/],
];

pageTest(
  "on a board the second half of a double tap moves nothing, and takes nothing back",
  {
    ...PLAYER,
    touch: true,
    seed: 5, // by chance the middle of Flood's board would be its source
    stored: {
      "app.coins": 50,
      ...Object.fromEntries(BOARDS.map(([id, mode]) => [`${id}.prefs`, { mode }])),
    },
  },
  async ({ page, open, clock, stored }) => {
    for (const [id, , taps, kept] of BOARDS) {
      await open(`games/${id}/index.html`);
      for (const where of taps) {
        const { x, y, width, height } = (await page.locator(where).boundingBox()) ?? assert.fail();
        for (const gap of [120, 1000]) {
          await page.touchscreen.tap(x + width / 2, y + height / 2);
          await clock.run(gap);
        }
      }
      assert.match(JSON.stringify(await stored(`${id}.session`)), kept);
    }
  },
);
