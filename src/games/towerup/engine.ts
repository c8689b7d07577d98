import { isList } from "../../game-kit/rules/checks";
import { countingDraws } from "../../game-kit/rules/draws";
import { pickNumbers, readNumbers } from "../../game-kit/rules/numbers";

export type Mode = "normal" | "hard";
export type Axis = "x" | "z";

/** The footprint of a floor: its centre, and its size along x (`w`) and z (`d`). */
export interface Block {
  x: number;
  z: number;
  w: number;
  d: number;
}

/** The block that slides back and forth above the tower. */
export interface Slider {
  axis: Axis;
  side: number; // 1 if it comes from the negative end of the axis, -1 from the positive
  v: number; // units per second
  t: number; // seconds since it appeared
  w: number;
  d: number;
}

export interface Tower {
  mode: Mode;
  blocks: Block[]; // from the plinth up
  cur: Slider;
  streak: number; // perfect drops in a row
  bestStreak: number;
  perfects: number;
  over: boolean;
  draws: number; // random numbers used so far
  hue0: number; // of the plinth, in degrees
  rnd(): number; // returns the next random number, and counts it
}

export interface Drop {
  kind: "perfect" | "cut" | "miss";
  placed: Block | null;
  cut: Block | null; // the part that falls
  grew: number;
  streak: number;
}

const BASE = 100; // side of the plinth, and the most that any block can measure
const BH = 22; // a floor's height
const RANGE = 130; // how far the slider goes to either side
const GROW = 6; // how much a perfect drop can give back to a block
const REGROW_AFTER = 3; // perfect drops in a row from which blocks grow back

/**
 * The slider's first speed, its increase per floor and its limit, each varied a little by chance, and
 * how far off is still perfect.
 */
const MODES = {
  normal: { v0: 115, dv: 2, vmax: 240, tol: 6 },
  hard: { v0: 165, dv: 3, vmax: 320, tol: 3.5 },
};

const EXTENT = { x: "w", z: "d" } as const;
const SAVED_NUMBERS = ["streak", "bestStreak", "perfects", "draws", "hue0"] as const;
const FOOTPRINT = ["x", "z", "w", "d"] as const;

