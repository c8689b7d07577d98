import { COLOR_THEMES } from "../core/colors";
import { storedSettings } from "./settings";

/** Gives the page its theme before the first paint, so that it never flashes in another one. */
const { theme, colors, lang } = storedSettings();
const root = document.documentElement;
if (theme === "light" || theme === "dark") root.setAttribute("data-theme", theme);
const palette = COLOR_THEMES.slice(1).find(({ id }) => id === colors);
if (palette) root.setAttribute("data-colors", palette.id);

// By itself the browser fetches a font when a text needs it, and shows that text in another one first.
const family = lang === "fa" || lang === "ar" ? "Vazirmatn Nunito" : "Nunito";
document.fonts?.load(`1em "${family}"`, "آA").catch(() => {
  // the page does with the device's own
});
