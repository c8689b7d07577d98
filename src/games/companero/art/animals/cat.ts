/*
 * Composes the cat's drawing on the body that `figure` supplies. The face data places the eyes,
 * cheeks and mouth, while stripes, whiskers and nose have fixed coordinates, mirrored by hand
 * around x = 60. The mouth comes after the nose because its line starts at y 74, inside the nose.
 */
import { fill, line } from "../pen";
import { cheeks, eyes, mouth } from "./face";
import { type Animal, bib, figure } from "./figure";
import { head } from "./head";
import { both, LIGHT, limb } from "./light";
import type { Curve } from "./outline";

const coat = { base: "#F0BC70", oscuro: "#DC9539", claro: "#FDF1DE" };
const TAN = "#B98845";

const face: Animal["face"] = {
  tipo: "punto",
  color: "#2C2620",
  ojos: [
    [47, 58, 5.5],
    [73, 58, 5.5],
  ],
  boca: {
    d: "M60 74V79M53.2 79C54.6 83.2 58.8 83.4 60 79.8C61.2 83.4 65.4 83.2 66.8 79",
    cx: 60,
    cy: 81,
    ancho: 8,
    prefijo: "M60 74V79",
  },
};

const skull: Curve[] = [
  [80, 28, 94, 42, 94, 61],
  [94, 74, 90.4, 83, 82, 90],
  [80.4, 91.4, 78.7, 92.5, 77, 93.5],
  [71.6, 96.6, 65.8, 98, 60, 98],
];

/**
 * An open line, not an outline: its stroke makes the tail. `draw` strokes it 8.6 wide in a light
 * colour and then 7 wide in the coat's, which leaves a rim of 0.8 on each side. It starts inside
 * the body, which hides the root.
 */
const TAIL = "M80 152C99 157.6 109 146.6 104.6 134C101.4 124.4 103 112 112.4 113";
const TAIL_LIGHT = "M88 152C99 151.6 105.6 144 103 134.6C100 125 101.6 112.6 110.6 111.4";

/**
 * Only the ear on the drawing's right, which `draw` passes to `both`. Its lower end at y 55 lies
 * within the head, which is painted later and covers it.
 */
const ear =
  limb(
    fill(
      "M64.5 35C71 27.6 79 22.4 87 20.2C90.4 19.4 92 20.8 92.5 23.8C93.8 33 94 44 91.8 55Z",
      coat.oscuro,
    ),
  ) + fill("M74 34.4C78 30.2 82.4 27.4 87.2 25.8C88.4 33 88.4 40 87.4 46.6Z", "#F2998A", 0.75);

export const cat: Animal = {
  coat,
  face,
  crown: 28,
  draw: () =>
    figure({
      coat,
      chest: bib(coat),
      tail:
        line(TAIL, LIGHT, 8.6, 0.34) +
        line(TAIL, coat.oscuro, 7) +
        line(TAIL_LIGHT, LIGHT, 1.8, 0.3),
      face:
        both(ear) +
        head({
          coat,
          top: 28,
          right: skull,
          marks:
            line("M60 31V42M49.4 33L51.6 41M70.6 33L68.4 41", coat.oscuro, 4, 0.75) +
            line("M90.6 56.6L84.6 57.6M29.4 56.6L35.4 57.6", coat.oscuro, 3.4, 0.6),
        }) +
        cheeks(face) +
        line(
          "M35 71Q27 68.4 18.6 69.2M35 76Q27 76.4 20 80M85 71Q93 68.4 101.4 69.2M85 76Q93 76.4 100 80",
          TAN,
          2,
        ) +
        eyes(face) +
        fill(
          "M54.8 70.4C54.8 67.8 65.2 67.8 65.2 70.4C65.2 73 61.8 75.8 60 75.8C58.2 75.8 54.8 73 54.8 70.4Z",
          "#C8574B",
        ) +
        mouth(face),
    }),
};
