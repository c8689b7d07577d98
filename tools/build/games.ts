import { existsSync } from "node:fs";
import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import type { GameAbout } from "../../src/core/game/about";
import type { NAMES } from "../../src/core/language/names";
import { evaluate } from "./data";
import { escapeHtml, inlineStyle } from "./page";
import { SOURCE } from "./paths";
import { png } from "./pictures";
import {
  bundleScript,
  bundleStyle,
  CUE,
  type Published,
  publishedFactories,
  publishedValues,
  TAVRIN,
} from "./scripts";
import type { Build, Files } from "./site";

/**
 * The names of a game's scripts, without extension, in the order in which its page loads them. Each
 * is a separate file, because browsers keep the compiled code of cached files, and a game then
 * starts a fifth sooner.
 */
const ownScripts = ({ id, files = [], between = [] }: GameAbout): string[] => [
  ...files,
  ...(existsSync(join(SOURCE, "games", id, "engine.ts")) ? ["engine"] : []),
  ...between,
  "page",
];

/** The list of all games, for pages and the service worker. */
export async function catalogue({ catalogue }: Build): Promise<Files> {
  const games = catalogue.map((game) => {
    const { files: _, between: __, ...about } = game;
    const inFolder = (name: string) => `games/${about.id}/${name}`;
    return {
      ...about,
      path: inFolder("index.html"),
      icon: inFolder("icon.svg"),
      files: ownScripts(game).map((name) => inFolder(`${name}.js`)),
    };
  });
  return new Map([["games.json", JSON.stringify({ games })]]);
}

/** The games that launchers offer as shortcuts under the app's icon. */
export const launcherGames = ({ catalogue }: Build) => catalogue.slice(0, 10);

/** Builds the files of a game: its page with the style in it, its scripts and its icon. */
export async function gamePage(build: Build, about: GameAbout): Promise<Files> {
  const { minify, once } = build;
  const folder = join(SOURCE, "games", about.id);
  const base = `games/${about.id}`;
  const names = ownScripts(about);
  const own = names.map((name): Published => {
    const file = join(folder, `${name}.ts`);
    if (name === "page") return { file, names: [] };
    return name === "engine" ? publishedFactories(file) : publishedValues(file);
  });
  const extras = own.slice(0, about.files?.length ?? 0);

  const bundle = (script: Published, i: number) => {
    const isExtra = i < extras.length;
    const isPage = i === own.length - 1;
    const beside = isPage ? own.slice(0, i) : extras;
    const shared = isPage || isExtra ? [TAVRIN, CUE] : [];
    return once(JSON.stringify([script, beside]), () =>
      bundleScript(script, {
        minify,
        beside: [...shared, ...beside],
        takesCore: !isPage && !isExtra,
      }),
    );
  };
  const [scripts, style, icon, { collectionPersian }] = await Promise.all([
    Promise.all(own.map(bundle)),
    gameStyle(build, join(folder, "style.css")),
    gameIcon(about),
    appNames(build),
  ]);

  const files: Files = new Map();
  files.set(`${base}/icon.svg`, icon);
  if (launcherGames(build).includes(about)) files.set(`${base}/icon-192.png`, png(icon, 192));
  // a game that contains letters of a font also publishes the font's licence
  for (const name of (await readdir(folder)).filter((file) => file.endsWith("-OFL.txt"))) {
    files.set(`${base}/${name}`, await readFile(join(folder, name)));
  }
  scripts.forEach(({ text }, i) => {
    files.set(`${base}/${names[i]}.js`, text);
  });
  const needsCue = scripts[scripts.length - 1]?.needs.includes(CUE);
  const title = `${about.name.fa} — ${collectionPersian}`;
  files.set(
    `${base}/index.html`,
    gameDocument(title, style, [
      "../../version.js",
      "../../lib/tavrin.js",
      ...(needsCue ? ["../../lib/cue.js"] : []),
      ...names.map((name) => `${name}.js`),
    ]),
  );
  return files;
}

/** The page's markup. It shows nothing by itself: the scripts build everything. */
const gameDocument = (title: string, style: string, scripts: string[]) =>
  `<!doctype html>
<html lang="fa" dir="rtl">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover, user-scalable=no">
<meta name="theme-color" content="#FBF6EF">
<title>${escapeHtml(title)}</title>
<link rel="icon" href="icon.svg">
<link rel="stylesheet" href="../../lib/tavrin.css">
<script src="../../lib/early.js"></script>
${inlineStyle(style)}
</head>
<body>
${scripts.map((script) => `<script src="${script}"></script>`).join("\n")}
</body>
</html>
`;

async function gameStyle({ minify, once }: Build, file: string): Promise<string> {
  return existsSync(file) ? (await once(file, () => bundleStyle(file, minify))).text : "";
}

export async function gameIcon({ id }: GameAbout): Promise<string> {
  return (await readFile(join(SOURCE, "games", id, "icon.svg"), "utf8")).trim();
}

/** Returns the names of the app, from their current source. */
export async function appNames({ once }: Build): Promise<typeof NAMES> {
  const names = await once("names", () => evaluate(join(SOURCE, "core/language/names.ts")));
  return names.exports.NAMES as typeof NAMES;
}
