import { Tavrin } from "../../core/tavrin";
import { isArrow } from "./arrows";
import { isPress } from "./press-key";

export interface KeyOptions {
  /** Whether a key repeats while it is held, as those of a cursor do. Other keys act once. */
  repeats?(event: KeyboardEvent): boolean;
  /** Whether the game takes this Space or Enter from the button that has the focus. */
  takesPress?(event: KeyboardEvent): boolean;
  /**
   * Whether the game takes Tab now, even if Tab does nothing. Shift+Tab always leads to a button.
   */
  takesTab?(): boolean;
}

/**
 * Passes the page's keys to `act`, which returns whether it used the key. Keys are left alone while
 * a dialog is open, and when a field or a button uses them itself. Those with Ctrl, Cmd or Alt are
 * left to the browser, except for undo.
 */
export function onKey(act: (event: KeyboardEvent) => boolean, options: KeyOptions = {}): void {
  const used = new Set<string>(); // keys that the game used when they were last pressed

  function isForControl(event: KeyboardEvent): boolean {
    const isForButton = isPress(event) && !options.takesPress?.(event);
    const controls = isForButton ? `${FIELDS}, button` : FIELDS;
    return event.target instanceof Element && event.target.closest(controls) !== null;
  }

  /** Ctrl pressed alone is a key like any other. */
  const isForBrowser = (event: KeyboardEvent) =>
    (withModifier(event) && event.key !== "Control" && !Tavrin.undoKey(event)) ||
    (event.key === "Tab" && (event.shiftKey || !options.takesTab?.()));

  window.addEventListener("keydown", (event) => {
    if (!event.repeat) used.delete(event.key);
    if (Tavrin.ui.dialogOpen() || isForControl(event) || isForBrowser(event)) return;
    const acts = (!event.repeat || options.repeats?.(event)) && act(event);
    if (acts || event.key === "Tab") {
      used.add(event.key);
      Tavrin.ui.leaveButtons();
    }
    if (used.has(event.key)) event.preventDefault();
  });
  // some browsers click when the key is released
  window.addEventListener("keyup", (event) => {
    if (used.delete(event.key) && isPress(event)) event.preventDefault();
  });
}

const FIELDS = "input, textarea, select, [contenteditable]";

/**
 * Whether a key is pressed together with Ctrl, Cmd or Alt, which gives it another meaning. Ctrl means
 * nothing with an arrow or Space, and players may hold it, as it is a key of its own in some games.
 */
export const withModifier = (event: KeyboardEvent): boolean =>
  (event.ctrlKey && !isArrow(event) && event.key !== " ") || event.metaKey || event.altKey;

/** Persian and Arabic keyboards type their own digits. */
const DIGITS = ["0123456789", "۰۱۲۳۴۵۶۷۸۹", "٠١٢٣٤٥٦٧٨٩"];

/** The value of a digit in any of these scripts; null for any other character. */
function digitOf(sign: string): number | null {
  const digit = sign.length === 1 ? Math.max(...DIGITS.map((digits) => digits.indexOf(sign))) : -1;
  return digit < 0 ? null : digit;
}

/**
 * The digit of a key, or null. French keyboards need Shift for digits, so the position counts, too.
 */
export function typedDigit({ key, code, shiftKey }: KeyboardEvent): number | null {
  const place = shiftKey ? null : /^Digit(\d)$/.exec(code)?.[1];
  return digitOf(key) ?? (place ? Number(place) : null);
}

/** Replaces the digits of any script in a typed text by 0 to 9. */
export const plainDigits = (text: string): string =>
  Array.from(text, (sign) => digitOf(sign) ?? sign).join("");
