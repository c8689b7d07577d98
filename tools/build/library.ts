/*
 * Bundles the core, the shared style sheet and the cue script, each under its own key of the
 * build's `once`, and maps the texts to their paths under lib.
 */
import { join } from "node:path";
import { SOURCE } from "./paths";
import { bundleScript, bundleStyle, CUE, TAVRIN } from "./scripts";
import type { Build, Files } from "./site";

/** Builds the scripts and the style sheet that pages share. */
export async function library({ once, minify }: Build): Promise<Files> {
  // With `takesCore` false, the core's script could not bundle most of its own modules.
  const script = { minify, beside: [], takesCore: true };
  const core = await once("core", () => bundleScript(TAVRIN, script));
  const styles = await once("styles", () => bundleStyle(join(SOURCE, "styles/index.css"), minify));
  const cue = await once("cue", () => bundleScript(CUE, script));
  return new Map([
    ["lib/tavrin.js", core.text],
    ["lib/tavrin.css", styles.text],
    ["lib/cue.js", cue.text],
  ]);
}
