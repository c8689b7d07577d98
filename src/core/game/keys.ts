import { dialogOpen } from "../ui/dialogs";

/** The Latin letter that was typed, in lower case; empty for any other key. */
const latin = (event: KeyboardEvent): string =>
  /^[a-z]$/i.test(event.key ?? "") ? event.key.toLowerCase() : "";

/**
 * Whether a key is the shortcut `letter` (lower-case Latin) on any keyboard layout. On Latin
 * layouts the typed letter decides, on others the position of the key.
 */
export const keyIs = (event: KeyboardEvent, letter: string): boolean =>
  latin(event) ? latin(event) === letter : event.code === `Key${letter.toUpperCase()}`;

/** Whether a key means undo: U, Ctrl+Z or Cmd+Z. */
export function undoKey(event: KeyboardEvent | null | undefined): boolean {
  if (!event || event.altKey) return false;
  if (event.ctrlKey || event.metaKey) return !event.shiftKey && keyIs(event, "z");
  return keyIs(event, "u");
}

const TYPING = "input, textarea, select, [contenteditable]:not([contenteditable=false])";

/**
 * Makes Escape and Backspace leave the game, unless the key is meant for a field, a dialog or the
 * page. A page that uses one of these keys itself prevents its default action.
 */
export function onBackKey(leave: () => void): void {
  window.addEventListener("keydown", (event) => {
    if (event.key !== "Escape" && event.key !== "Backspace") return;
    if (event.ctrlKey || event.metaKey || event.altKey || event.shiftKey || event.repeat) return;
    if (event.target instanceof Element && event.target.closest(TYPING)) return;
    if (dialogOpen()) return;
    // all other listeners must run first, including those that were added later
    setTimeout(() => {
      if (!event.defaultPrevented && !dialogOpen()) leave();
    });
  });
}
