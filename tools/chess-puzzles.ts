/*
 * Prints the help, fits the weights of the rating estimate, or writes a puzzle list as source
 * code. If several options are given, help comes first, then `--fit`, `--database` and `--games`.
 * Both ways to a list end in `listSource`, whose header line records where the puzzles came from.
 */
import { writeFileSync } from "node:fs";
import { join, resolve } from "node:path";
import { parseArgs } from "node:util";
import { ROOT } from "./build/paths";
import { makeAnalyst } from "./chess-puzzles/analyst";
import { readDatabase } from "./chess-puzzles/database";
import { listSource, pickList } from "./chess-puzzles/list";
import { findList } from "./chess-puzzles/own-list";
import { agreement, estimate, fit, traitsOf } from "./chess-puzzles/rating";

const HELP = `npm run puzzles -- (--games N --long N | --database FILE | --fit FILE) [--out FILE]

Writes the list of chess puzzles. Dailies and saved games depend on it: never change a published list.

  --games N        lets our engine find puzzles in N seeded games, a few seconds each,
  --long N         and in N quicker games, only for long combinations;
                   results are kept in out/chess-puzzles/, so that a run can be continued
  --database FILE  picks puzzles from a CSV file whose first columns are id, FEN, moves and rating
  --fit FILE       writes no list, but prints the rating estimate's weights that fit such a file best
  --out FILE       (src/games/chess/puzzles.ts)`;

const { values } = parseArgs({
  options: {
    games: { type: "string" },
    long: { type: "string", default: "0" },
    database: { type: "string" },
    fit: { type: "string" },
    out: { type: "string", default: "src/games/chess/puzzles.ts" },
    help: { type: "boolean", default: false },
  },
});
/**
 * A relative path starts at the project's root, not at the current folder.
 */
const out = resolve(ROOT, values.out);

async function printWeights(file: string): Promise<void> {
  const analyst = makeAnalyst();
  const rows = await readDatabase(file);
  const samples = rows.map((row) => traitsOf(analyst, row));
  const ratings = rows.map(({ rating }) => rating);
  // Takes every second item: of five rows, 0, 2 and 4 are for fitting, 1 and 3 for testing.
  // Samples and ratings have the same order, so their halves still match.
  const half = <T>(all: T[], rest: number) => all.filter((_, i) => i % 2 === rest);
  const ofHalf = fit(half(samples, 0), half(ratings, 0));
  const estimates = half(samples, 1).map((traits) => estimate(traits, ofHalf));
  // These weights come from all rows; the halves only serve to show how well a fit predicts
  // ratings it hasn't seen.
  console.log(fit(samples, ratings));
  console.log(
    "Fitted to half of the rows, tested on the other half:",
    agreement(estimates, half(ratings, 1)),
  );
}

// The values are still strings here, so `--games 0` counts as given. `--long` alone only shows the
// help.
if (values.help || !(values.games || values.database || values.fit)) console.log(HELP);
else if (values.fit) await printWeights(values.fit);
else if (values.database) {
  // `pickList` throws if a tier can't be filled. As nothing is written before that, the old list
  // then stays as it was.
  const list = pickList(await readDatabase(values.database));
  writeFileSync(out, listSource(list, "picked from the open puzzle database (CC0)"));
} else {
  const games = Number(values.games);
  const list = findList(games, Number(values.long), join(ROOT, "out/chess-puzzles"));
  // Both numbers go into the header, since they determine which games were searched.
  writeFileSync(
    out,
    listSource(
      list,
      `found by our engine (--games ${games} --long ${values.long}), ratings estimated`,
    ),
  );
}
