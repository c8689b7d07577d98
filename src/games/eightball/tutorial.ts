/*
 * Draws the three tutorial pictures for eight-ball as SVG markup, each a table sketch with balls
 * and sometimes an aim line or the cue stick. The look of a ball follows from its id.
 */
import {
  aimLine,
  ballSketch,
  stickSketch,
  tableSketch,
} from "../../game-kit/frames/pool/table-sketch";
import { colorOf, isStripe, WHITE } from "./art";

function ball(x: number, y: number, id: number): string {
  if (isStripe(id)) {
    // At 4.5 above or below the centre, a circle of radius 9 reaches about 7.8 to each side, the
    // root of 81 - 20.25. The band's corners therefore lie on the ball's edge, and its arcs of
    // radius 9 follow the outline.
    const band = `M${x - 7.8} ${y - 4.5}h15.6a9 9 0 0 1 0 9h-15.6a9 9 0 0 1 0-9`;
    return `${ballSketch(x, y, 9, WHITE)}<path d="${band}" fill="${colorOf(id)}"/>`;
  }
  const spot = id === 8 ? `<circle cx="${x}" cy="${y}" r="4" fill="#FFF"/>` : "";
  return ballSketch(x, y, 9, colorOf(id)) + spot;
}

export function drawings(): string[] {
  const table = tableSketch({ prefix: "eb", holes: [6, 5] });
  const stick = stickSketch([56, 71, 161.6], [52, 4], "#B07A3F");
  return [
    table(aimLine("M60 70L150 40"), stick, ball(60, 70, 0), ball(160, 37, 3)),
    table(ball(70, 50, 2), ball(95, 70, 5), ball(130, 45, 12), ball(160, 66, 10), ball(50, 75, 0)),
    table(aimLine("M78 62L190 22"), ball(150, 40, 8), ball(70, 65, 0)),
  ];
}
