import { gzipSync } from "node:zlib";
import type { BareTab } from "../../tools/bench/bare-tab";
import { measureBare, measurePage } from "../../tools/bench/rows";

const SCRIPT = "lib/tavrin.js";

// every page runs the core before its own script; usually the browser has its compiled code cached
measureBare("core: start", { limit: 25, runs: 20 }, (tab) => secondStart(tab, ""));
measureBare("core: start, source not cached", { runs: 20 }, (tab) =>
  secondStart(tab, `// ${Math.random()}`),
);

measurePage("core: size as sent", { unit: "kB", runs: 1 }, async (page) => {
  const response = await page.goto(SCRIPT);
  return gzipSync((await response?.body()) ?? "").length / 1000;
});

/**
 * Returns how many milliseconds the core's script takes with the processor slowed down 4 times. It
 * is measured on the tab's second page, because the first includes one-time work of the browser. A
 * new `ending` changes the source, so that nothing is cached for it.
 */
async function secondStart(tab: BareTab, ending: string): Promise<number> {
  await tab.slowDown(4);
  await tab.goto("empty.html");
  await tab.evaluate(start, { path: SCRIPT, ending: "" });
  await tab.goto("empty.html");
  return tab.evaluate(start, { path: SCRIPT, ending });
}

/** Runs on the page. */
async function start({ path, ending }: { path: string; ending: string }): Promise<number> {
  localStorage.getItem("tavrin.app.settings"); // on real pages, an earlier script opens the storage
  const script = document.createElement("script");
  script.textContent = (await (await fetch(path)).text()) + ending;
  const started = performance.now();
  document.head.append(script);
  return performance.now() - started;
}
