/*
 * Shows a modal with one button for each given promotion move and passes the pressed one to
 * `commit`; cancelling commits nothing.
 */
import { Tavrin } from "../../core/tavrin";
import type { Move } from "./moves";
import { pieceSvg } from "./pieces";

/** Asks which promotion of a pawn to play. */
export function askPromo(moves: Move[], commit: (move: Move) => void): void {
  const { el, t, ui } = Tavrin;
  let isOpen = true;
  const choices = moves.map((move) => {
    const letter = move.promo ?? move.piece;
    const onclick = () => {
      // Closing clears the flag, so a second press on a button can't commit another move.
      if (!isOpen) return;
      dialog.close();
      commit(move);
    };
    return el("button", { type: "button", "aria-label": letter, html: pieceSvg(letter), onclick });
  });
  const dialog = ui.modal({
    title: t("promote"),
    body: el("div", { class: "cs-promo", dir: "ltr" }, choices),
    actions: [{ label: t("cancel") }],
    onClose() {
      isOpen = false;
    },
  });
}
