/*
 * Connects the tray game's frame to the canvas. Everything on show is in one `scene`, which
 * `reset` creates and which must exist before the other methods are used. They change it and ask
 * for a redraw, and `draw` repeats until nothing moves. A drop passes through two methods:
 * `release` notes in `dropped` where the piece was let go, and the next `play` takes that as the
 * start of its landing.
 */
import { clamp } from "../../core/random";
import { Tavrin } from "../../core/tavrin";
import { makeCanvas, type Point } from "../../game-kit/boards/canvas";
import { burstLine, type TrayView } from "../../game-kit/frames/score/tray-game";
import type { Carried } from "../../game-kit/frames/score/tray-hand";
import { clearOfFinger, slotMiddle } from "../../game-kit/frames/score/tray-place";
import type { TrayState } from "../../game-kit/rules/tray";
import { makeSchedule } from "../../game-kit/time/schedule";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { palette } from "./brushes";
import { makeCursor } from "./cursor";
import type { HoneycombEngine, Move } from "./engine";
import {
  boxMid,
  cellNear,
  cellXY,
  firstAt,
  LANDSCAPE,
  PORTRAIT,
  SB,
  trayPlace,
  traySize,
} from "./layout";
import {
  type Aloft,
  LEAVE_MS,
  makePicture,
  PALE_MS,
  POP_MS,
  type Scene,
  TRAY_RISE_MS,
} from "./picture";

const FINGER_GAP = 8; // distance between the finger and a carried piece, in board units
const LANDING_MS = 130;
/**
 * As a start time, this makes an animation count as finished from its first frame.
 */
const LONG_AGO = Number.NEGATIVE_INFINITY;

