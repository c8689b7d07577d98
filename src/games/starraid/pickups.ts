/*
 * Decides which pick-up a shot-down raider leaves, lets it fall and applies it when the ship
 * catches it. `isWanted` is asked twice, on dropping and on catching, so that no upgrade is raised
 * past its maximum.
 */
import { clamp } from "../../core/random";
import { drawFrom } from "../../game-kit/rules/draws";
import { MAXL, RFMAX, WLMAX } from "./kit";
import {
  DROP_POINTS,
  type DropKind,
  DT,
  H,
  PY,
  type Raid,
  type RaidEvent,
  type Raider,
  W,
} from "./raid";

const DROP_CHANCE = 0.08; // for each raider shot down
const FALL_SPEED = 130; // units per second
const CATCH_RANGE = 22; // from the ship, on each axis
const UPGRADES = ["W", "R", "S", "L"] as const;
const ODDS = { W: 3, R: 3, S: 2, L: 0.7 };
const FLAGSHIP_ODDS = { W: 4, R: 3, S: 2, L: 2 };

const isWanted = ({ up, lives }: Raid, kind: DropKind): boolean =>
  ({ W: up.wl < WLMAX, R: up.rf < RFMAX, S: !up.sh, L: lives < MAXL, P: false })[kind];

/** May leave a pick-up that the ship can use where a raider was shot down. */
export function drop(S: Raid, { k, x, y }: Raider, events: RaidEvent[]): void {
  // The flagship skips this draw and always leaves something.
  if (k !== "k" && drawFrom(S) >= DROP_CHANCE) return;
  const odds = k === "k" ? FLAGSHIP_ODDS : ODDS;
  const offered = UPGRADES.filter((kind) => isWanted(S, kind));
  // If a common raider can offer only S and L, the odds add up to 2.7; a draw of 0.5 gives 1.35,
  // and S, with 2, already passes it. If nothing is wanted, the loop doesn't run and `kind` stays
  // P.
  const drawn = drawFrom(S) * offered.reduce((sum, kind) => sum + odds[kind], 0);
  let kind: DropKind = "P";
  let total = 0;
  for (kind of offered) {
    total += odds[kind];
    if (total > drawn) break;
  }
  S.drops.push({ x: clamp(x, 16, W - 16), y, k: kind });
  events.push({ e: "drop", k: kind, x, y });
}

function take(S: Raid, caught: DropKind, events: RaidEvent[]): void {
  // The upgrade may have filled up while this one fell; it then counts as points.
  const k = isWanted(S, caught) ? caught : "P";
  if (k === "W") S.up.wl++;
  else if (k === "R") S.up.rf++;
  else if (k === "S") S.up.sh = 1;
  else if (k === "L") S.lives++;
  else S.score += DROP_POINTS;
  S.picks++;
  events.push({ e: "pick", k, x: S.p.x, y: PY });
}

export function moveDrops(S: Raid, events: RaidEvent[]): void {
  for (let i = S.drops.length - 1; i >= 0; i--) {
    const pickup = S.drops[i];
    pickup.y += FALL_SPEED * DT;
    const isCaught =
      S.p.dead <= 0 &&
      Math.abs(pickup.x - S.p.x) < CATCH_RANGE &&
      Math.abs(pickup.y - PY) < CATCH_RANGE;
    if (isCaught) take(S, pickup.k, events);
    if (isCaught || pickup.y > H + 20) S.drops.splice(i, 1);
  }
}
