import { $$ } from "../dom";

export const FOCUSABLE = "button, a[href], input, select, textarea, [tabindex]";

/** A game's buttons, except those with a tabindex, which keep the focus during play. */
const GAME_BUTTONS = ".tv-gameroot button:not([tabindex])";

/** Takes the focus off a game's button, so that Space and Enter work in the game again. */
function leaveButtons(): void {
  const focused = document.activeElement;
  if (focused?.matches(GAME_BUTTONS)) (focused as HTMLElement).blur();
}

/** The elements that Tab reaches, in order. */
const inTabOrder = (box: HTMLElement): HTMLElement[] =>
  $$(FOCUSABLE, box).filter(
    (node) => !node.matches(":disabled") && node.tabIndex >= 0 && node.getClientRects().length > 0,
  );

/** Keeps Tab inside the box, instead of letting it reach the page behind. */
export function holdTab(event: KeyboardEvent, box: HTMLElement): void {
  const nodes = inTabOrder(box);
  const first = nodes[0];
  const last = nodes[nodes.length - 1];
  if (!first || !last) return;
  const now = document.activeElement;
  if (now !== (event.shiftKey ? first : last) && box.contains(now)) return;
  event.preventDefault();
  (event.shiftKey ? last : first).focus();
}

/**
 * Focuses elements by script. Browsers then always draw a focus ring; here only keyboard players
 * see it, from their first key press on.
 */
export function makeFocus() {
  let usesKeys = false;
  let ringless: HTMLElement | null = null; // the element whose focus ring is hidden

  function showRing(): void {
    ringless?.style.removeProperty("outline");
    ringless = null;
  }
  function onKey(): void {
    usesKeys = true;
    showRing();
  }
  function onPointer(): void {
    usesKeys = false;
    leaveButtons();
  }
  const onClick = ({ detail }: MouseEvent) => detail > 0 && leaveButtons(); // 0: made by a key
  if (typeof document !== "undefined") {
    document.addEventListener("keydown", onKey, true);
    document.addEventListener("pointerdown", onPointer, true);
    document.addEventListener("click", onClick, true);
  }

  function focus(target: HTMLElement): void {
    showRing();
    if (!usesKeys && !target.matches("input, textarea")) {
      ringless = target;
      target.style.outline = "none";
    }
    target.focus({ preventScroll: true }); // a long text must stay scrolled to its beginning
  }

  return { focus, leaveButtons, usesKeys: () => usesKeys };
}
