import { clamp } from "../../core/random";

const ASPECT_RATIO = 1.5; // a card's width divided by its height
const WIDEST = 220; // px

/** Finds the grid in which `count` cards fill a box best. All sizes are in pixels. */
export function fitCards(count: number, boxWidth: number, boxHeight: number) {
  const gap = clamp(boxWidth / 60, 6, 12);
  let best = { columns: 3, width: 0 };
  for (let columns = 2; columns <= 7; columns++) {
    const rows = Math.ceil(count / columns);
    const across = (boxWidth - gap * (columns - 1)) / columns;
    const width = Math.min(across, (ASPECT_RATIO * (boxHeight - gap * (rows - 1))) / rows, WIDEST);
    if (width > best.width) best = { columns, width };
  }
  const { columns, width } = best;
  return { columns, gap, width: Math.floor(width), height: Math.floor(width / ASPECT_RATIO) };
}
