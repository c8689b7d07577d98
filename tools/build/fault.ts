/*
 * Turns what a failed build throws into text for the console: a missing file, esbuild's errors
 * with one line each, or else the plain message.
 */
import { relative } from "node:path";
import type { BuildFailure } from "esbuild";
import { ROOT } from "./paths";

/** Describes an error of the build for developers, with its place in the sources. */
export function faultText(error: unknown): string {
  const failure = error as Partial<BuildFailure & NodeJS.ErrnoException>;
  if (failure.code === "ENOENT" && failure.path) {
    return `${relative(ROOT, failure.path)} is missing.`;
  }
  if (!failure.errors) return error instanceof Error ? error.message : String(error);
  return failure.errors
    .map(({ text, location }) => {
      const place = location ? `${location.file}:${location.line}: ` : "";
      // For `No matching export in "global:/a/b.ts" for import "c"`, `wrong[1]` is `/a/b.ts` and
      // `wrong[2]` is `c`. Any other text is passed on as it is.
      const wrong = text.match(/^No matching export in "global:(.+)" for import "(.+)"$/);
      if (!wrong) return place + text;
      return `${place}"${wrong[2]}" is not published by ${relative(ROOT, wrong[1] ?? "")}. Pages load that script separately: import only what it publishes, and move what both scripts need to another module.`;
    })
    .join("\n");
}
