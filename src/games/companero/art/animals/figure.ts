import type { FaceData } from "../../face-data";
import { fill, line, oval } from "../pen";
import { EDGE, type Edge, edging, limb, PAINTS, SHADE } from "./light";
import { BODY_EDGE, shoulderEdge, shoulders } from "./neck";
import { symmetric } from "./outline";

/** An animal's natural colours: main, dark and light. */
export interface Coat {
  base: string;
  oscuro: string;
  claro: string;
}

export interface Animal {
  coat: Coat;
  face: FaceData;
  /** The y of the top of the head, without ears but with an owl's tufts. */
  crown: number;
  /** Returns the complete drawing. */
  draw(): string;
}

/** What differs between the animals' drawings. */
export interface Parts {
  coat: Coat;
  tail?: string;
  /** Shapes on the body. Clothes cover them. */
  chest?: string;
  /** Both arms, if not the default ones. */
  arms?: string;
  /** Ears, head and features, from back to front. */
  face: string;
  edge?: Edge;
}

/**
 * An animal sitting upright. Garments, coats and moods find its parts by their exact markup: the
 * tags of the groups, the colours of the coat, the numbers of the eyes and the mouth.
 */
export function figure({ coat, tail = "", chest = "", arms, face, edge = EDGE }: Parts): string {
  const { base, oscuro, claro } = coat;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="120" height="170" viewBox="0 0 120 170">
<g id="cola">${tail}</g>
<g id="cuerpo"><ellipse cx="60" cy="130" rx="30" ry="30" fill="${base}"/><ellipse id="panza" cx="60" cy="136" rx="18" ry="19" fill="${claro}"/>${shoulders(base)}${chest}<ellipse cx="60" cy="130" rx="30" ry="30" fill="url(#a-luz)"/>${edging(BODY_EDGE, edge)}${shoulderEdge(edge)}
<g id="brazos">${arms ?? arm(32, 20, oscuro) + arm(88, -20, oscuro)}</g>
<g id="patas" fill="${oscuro}">${foot(46)}${foot(74)}</g></g>
<g id="cara">${PAINTS}${face}</g>
</svg>
`;
}

const arm = (x: number, turn: number, color: string) => limb(oval(x, 124, 7, 11, color, 1, turn));

const foot = (x: number) =>
  limb(`<ellipse cx="${x}" cy="160" rx="10" ry="6"/>`) +
  line(`M${x - 3} 161.4v3.4M${x + 3} 161.4v3.4`, SHADE, 1.3, 0.4);

/** Light fur from the throat down to the belly, with two tufts on each side. */
export const bib = ({ claro }: Coat) =>
  fill(
    symmetric(98, [
      [64, 98, 68, 99.4, 71.4, 102],
      [73.6, 105.6, 75.4, 109.4, 78.6, 112.6],
      [77.2, 113, 76, 113, 74.8, 112.6],
      [76.2, 115.6, 77.8, 118.4, 80.6, 120.8],
      [79.6, 121.4, 78.6, 121.6, 77.4, 121.4],
      [78, 126, 78, 131, 78, 136],
      [72, 136, 66, 136, 60, 136],
    ]),
    claro,
  );
