import { gzipSync } from "node:zlib";
import { measurePage } from "../../tools/bench/rows";

const SCRIPT = "lib/tavrin.js";

/** Every page pays this before its own script begins: reading the core's source and running it. */
measurePage("core: start, processor slowed 4 times", { limit: 25, runs: 20 }, async (page) => {
  await page.goto("empty.html");
  const browser = await page.context().newCDPSession(page);
  await browser.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  return page.evaluate(async (path) => {
    localStorage.getItem("tavrin.app.settings"); // the early script of every page opens the storage
    const source = await (await fetch(path)).text();
    const script = document.createElement("script");
    script.textContent = `${source}//${Math.random()}`; // else the browser reuses what it compiled
    const started = performance.now();
    document.head.append(script);
    return performance.now() - started;
  }, SCRIPT);
});

measurePage("core: size as sent", { unit: "kB", runs: 1 }, async (page) => {
  const response = await page.goto(SCRIPT);
  return gzipSync((await response?.body()) ?? "").length / 1000;
});
