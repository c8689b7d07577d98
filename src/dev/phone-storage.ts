/** The part of the browser's storage that belongs to one phone. */
export function phoneStorage(phone: string): Storage {
  // Fetched once: `emulatePhone` later puts this object in place of `localStorage`, and fetching
  // it again would make each call end up here forever.
  const whole = window.localStorage;
  // The colon ends the name, so `phone 1` doesn't match the keys of `phone 10`.
  const prefix = `${phone}: `;
  const keys = () => Object.keys(whole).filter((key) => key.startsWith(prefix));
  return {
    get length() {
      return keys().length;
    },
    key: (i) => keys()[i]?.slice(prefix.length) ?? null,
    getItem: (key) => whole.getItem(prefix + key),
    setItem: (key, text) => whole.setItem(prefix + key, text),
    removeItem: (key) => whole.removeItem(prefix + key),
    clear() {
      // `keys()` is a finished list, so removing entries meanwhile skips none.
      for (const key of keys()) whole.removeItem(key);
    },
  };
}
