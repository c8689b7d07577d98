/*
 * Defines the player's choices with their allowed values, and builds the sheet that edits them.
 * The controls take their first state from `actions` when the sheet opens, and report back through
 * its callbacks. Most choices go through `change`, which gets just the altered key. Nothing is
 * stored here; that is left to the caller.
 */
import { Tavrin } from "../../core/tavrin";
import type { Options } from "../../game-kit/page/choices";
import { openSettings, settingRow } from "../../game-kit/panels/settings";
import type { Text } from "./board";
import type { Mode } from "./game";
import { readTheme, themeRow } from "./themes";

/** The player's choices. */
export interface Prefs {
  showErrors: boolean;
  difficulty: string; // of new classic games
  killerDifficulty: string;
  mode: Mode; // last chosen
  highlight: "peers" | "digit"; // "digit" highlights only the selected digit
  autoNotes: boolean;
  boardTheme: string;
}

export const LEVELS = ["easy", "medium", "hard", "expert"];

/**
 * `boardTheme` has a function in place of a list: `readTheme` turns an unknown id into the first
 * palette, so the ids are kept in one place.
 */
export const PREFS: Options<Prefs> = {
  showErrors: { allowed: [true, false], fallback: true },
  difficulty: { allowed: LEVELS, fallback: "medium" },
  killerDifficulty: { allowed: LEVELS, fallback: "medium" },
  mode: { allowed: ["classic", "killer"], fallback: "classic" },
  highlight: { allowed: ["peers", "digit"], fallback: "peers" },
  autoNotes: { allowed: [false, true], fallback: false },
  boardTheme: readTheme,
};

export interface SettingsActions {
  /** Null on a daily, which is always classic. */
  mode: Mode | null;
  setMode(mode: Mode): void;
  prefs: Prefs;
  change(changes: Partial<Prefs>): void;
  /**
   * Read once, when the sheet is built; it only sets whether the button starts enabled.
   */
  hasNotes: boolean;
  /** Returns whether there were notes to clear. */
  clearNotes(): boolean;
}

/** Opens the settings sheet. Each change shows at once on the board behind it. */
export function showSettings(t: Text, actions: SettingsActions): void {
  const { el, ui } = Tavrin;
  // `mode` comes from the actions and not from `prefs.mode`, which can still say "killer" during a
  // daily. `change` is called without its object, so it must not rely on `this`.
  const { mode, prefs, change } = actions;

  const toggle = (key: "showErrors" | "autoNotes") =>
    settingRow(
      t(key),
      ui.switch(prefs[key], (on) => change({ [key]: on }), t(key)),
    );

  const modes = [
    { value: "classic" as const, label: t("kClassic") },
    { value: "killer" as const, label: t("kKiller") },
  ];
  const highlights = [
    { value: "peers" as const, label: t("hlPeers") },
    { value: "digit" as const, label: t("hlDigit") },
  ];
  const highlight = ui.segmented(
    highlights,
    prefs.highlight,
    (value) => change({ highlight: value }),
    t("highlight"),
  );

  const clear = el("button", { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button" }, [
    t("clearBtn"),
  ]);
  clear.disabled = !actions.hasNotes;
  clear.addEventListener("click", () => {
    // With nothing cleared, the button stays enabled and no message appears.
    if (!actions.clearNotes()) return;
    clear.disabled = true;
    ui.toast({ icon: "check", title: t("notesCleared"), sub: t("notesBack") });
  });

  // On a daily `mode` is null, so there is no picker and its row is left out below.
  const modePicker = mode && ui.segmented(modes, mode, actions.setMode, t("mode"));
  openSettings([
    ...(modePicker ? [settingRow(t("mode"), modePicker)] : []),
    toggle("showErrors"),
    el("div", { class: "tv-item sd-setting" }, [
      el("div", { class: "tv-item__label", text: t("highlight") }),
      highlight,
    ]),
    toggle("autoNotes"),
    settingRow(t("clearNotes"), clear),
    themeRow(t, prefs.boardTheme, (theme) => change({ boardTheme: theme })),
  ]);
}
