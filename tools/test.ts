import { spawn } from "node:child_process";
import { existsSync, readdirSync } from "node:fs";
import { join, relative } from "node:path";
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
if (!files.length) fail(`No test is named ${positionals.join(" or ")}.`);

try {
  ensureBrowser();
} catch (error) {
  fail(error instanceof Error ? error.message : String(error));
}

const site = await listen(answer(makeSite({ minify: true, dev: true })));
const options = ["--import", "tsx", "--test", "--test-reporter=spec"];
const tests = spawn(process.execPath, [...options, ...files.map((file) => relative(".", file))], {
  cwd: ROOT,
  stdio: "inherit",
  env: { ...process.env, TAVRIN_TEST_SITE: site.url, TAVRIN_TEST_GAMES: games.join() },
});
tests.on("close", (code) => {
  site.close();
  process.exitCode = code ?? 1;
});

function fail(message: string): never {
  console.error(message);
  process.exit(1);
}
