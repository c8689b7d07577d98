import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { makeSurface, type Point, type Size } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import type { FrameTime } from "../../game-kit/time/timing";
import { drawCar } from "./car-art";
import { bumps, pickups } from "./course";
import { hudLayout } from "./dials";
import { DT, type Run } from "./drive";
import { makeGhost } from "./ghost";
import { drawHud, type Readings } from "./hud";
import { type Palette, paletteOf } from "./palette";
import { makeMotion, type Pose } from "./pose";
import {
  drawBeam,
  drawBump,
  drawGround,
  drawMarks,
  drawPickup,
  lowest,
  type Span,
} from "./road-art";
import { drawRoadside } from "./roadside-art";
import { drawSky, drawWeather } from "./sky";

/** What is shown: the player's car and, in a race, the bot's. */
export interface Scene {
  S: Run;
  B: Run | null;
}

/** Where the camera's point is on the surface, as shares of its width and height. */
const EYE = { x: 0.36, y: 0.55 };
const MAX_LAG = 30; // metres from the camera to the car; beyond this, the camera jumps

/** The road on the page. `redraw` is called when its size or colours have changed. */
export function makeRoadView(label: string, redraw: () => void) {
  const board = makeSurface({
    prefix: "hr",
    label,
    redraw,
    shape: ({ width, height }) => ({ width: Math.max(160, width), height: Math.max(120, height) }),
  });
  const motion = makeMotion();
  const botMotion = makeMotion();
  const drawGhost = makeGhost();
  const camera: Point = { x: 0, y: 0 };
  let share = 1; // share of a step's time that has passed since the last step
  let clock = 0; // seconds; 0 if motion is reduced, so that nothing moves by itself

  /** Call it before each step: the cars are drawn between there and their new positions. */
  function remember({ S, B }: Scene): void {
    motion.remember(S);
    if (B) botMotion.remember(B);
  }

  function reset(scene: Scene): void {
    remember(scene);
    camera.x = scene.S.x;
    camera.y = scene.S.y;
  }

  /** Moves the camera. A run on hold is shown exactly as its last step left it. */
  function animate(scene: Scene, { now, dt, ahead, isHeld }: FrameTime): void {
    clock = Tavrin.ui.reduceMotion() ? 0 : now / 1000;
    if (isHeld || scene.S.over || scene.S.won) remember(scene);
    share = ahead / DT;
    if (!isHeld) follow(motion.at(scene.S, share), scene.S.vx, 60 * dt);
  }

  /** Moves the camera towards a point slightly ahead of the car. `time` is in 60ths of a second. */
  function follow({ x, y }: Pose, vx: number, time: number): void {
    const ahead = Tavrin.clamp(0.3 * vx, -2, 4);
    camera.x += (x + ahead - camera.x) * (1 - 0.88 ** time);
    camera.y += (y - camera.y) * (1 - 0.9 ** time);
    if (Math.abs(camera.x - x) <= MAX_LAG) return;
    camera.x = x;
    camera.y = y;
  }

  function draw(scene: Scene, readings: Readings): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const colors = paletteOf(scene.S.scene, Tavrin.isDark());
    drawScene(pen, colors, scene, board, board.canvas.width / board.width);
    drawHud(pen, colors, layout(), scene.S, readings);
  }

  /** `ratio` is the number of canvas pixels per pixel of the drawing. */
  function drawScene(
    pen: Pen,
    colors: Palette,
    scene: Scene,
    { width, height }: Size,
    ratio: number,
  ): void {
    const metre = Math.min(width / 16, height / 12);
    const left = EYE.x * width;
    const top = EYE.y * height;
    const span = {
      x0: camera.x - left / metre - 1,
      x1: camera.x + (width - left) / metre + 1,
      low: camera.y - (height - top) / metre - 2,
    };
    const valley = top + (camera.y - lowest(scene.S, span)) * metre;
    drawSky(pen, colors, { width, height }, Math.min(height, valley), camera);

    pen.save();
    pen.transform(metre, 0, 0, -metre, left - camera.x * metre, top + camera.y * metre);
    drawWorld(pen, colors, scene, span, metre * ratio);
    pen.restore();
    drawWeather(pen, colors, { width, height }, camera.x * metre, clock);
  }

  /** `sharpness` is the number of canvas pixels per metre. */
  function drawWorld(
    pen: Pen,
    colors: Palette,
    { S, B }: Scene,
    span: Span,
    sharpness: number,
  ): void {
    const pose = motion.at(S, share);
    const gust = Math.min(1, Math.abs(S.vx) / 8);
    const wind = clock === 0 ? 0 : 0.05 * gust * Math.sin(14 * S.t);
    drawRoadside(pen, colors, S, span, clock);
    if (B && B.x > span.x0 - 4 && B.x < span.x1 + 4) {
      drawGhost(pen, colors, B.car, botMotion.at(B, share), wind, sharpness);
    }
    drawGround(pen, colors, S, span);
    drawMarks(pen, colors, S, span);
    for (const bump of bumps(S, span.x0, span.x1)) drawBump(pen, colors, S, bump);
    for (const pickup of pickups(S, span.x0, span.x1)) drawPickup(pen, colors, pickup);
    if (colors.beam) drawBeam(pen, colors.beam, pose);
    drawCar(pen, colors, S.car, pose, wind);
  }

  /** Paints the place where the ride has ended on the share card. */
  const card =
    (scene: Scene): BoardPainter =>
    (pen, width, height) => {
      remember(scene);
      const colors = paletteOf(scene.S.scene, Tavrin.isDark());
      // drawn in CSS pixels, as the sizes of rain and mountains are given in them
      const scale = width / 400;
      pen.scale(scale, scale);
      drawScene(pen, colors, scene, { width: 400, height: height / scale }, scale);
    };

  const layout = () => hudLayout(board.width, board.height);

  return { board, layout, remember, reset, animate, draw, card };
}
