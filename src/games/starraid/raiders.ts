/*
 * Moves the raiders one step through their states: waiting, flying in, holding formation, diving
 * and flying back. `moveRaiders` advances each one, then tests it against the ship; a collision
 * costs the raider and hurts the ship. `kill` does the scoring and the removal, also for raiders
 * that are shot down.
 */
import { clamp } from "../../core/random";
import { bossPts, type Knobs, rad } from "./difficulty";
import {
  DT,
  H,
  KIND,
  PR,
  PY,
  type Raid,
  type RaidEvent,
  type Raider,
  type Spot,
  slot,
  W,
} from "./raid";
import { hurt, touchesShip } from "./ship";

const SWERVE = 0.4; // seconds that a dive swerves before it heads down

export function kill(S: Raid, raider: Raider, events: RaidEvent[]): void {
  const { k, x, y, st } = raider;
  // A scout in a dive gives 20 points instead of 10; the flagship's value depends on the stage
  // instead.
  const pts = k === "k" ? bossPts(S.stage) : KIND[k].pts * (st === "dive" ? 2 : 1);
  S.score += pts;
  S.kills++;
  S.foes.splice(S.foes.indexOf(raider), 1);
  events.push({ e: "kill", k, x, y, pts });
}

/** Returns the number of diving raiders. */
export function moveRaiders(S: Raid, knobs: Knobs, events: RaidEvent[]): number {
  let divers = 0;
  // Running backwards lets `kill` remove the current raider without skipping another. The loop
  // stops once the last ship is lost.
  for (let i = S.foes.length - 1; i >= 0 && !S.over; i--) {
    const raider = S.foes[i];
    raider.fl = Math.max(0, raider.fl - DT);
    if (raider.st === "wait") {
      raider.d -= DT;
      if (raider.d <= 0) raider.st = "enter";
      continue;
    }
    if (raider.st === "dive") {
      divers++;
      dive(S, raider, knobs, events);
    } else if (raider.st === "form") Object.assign(raider, slot(S, raider));
    else flyHome(raider, slot(S, raider));
    if (!touchesShip(S, raider, rad(S, raider) + PR - 2)) continue;
    kill(S, raider, events);
    hurt(S, events);
  }
  return divers;
}

/** A raider entering the field flies in a curve, which straightens as it nears its place. */
function flyHome(raider: Raider, home: Spot): void {
  const isEntering = raider.st === "enter";
  const travel = (isEntering ? 300 : 230) * DT;
  const dx = home.x - raider.x;
  const dy = home.y - raider.y;
  const distance = Math.hypot(dx, dy);
  // Snapping into place within a step's reach prevents overshoot and keeps `distance` above 0 for
  // the division below.
  if (distance <= travel + 1) {
    Object.assign(raider, home, { st: "form" } satisfies Partial<Raider>);
    return;
  }
  const curl = isEntering ? clamp((distance - 50) / 200, 0, 0.7) * raider.side : 0;
  // The curved vector is longer than the straight one by the factor `hypot(1, curl)`; dividing by
  // it keeps the step exactly `travel` long, which is 5 units on the way in.
  const share = travel / (distance * Math.hypot(1, curl));
  raider.x += (dx - curl * dy) * share;
  raider.y += (dy + curl * dx) * share;
}

function dive(S: Raid, raider: Raider, { diveV, shotV }: Knobs, events: RaidEvent[]): void {
  const canSeeShip = S.p.dead <= 0;
  raider.dt += DT;
  if (raider.dt < SWERVE) {
    raider.vx = raider.side * 110;
    raider.vy = -90;
  } else {
    // Gaining 620 a second turns the climb of -90 into a fall after about 0.15 seconds; `diveV`
    // caps it.
    raider.vy = Math.min(diveV, raider.vy + 620 * DT);
    const pull = clamp((S.p.x - raider.x) * 4, -420, 420);
    if (canSeeShip && raider.y < PY - 60) raider.vx = clamp(raider.vx + pull * DT, -160, 160);
  }
  const x = raider.x + raider.vx * DT;
  raider.x = clamp(x, 12, W - 12);
  raider.y += raider.vy * DT;
  // The clamp changes x only at a wall, so this makes the raider bounce off.
  if (raider.x !== x) raider.vx = -raider.vx;

  if (canSeeShip && raider.sh > 0 && raider.y > raider.shootY && raider.vy > 0) {
    shootAtShip(S, raider.x, raider.y + 10, 1.1 * shotV);
    raider.sh--;
    // A further shot needs another 110 units of descent.
    raider.shootY += 110;
    events.push({ e: "eshot" });
  }
  if (raider.y > H + 30) {
    Object.assign(raider, { x: slot(S, raider).x, y: -30, st: "back" } satisfies Partial<Raider>);
  }
}

/** The shot always moves down, at no less than half its speed. */
function shootAtShip(S: Raid, x: number, y: number, speed: number): void {
  const distance = Math.hypot(S.p.x - x, PY - y) || 1;
  S.eb.push({
    x,
    y,
    vx: ((S.p.x - x) / distance) * speed,
    vy: Math.max(0.5, (PY - y) / distance) * speed,
  });
}
