import { readdirSync } from "node:fs";
import { join } from "node:path";
import { appNames } from "./games";
import { buildPage, escapeHtml } from "./page";
import { SOURCE } from "./paths";
import { bundleScript, TAVRIN } from "./scripts";
import type { Build, Files } from "./site";

/**
 * Asks the browser to compile all functions of a script while loading it, not each at its first
 * call. The home page's script has time for that while the core loads and runs. The core itself has
 * no such time: every page waits for it.
 */
const COMPILE_AHEAD = "//# allFunctionsCalledOnLoad\n";

/** Builds the home page, and in a development build also the pages for developers and designers. */
export async function homePage(build: Build): Promise<Files> {
  const files: Files = new Map();
  const page = await buildPage(build, join(SOURCE, "home/index.html"));
  const { appPersian } = await appNames(build);
  files.set(
    "index.html",
    page.replace("{{title}}", () => escapeHtml(appPersian)),
  );
  // a separate file, which browsers parse in the background: it is larger than most games' scripts
  const script = { file: join(SOURCE, "home/page.ts"), names: [] };
  const options = { minify: build.minify, beside: [TAVRIN], takesCore: false };
  const { text } = await build.once(script.file, () => bundleScript(script, options));
  files.set("home.js", build.minify ? COMPILE_AHEAD + text : text);

  const folder = join(SOURCE, "dev");
  if (build.dev) {
    for (const name of readdirSync(folder).filter((file) => file.endsWith(".html"))) {
      files.set(`dev/${name}`, await buildPage(build, join(folder, name)));
    }
    const phone = { file: join(folder, "phone.ts"), names: [] };
    const alone = { minify: false, beside: [], takesCore: false };
    files.set(
      "dev/phone.js",
      (await build.once(phone.file, () => bundleScript(phone, alone))).text,
    );
  }
  return files;
}
