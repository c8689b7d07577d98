/*
 * Runs the type and format check in a separate Node process, whose output becomes the failure
 * message, and builds the minified site, expecting an index page among its files.
 */
import assert from "node:assert/strict";
import { describe, test } from "node:test";
import { makeSite } from "../tools/build/site";
import { runNode } from "../tools/run-node";

describe("sources", { concurrency: true }, () => {
  test("types are right, even for old web views, and the code is formatted", async () => {
    const { passed, output } = await runNode(["--import", "tsx", "tools/check.ts"]);
    assert(passed, output);
  });
  test("the site builds", async () => {
    const files = await makeSite({ minify: true }).all();
    assert(files.has("index.html"));
  });
});
