import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas, Point } from "../../game-kit/boards/canvas";
import { fillRounded, type Pen } from "../../game-kit/boards/shapes";
import type { Shadow } from "../../game-kit/frames/score/tray-hand";
import { slotMiddle } from "../../game-kit/frames/score/tray-place";
import type { TrayState } from "../../game-kit/rules/tray";
import { block, hexPath, outline, type Palette, palette, pieceCells } from "./brushes";
import type { HoneycombEngine } from "./engine";
import { BOARD_HEIGHT, cellXY, SB, trayPlace, traySize } from "./layout";

/** A piece on the move: the centre of its bounding box, and the size of its hexagons. */
export interface Aloft extends Point {
  size: number;
}

export interface Flight {
  t0: number;
  dur: number;
  si: number;
  from: Aloft;
  to: Aloft;
  slot?: number; // the tray slot that it returns to, which is drawn empty until then
}

/** A cleared cell. It is drawn unchanged until it starts to disappear, at `t0`. */
interface Leaving {
  i: number;
  k: number;
  shows: number; // drawn from this time on: a cell of the placed piece has to land first
  t0: number;
}

/** What the picture shows. Times are in ms, from `performance.now`. */
export interface Scene {
  S: TrayState;
  picked: number; // slot; -1 for none
  shadow: Shadow | null;
  carried: (Point & { slot: number }) | null;
  flights: Flight[];
  pops: Map<number, number>; // when each cell that was just filled appears
  leaving: Leaving[];
  traySpawn: number; // when the three new pieces start to rise into the tray
  paleFrom: number | null; // when the cells begin to turn pale, at the end of the game
}

export const POP_MS = 230;
export const LEAVE_MS = 420;
export const PALE_MS = 500;
const RISE_MS = 320;
const RISE_STEP_MS = 70; // delay from slot to slot
export const TRAY_RISE_MS = RISE_MS + 2 * RISE_STEP_MS;

function ease(share: number): number {
  const t = Tavrin.clamp(share, 0, 1);
  return t * t * (3 - 2 * t);
}

const mix = (from: number, to: number, share: number) => from + (to - from) * share;

function popScale(t: number): number {
  if (t < 0) return 0;
  return t < 0.6 ? mix(0.72, 1.08, t / 0.6) : mix(1.08, 1, Math.min(1, (t - 0.6) / 0.4));
}

/** Returns the function that draws a scene as it looks at a given time. */
export function makePicture(engine: HoneycombEngine, board: BoardCanvas) {
  const { SHAPES, LINES } = engine;
  const centres = engine.CELLS.map((cell) => cellXY(cell));
  let pen: Pen;
  let colors: Palette;

  const ground = board.stamp(100, BOARD_HEIGHT, (own) => {
    own.translate(-50, -BOARD_HEIGHT / 2);
    own.beginPath();
    for (const centre of centres) hexPath(own, centre, 1.02 * SB, 0.8);
    own.fillStyle = colors.plate;
    own.fill();
    outline(own, centres, 0.9 * SB, colors.line, 0.1 * SB);
    own.fillStyle = colors.cell;
    own.fill();
  });

  function drawPiece(si: number, middle: Point, size: number, opacity = 1): void {
    const color = colors.families[SHAPES[si].k];
    for (const at of pieceCells(SHAPES[si], middle, size)) block(pen, at, size, color, opacity);
  }

  function drawCells({ S, pops, paleFrom }: Scene, now: number): void {
    const opacity = paleFrom === null ? 1 : mix(1, 0.45, ease((now - paleFrom) / PALE_MS));
    for (const [i, k] of S.g.entries()) {
      const t0 = pops.get(i);
      const size = t0 === undefined ? SB : SB * popScale((now - t0) / POP_MS);
      if (k && size) block(pen, centres[i], size, colors.families[k], opacity);
    }
  }

  function drawShadow(g: number[], { si, at }: Shadow): void {
    const color = colors.families[SHAPES[si].k];
    const covered = engine.coverage(si, ...at).flatMap((i) => centres[i] ?? []);
    const seen = engine.preview(g, si, ...at);
    if (!seen) {
      outline(pen, covered, 0.86 * SB, colors.dim, 0.7);
      return;
    }
    for (const centre of covered) block(pen, centre, SB, color, 0.5);
    const clearing = seen.lines.flatMap((id) => LINES[id].map((i) => centres[i]));
    outline(pen, clearing, 0.99 * SB, color, 0.95);
  }

  function drawTray({ S, picked, carried, flights, traySpawn }: Scene, now: number): void {
    const place = trayPlace(board);
    for (const [slot, si] of S.tray.entries()) {
      const { x, y } = slotMiddle(place, slot);
      fillRounded(pen, colors.plate, x - 15.5, y - 13, 31, 26, 3);
      if (slot === picked) {
        pen.strokeStyle = colors.accent;
        pen.lineWidth = 0.8;
        pen.stroke();
      }
      const isAway = carried?.slot === slot || flights.some((flight) => flight.slot === slot);
      const grown = ease((now - traySpawn - RISE_STEP_MS * slot) / RISE_MS);
      if (si < 0 || isAway || grown === 0) continue;
      const opacity = engine.fits(S.g, si) ? grown : 0.32 * grown;
      drawPiece(
        si,
        { x, y: y + 8 * (1 - grown) },
        traySize(SHAPES[si]) * mix(0.6, 1, grown),
        opacity,
      );
    }
  }

  function drawLeaving({ i, k, t0 }: Leaving, now: number): void {
    const t = Math.max(0, (now - t0) / LEAVE_MS);
    const gone = Math.max(0, (t - 0.25) / 0.75);
    const scale = t < 0.25 ? mix(1, 1.12, t / 0.25) : Math.max(0.01, 1.12 * (1 - gone));
    const turn = ((i % 2 ? 50 : -50) * ease(gone) * Math.PI) / 180;
    block(pen, centres[i], SB * scale, colors.families[k], 1 - gone, turn);
  }

  function drawFlight({ t0, dur, si, from, to }: Flight, now: number): void {
    const way = ease((now - t0) / dur);
    const middle = { x: mix(from.x, to.x, way), y: mix(from.y, to.y, way) };
    drawPiece(si, middle, mix(from.size, to.size, way));
  }

  function drawCarried(si: number, middle: Point): void {
    const pixels = board.canvas.width / board.width; // shadows are measured in device pixels
    pen.save();
    pen.shadowColor = "rgba(0, 0, 0, 0.3)";
    pen.shadowBlur = 3 * pixels;
    pen.shadowOffsetY = 1.2 * pixels;
    pen.beginPath();
    for (const at of pieceCells(SHAPES[si], middle, SB)) hexPath(pen, at, SB);
    pen.fillStyle = colors.families[SHAPES[si].k];
    pen.fill();
    pen.restore();
    drawPiece(si, middle, SB);
  }

  return (scene: Scene, now: number): void => {
    const { S, shadow, carried } = scene;
    pen = board.begin();
    colors = palette();
    pen.clearRect(0, 0, board.width, board.height);
    ground(50, BOARD_HEIGHT / 2);
    drawCells(scene, now);
    if (shadow) drawShadow(S.g, shadow);
    drawTray(scene, now);
    for (const cell of scene.leaving) if (now >= cell.shows) drawLeaving(cell, now);
    for (const flight of scene.flights) drawFlight(flight, now);
    if (carried) drawCarried(S.tray[carried.slot], carried);
  };
}
