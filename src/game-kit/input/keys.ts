import { Tavrin } from "../../core/tavrin";
import { isPress } from "./press-key";

/**
 * Hands the page's keys to `act`, which tells whether it used the key. Keys are left alone while a
 * dialog is open, and where a field or a button uses them itself.
 */
export function onKey(act: (event: KeyboardEvent) => boolean): void {
  window.addEventListener("keydown", (event) => {
    if (Tavrin.$(".tv-scrim") || isControls(event)) return;
    if (act(event)) event.preventDefault();
  });
}

const FIELDS = "input, textarea, select, [contenteditable]";

function isControls(event: KeyboardEvent): boolean {
  const controls = isPress(event) ? `${FIELDS}, button` : FIELDS;
  return event.target instanceof Element && event.target.closest(controls) !== null;
}

/** Whether a key is held together with Ctrl, Cmd or Alt, and so means something else. */
export const withModifier = (event: KeyboardEvent): boolean =>
  event.ctrlKey || event.metaKey || event.altKey;

/** Persian and Arabic keyboards type digits of their own. */
const DIGITS = ["0123456789", "۰۱۲۳۴۵۶۷۸۹", "٠١٢٣٤٥٦٧٨٩"];

/** The digit that a key types, in whatever script; null for any other key. */
export function typedDigit(key: string): number | null {
  const digit = key.length === 1 ? Math.max(...DIGITS.map((digits) => digits.indexOf(key))) : -1;
  return digit < 0 ? null : digit;
}
