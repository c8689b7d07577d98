/*
 * Runs two type checks and a style check at the same time, prints their joined output and ends
 * with exit code 1 if one of them failed. The unlisted folders are worked out first, because the
 * checks leave them out: the type checks through a temporary config, the style check through the
 * paths it is given.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { basename, join } from "node:path";
import { parseArgs } from "node:util";
import { ROOT } from "./build/paths";
import { type Outcome, runNode } from "./run-node";
import { unlistedFolders } from "./unlisted";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { help: { type: "boolean", default: false } },
});

if (values.help) {
  console.log(`npm run check -- [GAME...]

Checks types and style. A game that isn't listed in src/games/index.ts yet is only checked if you
name it.`);
  process.exit();
}

const unlisted = unlistedFolders(positionals);
const outcomes = await Promise.all([
  types("tsconfig.json", []),
  types("src/tsconfig.json", ["src/**/*.test.ts", "src/**/*.bench.ts"]),
  style(),
]);
// Joined in the order of the calls, not in the order in which the checks end.
process.stdout.write(withoutRepeats(outcomes.map(({ output }) => output).join("")));
const skipped = [...new Set(unlisted.map((folder) => basename(folder)))].join(" ");
if (skipped) {
  console.log(`Not in the catalogue, so NOT checked. To check them: npm run check -- ${skipped}`);
}
// Setting the code instead of calling `exit` lets pending output be written first.
if (outcomes.some(({ passed }) => !passed)) process.exitCode = 1;

/**
 * Checks the types with `config`, but without some files. The compiler only reads their list from a
 * config file, where it replaces the list in `config`.
 */
async function types(config: string, excluded: string[]): Promise<Outcome> {
  mkdirSync(join(ROOT, "out"), { recursive: true });
  // Both type checks run at once, so each needs a folder of its own. It must be two levels below
  // the root, as the `../../` in the config counts on that.
  const folder = mkdtempSync(join(ROOT, "out/check-"));
  const exclude = [...excluded, ...unlisted].map((path) => `../../${path}`);
  writeFileSync(
    join(folder, "tsconfig.json"),
    JSON.stringify({ extends: `../../${config}`, exclude }),
  );
  const outcome = await runNode(["node_modules/typescript/bin/tsc", "-p", folder]);
  rmSync(folder, { recursive: true });
  return outcome;
}

/** Drops what both type checks report. The indented lines below an error belong to it. */
function withoutRepeats(output: string): string {
  // Splits before each line that starts without a space, so an error and its indented details are
  // compared as one piece.
  return [...new Set(output.split(/^(?=\S)/m))].join("");
}

async function style(): Promise<Outcome> {
  // Without paths, Biome picks the files itself.
  const paths = unlisted.length ? allButUnlisted("") : [];
  const { passed, output } = await runNode([
    "node_modules/@biomejs/biome/bin/biome",
    "check",
    ...paths,
  ]);
  return { passed, output: passed ? output : `${output}To mend the style: npm run fix\n` };
}

/**
 * Only folders with something unlisted inside are opened; others are passed whole. If
 * `src/games/foo` is unlisted, `src` and `src/games` are replaced by their entries, without `foo`.
 */
function allButUnlisted(folder: string): string[] {
  return readdirSync(join(ROOT, folder))
    .map((name) => folder + name)
    .filter((path) => !unlisted.includes(path))
    .flatMap((path) =>
      unlisted.some((other) => other.startsWith(`${path}/`)) ? allButUnlisted(`${path}/`) : [path],
    );
}
