/**
 * Tells of each press on a board whether it is the second half of a double tap. It is for drawn boards
 * with small cells, where quick taps side by side all count; `data-once` does for everything else.
 * Less than `soon` ms and `near` pixels lie between the halves. Who taps on at that pace means it.
 */
export function makeDoubleTaps(soon = 300, near = 12): (press: MouseEvent) => boolean {
  let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, isQuick: false };
  return ({ clientX: x, clientY: y, timeStamp: at }) => {
    const isQuick = at - last.at < soon && Math.hypot(x - last.x, y - last.y) < near;
    const isSecond = isQuick && !last.isQuick;
    last = { x, y, at, isQuick };
    return isSecond;
  };
}
