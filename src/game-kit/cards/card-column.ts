import type { CardPlace } from "./card-table";

/** The distance from one card of a column to the next, in pixels. */
export interface Steps {
  up: number; // below a card that lies face up
  dn: number; // below one that lies face down
}

/** A table's usual steps, and the room for its columns. */
interface ColumnRoom extends Steps {
  height: number; // of the board
  cy: number; // top of the columns
  ch: number; // height of a card
}

/** The steps of a column, shortened if it would reach below the board. */
export function fitSteps(table: ColumnRoom, cards: number, down: number, least: Steps): Steps {
  const { height, cy, ch, up, dn } = table;
  const need = down * dn + Math.max(0, cards - down - 1) * up;
  const room = height - cy - ch - 4;
  if (need <= room || need === 0) return { up, dn };
  return { up: Math.max(least.up, (up * room) / need), dn: Math.max(least.dn, (dn * room) / need) };
}

/** The places of a column's cards, from the top down. They are stacked above every pile. */
export const columnPlaces = (
  { x, y }: { x: number; y: number },
  cards: number,
  down: number,
  { up, dn }: Steps,
): CardPlace[] =>
  Array.from({ length: cards }, (_, i) => ({
    x,
    y: Math.round(y + Math.min(i, down) * dn + Math.max(0, i - down) * up),
    z: 300 + i,
    down: i < down,
    strip: i < down || i === cards - 1 ? undefined : Math.floor(up),
  }));
