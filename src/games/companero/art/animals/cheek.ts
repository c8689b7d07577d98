import type { FaceData } from "../../face-data";
import { rounded } from "../../markup";

/** How far out and down from the eye a cheek lies: beside the owl's discs, below the panda's patches. */
const OFFSETS: Record<FaceData["tipo"], readonly [out: number, down: number]> = {
  punto: [4, 2.4],
  pupila: [9, 3],
  panda: [9, 4.3],
};

/** The middle of a cheek; side 0 is the left one of the drawing. */
export function cheekAt({ tipo, ojos }: FaceData, side: 0 | 1): [x: number, y: number] {
  const [x, y, r] = ojos[side];
  const [out, down] = OFFSETS[tipo];
  return [side ? x + out : x - out, rounded(y + down * r)];
}
