/** What the record itself holds under a key; the key may come from storage and be called `constructor`. */
export const entry = <T>(record: Record<string, T>, key: string): T | undefined =>
  Object.keys(record).includes(key) ? record[key] : undefined;

/** A record whose values are made when they are first read: a page begins with few of the drawings. */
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

/** A number of a drawing, to two decimals. */
export const rounded = (value: number): number => Math.round(value * 100) / 100;

/** The drawing with more shapes over all that it has; unchanged when its end is missing. */
export const drawnOver = (svg: string, shapes: string): string =>
  svg.replace(/<\/svg>\s*$/, () => `${shapes}</svg>\n`);

/** The drawing with more shapes right before the first occurrence of `mark`. */
export const drawnBefore = (svg: string, mark: string, shapes: string): string =>
  svg.replace(mark, () => shapes + mark);
