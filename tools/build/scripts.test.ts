/*
 * Tests the bundler by building small sources in a temporary folder and checking the resulting
 * text or running it. The helper `page` writes an engine, texts and the given page code, then
 * bundles the page with Tavrin and the engine beside it. The tests share the folder, which is
 * removed after the last one.
 */
import assert from "node:assert/strict";
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, relative } from "node:path";
import { after, test } from "node:test";
import { faultText } from "./fault";
import { inlineScript } from "./page";
import { SOURCE } from "./paths";
import { bundleScript, bundleStyle, publishedFactories, TAVRIN } from "./scripts";

const folder = mkdtempSync(join(tmpdir(), "scripts-"));
after(() => rmSync(folder, { recursive: true }));
/**
 * The bundler's import check looks only at paths that start with a dot, so the core is addressed
 * relative to the temporary folder.
 */
const core = relative(folder, join(SOURCE, "core"));

/** Bundles `code` as the page script of a game with an engine and texts. */
async function page(code: string): Promise<string> {
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  write(
    "engine.ts",
    "export const SIZE = 3;\nexport function LampEngineFactory() { return SIZE; }",
  );
  write("texts.ts", `export const texts = { fa: { a: "</script><!--" }, en: { a: "A", b: [1] } };`);
  write("page.ts", code);
  // Reads the engine's source, so that file must be written first. Only `LampEngineFactory` is
  // published: `SIZE` does not end in "Factory".
  const engine = publishedFactories(join(folder, "engine.ts"));
  const script = { file: join(folder, "page.ts"), names: [] };
  const beside = [TAVRIN, engine];
  return (await bundleScript(script, { minify: true, beside, takesCore: false })).text;
}

test("a page uses the globals of the other scripts, and gets its texts unchanged", async () => {
  const code = await page(`
    import { Tavrin } from "${core}/tavrin";
    import { LampEngineFactory } from "./engine";
    import { texts } from "./texts";
    import type { Lang } from "${core}/language/locale";
    const { en, ...others } = texts;
    Tavrin.say(LampEngineFactory(), texts.fa === texts.fa, Object.keys(texts), en, others);
  `);
  const html = inlineScript(code);
  // The one match is the closing tag that `inlineScript` adds, so both sequences in the Persian
  // text must have been escaped.
  assert.equal(html.match(/<\/script|<!--/g)?.length, 1, "a text ends its script");
  const said: unknown[] = [];
  const Tavrin = { say: (...values: unknown[]) => said.push(...values) };
  // Cuts off the 8 characters of the opening tag and the 9 of the closing one. The parameters take
  // the place of the globals, and "engine" instead of 3 shows that the real factory was not
  // bundled.
  new Function("Tavrin", "LampEngineFactory", html.slice(8, -9))(Tavrin, () => "engine");
  const en = { a: "A", b: [1] };
  assert.deepEqual(said, ["engine", true, ["fa", "en"], en, { fa: { a: "</script><!--" } }]);
});

test("a page that imports anything else from them does not build", async () => {
  const cases = [
    [`import { SIZE } from "./engine"; alert(SIZE)`, /"SIZE" is not published by .*engine\.ts/],
    [`import { dateKey } from "${core}/days"; alert(dateKey())`, /through Tavrin/],
  ] as const;
  for (const [code, message] of cases) {
    // A page that builds gives "it built", which matches neither pattern, so the test fails then
    // too.
    const fault = await page(code).then(() => "it built", faultText);
    assert.match(fault, message);
  }
});

test("a built script runs in strict mode, as its modules do in the tests", async () => {
  const code = await page("Math.PI = 3;");
  // Outside strict mode the assignment to a read-only property would be ignored silently, and
  // nothing would be thrown.
  assert.throws(new Function(code) as () => void, TypeError);
});

test("a style repeats its rules for the game area, for browsers without container queries", async () => {
  const file = join(folder, "style.css");
  const inner = ".a{gap:0}@media screen{.b{gap:0}}";
  const query = "(max-aspect-ratio: 5 / 4) or (min-width: 600px)";
  writeFileSync(file, `@media print{@container game ${query}{${inner}}}.c{gap:0}`);
  // The query is split at " or ", and each half gets its own "game and". The twin follows directly
  // after its rule, so it stays inside the print block.
  const twin = "@media game and (max-aspect-ratio: 5 / 4),game and (min-width: 600px)";
  const { text } = await bundleStyle(file, true);
  assert.equal(text, `@media print{@container game ${query}{${inner}}${twin}{${inner}}}.c{gap:0}`);
});
