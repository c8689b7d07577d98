/*
 * Composes the capybara's drawing on the body that `figure` supplies. Ears, head, muzzle and
 * features are stacked from back to front, and four of these parts carry ids of their own. The
 * face data places the eyes, brows, cheeks and mouth, whereas the nostrils and the line above the
 * mouth have fixed coordinates.
 */
import { disc, fill, line, oval } from "../pen";
import { brows, cheeks, eyes, mouth } from "./face";
import { type Animal, figure } from "./figure";
import { head } from "./head";
import { limb, SHADE } from "./light";
import type { Curve } from "./outline";

const coat = { base: "#CC9159", oscuro: "#85512F", claro: "#F0D2A6" };
const DARK = "#3B2417";

const face: Animal["face"] = {
  tipo: "punto",
  color: DARK,
  ojos: [
    [44, 53, 5],
    [76, 53, 5],
  ],
  boca: { d: "M52.6 83.4C56 89 64 89 67.4 83.4", cx: 60, cy: 85.5, ancho: 14 },
};

const skull: Curve[] = [
  [76, 26, 88.6, 26.6, 93, 35.6],
  [97, 44, 98, 56, 98, 68],
  [98, 82, 93, 91, 82, 95.6],
  [80.4, 96.3, 78.7, 97, 77, 97.5],
  [71.6, 99.2, 65.8, 100, 60, 100],
];

/** The dark tip of its blunt snout. */
const SNOUT =
  "M60 60.2C67.4 60.2 73.8 61.2 77 63.6C78.4 70.6 73.4 76.2 66.6 76C63.4 75.9 61.6 76.6 60 78.4C58.4 76.6 56.6 75.9 53.4 76C46.6 76.2 41.6 70.6 43 63.6C46.2 61.2 52.6 60.2 60 60.2Z";

/**
 * The inner disc sits 1.4 further out than the ear, as 31.6 is to 33, where the bear's sits
 * further in.
 */
const ear = (x: number, inner: number) =>
  limb(disc(x, 33, 9, coat.oscuro)) + disc(inner, 33, 5, SHADE, 0.4);

export const capybara: Animal = {
  coat,
  face,
  crown: 26,
  // The muzzle gets its id by replacing text in what `oval` returns. If that markup no longer
  // contained `<ellipse`, the id would vanish without an error.
  draw: () =>
    figure({
      coat,
      face:
        `<g id="orejas">${ear(33, 31.6)}${ear(87, 88.4)}</g>` +
        head({
          coat,
          top: 26,
          right: skull,
          id: "cabeza",
          marks: line(
            "M53 31C54.4 34 54.4 37 53.4 40M60.4 30C61.8 34 61.8 38 60.8 42M67.6 31C69 34 69 37 68 40",
            coat.oscuro,
            1.9,
            0.5,
          ),
        }) +
        oval(60, 78, 27, 18, coat.claro).replace("<ellipse", '<ellipse id="hocico"') +
        fill(SNOUT, coat.oscuro, 0.42) +
        cheeks(face) +
        brows(face, coat.oscuro) +
        '<g id="rasgos">' +
        eyes(face) +
        oval(51, 69, 2.8, 4, DARK, 1, 35) +
        oval(69, 69, 2.8, 4, DARK, 1, -35) +
        line("M60 70.6V79", DARK, 2, 0.65) +
        mouth(face) +
        "</g>",
    }),
};
