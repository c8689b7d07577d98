import { existsSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { bundleScript, bundleStyle, CUE, type ScriptOptions, TAVRIN } from "./scripts";
import type { Build } from "./site";

/**
 * Builds a page from its HTML source. Puts in the scripts and styles whose source is in the same
 * folder, such as `<script src="name.ts">` and `<link rel="stylesheet" href="name.css">`.
 * Everything else stays.
 */
export async function buildPage(
  { minify, once }: Build,
  file: string,
  scripts: Omit<ScriptOptions, "minify"> = { beside: [TAVRIN, CUE], takesCore: false },
): Promise<string> {
  let html = (await readFile(file, "utf8")).replace(/\n\s+/g, "\n");
  for (const [tag, name] of html.matchAll(/<script src="([^"]+\.ts)"><\/script>/g)) {
    const source = { file: join(dirname(file), name ?? ""), names: [] };
    const script = await once(source.file, () => bundleScript(source, { minify, ...scripts }));
    html = html.replace(tag, () => inlineScript(script.text));
  }
  for (const [tag, name] of html.matchAll(/<link rel="stylesheet" href="([^"]+\.css)" ?\/?>/g)) {
    const source = join(dirname(file), name ?? "");
    if (!existsSync(source)) continue;
    const style = await once(source, () => bundleStyle(source, minify));
    html = html.replace(tag, () => inlineStyle(style.text));
  }
  return html;
}

/** Escapes what would end the script or start a comment. Both can only occur in its strings. */
export const inlineScript = (code: string) =>
  `<script>${code.replace(/<\/(?=script)/gi, "<\\/").replace(/<!--/g, "\\x3c!--")}</script>`;

export const inlineStyle = (css: string) =>
  `<style>${css.replace(/<\/(?=style)/gi, "<\\/")}</style>`;

export const escapeHtml = (text: string) =>
  text.replace(/&/g, "&amp;").replace(/</g, "&lt;").replace(/"/g, "&quot;");
