/*
 * Advances an arena in fixed steps of 1/60 s. `newGame` or `restore` supplies the arena, and
 * `step` changes it in place and returns the events. Within a step the bots decide, the living
 * snakes move and eat, food is aged and replenished, and only then are collisions settled and bots
 * brought back. Random numbers come from state inside the arena, but the grids belong to the
 * factory and are shared by its arenas, so they have to match the arena in hand before anything
 * looks up food or bodies.
 */
import { clamp } from "../../core/random";
import { isNumber } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import {
  type Arena,
  type ArenaEvent,
  addFood,
  BOOST_DROP,
  COLOURS,
  DT,
  drawPlace,
  FOOD_CAP,
  fit,
  LEVELS,
  MAXSEG,
  MIN,
  makeSnake,
  PELLET,
  R,
  REMAINS,
  radius,
  rnd,
  type Snake,
  SP,
  type Steering,
  score,
  segs,
  squared,
  wrapAngle,
} from "./arena";
import { spawnBot, think } from "./bots";
import { MAXTOT, makeGrids } from "./grids";
import { readArena, snapshot } from "./saved";

const MINB = 12; // the least length that can boost
const SPEED = 150; // units per second
const BOOST = 290; // units per second
const TURN = 3.8; // radians per second
const BOOST_COST = 3.2; // length per second
const DROP_EVERY = 1.25; // length spent on boosting per piece of food dropped
const FOOD_N = 420; // pellets
const RESPAWN = 90; // steps
const STRAIGHT_ON: Steering = { aim: null, turn: 0, boost: false };

