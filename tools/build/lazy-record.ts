/** Adds the entries of `texts` to `target`. Each is parsed from JSON when it is first read. */
export function lazyRecord<T extends object>(target: T, texts: Record<string, string>): T {
  for (const key of Object.keys(texts)) {
    Object.defineProperty(target, key, {
      configurable: true,
      enumerable: true,
      get() {
        const value: unknown = JSON.parse(texts[key] as string);
        Object.defineProperty(target, key, { value });
        return value;
      },
    });
  }
  return target;
}
