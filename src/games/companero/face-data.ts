/** Middle and radius of an eye or a pupil. */
export type Eye = readonly [x: number, y: number, r: number];

/** Where a face has its eyes and mouth, in the very numbers and words of its drawing. */
export interface FaceData {
  /** A dark dot, a dark pupil on a light disc that stays, or the panda's light eye with a pupil. */
  tipo: "punto" | "pupila" | "panda";
  color: string;
  /** The left one of the drawing first. */
  ojos: readonly [Eye, Eye];
  pupila?: string;
  pupilas?: readonly [Eye, Eye];
  /** Missing where the animal keeps its own mouth in every mood. */
  boca?: {
    d: string;
    cx: number;
    cy: number;
    ancho: number;
    /** The start of `d` that draws the line from the nose to the mouth. */
    prefijo?: string;
    /** If it is not the eyes' colour. */
    color?: string;
  };
}
