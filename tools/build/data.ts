import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { type BuildFailure, build, type Plugin } from "esbuild";
import { ROOT } from "./paths";

/** Text modules and award modules: their exports are data and nothing else. */
const DATA_MODULE = /[\\/](texts|awards)\.ts$/;
/** Tables that the build works out, so that no page does while it starts. */
const TABLES_MODULE = /[\\/]games[\\/][^\\/]+[\\/]tables\.ts$/;
const LAZY_RECORD = join(import.meta.dirname, "lazy-record.ts");

export interface Evaluated {
  exports: Record<string, unknown>;
  /** Every file that was read for it. */
  inputs: string[];
}

/** Runs a module of plain data in the build itself and gives its exports. */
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
 * Writes the entries of data modules as text that is parsed when it is first read. A page shows one
 * language of nine, so most of this data is never needed, and skipping text is far cheaper than
 * building its objects. Tables are needed whole, and are parsed at once. For the importing module
 * nothing changes.
 */
export function lazyData(inputs: Set<string>): Plugin {
  /** The module's exports, as the build has worked them out. */
  async function written(path: string, write: (value: unknown, where: string) => string) {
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
      scripts.onLoad({ filter: DATA_MODULE }, ({ path }) => written(path, expression));
      scripts.onLoad({ filter: TABLES_MODULE }, ({ path }) => written(path, parsed));
    },
  };
}

const parsed = (value: unknown, where: string): string =>
  `/* @__PURE__ */ JSON.parse(${JSON.stringify(json(value, where))})`;

function expression(value: unknown, where: string): string {
  if (typeof value !== "object" || value === null) return json(value, where);
  const entries = Object.entries(value).map(
    ([key, entry]) => `${JSON.stringify(key)}: ${JSON.stringify(json(entry, `${where}.${key}`))}`,
  );
  return `/* @__PURE__ */ lazyRecord(${Array.isArray(value) ? "[]" : "{}"}, {${entries.join(",")}})`;
}

function json(value: unknown, where: string): string {
  const text = JSON.stringify(value, (key, part) => {
    if (typeof part === "function" || part === undefined) {
      throw new Error(`${where}: "${key}" is no plain data. Such modules hold only literals.`);
    }
    return part;
  });
  return text;
}
