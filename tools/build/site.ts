import { existsSync, statSync } from "node:fs";
import { mkdir, readdir, rename, rm, writeFile } from "node:fs/promises";
import { dirname, join, resolve } from "node:path";
import type { GameAbout } from "../../src/core/game/about";
import type { GAMES } from "../../src/games";
import { evaluate } from "./data";
import type { Deployment } from "./deployment";
import { fonts } from "./fonts";
import { catalogue, gameIcon, gamePage } from "./games";
import { homePage } from "./home";
import { library } from "./library";
import { offline } from "./offline";
import { markAll, markParts } from "./parts";
import { ROOT, SOURCE } from "./paths";

export interface Options {
  /** Ids of the games to build; all by default. */
  games?: string[] | undefined;
  /** Minified for publishing, readable for debugging. */
  minify: boolean;
  /** Adds the pages in `src/dev/`, which are for developers only. */
  dev?: boolean;
  /** The stamp of a web build that is going to be published. */
  deployment?: Deployment | undefined;
}

/** The site's files, by path relative to its root. */
export type Files = Map<string, string | Uint8Array>;

export interface Build extends Options {
  /** The games of this build, in catalogue order. */
  catalogue: GameAbout[];
  /** Repeats a step only if a file that it read has changed. */
  once: Once;
}

/** The steps that build everything except the games. To add files to the site, add a step. */
const STEPS: ((build: Build) => Promise<Files>)[] = [library, fonts, homePage, offline, catalogue];

/** The site as its sources are now. Files are built when they are requested, and then reused. */
export function makeSite(options: Options) {
  const once = makeOnce();

  async function current(): Promise<Build> {
    const index = await once("catalogue", () => evaluate(join(SOURCE, "games/index.ts")));
    const games = (index.exports.GAMES as typeof GAMES).map(({ about }) => about);
    return { ...options, catalogue: chosen(games, options.games), once };
  }

  const merged = async (parts: Promise<Files>[]): Promise<Files> =>
    new Map((await Promise.all(parts)).flatMap((files) => [...files]));

  /** Returns one file by its path, or nothing if the site doesn't have it. */
  async function read(path: string): Promise<string | Uint8Array | undefined> {
    const content = await make(path);
    return content && markParts(path, content, read);
  }

  /** The file without the hashes in its links. Errors elsewhere in the sources don't affect it. */
  async function make(path: string): Promise<string | Uint8Array | undefined> {
    const build = await current();
    const game = build.catalogue.find(({ id }) => path.startsWith(`games/${id}/`));
    if (game && path === `games/${game.id}/icon.svg`) return gameIcon(game);
    if (game) return (await gamePage(build, game)).get(path);
    return new Promise((resolve, reject) => {
      const steps = STEPS.map(async (step) => {
        const files = await step(build);
        if (files.has(path)) resolve(files.get(path)); // without waiting for the other steps
      });
      Promise.allSettled(steps).then((ends) => {
        const fault = ends.find((end) => end.status === "rejected");
        if (fault) reject(fault.reason);
        else resolve(undefined);
      });
    });
  }

  async function all(): Promise<Files> {
    const build = await current();
    const games = build.catalogue.map((game) => gamePage(build, game));
    const files = await merged([...STEPS.map((step) => step(build)), ...games]);
    return markAll(files);
  }

  return { read, all };
}

export type Site = ReturnType<typeof makeSite>;

function chosen(all: GameAbout[], ids: string[] | undefined): GameAbout[] {
  if (!ids) return all;
  const unknown = ids.filter((id) => !all.some((game) => game.id === id));
  if (unknown.length) throw new Error(`No such game: ${unknown.join(", ")}`);
  return all.filter((game) => ids.includes(game.id));
}

type Once = <T extends { inputs: string[] }>(key: string, make: () => Promise<T>) => Promise<T>;

function makeOnce(): Once {
  const made = new Map<string, { started: number; value: Promise<{ inputs: string[] }> }>();
  const changedSince = (time: number, file: string) => {
    const stats = statSync(resolve(ROOT, file), { throwIfNoEntry: false });
    return !stats || stats.mtimeMs > time - 10; // file times are a few ms behind the clock
  };

  return async (key, make) => {
    const known = made.get(key);
    if (known) {
      const value = await known.value.catch(() => null);
      if (value && !value.inputs.some((file) => changedSince(known.started, file))) {
        return value as never;
      }
    }
    const value = make();
    made.set(key, { started: Date.now(), value });
    return value;
  };
}

/**
 * Writes a site into a folder in one go, so that readers see either the old site or the new one. The
 * whole folder is replaced, so it must be new, empty, or hold nothing but a site.
 */
export async function writeSite(files: Files, folder: string): Promise<void> {
  const found = existsSync(folder) ? await readdir(folder) : [];
  // the option --dev adds `dev`, and macOS adds `.DS_Store`
  const ours = ["dev", ".DS_Store", ...[...files.keys()].map((path) => path.split("/")[0])];
  const isSite = found.includes("games.json");
  const other = found.find((name) => !isSite || !ours.includes(name));
  if (other) {
    throw new Error(
      `${folder} holds other files, such as ${other}. A build would delete them: name a new folder.`,
    );
  }
  const fresh = `${folder}.${process.pid}`;
  for (const [path, content] of files) {
    await mkdir(dirname(join(fresh, path)), { recursive: true });
    await writeFile(join(fresh, path), content);
  }
  await rm(folder, { recursive: true, force: true });
  await rename(fresh, folder);
}
