import { Tavrin } from "../../core/tavrin";
import type { Text } from "./board";

/** The palettes of the board; `themes.css` holds their colours. The first is the default. */
const THEMES = [
  { id: "default", name: "thDefault" },
  { id: "paper", name: "thPaper" },
  { id: "contrast", name: "colorsContrast" },
  { id: "sage", name: "thSage" },
  { id: "ocean", name: "thOcean" },
  { id: "night", name: "thNight" },
] as const;

export const readTheme = (stored: unknown): string =>
  (THEMES.find(({ id }) => id === stored) ?? THEMES[0]).id;

/** Applies a palette to the board or to a swatch. */
export const applyTheme = (node: HTMLElement, theme: string): void => {
  node.dataset.sdTheme = theme;
};

/** The settings row for choosing a palette. Each swatch is drawn in its own colours. */
export function themeRow(t: Text, current: string, onChoose: (theme: string) => void): HTMLElement {
  const { el } = Tavrin;
  const name = el("div", { class: "tv-xs tv-dim" });
  const swatches = THEMES.map((theme) => {
    const label = t(theme.name);
    const props = { class: "sd-swatch", type: "button", "aria-label": label, title: label };
    const swatch = el("button", { ...props, text: Tavrin.num(5) });
    applyTheme(swatch, theme.id);
    swatch.addEventListener("click", () => {
      Tavrin.feedback("select");
      onChoose(theme.id);
      mark(theme.id);
    });
    return swatch;
  });

  function mark(chosen: string): void {
    THEMES.forEach((theme, i) => {
      const isChosen = theme.id === chosen;
      swatches[i].setAttribute("aria-pressed", String(isChosen));
      if (isChosen) name.textContent = t(theme.name);
    });
  }

  mark(current);
  return el("div", { class: "tv-item sd-setting" }, [
    el("div", { class: "tv-item__label", text: t("thLabel") }),
    el("div", { class: "sd-swatches", role: "group", "aria-label": t("thLabel") }, swatches),
    name,
  ]);
}
