/*
 * Checks the order in which texts are looked up, how values are inserted and how the store edition
 * picks its keys.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { AppStore } from "../player/state";
import type { ByLang, Lang } from "./locale";
import { makeText } from "./text";

const core = {
  fa: { hello: "سلام", onlyFa: "تنها", appName: "نام" },
  en: { hello: "Hello", bye: "Bye {name}", appName: "Name", appNamePlus: "Name Plus" },
  de: { hello: "Hallo" },
} as unknown as ByLang<Record<string, string>>;

const speaking = (lang: Lang, plus = false) =>
  makeText({}, { state: { settings: { lang } } } as AppStore, core, plus);

test("a text is taken from the page, else the core; in the chosen language, else English or Persian", () => {
  const { t, strings } = speaking("de");
  strings({ en: { hello: "Page hello", bye: "Page bye" }, fa: { pageFa: "صفحه" } });
  // The language counts before the table: the core's "Hallo" beats the page's English text.
  // Inherited names such as `__proto__` must not be found.
  const found = ["hello", "bye", "onlyFa", "pageFa", "missing", "__proto__"].map((key) => t(key));
  assert.deepEqual(found, ["Hallo", "Page bye", "تنها", "صفحه", "missing", "__proto__"]);
});

test("values are inserted into a text literally", () => {
  // `$&` has a special meaning in a string replacement, and the inserted `{name}` must not be
  // replaced again.
  assert.equal(speaking("en").t("bye", { name: "$& {name}" }), "Bye $& {name}");
});

test("the store edition has its own brand texts", () => {
  assert.equal(speaking("en", true).t("appName"), "Name Plus");
  // This variant has no text here, so its key comes back.
  assert.equal(speaking("en", true).t("welcomeTitle"), "welcomeTitlePlus");
});
