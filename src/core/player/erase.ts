import type { RawStorage } from "./storage";

interface EraseNeeds {
  cloud: { wipe(): void } | null;
}

export function makeErase(core: EraseNeeds, raw: RawStorage, reload: () => void) {
  /** Loads the page anew from what is stored; nothing that it still does changes that. */
  function startAnew(): void {
    raw.seal();
    reload();
  }

  /** Erases all that the app ever stored, also of games that it no longer has. */
  function eraseAll(): void {
    (core.cloud ?? raw).wipe();
    startAnew();
  }

  return { eraseAll, startAnew };
}
