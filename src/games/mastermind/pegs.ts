const WHITE = "#FFFFFF";
const DARK = "#2C2620";

/** The radius of a peg, in a square of 24 units. */
export const RADIUS = 11;

/** Colour-blind players can tell these colours apart, and each also has its own shape. */
export const PEG = [
  {
    name: "col0",
    fill: "#D55E00",
    ink: WHITE,
    shape: "M6.6 12a5.4 5.4 0 1 0 10.8 0a5.4 5.4 0 1 0-10.8 0",
  },
  { name: "col1", fill: "#0072B2", ink: WHITE, shape: "M7.2 7.2h9.6v9.6H7.2Z" },
  { name: "col2", fill: "#E69F00", ink: DARK, shape: "M12 5.2l6.2 11H5.8Z" },
  { name: "col3", fill: "#009E73", ink: WHITE, shape: "M12 5.6l6.4 6.4-6.4 6.4L5.6 12Z" },
  {
    name: "col4",
    fill: "#CC79A7",
    ink: DARK,
    shape: "M10.4 6.4h3.2v4h4v3.2h-4v4h-3.2v-4h-4v-3.2h4Z",
  },
  {
    name: "col5",
    fill: "#56B4E9",
    ink: DARK,
    shape: "M12 5.4l1.8 4.2 4.5.4-3.4 3 1 4.4-3.9-2.3-3.9 2.3 1-4.4-3.4-3 4.5-.4Z",
  },
  {
    name: "col6",
    fill: "#F0E442",
    ink: DARK,
    shape:
      "M8.4 6.2 12 9.8l3.6-3.6 2.2 2.2-3.6 3.6 3.6 3.6-2.2 2.2-3.6-3.6-3.6 3.6-2.2-2.2L9.8 12 6.2 8.4Z",
  },
  { name: "col7", fill: "#7A7A7A", ink: WHITE, shape: "M6.4 7.8h11.2v3H6.4Zm0 5.4h11.2v3H6.4Z" },
] as const;

const disc = (look: string, radius = RADIUS) => `<circle cx="12" cy="12" r="${radius}" ${look}/>`;

const EMPTY = disc(
  'fill="var(--c-surface-2)" stroke="var(--c-text-faint)" stroke-opacity=".7" stroke-dasharray="2.75 2.75"',
  10.5,
);

/** A peg of the secret code while that is hidden. */
export const HIDDEN = `${disc('fill="var(--c-surface-3)"')}<path d="M9.2 9.4a2.9 2.9 0 1 1 4.3 2.5c-1 .6-1.5 1-1.5 2m0 3.4v.1" fill="none" stroke="var(--c-text-faint)" stroke-width="2.2" stroke-linecap="round"/>`;

/** The drawing of a colour's peg, or of an empty slot for -1. */
export function face(color: number): string {
  if (color < 0) return EMPTY;
  const { fill, ink, shape } = PEG[color];
  return `${disc(`fill="${fill}" stroke="#000" stroke-opacity=".22"`)}<path d="${shape}" fill="${ink}"/>`;
}

export type Pin = "exact" | "near" | "none";

/** The pins of a row in the order in which they are shown, which says nothing about its slots. */
export const pinsOf = (slots: number, exact: number, near: number): Pin[] =>
  Array.from({ length: slots }, (_, i) =>
    i < exact ? "exact" : i < exact + near ? "near" : "none",
  );

/** How many pins are side by side. */
export const pinColumns = (slots: number): number => (slots > 4 ? 3 : 2);
