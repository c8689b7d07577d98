import type { FaceData } from "../../expresiones";
import { rounded } from "../../markup";
import { disc, line, oval } from "../pen";

/** The two eyes at rest. Each is one circle: whatever lay on it would stay when the eye closes. */
export const eyes = ({ ojos, color }: FaceData) =>
  ojos.map(([x, y, r]) => disc(x, y, r, color)).join("");

export const mouth = ({ boca, color }: FaceData) =>
  boca ? line(boca.d, boca.color ?? color, 2.6) : "";

/** Faint cheeks, where the blushing face has its strong ones. */
export const cheeks = ({ ojos }: FaceData) =>
  ojos
    .map(([x, y, r], i) => {
      const [rx, ry] = [rounded(1.6 * r), rounded(1.15 * r)];
      return oval(x + (i ? 4 : -4), rounded(y + 2.4 * r), rx, ry, "url(#a-rubor)");
    })
    .join("");

/** Short brows, which look friendly over any eyes. */
export function brows({ ojos }: FaceData, color: string): string {
  const arcs = ojos.map(([x, y, r]) => {
    const ends = y - r - 4;
    return `M${rounded(x - 3.4)} ${ends}Q${x} ${rounded(ends - 2.6)} ${rounded(x + 3.4)} ${ends}`;
  });
  return line(arcs.join(""), color, 2, 0.6);
}
