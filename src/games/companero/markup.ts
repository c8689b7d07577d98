/** The record's own value for a key. Stored keys may be anything, even `constructor`. */
export const entry = <T>(record: Record<string, T>, key: string): T | undefined =>
  Object.keys(record).includes(key) ? record[key] : undefined;

/** A record whose values are made when first read, because a page starts with few of the drawings. */
export function lazily<T>(makers: Record<string, () => T>): Record<string, T> {
  const record: Record<string, T> = {};
  for (const [key, make] of Object.entries(makers)) {
    let made: T | undefined;
    const get = () => {
      made = made ?? make();
      return made;
    };
    Object.defineProperty(record, key, { get, enumerable: true });
  }
  return record;
}

/** Rounds a number for a drawing to two decimals. */
export const rounded = (value: number): number => Math.round(value * 100) / 100;

/** The drawing with `shapes` added on top; unchanged if its closing tag is missing. */
export const drawnOver = (svg: string, shapes: string): string =>
  svg.replace(/<\/svg>\s*$/, () => `${shapes}</svg>\n`);

/** The drawing with `shapes` inserted right before the first occurrence of `mark`. */
export const drawnBefore = (svg: string, mark: string, shapes: string): string =>
  svg.replace(mark, () => shapes + mark);
