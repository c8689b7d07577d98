/*
 * Composes the fox's drawing on the body that `figure` supplies. The head's outline and the light
 * mask share the curves of the cheek fur, and the tail and its tip share an edge, so each pair
 * must be edited together. The face data places the eyes, cheeks and mouth; the nose has its own
 * coordinates.
 */
import { fill, line, oval } from "../pen";
import { cheeks, eyes, mouth } from "./face";
import { type Animal, bib, figure } from "./figure";
import { head } from "./head";
import { both, EDGE, edging, LIGHT, limb, rim, rounding, SHADE } from "./light";
import { type Curve, symmetric } from "./outline";

const coat = { base: "#EE9070", oscuro: "#D8674A", claro: "#FBEDE6" };
const DARK = "#3A2620";

const face: Animal["face"] = {
  tipo: "punto",
  color: DARK,
  ojos: [
    [46, 58, 5],
    [74, 58, 5],
  ],
  boca: {
    d: "M53 81.4C54.4 85.6 58.8 85.8 60 82.2C61.2 85.8 65.6 85.6 67 81.4",
    cx: 60,
    cy: 83.5,
    ancho: 12,
  },
};

/** From the tip of the cheek fur down to the chin. */
const cheek: Curve[] = [
  [96, 73, 93.6, 75.6, 90.4, 76.6],
  [91.6, 79.6, 91.6, 82.4, 90.8, 85.2],
  [88, 86.6, 85.4, 88.6, 82, 91.4],
  [80.4, 92.8, 78.7, 94, 77, 95.1],
  [71.7, 98.3, 65.7, 100, 60, 100],
];

/**
 * The skull and the mask both reach (98, 69) before `cheek` takes over, so the mask ends exactly
 * on the head's outline. Moving that point in only one of them would leave a gap or an overhang.
 */
const skull: Curve[] = [[80, 26, 91.5, 40, 92.5, 55], [92.9, 61, 95, 65.5, 98, 69], ...cheek];

const mask: Curve[] = [[63, 79, 65.4, 77, 67, 74], [73, 63.4, 89, 62.6, 98, 69], ...cheek];

const TAIL =
  "M72 161C94 170 118 160 117.4 137C117.1 125 114 115.5 110.6 107.6C104 112.5 97 117.5 95 127C93 137 86 144 72 146Z";

/**
 * Its first point and last curve retrace the tail's own edge, from (95, 127) back to (110.6,
 * 107.6), so no coat colour shows outside it there. The zigzag between is the border of the fur.
 */
const TAIL_TIP =
  "M110.6 107.6C114 115.5 116.8 124 117.4 133.5C115.4 132.6 114 131.4 112.8 129.8C112 132 110.8 134 109.2 135.6C107.2 133.8 105.6 131.8 104.6 129.4C103.2 131.2 101.6 132.4 99.4 133.2C97.4 131.4 96 129.4 95 127C97 117.5 104 112.5 110.6 107.6Z";

const ear =
  limb(
    fill(
      "M65 33C71 24 80 17.6 88.6 16C91.8 15.5 93.4 17 93.8 19.8C95.2 30 95 42 91 54Z",
      coat.oscuro,
    ),
  ) +
  fill("M73.4 33.4C77.6 27.6 83 23.8 89 21.8C90.4 30 90.2 39 87.4 47Z", DARK, 0.8) +
  fill(
    "M73 35.6C76 33 78.6 31 80.4 27.8C80.8 29.8 81.2 31.4 81 33C83.2 31.6 84.8 30 86 27.6C86.4 30.6 86.2 33 85.4 35.4C87 35 88.2 34 89.2 32.6C89.4 37 88.8 41 87.4 46.6Z",
    LIGHT,
    0.85,
  );

export const fox: Animal = {
  coat,
  face,
  crown: 26,
  // The tail's tip is painted after the rounding, which therefore doesn't tint it, but before the
  // edging, which runs over both colours.
  draw: () =>
    figure({
      coat,
      chest: bib(coat),
      tail:
        rim(TAIL, coat.base) +
        fill(TAIL, coat.base) +
        rounding(TAIL) +
        fill(TAIL_TIP, coat.claro) +
        edging(TAIL, EDGE) +
        line("M84 156C97 156 106 150 108 141", SHADE, 2, 0.12),
      face:
        both(ear) +
        head({
          coat,
          top: 26,
          right: skull,
          marks: fill(symmetric(80, mask), coat.claro),
        }) +
        cheeks(face) +
        eyes(face) +
        oval(60, 76, 5.8, 4.2, DARK) +
        mouth(face),
    }),
};
