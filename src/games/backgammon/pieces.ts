/*
 * Paints checkers, dice and counts around a centre point given in the pen's current coordinates.
 * Checkers and dice take their colours from PC by player, while a count gets its ink from the
 * caller. Sizes scale with the radius or side passed in. The die and the count move and rotate the
 * pen between save and restore, so the pen comes back as it was; a checker changes its styles
 * directly and leaves the alpha at 1.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { paintPips } from "../../game-kit/boards/pips";
import { fillOval, fillRounded, type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import type { Player } from "./position";

/** The checkers' colours in both themes. The pale edge keeps dark ones visible on a dark board. */
export const PC = {
  1: { fill: "#F3E7D3", edge: "#9C7A55", ink: "#5A4330" },
  2: { fill: "#5B3426", edge: "#E9D6BC", ink: "#F3E7D3" },
};

const SHADOW = "rgba(40, 22, 8, 0.22)";

export function drawChecker(pen: Pen, { x, y }: Point, radius: number, player: Player): void {
  const { fill, edge } = PC[player];
  // A stroke is centred on its path, so the ring is drawn half a line inside to end exactly at the
  // radius. With radius 20 the line is 2.4 wide and runs from 17.6 to 20, and the shadow shows 0.8
  // beyond it.
  const line = Math.max(1.5, 0.12 * radius);
  fillOval(pen, SHADOW, x, y, radius + 0.8);
  fillOval(pen, fill, x, y, radius - line / 2);
  strokeRing(pen, edge, line, x, y, radius - line / 2);
  pen.globalAlpha = 0.35;
  strokeRing(pen, edge, line, x, y, 0.55 * radius);
  pen.globalAlpha = 1;
}

export interface DieLook {
  side: number;
  face: number;
  angle: number;
  isSpent: boolean;
}

export function drawDie(pen: Pen, { x, y }: Point, player: Player, look: DieLook): void {
  const { fill, edge, ink } = PC[player];
  const { side } = look;
  pen.save();
  pen.translate(x, y);
  pen.rotate(look.angle);
  // Fades the body, the edge and the pips alike, until restore brings the alpha back.
  if (look.isSpent) pen.globalAlpha = 0.3;
  fillRounded(pen, fill, -side / 2, -side / 2, side, side, 0.2 * side);
  pen.strokeStyle = edge;
  pen.lineWidth = Math.max(1.5, 0.05 * side);
  // Outlines the path that fillRounded has just left on the pen, so no other path may be started
  // in between.
  pen.stroke();
  pen.fillStyle = ink;
  paintPips(pen, look.face, { x: 0, y: 0, step: 0.26 * side, radius: 0.09 * side });
  pen.restore();
}

export interface CountLook {
  radius: number; // of a checker that the number would fit on
  ink: string;
  angle: number;
}

export function drawCount(pen: Pen, { x, y }: Point, count: number, look: CountLook): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(look.angle);
  pen.font = pageFont(Math.round(0.95 * look.radius));
  pen.textAlign = "center";
  pen.textBaseline = "middle";
  pen.fillStyle = look.ink;
  pen.fillText(Tavrin.num(count), 0, 1);
  pen.restore();
}
