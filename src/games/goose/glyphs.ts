/*
 * Draws the pictures of the special squares, both on a canvas for the board and as SVG text for
 * the tutorial. Both ways read the same list of marks, each a path in a 24 by 24 box, and paint
 * them in list order, so later marks lie on top of earlier ones. The ink and the square's colour
 * are filled in while painting, which lets one drawing serve any square colour.
 */
import type { Point } from "../../game-kit/boards/canvas";
import { beginLine, type Pen } from "../../game-kit/boards/shapes";
import type { Kind } from "./spiral";

/** Colours of the special squares, the same in both themes. The start uses the page's colours. */
export const TILES = {
  goose: "#3C8CC0",
  bridge: "#A26A37",
  inn: "#D2742A",
  well: "#3F63B0",
  maze: "#3F8B4B",
  prison: "#5E6673",
  death: "#2B2B2B",
  goal: "#C9961A",
};

/** A path in a box of 24 by 24. Stroked if it has a width, otherwise filled. */
interface Mark {
  path: string;
  /**
   * In units of the box, so it grows and shrinks with the glyph.
   */
  width?: number;
  /** Defaults to the glyph's ink. "tile" is the square's colour, which looks like a hole. */
  color?: string;
}

/**
 * A circle as a path, from its leftmost point and back. It takes two half arcs, because an SVG arc
 * that ends where it starts draws nothing.
 */
const dot = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/**
 * The order within a list matters: "tile" marks such as the goose's eye and wing must follow the
 * shapes they cut into, or they would be covered. Some paths reach slightly beyond the box, as the
 * bridge does from -1 to 25.
 */
const GLYPHS: Record<Kind, Mark[]> = {
  goose: [
    { path: "M.5 11c3 1.8 5 1.2 8 1.2s5 1.3 8 .3c4 3 2 8.5-5.5 8.5C5 21 1.5 17 .5 11z" },
    { path: "M16.4 15.5c1.4-4-2-6-.6-10.5", width: 3.4 },
    { path: dot(16.6, 4, 2.9) },
    { path: "M19 2.6 24 4.8l-5 1.1z", color: "#F2A33A" },
    { path: "M9.5 21v2.4h2M13 20.8v2.6h2", width: 1.3, color: "#F2A33A" },
    { path: dot(17.1, 3.4, 0.8), color: "tile" },
    { path: "M6 15.2c1.5 3 5.5 3.2 7.5 1", width: 1, color: "tile" },
  ],
  bridge: [
    { path: "M-1 11.5Q12 5 25 11.5V19h-5.5a7.5 7.5 0 0 0-15 0H-1z" },
    { path: "M4 10V6M12 8.5v-4M20 10V6", width: 2.2 },
    { path: "M-.3 7.6Q12 1.4 24.3 7.6", width: 1.4 },
    { path: "M5.5 21.5q1.6-1.8 3.25 0t3.25 0 3.25 0 3.25 0", width: 1.6 },
  ],
  inn: [
    { path: "M4 11.5 12 4.5l8 7V22H4zM16.5 3h3v6h-3z" },
    { path: "M1.8 11.5 12 2.8l10.2 8.7", width: 2.2 },
    { path: "M10 22.2v-5a2 2 0 0 1 4 0v5zM5.8 12h3v3.2h-3zM15.2 12h3v3.2h-3z", color: "tile" },
  ],
  well: [
    { path: "M1.5 7 7 1.5h10L22.5 7zM3.5 16h17v7h-17zM9.5 10.5h5l-.8 4h-3.4z" },
    { path: "M5.5 7.5V16M18.5 7.5V16", width: 2.2 },
    { path: "M12 7v4", width: 1.4 },
    { path: "M3.5 19.5h17M9 16.4v3M15 16.4v3M12 19.5V23", width: 0.9, color: "tile" },
  ],
  maze: [{ path: "M2 22V2h20v20H7V7h10v10h-5v-5", width: 2 }],
  prison: [{ path: "M2.5 2.5h19v19h-19zM7.3 3v18M12 3v18M16.7 3v18M3 12h18", width: 2 }],
  death: [
    {
      path: "M12 1.5c6 0 9.5 4 9.5 9 0 3.2-1.8 5.3-4.3 6.5v4q0 1.5-1.5 1.5H8.3q-1.5 0-1.5-1.5v-4C4.3 15.8 2.5 13.7 2.5 10.5c0-5 3.5-9 9.5-9z",
    },
    { path: `${dot(8, 11, 2.6)}${dot(16, 11, 2.6)}M12 13.6l1.6 3h-3.2z`, color: "tile" },
    { path: "M10.2 19.2v3.3M13.8 19.2v3.3", width: 1.1, color: "tile" },
  ],
  goal: [
    {
      path: "M12 1l2.82 7.12 7.64.48-5.89 4.88 1.9 7.42L12 16.8l-6.47 4.1 1.9-7.42L1.54 8.6l7.64-.48z",
    },
  ],
  start: [
    { path: "M6 22V2.5", width: 2.2 },
    { path: "M6 3c5-2.5 9 2.5 15 .5v10c-6 2-10-3-15-.5z" },
  ],
};

interface GlyphLook {
  size: number;
  ink: string;
  tile: string;
}

/**
 * Paints a glyph centred on `at`, with `size` as the width of the whole box in the pen's units.
 */
export function paintGlyph(pen: Pen, kind: Kind, at: Point, { size, ink, tile }: GlyphLook): void {
  pen.save();
  // Moving before scaling keeps the offset in the caller's units. With a size of 12 the box starts
  // 6 to the left and above, and each path unit is then half a unit long.
  pen.translate(at.x - size / 2, at.y - size / 2);
  pen.scale(size / 24, size / 24);
  for (const { path, width, color = ink } of GLYPHS[kind]) {
    // Also set for stroked marks, as the line below takes its colour from here.
    pen.fillStyle = color === "tile" ? tile : color;
    if (width) {
      beginLine(pen, pen.fillStyle, width);
      pen.stroke(new Path2D(path));
    } else pen.fill(new Path2D(path));
  }
  // Undoes the move and the scale, so the caller goes on in its own coordinates.
  pen.restore();
}

/** The SVG of a special square, 48 wide, with its top left corner at (x, y). */
export function sketchTile(kind: keyof typeof TILES, x: number, y: number): string {
  // The default ink is white here, matching the white ink the board uses on these squares. The
  // start is excluded by the type of `kind`, because it has no colour in TILES.
  const marks = GLYPHS[kind].map(({ path, width, color = "#fff" }) => {
    const paint = color === "tile" ? TILES[kind] : color;
    const look = width
      ? `fill="none" stroke="${paint}" stroke-width="${width}"`
      : `fill="${paint}"`;
    return `<path d="${path}" ${look}/>`;
  });
  // The glyph is 24 × 1.5 = 36 wide, which leaves a margin of 6 on each side of the 48 wide
  // square. Round caps and joins are set once on the group and inherited by the paths.
  return `<rect x="${x}" y="${y}" width="48" height="48" rx="10" fill="${TILES[kind]}"/>
    <g transform="translate(${x + 6} ${y + 6}) scale(1.5)" stroke-linecap="round"
      stroke-linejoin="round">${marks.join("")}</g>`;
}
