import { existsSync, readFileSync } from "node:fs";
import { dirname, join, relative, resolve, sep } from "node:path";
import { type BuildOptions, build, type Plugin } from "esbuild";
import { lazyData } from "./data";
import { ROOT, SOURCE } from "./paths";

const CORE = join(SOURCE, "core");
/** Modules of the core that pages may bundle: constants, random numbers and card arithmetic. */
const PORTABLE = ["language/names.ts", "random.ts", "cards/code.ts"].map((file) =>
  join(CORE, file),
);

/** A separate script that pages load, and that publishes globals. */
export interface Published {
  file: string; // its source
  names: string[]; // the globals
}

export const TAVRIN: Published = { file: join(CORE, "tavrin.ts"), names: ["Tavrin"] };
export const CUE: Published = { file: join(SOURCE, "cue/cue.ts"), names: ["TavrinCue"] };

export interface Script {
  text: string;
  /** The sources that it was built from. */
  inputs: string[];
  /** The published scripts that its page must load, too. */
  needs: Published[];
}

const COMMON: BuildOptions = {
  charset: "utf8",
  bundle: true,
  write: false,
  metafile: true,
  logLevel: "silent",
  legalComments: "none",
  absWorkingDir: ROOT,
};

export interface ScriptOptions {
  minify: boolean;
  /** The other scripts on the page. Imports from them become their globals. */
  beside: Published[];
  /** Whether modules of the core may be bundled into the script. */
  takesCore: boolean;
}

/** Bundles a module and all its imports into one script, which publishes only `names`. */
export async function bundleScript(
  { file, names }: Published,
  { minify, beside, takesCore }: ScriptOptions,
): Promise<Script> {
  const inputs = new Set<string>();
  const needs = new Set<Published>();
  const publish = names.map((name) => `${name} = own_${name};`).join("\n");
  const imports = names.map((name) => `${name} as own_${name}`).join(", ");
  const result = await build({
    ...COMMON,
    target: "es2019", // what the oldest web views understand
    stdin: {
      contents: `import {${imports}} from ${JSON.stringify(`./${stem(file)}`)};\n${publish}`,
      resolveDir: dirname(file),
      sourcefile: "publish.js",
      loader: "js",
    },
    format: "iife",
    minify,
    banner: { js: `"use strict";${names.length ? `var ${names.join(", ")};` : ""}` },
    sourcemap: minify ? false : "inline",
    plugins: [besideScripts(file, beside, needs, takesCore), lazyData(inputs)],
  });
  for (const input of Object.keys(result.metafile?.inputs ?? {})) {
    if (existsSync(resolve(ROOT, input))) inputs.add(input); // skips generated code
  }
  return { text: outputText(result.outputFiles), inputs: [...inputs], needs: [...needs] };
}

export async function bundleStyle(file: string, minify: boolean): Promise<Script> {
  const result = await build({
    ...COMMON,
    target: ["chrome70", "safari12"],
    entryPoints: [file],
    minify,
    external: ["*.woff2", "*.svg", "*.png"],
  });
  const inputs = Object.keys(result.metafile?.inputs ?? {});
  return { text: withAreaRules(outputText(result.outputFiles)), inputs, needs: [] };
}

/**
 * Repeats each rule for the game area for browsers without container queries, as a rule for a
 * medium called `game`. There is no such medium: the core's `fitFallback` switches these rules on
 * and off.
 */
const withAreaRules = (css: string): string =>
  css.replace(
    /@container game ([^{]+)(\{(?:[^{}]|\{(?:[^{}]|\{[^{}]*\})*\})*\})/g,
    (rule, query: string, block: string) =>
      `${rule}@media ${query.split(" or ").map((way) => `game and ${way}`)}${block}`,
  );

const outputText = (files: { text: string }[] | undefined) => (files?.[0]?.text ?? "").trim();

const stem = (file: string) => (file.split(sep).pop() ?? "").replace(/\.ts$/, "");

/** The factories that an engine module exports; its script publishes them. */
export function publishedFactories(file: string): Published {
  const source = readFileSync(file, "utf8");
  const names = [...source.matchAll(/^export (?:const|function) (\w+Factory)\b/gm)].map(
    (m) => m[1],
  );
  if (!names.length) {
    throw new Error(`${relative(ROOT, file)} exports no factory: name it <Name>EngineFactory.`);
  }
  return { file, names: names as string[] };
}

/** The values that an extra script of a game exports; it publishes them all. */
export function publishedValues(file: string): Published {
  const source = readFileSync(file, "utf8");
  const names = [...source.matchAll(/^export (?:const|function) (\w+)/gm)].map((m) => m[1]);
  return { file, names: names as string[] };
}

/** Replaces imports from separate scripts by the globals that those publish. */
function besideScripts(
  entry: string,
  beside: Published[],
  needs: Set<Published>,
  takesCore: boolean,
): Plugin {
  return {
    name: "beside-scripts",
    setup(scripts) {
      scripts.onResolve({ filter: /^\./ }, ({ path, resolveDir, importer, kind }) => {
        if (kind !== "import-statement") return null;
        const file = `${resolve(resolveDir, path)}.ts`;
        if (file === entry) return null;
        const script = beside.find((published) => published.file === file);
        if (script) {
          needs.add(script);
          return { path: file, namespace: "global" };
        }
        if (file === TAVRIN.file) {
          const text = `${relative(ROOT, importer)} imports Tavrin, but must run without a page. Pass in what it needs.`;
          return { errors: [{ text }] };
        }
        if (
          !takesCore &&
          !PORTABLE.includes(file) &&
          file.startsWith(CORE + sep) &&
          existsSync(file)
        ) {
          const what = relative(ROOT, file);
          const who = relative(ROOT, importer);
          const text = `${who} imports a value from ${what}. Pages use the core through Tavrin. For types, use "import type".`;
          return { errors: [{ text }] };
        }
        return null;
      });
      scripts.onLoad({ filter: /.*/, namespace: "global" }, ({ path }) => {
        const names = beside.find((published) => published.file === path)?.names ?? [];
        // undefined if the script hasn't loaded, for pages that can do without it
        const lines = names.map(
          (name) => `const its_${name} = typeof ${name} === "undefined" ? undefined : ${name};`,
        );
        const contents = `${lines.join("")}export {${names.map((name) => `its_${name} as ${name}`)}};`;
        return { contents, loader: "js" };
      });
    },
  };
}
