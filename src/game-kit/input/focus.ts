import { Tavrin } from "../../core/tavrin";

const CONTROLS = "button:not(:disabled), input, select, [tabindex]";

/**
 * Redraws part of the page. Who plays by keys keeps the focus: it goes to the control that stands in
 * the place of the old one. After a tap it is let go, so that Space and Enter are the game's again.
 */
export function keepFocus(root: HTMLElement, redraw: () => void): void {
  const focused = document.activeElement as HTMLElement;
  const isKept = Tavrin.ui.usesKeys() && root.contains(focused);
  const place = isKept ? Tavrin.$$(CONTROLS, root).indexOf(focused) : -1;
  redraw();
  if (place < 0 || document.activeElement !== document.body) return;
  const controls = Tavrin.$$(CONTROLS, root);
  const heir = root.contains(focused) ? focused : controls[Math.min(place, controls.length - 1)];
  heir?.focus({ preventScroll: true });
}

/** Gives an element other children, and keeps the focus; what is missing is skipped. */
export function refill(root: HTMLElement, nodes: (Node | string | false | null)[]): void {
  keepFocus(root, () => {
    root.textContent = "";
    for (const node of nodes) if (node) root.append(node);
  });
}

/**
 * Takes the focus off a place on the board, or off a button that a key has just pressed, where the next Space or
 * Enter is the game's. Any other button lets go by itself when the player goes on.
 */
export function dropFocus(): void {
  if (document.activeElement instanceof HTMLButtonElement) document.activeElement.blur();
}

/** Lets buttons that keep the focus while other keys play let go of it after a finger or a mouse. */
export function dropPointerFocus(root: HTMLElement): void {
  root.addEventListener("click", ({ detail }) => detail > 0 && dropFocus());
}
