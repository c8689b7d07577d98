import { clamp } from "../../core/random";
import { wrap } from "../../game-kit/rules/wrap";
import { type Climb, cameraAt, GRAV, type Platform, RUN, shortWay, W } from "./course";

/** Steers without a player, from -1 to 1: towards the lowest platform above that is within reach. */
export function botSteer(S: Climb): number {
  const aim = aimOf(S);
  if (aim === null) return 0;
  const way = shortWay(aim - S.x);
  return Math.abs(way) < 4 ? 0 : clamp(way / 30, -1, 1);
}

function aimOf(S: Climb): number | null {
  const apex = S.y + Math.max(S.vy, 0) ** 2 / (2 * GRAV);
  const lowest = cameraAt(S, apex) - 30; // the lowest height still in view by then, with some margin
  const firm = S.plats
    .filter(({ broken, kind, y }) => !broken && kind !== "crumble" && y >= lowest && y <= apex)
    .sort((a, b) => a.y - b.y);

  for (const next of firm) {
    const square = S.vy ** 2 - 2 * GRAV * (next.y - S.y);
    if (next.y <= S.floor + 1 || next.y > apex - 4 || square < 0) continue;
    const seconds = (S.vy + Math.sqrt(square)) / GRAV; // until Hop comes down to that height
    const x = xAfter(next, seconds);
    if (Math.abs(shortWay(x - S.x)) <= 0.85 * RUN * seconds + next.w / 2) return x;
  }
  if (S.floorPlat && S.floorPlat.y >= lowest) return S.floorPlat.x;
  return firm[0]?.x ?? null;
}

/** Where a platform will be in some seconds. Moving platforms turn back at the sides. */
function xAfter({ x, w, vx }: Platform, seconds: number): number {
  if (!vx) return x;
  const span = W - w;
  const thereAndBack = wrap(x - w / 2 + vx * seconds, 2 * span);
  return w / 2 + Math.min(thereAndBack, 2 * span - thereAndBack);
}
