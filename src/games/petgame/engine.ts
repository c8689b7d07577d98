import { own } from "../../core/own";
import { clamp } from "../../core/random";
import { oneOf } from "../../game-kit/rules/checks";
import {
  anywhere,
  type Critter,
  type Draw,
  type Field,
  inside,
  KINDS,
  type Kind,
  MODES,
  radius,
  retarget,
  SPEEDS,
  type Speed,
  unit,
  wanted,
} from "./field";
import { move } from "./motion";

const HOLD_S = 1.5; // seconds that the four corners have to be held to leave
const RESPAWN_S = 0.45; // seconds from a pop to the next critter
const HIT_K = 1.35; // how far a poke reaches, in radii of a critter

const FLECKS = 14; // per pop
const MAX_BITS = 240;
const BIT_LIFE = 0.85; // seconds that a fleck lives at most
const RING_LIFE = 0.35; // seconds
const GRAVITY = 420;
const DRAG = 2.5; // rate at which a fleck's horizontal speed decays, per second

interface Point {
  x: number;
  y: number;
}

/** A square in a corner of the field. */
interface Zone extends Point {
  w: number;
  h: number;
}

const speedOf = (name: string): number => (own(SPEEDS, name) ? SPEEDS[name as Speed] : 1);

export function PetEngineFactory() {
  /** Creates a field without critters; `fill` adds them. */
  function newField(W: number, H: number, mode: string, speed: string): Field {
    return {
      W,
      H,
      mode: oneOf(MODES, mode, "mixed"),
      speed: speedOf(speed),
      critters: [],
      bits: [],
      rings: [],
      queue: [],
      popped: 0,
      time: 0,
      nextId: 1,
      hold: 0,
    };
  }

  function pickKind({ mode }: Field, rnd: Draw): Kind {
    return mode === "mixed" ? KINDS[Math.floor(rnd() * KINDS.length)] : mode;
  }

  function spawn(field: Field, rnd: Draw, kind?: Kind): Critter {
    const { W, H } = field;
    const r = radius(W, H);
    const critter: Critter = {
      id: field.nextId++,
      kind: kind ?? pickKind(field, rnd),
      r,
      x: anywhere(rnd, W, r),
      y: anywhere(rnd, H, r),
      a: rnd() * 2 * Math.PI,
      phase: rnd() * 6.28,
      wob: rnd() * 6.28,
      variant: Math.floor(rnd() * 3),
      tx: 0,
      ty: 0,
      v: 0,
      wait: 0,
      age: 0,
      turn: 0,
      turnT: 0,
    };
    retarget(field, critter, rnd);
    field.critters.push(critter);
    return critter;
  }

  /** Adds the critters that are missing. Replacements on their way count as present. */
  function fill(field: Field, rnd: Draw): void {
    const { W, H, critters, queue } = field;
    while (critters.length + queue.length < wanted(W, H)) spawn(field, rnd);
  }

  function resize(field: Field, W: number, H: number): void {
    Object.assign(field, { W, H } satisfies Partial<Field>);
    const r = radius(W, H);
    for (const critter of field.critters) {
      critter.r = r;
      critter.x = inside(critter.x, W, 0.6 * r);
      critter.y = inside(critter.y, H, 0.6 * r);
      critter.tx = inside(critter.tx, W, r);
      critter.ty = inside(critter.ty, H, r);
    }
  }

  /** Replaces every critter; the flecks of earlier pops keep flying. */
  function setMode(field: Field, mode: string, rnd: Draw): void {
    field.mode = oneOf(MODES, mode, "mixed");
    field.critters = [];
    field.queue = [];
    fill(field, rnd);
  }

  function setSpeed(field: Field, speed: string): void {
    field.speed = speedOf(speed);
  }

  function step(field: Field, dt: number, rnd: Draw): void {
    field.time += dt;
    for (const critter of field.critters) {
      critter.age += dt;
      critter.wob += dt;
      move(critter, field, dt, rnd);
    }
    bringReplacements(field, dt, rnd);
    fill(field, rnd);
    moveBits(field, dt);
    widenRings(field, dt);
  }

  function bringReplacements(field: Field, dt: number, rnd: Draw): void {
    const { queue } = field;
    for (let i = queue.length - 1; i >= 0; i--) {
      queue[i] -= dt;
      if (queue[i] > 0) continue;
      queue.splice(i, 1);
      spawn(field, rnd);
    }
  }

  function moveBits({ bits }: Field, dt: number): void {
    for (let i = bits.length - 1; i >= 0; i--) {
      const bit = bits[i];
      bit.life -= dt;
      bit.x += bit.vx * dt;
      bit.y += bit.vy * dt;
      bit.vy += GRAVITY * dt;
      bit.vx *= Math.max(0, 1 - DRAG * dt);
      if (bit.life <= 0) bits.splice(i, 1);
    }
  }

  function widenRings({ rings }: Field, dt: number): void {
    for (let i = rings.length - 1; i >= 0; i--) {
      rings[i].t += dt;
      if (rings[i].t >= rings[i].life) rings.splice(i, 1);
    }
  }

  /** The nearest critter within reach of a poke, if any. `slop` widens the reach, in pixels. */
  function hit({ critters }: Field, x: number, y: number, slop = 0): Critter | null {
    let nearest: Critter | null = null;
    let least = Number.POSITIVE_INFINITY;
    for (const critter of critters) {
      const squared = (critter.x - x) ** 2 + (critter.y - y) ** 2;
      if (squared > (critter.r * HIT_K + slop) ** 2 || squared >= least) continue;
      nearest = critter;
      least = squared;
    }
    return nearest;
  }

  /** Pops a critter. Returns false, and changes nothing, if it is not on the field. */
  function pop(field: Field, critter: Critter, rnd: Draw): boolean {
    const place = field.critters.indexOf(critter);
    if (place < 0) return false;
    field.critters.splice(place, 1);
    field.popped++;
    field.queue.push(RESPAWN_S);
    burst(field, critter, rnd);
    return true;
  }

  function burst({ bits, rings }: Field, critter: Critter, rnd: Draw): void {
    const { x, y, r, kind, variant } = critter;
    for (let n = 0; n < FLECKS; n++) {
      const angle = (n / FLECKS) * 2 * Math.PI + rnd() * 0.4;
      const speed = 120 + rnd() * 220;
      bits.push({
        x,
        y,
        kind,
        variant,
        tone: n % 3,
        vx: Math.cos(angle) * speed,
        vy: Math.sin(angle) * speed - 60, // a little upwards
        life: 0.45 + rnd() * 0.4,
        max: BIT_LIFE,
        size: 3 + rnd() * 4,
      });
    }
    bits.splice(0, bits.length - MAX_BITS);
    rings.push({ x, y, r, t: 0, life: RING_LIFE, kind, variant });
  }

  /** Pops a random critter and returns it. */
  function popAny(field: Field, rnd: Draw): Critter | null {
    const { critters } = field;
    const critter = critters[Math.floor(rnd() * critters.length)];
    return critter && pop(field, critter, rnd) ? critter : null;
  }

  /** The side of a corner zone. */
  const zoneSize = (W: number, H: number): number => clamp(0.2 * unit(W, H), 56, 110);

  /** The corners: top left, top right, bottom left, bottom right. */
  function zones(W: number, H: number): Zone[] {
    const side = zoneSize(W, H);
    return [
      { x: 0, y: 0, w: side, h: side },
      { x: W - side, y: 0, w: side, h: side },
      { x: 0, y: H - side, w: side, h: side },
      { x: W - side, y: H - side, w: side, h: side },
    ];
  }

  /** Whether there is a point in each corner. Never on a field so small that its corners touch. */
  function cornersHeld(points: Point[], W: number, H: number): boolean {
    if (unit(W, H) < 2 * zoneSize(W, H)) return false;
    return zones(W, H).every((zone) =>
      points.some(
        ({ x, y }) => x >= zone.x && x <= zone.x + zone.w && y >= zone.y && y <= zone.y + zone.h,
      ),
    );
  }

  /** Counts how long the corners are held without a break. True once that is enough to leave. */
  function holdStep(field: Field, isHeld: boolean, dt: number): boolean {
    field.hold = isHeld ? field.hold + dt : 0;
    return field.hold >= HOLD_S;
  }

  return {
    KINDS,
    MODES,
    SPEEDS,
    HOLD_S,
    RESPAWN_S,
    HIT_K,
    radius,
    wanted,
    newField,
    spawn,
    fill,
    resize,
    setMode,
    setSpeed,
    step,
    hit,
    pop,
    popAny,
    zoneSize,
    zones,
    cornersHeld,
    holdStep,
  };
}

export type PetEngine = ReturnType<typeof PetEngineFactory>;
