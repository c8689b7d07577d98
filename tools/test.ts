import { existsSync, readdirSync } from "node:fs";
import { join } from "node:path";
import { run } from "node:test";
import { spec } from "node:test/reporters";
import { parseArgs } from "node:util";
import { ensureBrowser } from "./browser";
import { ROOT } from "./build/paths";
import { makeSite } from "./build/site";
import { answer, listen } from "./server";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { help: { type: "boolean", default: false } },
});

if (values.help) {
  console.log(`npm test -- [FILTER...]

Types, style, build, unit tests and browser tests. With filters only the tests of these games
(lights) and the test files whose path holds one of them (core/days).`);
  process.exit();
}

const SWEEP = "tests/sweep.test.ts";
const all = ["src", "tools", "tests"].flatMap((folder) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".test.ts"))
    .map((file) => join(folder, file)),
);
const games = positionals.filter((filter) => existsSync(join(ROOT, "src/games", filter)));
const parts = positionals.map((filter) => (games.includes(filter) ? `/${filter}/` : filter));
const files = parts.length ? all.filter((file) => parts.some((part) => file.includes(part))) : all;
if (games.length && !files.includes(SWEEP)) files.push(SWEEP);
files.sort((a, b) => Number(b === SWEEP) - Number(a === SWEEP)); // the longest one starts first
if (!files.length) fail(`No test is named ${positionals.join(" or ")}.`);

try {
  ensureBrowser();
} catch (error) {
  fail(error instanceof Error ? error.message : String(error));
}

const site = await listen(answer(makeSite({ minify: true, dev: true })));
process.env.TAVRIN_TEST_SITE = site.url;
process.env.TAVRIN_TEST_GAMES = games.join();
const tests = run({ files: files.map((file) => join(ROOT, file)), concurrency: true });
tests.on("test:fail", () => {
  process.exitCode = 1;
});
tests.on("end", site.close);
tests.compose(new spec()).pipe(process.stdout);

function fail(message: string): never {
  console.error(message);
  process.exit(1);
}
