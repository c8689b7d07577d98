/*
 * Checks the rules of the game without a screen, by calling one engine on fields that hold all the
 * changing state. `fieldOf` gives a filled field and the seeded random source that filled it;
 * tests go on drawing from that source, so a run repeats exactly. Time passes through explicit
 * steps, not a clock, and critters are changed in place where a test needs exact positions.
 */
import assert from "node:assert/strict";
import { describe, test } from "node:test";
import { rng } from "../../core/random";
import { PetEngineFactory } from "./engine";
import type { Critter, Field, Kind } from "./field";

const engine = PetEngineFactory();
const DT = 1 / 60;

function fieldOf(mode: string, speed = "normal", seed = 1, W = 390, H = 700) {
  const field = engine.newField(W, H, mode, speed);
  const random = rng(seed);
  engine.fill(field, random);
  return { field, random };
}

test("sizes follow the field", () => {
  // The rows reach the limits: 1024 x 768 would give a radius of 65.28, 13 critters and a zone of
  // 153.6, which are cut to 64, 7 and 110.
  const cases: [W: number, H: number, radius: number, critters: number, zone: number][] = [
    [390, 700, 33.15, 5, 78],
    [1024, 768, 64, 7, 110],
    [100, 100, 26, 3, 56],
    [600, 350, 29.75, 4, 70], // half a critter rounds up
    [600, 349.99, 29.749, 3, 69.998],
  ];
  for (const [W, H, radius, critters, zone] of cases) {
    assert(Math.abs(engine.radius(W, H) - radius) < 0.001, `${W} x ${H}`);
    assert.equal(engine.wanted(W, H), critters, `${W} x ${H}`);
    assert(Math.abs(engine.zoneSize(W, H) - zone) < 0.001, `${W} x ${H}`);
  }
});

test("a poke hits the nearest critter, and the older of two that are equally near", () => {
  const { field } = fieldOf("mouse", "normal", 1, 100, 100);
  const [first, second, third] = field.critters;
  for (const critter of field.critters) critter.r = 20; // reaches 27
  Object.assign(first, { x: 10, y: 50 });
  Object.assign(second, { x: 64, y: 50 });
  Object.assign(third, { x: 90, y: 50 });
  // The poke is 27 from both the first and the second critter, just within reach; one pixel lower,
  // the squared distance is 730 against 729.
  assert.equal(engine.hit(field, 37, 50), first);
  assert.equal(engine.hit(field, 78, 50), third);
  assert.equal(engine.hit(field, 37, 51), null);
  assert.equal(engine.hit(field, 37, 51, 1), first);
});

test("a popped critter bursts once and is replaced after a moment", () => {
  const { field, random } = fieldOf("mixed");
  const [critter] = field.critters;
  assert(engine.pop(field, critter, random));
  assert(!engine.pop(field, critter, random));
  const counts = () => [field.critters.length, field.bits.length, field.rings.length];
  assert.deepEqual(counts(), [4, 14, 1]);
  // After about 0.43 seconds the ring, which lives 0.35, is gone, but the replacement, due at
  // 0.45, is still queued and counts as present for `fill`.
  for (let time = 0; time < 0.43; time += DT) engine.step(field, DT, random);
  assert.deepEqual(counts(), [4, field.bits.length, 0]);
  for (let time = 0; time < 0.45; time += DT) engine.step(field, DT, random);
  assert.deepEqual(counts(), [5, 0, 0]);
  assert.equal(field.critters[4].id, 6);

  // The first pop's flecks are gone by now, so 18 pops make 252, and the oldest 12 are dropped to
  // keep to 240.
  for (let pops = 0; pops < 18; pops++) {
    engine.pop(field, engine.spawn(field, random, "bug"), random);
  }
  assert.equal(field.bits.length, 240);
  assert.equal(field.popped, 19);
});

