/**
 * Returns the hexagon that contains a point. Both are in axial coordinates: steps along two lines
 * of cells that meet at 60 degrees.
 */
export function roundHexagon(q: number, r: number): [q: number, r: number] {
  // a cell's three coordinates sum to 0, so the one that rounding changed most is derived from the
  // other two
  const exact = [q, r, -q - r];
  const [wholeQ, wholeR, wholeS] = exact.map((value) => Math.floor(value + 0.5));
  const [offQ, offR, offS] = [wholeQ, wholeR, wholeS].map((whole, k) => Math.abs(whole - exact[k]));
  if (offQ > offR && offQ > offS) return [0 - wholeR - wholeS, wholeR];
  return [wholeQ, offR > offS ? 0 - wholeQ - wholeS : wholeR];
}
