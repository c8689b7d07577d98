import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";

/** Four arrow buttons that act as soon as they are touched. The direction chosen last is marked. */
export function makePad(labels: Record<Direction, string>, turn: (direction: Direction) => void) {
  const root = Tavrin.ui.arrowPad(labels, turn);
  root.classList.add("mu-pad", "tv-ingame");
  // pointerdown has already turned the muncher; the later click could undo a newer turn
  root.addEventListener("click", (event) => event.detail > 0 && event.stopPropagation(), true);

  const arrows = (Object.keys(labels) as Direction[]).map((direction) => {
    const button = Tavrin.$(`.tv-pad__btn--${direction}`, root);
    button?.addEventListener("pointerdown", (event) => {
      event.preventDefault();
      Tavrin.audio.unlock();
      turn(direction);
    });
    return { direction, button };
  });

  return {
    root,
    show: (isShown: boolean): void => void root.classList.toggle("is-on", isShown),
    mark(chosen: Direction): void {
      for (const { direction, button } of arrows) {
        button?.classList.toggle("is-on", direction === chosen);
      }
    },
  };
}
