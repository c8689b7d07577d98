import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";

/** Four arrows that act as soon as they are touched; the one that was chosen last stays marked. */
export function makePad(labels: Record<Direction, string>, turn: (direction: Direction) => void) {
  const root = Tavrin.ui.arrowPad(labels, turn);
  root.classList.add("mu-pad");
  // a finger has turned already when its click comes, and maybe another way since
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
