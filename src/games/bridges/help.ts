/*
 * Shows the rules and the keys, reusing the tutorial's three texts as rules and offering a way
 * into the tutorial itself.
 */
import { showRules } from "../../game-kit/page/help";
import type { TextOf } from "../../game-kit/page/page";
import type { texts } from "./texts";

export const showHelp = (t: TextOf<typeof texts>, showTutorial: () => void): void =>
  showRules(
    [t("tutText1"), t("tutText2"), t("tutText3")],
    [
      ["← ↑ → ↓", t("moveIsland")],
      ["Shift + ← ↑ → ↓", t("toggleBridge")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
    showTutorial,
  );
