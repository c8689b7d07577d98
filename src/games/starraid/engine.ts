/*
 * Creates a raid as one plain state object and advances it by a fixed `DT` per step. The factory
 * keeps no state of its own, so everything that must survive a save belongs in `Raid`. A step
 * first lets a gap between waves run out, then moves the ship, pick-ups, shots and raiders, lets
 * the enemy attack, and last checks whether the wave is over. What happened is returned as events
 * for the caller.
 */
import { attack } from "./attacks";
import { bossFan, bossHp, bossR, diff, knobs, rad } from "./difficulty";
import { bossWave, TEMPLATES, WEIGHT } from "./formations";
import { kitAfter, LIVES, MAXL, normKit, RFMAX, WLMAX, wholeIn } from "./kit";
import { moveDrops } from "./pickups";
import {
  cleared,
  DAILY_STAGE,
  DROPS,
  DT,
  H,
  type Input,
  KIND,
  PR,
  PY,
  type Raid,
  type RaidEvent,
  STAGES,
  slot,
  W,
  WAVES,
} from "./raid";
import { moveRaiders } from "./raiders";
import { clone, restore } from "./saved";
import { COOL, cooldown, maxVolleys, moveShip } from "./ship";
import { moveEnemyShots, moveOwnShots } from "./shots";
import { endWave, startWave } from "./waves";

const INTRO = 2.6; // seconds before the first wave
const LAST_CATCH = 6; // most seconds that the end of a stage waits for falling pick-ups
const SHIP_BONUS = 300;

export function StarRaidEngineFactory() {
  function newRun(
    anySeed: number,
    options: { stage?: number; kit?: unknown; daily?: boolean } = {},
  ): Raid {
    // Makes the seed an unsigned 32-bit number and replaces 0 by 1.
    const seed = anySeed >>> 0 || 1;
    const daily = Boolean(options.daily);
    // A daily ignores the kit that was passed in, so it does not depend on campaign upgrades.
    const kit = normKit(daily ? null : options.kit);
    // `kit` keeps the ship as it started, while `up` and `lives` are separate values for the run.
    const { lives, ...up } = kit;
    return {
      v: 2,
      seed,
      rs: seed | 0,
      daily,
      kit,
      up,
      lives,
      stage: daily ? DAILY_STAGE : wholeIn(options.stage, 1, STAGES),
      t: 0,
      wave: 0,
      phase: "gap",
      timer: INTRO,
      lost: false,
      won: false,
      over: false,
      score: 0,
      kills: 0,
      shots: 0,
      hits: 0,
      picks: 0,
      clean: 0,
      streak: 0,
      top: 0,
      bonus: 0,
      p: { x: W / 2, cd: 0, dead: 0, inv: 0 },
      pb: [],
      eb: [],
      foes: [],
      drops: [],
      used: [],
      vol: 0,
      diveT: 0,
      fireT: 0,
      bossT: 0,
      bossN: 0,
      burst: 0,
      burstT: 0,
      burstA: 0,
      burstD: 0,
    };
  }

  /** The order of these calls is the order of the random draws, and dailies depend on it. */
  function step(S: Raid, input?: Partial<Input> | null): RaidEvent[] {
    const events: RaidEvent[] = [];
    if (S.over) return events;
    S.t += DT;
    if (S.phase === "gap") passGap(S, events);
    // `passGap` may just have ended the raid, and then nothing should move any more.
    if (S.over) return events;
    // Read after `passGap`, which may have started a wave. During the intro the wave is 0, which
    // `diff` treats as 1.
    const wave = knobs(S.stage, S.wave);
    moveShip(S, input ?? {}, events);
    moveDrops(S, events);
    moveOwnShots(S, events);
    const divers = moveRaiders(S, wave, events);
    // `divers` comes from the movement just done and limits new dives. While the ship is gone, the
    // attack timers stand still.
    if (S.phase === "play" && S.p.dead <= 0) attack(S, wave, divers, events);
    moveEnemyShots(S, events);
    if (S.phase === "play" && S.foes.length === 0) endWave(S, events);
    return events;
  }

  function passGap(S: Raid, events: RaidEvent[]): void {
    S.timer -= DT;
    // After the last wave the timer runs on below zero, which measures the wait for falling
    // pick-ups.
    if (S.timer > 0) return;
    if (S.wave < WAVES) startWave(S, events);
    else if (S.drops.length === 0 || S.timer < -LAST_CATCH) {
      // Two ships left add 600 points.
      S.score += SHIP_BONUS * S.lives;
      S.won = true;
      S.over = true;
      S.phase = "over";
      events.push({ e: "win", n: SHIP_BONUS * S.lives });
    }
  }

  return {
    W,
    H,
    DT,
    PY,
    PR,
    LIVES,
    MAXL,
    STAGES,
    WAVES,
    DAILY_STAGE,
    WLMAX,
    RFMAX,
    COOL,
    KIND,
    DROPS,
    TEMPLATES,
    WEIGHT,
    newRun,
    step,
    cleared,
    clone,
    snapshot: clone,
    restore,
    slot,
    diff,
    knobs,
    bossHp,
    bossR,
    bossFan,
    bossWave,
    rad,
    normKit,
    kitAfter,
    cooldown,
    maxVolleys,
    score: (S: Raid): number => S.score,
    level: (S: Raid): number => diff(S.stage, S.wave),
  };
}
