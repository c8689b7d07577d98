/*
 * Gives the shared pool frame the look of a snooker table: markings, balls, cue and aiming lines,
 * plus the chips for the players' cards. Sizes and spots come from the engine, so the drawing
 * follows the table the rules use. The frame gets one look object, whose functions ask the engine
 * which balls are on and what a ball is worth.
 */
import { beginLine, fillOval, type Pen, through } from "../../game-kit/boards/shapes";
import type { TableLook } from "../../game-kit/frames/pool/pool-parts";
import { makeBallLight } from "../../game-kit/frames/pool/table-art";
import { chipBall, chipDisc } from "../../game-kit/frames/pool/table-view";
import type { SnookerEngine } from "./engine";
import type { Frame } from "./frame";

/** Ball colours by value, cue ball first. The rules name them, so both themes use the same. */
export const BALL = [
  "#F4F1EA",
  "#C8172F",
  "#F2C12E",
  "#2FA862",
  "#7A4722",
  "#2457C5",
  "#F297BE",
  "#141414",
];
/**
 * Shared by the look and the baulk line, which stops this far from both long sides.
 */
const BAND = 1;

/** The chip on a player's card: the colours in equal sectors, clockwise from the top. */
export function chip(colors: string[]): SVGElement {
  // Angles start at the top and run clockwise: with four colours, corner 1 is at 40, 22, the
  // rightmost point.
  const corner = (i: number) => {
    const angle = ((2 * i) / colors.length) * Math.PI;
    return `${(22 + 18 * Math.sin(angle)).toFixed(2)} ${(22 - 18 * Math.cos(angle)).toFixed(2)}`;
  };
  const sector = (color: string, i: number) =>
    `<path d="M22 22L${corner(i)}A18 18 0 0 1 ${corner(i + 1)}z" fill="${color}"/>`;
  // A single colour needs a full disc, because an arc that ends where it starts draws nothing.
  // From two colours on, no sector exceeds half a circle, so the small-arc flag is right.
  return chipBall(colors.length > 1 ? colors.map(sector).join("") : chipDisc(colors[0]));
}

export function makeLook(engine: SnookerEngine, label: string): TableLook<Frame> {
  const { T, R, BAULK, DR, SPOT } = engine;
  const light = makeBallLight(R, { shadow: 0.3, shine: 0.55, fade: 0.45, rim: 0.28 });

  return {
    label,
    rail: 6,
    band: BAND,
    cornerHole: 0.78,
    paintMarks(pen: Pen, color: string) {
      beginLine(pen, color, 0.35);
      // Running clockwise from a quarter turn to minus a quarter, the arc passes through x BAULK -
      // DR, so the D bulges towards x 0.
      pen.arc(BAULK, T.W / 2, DR, Math.PI / 2, -Math.PI / 2);
      through(pen, BAULK, BAND, BAULK, T.W - BAND);
      pen.stroke();
      for (const { x, y } of Object.values(SPOT)) fillOval(pen, color, x, y, 0.55);
    },
    paintBall(pen, id) {
      light.under(pen);
      // The ball's value is the index into BALL, so the list must stay in order of value. The
      // light is painted in two parts, one beneath this disc and one above it.
      fillOval(pen, BALL[engine.value(id)], 0, 0, R);
      light.over(pen);
    },
    isOn: (F, id) => engine.targets(F).includes(id),
    // Only the "order" phase rings a ball: with `next` at 2 it is id 22.
    ringed: (F) => (F.phase === "order" ? 20 + F.next : null),
    aim: {
      line: 0.4,
      ghost: 0.35,
      object: 0.5,
      glance: 0.35,
      objectWay: [5, 30],
      glanceWay: [3, 18],
      dash: 1,
      cross: 1.3,
    },
    inHand: { radius: 2 * R, width: 0.5, dashes: [1.4, 1] },
    stick: {
      length: 66,
      width: 1.35,
      shadow: { x: 0.5, y: 0.7, width: 1.9 },
      shades: [
        [0.025, "#E9E2D0"],
        [0.03, "#3B82C4"],
        [0.05, "#E2C48E"],
        [0.72, "#C08A4C"],
        [1, "#2B160B"],
      ],
    },
  };
}
