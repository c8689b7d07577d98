import type { Shell } from "../device/phone-shell";
import type { AppStore } from "../player/state";
import {
  alpha,
  COLOR_THEMES,
  inkOn,
  inkOnLight,
  SOFT,
  strongInkOn,
  textOnDark,
  textOnLight,
} from "./colors";

export const DARK_PAGE = "#15120E";
export const LIGHT_PAGE = "#FBF6EF";

/** Sets an attribute of the root element, or removes it if there is no value. */
function rootAttribute(name: string, value: string | false): void {
  if (value) document.documentElement.setAttribute(name, value);
  else document.documentElement.removeAttribute(name);
}

export function makeTheme(app: AppStore, shell: Shell) {
  let prefersDark: MediaQueryList | undefined; // cached: some games ask in every frame

  function isDark(): boolean {
    const { theme } = app.state.settings;
    if (theme === "dark" || theme === "light") return theme === "dark";
    if (typeof matchMedia !== "function") return false;
    prefersDark ??= matchMedia("(prefers-color-scheme: dark)");
    return prefersDark.matches;
  }

  /**
   * The page's background colour, which the system's bar gets, too. It is only read from the style
   * sheet if the player has chosen another colour theme than the default.
   */
  function pageColor(dark: boolean): string {
    const root = document.documentElement;
    const color = root.dataset.colors && getComputedStyle(root).getPropertyValue("--c-bg").trim();
    if (color && /^#[0-9a-f]{6}$/i.test(color)) return color;
    return dark ? DARK_PAGE : LIGHT_PAGE;
  }

  function applyTheme(): void {
    const { theme } = app.state.settings;
    rootAttribute("data-theme", (theme === "dark" || theme === "light") && theme);
    const dark = isDark();
    const meta = document.querySelector('meta[name="theme-color"]');
    if (meta) meta.setAttribute("content", pageColor(dark));
    try {
      shell.bars?.setDark?.(dark);
    } catch {
      // the bars keep their colours
    }
  }

  function applyColors(): void {
    const { colors } = app.state.settings;
    const known = COLOR_THEMES.slice(1).some((theme) => theme.id === colors);
    rootAttribute("data-colors", known && colors);
  }

  function applyMotion(): void {
    const { motion } = app.state.settings;
    rootAttribute("data-motion", (motion === "on" || motion === "off") && motion);
  }

  function setTheme(value: string): void {
    app.state.settings.theme = value;
    app.saveSettings();
    applyTheme();
  }

  function setColors(id: string): void {
    app.state.settings.colors = id;
    app.saveSettings();
    applyColors();
    applyTheme(); // the bar follows the new background
  }

  function setMotion(value: string): void {
    app.state.settings.motion = value;
    app.saveSettings();
    applyMotion();
  }

  /** Gives the page a game's colour, or removes it if there is none. */
  function setAccent(color?: string, soft?: string): void {
    const { style } = document.documentElement;
    const values = {
      "--game": color,
      "--game-soft": color && (soft || alpha(color, SOFT)),
      "--game-ink-light": color && inkOnLight(color),
      "--game-ink-dark": color && inkOn(color),
      "--game-ink-contrast": color && strongInkOn(color),
      "--game-text-light": color && textOnLight(color),
      "--game-text-dark": color && textOnDark(color),
    };
    for (const [name, value] of Object.entries(values)) {
      if (value) style.setProperty(name, value);
      else style.removeProperty(name);
    }
  }

  return {
    colorThemes: COLOR_THEMES,
    isDark,
    applyTheme,
    setTheme,
    applyColors,
    setColors,
    applyMotion,
    setMotion,
    setAccent,
    alpha,
    inkOn,
    textOnDark,
    textOnLight,
  };
}
