import { Tavrin } from "../../core/tavrin";
import { penOf } from "../../game-kit/boards/canvas";
import { type Pen, TURN } from "../../game-kit/boards/shapes";
import { wrap } from "../../game-kit/rules/wrap";
import type { Palette } from "./palette";
import type { Car } from "./race";

const HEADINGS = 32; // directions in which cars are drawn
const REACH = 6; // how many pixels a car can extend from its centre
const WIDE = 2 * REACH + 1;
const CELL = 16; // px, side of a cell in the sprite sheet

type Part = "body" | "glass" | "tyre";

/** Returns what each pixel around a car's centre shows, row by row, for a heading. */
function partsAt(angle: number): (Part | null)[] {
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  const parts: (Part | null)[] = [];
  for (let dy = -REACH; dy <= REACH; dy++) {
    for (let dx = -REACH; dx <= REACH; dx++) {
      parts.push(partAt(dx * cos + dy * sin, Math.abs(dy * cos - dx * sin)));
    }
  }
  return parts;
}

/** Returns the part of a car at a distance ahead of its centre and a distance to the side. */
function partAt(ahead: number, aside: number): Part | null {
  const far = Math.abs(ahead);
  if (far <= 4.5 && aside <= 2.3) {
    return ahead >= 0.6 && ahead <= 2.2 && aside <= 1.5 ? "glass" : "body";
  }
  // without the outermost corner, which would stick out when a car is almost upright or level
  return far >= 1.8 && far <= 4 && aside <= 3.4 && far + aside <= 7.05 ? "tyre" : null;
}

const headingOf = ({ ang }: Car): number => wrap(Math.round((ang / TURN) * HEADINGS), HEADINGS);

/** Keeps a small picture of each car for each heading, which is painted when it is first needed. */
export function makeSprites(colors: Palette) {
  const sheet = Tavrin.el("canvas", { width: HEADINGS * CELL, height: colors.cars.length * CELL });
  const sheetPen = penOf(sheet);
  const painted = new Set<number>();
  const parts: (Part | null)[][] = []; // by heading: all cars have the same shape

  function paint(idx: number, heading: number): void {
    const fills = { body: colors.cars[idx], glass: colors.glass, tyre: colors.tyre };
    parts[heading] ??= partsAt((heading * TURN) / HEADINGS);
    const middleX = heading * CELL + REACH;
    const middleY = idx * CELL + REACH;
    for (const isShadow of [true, false]) {
      const left = middleX - REACH + Number(isShadow);
      const top = middleY - REACH + Number(isShadow);
      parts[heading].forEach((part, i) => {
        if (!part) return;
        sheetPen.fillStyle = isShadow ? colors.shadow : fills[part];
        sheetPen.fillRect(left + (i % WIDE), top + Math.floor(i / WIDE), 1, 1);
      });
    }
  }

  function paintOnce(car: Car, idx: number): void {
    const cell = idx * HEADINGS + headingOf(car);
    if (painted.has(cell)) return;
    painted.add(cell);
    paint(idx, headingOf(car));
  }

  /**
   * Draws the cars at whole pixels, the player's on top. All missing pictures are painted first:
   * painting on the sheet after drawing from it makes the browser copy it.
   */
  return (pen: Pen, cars: readonly Car[]): void => {
    cars.forEach(paintOnce);
    for (let idx = cars.length - 1; idx >= 0; idx--) {
      const car = cars[idx];
      const left = Math.round(car.x) - REACH;
      const top = Math.round(car.y) - REACH;
      const column = headingOf(car) * CELL;
      pen.drawImage(sheet, column, idx * CELL, CELL, CELL, left, top, CELL, CELL);
    }
  };
}
