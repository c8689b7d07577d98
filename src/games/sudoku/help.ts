import { type Help, heading } from "../../game-kit/page/help";
import type { Text } from "./board";

export const help = (t: Text): Help => ({
  rules: [t("tutText1"), heading(t("kTitle")), t("kRule")],
  keys: [
    ["۱ تا ۹ / \u202a1-9\u202c", t("play")],
    ["← ↑ → ↓", t("move")],
    ["N", t("notes")],
    ["U / Ctrl+Z", t("undo")],
    ["H", t("hint")],
    ["Backspace", t("erase")],
  ],
});
