import { beginLine, fillOval, type Pen, through } from "../../game-kit/boards/shapes";
import type { TableLook } from "../../game-kit/frames/pool/pool-parts";
import { makeBallLight } from "../../game-kit/frames/pool/table-art";
import { chipBall, chipDisc } from "../../game-kit/frames/pool/table-view";
import type { EightBallEngine } from "./engine";
import type { Frame } from "./frame";

/** Colours of balls 0 to 8. The rules refer to them, so they are the same in both themes. */
const BALL_COLORS = [
  "#F4F1EA",
  "#F2C12E",
  "#2457C5",
  "#D23B2A",
  "#6B3FA0",
  "#EE7A1F",
  "#1E8F4E",
  "#8B2332",
  "#111111",
];
const RAIL = 7;
const BAND = 1.2;
const HALF_STRIPE = Math.asin(0.55); // half the angle that a stripe covers at the ball's edge

export const [WHITE] = BALL_COLORS;
export const isStripe = (id: number): boolean => id > 8;
export const colorOf = (id: number): string => BALL_COLORS[isStripe(id) ? id - 8 : id];

/** The chip on a player's card, showing a ball. */
export function chip(id: number): SVGElement {
  const band = `<path d="M7 12h30a18 18 0 0 1 0 20H7a18 18 0 0 1 0-20z" fill="${colorOf(id)}"/>`;
  return chipBall(isStripe(id) ? chipDisc(WHITE) + band : chipDisc(colorOf(id)));
}

export function makeLook(engine: EightBallEngine, label: string): TableLook<Frame> {
  const { T, R, HEAD, FOOT } = engine;
  const light = makeBallLight(R, { shadow: 0.28, shine: 0.45, fade: 0.5, rim: 0.25 });

  function paintMarks(pen: Pen, color: string): void {
    beginLine(pen, color, 0.4);
    through(pen, HEAD, BAND, HEAD, T.W - BAND);
    pen.stroke();
    fillOval(pen, color, FOOT.x, FOOT.y, 0.8);
    const diamond = (x: number, y: number) => fillOval(pen, "rgba(255,240,210,.55)", x, y, 0.8);
    for (const eighths of [1, 2, 3, 5, 6, 7]) {
      diamond((T.L * eighths) / 8, -RAIL / 2);
      diamond((T.L * eighths) / 8, T.W + RAIL / 2);
    }
    for (const quarters of [1, 2, 3]) {
      diamond(-RAIL / 2, (T.W * quarters) / 4);
      diamond(T.L + RAIL / 2, (T.W * quarters) / 4);
    }
  }

  function paintBall(pen: Pen, id: number, upright: number): void {
    light.under(pen);
    fillOval(pen, isStripe(id) ? WHITE : colorOf(id), 0, 0, R);
    if (isStripe(id)) {
      pen.fillStyle = colorOf(id);
      pen.beginPath();
      for (const end of [upright, upright + Math.PI]) {
        pen.arc(0, 0, R, end - HALF_STRIPE, end + HALF_STRIPE);
      }
      pen.fill();
    }
    light.over(pen);
    if (id === 0) return;

    fillOval(pen, "#FFFDF6", 0, 0, 0.5 * R);
    // drawn at a radius of about 100 and scaled down, because some browsers blur or reject a font
    // size of two pixels; always in the same size, because browsers set up a font for each one
    pen.rotate(upright);
    const scale = (R / 100) * (id > 9 ? 0.86 : 1);
    pen.scale(scale, scale);
    pen.fillStyle = "#1A1A1A";
    pen.font = "800 72px system-ui, sans-serif";
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.fillText(String(id), 0, 5);
  }

  return {
    label,
    rail: RAIL,
    band: BAND,
    cornerHole: 0.74,
    paintMarks,
    paintBall,
    isOn: (F, id) => F.isBreak || engine.targets(F, F.turn).includes(id),
    aim: {
      line: 0.5,
      ghost: 0.45,
      object: 0.6,
      glance: 0.4,
      objectWay: [6, 34],
      glanceWay: [3, 20],
      dash: 1.2,
      cross: 1.6,
    },
    inHand: { radius: 1.9 * R, width: 0.6, dashes: [1.6, 1.2] },
    stick: {
      length: 64,
      width: 1.6,
      shadow: { x: 0.6, y: 0.8, width: 2.2 },
      shades: [
        [0.03, "#E9E2D0"],
        [0.035, "#3B82C4"],
        [0.06, "#D9B57A"],
        [0.7, "#B07A3F"],
        [1, "#3A2414"],
      ],
    },
  };
}
