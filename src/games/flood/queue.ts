import { Tavrin } from "../../core/tavrin";
import { pieceSvg } from "./drawing";
import type { PieceName } from "./pieces";
import { kindName, type Text } from "./words";

/**
 * The upcoming pieces, with the next one on the left in every language. A bar below shows how long
 * the board stays locked after a swap.
 */
export function makeQueue(t: Text) {
  const { el } = Tavrin;
  const row = el("div", { class: "fl-queue__row", role: "img" });
  const lock = el("div", { class: "fl-queue__lock" });
  const root = el("div", { class: "fl-queue tv-above", dir: "ltr" }, [
    el("span", { class: "fl-queue__label", text: t("flNext") }),
    row,
    lock,
  ]);
  let shown = { pieces: "", locked: -1 };

  const tile = (piece: PieceName) =>
    `<svg class="fl-tile" viewBox="-4 -4 108 108" aria-hidden="true">${pieceSvg(piece)}</svg>`;

  /** `locked` is the fraction of the lock that is left. */
  function draw(queue: PieceName[], locked: number): void {
    const pieces = queue.join();
    if (pieces !== shown.pieces) {
      const names = queue.map((piece) => kindName(t, piece));
      row.innerHTML = queue.map(tile).join("");
      row.setAttribute("aria-label", `${t("flQueue")}: ${names.join(", ")}`);
    }
    if (locked !== shown.locked) {
      root.classList.toggle("fl-queue--locked", locked > 0);
      lock.style.transform = `scaleX(${Math.min(1, locked)})`;
    }
    shown = { pieces, locked };
  }

  return { root, draw };
}
