import { readdirSync } from "node:fs";
import { join } from "node:path";
import { GAMES } from "../src/games";
import { ROOT } from "./build/paths";

const HOMES = ["src/games", "tests/games"];

/**
 * The folders of games that are still being built: those without a line in the catalogue, but for
 * the `named` ones. Checks, tests and measurements pass them by, so they break nobody else's work.
 */
export function unlistedFolders(named: string[] = []): string[] {
  const ids = [...GAMES.map(({ about }) => about.id), ...named];
  return HOMES.flatMap((home) =>
    readdirSync(join(ROOT, home), { withFileTypes: true })
      .filter((entry) => entry.isDirectory() && !ids.includes(entry.name))
      .map(({ name }) => `${home}/${name}`),
  );
}

/** The sources with this ending, by their path from the root, without those of unlisted games. */
export function sourcesEndingIn(ending: string, named: string[] = []): string[] {
  const unlisted = unlistedFolders(named);
  return ["src", "tools", "tests"]
    .flatMap((folder) =>
      readdirSync(join(ROOT, folder), { recursive: true, encoding: "utf8" }).map(
        (file) => `${folder}/${file.replaceAll("\\", "/")}`,
      ),
    )
    .filter((file) => file.endsWith(ending))
    .filter((file) => !unlisted.some((folder) => file.startsWith(`${folder}/`)));
}
