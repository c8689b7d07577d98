import type { Point } from "../../../cue/records";
import type { BoardCanvas } from "../../boards/canvas";
import { svgElement } from "../../boards/svg";

/** The rings around pieces that a person can shoot; sizes are in the board's units. */
export interface GlowLook {
  radius: number;
  width: number;
  color: string;
}

/**
 * Draws the rings in a layer above the board, where CSS makes them pulse. So the board itself needs
 * painting only when something on it moves.
 */
export function makeFlickGlow(board: BoardCanvas, origin: Point, look: GlowLook) {
  const drawing = svgElement("svg", {
    class: "tv-flick__glow",
    "aria-hidden": "true",
    fill: "none",
    stroke: look.color,
    "stroke-width": look.width,
  });
  let shown = "";
  board.box.append(drawing);

  return (pieces: readonly Point[]): void => {
    const { width, height } = board;
    const isOnItsSide = board.turns() === 1;
    const rings = pieces.map((piece) => {
      const x = piece.x + origin.x;
      const y = piece.y + origin.y;
      const [cx, cy] = isOnItsSide ? [height - y, x] : [x, y];
      return `<circle cx="${cx}" cy="${cy}" r="${look.radius}"/>`;
    });
    const markup = rings.join("");
    if (markup === shown) return;
    shown = markup;
    const size = isOnItsSide ? `${height} ${width}` : `${width} ${height}`;
    drawing.setAttribute("viewBox", `0 0 ${size}`);
    drawing.innerHTML = markup;
  };
}
