/** Copies of earlier positions, the oldest first; beyond `cap` the oldest go. */
export function makeUndoStack<Entry>(cap: number) {
  let entries: Entry[] = [];

  /** Gives an entry, and forgets it and all later ones. */
  const backToIndex = (index: number): Entry | null =>
    index < 0 ? null : (entries.splice(index)[0] ?? null);

  return {
    entries: (): readonly Entry[] => entries,
    /** Begins anew, empty or with what was saved. */
    reset(saved: Entry[] = []): void {
      entries = saved.slice(-cap);
    },
    push(entry: Entry): void {
      if (entries.push(entry) > cap) entries.shift();
    },
    /** Back to the latest entry in which a person was to move; without one nothing changes. */
    backTo: (isPersons: (entry: Entry) => boolean): Entry | null =>
      backToIndex(entries.map(isPersons).lastIndexOf(true)),
    backToOldest: (): Entry | null => backToIndex(0),
  };
}
