import { existsSync } from "node:fs";
import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";
import type { GameAbout } from "../../src/core/game/about";
import type { NAMES } from "../../src/core/language/names";
import { evaluate } from "./data";
import { escapeHtml, inlineScript, inlineStyle } from "./page";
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

/** What every page and the service worker read to know the games. */
export async function catalogue({ catalogue }: Build): Promise<Files> {
  const games = catalogue.map(({ files = [], inlined: _, ...about }) => ({
    ...about,
    path: `games/${about.id}/index.html`,
    icon: `games/${about.id}/icon.svg`,
    files: files.map((name) => `games/${about.id}/${name}.js`),
  }));
  return new Map([["games.json", JSON.stringify({ games })]]);
}

/** The games that a launcher offers under the app's icon. */
export const launcherGames = ({ catalogue }: Build) => catalogue.slice(0, 10);

/** A game: one page that holds its engine, its page script and its style; an icon; extra scripts. */
export async function gamePage(build: Build, about: GameAbout): Promise<Files> {
  const { minify, once } = build;
  const folder = join(SOURCE, "games", about.id);
  const base = `games/${about.id}`;
  const engineFile = join(folder, "engine.ts");
  const engine = existsSync(engineFile) ? publishedFactories(engineFile) : null;
  const byStem = (name: string) => publishedValues(join(folder, `${name}.ts`));
  const extras = (about.files ?? []).map(byStem);
  const inlined = (about.inlined ?? []).map(byStem);

  const bundle = (script: Published, beside: Published[], takesCore = false) =>
    once(JSON.stringify([script, beside]), () =>
      bundleScript(script, { minify, beside, takesCore }),
    );
  const [engineScript, between, page, style, icon, collection, ...extraScripts] = await Promise.all(
    [
      engine && bundle(engine, extras, true),
      Promise.all(inlined.map((own) => bundle(own, extras, true))),
      bundle({ file: join(folder, "page.ts"), names: [] }, [
        TAVRIN,
        CUE,
        ...extras,
        ...inlined,
        ...(engine ? [engine] : []),
      ]),
      gameStyle(build, join(folder, "style.css")),
      gameIcon(about),
      collectionName(once),
      ...extras.map((extra) => bundle(extra, [TAVRIN, CUE, ...extras])),
    ],
  );

  const files: Files = new Map();
  files.set(`${base}/icon.svg`, icon);
  if (launcherGames(build).includes(about)) files.set(`${base}/icon-192.png`, png(icon, 192));
  // a game that brings letters of a font along publishes their licence
  for (const name of (await readdir(folder)).filter((file) => file.endsWith("-OFL.txt"))) {
    files.set(`${base}/${name}`, await readFile(join(folder, name)));
  }
  const scripts = ["../../version.js", "../../lib/tavrin.js"];
  if (page.needs.includes(CUE)) scripts.push("../../lib/cue.js");
  extraScripts.forEach((script, i) => {
    const name = `${about.files?.[i]}.js`;
    files.set(`${base}/${name}`, script.text);
    scripts.push(name);
  });
  const title = `${about.name.fa} — ${collection}`;
  const own = [engineScript, ...between, page].flatMap((part) => (part ? [part.text] : []));
  files.set(`${base}/index.html`, gameDocument(title, style, scripts, own));
  return files;
}

/** The page's markup. It shows nothing by itself: the scripts build everything. */
const gameDocument = (title: string, style: string, scripts: string[], own: string[]) =>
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
${own.map(inlineScript).join("\n")}
</body>
</html>
`;

async function gameStyle({ minify, once }: Build, file: string): Promise<string> {
  return existsSync(file) ? (await once(file, () => bundleStyle(file, minify))).text : "";
}

export async function gameIcon({ id }: GameAbout): Promise<string> {
  return (await readFile(join(SOURCE, "games", id, "icon.svg"), "utf8")).trim();
}

/** The collection's name in a title, until the page has started and sets its own. */
async function collectionName(once: Build["once"]): Promise<string> {
  const names = await once("names", () => evaluate(join(SOURCE, "core/language/names.ts")));
  return (names.exports.NAMES as typeof NAMES).collectionPersian;
}
