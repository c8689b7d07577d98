import { NS } from "../core/player/storage";

/** What the worker uses of its global object. */
interface Worker {
  APP_VERSION: string;
  APP_BUILD?: string;
  importScripts(address: string): void;
  skipWaiting(): Promise<void>;
  clients: { claim(): Promise<void> };
  addEventListener(type: "install" | "activate", listener: (event: Phase) => void): void;
  addEventListener(type: "fetch", listener: (event: Asked) => void): void;
  addEventListener(type: "message", listener: (event: MessageEvent) => void): void;
}

interface Phase {
  waitUntil(work: Promise<unknown>): void;
}

interface Asked extends Phase {
  request: Request;
  respondWith(answer: Promise<Response>): void;
}

const worker = self as unknown as Worker;
worker.importScripts("version.js"); // a new stamp makes the browser see a new worker

const FAMILY = `${NS}-v`;
const CACHE = FAMILY + [worker.APP_VERSION, worker.APP_BUILD].filter(Boolean).join("-");

const ROOT = "./";
const CATALOGUE = "./games.json";

/** Everything but the games. */
const SHELL = [
  ROOT,
  "./index.html",
  "./home.js",
  "./version.js",
  CATALOGUE,
  "./manifest.json",
  "./favicon.svg",
  "./privacy.html",
  "./privacy-plus.html",
  "./icon-192.png",
  "./icon-512.png",
  "./icon-maskable-512.png",
  "./lib/tavrin.css",
  "./lib/early.js",
  "./lib/tavrin.js",
  "./lib/cue.js",
  "./fonts/vazirmatn-variable.woff2",
  "./fonts/nunito-latin.woff2",
  "./fonts/noto-devanagari.woff2",
];

/**
 * A pause in ms before this version takes over. The player's tap sounds, and for its sound controls
 * the browser fetches the app's icon. Chromium leaves a worker that is busy just then in charge.
 */
const QUIET = 300;

/**
 * What the browser may keep ready from page to page. A tab can do so past an update: pages therefore
 * name their scripts and styles by what these hold. The large scripts are not among it: beside a copy
 * the browser stores no compiled code.
 */
const LASTING = /\.css$|\.woff2$|\/early\.js$|\/version\.js$/;
const TEN_YEARS = 10 * 365 * 86400; // seconds

interface Entry {
  path?: string;
  icon?: string;
  files?: string[];
}

async function gameFiles(): Promise<string[]> {
  const catalogue = await fetch(CATALOGUE, { cache: "no-store" });
  const { games } = (await catalogue.json()) as { games: Entry[] };
  const paths = games.map(({ path, icon, files = [] }) => [path, icon, ...files]);
  return ([] as (string | undefined)[])
    .concat(...paths)
    .filter(Boolean)
    .map((path) => `./${path}`);
}

/**
 * Fills this version's cache with every file or fails as a whole. The browser's own cache may hold
 * files of the version before, so everything comes from the network.
 */
async function install(): Promise<void> {
  const addresses = Array.from(new Set([...SHELL, ...(await gameFiles())]));
  const cache = await caches.open(CACHE);
  await cache.addAll(addresses.map((address) => new Request(address, { cache: "reload" })));
  await Promise.all(addresses.map((address) => settle(cache, address)));
}

/**
 * Stores a copy of an answer where the host's own will not do. Hosts redirect `index.html` to its
 * folder, and browsers refuse a redirected answer for a page. And few hosts say that a file stays good,
 * as those of a version do.
 */
async function settle(cache: Cache, address: string): Promise<void> {
  const answer = await cache.match(address);
  const lasts = LASTING.test(address);
  if (!answer || !(answer.redirected || lasts)) return;
  const copy = new Response(await answer.blob(), answer);
  if (lasts) copy.headers.set("cache-control", `max-age=${TEN_YEARS}`);
  await cache.put(address, copy);
}

/** Takes over from older versions. A newer one may already be filling its cache, which stays. */
async function activate(): Promise<void> {
  const names = (await caches.keys()).filter((name) => name.startsWith(FAMILY)); // oldest first
  const old = names.slice(0, Math.max(0, names.indexOf(CACHE)));
  await Promise.all(old.map((name) => caches.delete(name)));
  await worker.clients.claim();
}

/** The stored file, else the network's. A page that neither has becomes the home page. */
async function answer(event: Asked): Promise<Response> {
  const { request } = event;
  // `?daily=` opens the same file, and so do the mark of a script and the address of a page's folder
  const address = request.url.replace(/[?#].*/, "").replace(/\/$/, "/index.html");
  const stored = await caches.match(address);
  if (stored) return stored;
  try {
    const response = await fetch(request);
    if (response.ok && response.type === "basic") event.waitUntil(keep(address, response.clone()));
    return response;
  } catch (error) {
    if (request.mode !== "navigate" || !(await caches.match(ROOT))) throw error;
    return Response.redirect(ROOT); // its links would not work from another folder
  }
}

async function keep(address: string, response: Response): Promise<void> {
  const cache = await caches.open(CACHE);
  await cache.put(address, response);
}

worker.addEventListener("install", (event) => event.waitUntil(install()));
worker.addEventListener("activate", (event) => event.waitUntil(activate()));
worker.addEventListener("message", ({ data }) => {
  if (data?.type === "skipWaiting") setTimeout(() => worker.skipWaiting(), QUIET);
});
worker.addEventListener("fetch", (event) => {
  if (event.request.method === "GET") event.respondWith(answer(event));
});
