import { fill } from "../pen";
import type { Coat } from "./figure";
import { EDGE, type Edge, edging, rim, rounding, SHADE } from "./light";
import { THROAT } from "./neck";
import { type Curve, symmetric } from "./outline";

interface Head {
  coat: Coat;
  /** The y of its top. */
  top: number;
  /** The outline of its right half, from the top to the chin. The last curve is the jaw. */
  right: readonly Curve[];
  id?: string;
  /** Markings drawn on its coat. */
  marks?: string;
  edge?: Edge;
}

/** The head, with the shadow that it casts on the neck. */
export function head({ coat, top, right, id, marks = "", edge = EDGE }: Head): string {
  const outline = symmetric(top, right);
  const shape = fill(outline + THROAT, coat.base);
  return (
    rim(outline, coat.base) +
    (id ? shape.replace("<path", `<path id="${id}"`) : shape) +
    fill(underChin(right), SHADE, 0.2) +
    rounding(outline) +
    marks +
    edging(outline, edge)
  );
}

/** The outline of a crescent along the jaw. */
function underChin(right: readonly Curve[]): string {
  const [before, jaw] = right.slice(-2);
  if (!before || !jaw) return "";
  const [, , , , x, y] = before;
  const [x1, y1, x2, y2, , low] = jaw;
  const left = 120 - x;
  return `M${left} ${y}C${120 - x1} ${y1} ${120 - x2} ${y2} 60 ${low}C${x2} ${y2} ${x1} ${y1} ${x} ${y}C${x - 2} ${low + 6} ${left + 2} ${low + 6} ${left} ${y}Z`;
}
