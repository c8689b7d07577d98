import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { type BuildFailure, build, type Plugin } from "esbuild";
import { ROOT } from "./paths";

/** Modules of texts and awards. They only export data. */
const DATA_MODULE = /[\\/](texts|awards)\.ts$/;
/** Modules of tables. The build calculates them, so that pages don't have to when they start. */
const TABLES_MODULE = /[\\/]games[\\/][^\\/]+[\\/]tables\.ts$/;
const LAZY_RECORD = join(import.meta.dirname, "lazy-record.ts");

export interface Evaluated {
  exports: Record<string, unknown>;
  /** All files that were read for this. */
  inputs: string[];
}

/** Runs a module that needs no page during the build, and returns its exports. */
export async function evaluate(file: string): Promise<Evaluated> {
  const result = await build({
    entryPoints: [file],
    bundle: true,
    format: "esm",
    platform: "node",
    target: "node20",
    write: false,
    metafile: true,
    logLevel: "silent",
    absWorkingDir: ROOT,
  });
  const code = encodeURIComponent(result.outputFiles[0]?.text ?? "");
  try {
    const exports = await import(`data:text/javascript,${code}`);
    return { exports: { ...exports }, inputs: Object.keys(result.metafile.inputs) };
  } catch (error) {
    throw new Error(`${file}: ${error}`);
  }
}

/**
 * Writes the entries of data modules as JSON texts, each of which is parsed when it is first read.
 * A page shows one of nine languages, so most of this data is never needed, and skipping a text is
 * much faster than creating its objects. Tables are needed completely, so they are parsed at once.
 * Modules that import the data don't notice the difference.
 */
export function lazyData(inputs: Set<string>): Plugin {
  /** Writes a module that has the same exports, with the values that the build has calculated. */
  async function writeModule(path: string, write: (value: unknown, where: string) => string) {
    if (!/\bexport\s+const\b/.test(await readFile(path, "utf8"))) return null; // only types
    const data = await evaluate(path).catch((fault: Partial<BuildFailure>) => fault);
    if (!("exports" in data)) {
      if (data.errors) return { errors: data.errors };
      throw data;
    }
    for (const input of data.inputs) inputs.add(input);
    const lines = Object.entries(data.exports).map(
      ([name, value]) => `export const ${name} = ${write(value, `${path}: ${name}`)};`,
    );
    const contents = `import { lazyRecord } from ${JSON.stringify(LAZY_RECORD)};\n${lines.join("\n")}`;
    return { contents, loader: "js" as const, resolveDir: import.meta.dirname };
  }

  return {
    name: "lazy-data",
    setup(scripts) {
      scripts.onLoad({ filter: DATA_MODULE }, ({ path }) => writeModule(path, lazyExpression));
      scripts.onLoad({ filter: TABLES_MODULE }, ({ path }) => writeModule(path, parsedExpression));
    },
  };
}

const parsedExpression = (value: unknown, where: string): string =>
  `/* @__PURE__ */ JSON.parse(${JSON.stringify(json(value, where))})`;

function lazyExpression(value: unknown, where: string): string {
  if (typeof value !== "object" || value === null) return json(value, where);
  const entries = Object.entries(value).map(
    ([key, entry]) => `${JSON.stringify(key)}: ${JSON.stringify(json(entry, `${where}.${key}`))}`,
  );
  return `/* @__PURE__ */ lazyRecord(${Array.isArray(value) ? "[]" : "{}"}, {${entries.join(",")}})`;
}

function json(value: unknown, where: string): string {
  const text = JSON.stringify(value, (key, part) => {
    if (typeof part === "function" || part === undefined) {
      throw new Error(
        `${where}: "${key}" is not plain data. Such modules can only export what JSON can hold.`,
      );
    }
    return part;
  });
  return text;
}
