import { readdirSync } from "node:fs";
import { join } from "node:path";
import { GAMES } from "../src/games";
import { ROOT } from "./build/paths";

const HOMES = ["src/games", "tests/games"];

/**
 * Returns the folders of games that are still being built: those that are not in the catalogue,
 * except the `named` ones. Checks, tests and measurements skip them, so that they don't disturb
 * other work.
 */
export function unlistedFolders(named: string[] = []): string[] {
  const ids = [...GAMES.map(({ about }) => about.id), ...named];
  return HOMES.flatMap((home) =>
    readdirSync(join(ROOT, home), { withFileTypes: true })
      .filter((entry) => entry.isDirectory() && !ids.includes(entry.name))
      .map(({ name }) => `${home}/${name}`),
  );
}

/** Returns the paths of all sources with this ending, except those of unlisted games. */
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
