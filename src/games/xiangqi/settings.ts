/*
 * Defines the player's preferences, with their allowed values and fallbacks, and builds the sheet
 * that changes them. Each control passes `choose` an object with just the field it changed, and
 * the page stores it and applies it to the game.
 */
import { Tavrin } from "../../core/tavrin";
import type { Options } from "../../game-kit/page/choices";
import type { TextOf } from "../../game-kit/page/page";
import { openSettings, settingRow } from "../../game-kit/panels/settings";
import { levelName, modeName } from "./sayings";
import type { BotLevel, Mode } from "./state";
import type { texts } from "./texts";

/**
 * `as const` keeps the literal types, so that the values fit `BotLevel` and `Mode`. The sheet
 * shows its options in this order.
 */
const LEVELS = [1, 2, 3] as const;
const MODES = ["ai", "two"] as const;

export interface Prefs {
  level: BotLevel;
  mode: Mode;
  face: boolean; // with two players: Black's characters face the other side of the table
}

export const PREFS: Options<Prefs> = {
  level: { allowed: LEVELS, fallback: 2 },
  mode: { allowed: MODES, fallback: "ai" },
  face: { allowed: [false, true], fallback: false },
};

/** Opens the settings sheet. Each choice applies at once, even to the current game. */
export function showSettings(
  t: TextOf<typeof texts>,
  now: Prefs,
  choose: (change: Partial<Prefs>) => void,
): void {
  const { ui, el } = Tavrin;
  const levels = LEVELS.map((value) => ({ value, label: levelName(t, value) }));
  const modes = MODES.map((value) => ({ value, label: modeName(t, value) }));
  const faceSwitch = ui.switch(now.face, (face) => choose({ face }), t("faceToFace"));
  const faceRow = settingRow(t("faceToFace"), faceSwitch);
  // The row is built even when hidden, so that `setMode` can show it while the sheet is open. It
  // matters only with two players, as the page ignores `face` against the bot.
  faceRow.hidden = now.mode !== "two";

  function setMode(mode: Mode): void {
    faceRow.hidden = mode !== "two";
    choose({ mode });
  }

  openSettings([
    settingRow(
      t("level"),
      ui.segmented(levels, now.level, (level) => choose({ level }), t("level")),
    ),
    settingRow(t("mode"), ui.segmented(modes, now.mode, setMode, t("mode"))),
    faceRow,
    el("p", { class: "tv-dim tv-sm xq-note", text: t("settingsNote") }),
    Tavrin.cards.speedRow(),
  ]);
}
