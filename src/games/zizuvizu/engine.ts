/*
 * Creates rides and moves them forward, and gathers the game's rules and constants into one object
 * for its callers. A ride is plain data that the functions change in place: it is made from a
 * seed, steered and given gas between steps, advanced by `step`, and its events are drained
 * afterwards. In a race the rival is a second ride stored inside the player's.
 */
import { drawSeed, type Random } from "../../game-kit/rules/draws";
import { drain } from "../../game-kit/rules/events";
import { readLevel } from "../../game-kit/rules/levels";
import type { Ride } from "./ride";
import { buyNitro, gas, nitroOffered, ride, steer, target } from "./riding";
import { botDrive } from "./rival";
import * as road from "./road";
import { BIOMES, biomeAt, KINDS, props, SIDE_MIN, SIDE_STEP } from "./roadside";
import { clone, restore, snapshot } from "./saved";
import { drawLane, ensure } from "./traffic";

/** The options of a ride. A daily ride is the same for everyone, so it ignores all the others. */
type Options = [daily?: boolean, diff?: string, scene?: string, bike?: string, race?: boolean];

export function ZizuVizuEngineFactory() {
  // The rival gets the same seed, level and weather, but always rides the courier. The level and
  // weather are taken from the finished ride, where unknown names have already been replaced. A
  // daily ride never has a rival, even if a race is asked for.
  function fromSeed(seed: number, ...[daily, diff, scene, bike, race]: Options): Ride {
    const S = freshRide(seed, daily, diff, scene, bike);
    if (race && !daily) {
      S.race = S.diff;
      S.rival = freshRide(seed, false, S.diff, S.scene, "courier");
      S.rival.race = S.diff;
      S.rival.bot = { cur: -1, f: road.START_LANE, wait: 0 };
    }
    return S;
  }

  function freshRide(seed: number, ...[daily, diff, scene, bike]: Options): Ride {
    const level = daily ? "medium" : readLevel(diff);
    const { v0 } = road.DIFF[level];
    const S: Ride = {
      r: seed >>> 0,
      sd: seed >>> 0,
      daily: Boolean(daily),
      diff: level,
      scene: daily ? "sunny" : road.readScene(scene),
      bike: daily ? "courier" : road.readBike(bike),
      p: 0,
      d: 0,
      x: road.START_LANE,
      tl: road.START_LANE,
      ox: 0,
      bar: 0,
      boostT: 0,
      gas: false,
      combo: 0,
      comboT: 0,
      bestCombo: 0,
      nears: 0,
      picks: 0,
      score: 0,
      tick: 0,
      v: v0,
      top: v0,
      lvl: 1,
      over: false,
      won: false,
      hit: null,
      waves: [],
      items: [],
      ny: road.FIRST,
      nf: 0,
      ev: [],
    };
    // Both calls need the finished ride, and their order matters: the lane comes from the seed
    // first and the rows follow, so swapping them would change the road that a seed gives.
    S.nf = drawLane(S);
    ensure(S);
    return S;
  }

  // The random source only supplies the seed; everything after that follows from it.
  const newGame = (random: Random, ...options: Options): Ride =>
    fromSeed(drawSeed(random), ...options);

  /** Takes one step of the ride, and of the rival's. The player moves first, and so wins a tie. */
  function step(S: Ride): void {
    // A finished ride stays as it is, however often it is stepped.
    if (S.over) return;
    ride(S);
    const { rival } = S;
    // A player who finishes or crashes in this step ends it before the rival moves. If the rival
    // has crashed, the player rides on alone.
    if (!rival || S.over || rival.over) return;
    botDrive(rival);
    ride(rival);
    // Nobody drains the rival's events, so they would pile up for the whole race.
    rival.ev = [];
    if (!rival.won) return;
    S.over = true;
    S.lost = true;
    S.ev.push({ t: "rivalWin" });
  }

  const { LANES, DT, START_LANE, BIKE_L, DAILY_P, HIT_X, NEAR_X, LANE_SPEED, REACT, TV } = road;
  const { COMBO_T, COMBO_MAX, PICK_ADD, LEN, DIFF, GAS_MULT, BLINK, MOVE, ACC, DEC } = road;
  const { SCENES, RACE_P, BOTS, NITRO_PRICE, NITRO_CLEAR, BIKES, BIKE_IDS } = road;
  const { bikeOf, pickAdd, base, laneSpeed, closing, topSpeed, need, warnAt, levelAt } = road;
  // These three describe the courier only; other bikes need their own entry in `BIKES`.
  const { gas: GAS_V, boost: BOOST_V, boostT: BOOST_T } = BIKES.courier;
  return {
    LANES,
    DT,
    START_LANE,
    BIKE_L,
    DAILY_P,
    HIT_X,
    NEAR_X,
    LANE_SPEED,
    REACT,
    TV,
    COMBO_T,
    COMBO_MAX,
    PICK_ADD,
    LEN,
    DIFF,
    GAS_MULT,
    BLINK,
    MOVE,
    ACC,
    DEC,
    SCENES,
    RACE_P,
    BOTS,
    NITRO_PRICE,
    NITRO_CLEAR,
    BIKES,
    BIKE_IDS,
    BIOMES,
    KINDS,
    SIDE_STEP,
    SIDE_MIN,
    GAS_V,
    BOOST_V,
    BOOST_T,
    newGame,
    fromSeed,
    step,
    steer,
    gas,
    drain,
    snapshot,
    restore,
    clone,
    ensure,
    nitroOffered,
    buyNitro,
    botDrive,
    bikeOf,
    pickAdd,
    target,
    speed: (S: Ride) => S.v,
    base,
    laneSpeed,
    closing,
    topSpeed,
    need,
    warnAt,
    levelAt,
    biomeAt,
    props,
  };
}
