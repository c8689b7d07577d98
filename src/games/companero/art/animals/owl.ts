/*
 * Builds the owl's SVG markup from a mirrored skull and breast, one wing drawn twice, and rows of
 * feathers. `draw` passes them to `figure` by body part, and within each part later shapes cover
 * earlier ones. The owl brings its own arms, the wings.
 */
import { disc, fill, line } from "../pen";
import { cheeks, eyes } from "./face";
import { type Animal, figure } from "./figure";
import { head } from "./head";
import { both, LIGHT, limb, SHADE } from "./light";
import { type Curve, symmetric } from "./outline";

const coat = { base: "#6A8CBF", oscuro: "#43618F", claro: "#FBEDE6" };
/**
 * Not a coat colour, so the beak stays gold when the coat is recoloured.
 */
const GOLD = "#D9A441";

/**
 * There is no `boca`: the beak is drawn directly in `draw` and stays when the face's features are
 * removed.
 */
const face: Animal["face"] = {
  tipo: "pupila",
  color: "#2C2620",
  ojos: [
    [45, 52, 6.5],
    [75, 52, 6.5],
  ],
};

/** The highest points of the head are its ear tufts. */
const skull: Curve[] = [
  [70, 25, 80, 24.4, 88.4, 20],
  [91, 27, 96, 40, 96, 58],
  [96, 74, 91, 84, 82, 91],
  [80.4, 92.5, 78.7, 93.8, 77, 94.9],
  [71.7, 98.3, 65.7, 100, 60, 100],
];

const BREAST = symmetric(99, [
  [68, 99, 75, 101.6, 79, 107],
  [77.4, 116, 78, 126, 78, 136],
  [72, 136, 66, 136, 60, 136],
]);

/**
 * The right wing only; `both` maps x to 120 - x, so its inner edge at 79.6 lands at 40.4 on the
 * left.
 */
const wing =
  limb(
    fill(
      "M79.6 107.4C91 101.6 100 114 99.4 131C99 142 95.4 150 89.6 153.4C87 151.6 86 149 86.2 146C83.4 145.2 82 142.6 82.4 139.4C79.6 137.6 78.6 134.4 79.2 130.6C77.6 123 77.6 114 79.6 107.4Z",
      coat.oscuro,
    ),
  ) +
  line(
    "M94 121C94.8 130 93.4 138.4 89.6 145.4M87.6 117C88.4 125 87.8 132 85.6 138.4",
    SHADE,
    1.5,
    0.3,
  );

/**
 * Each point becomes a shallow scallop 5.2 wide: [56, 113] runs from 53.4 to 58.6. Alternate rows
 * shift by 4, and all are joined into one path.
 */
const feathers = [
  [56, 113],
  [64, 113],
  [52, 120],
  [60, 120],
  [68, 120],
  [56, 127],
  [64, 127],
  [52, 134],
  [60, 134],
  [68, 134],
  [56, 141],
  [64, 141],
]
  .map(
    ([x = 0, y]) =>
      `M${x - 2.6} ${y}C${x - 2} ${(y ?? 0) + 3.4} ${x + 2} ${(y ?? 0) + 3.4} ${x + 2.6} ${y}`,
  )
  .join("");

/**
 * Hats hang from `crown`, here the height of the ear tufts, 5 above the middle of the head.
 * garments.ts lowers them again by 4.
 */
export const owl: Animal = {
  coat,
  face,
  crown: 20,
  // The pale discs repeat the eyes' centres and must come before the eyes. With radius 15 they
  // meet at x = 60, where the beak covers the join.
  draw: () =>
    figure({
      coat,
      chest: fill(BREAST, coat.claro) + line(feathers, SHADE, 1.5, 0.24),
      arms: both(wing),
      face:
        head({ coat, top: 25, right: skull }) +
        line("M32 22C36.4 30 46 32.4 56 29M88 22C83.6 30 74 32.4 64 29", coat.oscuro, 4.6) +
        cheeks(face) +
        disc(45, 52, 15, coat.claro) +
        disc(75, 52, 15, coat.claro) +
        eyes(face) +
        fill(
          "M53.6 62.4C53.6 58.8 66.4 58.8 66.4 62.4C66.4 66.8 62.4 74 60 74C57.6 74 53.6 66.8 53.6 62.4Z",
          GOLD,
        ) +
        fill(
          "M56 62.2C56.6 60.8 60.6 60.4 62 61.2C60 62.4 58.8 64.6 58.6 67.4C57 66 55.8 63.8 56 62.2Z",
          LIGHT,
          0.4,
        ) +
        line("M46 80.6C52 88 68 88 74 80.6", coat.oscuro, 3.6),
    }),
};
