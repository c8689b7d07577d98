import type { Browser, Page } from "playwright-core";
import { type Rng, rng } from "../../src/core/random";
import { type Visitor, visit } from "../browser";
import { type BareTab, bareProfile } from "./bare-tab";

export interface Limits {
  /** Of the figure and its limits; milliseconds without it. */
  unit?: "ms" | "kB";
  /** The most that the median may be; without it the figure only stands beside others. */
  limit?: number;
  /** The most that any single run may give. */
  worst?: number;
  /** Runs that count; one more goes before them. */
  runs?: number;
  /** The name of an earlier row: the figure is also shown as a multiple of that one's. */
  beside?: string;
  /** The most that this multiple may be. */
  times?: number;
  /** The game that it belongs to, where neither its file's folder nor its name begins with that. */
  game?: string;
  /** Measured only when a filter names it, or with `--all`. */
  onRequest?: boolean;
}

export interface Row extends Limits {
  name: string;
  /** Does the work so many times, and gives the figure of each. */
  figures(times: number, browser: Browser, url: string): Promise<number[]>;
}

/** The table's rows, in the order of their files. */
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

/** Gives the draws of a game's daily, for one day after the other. */
export function dailyDraws(id: string): () => Rng {
  let days = 0;
  const nextDay = () => new Date(Date.UTC(2026, 9, ++days)).toISOString().slice(0, 10);
  return () => rng(`tavrin|${id}|${nextDay()}`);
}

/** Adds a row that runs in the browser. `work` gets a fresh page and gives the figure. */
export const measurePage = inBrowser<Page>(async (browser, url, visitor) => {
  const context = await visit(browser, url, visitor);
  return { open: () => context.newPage(), close: () => context.close() };
});

/** The same with a bare tab, for the start of a page: there the test tool's own work would count. */
export const measureBare = inBrowser<BareTab>(bareProfile);

/** For a visitor who has to do something first, such as play a little. */
export type MakeVisitor = (browser: Browser, url: string) => Promise<Visitor>;

interface Closable {
  close(): Promise<void>;
}

/** All runs of a row share a profile, and each has a tab of its own. */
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
