import { fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import {
  BACK,
  type Camera,
  fillFlat,
  fillWall,
  laneX,
  type Span,
  scaleAt,
  screenX,
  screenY,
} from "./camera";
import { type Palette, shade } from "./colors";
import type { Ride, Vehicle } from "./ride";
import { SCENES, type VehicleKind } from "./road";

const FAR = 420; // metres
const AMBER = "#FFAA1D";
const FLASH = 9; // steps that an indicator is on, and then off
const FAR_GLOW = 3.5; // pixels around a light that is far away at night
const MIN_ARROW = 12; // pixels, so that it can be read far away

/** Half the width, and the height, in m. */
const SIZES: Record<VehicleKind, { half: number; high: number }> = {
  car: { half: 0.95, high: 1.4 },
  van: { half: 1, high: 2 },
  truck: { half: 1.25, high: 3.2 },
};

/** The rear of a vehicle on the screen, in pixels. */
interface Back {
  left: number;
  top: number;
  wide: number;
  high: number;
  lampTop: number;
  lampHigh: number;
}

/** Draws a vehicle whose rear is at `y` among the traffic. */
export function drawVehicle(
  pen: Pen,
  colors: Palette,
  camera: Camera,
  S: Ride,
  car: Vehicle,
  y: number,
): void {
  const near = y - camera.rear;
  const far = near + car.len;
  if (near > FAR || far < 1 - BACK) return;
  const X = laneX(car.x);
  const back = backOf(camera, car.kind, X, near);
  if (colors.scene === "night" && y - S.p > SCENES.night.view) drawFarLights(pen, colors, back);
  else {
    const { half } = SIZES[car.kind];
    const paint = colors.cars[car.paint % colors.cars.length] ?? colors.cars[0];
    fillFlat(pen, camera, colors.shadow, [X - half - 0.1, X + half + 0.1], [near - 0.3, far]);
    if (car.kind === "truck") drawTruckBody(pen, colors, camera, paint, X, near, far);
    else drawCarBody(pen, colors, camera, paint, car.kind, X, near, far);
    drawBack(pen, colors, car.kind, paint, back);
  }
  const isChangingLanes = car.to !== undefined && (car.ph === 1 || car.ph === 2);
  if (isChangingLanes && Math.floor(S.tick / FLASH) % 2 === 0) {
    drawIndicator(pen, back, Number(car.to) > car.lane ? 1 : -1);
  }
}

function backOf(camera: Camera, kind: VehicleKind, X: number, a: number): Back {
  const { half, high: height } = SIZES[kind];
  const scale = scaleAt(a);
  const high = height * scale;
  const ground = screenY(a);
  const isTruck = kind === "truck";
  return {
    left: screenX(camera, X - half, a),
    top: ground - high,
    wide: 2 * half * scale,
    high,
    lampTop: ground - (isTruck ? 0.24 : 0.4) * high,
    lampHigh: Math.max(1, (isTruck ? 0.07 : 0.12) * high),
  };
}

/** The side that the camera sees. For vehicles straight ahead, it is the right one. */
const seenSide = (camera: Camera, X: number, half: number): number =>
  X > camera.X ? X - half : X + half;

/** Draws a car or a van except for its rear: the side, the bonnet, the windscreen and the roof. */
function drawCarBody(
  pen: Pen,
  colors: Palette,
  camera: Camera,
  paint: string,
  kind: "car" | "van",
  X: number,
  near: number,
  far: number,
): void {
  const { half, high } = SIZES[kind];
  const isVan = kind === "van";
  const bonnet = isVan ? 1.2 : 0.95; // its height
  const screen = far - (isVan ? 0.7 : 1); // where the windscreen meets it
  const roof = screen - (isVan ? 1 : 1.2);
  const side = seenSide(camera, X, half);
  const sides: [number, number] = [X - half, X + half];
  const inner: [number, number] = [X - half + 0.12, X + half - 0.12];
  const dark = shade(paint, -0.28);
  const wall = (color: string, ...corners: number[]) => fillWall(pen, camera, color, side, corners);
  const body = [near, 0.2, near, high, roof, high, screen, bonnet, far, bonnet - 0.15, far, 0.2];
  const sill = bonnet + 0.05;
  const top = high - 0.12;
  wall(dark, ...body);
  wall(colors.glass, near + 0.5, sill, near + 0.7, top, roof, top, screen - 0.25, sill);
  for (const axle of [near + 0.85, far - 0.85]) {
    wall(colors.tyre, axle - 0.36, 0, axle - 0.3, 0.5, axle + 0.3, 0.5, axle + 0.36, 0);
  }
  fillFlat(pen, camera, shade(paint, 0.08), sides, [screen, far], bonnet, bonnet - 0.15);
  fillFlat(pen, camera, dark, sides, [roof, screen], high, bonnet);
  fillFlat(pen, camera, colors.glass, inner, [roof + 0.05, screen], high - 0.02, bonnet);
  fillFlat(pen, camera, shade(paint, 0.18), sides, [near, roof], high);
  if (isVan) {
    for (const a of [near + 1, near + 2.2]) {
      fillFlat(pen, camera, paint, inner, [a, a + 0.18], high);
    }
  }
}

/** Draws a truck except for its rear: the box, and the cab in front of it. */
function drawTruckBody(
  pen: Pen,
  colors: Palette,
  camera: Camera,
  paint: string,
  X: number,
  near: number,
  far: number,
): void {
  const { half, high } = SIZES.truck;
  const side = seenSide(camera, X, half);
  const sides: [number, number] = [X - half, X + half];
  const nose = far + 2.2;
  const wall = (color: string, ...corners: number[]) => fillWall(pen, camera, color, side, corners);
  /** A rectangle on the side. */
  const oblong = (color: string, [back, front]: Span, [low, top]: Span) =>
    wall(color, back, low, back, top, front, top, front, low);
  wall(shade(paint, -0.25), far, 0.3, far, 2.5, nose, 2.4, nose, 0.3);
  wall(colors.glass, far + 0.7, 1.4, far + 0.7, 2.2, nose - 0.2, 2.2, nose - 0.1, 1.4);
  fillFlat(pen, camera, shade(paint, 0.1), sides, [far, nose], 2.5, 2.4);
  oblong(shade(colors.box, -0.28), [near, far], [0.5, high]);
  oblong(colors.tyre, [near + 0.3, near + 2.6], [0, 0.9]);
  oblong(colors.tyre, [far + 0.5, far + 1.5], [0, 0.9]);
  oblong(shade(paint, -0.28), [near, far], [1.56, 1.86]);
  fillFlat(pen, camera, shade(colors.box, 0.18), sides, [near, far], high);
  for (let a = near + 1.9; a < far - 1; a += 1.9) {
    fillFlat(pen, camera, colors.box, sides, [a, a + 0.12], high);
  }
}

function drawBack(pen: Pen, colors: Palette, kind: VehicleKind, paint: string, back: Back): void {
  const { left, top, wide, high, lampTop, lampHigh } = back;
  const bottom = top + high;
  const isTruck = kind === "truck";
  const body = isTruck ? colors.box : paint;
  pen.fillStyle = colors.tyre;
  for (const x of [0.06, 0.76]) {
    pen.fillRect(left + x * wide, bottom - 0.06 * high, 0.18 * wide, 0.08 * high + 1);
  }
  fillRounded(pen, body, left, top, wide, 0.97 * high, 0.12 * Math.min(wide, high));
  if (isTruck) {
    pen.fillStyle = shade(body, -0.12);
    pen.fillRect(left + 0.49 * wide, top + 0.06 * high, Math.max(1, 0.02 * wide), 0.8 * high);
    pen.fillStyle = paint;
    pen.fillRect(left, top + 0.42 * high, wide, 0.1 * high);
  } else {
    const share = kind === "van" ? 0.32 : 0.36;
    const x = left + 0.14 * wide;
    fillRounded(pen, colors.glass, x, top + 0.1 * high, 0.72 * wide, share * high, 0.05 * wide);
    pen.fillStyle = "rgba(255,255,255,.9)";
    pen.fillRect(left + 0.38 * wide, bottom - 0.36 * high, 0.24 * wide, 0.1 * high);
  }
  pen.fillStyle = shade(body, -0.4);
  pen.fillRect(left, bottom - 0.16 * high, wide, 0.08 * high);
  for (const x of [0.04, 0.8]) {
    drawTail(
      pen,
      colors,
      left + x * wide,
      lampTop,
      0.16 * wide,
      lampHigh,
      colors.isDark ? 0.4 * wide : 0,
    );
  }
}

/** A tail light, which glows in the dark. */
function drawTail(
  pen: Pen,
  colors: Palette,
  x: number,
  y: number,
  wide: number,
  high: number,
  glow: number,
): void {
  if (glow > 0) drawGlow(pen, x + wide / 2, y + high / 2, Math.min(16, glow));
  pen.fillStyle = colors.tail;
  pen.fillRect(x, y, wide, high);
}

/** The red light around a lamp. */
export function drawGlow(pen: Pen, x: number, y: number, radius: number): void {
  const light = pen.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, "rgba(255,74,61,.6)");
  light.addColorStop(1, "rgba(255,74,61,0)");
  pen.fillStyle = light;
  pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}

