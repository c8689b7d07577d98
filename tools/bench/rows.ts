import type { Page } from "playwright-core";
import type { Visitor } from "../browser";

export interface Limits {
  /** Of the figure and its limits; milliseconds without it. */
  unit?: "ms" | "kB";
  /** The most that the median may be; without it the figure only stands beside others. */
  limit?: number;
  /** The most that any single run may give. */
  worst?: number;
  /** Runs that count; one more goes before them. */
  runs?: number;
}

export interface Row extends Limits {
  name: string;
  /** Does the work once and gives the figure that counts. */
  run(page: () => Promise<Page>): number | Promise<number>;
  /** Who opens the page. */
  visitor?: Visitor;
}

/** The table's rows, in the order of their files. */
export const ROWS: Row[] = [];

/** Adds a row that runs in Node: the time that `work` takes. */
export function measure(name: string, limits: Limits, work: () => unknown): void {
  const run = async () => {
    const started = performance.now();
    await work();
    return performance.now() - started;
  };
  ROWS.push({ name, run, ...limits });
}

/** Adds a row that runs in the browser. `work` gets a fresh page and gives the figure. */
export function measurePage(
  name: string,
  limits: Limits & { visitor?: Visitor },
  work: (page: Page) => Promise<number>,
): void {
  const run = async (open: () => Promise<Page>) => {
    const page = await open();
    try {
      return await work(page);
    } finally {
      await page.close();
    }
  };
  ROWS.push({ name, run, ...limits });
}
