import { Tavrin } from "../../core/tavrin";
import { settingRow } from "../../game-kit/panels/settings";
import type { Text } from "./board";
import type { BoardSize } from "./game";
import { COLS, FEWEST_MINES, mostMines, ROWS } from "./saved";

/** Asks for the size of a board. `onStart` gets one that can be played, whatever was typed. */
export function askCustomSize(
  t: Text,
  { rows, cols, mines }: BoardSize,
  onStart: (size: BoardSize) => void,
): void {
  const { clamp, el } = Tavrin;
  const field = (label: string, value: number, min: number, max: number) =>
    el("input", {
      class: "tv-field ms-field",
      type: "number",
      inputmode: "numeric",
      "aria-label": label,
      value: String(value),
      min,
      max,
    });
  const fields = {
    rows: field(t("rows"), rows, ...ROWS),
    cols: field(t("cols"), cols, ...COLS),
    mines: field(t("mineCount"), mines, FEWEST_MINES, 400),
  };
  const typed = (name: keyof typeof fields, otherwise: number) =>
    Number.parseInt(fields[name].value, 10) || otherwise;

  function start(): void {
    const rows = clamp(typed("rows", 12), ...ROWS);
    const cols = clamp(typed("cols", 12), ...COLS);
    const mines = clamp(typed("mines", 20), FEWEST_MINES, mostMines(rows, cols));
    onStart({ rows, cols, mines });
  }

  Tavrin.ui.modal({
    title: t("custom"),
    body: el("div", { class: "tv-list" }, [
      settingRow(t("rows"), fields.rows),
      settingRow(t("cols"), fields.cols),
      settingRow(t("mineCount"), fields.mines),
    ]),
    actions: [{ label: t("cancel") }, { label: t("start"), kind: "primary", onClick: start }],
  });
}