export function makeHoneycombView(engine: HoneycombEngine, label: string): TrayView<Move> {
  const { SHAPES, CELLS, LINES } = engine;
  const { reduceMotion } = Tavrin.ui;
  const board = makeCanvas({
    prefix: "hc",
    label,
    redraw: draw,
    shape: ({ width, height }) => (width > height ? LANDSCAPE : PORTRAIT),
  });
  const picture = makePicture(engine, board);
  const place = () => trayPlace(board);
  const invalidate = makeDrawLoop(draw);
  const bursts = makeSchedule();

  let scene: Scene;
  let dropped: Aloft | null = null; // where the piece that is about to be placed was let go

  /** Returns whether anything is still moving. */
  function draw(): boolean {
    if (!scene || !board.isFitted()) return false;
    const now = performance.now();
    // What has expired goes before the drawing, so the last frame shows the final state. A cell
    // without an entry in `pops` is drawn at full size.
    scene.flights = scene.flights.filter(({ t0, dur }) => now < t0 + dur);
    scene.leaving = scene.leaving.filter(({ t0 }) => now < t0 + LEAVE_MS);
    for (const [cell, t0] of scene.pops) if (now >= t0 + POP_MS) scene.pops.delete(cell);
    picture(scene, now);
    const moving = scene.flights.length + scene.leaving.length + scene.pops.size;
    // The tray's rise and the fading have only a start time and no list entry, so their ends are
    // checked separately.
    const ends = Math.max(scene.traySpawn + TRAY_RISE_MS, (scene.paleFrom ?? 0) + PALE_MS);
    return moving > 0 || now < ends;
  }

  function change(changes: Partial<Scene>): void {
    Object.assign(scene, changes);
    invalidate();
  }

  function reset(S: TrayState): void {
    const traySpawn = reduceMotion() ? LONG_AGO : performance.now();
    const still = { flights: [], pops: new Map(), leaving: [], paleFrom: null };
    scene = { S, picked: -1, shadow: null, carried: null, traySpawn, ...still };
    // Bursts still waiting belong to the previous game.
    bursts.stop();
    invalidate();
  }

  function lift(slot: number, pointerType: string): Carried {
    const si = scene.S.tray[slot];
    const shape = SHAPES[si];
    const size = { width: shape.bw * SB, height: shape.bh * SB };
    const isMouse = pointerType === "mouse";
    const away = isMouse ? { x: 0, y: 0 } : clearOfFinger(place(), size, FINGER_GAP);
    const middle = { x: 0, y: 0, slot }; // where it is drawn: always inside the picture
    // `moveTo` keeps changing this same `middle` object, which is how the scene follows the
    // pointer. A flight still returning to the slot is dropped, or the piece would be drawn twice.
    change({ carried: middle, flights: scene.flights.filter((flight) => flight.slot !== slot) });

    return {
      moveTo({ x, y }) {
        const aim = { x: x + away.x, y: y + away.y };
        // Only the drawn position is clamped. A single cell is about 10.65 wide, so its centre
        // stays at least 5.3 from the edge.
        middle.x = clamp(aim.x, size.width / 2, board.width - size.width / 2);
        middle.y = clamp(aim.y, size.height / 2, board.height - size.height / 2);
        invalidate();
        // The target follows the unclamped `aim`: the cell under the piece's handle, converted
        // back to the position of its first cell. A row of three has its handle at 1,0, so with
        // the handle over 2,1 the anchor is 1,1. The other cells may still be off the board.
        const cell = cellNear(cellXY(shape.hd, firstAt(shape, aim)));
        return cell < 0 ? null : engine.anchorFor(si, ...CELLS[cell]);
      },
      isOverBoard: (point) => cellNear(point) >= 0,
      release(how) {
        const from = { ...middle, size: SB };
        const to = { ...slotMiddle(place(), slot), size: traySize(shape) };
        change({ carried: null });
        if (reduceMotion()) return;
        // The landing can't start here, as its destination is known only in `play`.
        if (how === "lands") dropped = from;
        if (how === "flies") {
          scene.flights.push({ t0: performance.now(), dur: 220, si, from, to, slot });
        }
      },
    };
  }

  function play({ shape: si, q, r, k, cells, cleared, lines, refilled }: Move): void {
    const from = dropped;
    // Cleared at once, so that a later move made without dragging doesn't fly in from an old
    // place.
    dropped = null;
    change({
      flights: scene.flights.filter(({ slot }) => slot === undefined || scene.S.tray[slot] >= 0),
    });
    if (reduceMotion()) return;

    const now = performance.now();
    const landing = from ? LANDING_MS : 0;
    const landed = now + landing;
    const middle = boxMid(SHAPES[si], [q, r]);
    // Without a `slot`, this flight doesn't make the tray draw a slot as empty.
    if (from) scene.flights.push({ t0: now, dur: landing, si, from, to: { ...middle, size: SB } });
    if (refilled) scene.traySpawn = now + 330;
    // Until `landed` these cells have scale 0, so the flying piece isn't also seen on the board.
    for (const cell of cells) scene.pops.set(cell, landed);
    for (const cell of cleared) {
      const { x, y } = cellXY(CELLS[cell.i]);
      const far = Math.hypot(x - middle.x, y - middle.y) / (SB * Math.sqrt(3)); // distance in cells
      const shows = cells.includes(cell.i) ? landed : now;
      // Cells disappear in a wave from the piece's middle. After a drag, a cell two cells away
      // starts 130 + 40 + 68 = 238 ms after the move.
      scene.leaving.push({ ...cell, shows, t0: landed + 40 + 34 * far });
    }
    for (const [j, id] of lines.entries()) {
      // One burst for each line, from its middle cell: index 4 in a line of nine. They follow each
      // other at 60 ms, the first on landing.
      const at = cellXY(CELLS[LINES[id][Math.floor(LINES[id].length / 2)]]);
      bursts.after(landing + 60 * j, () => burst(at, k));
    }
  }

  function burst({ x, y }: Point, k: number): void {
    const { left, top } = board.canvas.getBoundingClientRect();
    // Converts board units to window pixels, and reads the palette anew for the colours that apply
    // at that moment.
    burstLine({ x: left + x * board.scale(), y: top + y * board.scale() }, palette().families[k]);
  }

  return {
    reset,
    lift,
    play,
    board: board.canvas,
    box: board.box,
    tray: place,
    cursor: makeCursor(engine),
    units: board.pointAt,
    cellAt: cellNear,
    show: (picked, shadow) => change({ picked, shadow }),
    // With reduced motion the cells are pale at once instead of fading.
    fade: () => change({ paleFrom: reduceMotion() ? LONG_AGO : performance.now() }),
  };
}
