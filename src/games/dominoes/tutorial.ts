/*
 * Draws the tutorial's pictures as SVG strings, each a short line of matching tiles on felt with
 * an optional caption.
 */
import { Tavrin } from "../../core/tavrin";
import { svgPips } from "../../game-kit/boards/pips";
import { FELT } from "./picture";

/** A row of tiles on the felt. The last one is highlighted as the one just played. */
function row(tiles: [number, number][], caption = ""): string {
  const drawn = tiles.map((halves, i) => {
    // Centres the row near x = 100: three tiles start at 34, 78 and 122. The step of 44 leaves 2
    // between tiles 42 wide.
    const x = 100 - 22 * tiles.length + 44 * i;
    const isLit = i === tiles.length - 1;
    const pips = halves.map((pip, half) =>
      svgPips(pip, { x: x + 10.5 + 21 * half, y: 49, step: 5.5, radius: 1.8 }),
    );
    return (
      `<rect x="${x}" y="38" width="42" height="22" rx="4" fill="${isLit ? "#FFE8A3" : "#FBF5E6"}" stroke="#3A3128"/>` +
      `<path d="M${x + 21} 42v14" stroke="#3A3128"/><g fill="#231E19">${pips.join("")}</g>`
    );
  });
  // The group's shift and scale keep the point (100, 49) almost in place, so the row grows around
  // its centre; three tiles then span about 11 to 186 of the 200.
  return (
    `<svg viewBox="0 0 200 110"><rect width="200" height="110" rx="10" fill="${FELT}"/>` +
    `<g transform="translate(-35 -17) scale(1.35)">${drawn.join("")}</g>` +
    `<text x="100" y="92" text-anchor="middle" font-size="15" font-weight="700" fill="#FFE8A3" direction="ltr">${caption}</text></svg>`
  );
}

/**
 * A function, so that `Tavrin.num` formats the caption when the pictures are asked for and not
 * when the module loads. The caption adds the open ends of its row, 5 and 0.
 */
export const drawings = (): string[] => [
  row([
    [2, 4],
    [4, 6],
    [6, 1],
  ]),
  row(
    [
      [5, 3],
      [3, 4],
      [4, 0],
    ],
    Tavrin.num("5 + 0 = 5"),
  ),
  row([
    [1, 2],
    [2, 2],
    [2, 5],
  ]),
];
