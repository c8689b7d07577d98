import { Tavrin } from "../../core/tavrin";
import { type KeyOptions, onKey } from "./keys";

/** The keys that `sideways` reads. */
export const SIDE_KEYS = ["ArrowLeft", "a", "ArrowRight", "d"];

/**
 * Tracks keys that move something while they are held. `keys` names arrows and Space as `event.key`
 * does, and letters in lower case, which work on any keyboard layout. `onPress` runs whenever one
 * of them is pressed.
 */
export function trackKeys(
  keys: readonly string[],
  onPress: (key: string) => void,
  takesPress?: KeyOptions["takesPress"],
) {
  const held = new Set<string>();
  const nameOf = (event: KeyboardEvent) =>
    keys.find((key) => (/^[a-z]$/.test(key) ? Tavrin.keyIs(event, key) : event.key === key));

  onKey(
    (event) => {
      const key = nameOf(event);
      if (!key) return false;
      held.add(key); // also on a repeat: a key that is still down works again after a dialog
      if (!event.repeat) onPress(key);
      return true;
    },
    { repeats: () => true, takesPress },
  );
  const release = () => held.clear();
  window.addEventListener("keyup", (event) => {
    // a Mac doesn't report keys that are released while Cmd is down
    if (event.key === "Meta") release();
    else held.delete(nameOf(event) ?? "");
  });
  window.addEventListener("blur", release); // the page won't see the key being released

  return {
    isHeld: (key: string): boolean => held.has(key),
    /** Which of two opposite keys is held: -1, 1, or 0 for none or both. */
    axis: (back: string, forth: string): number => Number(held.has(forth)) - Number(held.has(back)),
    /** The same for left and right, with the arrows or A and D. */
    sideways: (): number =>
      Number(held.has("ArrowRight") || held.has("d")) -
      Number(held.has("ArrowLeft") || held.has("a")),
    release,
  };
}
