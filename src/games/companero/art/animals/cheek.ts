import type { FaceData } from "../../face-data";
import { rounded } from "../../markup";

/**
 * Distance from the eye to a cheek: `out` in drawing units, `down` in eye radii. It puts the cheeks
 * beside the owl's discs, and below the panda's patches.
 */
const OFFSETS: Record<FaceData["tipo"], readonly [out: number, down: number]> = {
  punto: [4, 2.4],
  pupila: [9, 3],
  panda: [9, 4.3],
};

/** The centre of a cheek. Side 0 is on the drawing's left. */
export function cheekAt({ tipo, ojos }: FaceData, side: 0 | 1): [x: number, y: number] {
  const [x, y, r] = ojos[side];
  const [out, down] = OFFSETS[tipo];
  return [side ? x + out : x - out, rounded(y + down * r)];
}
