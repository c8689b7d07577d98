import { heading, showRules } from "../../game-kit/page/help";
import type { Text } from "./board";

export const showHelp = (t: Text, showTutorial: () => void): void =>
  showRules(
    [t("tutText1"), heading(t("kTitle")), t("kRule")],
    [
      ["۱ تا ۹ / \u20661-9\u2069", t("play")],
      ["← ↑ → ↓", t("move")],
      ["N", t("notes")],
      ["U / Ctrl+Z", t("undo")],
      ["H", t("hint")],
      ["Backspace", t("erase")],
    ],
    showTutorial,
  );
