import assert from "node:assert/strict";
import { mkdirSync, writeFileSync } from "node:fs";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { after, describe, test } from "node:test";
import { GAMES } from "../src/games";
import { SIZE, storedRecords } from "../tools/browser";
import { launchOldView, type OldPage } from "../tools/old-view";
import { siteUrl } from "./browser";

/** A folder for a picture of each page. */
const PICTURES = process.env.TAVRIN_PICTURES;
/** How long a page may take to get ready: a busy machine is slow. */
const PATIENCE_MS = 30_000;
const TAPS = 16;

const only = (process.env.TAVRIN_TEST_GAMES ?? "").split(",").filter(Boolean);
const ids = GAMES.map(({ about }) => about.id).filter((id) => !only.length || only.includes(id));
const hasBrowser = process.platform === "linux" && process.arch === "x64";
const skip = !hasBrowser && "this browser is available for Linux on x64 only";

let launched: ReturnType<typeof launchOldView> | undefined;
const browser = () => (launched ??= launchOldView());
after(async () => (await launched?.catch(() => null))?.close());

/**
 * Some phones keep the web view that they came with. Anything that it doesn't support fails here.
 */
describe("in Chromium 70", { concurrency: Math.ceil(availableParallelism() / 2), skip }, () => {
  test("home", () => onOldPage("home", "", async () => {}));
  for (const id of ids) test(id, () => onOldPage(id, `games/${id}/index.html`, turnAndTap));
});

async function onOldPage(name: string, path: string, play: (page: OldPage) => Promise<void>) {
  const url = await siteUrl();
  const records = await storedRecords(url, {});
  const page = await (await browser()).newPage(SIZE.width, SIZE.height);
  try {
    // the first line is needed because the tools' own compiler wraps functions in this helper
    const source = `window.__name = (named) => named;
      for (const { name, value } of ${JSON.stringify(records)}) localStorage.setItem(name, value)`;
    await page.send("Page.addScriptToEvaluateOnNewDocument", { source });
    await page.send("Page.navigate", { url: url + path });
    const faults = await page.run(`(${lastingFaults})(${PATIENCE_MS})`);
    await takePicture(page, name);
    assert.deepEqual({ errors: page.errors, faults }, { errors: [], faults: [] });
    await play(page);
    assert.deepEqual(page.errors, [], "after taps");
  } finally {
    await page.close();
  }
}

async function turnAndTap(page: OldPage): Promise<void> {
  const upright = await page.run(`(${partsWhen})("", 0)`);
  await page.resize(SIZE.height, SIZE.width);
  const faults = await page.run(`(${lastingFaults})(${PATIENCE_MS})`);
  assert.deepEqual(faults, [], "on its side");
  await page.resize(SIZE.width, SIZE.height);
  const turnedBack = await page.run(`(${partsWhen})(${JSON.stringify(upright)}, ${PATIENCE_MS})`);
  assert.equal(turnedBack, upright, "upright again");
  await tapAround(page);
}

/** Taps spread over the page below its top bar, the same ones each time. */
async function tapAround(page: OldPage): Promise<void> {
  for (let i = 0; i < TAPS; i++) {
    const x = Math.round(10 + ((i * 0.618) % 1) * (SIZE.width - 20));
    const y = Math.round(64 + ((i * 0.381) % 1) * (SIZE.height - 74));
    await page.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [{ x, y }] });
    await page.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    await page.run("new Promise(requestAnimationFrame)");
  }
}

async function takePicture(page: OldPage, name: string): Promise<void> {
  if (!PICTURES) return;
  mkdirSync(PICTURES, { recursive: true });
  const { data } = await page.send("Page.captureScreenshot");
  writeFileSync(join(PICTURES, `${name}.png`), String(data), "base64");
}

/**
 * Runs in the old page. Returns where the large parts of the game are, as soon as that is as
 * expected, or when patience is up.
 */
async function partsWhen(expected: string, patience: number): Promise<string> {
  const area = ".tv-gamemain:not(.tv-gamemain--scroll)"; // what scrolls may still grow
  const parts = `${area} > *, ${area} > * > *, ${area} .tv-canvas`;
  const look = () =>
    Array.from(document.querySelectorAll(parts))
      .map((part) => ({ name: part.classList[0], box: part.getBoundingClientRect() }))
      .filter(({ box }) => Math.min(box.width, box.height) > 60)
      .map(({ name, box }) => [name, box.left, box.top, box.width, box.height].join(" "))
      .join("; ");
  const end = Date.now() + patience;
  while (look() !== expected && Date.now() < end) await new Promise(requestAnimationFrame);
  return look();
}

/**
 * Runs in the old page, so it uses only what that browser supports. Returns what a player can't see
 * or reach, after the page has had time to correct it.
 */
async function lastingFaults(patience: number): Promise<string[]> {
  /** These browsers measure a zoomed element in its own pixels. */
  function zoomOf(node: Element | null): number {
    return node ? Number(getComputedStyle(node).zoom) * zoomOf(node.parentElement) : 1;
  }
  function look(): string[] {
    const area = document.querySelector(".tv-gamemain, .tv-page");
    const isSeen = ({ width, height, left, right, top, bottom }: DOMRect) =>
      Math.min(width, height) > 60 &&
      right > 0 &&
      left < innerWidth &&
      bottom > 0 &&
      top < innerHeight;
    const parts = area ? Array.from(area.querySelectorAll("*")) : [];
    if (!parts.some((part) => isSeen(part.getBoundingClientRect()))) return ["nothing in sight"];
    const root = document.documentElement;
    const faults = root.scrollWidth > innerWidth + 1 ? ["the page is wider than the window"] : [];
    const controls = ".tv-btn, .tv-iconbtn, .tv-badge, .tv-seg > button, .tv-gamemain button";
    for (const control of Array.from(document.querySelectorAll(controls))) {
      const { left, top, width, height } = control.getBoundingClientRect();
      const { visibility, pointerEvents } = getComputedStyle(control);
      if (!width || visibility === "hidden" || pointerEvents === "none") continue;
      // cards and tiles cover each other
      if (control.matches(":disabled, [class*=card], [class*=tile]")) continue;
      const zoom = zoomOf(control);
      // null for a point outside the window
      const hit = document.elementFromPoint(zoom * (left + width / 2), zoom * (top + height / 2));
      if (!hit || hit.closest(".tv-toast, .tv-nav") || control.contains(hit)) continue;
      if (!hit.contains(control)) {
        faults.push(`"${control.getAttribute("aria-label") || control.textContent}" is covered`);
      }
    }
    return faults;
  }
  const end = Date.now() + patience;
  const isLoaded = () => document.readyState === "complete";
  while ((!isLoaded() || look().length > 0) && Date.now() < end) {
    await new Promise((done) => setTimeout(done, 50));
  }
  await document.fonts.ready;
  return look();
}
