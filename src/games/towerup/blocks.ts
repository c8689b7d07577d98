import { type Pen, TURN, through } from "../../game-kit/boards/shapes";
import { wrap } from "../../game-kit/rules/wrap";
import type { Block } from "./engine";

export const WIDTH = 360;
export const HEIGHT = 600;

const COS_30 = Math.sqrt(3) / 2;

/**
 * The corners of a footprint on the screen, each as x and y. The view is from one corner: x runs to
 * the lower right, z to the lower left.
 */
function corners({ x, z, w, d }: Block, originX: number, originY: number) {
  const at = (alongX: number, alongZ: number): [number, number] => [
    originX + (alongX - alongZ) * COS_30,
    originY + (alongX + alongZ) / 2,
  ];
  return {
    back: at(x - w / 2, z - d / 2),
    right: at(x + w / 2, z - d / 2),
    front: at(x + w / 2, z + d / 2),
    left: at(x - w / 2, z + d / 2),
  };
}

/** The three visible faces of a box whose top is at the origin's height, in drawing order. */
export function faces(block: Block, originX: number, originY: number, thick: number): number[][] {
  const { back, right, front, left } = corners(block, originX, originY);
  const side = ([x, y]: number[]) => [x, y, ...front, front[0], front[1] + thick, x, y + thick];
  return [side(left), side(right), [...back, ...right, ...front, ...left]];
}

const hsl = (hue: number, saturation: number, lightness: number): string =>
  `hsl(${Math.round(wrap(hue, 360))},${saturation}%,${lightness}%)`;

/** A pale sky in colours opposite to the tower's; at night, always between blue and violet. */
export function skyFill(pen: Pen, height: number, hue: number, isDark: boolean): CanvasGradient {
  const night = 250 + 35 * Math.sin((hue * TURN) / 360);
  const sky = pen.createLinearGradient(0, 0, 0, height);
  sky.addColorStop(0, isDark ? hsl(night, 38, 10) : hsl(hue + 200, 60, 86));
  sky.addColorStop(1, isDark ? hsl(night - 25, 30, 21) : hsl(hue + 160, 55, 96));
  return sky;
}

/** The clouds sink a third as fast as the tower, so they look far away. */
export function drawClouds(pen: Pen, camY: number, isDark: boolean): void {
  const first = Math.floor(camY / 540) - 1;
  pen.fillStyle = isDark ? "rgba(255,255,255,.07)" : "rgba(255,255,255,.7)";
  for (let cloud = first; cloud < first + 6; cloud++) {
    const x = wrap(151 * cloud, 280) + 40;
    const y = 540 - 180 * cloud + camY / 3;
    pen.beginPath();
    pen.ellipse(x, y, 40, 11, 0, 0, TURN);
    pen.ellipse(x + 22, y - 7, 22, 10, 0, 0, TURN);
    pen.fill();
  }
}

/** Draws boxes as a camera at the height `camY` sees them. */
export function boxPainter(pen: Pen, camY: number, isDark: boolean) {
  const rowOf = (y: number) => 0.46 * HEIGHT - (y - camY);
  const dim = isDark ? 13 : 0;

  function outline(points: number[]): void {
    pen.beginPath();
    through(pen, ...points);
    pen.closePath();
  }

  /** `glow` brightens the top, from 0 to 1. */
  function box(block: Block, bottom: number, top: number, hue: number, glow = 0): void {
    const [left, right, lid] = faces(block, WIDTH / 2, rowOf(top), top - bottom);
    if (lid[1] > HEIGHT) return;
    pen.fillStyle = hsl(hue, 52 - dim, 47 - dim);
    outline(left);
    pen.fill();
    pen.fillStyle = hsl(hue, 58 - dim, 57 - dim);
    outline(right);
    pen.fill();
    pen.fillStyle = hsl(hue, 58 - dim, (isDark ? 58 : 70) + 14 * glow);
    outline(lid);
    pen.fill();
    stroke(isDark ? 0.18 : 0.45, 1);
  }

  function stroke(opacity: number, width: number): void {
    pen.strokeStyle = `rgba(255,255,255,${opacity})`;
    pen.lineWidth = width;
    pen.lineJoin = "round";
    pen.stroke();
  }

  /** The ring of light that spreads from a perfect drop while `flash` goes from 1 to 0. */
  function ring(block: Block, y: number, flash: number): void {
    const grown = 2 * (6 + 18 * (1 - flash));
    const wider = { ...block, w: block.w + grown, d: block.d + grown };
    outline(faces(wider, WIDTH / 2, rowOf(y), 0)[2]);
    stroke(flash, 2.5);
  }

  return { box, ring };
}

export type BoxPainter = ReturnType<typeof boxPainter>;
