import { readdirSync } from "node:fs";
import { join } from "node:path";
import { appNames } from "./games";
import { buildPage, escapeHtml } from "./page";
import { SOURCE } from "./paths";
import { bundleScript, TAVRIN } from "./scripts";
import type { Build, Files } from "./site";

/**
 * Asks the browser to compile a script whole while it reads it, not each function at its first call.
 * The home's script has the time, while the core loads and runs; for the core every page would wait.
 */
const COMPILE_AHEAD = "//# allFunctionsCalledOnLoad\n";

/** The home page, and in a development build the pages for developers and designers. */
export async function homePage(build: Build): Promise<Files> {
  const files: Files = new Map();
  const page = await buildPage(build, join(SOURCE, "home/index.html"));
  const { appPersian } = await appNames(build);
  files.set(
    "index.html",
    page.replace("{{title}}", () => escapeHtml(appPersian)),
  );
  // a file of its own: it is twice the size of a game's, and the browser reads a file on the side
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
