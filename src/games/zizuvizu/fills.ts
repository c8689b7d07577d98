import { type Pen, TURN, through } from "../../game-kit/boards/shapes";

/** Fills a shape whose corners are listed as x, y, x, y. */
export function fillShape(pen: Pen, color: string | CanvasGradient, ...corners: number[]): void {
  pen.fillStyle = color;
  pen.beginPath();
  through(pen, ...corners);
  pen.fill();
}

export function fillBox(
  pen: Pen,
  color: string,
  ...box: [x: number, y: number, w: number, h: number]
): void {
  pen.fillStyle = color;
  pen.fillRect(...box);
}

/** Fills several ovals as one shape, such as a cloud, each given as x, y and its radii. */
export function fillOvals(pen: Pen, color: string, ...ovals: [number, number, number, number][]) {
  pen.fillStyle = color;
  pen.beginPath();
  for (const [x, y, radiusX, radiusY] of ovals) {
    pen.moveTo(x + radiusX, y);
    pen.ellipse(x, y, radiusX, radiusY, 0, 0, TURN);
  }
  pen.fill();
}
