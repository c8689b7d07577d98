/** The colours of the drawings on the cards. Like printed ink, they are the same in both themes. */
export const INK = {
  gold: "#D4A72C",
  darkGold: "#A9801A",
  skin: "#F2D3B1",
  skinShade: "#E2B994",
  ink: "#1E1A17",
  curl: "#4A403A",
  rose: "#E8A39A",
  cream: "#F7EBD0",
  pearl: "#FBF5E6",
  ruby: "#C0392B",
  emerald: "#2E8B57",
  lips: "#B5524A",
  stem: "#2E7D4F",
  petalShade: "#8E1F17",
  wood: "#7A4E2A",
  white: "#fff",
  navy: "#1F3A93",
  red: "#8B1E2B",
  deepRed: "#6E1622",
  turquoise: "#3CB4C4",
  ivory: "#EFE2C4",
  green: "#2E5E4E",
  maroon: "#5A1A2A",
};

export type Point = [x: number, y: number];

/** Rounds to two decimals, which is finer than any screen can show. */
export const short = (n: number): string => String(Math.round(n * 100) / 100);

export const area = (fill: string, d: string, opacity = 1): string =>
  `<path fill="${fill}"${opacity < 1 ? ` fill-opacity="${opacity}"` : ""} d="${d}"/>`;

export const line = (stroke: string, width: number, d: string, dash = ""): string =>
  `<path fill="none" stroke="${stroke}" stroke-width="${short(width)}" stroke-linecap="round"${dash && ` stroke-dasharray="${dash}"`} d="${d}"/>`;

/** One path that repeats a shape at each point. The shape is written in relative coordinates. */
export const repeated = (points: Point[], shape: string): string =>
  points.map(([x, y]) => `M${short(x)} ${short(y)}${shape}`).join("");

/** Discs of one size and colour, drawn as very short strokes with round ends. */
export const discs = (fill: string, r: number, points: Point[]): string =>
  line(fill, 2 * r, repeated(points, "h.01"));

export const group = (transform: string, markup: string): string =>
  `<g transform="${transform}">${markup}</g>`;
