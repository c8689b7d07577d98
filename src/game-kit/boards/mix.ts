/** Red, green and blue of a colour written as `#rrggbb`, 0 to 255. */
export const channels = (color: string): number[] =>
  [1, 3, 5].map((i) => Number.parseInt(color.slice(i, i + 2), 16));

/** Turns such channels into `#rrggbb`. */
export const hexColor = (rgb: number[]): string =>
  `#${rgb.map((byte) => Math.round(byte).toString(16).padStart(2, "0")).join("")}`;

/** Mixes two colours: `share` is 0 for all `from` and 1 for all `to`. All are `#rrggbb`. */
export function mixColors(from: string, to: string, share: number): string {
  const ends = channels(to);
  return hexColor(channels(from).map((start, i) => start + (ends[i] - start) * share));
}
