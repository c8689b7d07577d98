import { readdirSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { parseArgs } from "node:util";
import { ROWS, type Row } from "./bench/rows";
import { launchBrowser } from "./browser";
import { ROOT } from "./build/paths";
import { makeSite } from "./build/site";
import { answer, listen } from "./server";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { help: { type: "boolean", default: false } },
});

if (values.help) {
  console.log(`npm run bench -- [FILTER...]

The speed figures, each beside its limit. With filters only the rows whose name holds one of them.
Files named *.bench.ts add rows; tools/bench/rows.ts says how.`);
  process.exit();
}

const site = await makeSite({ minify: true }).all(); // as a static host has it
site.set("empty.html", "<!doctype html><p>.");
const server = await listen(answer({ read: async (path) => site.get(path) }));
const files = ["src", "tests"].flatMap((folder) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".bench.ts"))
    .map((file) => join(ROOT, folder, file)),
);
for (const file of files) await import(pathToFileURL(file).href);

const rows = ROWS.filter(
  ({ name }) => !positionals.length || positionals.some((part) => name.includes(part)),
);
const width = Math.max(...rows.map(({ name }) => name.length));
const medians = new Map<string | undefined, number>();
const browser = await launchBrowser();
try {
  for (const row of rows) {
    const { unit = "ms" } = row;
    const figures = await figuresOf(row);
    const median = figures[Math.floor(figures.length / 2)] ?? 0;
    const highest = figures[figures.length - 1] ?? 0;
    const over = median > (row.limit ?? median) || highest > (row.worst ?? highest);
    if (over) process.exitCode = 1;
    const figure = `${short(median)} ${unit}`.padStart(9);
    const limit = row.limit === undefined ? "" : `of ${row.limit} ${unit}`;
    const worst =
      row.worst === undefined ? "" : `, worst ${short(highest)} of ${row.worst} ${unit}`;
    const other = medians.get(row.beside);
    const times = other ? ` (× ${(median / other).toFixed(1)})` : "";
    medians.set(row.name, median);
    const verdict = over ? "TOO MUCH" : "";
    console.log(`${row.name.padEnd(width)} ${figure} ${limit}${worst}${times} ${verdict}`);
  }
} finally {
  await browser.close();
  server.close();
}

function short(figure: number): string {
  return figure.toFixed(figure < 10 ? 1 : 0);
}

/** The figures of the runs that count, ascending. */
async function figuresOf({ figures, runs = 10 }: Row): Promise<number[]> {
  const all = await figures(runs + 1, browser, server.url);
  return all.slice(1).sort((a, b) => a - b); // the first one warms up
}
