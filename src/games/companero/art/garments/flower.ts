import { rounded } from "../../markup";
import { fill, round, strewn } from "../pen";

/** Five petals around the current point, in relative path commands. Their centres are `size` away. */
function petals(size: number): string {
  const r = rounded(0.8 * size);
  let x = 0;
  let y = 0;
  return [0, 72, 144, 216, 288]
    .map((turn) => {
      const angle = (turn * Math.PI) / 180;
      const toX = Math.sin(angle) * size - r;
      const toY = -Math.cos(angle) * size;
      const step = `m${rounded(toX - x)} ${rounded(toY - y)}`;
      [x, y] = [toX, toY];
      return `${step}a${r} ${r} 0 1 1 0 .1z`;
    })
    .join("");
}

/** Identical flowers with yellow centres, at several places. */
export function flowers(
  petal: string,
  edge: string,
  size: number,
  ...places: [x: number, y: number][]
): string {
  const hearts = strewn(round(rounded(0.7 * size)), ...places);
  return `<path d="${strewn(petals(size), ...places)}" fill="${petal}" stroke="${edge}" stroke-width="1.3" paint-order="stroke"/>${fill(hearts, "#F6C945")}`;
}
