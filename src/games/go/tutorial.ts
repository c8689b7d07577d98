/**
 * Turns short text diagrams into SVG drawings of small Go positions, returned as markup strings.
 * Each character stands for one crossing, and the colours come from CSS variables, so a drawing
 * takes on the styles of the page that holds it.
 */
const STEP = 20;

const stone = (color: string, opacity = 1) =>
  `<circle r="9" fill="var(--go-${color})" stroke="#000" stroke-opacity=".35" opacity="${opacity}"/>`;
const claim = (color: string) => `<path d="M-3.5-3.5h7v7h-7z" fill="var(--go-${color})"/>`;

/** Capital letters are stones, `x` and `o` faded stones, `b` and `w` territory. */
const SIGNS: Record<string, string> = {
  X: stone("black"),
  O: stone("white"),
  x: stone("black", 0.4),
  o: stone("white", 0.4),
  b: claim("black"),
  w: claim("white"),
};

/** A board of six by six points. */
function art(rows: string): string {
  const lines = [0, 1, 2, 3, 4, 5].map((k) => `M${k * STEP} 0v100M0 ${k * STEP}h100`).join("");
  // Spaces go first, so that k counts crossings: k = 8 lands in column 2, row 1, at (40, 20). A
  // dot draws nothing but keeps its place.
  const things = Array.from(rows.replace(/ /g, ""), (sign, k) =>
    sign in SIGNS
      ? `<g transform="translate(${(k % 6) * STEP} ${Math.floor(k / 6) * STEP})">${SIGNS[sign]}</g>`
      : "",
  );
  return (
    '<svg viewBox="-75 -14 250 128"><rect x="-14" y="-14" width="128" height="128" rx="8" fill="var(--go-wood)"/>' +
    `<path d="${lines}" stroke="var(--go-line)"/>${things.join("")}</svg>`
  );
}

export const drawings = (): string[] => [
  art("...... ..X... .XoX.. ..X... ...... ......"),
  art("...... .XXXX. XbXbX. XXXX.. ...... ......"),
  art("bbXOww bbXOww bXXOxw bXOOww bXOwww bXOwww"),
];
