import { Tavrin } from "../../core/tavrin";
import { dailyBadge, middleRow } from "../../game-kit/page";
import type { Text } from "./board";
import { type MinesGame, SIZES } from "./game";

/** The row over the board: the sizes, or the day, and whether the board needs no guessing. */
export function makeTopRow(t: Text, onSize: (sizeKey: string) => void) {
  const root = middleRow();
  root.classList.add("tv-above");

  function draw({ daily, sizeKey, noGuess }: MinesGame): void {
    const sizes = [...Object.keys(SIZES), "custom"];
    const options = sizes.map((value) => ({ value, label: t(value as "small") }));
    const badge = Tavrin.el("span", { class: "tv-badge tv-badge--good", text: t("noGuess") });
    badge.style.visibility = noGuess ? "" : "hidden"; // the board does not move when it comes
    root.textContent = "";
    root.classList.toggle("ms-sizes", daily === null);
    root.append(
      daily === null
        ? Tavrin.ui.segmented(options, sizeKey, onSize, t("difficulty"))
        : dailyBadge(t("dailyMines"), daily),
      badge,
    );
  }

  return { root, draw };
}
