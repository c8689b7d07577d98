/** The width and height of the drawings. */
const SIDE = 120;

/**
 * Takes a closed shape. The colour goes into the markup as it is, so it has to be a valid
 * attribute value.
 */
const fill = (color: string, path: string) => `<path fill="${color}" d="${path}"/>`;

/**
 * `fill="none"` is needed because SVG would otherwise fill an open path with black.
 */
const line = (color: string, width: number, path: string) =>
  `<path fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" d="${path}"/>`;

/**
 * Without `ry` the shape is a circle, since it defaults to `rx`.
 */
const disc = (color: string, x: number, y: number, rx: number, ry = rx) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"/>`;

/** The shapes of the left half, and their mirror image on the right. */
const both = (half: string) => `${half}<g transform="matrix(-1 0 0 1 ${SIDE} 0)">${half}</g>`;

/** Round eyes, each `apart` from the middle. Both have their highlight on the same side. */
function eyes(color: string, apart: number, y: number, r: number): string {
  // Placed by position rather than through `both`, which would mirror the highlight as well. With
  // r = 7 the highlight has a radius of 2.38, 2.45 to the right of the centre and 2.66 above it.
  const eye = (x: number) =>
    disc(color, x, y, r) + disc("#fff", x + r * 0.35, y - r * 0.38, r * 0.34);
  return eye(SIDE / 2 - apart) + eye(SIDE / 2 + apart);
}

/**
 * Later shapes cover earlier ones, so the order within a drawing matters. The entries are
 * functions, so markup is only built for the drawing that is asked for.
 */
const DRAWINGS = {
  fox: () =>
    both(
      fill("#E07A5F", "M19 64C12 45 10 27 13 14c1-5 6-6 10-3 11 7 21 16 29 26z") +
        fill("#3A2620", "M20 43c-2-8-2-16-1-24 7 4 12 9 17 14z"),
    ) +
    fill(
      "#EE9070",
      "M60 27c28 0 44 17 47 38 1 6 4 11 9 15-5 3-10 4-15 5-8 16-23 27-41 27s-33-11-41-27c-5-1-10-2-15-5 5-4 8-9 9-15 3-21 19-38 47-38z",
    ) +
    fill(
      "#FBEDE6",
      "M14 79c13-12 32-13 41 3 2 4 8 4 10 0 9-16 28-15 41-3-3 1-6 1-9 1-7 16-20 26-37 26S30 96 23 80c-3 0-6 0-9-1z",
    ) +
    eyes("#3A2620", 22, 63, 7) +
    fill("#3A2620", "M51 79c0-4 4-5 9-5s9 1 9 5-5 8-9 8-9-4-9-8z") +
    line("#3A2620", 3.4, "M46 91c2 7 12 7 14-1 2 8 12 8 14 1M60 86v4"),

  // The pale discs have their centres at 39 and, mirrored, at 81. The eyes, at 42 and 78, must
  // come after them to stay visible.
  owl: () =>
    line("#D9A441", 5, "M41 108v5M48 109v4M72 109v4M79 108v5") +
    fill("#6A8CBF", "M60 12c30 0 45 24 45 53 0 27-18 46-45 46S15 92 15 65c0-29 15-53 45-53z") +
    both(
      fill("#4E6C97", "M17 76c12 4 18 15 15 28C23 98 18 88 17 76z") + disc("#FBEDE6", 39, 52, 21),
    ) +
    eyes("#2C2620", 18, 53, 11) +
    fill("#D9A441", "M52 63c0-4 16-4 16 0 0 5-5 12-8 12s-8-7-8-12z") +
    both(line("#4E6C97", 6, "M15 11c4 12 17 16 33 13")) +
    line("#4E6C97", 4, "M45 89c7 8 23 8 30 0"),

  cat: () =>
    both(
      fill("#E4A853", "M16 64c-4-19-3-36 1-48 1-5 6-5 9-2 9 7 17 16 24 27z") +
        fill("#F6D3C0", "M22 46c-1-9-1-16 1-23 6 5 11 10 15 16z"),
    ) +
    fill("#F0BC70", "M60 30c30 0 48 16 48 41 0 24-19 39-48 39S12 95 12 71c0-25 18-41 48-41z") +
    line("#E4A853", 5, "M60 33v13M47 35l2 9M73 35l-2 9") +
    both(disc("#EBA56A", 27, 81, 7.5, 5) + line("#D8A55C", 3.4, "M3 73l18 3M5 89l17-3")) +
    eyes("#2C2620", 21, 66, 7) +
    fill("#C8574B", "M53 77c0-3 14-3 14 0s-5 7-7 7-7-4-7-7z") +
    line("#2C2620", 3.4, "M46 87c2 7 12 7 14-2 2 9 12 9 14 2"),

  bear: () =>
    both(disc("#7BAE7F", 26, 31, 18) + disc("#C7DDC5", 27, 32, 9)) +
    fill("#94C398", "M60 20c30 0 48 19 48 45s-19 46-48 46-48-20-48-46 18-45 48-45z") +
    both(disc("#D9AE9A", 24, 76, 7.5, 5)) +
    disc("#E7F2E4", 60, 82, 24, 19) +
    eyes("#22301F", 23, 60, 7) +
    fill("#22301F", "M50 73c0-5 5-6 10-6s10 1 10 6-6 9-10 9-10-4-10-9z") +
    line("#22301F", 3.4, "M60 80v5M47 87c3 8 23 8 26 0"),
};

/**
 * Follows from the keys above, so a new drawing extends the type and the list of names by itself.
 */
export type MascotName = keyof typeof DRAWINGS;

export const mascotNames = Object.keys(DRAWINGS) as MascotName[];

/** A character's drawing as markup. Unknown names get the fox. */
export function mascot(name: string, size?: number): string {
  // Looking in the list first keeps out inherited keys such as `toString`, which a plain lookup in
  // the object would find.
  const draw = mascotNames.includes(name as MascotName)
    ? DRAWINGS[name as MascotName]
    : DRAWINGS.fox;
  // A size of 0 also gives 120. The view box stays the same, so another size scales the whole
  // drawing.
  const side = size || SIDE;
  return `<svg width="${side}" height="${side}" viewBox="0 0 ${SIDE} ${SIDE}" aria-hidden="true">${draw()}</svg>`;
}
