import type { Tavrin as Core } from "./tavrin";
import type { ToastOptions } from "./ui/notices";

/** Sets up a device with empty storage, for all pages that are opened from now on. */
export function newDevice(): Map<string, string> {
  setStorage("sessionStorage");
  return setStorage("localStorage");
}

function setStorage(name: "localStorage" | "sessionStorage"): Map<string, string> {
  const texts = new Map<string, string>();
  const storage: Partial<Storage> = {
    get length() {
      return texts.size;
    },
    key: (i) => Array.from(texts.keys())[i] ?? null,
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => void texts.set(key, text),
    removeItem: (key) => void texts.delete(key),
  };
  Object.defineProperty(globalThis, name, { value: storage, configurable: true });
  return texts;
}

let pages = 0;

/**
 * Loads a new copy of the core, as each page of the app does, in English. `told` returns the titles
 * of the awards that the page announces.
 */
export async function openPage(): Promise<{ page: Core; told(): string[] }> {
  const { Tavrin } = (await import(`./tavrin?page=${pages++}`)) as typeof import("./tavrin");
  Tavrin.state.settings.lang = "en";
  const notices: string[] = [];
  Object.assign(Tavrin.ui, {
    toast({ title = "", onGone }: ToastOptions) {
      notices.push(title);
      onGone?.();
    },
    refreshCoins() {},
    coinFly() {},
  });
  function told(): string[] {
    Tavrin.achievements.announceAwards();
    return notices.splice(0);
  }
  return { page: Tavrin, told };
}
