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
 * it, or choose for the player. `isLifted` tells whether that touch has ended already.
 */
export function eatTapClick(isLifted: boolean): void {
  const LIFTS = ["pointerup", "pointercancel"];
  const disarm = () => document.removeEventListener("click", eat, true);

  function eat(event: Event): void {
    event.stopPropagation();
    event.preventDefault();
    disarm();
  }

  function onLift(): void {
    for (const type of LIFTS) document.removeEventListener(type, onLift, true);
    setTimeout(disarm, CLICK_WITHIN);
  }

  document.addEventListener("click", eat, true);
  if (isLifted) onLift();
  else for (const type of LIFTS) document.addEventListener(type, onLift, true);
}
