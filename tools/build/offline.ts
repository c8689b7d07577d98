import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { bundleScript, ROOT, SOURCE } from "./scripts";
import type { Build, Files } from "./site";

const FOLDER = join(SOURCE, "offline");

/** What makes the site an app that plays without a connection. */
export async function offline({ minify, once }: Build): Promise<Files> {
  const files: Files = new Map();
  const script = async (name: string, path: string) => {
    const source = { file: join(FOLDER, `${name}.ts`), names: [] };
    if (!existsSync(source.file)) return files.set(path, "");
    const options = { minify, beside: [], takesCore: true };
    files.set(path, (await once(source.file, () => bundleScript(source, options))).text);
  };
  await script("early", "lib/early.js");
  const { version } = JSON.parse(await readFile(join(ROOT, "package.json"), "utf8"));
  files.set("version.js", `var APP_VERSION = ${JSON.stringify(version)};\n`);
  return files;
}
