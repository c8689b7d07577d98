import { NS } from "../core/storage";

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
  await Promise.all(addresses.map((address) => straighten(cache, address)));
}

/** Hosts redirect `index.html` to its folder, and browsers refuse a redirected answer for a page. */
async function straighten(cache: Cache, address: string): Promise<void> {
  const answer = await cache.match(address);
  if (answer?.redirected) await cache.put(address, new Response(await answer.blob(), answer));
}

async function activate(): Promise<void> {
  const old = (await caches.keys()).filter((name) => name.startsWith(FAMILY) && name !== CACHE);
  await Promise.all(old.map((name) => caches.delete(name)));
  await worker.clients.claim();
}

/** The stored file, else the network's. A page that neither has becomes the home page. */
async function answer(event: Asked): Promise<Response> {
  const { request } = event;
  const address = request.url.replace(/[?#].*/, ""); // `?daily=` opens the same file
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
