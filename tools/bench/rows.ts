import type { Browser, Page } from "playwright-core";
import { type Rng, rng } from "../../src/core/random";
import { type Visitor, visit } from "../browser";
import { type BareTab, bareProfile } from "./bare-tab";

export interface Limits {
  /** The unit of the figure and its limits; milliseconds by default. */
  unit?: "ms" | "kB";
  /** The largest median allowed. Without any limit, the figure is only there for comparison. */
  limit?: number;
  /** The largest figure allowed for any single run. */
  worst?: number;
  /** The number of runs that count, 10 by default. There is one more before them, as a warm-up. */
  runs?: number;
  /** The name of an earlier row. The figure is also shown as a multiple of that row's. */
  beside?: string;
  /** The largest multiple allowed. */
  times?: number;
  /** The row's game, if neither the file's folder nor the start of the name says it. */
  game?: string;
  /** Only measured if a filter matches it, or with `--all`. */
  onRequest?: boolean;
}

export interface Row extends Limits {
  name: string;
  /** Does the work `times` times and returns the figure of each run. */
  figures(times: number, browser: Browser, url: string): Promise<number[]>;
}

/** All rows, in the order of their files. */
export const ROWS: Row[] = [];

/** Adds a row that runs in Node: the time that `work` takes. */
export function measure(name: string, limits: Limits, work: () => unknown): void {
  const figures = (times: number) =>
    repeat(times, async () => {
      const started = performance.now();
      await work();
      return performance.now() - started;
    });
  ROWS.push({ name, figures, ...limits });
}

/** Returns a function whose calls make the random generators of a game's dailies, day by day. */
export function dailyDraws(id: string): () => Rng {
  let days = 0;
  const nextDay = () => new Date(Date.UTC(2026, 9, ++days)).toISOString().slice(0, 10);
  return () => rng(`tavrin|${id}|${nextDay()}`);
}

/** Adds a row that runs in the browser. `work` gets a new page and returns the figure. */
export const measurePage = inBrowser<Page>(async (browser, url, visitor) => {
  const context = await visit(browser, url, visitor);
  return { open: () => context.newPage(), close: () => context.close() };
});

/** The same with a bare tab, to time how a page starts without the test tool's own work. */
export const measureBare = inBrowser<BareTab>(bareProfile);

/** Makes a visitor who has to do something first, such as play a little. */
export type MakeVisitor = (browser: Browser, url: string) => Promise<Visitor>;

interface Closable {
  close(): Promise<void>;
}

/** All runs of a row share a browser profile, but each has its own tab. */
function inBrowser<Tab extends Closable>(
  makeProfile: (
    browser: Browser,
    url: string,
    visitor?: Visitor,
  ) => Promise<Closable & { open(): Promise<Tab> }>,
) {
  return (
    name: string,
    { visitor, ...limits }: Limits & { visitor?: Visitor | MakeVisitor },
    work: (tab: Tab) => Promise<number>,
  ): void => {
    const figures: Row["figures"] = async (times, browser, url) => {
      const who = typeof visitor === "function" ? await visitor(browser, url) : visitor;
      return using(makeProfile(browser, url, who), (profile) =>
        repeat(times, () => using(profile.open(), work)),
      );
    };
    ROWS.push({ name, figures, ...limits });
  };
}

async function using<Thing extends Closable, Result>(
  opening: Promise<Thing>,
  work: (thing: Thing) => Promise<Result>,
): Promise<Result> {
  const thing = await opening;
  try {
    return await work(thing);
  } finally {
    await thing.close();
  }
}

async function repeat(times: number, run: () => Promise<number>): Promise<number[]> {
  const figures: number[] = [];
  for (let i = 0; i < times; i++) figures.push(await run());
  return figures;
}
