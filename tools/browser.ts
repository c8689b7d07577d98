import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { type Browser, type BrowserContext, chromium, type Page } from "playwright-core";
import { ROOT } from "./build/paths";

/** Names one browser's program; without it the machine is searched. */
const SETTING = "TAVRIN_BROWSER";

/** Chromium without its windows: a visit costs it little more than half of the processor's time. */
const LIGHTEST = "chromium-headless-shell";
const ON_PATH = [
  LIGHTEST,
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "chrome",
];
const ELSEWHERE = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  `${process.env.PROGRAMFILES}\\Google\\Chrome\\Application\\chrome.exe`,
  `${process.env.LOCALAPPDATA}\\Google\\Chrome\\Application\\chrome.exe`,
];

const isRoot = process.getuid?.() === 0;

/** The browser's program, or null when the machine has none. */
function findBrowser(): string | null {
  const named = process.env[SETTING];
  if (named) {
    if (runs(named)) return named;
    throw new Error(`${SETTING} names ${named}, which is no program.`);
  }
  const folders = (process.env.PATH ?? "").split(delimiter);
  const candidates = folders.flatMap((folder) => ON_PATH.map((name) => join(folder, name)));
  return [...candidates, ...ELSEWHERE, chromium.executablePath()].find(runs) ?? null;
}

function runs(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Finds a browser, or installs one by the machine's own means. */
export function ensureBrowser(): string {
  const found = findBrowser();
  if (found) return found;
  console.log("No Chromium or Chrome here: installing one.");
  const run = (command: string, ...args: string[]) =>
    spawnSync(command, args, { stdio: "inherit" }).status === 0;
  if (isRoot && existsSync("/etc/debian_version")) {
    run("apt-get", "update", "-q");
    run("apt-get", "install", "-q", "-y", "--no-install-recommends", LIGHTEST);
  }
  if (!findBrowser()) run(process.execPath, PLAYWRIGHT, "install", "chromium");
  const installed = findBrowser();
  if (installed) return installed;
  throw new Error(`No browser: install Chromium or Chrome, or name one in ${SETTING}.`);
}

const PLAYWRIGHT = join(ROOT, "node_modules/playwright-core/cli.js");

/**
 * The pop-ups of the address bar are web pages that every new window loads, seen or not: two seconds
 * of the processor for each visit, beside the page that is being tested or measured.
 */
const ADDRESS_BAR = ["WebUIOmniboxPopup", "WebUIOmniboxAimPopup"];

/** A list of ours replaces the test tool's own, so it repeats what matters here of that one. */
const UNWANTED = [
  ...ADDRESS_BAR,
  // what gets in the way of steering pages
  "AvoidUnnecessaryBeforeUnloadCheckSync",
  "DestroyProfileOnBrowserClose",
  "PaintHolding",
  "SuppressFullscreenFromUnfocusedView",
  // what reaches for the network
  "AimEnabled",
  "LensOverlay",
  "MediaRouter",
  "NetworkTimeServiceQuerying",
  "OptimizationHints",
  "PreconnectToSearch",
];

export function launchBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: ensureBrowser(),
    chromiumSandbox: !isRoot, // Chromium refuses to start its sandbox as root
    args: ["--autoplay-policy=document-user-activation-required", `--disable-features=${UNWANTED}`],
  });
}

/** Who opens a page, and on what. */
export interface Visitor {
  lang?: string;
  theme?: "light" | "dark";
  width?: number;
  height?: number;
  /** Device pixels per pixel. */
  scale?: number;
  /** A finger; a mouse without it. */
  touch?: boolean;
  /** Animations play; without it the system asks for reduced motion. */
  motion?: boolean;
  /** Meets the welcome and the tutorials; without it they have been seen. */
  newcomer?: boolean;
  /** Lets the page's random numbers follow from it, so that the next visit meets the same game. */
  seed?: number;
  /** Stored records by their key without the app's prefix, such as `lights.session`. */
  stored?: Record<string, unknown>;
  /** The service worker may take over. */
  worker?: boolean;
  /** Taps and keys follow each other as fast as they are sent; without it they count as seconds apart. */
  hasty?: boolean;
}

/** A visitor's window unless they name another: a phone's. */
export const SIZE = { width: 390, height: 844 };

