import { Tavrin } from "../../../core/tavrin";
import type { BoardCanvas, Point } from "../../boards/canvas";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../boards/shapes";
import { pageFont } from "../../boards/writing";
import { type Aim, launched } from "../../rules/ballistics";

const INK = "#1F1A17";

/** Colours for text on the sky. */
export const skyInk = () =>
  Tavrin.isDark()
    ? { fill: "#F4EEE4", outline: "rgba(0,0,0,.7)" }
    : { fill: INK, outline: "rgba(255,255,255,.85)" };

/** The scale of texts and gauges, which grow on a small board to stay readable. */
export const zoomOf = (board: BoardCanvas): number => Tavrin.clamp(0.85 / board.scale(), 1, 1.7);

export function paintSky(pen: Pen, [top, bottom]: string[], width: number, height: number): void {
  const sky = pen.createLinearGradient(0, 0, 0, height);
  sky.addColorStop(0, top);
  sky.addColorStop(1, bottom);
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);
}

export interface AimLook {
  length: number;
  width: number;
  color: string;
  fontSize: number;
}

/** Paints a line along an aim, with its angle and power at the end, in Latin digits. */
export function paintAim(pen: Pen, from: Point, seat: number, aim: Aim, look: AimLook): void {
  const { vx, vy } = launched(from, seat, aim.angle, look.length);
  const x = from.x + vx;
  const y = from.y + vy;
  const { fill, outline } = skyInk();
  // with a light edge, as the games' own colours hardly show on the night sky
  for (const [color, edge] of [
    ["rgba(255,255,255,.75)", 1.2],
    [look.color, 0],
  ] as const) {
    beginLine(pen, color, look.width + 2 * edge);
    through(pen, from.x, from.y, x, y);
    pen.stroke();
    fillOval(pen, color, x, y, 4 + edge);
  }
  const label = `${Math.round(aim.angle)}° · ${Math.round(aim.power)}`;
  const at = [x + (seat === 0 ? 6 : -6), y - 4] as const;
  pen.font = pageFont(look.fontSize);
  pen.direction = "ltr";
  pen.textAlign = seat === 0 ? "left" : "right";
  pen.textBaseline = "bottom";
  beginLine(pen, outline, 4);
  pen.strokeText(label, ...at);
  pen.fillStyle = fill;
  pen.fillText(label, ...at);
}

export interface Gauge {
  /** The middle of the gauge's lower edge. */
  x: number;
  y: number;
  width: number;
  height: number;
  reach: number; // length that the strongest wind adds to the arrow
  calm: string;
}

/** Paints the wind as an arrow. `strength` goes from -1, to the left, to 1. */
export function paintWind(pen: Pen, gauge: Gauge, strength: number, zoom = 1): void {
  const { width, height } = gauge;
  const direction = Math.sign(strength);
  const tip = (8 * direction + strength * gauge.reach) / 2;
  pen.save();
  pen.translate(gauge.x, gauge.y - (height / 2) * zoom);
  pen.scale(zoom, zoom);
  fillRounded(pen, "rgba(255,255,255,.85)", -width / 2, -height / 2, width, height, height / 2);
  pen.fillStyle = INK;
  if (direction === 0) {
    pen.font = pageFont(0.55 * height, 700);
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.fillText(gauge.calm, 0, 0);
  } else {
    pen.fillRect(-tip, -1.5, 2 * tip - 4 * direction, 3);
    pen.beginPath();
    through(pen, tip, 0, tip - 7 * direction, -6, tip - 7 * direction, 6);
    pen.fill();
  }
  pen.restore();
}

/** Paints a ball of fire that swells and fades as `age` goes from 0 to 1. */
export function paintBlast(pen: Pen, { x, y, r }: Point & { r: number }, age: number): void {
  fillOval(pen, `rgba(255,196,64,${1 - age})`, x, y, r * (0.4 + 0.8 * age));
  fillOval(pen, `rgba(232,90,40,${0.9 * (1 - age)})`, x, y, r * (0.2 + 0.5 * age));
}
