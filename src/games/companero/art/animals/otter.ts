/*
 * Builds the otter as a string of SVG markup. Fixed shapes are prepared once, at load; `draw`
 * joins them with the eyes, cheeks and mouth made from `face` and hands the parts to `figure`.
 * Later markup paints over earlier markup, so the order of joining is the stacking order.
 */
import { disc, fill, line } from "../pen";
import { cheeks, eyes, mouth } from "./face";
import { type Animal, bib, figure } from "./figure";
import { head } from "./head";
import { limb, SHADE } from "./light";
import { type Curve, symmetric } from "./outline";

/**
 * Recolouring replaces these exact strings in the markup, so parts that follow the coat must take
 * their colour from here, and `DARK` must differ from all three.
 */
const coat = { base: "#B9A5D6", oscuro: "#8468B0", claro: "#EFE7F8" };
const DARK = "#3D2A4A";

/**
 * The left eye comes first: garments.ts takes y and radius from it for both eyes.
 */
const face: Animal["face"] = {
  tipo: "punto",
  color: DARK,
  ojos: [
    [46, 56, 5],
    [74, 56, 5],
  ],
  boca: {
    d: "M60 77V84.5M52.8 84C54.2 88.4 58.8 88.6 60 85C61.2 88.6 65.8 88.4 67.2 84",
    cx: 60,
    cy: 86,
    ancho: 12,
    prefijo: "M60 77V84.5",
  },
};

/** The head is widest at the cheeks. */
const skull: Curve[] = [
  [76, 24, 88, 33, 91.6, 49],
  [94.4, 57, 96, 64, 96, 71],
  [96, 83, 88.6, 92, 77, 96.4],
  [71.6, 98.9, 65.6, 100, 60, 100],
];

const MUZZLE = symmetric(69, [
  [67, 64.6, 86, 66, 86.4, 80],
  [86.6, 91, 73, 96.8, 60, 96.8],
]);

const TUFT = line(
  "M54.4 25.6C55.6 28.6 55.6 31.6 54.6 34M60.2 25C61.6 28.6 61.6 32.6 60.6 35.6M66 25.6C67.2 28.6 67.2 31.6 66.2 34",
  coat.oscuro,
  1.9,
  0.5,
);

/**
 * Only the outer disc goes through `limb`, which rewrites just the first tag it is given.
 */
const ear = (x: number, inner: number) =>
  limb(disc(x, 50, 8, coat.oscuro)) + disc(inner, 50.4, 4.4, SHADE, 0.25);

const WHISKERS =
  "M42 78Q32 76 22 78.6M42.6 83Q33 83.6 25 88M78 78Q88 76 98 78.6M77.4 83Q87 83.6 95 88";

/**
 * The second dot lies 4 nearer the middle: 44 gives dots at 44 and 48, 76 gives 76 and 72.
 */
const dots = (x: number) => disc(x, 79, 1.5, DARK) + disc(x + (x < 60 ? 4 : -4), 83, 1.5, DARK);

export const otter: Animal = {
  coat,
  face,
  crown: 24,
  draw: () =>
    figure({
      coat,
      chest: bib(coat),
      tail:
        limb(
          fill(
            "M72 146C90 142 108 146 117 157.4C118.6 159.6 117.6 162.6 114.6 163.4C101 167 86 166.6 70 162Z",
            coat.oscuro,
          ),
        ) +
        line(
          "M82 151.6C93 150.6 103 153 110.6 158M82 157.6C90 157 98 158 104.6 160.4",
          SHADE,
          1.6,
          0.24,
        ),
      face:
        `<g id="orejas">${ear(26, 25)}${ear(94, 95)}</g>` +
        head({ coat, top: 24, right: skull, id: "cabeza", marks: TUFT }) +
        fill(MUZZLE, coat.claro).replace("<path", '<path id="hocico"') +
        cheeks(face) +
        line(WHISKERS, SHADE, 1.2, 0.3) +
        '<g id="rasgos">' +
        eyes(face) +
        fill(
          "M51.6 70.4C51.6 66.4 68.4 66.4 68.4 70.4C68.4 74.4 63.4 78 60 78C56.6 78 51.6 74.4 51.6 70.4Z",
          DARK,
        ) +
        dots(44) +
        dots(76) +
        mouth(face) +
        "</g>",
    }),
};
