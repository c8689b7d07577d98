import { existsSync, readdirSync } from "node:fs";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { pipeline } from "node:stream/promises";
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
/** These fill the machine by themselves. Beside them, a test that times a finger would lose its beat. */
const WIDE = [SWEEP, "tests/accessibility.test.ts"];
const all = ["src", "tools", "tests"].flatMap((folder) =>
  readdirSync(join(ROOT, folder), { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".test.ts"))
    .map((file) => join(folder, file)),
);
const games = positionals.filter((filter) => existsSync(join(ROOT, "src/games", filter)));
const parts = positionals.map((filter) => (games.includes(filter) ? `/${filter}/` : filter));
const files = parts.length ? all.filter((file) => parts.some((part) => file.includes(part))) : all;
if (games.length && !files.includes(SWEEP)) files.push(SWEEP);
if (!files.length) fail(`No test is named ${positionals.join(" or ")}.`);

try {
  ensureBrowser();
} catch (error) {
  fail(error instanceof Error ? error.message : String(error));
}

const site = await listen(answer(makeSite({ minify: true, dev: true })));
process.env.TAVRIN_TEST_SITE = site.url;
process.env.TAVRIN_TEST_GAMES = games.join();
await runFiles(files.filter((file) => !WIDE.includes(file)));
await runFiles(files.filter((file) => WIDE.includes(file)));
site.close();

async function runFiles(some: string[]): Promise<void> {
  if (!some.length) return;
  const concurrency = Math.ceil(availableParallelism() / 2); // a browser keeps two cores busy
  const tests = run({ files: some.map((file) => join(ROOT, file)), concurrency });
  tests.on("test:fail", () => {
    process.exitCode = 1;
  });
  await pipeline(tests, new spec(), process.stdout, { end: false });
}

function fail(message: string): never {
  console.error(message);
  process.exit(1);
}
