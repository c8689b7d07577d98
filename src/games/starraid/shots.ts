/*
 * Moves both sides' shots by one step and settles what they hit. A raider that runs out of `hp`
 * goes through `kill` and then `drop`; a hit on the ship goes through `hurt`. Both loops run
 * backwards, so removing a shot doesn't skip another.
 */
import { rad } from "./difficulty";
import { drop } from "./pickups";
import { DT, H, PR, type Raid, type RaidEvent, type Raider, type Spot, W } from "./raid";
import { kill } from "./raiders";
import { hurt, touchesShip } from "./ship";

const SHOT_SPEED = 540; // units per second
const ENEMY_SHOT_RADIUS = 4;
const FLASH = 0.12; // seconds that a raider flashes after a hit

const isPastSide = ({ x }: Spot): boolean => x < -10 || x > W + 10;

function isHit(S: Raid, raider: Raider, { x, y }: Spot): boolean {
  const r = rad(S, raider);
  // The flagship is wider than it is high: an r of 28 gives a reach of 30 sideways but 15.4 + 6 =
  // 21.4 up and down.
  const height = raider.k === "k" ? 0.55 * r : r;
  return (
    raider.st !== "wait" && Math.abs(x - raider.x) < r + 2 && Math.abs(y - raider.y) < height + 6
  );
}

export function moveOwnShots(S: Raid, events: RaidEvent[]): void {
  for (let i = S.pb.length - 1; i >= 0; i--) {
    const shot = S.pb[i];
    shot.y -= SHOT_SPEED * DT;
    shot.x += shot.vx * DT;
    const isGone = shot.y < -20 || isPastSide(shot);
    const raider = !isGone && S.foes.find((foe) => isHit(S, foe, shot));
    if (isGone || raider) S.pb.splice(i, 1);
    if (!raider) continue;
    S.hits++;
    raider.fl = FLASH;
    if (--raider.hp > 0) events.push({ e: "hit", k: raider.k, x: raider.x, y: raider.y });
    else {
      // `drop` can still read kind and place from `raider`, since `kill` only takes it off the
      // list.
      kill(S, raider, events);
      drop(S, raider, events);
    }
  }
}

/** Once a shot hits the ship, the remaining ones don't move in this step. */
export function moveEnemyShots(S: Raid, events: RaidEvent[]): void {
  for (let i = S.eb.length - 1; i >= 0; i--) {
    const shot = S.eb[i];
    shot.x += shot.vx * DT;
    shot.y += shot.vy * DT;
    if (shot.y > H + 10 || isPastSide(shot)) S.eb.splice(i, 1);
    else if (touchesShip(S, shot, PR + ENEMY_SHOT_RADIUS)) {
      S.eb.splice(i, 1);
      hurt(S, events);
      // When a ship is lost, `hurt` replaces `S.eb` with an empty list, so going on would read
      // shots that aren't there.
      return;
    }
  }
}
