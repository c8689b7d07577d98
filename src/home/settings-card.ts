/*
 * Builds the rows with which a player changes language, look, motion and sound. Each row is drawn
 * from Tavrin.state.settings at the moment it is built, and its callback passes the new value to a
 * setter. Language, theme, motion and colour changes then redraw, because the elements don't
 * follow the settings by themselves; the switches for sound, music and vibration ask for no
 * redraw. The theme and sound rows are exported, so that the welcome can show them too, with its
 * own redraw.
 */
import type { IconName } from "../core/look/icons";
import { Tavrin } from "../core/tavrin";
import { render } from "./frame";
import { itemRow, langPicker } from "./pieces";
import { saveSettings } from "./settings";

export function settingsCard(): HTMLElement {
  const { t } = Tavrin;
  const { settings } = Tavrin.state;
  const languages = langPicker(settings.lang, (lang) => {
    Tavrin.setLang(lang);
    // The texts are looked up while the elements are built, so a new language shows only after the
    // whole card has been rebuilt.
    render();
  });
  // A motion setting that is empty or unset is shown as "auto".
  return Tavrin.el("div", { class: "tv-card tv-list" }, [
    itemRow(t("language"), languages, "globe"),
    themeRow(render),
    itemRow(t("colors"), colorSwatches(settings.colors), "palette"),
    choiceRow("motion", "sparkle", ["auto", "on", "off"], settings.motion || "auto", (motion) => {
      Tavrin.setMotion(motion);
      render();
    }),
    ...soundRows(),
  ]);
}

/** The row for the light or dark theme; `redraw` is called after a change. */
export function themeRow(redraw: () => void): HTMLElement {
  const { theme } = Tavrin.state.settings;
  // "auto" also gets the sun: the icon follows the stored choice, not the theme that the device
  // ends up showing.
  const icon = theme === "dark" ? "moon" : "sun";
  return choiceRow("theme", icon, ["auto", "light", "dark"], theme, (value) => {
    Tavrin.setTheme(value);
    // The icon and the selected value were fixed when the row was built, so the caller has to
    // replace the row.
    redraw();
  });
}

/** A row for a setting with few values. A value's text key is `key` plus the value: `themeDark`. */
function choiceRow(
  key: string,
  icon: IconName,
  values: string[],
  current: string,
  onChange: (value: string) => void,
): HTMLElement {
  const { t } = Tavrin;
  // For the key "motion" and the value "off" this looks up "motionOff". A new value in a row
  // therefore needs a text under such a key.
  const nameOf = (value: string) => t(key + value.charAt(0).toUpperCase() + value.slice(1));
  const options = values.map((value) => ({ value, label: nameOf(value) }));
  return itemRow(t(key), Tavrin.ui.segmented(options, current, onChange, t(key)), icon);
}

/** The rows for sounds, music and vibration. */
export function soundRows(): HTMLElement[] {
  const { t, audio } = Tavrin;
  const { settings } = Tavrin.state;
  // The same text names the row and labels its switch.
  const row = (key: string, icon: IconName, on: boolean, onChange: (on: boolean) => void) =>
    itemRow(t(key), Tavrin.ui.switch(on, onChange, t(key)), icon);
  return [
    row("sfx", "sound", settings.sfx, audio.setSfx),
    row("music", "music", settings.music, audio.setMusic),
    row("haptics", "vibrate", settings.haptics, (on) => {
      // The new value is stored before the tap, so that the tap is judged by the new setting:
      // switching on can be felt at once.
      saveSettings({ haptics: on });
      Tavrin.haptic("tap"); // only felt if it is on now
    }),
  ];
}

/** The colour themes, each drawn in its own colours. */
function colorSwatches(stored: string): HTMLElement {
  const { el, t, colorThemes } = Tavrin;
  // A stored id that is no longer in the list counts as "default", so that an unknown value
  // doesn't leave the group without a choice.
  const current = colorThemes.some(({ id }) => id === stored) ? stored : "default";
  const swatch = ({ id, name }: (typeof colorThemes)[number]) => {
    const choose = () => {
      // A tap on the pressed swatch ends here, without feedback or a redraw.
      if (id === current) return;
      Tavrin.setColors(id);
      Tavrin.feedback("tap");
      render();
    };
    const props = {
      class: "tv-swatch",
      "data-colors": id,
      "aria-pressed": String(id === current),
      onclick: choose,
    };
    return el("button", props, [
      el("span", { class: "tv-swatch__chip" }, [
        el("span", { class: "tv-swatch__aa", text: "Aa" }),
        el("span", { class: "tv-swatch__dots" }, [el("i"), el("i")]),
      ]),
      el("span", { class: "tv-swatch__name", text: t(name) }),
    ]);
  };
  const props = { class: "tv-swatches", role: "group", "aria-label": t("colors") };
  return el("div", props, colorThemes.map(swatch));
}
