/** A 3 x 3 board with the lights of `lit` on; a dot marks the light that was pressed. */
function drawing(lit: number[], pressed?: number): string {
  const lights = Array.from({ length: 9 }, (_, i) => {
    const x = 64.5 + 25 * (i % 3);
    const y = 19.5 + 25 * Math.floor(i / 3);
    const color = lit.includes(i) ? "#FFD45C" : "#4A423B";
    const dot =
      i === pressed ? `<circle cx="${x + 10.5}" cy="${y + 10.5}" r="3.5" fill="#2B2622"/>` : "";
    return `<rect x="${x}" y="${y}" width="21" height="21" rx="4" fill="${color}"/>${dot}`;
  });
  return `<svg viewBox="0 0 200 110"><rect x="56" y="11" width="88" height="88" rx="12" fill="#2B2622"/>${lights.join("")}</svg>`;
}

export const tutorial = () => [drawing([1, 3, 4, 5, 7], 4), drawing([]), drawing([0, 1, 3], 0)];
