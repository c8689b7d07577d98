import { COLOR_THEMES } from "../core/look/colors";
import { storedSettings } from "./settings";

/** Gives the page its theme before the first paint, so that it never flashes in another one. */
const { theme, colors, lang } = storedSettings();
const root = document.documentElement;
if (theme === "light" || theme === "dark") root.setAttribute("data-theme", theme);
const palette = COLOR_THEMES.slice(1).find(({ id }) => id === colors);
if (palette) root.setAttribute("data-colors", palette.id);

// By itself the browser fetches a font when a text needs it, and shows that text in another one first.
const PERSIAN = '"Vazirmatn Alone"';
const ARABIC = `${PERSIAN}, Nunito`; // its digits are Latin ones
const families = lang === "fa" ? PERSIAN : lang === "ar" ? ARABIC : "Nunito";
document.fonts?.load(`1em ${families}`, "آA").catch(() => {
  // the page does with the device's own
});
