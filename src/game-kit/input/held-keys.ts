import { Tavrin } from "../../core/tavrin";
import { type KeyOptions, onKey } from "./keys";

/** The keys that `sideways` reads. */
export const SIDE_KEYS = ["ArrowLeft", "a", "ArrowRight", "d"];

/**
 * Follows keys that move something while they are held: arrows and Space by their names, letters in
 * lower case and on any keyboard layout. `onPress` runs whenever one of them goes down.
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
      held.add(key); // also by a repeat: a key that is still down steers again after a dialog
      if (!event.repeat) onPress(key);
      return true;
    },
    { repeats: () => true, takesPress },
  );
  const release = () => held.clear();
  window.addEventListener("keyup", (event) => {
    // a Mac tells nothing of the keys that are let go while Cmd is down
    if (event.key === "Meta") release();
    else held.delete(nameOf(event) ?? "");
  });
  window.addEventListener("blur", release); // where the key is let go then, nobody tells

  return {
    isHeld: (key: string): boolean => held.has(key),
    /** Which of two opposite keys is held: -1, 1, or 0 for none or both. */
    axis: (back: string, forth: string): number => Number(held.has(forth)) - Number(held.has(back)),
    /** The same for left and right, by arrows or by A and D. */
    sideways: (): number =>
      Number(held.has("ArrowRight") || held.has("d")) -
      Number(held.has("ArrowLeft") || held.has("a")),
    release,
  };
}
