export interface SketchOptions {
  prefix: string; // of the game's colours
  holes: [corner: number, middle: number]; // radii
  marks?: string;
}

/** Returns the function that draws a tutorial's small table, 220 by 110, with some items on it. */
export function tableSketch({ prefix, holes: [corner, middle], marks = "" }: SketchOptions) {
  const fill = (part: string) => `style="fill: var(--${prefix}-${part})"`;
  const hole = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}"/>`;
  const holes = [
    ...[21, 199].flatMap((x) => [19, 91].map((y) => hole(x, y, corner))),
    ...[18, 92].map((y) => hole(110, y, middle)),
  ];
  return (...items: string[]): string => `
    <svg viewBox="0 0 220 110" width="100%" style="direction: ltr" aria-hidden="true">
      <rect x="10" y="8" width="200" height="94" rx="10" ${fill("rail")}/>
      <rect x="20" y="18" width="180" height="74" rx="3" ${fill("cloth")}/>
      ${marks}<g ${fill("pocket")}>${holes.join("")}</g>${items.join("")}
    </svg>`;
}

export const aimLine = (path: string): string =>
  `<path d="${path}" stroke="#FFF" stroke-width="1.5" stroke-dasharray="4 3"/>`;

/** A cue that starts at x, y and is turned by some degrees. */
export const stickSketch = (
  [x, y, degrees]: number[],
  [length, width]: number[],
  color: string,
): string =>
  `<rect width="${length}" height="${width}" rx="${width / 2}" fill="${color}"
    transform="translate(${x} ${y}) rotate(${degrees})"/>`;

export const ballSketch = (x: number, y: number, r: number, color: string): string =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}" stroke="rgba(0,0,0,.3)"/>`;
