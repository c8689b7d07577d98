/** The start of every storage key, and of every text from which a daily seed is made. */
export const NS = "tavrin";

/** Stores JSON values under `tavrin.<namespace>.<key>`. None of its functions throws. */
export interface Store {
  id: string;
  prefix: string;
  /** Returns the value, or `def` (null by default) if nothing readable is stored. */
  get<T = unknown>(key: string, def?: T): T;
  set<T>(key: string, value: T): T;
  remove(key: string): void;
  has(key: string): boolean;
  /** Removes every key of this namespace. */
  wipe(): void;
}

/** Stores texts under full keys. If storage is blocked, they only last until the page closes. */
export interface RawStorage {
  /** Whether persistent storage works on this page. */
  works: boolean;
  /** Whether the app had nothing stored when the page opened. */
  fresh: boolean;
  /** The keys of persistent storage. */
  keys(): string[];
  get(key: string): string | null;
  set(key: string, text: string): void;
  del(key: string): void;
  /** Removes every key of the app. */
  wipe(): void;
  /** Makes this page ignore all later changes, so that what is stored now stays as it is. */
  seal(): void;
  open(namespace: string): Store;
}

export function makeStorage(): RawStorage {
  const memory = new Map<string, string>();
  const works = probe();
  let isSealed = false;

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
        // reading failed: use the copy in memory
      }
    }
    return memory.get(key) || null;
  }

  function set(key: string, text: string): void {
    if (isSealed) return;
    memory.set(key, text);
    if (!works) return;
    try {
      localStorage.setItem(key, text);
    } catch {
      // full or refused: `get` goes on returning what is in storage
    }
  }

  function del(key: string): void {
    if (isSealed) return;
    memory.delete(key);
    if (!works) return;
    try {
      localStorage.removeItem(key);
    } catch {
      // storage is blocked: there is nothing to remove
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
          // unreadable: return the default, and leave the text in storage
        }
        return (def === undefined ? null : def) as T;
      },
      set(key, value) {
        try {
          const text = JSON.stringify(value) as string | undefined;
          if (text !== undefined) set(prefix + key, text);
        } catch {
          // a value that can't be written as JSON is not stored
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
    isSealed = true;
  };
  return { works, fresh, keys, get, set, del, wipe: () => removeAll(`${NS}.`), seal, open };
}

function probe(): boolean {
  try {
    localStorage.setItem("__tv__", "1");
    localStorage.removeItem("__tv__");
    return true;
  } catch {
    return hasEntries(); // then it is only full: it can be read, and removing keys makes room
  }
}

function hasEntries(): boolean {
  try {
    return localStorage.length > 0;
  } catch {
    return false;
  }
}