/** What the storage holds when a visitor comes. */
export async function storedRecords(url: string, visitor: Visitor) {
  const { lang = "fa", theme = "light" } = visitor;
  const seen = visitor.newcomer ? {} : { pinHint: true };
  const stored: Record<string, unknown> = { "app.settings": { lang, theme, ...seen } };
  if (!visitor.newcomer) {
    stored["app.welcomeSeen"] = true;
    for (const id of await gameIds(url)) stored[`${id}.tutSeen`] = true;
  }
  for (const [key, value] of Object.entries(visitor.stored ?? {})) {
    // settings that a caller stores come on top of the language and the theme
    const both = key === "app.settings" && { ...(stored[key] as object), ...(value as object) };
    stored[key] = both || value;
  }
  return Object.entries(stored).map(([key, value]) => ({
    name: `tavrin.${key}`,
    value: JSON.stringify(value),
  }));
}

/** A fresh browser profile for the site at `url`. */
export async function visit(
  browser: Browser,
  url: string,
  visitor: Visitor = {},
): Promise<BrowserContext> {
  const { lang = "fa", width = SIZE.width, height = SIZE.height } = visitor;
  const records = await storedRecords(url, visitor);
  const context = await browser.newContext({
    baseURL: url,
    viewport: { width, height },
    deviceScaleFactor: visitor.scale ?? 1,
    hasTouch: visitor.touch ?? false,
    isMobile: visitor.touch ?? false,
    locale: lang,
    reducedMotion: visitor.motion ? "no-preference" : "reduce",
    serviceWorkers: visitor.worker ? "allow" : "block",
  });
  // the tools' own compiler wraps functions in this helper, also those that a test hands to the page
  await context.addInitScript("window.__name = (named) => named");
  await context.addInitScript(storeOnce, { origin: new URL(url).origin, records });
  if (!visitor.hasty) await context.addInitScript(partPresses);
  if (visitor.seed !== undefined) await context.addInitScript(seedChances, visitor.seed);
  return context;
}

/**
 * Runs on every page before its scripts, and stores the records on the profile's first one: from then
 * on the storage is the player's. The mark is a cookie, since the app may erase all that is stored.
 */
function storeOnce(site: { origin: string; records: { name: string; value: string }[] }): void {
  if (location.origin !== site.origin || document.cookie.includes("visited")) return;
  // biome-ignore lint/suspicious/noDocumentCookie: the newer way answers after the page has begun
  document.cookie = "visited=yes; path=/";
  for (const { name, value } of site.records) localStorage.setItem(name, value);
}

/**
 * Runs on a page before its scripts. Tools press quicker than any hand, and the page would take their
 * presses for those of a hand that taps everything twice.
 */
function partPresses(): void {
  const time = Object.getOwnPropertyDescriptor(Event.prototype, "timeStamp")?.get;
  const presses = { ahead: 0 }; // ms by which the times of events run ahead
  const onPress = (event: Event) => {
    if (event.isTrusted && !(event as KeyboardEvent).repeat) presses.ahead += 1000;
  };
  addEventListener("pointerdown", onPress, true);
  addEventListener("keydown", onPress, true);
  Object.defineProperty(Event.prototype, "timeStamp", {
    get() {
      return time?.call(this) + presses.ahead;
    },
  });
  Object.assign(window, { presses });
}

/** Runs on a page before its scripts. */
function seedChances(seed: number): void {
  let state = seed;
  Math.random = () => {
    state = (state * 1103515245 + 12345) % 2 ** 31;
    return state / 2 ** 31;
  };
}

async function gameIds(url: string): Promise<string[]> {
  const response = await fetch(new URL("games.json", url));
  const { games } = (await response.json()) as { games: { id: string }[] };
  return games.map((game) => game.id);
}

/** Collects what a page complains of: errors it throws or logs, requests that fail. */
export function watchFaults(page: Page): string[] {
  const faults: string[] = [];
  page.on("pageerror", (error) => faults.push(error.stack ?? String(error)));
  page.on("console", (message) => {
    if (message.type() === "error") faults.push(`${message.text()} (${message.location().url})`);
  });
  page.on("requestfailed", (request) => {
    const reason = request.failure()?.errorText;
    // leaving a page ends what it was still loading
    if (reason !== "net::ERR_ABORTED") faults.push(`${request.url()}: ${reason}`);
  });
  return faults;
}

/** Waits until the page shows its letters, and one frame more. */
export async function settled(page: Page): Promise<void> {
  await page.evaluate(async () => {
    await document.fonts.ready;
    // the browser's own frames, also where a test drives those of the page
    const { realFrame = requestAnimationFrame } = window as { realFrame?(next: () => void): void };
    await new Promise<void>((done) => realFrame(() => realFrame(() => done())));
  });
}
