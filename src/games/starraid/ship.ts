import { clamp } from "../../core/random";
import { isNumber } from "../../game-kit/rules/checks";
import { DT, EDGE, type Input, PY, type Raid, type RaidEvent, type Spot, W } from "./raid";

export const COOL = 0.22; // seconds between volleys, without rapid fire
const POINTER_SPEED = 540; // units per second
const KEY_SPEED = 330; // units per second
const MAX_VOLLEYS = 2; // in the air, without rapid fire
const RESPAWN_DELAY = 1.3; // seconds
const SAFE_AFTER_RESPAWN = 2.2; // seconds during which the new ship can't be hurt
const SAFE_AFTER_SHIELD = 1; // seconds during which a ship that lost its shield can't be hurt

/** Where the shots leave the ship and how fast they drift sideways, by weapon level. */
const BARRELS = [
  [{ dx: 0, dy: -18, vx: 0 }],
  [-6, 6].map((dx) => ({ dx, dy: -18, vx: 0 })),
  [
    { dx: 0, dy: -18, vx: 0 },
    { dx: -8, dy: -14, vx: -100 },
    { dx: 8, dy: -14, vx: 100 },
  ],
];

export const cooldown = ({ up }: Raid): number => COOL * (1 - 0.15 * up.rf);
export const maxVolleys = ({ up }: Raid): number => MAX_VOLLEYS + Math.floor((up.rf + 1) / 2);

export function moveShip(S: Raid, { x, dir, fire }: Partial<Input>, events: RaidEvent[]): void {
  const { p } = S;
  if (p.dead > 0) {
    p.dead = Math.max(0, p.dead - DT);
    if (p.dead === 0) p.inv = SAFE_AFTER_RESPAWN;
    return;
  }
  p.inv = Math.max(0, p.inv - DT);
  p.cd = Math.max(0, p.cd - DT);
  if (isNumber(dir) && dir !== 0) p.x += clamp(dir, -1, 1) * KEY_SPEED * DT;
  else if (isNumber(x)) p.x += clamp(x - p.x, -POINTER_SPEED * DT, POINTER_SPEED * DT);
  p.x = clamp(p.x, EDGE, W - EDGE);
  if (fire && p.cd === 0 && S.phase === "play") fireVolley(S, events);
}

function fireVolley(S: Raid, events: RaidEvent[]): void {
  if (new Set(S.pb.map(({ g }) => g)).size >= maxVolleys(S)) return;
  S.vol++;
  for (const { dx, dy, vx } of BARRELS[S.up.wl - 1]) {
    S.pb.push({ x: S.p.x + dx, y: PY + dy, vx, g: S.vol });
  }
  S.shots += S.up.wl;
  S.p.cd = cooldown(S);
  events.push({ e: "shot" });
}

/** Whether a spot is within `reach` of the ship while the ship can be hurt. */
export const touchesShip = ({ p, phase }: Raid, { x, y }: Spot, reach: number): boolean =>
  phase === "play" && p.dead <= 0 && p.inv <= 0 && (x - p.x) ** 2 + (y - PY) ** 2 < reach * reach;

export function hurt(S: Raid, events: RaidEvent[]): void {
  events.push({ e: S.up.sh ? "shield" : "die", x: S.p.x, y: PY });
  if (S.up.sh) {
    S.up.sh = 0;
    S.p.inv = SAFE_AFTER_SHIELD;
    return;
  }
  S.lives--;
  S.lost = true;
  S.streak = 0;
  S.up.wl = Math.max(1, S.up.wl - 1);
  S.p.dead = RESPAWN_DELAY;
  S.eb = [];
  if (S.lives > 0) return;
  S.over = true;
  S.phase = "over";
  events.push({ e: "over" });
}
