import assert from "node:assert/strict";
import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import type { AxeResults, RunOptions } from "axe-core";
import type { Page } from "playwright-core";

declare const axe: { run(root: Document, options: RunOptions): Promise<AxeResults> };

const AXE = await readFile(createRequire(import.meta.url).resolve("axe-core/axe.min.js"), "utf8");
const RULES: RunOptions = {
  runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa", "wcag22aa"],
  rules: {
    "meta-viewport": { enabled: false }, // boards have their own zoom where it helps
    "label-content-name-mismatch": { enabled: false }, // a card's name is shorter than its text
  },
  resultTypes: ["violations"],
};

/**
 * Fails if the page, in its present state, is hard to use with a screen reader or weak eyes, in
 * either theme.
 */
export async function readable(page: Page): Promise<void> {
  if (!(await page.evaluate(() => "axe" in window))) await page.evaluate(AXE);
  for (const theme of ["light", "dark"]) {
    await page.evaluate((name) => {
      document.documentElement.dataset.theme = name;
    }, theme);
    assert.deepEqual(await barriers(page), [], theme);
  }
}

/** The page's violations of accessibility levels A and AA, each with its element. */
const barriers = (page: Page): Promise<string[]> =>
  page.evaluate(async (rules) => {
    const probe = document.body.appendChild(document.createElement("i"));
    const rgb = (token: string) => {
      probe.style.color = `var(${token})`;
      return getComputedStyle(probe).color;
    };
    const hex = (token: string) =>
      `#${(rgb(token).match(/\d+/g) ?? []).map((n) => Number(n).toString(16).padStart(2, "0")).join("")}`;
    // fills may have any colour, but text in the theme's own colours has to be readable; in high
    // contrast, everything has to be
    const isStrict = document.documentElement.dataset.colors === "contrast";
    const inks = ["--c-text", "--c-text-dim", "--game-text", "--c-accent-text"].map(hex);
    const papers = ["--c-bg", "--c-surface", "--c-surface-2"].map(hex);
    probe.remove();

    const isInTightHand = (part: string) =>
      document.querySelector(part)?.closest(".tv-hand--tight");
    const { violations } = await axe.run(document, rules);
    return violations.flatMap(({ id, nodes }) =>
      nodes
        // seventeen cards in one row of a phone can't show 24 px each; cards/hand-fit.ts sets the
        // minimum
        .filter(({ target }) => id !== "target-size" || !isInTightHand(String(target)))
        .filter(({ any }) => {
          const colors = id === "color-contrast" && any[0]?.data;
          return (
            isStrict ||
            !colors ||
            (inks.includes(colors.fgColor) && papers.includes(colors.bgColor))
          );
        })
        .map(({ target }) => `${id}: ${target}`),
    );
  }, RULES);