/** Draws all that is visible at night of a vehicle beyond the headlight. */
function drawFarLights(pen: Pen, colors: Palette, { left, wide, high, lampTop }: Back): void {
  const w = Math.max(1.4, 0.16 * wide);
  const h = Math.max(1.2, 0.12 * high);
  drawTail(pen, colors, left + 0.04 * wide, lampTop, w, h, FAR_GLOW);
  drawTail(pen, colors, left + 0.96 * wide - w, lampTop, w, h, FAR_GLOW);
}

/** Draws a lamp on one side of the rear, and an arrow above the roof that is always easy to see. */
function drawIndicator(pen: Pen, back: Back, way: 1 | -1): void {
  const { left, top, wide, lampTop, lampHigh } = back;
  pen.fillStyle = AMBER;
  const lamp = way > 0 ? left + 0.76 * wide : left;
  pen.fillRect(lamp, lampTop - 0.2 * lampHigh, 0.24 * wide, 1.4 * lampHigh);

  const size = Math.max(MIN_ARROW, 0.45 * wide);
  const x = (along: number) => left + wide / 2 + way * size * (0.3 + along);
  const y = (down: number) => top + size * (down - 0.75);
  pen.beginPath();
  through(pen, x(-0.55), y(-0.32), x(0.05), y(-0.32), x(0.05), y(-0.6), x(0.6), y(0));
  pen.lineTo(x(0.05), y(0.6));
  pen.lineTo(x(0.05), y(0.32));
  pen.lineTo(x(-0.55), y(0.32));
  pen.closePath();
  pen.strokeStyle = "rgba(0,0,0,.55)";
  pen.lineWidth = Math.max(1.5, 0.12 * size);
  pen.lineJoin = "round";
  pen.stroke();
  pen.fill();
}
