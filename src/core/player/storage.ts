/** Begins every storage key and the text of every daily seed. */
export const NS = "tavrin";

/** JSON values under `tavrin.<namespace>.<key>`. No operation throws. */
export interface Store {
  id: string;
  prefix: string;
  /** The value, or `def` (null when not given) when nothing readable is stored. */
  get<T = unknown>(key: string, def?: T): T;
  set<T>(key: string, value: T): T;
  remove(key: string): void;
  has(key: string): boolean;
  /** Removes every key of this namespace. */
  wipe(): void;
}

/** Text values under full keys; memory stands in for the page's life where storage is blocked. */
export interface RawStorage {
  /** Whether persistent storage works on this page. */
  works: boolean;
  /** Whether no key of the app was stored when the page began. */
  fresh: boolean;
  /** The keys of persistent storage. */
  keys(): string[];
  get(key: string): string | null;
  set(key: string, text: string): void;
  del(key: string): void;
  /** Removes every key of the app. */
  wipe(): void;
  /** Ignores every later change: what is stored now shall stand until the page is gone. */
  seal(): void;
  open(namespace: string): Store;
}

export function makeStorage(): RawStorage {
  const memory = new Map<string, string>();
  const works = probe();
  let sealed = false;

  function keys(): string[] {
    if (!works) return [];
    try {
      return Array.from({ length: localStorage.length }, (_, i) => localStorage.key(i) ?? "");
    } catch {
      return [];
    }
  }

  function get(key: string): string | null {
    if (works) {
      try {
        return localStorage.getItem(key);
      } catch {
        // reading failed: the copy in memory answers
      }
    }
    return memory.get(key) || null;
  }

  function set(key: string, text: string): void {
    if (sealed) return;
    memory.set(key, text);
    if (!works) return;
    try {
      localStorage.setItem(key, text);
    } catch {
      // full or refused: reads go on showing what storage holds
    }
  }

  function del(key: string): void {
    if (sealed) return;
    memory.delete(key);
    if (!works) return;
    try {
      localStorage.removeItem(key);
    } catch {
      // nothing to remove from
    }
  }

  function removeAll(prefix: string): void {
    for (const key of new Set([...keys(), ...Array.from(memory.keys())])) {
      if (key.startsWith(prefix)) del(key);
    }
  }

  function open(id: string): Store {
    const prefix = `${NS}.${id}.`;
    return {
      id,
      prefix,
      get<T>(key: string, def?: T): T {
        const text = get(prefix + key);
        try {
          if (text !== null) return JSON.parse(text) as T;
        } catch {
          // unreadable: the default, and the text stays
        }
        return (def === undefined ? null : def) as T;
      },
      set(key, value) {
        try {
          const text = JSON.stringify(value) as string | undefined;
          if (text !== undefined) set(prefix + key, text);
        } catch {
          // a value without a JSON form is not stored
        }
        return value;
      },
      remove: (key) => del(prefix + key),
      has: (key) => get(prefix + key) !== null,
      wipe: () => removeAll(prefix),
    };
  }

  const fresh = !keys().some((key) => key.startsWith(`${NS}.`));
  const seal = () => {
    sealed = true;
  };
  return { works, fresh, keys, get, set, del, wipe: () => removeAll(`${NS}.`), seal, open };
}

function probe(): boolean {
  try {
    localStorage.setItem("__tv__", "1");
    localStorage.removeItem("__tv__");
    return true;
  } catch {
    return holdsAnything(); // then it is only full: it can be read, and removing makes room
  }
}

function holdsAnything(): boolean {
  try {
    return localStorage.length > 0;
  } catch {
    return false;
  }
}
