import { readdirSync } from "node:fs";
import { join } from "node:path";
import { buildPage } from "./page";
import { SOURCE } from "./paths";
import { bundleScript } from "./scripts";
import type { Build, Files } from "./site";

/** The home page, and in a development build the pages for developers and designers. */
export async function homePage(build: Build): Promise<Files> {
  const files: Files = new Map();
  files.set("index.html", await buildPage(build, join(SOURCE, "home/index.html")));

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
