import type { RawStorage } from "./storage";

interface EraseNeeds {
  cloud: { wipe(): void } | null;
}

export function makeErase(core: EraseNeeds, raw: RawStorage, reload: () => void) {
  /** Reloads the page from storage, which the old page can't change any more. */
  function reloadWithoutSaving(): void {
    raw.seal();
    reload();
  }

  /** Erases everything that the app has stored, including data of games that were removed. */
  function eraseAll(): void {
    (core.cloud ?? raw).wipe();
    reloadWithoutSaving();
  }

  return { eraseAll, reloadWithoutSaving };
}
