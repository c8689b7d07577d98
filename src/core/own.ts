/**
 * Whether the record itself holds the key. A key may come from outside, from the page's address for
 * one, and be called `__proto__`.
 */
export const own = (record: object, key: string): boolean =>
  // biome-ignore lint/suspicious/noPrototypeBuiltins: Object.hasOwn is younger than the web views we serve
  Object.prototype.hasOwnProperty.call(record, key);
