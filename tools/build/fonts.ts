/*
 * Reads the matching files of the font folder into a map by their path in the site.
 */
import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import { SOURCE } from "./paths";
import type { Files } from "./site";

const FOLDER = join(SOURCE, "fonts");

/** The three fonts and their licences, unchanged. */
export async function fonts(): Promise<Files> {
  const names = await readdir(FOLDER);
  const files = names
    .filter((name) => /\.(woff2|txt)$/.test(name))
    .map(
      async (name): Promise<[string, Buffer]> => [
        `fonts/${name}`,
        await readFile(join(FOLDER, name)),
      ],
    );
  // The reads run side by side, but the map keeps the order of `names`; one failed read rejects
  // everything.
  return new Map(await Promise.all(files));
}
