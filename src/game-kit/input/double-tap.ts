/** So little time and way lie between the halves of a double tap, in ms and pixels. */
const SOON = 300;
const NEAR = 12;

/**
 * Tells of each press on a board whether it is the second half of a double tap. It is for drawn boards
 * with small cells, where quick taps side by side all count; `data-once` does for everything else.
 */
export function makeDoubleTaps(): (press: MouseEvent) => boolean {
  let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY };
  return ({ clientX: x, clientY: y, timeStamp: at }) => {
    const isSecond = at - last.at < SOON && Math.hypot(x - last.x, y - last.y) < NEAR;
    if (!isSecond) last = { x, y, at };
    return isSecond;
  };
}
