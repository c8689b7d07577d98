import { NS } from "../core/player/storage";

/** The parts of a service worker's global object that are used here. */
interface WorkerScope {
  APP_VERSION: string;
  APP_BUILD?: string;
  importScripts(address: string): void;
  skipWaiting(): Promise<void>;
  clients: { claim(): Promise<void> };
  addEventListener(type: "install" | "activate", listener: (event: ExtendableEvent) => void): void;
  addEventListener(type: "fetch", listener: (event: FetchEvent) => void): void;
  addEventListener(type: "message", listener: (event: MessageEvent) => void): void;
}

interface ExtendableEvent {
  waitUntil(work: Promise<unknown>): void;
}

interface FetchEvent extends ExtendableEvent {
  request: Request;
  respondWith(answer: Promise<Response>): void;
}

const worker = self as unknown as WorkerScope;
worker.importScripts("version.js"); // when this script changes, browsers install the worker again

const CACHE_PREFIX = `${NS}-v`;
const CACHE = CACHE_PREFIX + [worker.APP_VERSION, worker.APP_BUILD].filter(Boolean).join("-");

const ROOT = "./";
const CATALOGUE = "./games.json";

/** All files of the app except the games. */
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
 * How long this version waits before it takes over from the old one. When the player accepts the
 * update, the tap makes a sound, and the browser fetches the app's icon for its media controls. If
 * the old worker is busy with that request, Chromium leaves it in charge.
 */
const TAKEOVER_DELAY_MS = 300;

/**
 * Files that the browser may keep in memory from page to page. A tab can keep them even after an
 * update, so pages add a hash of the content to the addresses of scripts and styles. The large
 * scripts are left out: for a copy made here, the browser wouldn't store compiled code.
 */
const LONG_LIVED = /\.css$|\.woff2$|\/early\.js$|\/version\.js$/;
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
 * Fills this version's cache with all files, or fails if one is missing. The browser's own cache
 * may have files of the previous version, so everything is loaded from the network.
 */
async function install(): Promise<void> {
  const addresses = Array.from(new Set([...SHELL, ...(await gameFiles())]));
  const cache = await caches.open(CACHE);
  await cache.addAll(addresses.map((address) => new Request(address, { cache: "reload" })));
  await Promise.all(addresses.map((address) => adaptStored(cache, address)));
}

/**
 * Replaces a stored response with a copy if the host's own won't do. Hosts redirect `index.html` to
 * its folder, and browsers refuse a redirected response for a page. Also, few hosts send the header
 * that lets browsers keep a file for long, though the files of a version never change.
 */
async function adaptStored(cache: Cache, address: string): Promise<void> {
  const answer = await cache.match(address);
  const isLongLived = LONG_LIVED.test(address);
  if (!answer || !(answer.redirected || isLongLived)) return;
  const copy = new Response(await answer.blob(), answer);
  if (isLongLived) copy.headers.set("cache-control", `max-age=${TEN_YEARS}`);
  await cache.put(address, copy);
}

/** Takes over from older versions and deletes their caches, but not that of a newer version. */
async function activate(): Promise<void> {
  const names = (await caches.keys()).filter((name) => name.startsWith(CACHE_PREFIX)); // oldest first
  const old = names.slice(0, Math.max(0, names.indexOf(CACHE)));
  await Promise.all(old.map((name) => caches.delete(name)));
  await worker.clients.claim();
}

/**
 * Responds with the stored file, or else from the network. Without a connection, a page that isn't
 * stored opens the home page instead.
 */
async function answer(event: FetchEvent): Promise<Response> {
  const { request } = event;
  // a query (`?daily=` or a hash) opens the same file, and a folder's address opens its page
  const address = request.url.replace(/[?#].*/, "").replace(/\/$/, "/index.html");
  const stored = await caches.match(address);
  if (stored) return stored;
  try {
    const response = await fetch(request);
    if (response.ok && response.type === "basic") event.waitUntil(keep(address, response.clone()));
    return response;
  } catch (error) {
    if (request.mode !== "navigate" || !(await caches.match(ROOT))) throw error;
    return Response.redirect(ROOT); // its links wouldn't work at another address
  }
}

async function keep(address: string, response: Response): Promise<void> {
  const cache = await caches.open(CACHE);
  await cache.put(address, response);
}

worker.addEventListener("install", (event) => event.waitUntil(install()));
worker.addEventListener("activate", (event) => event.waitUntil(activate()));
worker.addEventListener("message", ({ data }) => {
  if (data?.type === "skipWaiting") setTimeout(() => worker.skipWaiting(), TAKEOVER_DELAY_MS);
});
worker.addEventListener("fetch", (event) => {
  if (event.request.method === "GET") event.respondWith(answer(event));
});
