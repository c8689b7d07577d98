import { Tavrin } from "../../core/tavrin";
import { isPress } from "./press-key";

export interface KeyOptions {
  /** The keys that act again while they are held, such as a cursor's. Any other acts once. */
  repeats?(event: KeyboardEvent): boolean;
  /** Whether the game takes this Space or Enter from the button that has the focus. */
  takesPress?(event: KeyboardEvent): boolean;
  /** Whether Tab is the game's now, also where it does nothing. Shift+Tab always leads to the buttons. */
  takesTab?(): boolean;
}

/**
 * Hands the page's keys to `act`, which tells whether it used the key. Keys are left alone while a
 * dialog is open, and where a field or a button uses them itself. Those with Ctrl, Cmd or Alt are the
 * browser's, but for undo.
 */
export function onKey(act: (event: KeyboardEvent) => boolean, options: KeyOptions = {}): void {
  const used = new Set<string>(); // keys that were the game's when they last went down

  function isControls(event: KeyboardEvent): boolean {
    const isButtons = isPress(event) && !options.takesPress?.(event);
    const controls = isButtons ? `${FIELDS}, button` : FIELDS;
    return event.target instanceof Element && event.target.closest(controls) !== null;
  }

  /** Ctrl alone is a key like any other. */
  const isBrowsers = (event: KeyboardEvent) =>
    (withModifier(event) && event.key !== "Control" && !Tavrin.undoKey(event)) ||
    (event.key === "Tab" && (event.shiftKey || !options.takesTab?.()));

  window.addEventListener("keydown", (event) => {
    if (!event.repeat) used.delete(event.key);
    if (Tavrin.ui.dialogOpen() || isControls(event) || isBrowsers(event)) return;
    const acts = (!event.repeat || options.repeats?.(event)) && act(event);
    if (acts || event.key === "Tab") {
      used.add(event.key);
      Tavrin.ui.leaveButtons();
    }
    if (used.has(event.key)) event.preventDefault();
  });
  // some browsers click with the end of the key
  window.addEventListener("keyup", (event) => {
    if (used.delete(event.key) && isPress(event)) event.preventDefault();
  });
}

const FIELDS = "input, textarea, select, [contenteditable]";

/** Whether a key is held together with Ctrl, Cmd or Alt, and so means something else. */
export const withModifier = (event: KeyboardEvent): boolean =>
  event.ctrlKey || event.metaKey || event.altKey;

/** Persian and Arabic keyboards type digits of their own. */
const DIGITS = ["0123456789", "۰۱۲۳۴۵۶۷۸۹", "٠١٢٣٤٥٦٧٨٩"];

/** The digit that a sign is, in whatever script; null for any other sign. */
function digitOf(sign: string): number | null {
  const digit = sign.length === 1 ? Math.max(...DIGITS.map((digits) => digits.indexOf(sign))) : -1;
  return digit < 0 ? null : digit;
}

/** The digit of a key, or null. French keyboards type digits with Shift only: there its place tells. */
export function typedDigit({ key, code, shiftKey }: KeyboardEvent): number | null {
  const place = shiftKey ? null : /^Digit(\d)$/.exec(code)?.[1];
  return digitOf(key) ?? (place ? Number(place) : null);
}

/** A typed text with its digits, in whatever script, as 0 to 9. */
export const plainDigits = (text: string): string =>
  Array.from(text, (sign) => digitOf(sign) ?? sign).join("");
