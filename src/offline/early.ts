import { COLOR_THEMES } from "../core/colors";
import { storedSettings } from "./settings";

/** Gives the page its theme before the first paint, so that it never flashes in another one. */
const { theme, colors } = storedSettings();
const root = document.documentElement;
if (theme === "light" || theme === "dark") root.setAttribute("data-theme", theme);
const palette = COLOR_THEMES.slice(1).find(({ id }) => id === colors);
if (palette) root.setAttribute("data-colors", palette.id);
