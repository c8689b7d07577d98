/** Wraps a value, even a negative one, into the range from 0 to below `size`. */
export function wrap(value: number, size: number): number {
  const rest = value % size;
  return rest < 0 ? (rest + size) % size : rest;
}
