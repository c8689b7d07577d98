import type { RawStorage } from "./storage";

interface EraseNeeds {
  cloud: { wipe(): void } | null;
}

export function makeErase(core: EraseNeeds, raw: RawStorage, reload: () => void) {
  /** Reloads the page with what is stored now. The old page can't change any of it before it closes. */
  function startAnew(): void {
    raw.seal();
    reload();
  }

  /** Erases everything that the app has ever stored, including data of games that have been removed. */
  function eraseAll(): void {
    (core.cloud ?? raw).wipe();
    startAnew();
  }

  return { eraseAll, startAnew };
}
