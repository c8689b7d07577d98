/*
 * Shows a dialog with three text fields filled from the current size, and reads them when the
 * player presses start. What was typed is turned into numbers there and forced into range, so
 * nothing is checked while typing. Cancelling leaves `onStart` uncalled.
 */
import { Tavrin } from "../../core/tavrin";
import { plainDigits } from "../../game-kit/input/keys";
import { settingRow } from "../../game-kit/panels/settings";
import type { Text } from "./board";
import type { BoardSize } from "./game";
import { COLS, MIN_MINES, maxMines, ROWS } from "./saved";

/** Asks for the size of a board. `onStart` always gets a playable size, whatever was typed. */
export function askCustomSize(
  t: Text,
  { rows, cols, mines }: BoardSize,
  onStart: (size: BoardSize) => void,
): void {
  const { clamp, el, num } = Tavrin;
  const field = (label: string, value: number) =>
    el("input", {
      class: "tv-field ms-field",
      type: "text", // a number field would refuse Persian digits
      inputmode: "numeric",
      autocomplete: "off",
      dir: "ltr",
      "aria-label": label,
      value: num(value),
    });
  const fields = {
    rows: field(t("rows"), rows),
    cols: field(t("cols"), cols),
    mines: field(t("mineCount"), mines),
  };
  // Both unreadable text and 0 take the fallback, since NaN and 0 are falsy. A negative number
  // passes through and is left to the clamp.
  const typed = (name: keyof typeof fields, otherwise: number) =>
    Number.parseInt(plainDigits(fields[name].value), 10) || otherwise;

  function start(): void {
    // Rows and columns must be settled first, because the limit for mines depends on their clamped
    // values, not on what was typed.
    const rows = clamp(typed("rows", 12), ...ROWS);
    const cols = clamp(typed("cols", 12), ...COLS);
    const mines = clamp(typed("mines", 20), MIN_MINES, maxMines(rows, cols));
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
