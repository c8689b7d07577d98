import type { CueLibrary } from "../../cue/cue";
import type { Ball, Point, Run } from "../../cue/records";
import { keepAcross, keepAlong } from "../../game-kit/rules/shots/flicks";
import { ahead, angleTo } from "../../game-kit/rules/shots/points";
import { type Board, canPlace, lying, POCKETS, PR, place, RC, RS, S, SEGS } from "./board";

/** A shot in motion. */
export interface Strike extends Run {
  by: number; // the side that played it
  x: number; // where the striker started on its line
  potted: number[]; // ids in the order they dropped, including the striker
  drops: (Point & { id: number; pocket: number })[]; // of the last step
}

/** Where the striker is at its first contact. `obj` is the angle at which a coin moves off. */
export type Ray = Point & { t: number } & ({ id: null } | { id: number; obj: number });

/** The movement of the pieces, and how they drop into pockets. */
export function makeStrikes(Cue: CueLibrary) {
  const T = Cue.walls({
    segs: SEGS,
    length: S,
    width: S,
    radius: RC,
    ball: 0.9,
    cushion: 0.72,
    cushionSlide: 0.96,
    rollA: 26,
    rollB: 1.4,
    minSpeed: 2,
    maxSpeed: 340,
  });

  function begin(M: Board, angle: number, power: number): Strike {
    const own = { by: M.turn, x: M.b[0].x, potted: [], drops: [] };
    return Object.assign(Cue.start(T, M.b, { angle, power }, 0), own);
  }

  /** Starts a shot from `x`; null if the game is over or the striker can't be placed there. */
  function shoot(M: Board, x: number, angle: number, power: number): Strike | null {
    if (M.over || !canPlace(M, x)) return null;
    place(M, x);
    return begin(M, angle, power);
  }

  /** Returns a shot that moves nothing, for a turn in which coins cover the whole line. */
  const noShot = (M: Board): Strike => ({ ...begin(M, 0, 0), moving: false });

  function dropInPocket(strike: Strike, body: Ball): void {
    const { id, x, y } = body;
    const pocket = (x > S / 2 ? 1 : 0) + (y > S / 2 ? 2 : 0); // the closest one
    const dx = x - POCKETS[pocket].x;
    const dy = y - POCKETS[pocket].y;
    if (dx * dx + dy * dy >= PR * PR) return;
    strike.drops.push({ id, pocket, x, y });
    strike.potted.push(id);
    body.inPlay = false;
    body.vx = 0;
    body.vy = 0;
  }

  /** Plays one step; returns whether anything is still moving. */
  function step(strike: Strike): boolean {
    const { balls, drops } = strike;
    Cue.tick(strike);
    if (drops.length > 0) drops.length = 0;
    for (let i = 0; i < balls.length; i++) {
      if (!balls[i].inPlay) continue;
      keepAcross(T, balls[i], 0, S);
      keepAlong(T, balls[i], 0, S);
      dropInPocket(strike, balls[i]);
    }
    if (drops.length > 0) strike.moving = balls.some(({ vx, vy }) => vx !== 0 || vy !== 0);
    return strike.moving;
  }

  function run(strike: Strike): Strike {
    while (step(strike));
    return strike;
  }

  // The library aims with balls of equal size. Two balls of the mean radius touch at the same
  // distance as striker and coin.
  const sighting = { ...T, r: (RS + RC) / 2 };
  const bare = { ...T, r: RS };

  function ray(M: Board, x: number, y: number, angle: number): Ray {
    const toBoard = Cue.aim(bare, [], x, y, angle).t;
    const { ball: id, t } = Cue.aim(sighting, lying(M), x, y, angle);
    if (id === null || t > toBoard) {
      return { id: null, t: toBoard, ...ahead({ x, y }, angle, toBoard) };
    }
    const contact = ahead({ x, y }, angle, t);
    return { id, t, ...contact, obj: angleTo(contact, M.b[id]) };
  }

  /** Whether the striker or a coin can move between two points without touching any but `skip`. */
  const isOpen = (M: Board, mover: "striker" | "coin", from: Point, to: Point, skip: number) =>
    Cue.clear(mover === "striker" ? sighting : T, M.b, from.x, from.y, to.x, to.y, 0, skip);

  return { Cue, T, shoot, noShot, step, run, ray, isOpen };
}

export type Strikes = ReturnType<typeof makeStrikes>;
