import { readdirSync } from "node:fs";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { parseArgs } from "node:util";
import { ROWS, type Row } from "./bench/rows";
import { launchBrowser, visit } from "./browser";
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

const server = await listen(answer(makeSite({ minify: true })));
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
const browser = await launchBrowser();
try {
  for (const row of rows) {
    const took = await median(row);
    const over = row.limit !== undefined && took > row.limit;
    if (over) process.exitCode = 1;
    const limit = row.limit === undefined ? "" : `of ${row.limit} ms`;
    const figure = `${took.toFixed(took < 10 ? 1 : 0)} ms`;
    console.log(
      `${row.name.padEnd(width)} ${figure.padStart(9)} ${limit} ${over ? "TOO SLOW" : ""}`,
    );
  }
} finally {
  await browser.close();
  server.close();
}

async function median({ run, runs = 10, visitor }: Row): Promise<number> {
  const context = await visit(browser, server.url, visitor);
  const times: number[] = [];
  for (let i = 0; i <= runs; i++) times.push(await run(() => context.newPage()));
  await context.close();
  const counted = times.slice(1).sort((a, b) => a - b); // the first one warms up
  return counted[Math.floor(counted.length / 2)] ?? 0;
}
