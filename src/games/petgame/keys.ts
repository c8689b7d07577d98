import { Tavrin } from "../../core/tavrin";
import { withModifier } from "../../game-kit/input/keys";

/**
 * Captures every key on the page, so that no paw on the keyboard can leave the game or press a
 * button. Keys in open dialogs and the browser's own shortcuts still work.
 */
export function takeKeys(onPress: () => void): void {
  function take(event: KeyboardEvent): boolean {
    if (Tavrin.ui.dialogOpen() || withModifier(event)) return false;
    event.preventDefault();
    event.stopImmediatePropagation();
    return true;
  }

  const press = (event: KeyboardEvent) => {
    if (!take(event) || event.repeat) return;
    Tavrin.audio.unlock();
    onPress();
  };
  window.addEventListener("keydown", press, true);
  // some browsers press a button when Space is released
  window.addEventListener("keyup", take, true);
}
