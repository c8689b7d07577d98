import { Tavrin } from "../../core/tavrin";
import { badgeRow, showRules } from "../../game-kit/page/help";
import type { Text } from "./board";

export function showHelp(t: Text, showTutorial: () => void): void {
  const touches = Tavrin.el("div", { class: "tv-list" }, [
    badgeRow(t("longPress"), t("flagMode")),
    badgeRow(t("chordHint")),
    badgeRow(t("pinchZoom")),
  ]);
  showRules(
    [t("tutText1"), touches],
    [
      ["Space / Enter", t("play")],
      ["F", t("flagCell")],
      ["Space / Enter", t("holdFlag")],
      ["H", t("hint")],
      ["← ↑ → ↓", t("move")],
      ["+", t("zoomIn")],
      ["−", t("zoomOut")],
    ],
    showTutorial,
  );
}
