import { Tavrin } from "../../core/tavrin";
import { openSettings, settingRow } from "../../game-kit/panels/settings";
import type { Text } from "./board";
import type { Mode } from "./game";
import { themeRow } from "./themes";

/** The player's choices, as they are stored. A missing one has its default. */
export interface Prefs {
  showErrors?: boolean;
  difficulty?: string; // of new classic games
  killerDifficulty?: string;
  mode?: string; // the one chosen last
  highlight?: string; // "digit" shades the selected digit alone
  autoNotes?: boolean;
  boardTheme?: string;
}

/** Stored preferences, or the first ones. Whoever reads a field takes only a value that it knows. */
export const readPrefs = (stored: unknown): Prefs =>
  typeof stored === "object" && stored !== null
    ? stored
    : { showErrors: true, difficulty: "medium" };

export interface SettingsActions {
  /** Null on a daily, which is always classic. */
  mode: Mode | null;
  setMode(mode: Mode): void;
  prefs: Prefs;
  /** The theme that the board shows. */
  theme: string;
  change(changes: Prefs): void;
  hasNotes: boolean;
  /** Tells whether there were notes to clear. */
  clearNotes(): boolean;
}

/** Opens the sheet of settings; each change shows on the board behind it at once. */
export function showSettings(t: Text, actions: SettingsActions): void {
  const { el, ui } = Tavrin;
  const { mode, prefs, change } = actions;

  const toggle = (key: "showErrors" | "autoNotes") =>
    settingRow(
      t(key),
      ui.switch(prefs[key] === true, (on) => change({ [key]: on }), t(key)),
    );

  const modes = [
    { value: "classic" as const, label: t("kClassic") },
    { value: "killer" as const, label: t("kKiller") },
  ];
  const highlights = [
    { value: "peers", label: t("hlPeers") },
    { value: "digit", label: t("hlDigit") },
  ];
  const highlight = ui.segmented(
    highlights,
    prefs.highlight === "digit" ? "digit" : "peers",
    (value) => change({ highlight: value }),
    t("highlight"),
  );

  const clear = el("button", { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button" }, [
    t("clearBtn"),
  ]);
  clear.disabled = !actions.hasNotes;
  clear.addEventListener("click", () => {
    if (!actions.clearNotes()) return;
    clear.disabled = true;
    ui.toast({ icon: "check", title: t("notesCleared"), sub: t("notesBack") });
  });

  const modePicker = mode && ui.segmented(modes, mode, actions.setMode, t("kMode"));
  openSettings([
    ...(modePicker ? [settingRow(t("kMode"), modePicker)] : []),
    toggle("showErrors"),
    el("div", { class: "tv-item sd-setting" }, [
      el("div", { class: "tv-item__label", text: t("highlight") }),
      highlight,
    ]),
    toggle("autoNotes"),
    settingRow(t("clearNotes"), clear),
    themeRow(t, actions.theme, (theme) => change({ boardTheme: theme })),
  ]);
}
