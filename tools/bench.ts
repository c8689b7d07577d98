/*
 * Measures benchmark rows against their limits and sets a failing exit code if one is exceeded.
 * Importing the bench files fills ROWS; the command line then picks rows, and a built site is
 * served from memory to one browser. Rows run one after another, since each may be compared with
 * the median of an earlier one. The browser and server are closed even if a measurement throws.
 */
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { parseArgs } from "node:util";
import { GAMES } from "../src/games";
import { ROWS, type Row } from "./bench/rows";
import { launchBrowser } from "./browser";
import { ROOT } from "./build/paths";
import { makeSite } from "./build/site";
import { answer, listen } from "./server";
import { sourcesEndingIn } from "./unlisted";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { all: { type: "boolean", default: false }, help: { type: "boolean", default: false } },
});

if (values.help) {
  console.log(`npm run bench -- [--all] [FILTER...]

Measures speed, and prints each figure with its limit. A filter is the id of a game, for all rows of
that game, or a text in the name of a row. Without filters, the first frame is only measured for a few
games; --all includes every game.
Rows are added in files named *.bench.ts, with the functions of tools/bench/rows.ts.`);
  process.exit();
}

const ids = GAMES.map(({ about }) => about.id);
const games = positionals.filter((filter) => ids.includes(filter));
const words = positionals.filter((filter) => !ids.includes(filter));
/**
 * A word may match a row of any game, so bench files and site are narrowed down only when all
 * filters are ids.
 */
const onlyGames = games.length > 0 && !words.length;

for (const file of sourcesEndingIn(".bench.ts")) {
  const game = /\/games\/([^/]+)\//.exec(file)?.[1];
  if (game && onlyGames && !games.includes(game)) continue;
  // Importing a file appends its rows, so those from this index on are its own. A row without a
  // game takes the folder's name, or else the part of its name before the colon.
  const before = ROWS.length;
  await import(pathToFileURL(join(ROOT, file)).href);
  for (const row of ROWS.slice(before)) row.game ??= game ?? row.name.split(":")[0];
}

const asked = ROWS.filter(({ name, game = "", onRequest }) =>
  positionals.length
    ? games.includes(game) || words.some((word) => name.includes(word))
    : values.all || !onRequest,
);
/**
 * Adds the rows that the chosen ones are compared with, keeping the order of ROWS. A partner that
 * comes later has no median yet, and the comparison is skipped.
 */
const rows = ROWS.filter((row) =>
  asked.some((other) => other === row || other.beside === row.name),
);
if (!rows.length) {
  console.error(`No row matches ${positionals.join(" or ")}.`);
  process.exit(1);
}

// the site as it is published
const site = await makeSite({ minify: true, games: onlyGames ? games : undefined }).all();
site.set("empty.html", "<!doctype html><p>.");
const server = await listen(answer({ read: async (path) => site.get(path) }));
const width = Math.max(...rows.map(({ name }) => name.length));
const medians = new Map<string | undefined, number>();
const browser = await launchBrowser();
try {
  for (const row of rows) {
    const { unit = "ms" } = row;
    const figures = await figuresOf(row);
    // With ten runs this is index 5, the upper of the two middle figures; without figures it is 0.
    const median = figures[Math.floor(figures.length / 2)] ?? 0;
    const highest = figures[figures.length - 1] ?? 0;
    const other = medians.get(row.beside);
    const ratio = other ? median / other : 0;
    // A missing limit falls back to the measured value itself, which is never greater than itself,
    // so that check passes.
    const isOver =
      median > (row.limit ?? median) ||
      highest > (row.worst ?? highest) ||
      ratio > (row.times ?? ratio);
    // Setting the code instead of exiting lets the remaining rows run and the cleanup happen.
    if (isOver) process.exitCode = 1;
    const figure = `${short(median)} ${unit}`.padStart(9);
    const limit = row.limit === undefined ? "" : `of ${row.limit} ${unit}`;
    const worst =
      row.worst === undefined ? "" : `, worst ${short(highest)} of ${row.worst} ${unit}`;
    const times = ratio ? ` (× ${ratio.toFixed(1)}${row.times ? ` of ${row.times}` : ""})` : "";
    medians.set(row.name, median);
    const verdict = isOver ? "TOO MUCH" : "";
    console.log(`${row.name.padEnd(width)} ${figure} ${limit}${worst}${times} ${verdict}`);
  }
} finally {
  await browser.close();
  server.close();
}

function short(figure: number): string {
  return figure.toFixed(figure < 10 ? 1 : 0);
}

/** Returns the figures of a row's runs in ascending order. */
async function figuresOf({ figures, runs = 10 }: Row): Promise<number[]> {
  // One run more than asked for, to make up for the one dropped below.
  const all = await figures(runs + 1, browser, server.url);
  return all.slice(1).sort((a, b) => a - b); // the first run is a warm-up
}
