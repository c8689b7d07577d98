import { $$ } from "../dom";

export const FOCUSABLE = "button, a[href], input, select, textarea, [tabindex]";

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
  let quiet: HTMLElement | null = null; // the button that goes without its ring

  function onKey(): void {
    usesKeys = true;
    quiet?.style.removeProperty("outline");
    quiet = null;
  }
  function onPointer(): void {
    usesKeys = false;
  }
  if (typeof document !== "undefined") {
    document.addEventListener("keydown", onKey, true);
    document.addEventListener("pointerdown", onPointer, true);
  }

  function focus(target: HTMLElement): void {
    if (!usesKeys && target.matches("button")) {
      quiet = target;
      target.style.outline = "none";
    }
    target.focus({ preventScroll: true }); // a long text stays at its beginning
  }

  return { focus, usesKeys: () => usesKeys };
}

/**
 * Space and Enter press a button once, however long they are held, and only the one that had the
 * focus when they went down: not that of a dialog which has opened since.
 */
export function pressOnce(): void {
  if (typeof document === "undefined") return;
  let downOn: EventTarget | null = null;

  function guard(event: KeyboardEvent): void {
    const { key, type, repeat, target } = event;
    if (key !== " " && key !== "Enter") return;
    if (type === "keydown" && !repeat) downOn = target;
    else if (target instanceof HTMLButtonElement && (repeat || target !== downOn)) {
      event.preventDefault();
    }
  }
  document.addEventListener("keydown", guard, true);
  document.addEventListener("keyup", guard, true);
}
