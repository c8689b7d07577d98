import { clamp } from "../../core/random";

/** A card's width over its height. */
const SHAPE = 1.5;
const WIDEST = 220;

/** The grid in which so many cards are largest in a box; sizes in pixels. */
export function fitCards(count: number, boxWidth: number, boxHeight: number) {
  const gap = clamp(boxWidth / 60, 6, 12);
  let best = { columns: 3, width: 0 };
  for (let columns = 2; columns <= 7; columns++) {
    const rows = Math.ceil(count / columns);
    const across = (boxWidth - gap * (columns - 1)) / columns;
    const width = Math.min(across, (SHAPE * (boxHeight - gap * (rows - 1))) / rows, WIDEST);
    if (width > best.width) best = { columns, width };
  }
  const { columns, width } = best;
  return { columns, gap, width: Math.floor(width), height: Math.floor(width / SHAPE) };
}
