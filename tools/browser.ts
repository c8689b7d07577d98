import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { type Browser, type BrowserContext, chromium, type Page } from "playwright-core";
import { ROOT } from "./build/paths";

/** The environment variable with the path of a browser. Without it, one is searched for. */
const BROWSER_VARIABLE = "TAVRIN_BROWSER";

/** Chromium without windows. It needs little more than half of the processor time for a visit. */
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

/** Returns the path of a browser, or null if there is none. */
function findBrowser(): string | null {
  const named = process.env[BROWSER_VARIABLE];
  if (named) {
    if (canRun(named)) return named;
    throw new Error(`${BROWSER_VARIABLE} is set to ${named}, which can't be run.`);
  }
  const folders = (process.env.PATH ?? "").split(delimiter);
  const candidates = folders.flatMap((folder) => ON_PATH.map((name) => join(folder, name)));
  return [...candidates, ...ELSEWHERE, chromium.executablePath()].find(canRun) ?? null;
}

function canRun(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Finds a browser, or installs one. */
export function ensureBrowser(): string {
  const found = findBrowser();
  if (found) return found;
  console.log("No Chromium or Chrome found: installing one.");
  const run = (command: string, ...args: string[]) =>
    spawnSync(command, args, { stdio: "inherit" }).status === 0;
  if (isRoot && existsSync("/etc/debian_version")) {
    run("apt-get", "update", "-q");
    run("apt-get", "install", "-q", "-y", "--no-install-recommends", LIGHTEST);
  }
  if (!findBrowser()) run(process.execPath, PLAYWRIGHT, "install", "chromium");
  const installed = findBrowser();
  if (installed) return installed;
  throw new Error(
    `No browser found. Install Chromium or Chrome, or set ${BROWSER_VARIABLE} to the path of one.`,
  );
}

const PLAYWRIGHT = join(ROOT, "node_modules/playwright-core/cli.js");

/**
 * The pop-ups of the address bar are web pages that every new window loads, even if they never
 * show. That costs two seconds of processor time per visit, while a page is being tested or
 * measured.
 */
const ADDRESS_BAR = ["WebUIOmniboxPopup", "WebUIOmniboxAimPopup"];

/** Replaces the test tool's own list, so it repeats the entries of that one that matter here. */
const DISABLED_FEATURES = [
  ...ADDRESS_BAR,
  // these interfere with controlling pages
  "AvoidUnnecessaryBeforeUnloadCheckSync",
  "DestroyProfileOnBrowserClose",
  "PaintHolding",
  "SuppressFullscreenFromUnfocusedView",
  // these use the network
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
    args: [
      "--autoplay-policy=document-user-activation-required",
      `--disable-features=${DISABLED_FEATURES}`,
    ],
  });
}

/** The player who opens a page, and their device. */
export interface Visitor {
  lang?: string;
  theme?: "light" | "dark";
  width?: number;
  height?: number;
  /** Device pixels per page pixel. */
  scale?: number;
  /** Plays with a finger; otherwise with a mouse. */
  touch?: boolean;
  /** Sees animations; otherwise the system asks for reduced motion. */
  motion?: boolean;
  /** Sees the welcome and the tutorials; otherwise they count as seen. */
  newcomer?: boolean;
  /** Seeds the page's random numbers, so that each visit gets the same game. */
  seed?: number;
  /** Stored records, by their key without the app's prefix, such as `lights.session`. */
  stored?: Record<string, unknown>;
  /** Allows the service worker. */
  worker?: boolean;
  /** Taps and keys have their real timing; otherwise the page sees them at least a second apart. */
  hasty?: boolean;
}

/** The default size of a visitor's window: that of a phone. */
export const SIZE = { width: 390, height: 844 };

/** Returns what is in storage when a visitor opens the first page. */
export async function storedRecords(url: string, visitor: Visitor) {
  const { lang = "fa", theme = "light" } = visitor;
  const seen = visitor.newcomer ? {} : { pinHint: true };
  const stored: Record<string, unknown> = { "app.settings": { lang, theme, ...seen } };
  if (!visitor.newcomer) {
    stored["app.welcomeSeen"] = true;
    for (const id of await gameIds(url)) stored[`${id}.tutSeen`] = true;
  }
  for (const [key, value] of Object.entries(visitor.stored ?? {})) {
    // settings from the caller are added to the language and the theme
    const both = key === "app.settings" && { ...(stored[key] as object), ...(value as object) };
    stored[key] = both || value;
  }
  return Object.entries(stored).map(([key, value]) => ({
    name: `tavrin.${key}`,
    value: JSON.stringify(value),
  }));
}

/** Opens a new browser profile for the site at `url`. */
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
  // the tools' compiler wraps functions in this helper, including those that a test passes to the
  // page
  await context.addInitScript("window.__name = (named) => named");
  await context.addInitScript(storeOnce, { origin: new URL(url).origin, records });
  if (!visitor.hasty) await context.addInitScript(spreadPresses);
  if (visitor.seed !== undefined) await context.addInitScript(seedRandom, visitor.seed);
  return context;
}

/**
 * Runs on every page before its scripts, but only stores the records on the profile's first page.
 * After that, the app changes what is stored. It can even erase everything, so a cookie marks the
 * first visit.
 */
function storeOnce(site: { origin: string; records: { name: string; value: string }[] }): void {
  if (location.origin !== site.origin || document.cookie.includes("visited")) return;
  // biome-ignore lint/suspicious/noDocumentCookie: the newer function finishes too late
  document.cookie = "visited=yes; path=/";
  for (const { name, value } of site.records) localStorage.setItem(name, value);
}

/**
 * Runs on a page before its scripts. Makes presses appear further apart: tools press faster than
 * any player, and the page would take their presses for double taps.
 */
function spreadPresses(): void {
  const time = Object.getOwnPropertyDescriptor(Event.prototype, "timeStamp")?.get;
  const presses = { ahead: 0 }; // ms added to the timestamps of events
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
function seedRandom(seed: number): void {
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

/** Collects a page's faults: errors that it throws or logs, and requests that fail. */
export function watchFaults(page: Page): string[] {
  const faults: string[] = [];
  page.on("pageerror", (error) => faults.push(error.stack ?? String(error)));
  page.on("console", (message) => {
    if (message.type() === "error") faults.push(`${message.text()} (${message.location().url})`);
  });
  page.on("requestfailed", (request) => {
    const reason = request.failure()?.errorText;
    // leaving a page aborts what it was still loading
    if (reason !== "net::ERR_ABORTED") faults.push(`${request.url()}: ${reason}`);
  });
  return faults;
}

/** Waits until the page's fonts have loaded and it has drawn a frame with them. */
export async function settled(page: Page): Promise<void> {
  await page.evaluate(async () => {
    await document.fonts.ready;
    // the browser's real frames, even if a test controls those of the page
    const { realFrame = requestAnimationFrame } = window as { realFrame?(next: () => void): void };
    await new Promise<void>((done) => realFrame(() => realFrame(() => done())));
  });
}
