import { $$ } from "../dom";

export const FOCUSABLE = "button, a[href], input, select, textarea, [tabindex]";

/** A game's buttons, but for those with a tabindex: they keep the focus while other keys play. */
const GAME_BUTTONS = ".tv-gameroot button:not([tabindex])";

/** Who plays on, by finger or by key, lets go of the button that was used last: Space and Enter are the game's. */
function leaveButtons(): void {
  const focused = document.activeElement;
  if (focused?.matches(GAME_BUTTONS)) (focused as HTMLElement).blur();
}

/** The elements that Tab reaches, in order. */
const inTabOrder = (box: HTMLElement): HTMLElement[] =>
  $$(FOCUSABLE, box).filter(
    (node) => !node.matches(":disabled") && node.tabIndex >= 0 && node.getClientRects().length > 0,
  );

/** Keeps Tab from walking out of the box onto the page behind it. */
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
 * Gives the focus by script. Browsers ring whatever a script focuses; here the ring shows to those
 * who use keys, from their first key on.
 */
export function makeFocus() {
  let usesKeys = false;
  let quiet: HTMLElement | null = null; // what goes without its ring

  function ringAgain(): void {
    quiet?.style.removeProperty("outline");
    quiet = null;
  }
  function onKey(): void {
    usesKeys = true;
    ringAgain();
  }
  function onPointer(): void {
    usesKeys = false;
    leaveButtons();
  }
  const onClick = ({ detail }: MouseEvent) => detail > 0 && leaveButtons(); // 0 is a key's
  if (typeof document !== "undefined") {
    document.addEventListener("keydown", onKey, true);
    document.addEventListener("pointerdown", onPointer, true);
    document.addEventListener("click", onClick, true);
  }

  function focus(target: HTMLElement): void {
    ringAgain();
    if (!usesKeys && !target.matches("input, textarea")) {
      quiet = target;
      target.style.outline = "none";
    }
    target.focus({ preventScroll: true }); // a long text stays at its beginning
  }

  return { focus, leaveButtons, usesKeys: () => usesKeys };
}
