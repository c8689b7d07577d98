import { Tavrin } from "../../core/tavrin";
import { withModifier } from "../../game-kit/input/keys";

/**
 * Takes every key of the page, so that no paw on the keyboard leaves the game or presses a button.
 * Dialogs and the browser's own shortcuts keep theirs.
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
  // some browsers press a button with the end of Space
  window.addEventListener("keyup", take, true);
}
