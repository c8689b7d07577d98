/** Copies of earlier positions, oldest first. Beyond `cap`, the oldest are dropped. */
export function makeUndoStack<Entry>(cap: number) {
  let entries: Entry[] = [];

  /** Returns an entry, and removes it and all later ones. */
  const backToIndex = (index: number): Entry | null =>
    index < 0 ? null : (entries.splice(index)[0] ?? null);

  return {
    entries: (): readonly Entry[] => entries,
    /** Starts over, empty or with saved entries. */
    reset(saved: Entry[] = []): void {
      entries = saved.slice(-cap);
    },
    push(entry: Entry): void {
      if (entries.push(entry) > cap) entries.shift();
    },
    /** Goes back to the last entry where a person was to move. Returns null if there is none. */
    backTo: (isPersons: (entry: Entry) => boolean): Entry | null =>
      backToIndex(entries.map(isPersons).lastIndexOf(true)),
    backToOldest: (): Entry | null => backToIndex(0),
  };
}
