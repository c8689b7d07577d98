/*
 * Shows a tower's values in a dialog and leaves selling, upgrading and closing to the callbacks it
 * is given. It only reads the tower, so the values stay as they were when the dialog opened.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import type { Tower } from "./battle";
import type { texts } from "./texts";
import { MAX_LEVEL, towerStats, upgradeCost } from "./towers";

const { el, num } = Tavrin;

/** Rows with a label and a value in bold. */
export const listOf = (rows: [label: string, value: string][]): HTMLElement =>
  el(
    "div",
    { class: "tv-list" },
    rows.map(([label, value]) =>
      el("div", { class: "tv-item td-line" }, [
        el("span", { class: "tv-item__label", text: label }),
        el("b", { text: value }),
      ]),
    ),
  );

export interface TowerChoices {
  saleValue: number;
  onSell(): void;
  onUpgrade(price: number): void;
  onClose(): void;
}

/** Opens the dialog of a tower, with its values now and after an upgrade. */
export function showTowerPanel(
  t: TextOf<typeof texts>,
  { kind, level, kills }: Tower,
  choices: TowerChoices,
) {
  const isTop = level >= MAX_LEVEL;
  // At the top level `upgradeCost` would read past the end of its table and give NaN. The 0 is
  // never seen, because the upgrade button is left out below.
  const price = isTop ? 0 : upgradeCost(kind, level);
  // Applies `at` to this level and, below the top, to the next one. An archer at level 0 goes from
  // 15 dps to 15 * 1.65 = 24.75, with an arrow between them that points in the reading direction.
  const figure = (at: (level: number) => number, places = 0) =>
    (isTop ? [level] : [level, level + 1])
      .map((each) => Tavrin.decimal(at(each), places))
      .join(Tavrin.isRtl() ? " ← " : " → ");
  const upgrade = {
    label: `${t("upgrade")} ${num(price)}`,
    kind: "primary" as const,
    // Hands over the same price that the label shows.
    onClick: () => choices.onUpgrade(price),
  };
  // Levels count from 0 in the data but from 1 on the page, hence the + 1 in the first row.
  return Tavrin.ui.modal({
    title: t(kind),
    body: listOf([
      [t("level"), figure((each) => each + 1)],
      [t("dps"), figure((each) => towerStats(kind, each).dps)],
      [t("range"), figure((each) => towerStats(kind, each).range, 1)],
      [t("kills"), num(kills)],
    ]),
    actions: [
      { label: t("close") },
      { label: `${t("sell")} ${num(choices.saleValue)}`, onClick: choices.onSell },
      ...(isTop ? [] : [upgrade]),
    ],
    onClose: choices.onClose,
  });
}
