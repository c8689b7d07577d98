import assert from "node:assert/strict";
import { spawn } from "node:child_process";
import { join } from "node:path";
import { describe, test } from "node:test";
import { makeSite } from "../tools/build/site";

const ROOT = join(import.meta.dirname, "..");

describe("sources", { concurrency: true }, () => {
  test("types fit", () => passes("typescript/bin/tsc", "--noEmit"));
  test("pages use nothing that old web views lack", () =>
    passes("typescript/bin/tsc", "--noEmit", "-p", "src"));
  test("style is the formatter's", () =>
    passes("@biomejs/biome/bin/biome", "check", "--reporter=summary"));
  test("the site builds", async () => {
    const files = await makeSite({ minify: true }).all();
    assert(files.has("index.html"));
  });
});

/** Runs a package's program; what it prints is the message of a failure. */
function passes(program: string, ...args: string[]): Promise<void> {
  return new Promise((resolve, reject) => {
    const path = join(ROOT, "node_modules", program);
    const child = spawn(process.execPath, [path, ...args], { cwd: ROOT });
    let output = "";
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding("utf8").on("data", (part: string) => {
        output += part;
      });
    }
    child.on("close", (code) => (code ? reject(new Error(output)) : resolve()));
  });
}
