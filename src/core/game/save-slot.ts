import type { Store } from "../player/storage";

interface SlotNeeds {
  onResume(hook: () => void): void;
  startAnew(): void;
}

/**
 * Where a page keeps its game. Every day's daily has a slot of its own, beside the ordinary game's.
 * When another tab has played on while this one was hidden, the other's game stands.
 */
export function makeSaveSlot(core: SlotNeeds, store: Store, day: string | null) {
  const key = day ? `session.daily.${day}` : "session";
  let left: string | null = null; // what this page left there, while it is hidden

  const read = () => store.get<Record<string, unknown> | null>(key);
  const isOvertaken = () => left !== null && left !== JSON.stringify(read());

  /** Stores a game; null empties the slot. */
  function write(game: object | null): void {
    if (isOvertaken()) return;
    if (game) store.set(key, game);
    else store.remove(key);
    if (document.hidden) left = JSON.stringify(read());
  }

  core.onResume(() => {
    if (isOvertaken()) core.startAnew();
    left = null;
  });

  return { read, write };
}
