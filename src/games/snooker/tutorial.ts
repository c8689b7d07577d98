/*
 * Draws the tutorial's three pictures as strings, all on the same table sketch with the baulk line
 * and the D marked on it.
 */
import {
  aimLine,
  ballSketch,
  stickSketch,
  tableSketch,
} from "../../game-kit/frames/pool/table-sketch";
import { BALL } from "./art";

const ball = (value: number, x: number, y: number) => ballSketch(x, y, 6, BALL[value]);

export function drawings(): string[] {
  const marks = `<path d="M57 18V92M57 40a15 15 0 0 0 0 30" style="fill: none; stroke: var(--sn-line)"/>`;
  const table = tableSketch({ prefix: "sn", holes: [5, 4], marks });
  const stick = stickSketch([40, 63, 167], [36, 3], "#C08A4C");
  const colours = [ball(2, 57, 70), ball(3, 57, 40), ball(5, 110, 55), ball(7, 185, 55)];
  const reds = [ball(1, 165, 45), ball(1, 168, 66), ball(1, 176, 40), ball(1, 140, 76)];
  // One picture for each tutorial page, in page order. The shared colours leave out the brown and
  // the pink, which the second picture adds.
  return [
    table(aimLine("M45 62L160 36"), stick, ball(0, 45, 62), ball(1, 166, 35)),
    table(...colours, ball(4, 57, 55), ball(6, 155, 55), ...reds, ball(0, 80, 62)),
    table(aimLine("M80 80L190 52"), ...colours, ball(0, 75, 82)),
  ];
}