export function WrigglersEngineFactory() {
  const grids = makeGrids();

  function newGame(seed: number, level: string): Arena {
    const S: Arena = {
      v: 1,
      rs: seed >>> 0,
      level: readLevel(level),
      t: 0,
      snakes: [],
      food: [],
      nextId: 0,
      over: false,
      peak: MIN,
      kills: 0,
      baseFood: 0,
    };
    // The player must come first, since index 0 stands for the player throughout. Its colour takes
    // no draw, so the pellets get the first draws of the seed.
    S.snakes.push(makeSnake(S, 0, 0, -Math.PI / 2, MIN, false));
    sowPellets(S);
    for (let i = 0; i < LEVELS[S.level].bots; i++) S.snakes.push(spawnBot(S));
    grids.buildBodies(S);
    return S;
  }

  function restore(stored: unknown): Arena | null {
    const S = readArena(stored);
    if (S) grids.buildBodies(S);
    return S;
  }

  function sowPellets(S: Arena): void {
    // The second condition also ends the loop: when remains fill the list, `addFood` adds nothing
    // and `baseFood` would stay below its goal.
    while (S.baseFood < FOOD_N && S.food.length < FOOD_CAP) {
      addFood(S, ...drawPlace(S, R - 30), 1 + 0.5 * Math.floor(3 * rnd(S)), PELLET);
    }
  }

  /** The order of these calls is the order of the random draws, and dailies depend on it. */
  function step(S: Arena, input?: Steering | null): ArenaEvent[] {
    const events: ArenaEvent[] = [];
    const { snakes } = S;
    S.t++;
    // The grid yields indices into `S.food`, so the list may grow but not be reordered until
    // everyone has eaten.
    grids.buildFood(S);
    if (!grids.isOf(S)) grids.buildBodies(S);
    for (let i = 1; i < snakes.length; i++) {
      // Adding the id spreads the decisions over the steps: with 10 steps between them, bot 3
      // decides at 7, 17, 27.
      if (snakes[i].alive && (S.t + snakes[i].id) % LEVELS[S.level].think === 0) think(S, grids, i);
    }
    for (const snake of snakes) {
      if (snake.alive) move(S, snake, snake.bot ? snake.ctl : (input ?? STRAIGHT_ON));
    }
    for (const snake of snakes) if (snake.alive) eat(S, snake, events);
    ageFood(S);
    sowPellets(S);
    collide(S, events);
    for (let i = 1; i < snakes.length; i++) {
      // The step of the death already counts one off, so a bot returns 89 steps later, at the same
      // index but with a new id.
      if (!snakes[i].alive && --snakes[i].wait <= 0) snakes[i] = spawnBot(S);
    }
    if (snakes[0].alive) S.peak = Math.max(S.peak, snakes[0].len);
    return events;
  }

  function move(S: Arena, snake: Snake, { aim, turn, boost }: Steering): void {
    const { pts } = snake;
    // Long snakes turn more slowly, down to 65% from a length of 525. At 150 the limit is 3.8 *
    // 0.9 / 60 = 0.057 radians a step.
    const limit = TURN * (1 - Math.min(0.35, snake.len / 1500)) * DT;
    // An aim of 0 is a valid heading, so it can't be tested for truthiness.
    const wanted = isNumber(aim) ? wrapAngle(aim - snake.ang) : (turn || 0) * limit;
    snake.ang = wrapAngle(snake.ang + clamp(wanted, -limit, limit));
    snake.boost = Boolean(boost) && snake.len >= MINB;
    const travel = (snake.boost ? BOOST : SPEED) * DT;
    pts[0] += travel * Math.cos(snake.ang);
    pts[1] += travel * Math.sin(snake.ang);
    pullRope(pts);
    if (snake.boost) payBoost(S, snake);
    fit(snake);
  }

  // Goes from head to tail, pulling each point to within SP of the one before it, which has
  // already moved. Nearer points stay put, so those that `fit` stacks on the tail unfold as the
  // snake moves on.
  function pullRope(pts: number[]): void {
    for (let i = 2; i < pts.length; i += 2) {
      const dx = pts[i] - pts[i - 2];
      const dy = pts[i + 1] - pts[i - 1];
      const distance = Math.sqrt(squared(dx, dy));
      if (distance <= SP) continue;
      pts[i] = pts[i - 2] + (dx * SP) / distance;
      pts[i + 1] = pts[i - 1] + (dy * SP) / distance;
    }
  }

  function payBoost(S: Arena, snake: Snake): void {
    const { pts } = snake;
    const cost = Math.min(BOOST_COST * DT, snake.len - MIN);
    snake.len -= cost;
    snake.drop += cost;
    if (snake.drop < DROP_EVERY) return;
    // Subtracting carries the excess over. At 0.053 a step, a piece worth 1 falls about every 24
    // steps.
    snake.drop -= DROP_EVERY;
    addFood(S, pts[pts.length - 2], pts[pts.length - 1], 1, BOOST_DROP);
  }

  function eat(S: Arena, snake: Snake, events: ArenaEvent[]): void {
    const { pts } = snake;
    const reach = radius(snake.len) + 9;
    const count = grids.food.gather(pts[0], pts[1], reach);
    for (let i = 0; i < count; i++) {
      const food = S.food[grids.food.near[i]];
      if (food.v <= 0 || squared(food.x - pts[0], food.y - pts[1]) >= reach * reach) continue;
      snake.len += food.v;
      // Marks it as eaten, so that snakes later in the order skip it; `ageFood` removes it.
      food.v = 0;
      if (!snake.bot) events.push("eat");
    }
    fit(snake);
  }

  // Compacts the list in place, keeping its order. Lowering `baseFood` here is what makes
  // `sowPellets` replace eaten pellets.
  function ageFood(S: Arena): void {
    let kept = 0;
    for (const food of S.food) {
      if (food.k !== PELLET && --food.t <= 0) food.v = 0;
      if (food.v > 0) S.food[kept++] = food;
      else if (food.k === PELLET) S.baseFood--;
    }
    S.food.length = kept;
  }

  /** All heads are tested against the same grid, so two that collide both die. */
  function collide(S: Arena, events: ArenaEvent[]): void {
    grids.buildBodies(S);
    let hasDeaths = false;
    for (let i = 0; i < S.snakes.length; i++) {
      const { alive, pts, len } = S.snakes[i];
      if (!alive) continue;
      const isAtWall = Math.sqrt(squared(pts[0], pts[1])) + radius(len) > R;
      const hit = isAtWall ? -1 : grids.bodyHit(pts[0], pts[1], radius(len), i);
      if (!isAtWall && hit < 0) continue;
      hasDeaths = true;
      kill(S, i, events);
      // Only a hit on the player's body scores, even if the player dies in the same step; the wall
      // gives -1.
      if (hit !== 0) continue;
      S.kills++;
      S.snakes[0].kills++;
      events.push("kill");
    }
    // The next step's decisions read this grid, which was built before the deaths.
    if (hasDeaths) grids.buildBodies(S);
  }

  /** Every second point of the body turns into food. */
  function kill(S: Arena, index: number, events: ArenaEvent[]): void {
    const snake = S.snakes[index];
    const { pts } = snake;
    // Shares three quarters of the length among the pieces, but gives each at least 1. A length of
    // 100 has 64 points, so 32 pieces of 75 / 32, about 2.34.
    const value = Math.max(1, (0.75 * snake.len) / Math.ceil(pts.length / 4));
    snake.alive = false;
    snake.boost = false;
    for (let i = 0; i < pts.length; i += 4) {
      addFood(S, pts[i] + (rnd(S) - 0.5) * 10, pts[i + 1] + (rnd(S) - 0.5) * 10, value, REMAINS);
    }
    if (index === 0) S.over = true;
    else snake.wait = RESPAWN;
    events.push(index === 0 ? "die" : "botdie");
  }

  return {
    DT,
    R,
    SP,
    MIN,
    MINB,
    MAXSEG,
    SPEED,
    BOOST,
    BOOST_COST,
    FOOD_N,
    FOOD_CAP,
    MAXTOT,
    LEVELS,
    COLOURS,
    newGame,
    step,
    score,
    segs,
    radius,
    makeSnake,
    addFood,
    kill,
    snapshot,
    restore,
    rebuild: grids.buildBodies,
  };
}
