import { existsSync } from "node:fs";
import { join } from "node:path";
import { SOURCE } from "./paths";
import { bundleScript, bundleStyle, CUE, TAVRIN } from "./scripts";
import type { Build, Files } from "./site";

/** The scripts and the style sheet that pages share. */
export async function library({ once, minify }: Build): Promise<Files> {
  const files: Files = new Map();
  const script = { minify, beside: [], takesCore: true };
  const core = await once("core", () => bundleScript(TAVRIN, script));
  files.set("lib/tavrin.js", core.text);

  const sheet = join(SOURCE, "styles/index.css");
  if (existsSync(sheet)) {
    files.set("lib/tavrin.css", (await once("styles", () => bundleStyle(sheet, minify))).text);
  }
  if (existsSync(CUE.file)) {
    files.set("lib/cue.js", (await once("cue", () => bundleScript(CUE, script))).text);
  }
  return files;
}
