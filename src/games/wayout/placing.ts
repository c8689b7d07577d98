import type { Rng } from "../../core/random";
import { DIRECTIONS } from "../../game-kit/rules/compass";
import { type Arrow, bent, type Field, line, stepFrom } from "./board";

/**
 * A board that is being filled. It maintains an order in which every arrow comes after all those in
 * its way, and rejects any arrow that doesn't fit into this order. So it can always be emptied.
 */
export function makePlacing(field: Field, minLen: number, maxLen: number, random: Rng) {
  const owners = new Array<number>(field.w * field.h).fill(-1);
  const crossers = owners.map((): number[] => []); // by cell: arrows whose way out crosses it
  const arrows: Arrow[] = [];
  const order: number[] = [];

  const isOpen = (cell: number): boolean => owners[cell] === -1 && !field.hole?.[cell];

  /** Grows a body backwards from its head, never onto its own way out. */
  function grow(
    head: number,
    direction: number,
    way: number[],
    length: number,
    turn: number,
  ): number[] {
    const cells = [head];
    let heading = (direction + 2) % 4;
    let hasTurned = false;
    const fits = (toward: number) => {
      const next = stepFrom(field, cells[cells.length - 1], toward);
      return isOpen(next) && !cells.includes(next) && !way.includes(next);
    };
    while (cells.length < length) {
      const side = random() < 0.5 ? 1 : 3;
      const turns = cells.length > 1 ? [(heading + side) % 4, (heading + 4 - side) % 4] : [];
      const shouldTurn: boolean = cells.length > 1 && random() < (hasTurned ? turn / 2 : turn);
      const taken: number | undefined = (
        shouldTurn ? [...turns, heading] : [heading, ...turns]
      ).find(fits);
      if (taken === undefined) break;
      hasTurned = taken !== heading;
      heading = taken;
      cells.push(stepFrom(field, cells[cells.length - 1], heading));
    }
    return cells;
  }

  /**
   * Whether an arrow is straight and has no cells in front of it, so that it is obviously free. `place`
   * allows two of these side by side, but not three.
   */
  const isDull = (arrow: Arrow) => !bent(arrow) && line(field, arrow.c[0], arrow.d).length === 0;

  function dullBeside({ d, c }: Arrow, toward: number): number {
    const cell = stepFrom(field, c[0], toward);
    const other: Arrow | undefined = arrows[owners[cell]];
    return other?.c[0] === cell && other.d === d && isDull(other)
      ? 1 + dullBeside(other, toward)
      : 0;
  }

  /** Places an arrow of up to `length` cells; null if it doesn't fit. `turn`: the chance of a bend. */
  function place(head: number, d: number, length: number, turn: number): Arrow | null {
    if (!isOpen(head)) return null;
    const way = line(field, head, d);
    const arrow = { d, c: grow(head, d, way, length, turn) };
    if (arrow.c.length < minLen) return null;
    const after = Math.max(-1, ...way.map((cell) => order.indexOf(owners[cell])));
    const before = Math.min(
      order.length,
      ...arrow.c.flatMap((cell) => crossers[cell]).map((a) => order.indexOf(a)),
    );
    if (after >= before) return null;
    if (isDull(arrow) && dullBeside(arrow, (d + 1) % 4) + dullBeside(arrow, (d + 3) % 4) >= 2) {
      return null;
    }
    for (const cell of arrow.c) owners[cell] = arrows.length;
    for (const cell of way) crossers[cell].push(arrows.length);
    order.splice(after + 1 + random.int(before - after), 0, arrows.length);
    arrows.push(arrow);
    return arrow;
  }

  /** Extends the tail of a neighbouring arrow onto an open cell, if the order allows it. */
  function extend(cell: number): boolean {
    for (const direction of DIRECTIONS) {
      const tail = stepFrom(field, cell, direction);
      const a = owners[tail];
      const cells = arrows[a]?.c;
      if (!cells || cells[cells.length - 1] !== tail || cells.length >= maxLen) continue;
      if (crossers[cell].some((other) => order.indexOf(other) <= order.indexOf(a))) continue;
      cells.push(cell);
      owners[cell] = a;
      return true;
    }
    return false;
  }

  return { arrows, isOpen, place, extend };
}
