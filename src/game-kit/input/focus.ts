import { Tavrin } from "../../core/tavrin";

const CONTROLS = "button:not(:disabled), input, select, [tabindex]";

/**
 * Redraws part of the page. Keyboard players keep the focus: it moves to the control that has taken
 * the old one's place. After a tap the focus is dropped, so that Space and Enter go to the game
 * again.
 */
export function keepFocus(root: HTMLElement, redraw: () => void): void {
  const focused = document.activeElement as HTMLElement;
  const isKept = Tavrin.ui.usesKeys() && root.contains(focused);
  const place = isKept ? Tavrin.$$(CONTROLS, root).indexOf(focused) : -1;
  redraw();
  if (place < 0 || document.activeElement !== document.body) return;
  const controls = Tavrin.$$(CONTROLS, root);
  const next = root.contains(focused) ? focused : controls[Math.min(place, controls.length - 1)];
  next?.focus({ preventScroll: true });
}

/** Replaces an element's children, and keeps the focus. Empty entries are skipped. */
export function refill(
  root: HTMLElement,
  nodes: (Node | string | false | null | undefined)[],
): void {
  keepFocus(root, () => {
    root.textContent = "";
    for (const node of nodes) if (node) root.append(node);
  });
}

/**
 * Removes the focus from a cell of the board, or from a button that a key has just pressed, when
 * the next Space or Enter is meant for the game. Other buttons lose it by themselves when the
 * player continues.
 */
export function dropFocus(): void {
  if (document.activeElement instanceof HTMLButtonElement) document.activeElement.blur();
}

/** For buttons that keep the focus while other keys play: removes it after a tap or a click. */
export function dropPointerFocus(root: HTMLElement): void {
  root.addEventListener("click", ({ detail }) => detail > 0 && dropFocus());
}
