import { DARK_PAGE, LIGHT_PAGE } from "../../core/look/theme";

/** Keeps the browser's bar light or dark, like the page. */
const system = matchMedia("(prefers-color-scheme: dark)");

function color(): void {
  const theme = document.documentElement.getAttribute("data-theme");
  const dark = theme ? theme === "dark" : system.matches;
  const meta = document.querySelector('meta[name="theme-color"]');
  if (meta) meta.setAttribute("content", dark ? DARK_PAGE : LIGHT_PAGE);
}

color();
system.addListener(color); // the older function, which all web views have
