const channels = (color: string) =>
  [1, 3, 5].map((i) => Number.parseInt(color.slice(i, i + 2), 16));

/** The colour that lies `share` of the way from one to the other; all three are `#rrggbb`. */
export function mixColors(from: string, to: string, share: number): string {
  const ends = channels(to);
  const hex = (start: number, i: number) =>
    Math.round(start * (1 - share) + ends[i] * share)
      .toString(16)
      .padStart(2, "0");
  return `#${channels(from).map(hex).join("")}`;
}
