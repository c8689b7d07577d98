/** The months of the Gregorian or the Persian calendar, over local dates at midnight. */
export interface Calendar {
  /** Whether it is the Persian calendar, which a web view may lack. */
  persian: boolean;
  /** The date's day of the month. */
  day(date: Date): number;
  /** The date n days later. */
  add(date: Date, n: number): Date;
  /** The first day of the date's month. */
  start(date: Date): Date;
  /** The number of days in the month that begins on `first`. */
  length(first: Date): number;
  /** The first day of the month after the one that begins on `first`. */
  next(first: Date): Date;
  /** The first day of the month before. */
  prev(first: Date): Date;
}

export function makeCal(persian: boolean): Calendar {
  const format = persian ? persianDay() : null;
  const day = (date: Date) => (format ? Number(format.format(date)) : date.getDate());
  // built from year, month and day: a day on which the clocks change isn't 24 hours long
  const add = (date: Date, n: number) =>
    new Date(date.getFullYear(), date.getMonth(), date.getDate() + n);
  const start = (date: Date) => add(date, 1 - day(date));
  function length(first: Date): number {
    let n = 1;
    while (day(add(first, n)) !== 1) n++;
    return n;
  }
  return {
    persian: format !== null,
    day,
    add,
    start,
    length,
    next: (first) => add(first, length(first)),
    prev: (first) => start(add(first, -1)),
  };
}

function persianDay(): Intl.DateTimeFormat | null {
  try {
    const format = new Intl.DateTimeFormat("en-u-ca-persian-nu-latn", { day: "numeric" });
    return format.resolvedOptions().calendar === "persian" ? format : null;
  } catch {
    return null;
  }
}
