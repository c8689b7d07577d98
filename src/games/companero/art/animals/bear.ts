/*
 * Composes the bear's drawing from shared helpers, on the body that `figure` supplies. The face
 * data places the eyes, cheeks and mouth, so these move together when its numbers change. Later
 * shapes cover earlier ones: the head hides the ears' lower parts, and the muzzle the cheeks'
 * inner edges.
 */
import { disc, fill, oval } from "../pen";
import { cheeks, eyes, mouth } from "./face";
import { type Animal, figure } from "./figure";
import { head } from "./head";
import { LIGHT, limb } from "./light";
import type { Curve } from "./outline";

const coat = { base: "#94C398", oscuro: "#679F6E", claro: "#E7F2E4" };
const DARK = "#22301F";

/**
 * `prefijo` repeats the start of `d` exactly, so edit both together. The cheeks follow from the
 * eyes: 47 - 4 = 43 and 56 + 2.4 * 5 = 68.
 */
const face: Animal["face"] = {
  tipo: "punto",
  color: DARK,
  ojos: [
    [47, 56, 5],
    [73, 56, 5],
  ],
  boca: {
    d: "M60 75V81.5M54 82C55.6 86.4 64.4 86.4 66 82",
    cx: 60,
    cy: 83,
    ancho: 12,
    prefijo: "M60 75V81.5",
  },
};

/** A circle of radius 36 around (60, 62). */
export const roundSkull: Curve[] = [
  [79.88, 26, 96, 42.12, 96, 62],
  [96, 75.26, 88.69, 87.46, 77, 93.73],
  [71.77, 96.54, 65.94, 98, 60, 98],
];

/** The light fur around a moon bear's throat. */
const MOON = "M41.4 106C47 115.6 73 115.6 78.6 106C73 98 47 98 41.4 106Z";

const ear = (x: number, inner: number) =>
  limb(disc(x, 34, 14, coat.oscuro)) + disc(inner, 36, 7.6, LIGHT, 0.55);

export const bear: Animal = {
  coat,
  face,
  crown: 26,
  draw: () =>
    figure({
      coat,
      chest: fill(MOON, coat.claro),
      face:
        ear(32, 33.6) +
        ear(88, 86.4) +
        head({ coat, top: 26, right: roundSkull }) +
        cheeks(face) +
        oval(60, 79, 20, 14, coat.claro) +
        eyes(face) +
        oval(60, 72, 6.8, 4.8, DARK) +
        mouth(face),
    }),
};
