import { Tavrin } from "../../core/tavrin";

export type Pen = CanvasRenderingContext2D;

export const TURN = 2 * Math.PI;

/** Fills an ellipse around x, y; `tilt` turns it clockwise. */
export function fillOval(
  pen: Pen,
  color: string,
  x: number,
  y: number,
  radiusX: number,
  radiusY = radiusX,
  tilt = 0,
): void {
  pen.fillStyle = color;
  pen.beginPath();
  pen.ellipse(x, y, radiusX, radiusY, tilt, 0, TURN);
  pen.fill();
}

/** Fills a rectangle with rounded corners. */
export function fillRounded(
  pen: Pen,
  color: string,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
): void {
  pen.fillStyle = color;
  Tavrin.rrect(pen, x, y, width, height, radius);
  pen.fill();
}

/** Starts a path to be stroked with round ends and corners. */
export function beginLine(pen: Pen, color: string, width: number): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.lineCap = "round";
  pen.lineJoin = "round";
  pen.beginPath();
}

/** Strokes a circle around x, y. */
export function strokeRing(
  pen: Pen,
  color: string,
  width: number,
  x: number,
  y: number,
  radius: number,
): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.beginPath();
  pen.arc(x, y, radius, 0, TURN);
  pen.stroke();
}

/** Adds a line through some points to the path. They are given as x, y, x, y and so on. */
export function through(pen: Pen, ...points: number[]): void {
  pen.moveTo(points[0], points[1]);
  for (let i = 2; i < points.length; i += 2) pen.lineTo(points[i], points[i + 1]);
}

/** Strokes an × centred on x, y that reaches `arm` to each side. */
export function strokeCross(
  pen: Pen,
  color: string,
  width: number,
  x: number,
  y: number,
  arm: number,
): void {
  beginLine(pen, color, width);
  through(pen, x - arm, y - arm, x + arm, y + arm);
  through(pen, x + arm, y - arm, x - arm, y + arm);
  pen.stroke();
}
