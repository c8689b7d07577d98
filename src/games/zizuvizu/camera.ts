import type { Pen } from "../../game-kit/boards/shapes";
import { LANES } from "./road";

/*
 * Projects the road, seen from behind and above the bike, into a view of fixed size. A point on the
 * road is `X` metres from its centre and `a` metres ahead of the bike's rear wheel.
 */

export const VIEW = { width: 360, height: 540 };
export const HORIZON = 162;

/** The camera's distance behind the rear wheel, m. */
export const BACK = 10.8;
// at a distance of 1 m from the camera
const FOCUS = 253; // pixels per metre
const EYE = 3660; // pixels from the horizon down to the ground
const LANE = 3.2; // m

/** Distance of the edge lines from the centre of the road, m. */
export const EDGE = 6.5;

export interface Camera {
  rear: number; // position of the bike's rear wheel among the traffic, m
  X: number; // follows the bike across the road, but only part of the way
}

/** A stretch from one place to another, m. */
export type Span = [from: number, to: number];

/** Distance from the camera. Places behind it count as just in front of it. */
const distance = (a: number): number => Math.max(0.6, a + BACK);

/** How far a lane is from the centre of the road, in m. Fractions are places between lanes. */
export const laneX = (lane: number): number => (lane - (LANES - 1) / 2) * LANE;

/** Pixels per metre. */
export const scaleAt = (a: number): number => FOCUS / distance(a);

export const screenX = (camera: Camera, X: number, a: number): number =>
  VIEW.width / 2 + (X - camera.X) * scaleAt(a);

/** `Z` is the height above the road, m. */
export const screenY = (a: number, Z = 0): number => HORIZON + EYE / distance(a) - Z * scaleAt(a);

/** Adds a part of the road, or of a surface above it, to the path. */
export function addFlat(
  pen: Pen,
  camera: Camera,
  [left, right]: Span,
  [near, far]: Span,
  nearZ = 0,
  farZ = nearZ,
): void {
  pen.moveTo(screenX(camera, left, near), screenY(near, nearZ));
  pen.lineTo(screenX(camera, left, far), screenY(far, farZ));
  pen.lineTo(screenX(camera, right, far), screenY(far, farZ));
  pen.lineTo(screenX(camera, right, near), screenY(near, nearZ));
}

/** Fills a part of the road or of a surface above it. */
export function fillFlat(
  pen: Pen,
  camera: Camera,
  color: string,
  ...place: [sides: Span, depth: Span, nearZ?: number, farZ?: number]
): void {
  pen.fillStyle = color;
  pen.beginPath();
  addFlat(pen, camera, ...place);
  pen.fill();
}

/** Fills a vertical surface along the road. Its corners are listed as depth, height, depth, height. */
export function fillWall(
  pen: Pen,
  camera: Camera,
  color: string,
  X: number,
  corners: number[],
): void {
  pen.fillStyle = color;
  pen.beginPath();
  for (let i = 0; i < corners.length; i += 2) {
    pen.lineTo(screenX(camera, X, corners[i]), screenY(corners[i], corners[i + 1]));
  }
  pen.fill();
}