describe("every kind stays on the field and keeps its own pace", () => {
  /** The greatest distance that each kind covers per second, relative to the field's shorter side. */
  const fastest: Record<Kind, number> = { mouse: 0.5, bug: 0.2, butterfly: 0.204, light: 1.7 };
  for (const kind of engine.KINDS) {
    test(kind, () => {
      const { field, random } = fieldOf(kind, "fast", 7);
      const { W, H } = field;
      const margin = 0.6 * engine.radius(W, H);
      const most = fastest[kind] * W * engine.SPEEDS.fast * DT;
      let walked = 0;
      let rests = 0;
      for (let steps = 0; steps < 3600; steps++) {
        // `step` moves the critters in place, so their positions are copied first. Matching by
        // index works because nothing is popped here.
        const before = field.critters.map(({ x, y }) => ({ x, y }));
        engine.step(field, DT, random);
        field.critters.forEach(({ x, y }, i) => {
          const way = Math.hypot(x - before[i].x, y - before[i].y);
          assert(way <= most + 1e-9, `it leaps ${way}`);
          assert(x >= margin && x <= W - margin && y >= margin && y <= H - margin);
          walked += way;
          if (way < 0.01) rests++;
        });
      }
      assert(walked > 0.2 * most * 3600 * field.critters.length, "it hardly moves");
      // A butterfly's pace does not fall below 0.4, while a mouse and a bug pause and a light
      // slows almost to nothing near its target.
      assert.equal(rests > 0, kind !== "butterfly");
    });
  }
});

test("a mouse turns the shorter way round and reaches its target", () => {
  const { field, random } = fieldOf("mouse", "normal", 1, 600, 600);
  const [mouse] = field.critters;
  // The target bears about -3.02, so the short way from 3 leads up across pi; one step turns by at
  // most 9 * 0.02 = 0.18.
  Object.assign(mouse, { x: 500, y: 300, a: 3, tx: 100, ty: 250 });
  engine.step(field, 0.02, random);
  assert(mouse.a > 3 && mouse.a < 3.2);
  Object.assign(mouse, { x: 500, y: 300, a: 3, tx: 500, ty: 550 });
  engine.step(field, 0.02, random);
  assert(mouse.a < 3 && mouse.a > 2.8);
  const aim = { x: mouse.tx, y: mouse.ty };
  const isThere = ({ x, y }: Critter) => Math.hypot(x - aim.x, y - aim.y) < 24;
  for (let time = 0; time < 2 && !isThere(mouse); time += DT) engine.step(field, DT, random);
  assert(isThere(mouse));
});

test("a shrinking field keeps its critters inside, and a new kind comes in the right number", () => {
  const { field, random } = fieldOf("mixed", "normal", 3, 1280, 700);
  engine.pop(field, field.critters[0], random);
  engine.resize(field, 120, 240);
  const isWithin = ({ critters }: Field) =>
    critters.every(({ x, y, r }) => r === 26 && x >= 15.6 && x <= 104.4 && y <= 224.4);
  assert(isWithin(field));
  // `fill` adds but does not remove, so the seventh critter still arrives although the small field
  // wants three.
  for (let steps = 0; steps < 60; steps++) engine.step(field, DT, random);
  assert.equal(field.critters.length, 7);
  engine.setMode(field, "light", random);
  assert.deepEqual(
    field.critters.map(({ kind, age }) => [kind, age]),
    Array(3).fill(["light", 0]),
  );
  // Plain objects inherit `constructor`, so a simple lookup would find something; here it has to
  // count as unknown.
  engine.setMode(field, "constructor", random);
  engine.setSpeed(field, "constructor");
  assert.deepEqual([field.mode, field.speed], ["mixed", 1]);
});

test("holding all four corners without a break leaves the game", () => {
  const { field } = fieldOf("mixed"); // zones of 78
  const corners = [
    { x: 0, y: 0 },
    { x: 312, y: 78 },
    { x: 78, y: 622 },
    { x: 390, y: 700 },
  ];
  assert(engine.cornersHeld([{ x: 200, y: 300 }, ...corners], 390, 700));
  for (const point of corners) {
    const others = corners.filter((corner) => corner !== point);
    assert(!engine.cornersHeld([...others, { x: 200, y: 300 }], 390, 700));
  }
  // A zone is at least 56 wide, so on a side of 111 two of them would overlap.
  const small = corners.map(({ x, y }) => ({ x: x && 111, y: y && 111 }));
  assert(!engine.cornersHeld(small, 111, 111));

  const holds = (times: number, held: boolean) => {
    let isLong = false;
    for (let i = 0; i < times; i++) isLong = engine.holdStep(field, held, 0.25);
    return isLong;
  };
  // The four calls share the field's timer: 1.25 seconds, a reset, 1.25 again, and one more
  // quarter reaches 1.5.
  assert.deepEqual(
    [holds(5, true), holds(1, false), holds(5, true), holds(1, true)],
    [false, false, false, true],
  );
});
