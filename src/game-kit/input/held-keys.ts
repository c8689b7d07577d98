import { Tavrin } from "../../core/tavrin";
import { onKey } from "./keys";

/**
 * Follows keys that move something while they are held: arrows by their names, letters in lower
 * case and on any keyboard layout. `onPress` runs whenever one of them goes down.
 */
export function trackKeys(keys: readonly string[], onPress: () => void) {
  const held = new Set<string>();
  const nameOf = (event: KeyboardEvent) =>
    keys.find((key) => (key.length === 1 ? Tavrin.keyIs(event, key) : event.key === key));

  onKey((event) => {
    const key = nameOf(event);
    if (!key) return false;
    held.add(key);
    onPress();
    return true;
  });
  window.addEventListener("keyup", (event) => held.delete(nameOf(event) ?? ""));

  const release = () => held.clear();
  window.addEventListener("blur", release); // where the key is let go then, nobody tells

  return {
    /** Which of two opposite keys is held: -1, 1, or 0 for none or both. */
    axis: (back: string, forth: string): number => Number(held.has(forth)) - Number(held.has(back)),
    release,
  };
}
