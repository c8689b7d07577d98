/*
 * Builds the panda's SVG markup on the round skull it shares with the bear. `draw` stacks the face
 * from the back: ears, head, dark patches, then whites, pupils, glints, nose and mouth. The chest
 * markings use the `both` that mirrors about x = 60, not the one in pen.ts that mirrors about 0.
 */
import { disc, fill, oval } from "../pen";
import { roundSkull } from "./bear";
import { glints, mouth, whites } from "./face";
import { type Animal, figure } from "./figure";
import { head } from "./head";
import { both, limb } from "./light";
import { pupilLine } from "./pupil";

const coat = { base: "#F5F2EC", oscuro: "#3E4150", claro: "#FDFEFF" };
const PUPIL = "#17151C";
/**
 * Goes to both `figure` and `head`, so that body and head have the same outline.
 */
const EDGE = { color: "#6B6F82", strength: 0.5 };

/**
 * Half of the 1.9 outline adds to a pupil's radius: 2.2 + 0.95 = 3.15. Set 0.5 inwards and 0.5
 * down, it still fits inside the eye's radius of 4.
 */
const face: Animal["face"] = {
  tipo: "panda",
  color: "#F4E8D0",
  ojos: [
    [46, 56, 4],
    [74, 56, 4],
  ],
  pupila: PUPIL,
  pupilas: [
    [46.5, 56.5, 2.2],
    [73.5, 56.5, 2.2],
  ],
  boca: {
    d: "M60 75V81.5M54 82C55.6 86.4 64.4 86.4 66 82",
    cx: 60,
    cy: 83,
    ancho: 12,
    prefijo: "M60 75V81.5",
    color: coat.oscuro,
  },
};

/** A panda's black arms start on its chest. */
const SHOULDER =
  "M67 106.6C71 104.8 76 105.4 80 107.8C86 112.4 89.8 119.6 90 130C89 133.4 87 135.6 84.4 136C84 127 77 114 67 106.6Z";

export const panda: Animal = {
  coat,
  face,
  crown: 26,
  // The patches' centres, (45, 57) and (75, 57), are repeated in garments.ts for the glasses, so
  // move them together.
  draw: () =>
    figure({
      coat,
      chest: both(fill(SHOULDER, coat.oscuro)),
      edge: EDGE,
      face:
        `<g id="orejas">${limb(disc(32, 34, 13, coat.oscuro))}${limb(disc(88, 34, 13, coat.oscuro))}</g>` +
        head({ coat, top: 26, right: roundSkull, id: "cabeza", edge: EDGE }) +
        `<g id="manchas">${oval(45, 57, 9.4, 12, coat.oscuro, 1, 25)}${oval(75, 57, 9.4, 12, coat.oscuro, 1, -25)}</g>` +
        '<g id="rasgos">' +
        whites(face) +
        (face.pupilas ?? [])
          .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" ${pupilLine(PUPIL)}/>`)
          .join("") +
        glints(face.pupilas ?? []) +
        oval(60, 72.4, 6.6, 4.6, coat.oscuro) +
        mouth(face) +
        "</g>",
    }),
};
