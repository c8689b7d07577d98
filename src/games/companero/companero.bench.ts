import type { Page } from "playwright-core";
import { measurePage } from "../../../tools/bench/rows";

const PHONE = { width: 390, height: 844, motion: true };
const owned = ["corona", "perlas", "gala", "botas", "medianoche", "manchitas"];
const dressed = {
  ...PHONE,
  stored: {
    "companero.inventario": {
      version: 1,
      permanentes: owned,
      consumibles: {},
      equipado: {
        animal: "fox",
        diseno: "medianoche",
        prendas: { cabeza: "corona", cuello: "perlas", cuerpo: "gala", pies: "botas" },
      },
      movimientos: [],
    },
  },
};

/**
 * Measures a click on a card, including the layout that follows. The first touch of a visit also opens
 * the device's audio, so an extra touch comes first.
 */
async function click(page: Page, card: string): Promise<number> {
  await page.goto("games/companero/index.html");
  await page.locator('[data-prenda-item="sandalias"] svg').waitFor();
  return page.evaluate(async (selector) => {
    document.querySelector<HTMLElement>(".cp-compa")?.click();
    await new Promise((rested) => setTimeout(rested, 300));
    const companion = document.querySelector(".cp-dibujo svg");
    const target = document.querySelector<HTMLElement>(selector);
    const started = performance.now();
    target?.click();
    document.body.getBoundingClientRect();
    const took = performance.now() - started;
    if (companion?.isConnected) throw new Error("The companion was not redrawn.");
    return took;
  }, card);
}

// each run picks a coat that isn't worn, because the companion keeps what the run before put on
measurePage(
  "companion: another coat while fully dressed",
  { limit: 60, visitor: dressed },
  (page) => click(page, '[data-diseno][data-tiene="1"][aria-pressed="false"]'),
);

measurePage("companion: another face", { limit: 10, visitor: dressed }, (page) =>
  click(page, '[data-accion="cepillar"]'),
);
