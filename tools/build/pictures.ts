import { Resvg } from "@resvg/resvg-js";

/** Turns an SVG drawing into a PNG picture, `size` pixels wide. */
export function png(svg: string, size: number): Uint8Array {
  const font = { loadSystemFonts: svg.includes("<text") }; // loading them takes longer than drawing
  return new Resvg(svg, { fitTo: { mode: "width", value: size }, font }).render().asPng();
}

/**
 * The middle of the app icon's drawing, with rounded corners. The whole drawing is for launchers
 * that cut icons into their own shape.
 */
export function roundedIcon(drawing: string): string {
  const content = drawing.replace(/<\/?svg[^>]*>/g, "");
  const tile =
    '<clipPath id="tile"><rect x="36" y="36" width="440" height="440" rx="92"/></clipPath>';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="36 36 440 440">${tile}<g clip-path="url(#tile)">${content}</g></svg>`;
}
