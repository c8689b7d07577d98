import type { BuildFailure } from "esbuild";

/** What went wrong in a build, as a developer wants to read it. */
export function faultText(error: unknown): string {
  const failure = error as Partial<BuildFailure>;
  if (!failure.errors) return error instanceof Error ? error.message : String(error);
  return failure.errors
    .map(({ text, location }) => {
      const place = location ? `${location.file}:${location.line}: ` : "";
      const wrong = text.match(/^No matching export in "global:(.+)" for import "(.+)"$/);
      if (!wrong) return place + text;
      return `${place}"${wrong[2]}" is not published by ${wrong[1]}. That script stands on the page by itself: take only what it publishes, and move what both need to a module of its own.`;
    })
    .join("\n");
}
