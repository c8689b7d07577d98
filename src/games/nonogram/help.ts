/*
 * Builds the help content from the tutorial's first two texts and a table of keys with their
 * translated descriptions.
 */
import type { Help } from "../../game-kit/page/help";
import type { TextOf } from "../../game-kit/page/page";
import type { texts } from "./texts";

export const help = (t: TextOf<typeof texts>): Help => ({
  rules: [t("tutText1"), t("tutText2")],
  keys: [
    ["← ↑ → ↓", t("move")],
    ["Space / Enter", t("fillKey")],
    ["X", t("markKey")],
    ["U / Ctrl+Z", t("undo")],
  ],
});
