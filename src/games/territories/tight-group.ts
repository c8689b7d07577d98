/** How many bits are set in each number up to 255. */
const BITS = new Uint8Array(256);
for (let i = 1; i < 256; i++) BITS[i] = BITS[i & (i - 1)] + 1;

/**
 * Each list is a set of up to eight things, as bits. Looks for a group of k lists that have exactly k
 * things between them, at least one of which is also in a list outside the group. Returns the lists of
 * the group as bits: the lowest such number, or 0 if there is no group. Lists in `barred` can't be in
 * the group, and at least one other list must stay outside it.
 */
export function tightGroup(lists: number[], barred: number): number {
  const all = (1 << lists.length) - 1;
  const isTight = (group: number, things: number) =>
    BITS[things] === BITS[group] &&
    (group | barred) !== all &&
    lists.some((list, i) => ((group >> i) & 1) === 0 && (list & things) !== 0);

  /** Tries all choices from the lowest `open` lists, in addition to those already in `group`. */
  function search(open: number, group: number, things: number): number {
    if (BITS[things] > BITS[group] + open) return 0; // too many things, whichever lists are added
    if (open === 0) return isTight(group, things) ? group : 0;
    const next = open - 1;
    const found = search(next, group, things);
    if (found || (barred >> next) & 1) return found;
    return search(next, group | (1 << next), things | lists[next]);
  }
  return search(lists.length, 0, 0);
}
