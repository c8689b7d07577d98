/** A value on a loop of some size: from 0 to below it, also for one that is negative. */
export function wrap(value: number, size: number): number {
  const rest = value % size;
  return rest < 0 ? (rest + size) % size : rest;
}
