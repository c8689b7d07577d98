/**
 * Tells of each press whether it is the second half of a double tap: less than `soon` ms and `near`
 * pixels lie between the two. Who taps on means it, and only a clearly longer pause ends such a run.
 */
export function makeDoubleTaps(soon = 300, near = 12): (press: MouseEvent) => boolean {
  let last = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY, goesOn: false };
  return ({ clientX: x, clientY: y, timeStamp: at }) => {
    const pause = Math.hypot(x - last.x, y - last.y) < near ? at - last.at : Infinity;
    const isSecond = pause < soon && !last.goesOn;
    last = { x, y, at, goesOn: pause < 2 * soon };
    return isSecond;
  };
}
