import { Tavrin } from "../../core/tavrin";
import { makeTopRow } from "../../game-kit/panels/top-row";
import type { Text } from "./board";
import { type MinesGame, SIZES } from "./game";

/** The row above the board: the sizes or the day, and a badge if the board needs no guessing. */
export function makeSizeRow(t: Text, onSize: (sizeKey: string) => void) {
  const sizes = [...Object.keys(SIZES), "custom"];
  const row = makeTopRow({
    choices: sizes.map((value) => ({ value, label: t(value as "small") })),
    label: t("difficulty"),
    daily: t("dailyMines"),
    onChoose: onSize,
  });
  const badge = Tavrin.el("span", { class: "tv-badge tv-badge--good", text: t("noGuess") });

  function show({ daily, sizeKey, noGuess }: MinesGame): void {
    // it keeps its place, so that the board doesn't move when it appears
    badge.style.visibility = noGuess ? "" : "hidden";
    row.root.classList.toggle("ms-sizes", daily === null);
    row.show(daily, sizeKey, badge);
  }

  return { root: row.root, show };
}
