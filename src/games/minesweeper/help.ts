/*
 * Builds the game's help from translated texts: rules with a list of touch gestures, and pairs of
 * key and meaning.
 */
import { Tavrin } from "../../core/tavrin";
import { badgeRow, type Help } from "../../game-kit/page/help";
import type { Text } from "./board";

export function help(t: Text): Help {
  const touches = Tavrin.el("div", { class: "tv-list" }, [
    badgeRow(t("longPress"), t("flagMode")),
    badgeRow(t("chordHint")),
    badgeRow(t("pinchZoom")),
  ]);
  // Space / Enter has two rows because a short press plays the cell and a long one flags it.
  return {
    rules: [t("tutText1"), touches],
    keys: [
      ["Space / Enter", t("play")],
      ["F", t("flagCell")],
      ["Space / Enter", t("holdFlag")],
      ["H", t("hint")],
      ["← ↑ → ↓", t("move")],
      ["+", t("zoomIn")],
      ["−", t("zoomOut")],
    ],
  };
}