export function TowerUpEngineFactory() {
  const modeOf = (name: unknown): Mode => (name === "hard" ? "hard" : "normal");

  function speed(mode: string, floor: number): number {
    const { v0, dv, vmax } = MODES[modeOf(mode)];
    return Math.min(vmax, v0 + dv * floor);
  }

  function newGame(random: () => number, mode?: string): Tower {
    const plinth = { x: 0, z: 0, w: BASE, d: BASE };
    const tower: Tower = {
      mode: modeOf(mode),
      blocks: [plinth],
      cur: { axis: "x", side: 1, v: 0, t: 0, w: BASE, d: BASE },
      streak: 0,
      bestStreak: 0,
      perfects: 0,
      over: false,
      draws: 0,
      hue0: 0,
      rnd: random,
    };
    tower.rnd = countingDraws(tower, random);
    tower.hue0 = Math.floor(tower.rnd() * 360);
    spawn(tower);
    return tower;
  }

  const height = ({ blocks }: Tower): number => blocks.length - 1;
  const top = ({ blocks }: Tower): Block => blocks[blocks.length - 1];
  const hueAt = ({ hue0 }: Tower, floor: number): number => (hue0 + 5 * floor) % 360;

  /** Every floor takes exactly two random numbers, so that a daily is the same for everyone. */
  function spawn(tower: Tower): void {
    const floor = height(tower);
    const { w, d } = top(tower);
    const side = tower.rnd() < 0.5 ? -1 : 1;
    const v = speed(tower.mode, floor) * (0.92 + 0.16 * tower.rnd());
    tower.cur = { axis: floor % 2 ? "z" : "x", side, v, t: 0, w, d };
  }

  /** How far the slider has come on its current way there and back. */
  const travel = ({ v, t }: Slider): number => (v * t) % (4 * RANGE);

  /** How far the slider is from the centre of the top, and on which side. */
  function offset(cur: Slider): number {
    const way = travel(cur);
    return cur.side * (way < 2 * RANGE ? way - RANGE : 3 * RANGE - way);
  }

  function curPos(tower: Tower): Block {
    const { axis, w, d } = tower.cur;
    const block = { ...top(tower), w, d };
    block[axis] += offset(tower.cur);
    return block;
  }

  function advance(tower: Tower, seconds: number): void {
    if (!tower.over && seconds > 0) tower.cur.t += seconds;
  }

  /** Seconds until the slider is next exactly above the top. */
  function aimIn({ cur }: Tower): number {
    const way = travel(cur);
    const next = way < RANGE ? RANGE : way < 3 * RANGE ? 3 * RANGE : 5 * RANGE;
    return (next - way) / cur.v;
  }

  function drop(tower: Tower): Drop | null {
    if (tower.over) return null;
    const { axis } = tower.cur;
    const below = top(tower);
    const block = curPos(tower);
    const off = Math.abs(block[axis] - below[axis]);
    if (off <= MODES[tower.mode].tol) return snap(tower);

    tower.streak = 0;
    if (off >= Math.min(block[EXTENT[axis]], below[EXTENT[axis]]) - 0.5) {
      tower.over = true;
      return { kind: "miss", placed: null, cut: block, grew: 0, streak: 0 };
    }
    const [placed, cut] = split(block, below, axis);
    build(tower, placed);
    return { kind: "cut", placed, cut, grew: 0, streak: 0 };
  }

  function snap(tower: Tower): Drop {
    const { axis, w, d } = tower.cur;
    const streak = ++tower.streak;
    tower.perfects++;
    tower.bestStreak = Math.max(tower.bestStreak, streak);

    const placed = { ...top(tower), w, d };
    const across = axis === "x" ? "d" : "w";
    const extent = placed[EXTENT[axis]] < BASE ? EXTENT[axis] : across;
    const grew = streak < REGROW_AFTER ? 0 : Math.max(0, Math.min(GROW, BASE - placed[extent]));
    placed[extent] += grew;
    build(tower, placed);
    return { kind: "perfect", placed, cut: null, grew, streak };
  }

  /** Splits a block into the part that rests on the one below and the part that hangs over. */
  function split(block: Block, below: Block, axis: Axis): [kept: Block, cut: Block] {
    const extent = EXTENT[axis];
    const delta = block[axis] - below[axis];
    const outerEdge = (one: Block) => one[axis] + (Math.sign(delta) * one[extent]) / 2;
    return [
      { ...block, [axis]: below[axis] + delta / 2, [extent]: block[extent] - Math.abs(delta) },
      { ...block, [axis]: (outerEdge(below) + outerEdge(block)) / 2, [extent]: Math.abs(delta) },
    ];
  }

  function build(tower: Tower, floor: Block): void {
    tower.blocks.push(floor);
    spawn(tower);
  }

  const snapshot = (tower: Tower) => ({
    mode: tower.mode,
    blocks: tower.blocks.map((block) => ({ ...block })),
    cur: { ...tower.cur },
    ...pickNumbers(tower, SAVED_NUMBERS),
  });

  function isBlock(stored: unknown): stored is Block {
    const block = readNumbers(stored, FOOTPRINT);
    return block !== null && [block.w, block.d].every((side) => side > 0 && side <= BASE);
  }

  function readSlider(stored: unknown): Slider | null {
    const numbers = readNumbers(stored, ["side", "v", "t", "w", "d"]);
    if (!numbers || Math.abs(numbers.side) !== 1 || numbers.v <= 0 || numbers.t < 0) return null;
    const { axis } = stored as Record<string, unknown>;
    return axis === "x" || axis === "z" ? { axis, ...numbers } : null;
  }

  /** `random` is the tower's generator, restarted. The next floors are as they would have been. */
  function restore(saved: unknown, random: () => number): Tower | null {
    const numbers = readNumbers(saved, SAVED_NUMBERS);
    if (!numbers || numbers.draws < 0 || numbers.draws > 20_000) return null;
    const stored = saved as Record<string, unknown>;
    const mode = modeOf(stored.mode);
    const cur = readSlider(stored.cur);
    if (mode !== stored.mode || !cur || !isList(stored.blocks, isBlock)) return null;
    if (stored.blocks.length < 2 || stored.blocks.length > 5000) return null;
    const blocks = stored.blocks.map((block) => pickNumbers(block, FOOTPRINT));
    const tower = { mode, blocks, cur, ...numbers, over: false };
    return Object.assign(tower, { rnd: countingDraws(tower, random) } satisfies Partial<Tower>);
  }

  return {
    BASE,
    BH,
    RANGE,
    GROW,
    REGROW_AFTER,
    MODES,
    speed,
    newGame,
    height,
    top,
    hueAt,
    offset,
    curPos,
    advance,
    drop,
    aimIn,
    snapshot,
    restore,
  };
}

export type TowerUpEngine = ReturnType<typeof TowerUpEngineFactory>;
