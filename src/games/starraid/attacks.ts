/*
 * Counts down the enemy's timers once per step and turns them into dives and shots. Dives change a
 * raider in place, shots go into `S.eb`, and both are reported through `events`. Random numbers
 * come from the raid's own state, so one draw more or less shifts the later ones.
 */
import { clamp } from "../../core/random";
import { drawFrom } from "../../game-kit/rules/draws";
import { bossFan, bossGap, bossSweep, type Knobs } from "./difficulty";
import { DT, PY, type Raid, type RaidEvent, type Raider } from "./raid";

const SWEEP_ANGLE = 0.7; // radians to each side
const SWEEP_GAP = 0.07; // seconds between the shots of a sweep
const MUZZLE = 16; // distance of the muzzle below the flagship's centre

const inFormation = (S: Raid): Raider[] => S.foes.filter(({ st, k }) => st === "form" && k !== "k");

/** Starts dives, then the formation's fire, then the flagship's. Dailies depend on this order. */
export function attack(S: Raid, knobs: Knobs, divers: number, events: RaidEvent[]): void {
  S.diveT -= DT;
  if (S.diveT <= 0) {
    if (divers < knobs.divers) startDive(S, knobs, events);
    // The timer restarts even when no dive was allowed, so missed dives are not made up later.
    // With three foes or fewer the fixed part shrinks: 3.2 seconds become 1.76.
    S.diveT = knobs.diveGap * (S.foes.length <= 3 ? 0.55 : 1) + drawFrom(S) * 0.8;
  }
  S.fireT -= DT;
  if (S.fireT <= 0) {
    S.fireT = knobs.fireGap * (0.7 + drawFrom(S) * 0.6);
    fireFromFormation(S, knobs, events);
  }
  const flagship = S.foes.find(({ k, st }) => k === "k" && st === "form");
  if (!flagship) return;
  if (S.burst > 0) continueSweep(S, flagship, knobs.shotV, events);
  else attackWithFlagship(S, flagship, knobs.shotV, events);
}

function startDive(S: Raid, { diveShots }: Knobs, events: RaidEvent[]): void {
  const ready = inFormation(S);
  if (ready.length === 0) return;
  const raider = ready[Math.floor(drawFrom(S) * ready.length)];
  // The raider first climbs, since y grows downwards and `vy` is negative.
  Object.assign(raider, {
    st: "dive",
    dt: 0,
    side: raider.x < S.p.x ? -1 : 1,
    vx: 0,
    vy: -90,
    sh: diveShots,
    shootY: 170 + drawFrom(S) * 90,
  } satisfies Partial<Raider>);
  events.push({ e: "dive", k: raider.k });
}

/** Only the lowest raider in a column fires. */
function fireFromFormation(S: Raid, { volley, shotV }: Knobs, events: RaidEvent[]): void {
  const formed = inFormation(S);
  // A higher `r` is a lower row. The tolerance of 0.5 compares columns without needing exact
  // equality.
  const shooters = formed.filter(
    ({ c, r }) => !formed.some((other) => Math.abs(other.c - c) < 0.5 && other.r > r),
  );
  for (let i = 0; i < volley && shooters.length > 0; i++) {
    // Taking the shooter out of the list keeps one raider from firing twice in a volley.
    const [{ x, y }] = shooters.splice(Math.floor(drawFrom(S) * shooters.length), 1);
    S.eb.push({ x, y: y + 10, vx: clamp((S.p.x - x) * 0.25, -60, 60), vy: shotV });
    events.push({ e: "eshot" });
  }
}

function shoot(S: Raid, { x, y }: Raider, angle: number, speed: number): void {
  // Angle 0 points straight down and positive angles point right.
  S.eb.push({ x, y: y + MUZZLE, vx: Math.sin(angle) * speed, vy: Math.cos(angle) * speed });
}

function continueSweep(S: Raid, flagship: Raider, speed: number, events: RaidEvent[]): void {
  S.burstT -= DT;
  if (S.burstT > 0) return;
  S.burstT = SWEEP_GAP;
  S.burst--;
  shoot(S, flagship, S.burstA, speed);
  S.burstA += S.burstD;
  events.push({ e: "eshot" });
}

/** Fires a fan at the ship. In later stages, every second attack is a sweep instead. */
function attackWithFlagship(S: Raid, flagship: Raider, speed: number, events: RaidEvent[]): void {
  S.bossT -= DT;
  if (S.bossT > 0) return;
  // The first attack has number 1, which is odd, so it is a fan.
  S.bossN++;
  S.bossT = bossGap(S.stage) + drawFrom(S) * 0.5;
  if (bossSweep(S.stage) > 0 && S.bossN % 2 === 0) {
    S.burst = bossSweep(S.stage);
    S.burstT = 0;
    S.burstA = drawFrom(S) < 0.5 ? -SWEEP_ANGLE : SWEEP_ANGLE;
    // Ten shots from -0.7 give steps of 1.4 / 9, about 0.156, and the tenth leaves at 0.7.
    S.burstD = (-2 * S.burstA) / (S.burst - 1);
    return;
  }
  const fan = bossFan(S.stage);
  const aim = Math.atan2(S.p.x - flagship.x, PY - flagship.y - MUZZLE);
  for (let i = 0; i < fan; i++) {
    // Centres the fan on the aim: three shots get offsets of -0.28, 0 and 0.28.
    shoot(S, flagship, aim + (i - (fan - 1) / 2) * (fan === 7 ? 0.22 : 0.28), speed);
  }
  events.push({ e: "eshot" });
}
