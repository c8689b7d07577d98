/** A priority queue: `take` removes the item that `compare` sorts first. */
export function makeHeap<T>(compare: (a: T, b: T) => number) {
  // A binary heap: the parent of index i is at (i - 1) >> 1 and never sorts after its child, so
  // the first item is next.
  const items: T[] = [];

  function add(item: T): void {
    let at = items.length;
    for (; at > 0 && compare(item, items[(at - 1) >> 1]) < 0; at = (at - 1) >> 1) {
      items[at] = items[(at - 1) >> 1];
    }
    items[at] = item;
  }

  function take(): T | undefined {
    const first = items[0];
    // The last item fills the gap at the top, then sinks below any child that sorts before it.
    const last = items.pop();
    if (last === undefined || items.length === 0) return first;
    let at = 0;
    for (let child = 1; child < items.length; child = 2 * at + 1) {
      if (child + 1 < items.length && compare(items[child + 1], items[child]) < 0) child++;
      if (compare(items[child], last) >= 0) break;
      items[at] = items[child];
      at = child;
    }
    items[at] = last;
    return first;
  }

  return { add, take };
}
