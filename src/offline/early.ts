import { COLOR_THEMES } from "../core/look/colors";
import { storedSettings } from "./settings";

/** Sets the page's theme before the first paint, so that the page never flashes in another one. */
const { theme, colors, lang } = storedSettings();
const root = document.documentElement;
if (theme === "light" || theme === "dark") root.setAttribute("data-theme", theme);
const palette = COLOR_THEMES.slice(1).find(({ id }) => id === colors);
if (palette) root.setAttribute("data-colors", palette.id);

// Loads the font early. By itself, the browser would only load it when there is a text to show, and
// show that text in another font first.
const PERSIAN = '"Vazirmatn Alone"';
const ARABIC = `${PERSIAN}, Nunito`; // Arabic pages have Latin digits
const families = lang === "fa" ? PERSIAN : lang === "ar" ? ARABIC : "Nunito";
document.fonts?.load(`1em ${families}`, "آA").catch(() => {
  // the page uses the device's fonts
});
