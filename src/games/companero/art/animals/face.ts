import type { Eye, FaceData } from "../../face-data";
import { rounded } from "../../markup";
import { disc, line, oval } from "../pen";
import { cheekAt } from "./cheek";

/**
 * Glints in the eyes. Each is a circle with the eye's exact position and size, so that a mood that
 * removes the eye removes the glint too.
 */
export const glints = (circles: readonly Eye[]) =>
  circles.map(([x, y, r]) => disc(x, y, r, "url(#a-brillo)")).join("");

/** Two eyes without glints. The panda has its glints in the pupils. */
export const whites = ({ ojos, color }: FaceData) =>
  ojos.map(([x, y, r]) => disc(x, y, r, color)).join("");

/** Two dark eyes at rest. */
export const eyes = (face: FaceData) => whites(face) + glints(face.ojos);

export const mouth = ({ boca, color }: FaceData) =>
  boca ? line(boca.d, boca.color ?? color, 2.6) : "";

/** Faintly red cheeks, in the same place as the strong ones of the blushing face. */
export function cheeks(face: FaceData): string {
  const cheek = (side: 0 | 1) => {
    const r = face.ojos[side][2];
    return oval(...cheekAt(face, side), rounded(1.6 * r), rounded(1.15 * r), "url(#a-rubor)");
  };
  return cheek(0) + cheek(1);
}

/** Short brows, which make any eyes look friendly. */
export function brows({ ojos }: FaceData, color: string): string {
  const arcs = ojos.map(([x, y, r]) => {
    const ends = y - r - 4;
    return `M${rounded(x - 3.4)} ${ends}Q${x} ${rounded(ends - 2.6)} ${rounded(x + 3.4)} ${ends}`;
  });
  return line(arcs.join(""), color, 2, 0.6);
}
