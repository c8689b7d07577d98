import type { Edge } from "./light";

/**
 * The neck and shoulders below the head. They are part of the body: the head moves over them, and
 * clothes cover them. They are drawn as broad lines because a coat's pattern covers every filled
 * shape in the base colour.
 */
const EDGES = "M80 84V100C80.6 108.6 84.4 112.6 87 118.1M40 84V100C39.4 108.6 35.6 112.6 33 118.1";
/** The centre of a broad line whose outer side follows these edges. */
const UNDER_EDGES =
  "M77 99C77.6 109.4 81.4 113.6 84.2 119.4M43 99C42.4 109.4 38.6 113.6 35.8 119.4";

/** Part of the head's outline, so that the coat's pattern reaches the throat. */
export const THROAT = "M75 84V101Q60 98 45 101V84Z";

/** The body's edge, from one shoulder around the belly to the other. */
export const BODY_EDGE = "M33 118.1A29.5 29.5 0 1 0 87 118.1";

const stroke = (d: string, color: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}"${opacity < 1 ? ` stroke-opacity="${opacity}"` : ""}/>`;

export const shoulders = (coat: string) =>
  stroke("M60 84V107", coat, 41) + stroke(UNDER_EDGES, coat, 7);

export const shoulderEdge = ({ color, strength }: Edge) => stroke(EDGES, color, 1, strength);
