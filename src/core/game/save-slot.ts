import type { Store } from "../player/storage";

interface SlotNeeds {
  onResume(hook: () => void): void;
  reloadWithoutSaving(): void;
}

/**
 * Where a page saves one game. If another tab plays on while this one is hidden, the other tab's
 * game is kept.
 */
export function makeSaveSlot(core: SlotNeeds, store: Store, key: string) {
  const read = () => store.get<Record<string, unknown> | null>(key);
  const readWhileHidden = () => (document.hidden ? JSON.stringify(read()) : null);

  /** What was stored when this page last looked; null while it is shown. */
  let lastSeen = readWhileHidden();
  const isOvertaken = () => lastSeen !== null && lastSeen !== JSON.stringify(read());

  /** Stores a game; null empties the slot. */
  function write(game: object | null): void {
    if (isOvertaken()) return;
    if (game) store.set(key, game);
    else store.remove(key);
    lastSeen = readWhileHidden();
  }

  core.onResume(() => {
    if (isOvertaken()) core.reloadWithoutSaving();
    lastSeen = null;
  });

  return { read, write };
}

export type SaveSlot = ReturnType<typeof makeSaveSlot>;
