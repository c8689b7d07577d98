/**
 * Whether the record itself has the key. Keys can come from outside, for example from the page's
 * address, and may be called `__proto__`.
 */
export const own = (record: object, key: string): boolean =>
  // biome-ignore lint/suspicious/noPrototypeBuiltins: older web views lack Object.hasOwn
  Object.prototype.hasOwnProperty.call(record, key);
