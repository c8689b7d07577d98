import { Tavrin } from "../../core/tavrin";
import type { Move } from "./moves";
import { pieceSvg } from "./pieces";

/** After a touch has ended, its click comes within this, ms. */
const CLICK_WITHIN = 300;

/** Asks which of a pawn's promotions to play. */
export function askPromo(moves: Move[], commit: (move: Move) => void): void {
  const { el, t, ui } = Tavrin;
  let isOpen = true;
  const choices = moves.map((move) => {
    const letter = move.promo ?? move.piece;
    const onclick = () => {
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

/**
 * The touch that opened the picker still ends in a click, which would land on the picker and close
 * it, or choose for the player.
 */
export function eatTapClick(): void {
  const disarm = () => document.removeEventListener("click", eat, true);

  function eat(event: Event): void {
    event.stopPropagation();
    event.preventDefault();
    disarm();
  }

  document.addEventListener("click", eat, true);
  setTimeout(disarm, CLICK_WITHIN);
}
