/** Centre and radius of an eye or a pupil. */
export type Eye = readonly [x: number, y: number, r: number];

/**
 * Where a face has its eyes and mouth. Numbers and path data must match the drawing's markup exactly,
 * because they are used to find the shapes there.
 */
export interface FaceData {
  /** A dark dot, a dark pupil on a fixed light disc, or the panda's light eye with a pupil. */
  tipo: "punto" | "pupila" | "panda";
  color: string;
  /** The one on the drawing's left comes first. */
  ojos: readonly [Eye, Eye];
  pupila?: string;
  pupilas?: readonly [Eye, Eye];
  /** Missing if the animal keeps the same mouth in every mood. */
  boca?: {
    d: string;
    cx: number;
    cy: number;
    ancho: number;
    /** The start of `d` that draws the line from the nose to the mouth. */
    prefijo?: string;
    /** If it differs from the eyes' colour. */
    color?: string;
  };
}
