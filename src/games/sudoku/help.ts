/*
 * Builds the help content from translated texts: the rules, including those of killer, and the
 * keys that the page's `useKey` handles.
 */
import { Tavrin } from "../../core/tavrin";
import { type Help, heading } from "../../game-kit/page/help";
import type { Text } from "./board";

export const help = (t: Text): Help => ({
  rules: [t("tutText1"), heading(t("kTitle")), t("kRule")],
  keys: [
    [`۱ تا ۹ / ${Tavrin.fromLeft("1-9")}`, t("play")],
    ["← ↑ → ↓", t("move")],
    ["N", t("notes")],
    ["U / Ctrl+Z", t("undo")],
    ["H", t("hint")],
    ["Backspace", t("erase")],
  ],
});
