/*
 * Runs the project's checks and tests as child processes and sums up their results. Filters from
 * the command line are first turned into a list of test files, then the checks start in the
 * background while one shared site is served to the tests. Files run side by side, except a sweep
 * of the whole catalogue, which follows alone. Failed browser files get a second run before the
 * site closes, and the summary then decides the exit code.
 */
import { existsSync } from "node:fs";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { GAMES } from "../src/games";
import { ensureBrowser } from "./browser";
import { ROOT } from "./build/paths";
import { makeSite, type Site } from "./build/site";
import { runNode } from "./run-node";
import { answer, listen } from "./server";
import { sourcesEndingIn } from "./unlisted";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { help: { type: "boolean", default: false } },
});

if (values.help) {
  console.log(`npm test -- [FILTER...]

Types, style, build, unit tests and browser tests. Filters select some of the tests:
  lights         types, style and all tests of a game, including its part of the sweep
  games/lights   the same without the sweep
  core/days      the test files with this text in their path
A browser test file that fails is run again, on its own.`);
  process.exit();
}

const SWEEP = "tests/sweep.test.ts";
/** The totals at the end of each file's output. They are summed up for the whole run. */
const COUNTS = /^\S*ℹ (\w+) [\d.]+.*\n/gm;

const named = positionals.filter((filter) => existsSync(join(ROOT, "src/games", filter)));
/**
 * A folder that is named but missing from the catalogue drops out here, so it gets its own tests
 * but no sweep.
 */
const games = GAMES.map(({ about }) => about.id).filter((id) => named.includes(id));
/**
 * The slashes keep a game's filter exact: `lights` becomes `/games/lights/`, which matches under
 * both `src` and `tests` but not a folder like `lights2`.
 */
const parts = positionals.map((filter) => (named.includes(filter) ? `/games/${filter}/` : filter));
// the tests of a game that is not in the catalogue yet only run if a filter names it
const all = sourcesEndingIn(
  ".test.ts",
  positionals.flatMap((filter) => filter.split("/")),
);
const files = parts.length ? all.filter((file) => parts.some((part) => file.includes(part))) : all;
// The sweep's path contains no game id, so a game filter alone would not select it.
if (games.length && !files.includes(SWEEP)) files.unshift(SWEEP);
if (!files.length) fail(`No test matches ${positionals.join(" or ")}.`);

const needsBrowser = (file: string) => file.startsWith("tests/");
try {
  if (files.some(needsBrowser)) ensureBrowser();
} catch (error) {
  fail(error instanceof Error ? error.message : String(error));
}

interface FileRun {
  file: string;
  passed: boolean;
  tests: number;
  /** The names of the tests that failed. */
  failed: string[];
}

// with other filters, it would take longer than the tests
const isChecked = !positionals.length || named.length > 0;
/**
 * Not awaited here, so the checks run alongside the tests until `check` collects them.
 */
const checking = isChecked
  ? runNode(["--import", "tsx", "tools/check.ts", ...named])
  : { passed: true, output: "" };

const site = await listen(
  answer(buildOnce(makeSite({ minify: true, dev: true })), { isFixed: true }),
);
const startedAt = Date.now();
// the sweep of the whole catalogue keeps all cores busy by itself
const isWide = (file: string) => file === SWEEP && !games.length;
const runs = await sideBySide(files.filter((file) => !isWide(file)));
for (const file of files.filter(isWide)) runs.push(await runFile(file, games));

const broken: FileRun[] = [];
const flaky: FileRun[] = [];
for (const run of runs.filter(({ passed }) => !passed)) {
  // Reruns wait for each other and start after all first runs, so no other test file competes with
  // them. A failed unit test is final.
  const last = needsBrowser(run.file) ? await runAgain(run) : run;
  // A flaky file keeps its first run, because only that one holds the names of the failures.
  if (last.passed) flaky.push(run);
  else broken.push(last);
}
site.close();
const check = await checking;

/**
 * Only first runs are counted, so a repeated file does not add its tests twice.
 */
const tests = runs.reduce((sum, run) => sum + run.tests, 0);
const seconds = Math.round((Date.now() - startedAt) / 1000);
console.log(
  `\nTests: ${tests}, files: ${runs.length}, failed files: ${broken.length} (${seconds} s)`,
);
if (!check.passed) console.log(`FAILED types or style:\n${check.output}`);
else if (isChecked) console.log("Types and style: passed");
for (const { file, failed } of broken) console.log(`FAILED ${file}: ${failed.join("; ")}`);
for (const { file, failed } of flaky) {
  console.log(`FLAKY, please fix (it passed the second time) ${file}: ${failed.join("; ")}`);
}
// Flaky files alone leave the exit code at success.
if (broken.length || !check.passed) process.exitCode = 1;

async function sideBySide(some: string[]): Promise<FileRun[]> {
  // The lanes empty this list, so it must be a copy.
  const waiting = [...some];
  const done: FileRun[] = [];
  async function work(): Promise<void> {
    // `shift` takes a file without awaiting, so two lanes never get the same one.
    for (let file = waiting.shift(); file; file = waiting.shift()) {
      done.push(await runFile(file, games));
    }
  }
  // 8 cores give 4 lanes, and rounding up leaves 1 lane on a single core.
  const lanes = Math.ceil(availableParallelism() / 2); // a browser keeps two cores busy
  await Promise.all(Array.from({ length: lanes }, work));
  return done;
}

/** Repeats a failed file. Of the sweep, whose tests are named after games, only failed games. */
function runAgain({ file, failed }: FileRun): Promise<FileRun> {
  console.log(`\nRunning again, on its own: ${file}`);
  const again = failed.filter((name) => GAMES.some(({ about }) => about.id === name));
  // If no failed name is a game id, the sweep repeats with its original selection.
  return runFile(file, file === SWEEP && again.length ? again : games);
}

async function runFile(file: string, sweptGames: string[]): Promise<FileRun> {
  const show = (text: string) => void process.stdout.write(text.replace(COUNTS, ""));
  const { passed, output } = await runNode(
    ["--import", "tsx", "--test-reporter=spec", file],
    { TAVRIN_TEST_SITE: site.url, TAVRIN_TEST_GAMES: sweptGames.join() },
    isWide(file) ? show : undefined,
  );
  // Output of parallel files is printed in one piece at the end, so that it doesn't mix.
  if (!isWide(file)) show(output);
  const failed = Array.from(output.matchAll(/✖ (.+) \([\d.]+ms\)/g), ([, name]) => name);
  // Without a totals line, the file counts as 0 tests.
  const tests = Number(/ℹ tests (\d+)/.exec(output)?.[1] ?? 0);
  return { file, passed, tests, failed: [...new Set(failed)] };
}

/** Builds each file only once, so that all tests of a run get the same site. */
function buildOnce({ read }: Site): Pick<Site, "read"> {
  const made = new Map<string, ReturnType<Site["read"]>>();
  return {
    read(path) {
      const file = made.get(path) ?? read(path);
      made.set(path, file);
      return file;
    },
  };
}

function fail(message: string): never {
  console.error(message);
  process.exit(1);
}
