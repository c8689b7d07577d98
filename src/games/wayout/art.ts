import { DX, DY } from "../../game-kit/rules/compass";
import { type Arrow, type Field, spotOf } from "./board";

/** The side of a cell, in drawing units. */
export const CELL = 40;

/** The centre of a cell, or the point `ahead` units from there in a direction. */
export function pointOf(field: Field, cell: number, direction = 0, ahead = 0): [number, number] {
  const { x, y } = spotOf(field, cell);
  return [(x + 0.5) * CELL + DX[direction] * ahead, (y + 0.5) * CELL + DY[direction] * ahead];
}

/** The path from the tail to the head, and `run` units beyond it. */
export const bodyPath = (field: Field, { d, c }: Arrow, run = 0): string =>
  `M${[...c.map((cell) => pointOf(field, cell)).reverse(), pointOf(field, c[0], d, run)].join("L")}`;

export function headPath(field: Field, { d, c }: Arrow): string {
  const [x, y] = pointOf(field, c[0], d, -6);
  const corner = (side: number) => [x + side * DY[d], y + side * DX[d]];
  return `M${pointOf(field, c[0], d, 12)}L${corner(15)}L${corner(-15)}z`;
}
