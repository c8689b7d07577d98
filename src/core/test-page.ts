import type { Tavrin as Core } from "./tavrin";

/** A device with empty storage; every page that is opened from now on finds it. */
export function newDevice(): Map<string, string> {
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
  Object.defineProperty(globalThis, "localStorage", { value: storage, configurable: true });
  return texts;
}

let pages = 0;

/** Loads the core afresh, as each page of the app does, in English, and notes the titles of its notices. */
export async function openPage(): Promise<{ page: Core; notices: string[] }> {
  const { Tavrin } = (await import(`./tavrin?page=${pages++}`)) as typeof import("./tavrin");
  Tavrin.state.settings.lang = "en";
  const notices: string[] = [];
  Object.assign(Tavrin.ui, {
    toast: ({ title = "" }) => void notices.push(title),
    refreshCoins() {},
    coinFly() {},
  });
  return { page: Tavrin, notices };
}
