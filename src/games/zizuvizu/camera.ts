import type { Pen } from "../../game-kit/boards/shapes";
import { LANES } from "./road";

/*
 * The road as it is seen from behind and above the bike, in a view of fixed size. A place on the road
 * is X metres from its middle and `a` metres ahead of the bike's rear wheel.
 */

export const VIEW = { width: 360, height: 540 };
export const HORIZON = 162;

/** The camera's distance behind the rear wheel, m. */
export const BACK = 10.8;
/** Pixels of a metre, and of the ground under the horizon, at a distance of 1 m. */
const FOCUS = 253;
const EYE = 3660;
const LANE = 3.2; // m

/** The edge lines, in metres from the middle. */
export const EDGE = 6.5;

export interface Camera {
  rear: number; // the bike's rear wheel among the traffic, m
  X: number; // it follows the bike across the road, but not all the way
}

/** From one place to another, m. */
export type Span = [from: number, to: number];

/** Nothing is projected from behind the camera. */
const distance = (a: number): number => Math.max(0.6, a + BACK);

/** Metres across the road of a lane, or of a place between two. */
export const laneX = (lane: number): number => (lane - (LANES - 1) / 2) * LANE;

/** Pixels of a metre. */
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

/** Fills such a part. */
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

/** Fills an upright wall along the road through some corners, given as depth, height, depth, height. */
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
