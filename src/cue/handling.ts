// How a finger moves the cue. `c` is the cue ball's centre, `p` and `q` are positions of the finger.

/** One fine turn, in radians. */
export const FINE_STEP = 0.002;
/** By how much the cue turns, as a fraction of a drag around the ball. */
export const TURN_SPEEDS = { slow: 0.25, medium: 0.5, normal: 1 };

/** Whether a movement is within 40° of straight back from the aim. */
export function pullsBack(angle: number, dx: number, dy: number): boolean {
  if (dx * dx + dy * dy < 1e-12) return false;
  const off = Math.atan2(dy, dx) - (angle + Math.PI);
  return Math.abs(Math.atan2(Math.sin(off), Math.cos(off))) < 0.698;
}

/** Whether a point is `from` to `to` behind the ball, and at most `tol` away from the aim line. */
export function onStick(
  angle: number,
  cx: number,
  cy: number,
  px: number,
  py: number,
  from: number,
  to: number,
  tol: number,
): boolean {
  const ux = Math.cos(angle);
  const uy = Math.sin(angle);
  const behind = -((px - cx) * ux + (py - cy) * uy);
  return behind >= from && behind <= to && Math.abs((px - cx) * uy - (py - cy) * ux) <= tol;
}

/** The angle of a move around the ball. Nearer than `minR`, it turns no faster than at `minR`. */
export function turnStep(
  cx: number,
  cy: number,
  px: number,
  py: number,
  qx: number,
  qy: number,
  minR: number,
): number {
  const radius = Math.hypot(px - cx, py - cy);
  if (radius < 1e-9) return 0;
  const across = ((px - cx) * (qy - py) - (py - cy) * (qx - px)) / radius;
  return across / Math.max(radius, minR);
}

/** The power of a drag to the right along a bar; four fifths of its width give full power. */
export const barPower = (dx: number, width: number): number =>
  width > 0 ? Math.max(0, Math.min(1, dx / (0.8 * width))) : 0;
