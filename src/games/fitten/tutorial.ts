/**
 * Draws the pictures of the tutorial as SVG strings. `squares` turns a small text picture into
 * cells, `corner` frames a six by six picture as a piece of the board, and `drawings` combines
 * these with the two overlays.
 */
const PITCH = 19;

/**
 * The side of 17 with a PITCH of 19 leaves a gap of 2 between neighbours.
 */
const square = (x: number, y: number, fill: string, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="17" height="17" rx="3" fill="${fill}" opacity="${opacity}"/>`;

/** Draws cells from a picture. Digits are blocks in that colour, `o` is a shadow in colour `shown`. */
function squares(picture: string, left: number, top: number, shown = 0): string {
  // Any mark that isn't a digit gets an empty cell, and `o` lays a half transparent block over it.
  const cell = (mark: string, x: number, y: number) => {
    if (/\d/.test(mark)) return square(x, y, `var(--ft-${mark})`);
    const shadow = mark === "o" ? square(x, y, `var(--ft-${shown})`, 0.5) : "";
    return square(x, y, "var(--c-surface)") + shadow;
  };
  return picture
    .split(" ")
    .flatMap((row, r) => [...row].map((mark, c) => cell(mark, left + PITCH * c, top + PITCH * r)))
    .join("");
}

/** Draws a corner of the board. */
const corner = (picture: string, left: number, shown = 0, more = "") =>
  `<svg viewBox="0 0 200 124"><rect x="${left}" y="2" width="120" height="120" rx="6" ` +
  `fill="var(--c-surface-3)"/>${squares(picture, left + 4, 6, shown)}${more}</svg>`;

const DRAGGED =
  squares("8 88", 154, 14) +
  '<path d="M172 60q-4 28-38 16m7 9-7-9 11-3" fill="none" stroke="var(--game)" ' +
  'stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"/>';

/**
 * Outlines the sixth row of a corner drawn at 40: its cells start at 44 and 101, and the frame
 * stands 2 units outside them.
 */
const FULL_ROW =
  '<rect x="42" y="99" width="116" height="21" rx="5" fill="none" stroke="var(--ft-2)" ' +
  'stroke-width="2.5"/>';

export const drawings = (): string[] => [
  corner("...... ...o.. ...oo. ...... 66.... 333...", 8, 8, DRAGGED),
  corner("...... ...... ...... ...... 66.... 333oo1", 40, 2, FULL_ROW),
  corner("77.... 77.... ...5.. ...5.9 .8.5.9 4..599", 40),
];
