/** How many bits are set in each number up to 255. */
const BITS = new Uint8Array(256);
for (let i = 1; i < 256; i++) BITS[i] = BITS[i & (i - 1)] + 1;

/**
 * Each list names some of up to eight things, as bits. Finds the first group of k lists that name k
 * things between them while a list outside the group names one of these too. The group comes as
 * bits, 0 for none; the first is the one with the lowest number. The lists of `barred` join no
 * group, and one of the others stays outside too.
 */
export function tightGroup(lists: number[], barred: number): number {
  const all = (1 << lists.length) - 1;
  const isTight = (group: number, things: number) =>
    BITS[things] === BITS[group] &&
    (group | barred) !== all &&
    lists.some((list, i) => ((group >> i) & 1) === 0 && (list & things) !== 0);

  /** Goes through the groups that differ from this one in their lowest `open` lists. */
  function search(open: number, group: number, things: number): number {
    if (BITS[things] > BITS[group] + open) return 0; // too many, whatever joins it
    if (open === 0) return isTight(group, things) ? group : 0;
    const next = open - 1;
    const found = search(next, group, things);
    if (found || (barred >> next) & 1) return found;
    return search(next, group | (1 << next), things | lists[next]);
  }
  return search(lists.length, 0, 0);
}
