/*
 * Collects the version script, two bundled scripts, the manifest, the icons and the privacy pages
 * into one map from output path to content. Version, manifest and policies come from modules that
 * are evaluated during the build, so their results are written out as finished text. Bundling,
 * evaluating and drawing go through the build's `once`, each under a key made from its source's
 * path.
 */
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import type { manifest } from "../../src/offline/manifest";
import type { POLICIES } from "../../src/offline/privacy/policies";
import type { RELEASE } from "../../src/offline/release";
import { evaluate } from "./data";
import { launcherGames } from "./games";
import { buildPage, escapeHtml } from "./page";
import { SOURCE } from "./paths";
import { png, roundedIcon } from "./pictures";
import { bundleScript } from "./scripts";
import type { Build, Files } from "./site";

const FOLDER = join(SOURCE, "offline");

/** Builds the files that make the site an app, which also works offline. */
export async function offline(build: Build): Promise<Files> {
  const { minify, once } = build;
  const script = async (name: string) => {
    const source = { file: join(FOLDER, `${name}.ts`), names: [] };
    // Nothing is beside these scripts, so core modules they import are bundled in, and an import
    // of Tavrin itself fails the build.
    const options = { minify, beside: [], takesCore: true };
    return (await once(source.file, () => bundleScript(source, options))).text;
  };
  return new Map<string, string | Uint8Array>([
    ["version.js", await versionStamp(build)],
    ["lib/early.js", await script("early")],
    ["sw.js", await script("sw")],
    ["manifest.json", await appManifest(build)],
    ...(await appIcons(build)),
    ...(await privacyPages(build)),
  ]);
}

/** Returns the exports of a module in `src/offline`, from its current source. */
async function load<T>({ once }: Build, name: string): Promise<T> {
  const file = join(FOLDER, `${name}.ts`);
  // The suffix keeps this key apart from the plain path, under which `script` stores a bundle. The
  // type is only asserted, so the caller must name the module's real exports.
  return (await once(`${file}: values`, () => evaluate(file))).exports as T;
}

/** The script with the version's globals, for all pages and the service worker. */
async function versionStamp(build: Build): Promise<string> {
  const { RELEASE: release } = await load<{ RELEASE: typeof RELEASE }>(build, "release");
  // The deployment's values come last, so they win over a release value of the same name.
  const stamp = {
    APP_VERSION: release.version,
    APP_VERSION_CODE: release.code,
    APP_RELEASED: release.released,
    ...build.deployment,
  };
  // A top-level `var` becomes a global in pages and in a worker alike. A version "1.2" gives `var
  // APP_VERSION = "1.2";`.
  const lines = Object.entries(stamp).map(
    ([name, value]) => `var ${name} = ${JSON.stringify(value)};`,
  );
  return `${lines.join("\n")}\n`;
}

async function appManifest(build: Build): Promise<string> {
  const made = await load<{ manifest: typeof manifest }>(build, "manifest");
  return JSON.stringify(made.manifest(launcherGames(build)));
}

async function appIcons({ once }: Build): Promise<Files> {
  const file = join(FOLDER, "icon.svg");
  const { icons } = await once(file, async () => {
    const drawing = await readFile(file, "utf8");
    const rounded = roundedIcon(drawing);
    const icons: Files = new Map<string, string | Uint8Array>([
      ["favicon.svg", rounded],
      ["icon-192.png", png(rounded, 192)],
      ["icon-512.png", png(rounded, 512)],
      ["icon-maskable-512.png", png(drawing, 512)],
    ]);
    // Names the drawing as the source of the result, in the way a bundled script lists its inputs.
    return { icons, inputs: [file] };
  });
  return icons;
}

async function privacyPages(build: Build): Promise<Files> {
  const page = await buildPage(build, join(FOLDER, "privacy/page.html"), {
    beside: [],
    takesCore: true,
  });
  const policies = await load<{ POLICIES: typeof POLICIES }>(build, "privacy/policies");
  const files: Files = new Map();
  for (const [name, policy] of Object.entries(policies.POLICIES)) {
    // The keys are the names of the marks in the page. The summary is plain text and gets escaped,
    // while the policies' bodies go in as HTML.
    const texts: Record<string, string> = {
      title: `${policy.persianTitle} — ${policy.englishTitle}`,
      summary: escapeHtml(policy.summary),
      persian: `<h1>${policy.persianTitle}</h1>${policy.persian}`,
      english: `<h1>${policy.englishTitle}</h1>${policy.english}`,
    };
    files.set(
      `${name}.html`,
      page.replace(/{{(\w+)}}/g, (mark, key: string) => texts[key] ?? mark),
    );
  }
  return files;
}
