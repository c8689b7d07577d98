import { $$ } from "../dom";

export const FOCUSABLE = "button, a[href], input, select, textarea, [tabindex]";

/** What stands round a game's board. In a dialog the focus stays where a click has put it. */
const PAGE_BUTTONS = [".tv-btn", ".tv-iconbtn", ".tv-seg > button"]
  .map((look) => `.tv-gameroot ${look}`)
  .join();

/** The elements that Tab reaches, in order. */
const inTabOrder = (box: HTMLElement): HTMLElement[] =>
  $$(FOCUSABLE, box).filter(
    (node) => !node.matches(":disabled") && node.tabIndex >= 0 && node.getClientRects().length > 0,
  );

/** Keeps Tab from walking out of the box onto the page behind it. */
export function holdTab(event: KeyboardEvent, box: HTMLElement): void {
  const nodes = inTabOrder(box);
  const [first, last] = [nodes[0], nodes[nodes.length - 1]];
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
  }
  /** A button that was clicked lets the focus go: Space and Enter are the game's. */
  function onClick({ detail, target }: MouseEvent): void {
    const button = detail > 0 && target instanceof Element && target.closest(PAGE_BUTTONS);
    if (button && button === document.activeElement) (button as HTMLElement).blur();
  }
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

  return { focus, usesKeys: () => usesKeys };
}
