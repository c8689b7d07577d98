/*
 * Runs a full minified build and expects `index.html` among its files.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { makeSite } from "../tools/build/site";

test("the site builds", async () => {
  const files = await makeSite({ minify: true }).all();
  assert(files.has("index.html"));
});
