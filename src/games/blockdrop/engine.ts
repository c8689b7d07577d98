/*
 * Plays a falling-block game on a `Well` that the caller owns; the engine keeps no state of its
 * own and changes the well in place. `tick` drives the fall and the lock delay, and `hardDrop`
 * skips both. Either way a piece ends in `lock`, which clears rows, scores them, and then decides
 * between a win, a loss and the next piece. Moves return false or null once the game has ended.
 */
import { clamp, withDraws } from "../../core/random";
import { drawFrom } from "../../game-kit/rules/draws";
import { kicks, NAMES, O, SHAPES } from "./pieces";
import {
  cellAt,
  cells,
  collides,
  H,
  HIDDEN,
  type LockEvent,
  restore,
  serialize,
  W,
  type Well,
} from "./well";

const SPRINT_LINES = 40;
const MARATHON_LINES = 100;
const LOCK_DELAY = 0.5; // seconds
const MAX_RESETS = 15;
const SOFT_FACTOR = 20; // how much faster a soft drop falls
const MAX_ROWS_PER_TICK = 40;
/**
 * The index is the number of rows cleared at once.
 */
const CLEAR_POINTS = [0, 100, 300, 500, 800];

export function BlockDropEngineFactory() {
  const hasEnded = (S: Well): boolean => S.over || S.won;
  const goal = (S: Well): number => (S.mode === "marathon" ? MARATHON_LINES : SPRINT_LINES);

  /** Whether the falling piece would fit `dx` columns and `dy` rows further. */
  const fits = (S: Well, dx: number, dy: number): boolean =>
    !collides(S, S.cur.t, S.cur.r, S.cur.x + dx, S.cur.y + dy);

  function create(mode: string, seed: number): Well {
    const S: Well = {
      mode: mode === "marathon" ? "marathon" : "sprint",
      grid: new Array(W * H).fill(0),
      queue: [],
      rs: seed | 0,
      cur: { t: 0, r: 0, x: 3, y: 0 },
      hold: -1,
      holdUsed: false,
      score: 0,
      lines: 0,
      level: 1,
      pieces: 0,
      tetrises: 0,
      combo: -1,
      b2b: false,
      fall: 0,
      lockT: 0,
      resets: 0,
      lowest: 0,
      time: 0,
      over: false,
      won: false,
    };
    spawn(S, takeNext(S));
    return S;
  }

  /** Adds a shuffled bag of all seven pieces to the queue when it runs low. */
  function refill(S: Well): void {
    // Fewer than seven waiting pieces bring a new bag, so a preview of up to seven is always full.
    if (S.queue.length >= NAMES.length) return;
    S.queue.push(...withDraws(() => drawFrom(S)).shuffle(NAMES.map((_, type) => type)));
  }

  function takeNext(S: Well): number {
    refill(S);
    return S.queue.splice(0, 1)[0];
  }

  function preview(S: Well, n: number): number[] {
    refill(S);
    return S.queue.slice(0, n);
  }

  function spawn(S: Well, t: number): void {
    refill(S);
    S.cur = { t, r: 0, x: 3, y: 0 };
    S.fall = 0;
    S.lockT = 0;
    S.resets = 0;
    // The game is lost if the new piece overlaps the stack in its starting place. Otherwise it
    // moves down a row at once when there is room.
    S.over = !fits(S, 0, 0);
    if (S.over) return;
    if (fits(S, 0, 1)) S.cur.y++;
    S.lowest = S.cur.y;
  }

  /** Restarts the lock delay of a resting piece after a move or rotation, up to MAX_RESETS times. */
  function restartLockDelay(S: Well): void {
    // A piece that can still fall isn't resting, so moving it costs none of its resets.
    if (fits(S, 0, 1) || S.resets >= MAX_RESETS) return;
    S.lockT = 0;
    S.resets++;
  }

  function move(S: Well, dx: number): boolean {
    if (hasEnded(S) || !fits(S, dx, 0)) return false;
    S.cur.x += dx;
    restartLockDelay(S);
    return true;
  }

  /** Moves a dragged piece down a row. It scores a point but doesn't restart the lock delay. */
  function pull(S: Well): void {
    if (hasEnded(S) || !fits(S, 0, 1)) return;
    S.cur.y++;
    S.score++;
  }

  function rotate(S: Well, dir: number): boolean {
    if (hasEnded(S)) return false;
    const { t, r, x, y } = S.cur;
    if (t === O) return true;
    // Adding 3 modulo 4 is a quarter turn back, so 0 becomes 3 without a negative number.
    const to = (r + (dir < 0 ? 3 : 1)) % 4;
    // The first offset that fits wins, so the order of `kicks` matters. If none fits, the piece
    // stays as it was.
    const kick = kicks(t, r, to).find(([dx, dy]) => !collides(S, t, to, x + dx, y + dy));
    if (!kick) return false;
    S.cur = { t, r: to, x: x + kick[0], y: y + kick[1] };
    restartLockDelay(S);
    return true;
  }

  /** Returns the seconds that a piece takes to fall one row. */
  function gravity(level: number): number {
    const above = clamp(level, 1, 20) - 1;
    // Level 1 gives 1 s a row, level 2 gives 0.793 s and level 3 about 0.618 s. From level 20 the
    // speed no longer changes.
    return (0.8 - above * 0.007) ** above;
  }

  function tick(S: Well, dt: number, soft: boolean): LockEvent[] {
    if (hasEnded(S)) return [];
    S.time += dt * 1000;
    fall(S, dt, soft);
    // This is measured after the fall, so only a piece that now rests gathers lock time.
    S.lockT = fits(S, 0, 1) ? 0 : S.lockT + dt;
    return S.lockT >= LOCK_DELAY ? [lock(S)] : [];
  }

  function fall(S: Well, dt: number, soft: boolean): void {
    const rowTime = gravity(S.level) / (soft ? SOFT_FACTOR : 1);
    // time accumulated at the normal speed would drop the piece many rows at once
    if (soft) S.fall = Math.min(S.fall, rowTime);
    S.fall += dt;
    for (let rows = 0; rows < MAX_ROWS_PER_TICK && S.fall >= rowTime; rows++) {
      S.fall -= rowTime;
      if (!fits(S, 0, 1)) {
        // Time left over on landing is dropped, so a piece pushed off a ledge doesn't fall at
        // once.
        S.fall = 0;
        return;
      }
      S.cur.y++;
      if (soft) S.score++;
      // Only a new lowest row gives the resets back. A piece kicked up and falling again over the
      // same rows would otherwise never have to lock.
      if (S.cur.y <= S.lowest) continue;
      S.lowest = S.cur.y;
      S.resets = 0;
      S.lockT = 0;
    }
  }

  function lock(S: Well): LockEvent {
    const { t, r, x, y } = S.cur;
    // Cells above the grid are left out. The type is stored plus 1, because 0 means an empty cell.
    for (const [dx, dy] of cells(t, r)) if (y + dy >= 0) S.grid[(y + dy) * W + x + dx] = t + 1;
    S.pieces++;
    S.holdUsed = false;
    const rows = removeFullRows(S);
    const event: LockEvent = { type: "lock", cleared: rows.length, rows, b2b: false, combo: 0 };
    if (rows.length > 0) scoreClear(S, event);
    else S.combo = -1;

    // The goal is checked first, after the rows have been scored, so a winning lock can't also
    // lose. A lock wholly in the hidden rows without a clear loses; otherwise `spawn` may still
    // end the game.
    if (S.lines >= goal(S)) S.won = true;
    else if (rows.length === 0 && cells(t, r).every(([, dy]) => y + dy < HIDDEN)) S.over = true;
    else spawn(S, takeNext(S));
    if (S.won) event.won = true;
    if (S.over) event.over = true;
    return event;
  }

  function removeFullRows(S: Well): number[] {
    const rows: number[] = [];
    for (let y = 0; y < H; y++) {
      if (S.grid.slice(y * W, (y + 1) * W).includes(0)) continue;
      rows.push(y);
      S.grid.splice(y * W, W);
      // The empty row added on top keeps the rows below at their numbers, so `rows` holds their
      // places from before the clear, such as 19 and 21.
      S.grid.unshift(...new Array(W).fill(0));
    }
    return rows;
  }

  function scoreClear(S: Well, event: LockEvent): void {
    const isFour = event.cleared === 4;
    const base = CLEAR_POINTS[event.cleared] * S.level;
    // This reads the flag of the previous clear, before it is overwritten below. Locks without a
    // clear leave the flag alone but end the combo.
    event.b2b = isFour && S.b2b;
    event.combo = ++S.combo;
    // The combo starts at -1, so a first clear adds nothing and the second in a row adds 50 times
    // the level.
    event.points = (event.b2b ? Math.floor(1.5 * base) : base) + 50 * S.combo * S.level;
    S.b2b = isFour;
    if (isFour) S.tetrises++;
    S.score += event.points;
    S.lines += event.cleared;
    // The level changes only after the points are worked out. A sprint stays at level 1.
    if (S.mode === "marathon") S.level = 1 + Math.floor(S.lines / 10);
  }

  /** Returns the row in which the piece would land. */
  function ghostY(S: Well): number {
    let rows = 0;
    while (fits(S, 0, rows + 1)) rows++;
    return S.cur.y + rows;
  }

  function hardDrop(S: Well): LockEvent | null {
    if (hasEnded(S)) return null;
    // The distance is taken before `lock`, which replaces the falling piece with the next one.
    const dropped = ghostY(S) - S.cur.y;
    S.cur.y += dropped;
    S.score += 2 * dropped;
    return { ...lock(S), dropped };
  }

  function hold(S: Well): boolean {
    if (hasEnded(S) || S.holdUsed) return false;
    // A hold of -1 is empty, so the first hold takes a piece from the queue. `holdUsed` then
    // blocks another swap until a piece locks.
    const next = S.hold < 0 ? takeNext(S) : S.hold;
    S.hold = S.cur.t;
    spawn(S, next);
    S.holdUsed = true;
    return true;
  }

  return {
    W,
    H,
    HIDDEN,
    NAMES,
    SHAPES,
    SPRINT_LINES,
    MARATHON_LINES,
    LOCK_DELAY,
    MAX_RESETS,
    create,
    cells,
    cellAt,
    collides,
    gravity,
    goal,
    hasEnded,
    ghostY,
    preview,
    move,
    pull,
    rotate,
    hardDrop,
    hold,
    tick,
    lock,
    serialize,
    restore,
  };
}

export type BlockDropEngine = ReturnType<typeof BlockDropEngineFactory>;
