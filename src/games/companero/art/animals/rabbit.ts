/*
 * Builds the rabbit's SVG markup. One tilted ear is made at load and mirrored in `draw`, which
 * puts the ears behind the head and the muzzle, eyes, teeth and nose in front of it. `figure`
 * receives the face along with the chest and tail.
 */
import { disc, fill, oval } from "../pen";
import { cheeks, eyes } from "./face";
import { type Animal, bib, figure } from "./figure";
import { head } from "./head";
import { both, limb } from "./light";
import type { Curve } from "./outline";

const coat = { base: "#F4BFC8", oscuro: "#DF7F96", claro: "#FFF3F3" };
const DARK = "#4A2B28";

const face: Animal["face"] = {
  tipo: "punto",
  color: DARK,
  ojos: [
    [47, 63, 5],
    [73, 63, 5],
  ],
};

/** A circle of radius 32 around (60, 68). */
const skull: Curve[] = [
  [77.67, 36, 92, 50.33, 92, 68],
  [92, 79.01, 86.33, 89.26, 77, 95.11],
  [71.9, 98.31, 66.02, 100, 60, 100],
];

/**
 * The tilt turns the ear about a point near its base. The base reaches down to about y = 50, well
 * below the head's edge there, so no gap shows once the head is painted over it.
 */
const ear = `<g transform="rotate(12 74 46)">${
  limb(
    fill(
      "M65.4 50C61.6 33 62.8 14.6 70 6.6C72.4 4 75.6 4 78 6.6C85.2 14.6 86.4 33 82.6 50Z",
      coat.oscuro,
    ),
  ) +
  fill(
    "M69.8 48C67 34 67.6 19.6 72 13C73.2 11.2 74.8 11.2 76 13C80.4 19.6 81 34 78.2 48Z",
    coat.claro,
  )
}</g>`;

/**
 * `x` is the left edge. Teeth at 56.4 and 60, each 3.6 wide, meet at the centre line and end at
 * 63.6.
 */
const tooth = (x: number) =>
  `<path d="M${x} 85.6H${x + 3.6}V90.4C${x + 3.6} 92.6 ${x} 92.6 ${x} 90.4Z" fill="#FFFEFB" stroke="${DARK}" stroke-width="0.9" stroke-linejoin="round"/>`;

/**
 * `crown` is the top of the skull, not of the ears, so hats sit between them.
 */
export const rabbit: Animal = {
  coat,
  face,
  crown: 36,
  draw: () =>
    figure({
      coat,
      chest: bib(coat),
      tail: limb(disc(88, 148, 10, coat.oscuro)) + disc(87, 147, 8, coat.claro, 0.45),
      face:
        `<g id="orejas">${both(ear)}</g>` +
        head({ coat, top: 36, right: skull, id: "cabeza" }) +
        cheeks(face) +
        `<g id="hocico" fill="${coat.claro}"><ellipse cx="53" cy="81" rx="9.6" ry="7.4"/><ellipse cx="67" cy="81" rx="9.6" ry="7.4"/></g>` +
        `<g id="rasgos">${eyes(face)}${tooth(56.4)}${tooth(60)}${oval(60, 76.4, 4.6, 3.4, "#CF5F76")}</g>`,
    }),
};
