import { gzipSync } from "node:zlib";
import type { BareTab } from "../../tools/bench/bare-tab";
import { measureBare, measurePage } from "../../tools/bench/rows";

const SCRIPT = "lib/tavrin.js";

// every page runs the core before its own script begins; on most the browser still knows its source
measureBare("core: start", { limit: 25, runs: 20 }, (tab) => secondStart(tab, ""));
measureBare("core: start, its source read anew", { runs: 20 }, (tab) =>
  secondStart(tab, `// ${Math.random()}`),
);

measurePage("core: size as sent", { unit: "kB", runs: 1 }, async (page) => {
  const response = await page.goto(SCRIPT);
  return gzipSync((await response?.body()) ?? "").length / 1000;
});

/**
 * The milliseconds that the core's script takes on a processor slowed 4 times, on the second page of
 * a tab: the first one pays for what the browser itself does once. `ending` makes the source new.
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
  localStorage.getItem("tavrin.app.settings"); // the early script of every page opens the storage
  const script = document.createElement("script");
  script.textContent = (await (await fetch(path)).text()) + ending;
  const started = performance.now();
  document.head.append(script);
  return performance.now() - started;
}
