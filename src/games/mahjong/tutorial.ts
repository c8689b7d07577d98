/*
 * Draws the tutorial's three pictures as SVG text, using the faces of the real tiles.
 */
import { faceMarkup } from "./faces";

/**
 * The same slab is drawn twice, the darker one shifted by 2 to look like the tile's side.
 */
function artTile(x: number, y: number, face: number, isRinged = false): string {
  const slab = 'width="40" height="52" rx="5"';
  const edge = isRinged ? 'stroke="var(--game)" stroke-width="3"' : 'stroke="#B9AB8E"';
  return (
    `<g transform="translate(${x} ${y})"><rect x="2" y="2" ${slab} fill="#D9CDB4"/>` +
    `<rect ${slab} fill="#FBF7EE" ${edge}/>${faceMarkup(face)}</g>`
  );
}

/**
 * Tiles later in a list cover earlier ones, which makes the stack in the third picture.
 */
export const drawings = (): string[] =>
  [
    [
      artTile(62, 30, 12),
      artTile(104, 30, 31),
      artTile(20, 30, 4, true),
      artTile(146, 30, 4, true),
    ],
    [34, 36, 38, 41].map((face, i) => artTile([10, 56, 104, 150][i], 30, face, true)),
    [artTile(56, 34, 27), artTile(70, 26, 20), artTile(104, 30, 33, true)],
  ].map((tiles) => `<svg viewBox="0 0 200 110">${tiles.join("")}</svg>`);
