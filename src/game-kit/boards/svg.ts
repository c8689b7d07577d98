import type { Spot } from "../../core/ui/seen-things";
import type { Point } from "./canvas";

/** Makes an SVG element. `markup` must be the page's own, never text from outside. */
export function svgElement<Tag extends keyof SVGElementTagNameMap>(
  tag: Tag,
  attributes: Record<string, string | number> = {},
  markup = "",
): SVGElementTagNameMap[Tag] {
  const node = document.createElementNS("http://www.w3.org/2000/svg", tag);
  for (const [name, value] of Object.entries(attributes)) node.setAttribute(name, String(value));
  if (markup) node.innerHTML = markup;
  return node;
}

/** A pointer's position in a drawing, in cells of `cell` units; null while it isn't laid out. */
export function pointIn(drawing: SVGSVGElement, spot: Spot, cell: number): Point | null {
  const toScreen = drawing.getScreenCTM();
  if (!toScreen) return null;
  const { a, d, e, f } = toScreen;
  return { x: (spot.clientX - e) / a / cell, y: (spot.clientY - f) / d / cell };
}
