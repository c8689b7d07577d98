/*
 * Builds the three tutorial pictures as SVG text: two with a lit pad, and one with all pads dim
 * and a round number on the hub.
 */
import { Tavrin } from "../../core/tavrin";
import { PADS, RING } from "./pads";

/** The board with one pad lit, or with a number on its hub. */
function drawing(lit: number, hub = ""): string {
  const pads = PADS.map(({ color }, pad) => {
    // The path is the bottom right quarter. Pad 0 gets scale(-1 -1), which flips it to the top
    // left.
    const mirror = `scale(${pad % 2 ? 1 : -1} ${pad < 2 ? -1 : 1})`;
    return `<path d="M2 2H44A44 44 0 0 1 2 44Z" transform="${mirror}" fill="${color}" opacity="${pad === lit ? 1 : 0.45}"/>`;
  });
  return `<svg viewBox="0 0 200 110" direction="ltr"><rect width="200" height="110" rx="12" fill="#F3EDE4"/><g transform="translate(100 55)">${pads.join("")}<circle r="16" fill="#FFF" stroke="${RING}" stroke-width="4"/><text y="5" text-anchor="middle" font-size="15" font-weight="800" fill="${RING}">${hub}</text></g></svg>`;
}

export const tutorial = () => [drawing(1), drawing(2), drawing(-1, Tavrin.num(12))];
