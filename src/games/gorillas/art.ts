/*
 * Paints the parts of the gorillas scene on a canvas: the sun, the skyline with its holes, the
 * gorillas and the banana. Each painter takes what it needs as arguments and keeps nothing between
 * calls, while the theme's colours come from palette. The caller decides the order of the layers,
 * and the skyline has to be kept apart because its holes erase.
 */
import { Tavrin } from "../../core/tavrin";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import { type Building, type City, H, type Spot } from "./city";

export const DAY = {
  sky: ["#8FCDEB", "#E4F3FA"],
  buildings: ["#3F8F92", "#C25A4E", "#7F8292"],
  lit: "#FBE7A1",
  unlit: "#2E3440",
  sun: "#F7C23C",
  fur: "#6B4423",
  brow: "#46290F",
};

/**
 * Has the shape of DAY. A building picks its colour by index, so both lists need an entry for each
 * index in use.
 */
const NIGHT: typeof DAY = {
  sky: ["#0D1430", "#24305A"],
  buildings: ["#2F5F66", "#7A3A35", "#4B4B5A"],
  lit: "#F6D365",
  unlit: "#1A1D2B",
  sun: "#E9E4C8",
  fur: "#8A5A36",
  brow: "#5A3820",
};

/**
 * A function and not a constant, so that a change of theme shows at the next painting.
 */
export const palette = () => (Tavrin.isDark() ? NIGHT : DAY);

export const SUN = { x: 320, y: 52 };

const SKIN = "#F4E3C9";

export function paintSun(pen: Pen, isSurprised: boolean): void {
  const { x, y } = SUN;
  const ink = "rgba(0,0,0,.55)";
  fillOval(pen, palette().sun, x, y, 22);
  for (const side of [-7, 7]) fillOval(pen, ink, x + side, y - 5, 2.2);
  beginLine(pen, ink, 2);
  // Surprised, the mouth is a full circle. Otherwise it is an arc from 36 to 144 degrees, which is
  // a smile because y grows downwards on a canvas.
  if (isSurprised) pen.arc(x, y + 7, 4, 0, TURN);
  else pen.arc(x, y + 2, 8, 0.1 * TURN, 0.4 * TURN);
  pen.stroke();
}

/** Paints a building. Its seed determines the lit windows, so that they never change. */
function paintBuilding(pen: Pen, { x, w, h, c, s }: Building): void {
  const { buildings, lit, unlit } = palette();
  let seed = s >>> 0;
  pen.fillStyle = buildings[c];
  pen.fillRect(x + 1, H - h, w - 2, h);
  for (let top = H - h + 10; top < H - 14; top += 18) {
    // The limits keep windows off the edges. A building 40 wide gets two columns, at x + 9 and x +
    // 23.
    for (let left = x + 9; left < x + w - 14; left += 14) {
      // Steps once per window, row by row, and wraps to 32 bits. Changing the spacing would
      // therefore also change which windows are lit.
      seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0;
      // Scales the seed to a value from 0 to just under 1, so about 62 % of the windows are lit.
      pen.fillStyle = seed / 2 ** 32 < 0.62 ? lit : unlit;
      pen.fillRect(left, top, 6, 9);
    }
  }
}

/** Paints the buildings. Holes erase whatever is on the canvas, so a city with holes needs its own. */
export function paintSkyline(pen: Pen, { b, holes }: City): void {
  for (const building of b) paintBuilding(pen, building);
  pen.save();
  // Must follow the buildings, since it removes what is already painted. Only the opacity of the
  // fill counts here, not its colour. Without the restore below, later shapes would erase too.
  pen.globalCompositeOperation = "destination-out";
  for (const { x, y, r } of holes) fillOval(pen, "#000", x, y, r);
  pen.restore();
}

/** Paints a gorilla. `raised` is the raised arm: -1 left, 1 right, 0 neither. */
export function paintGorilla(pen: Pen, { x, y }: Spot, raised: number): void {
  const { fur, brow } = palette();
  pen.save();
  // The spot is the ground between the feet: the legs end at 0 and the body goes up into negative
  // y.
  pen.translate(x, y);
  fillRounded(pen, fur, -9, -20, 18, 16, 6);
  fillOval(pen, "rgba(244,227,201,.3)", 0, -11.5, 5, 4.5);
  for (const side of [-1, 1]) {
    // A raised fist is at -30, above the middle of the head, and a lowered one at -6. With 0
    // neither side matches.
    const fist = side === raised ? -30 : -6;
    fillRounded(pen, fur, 6 * side - 3, -7, 6, 7, 1);
    beginLine(pen, fur, 5);
    through(pen, 9 * side, -16, 12 * side, fist);
    pen.stroke();
    fillOval(pen, brow, 12 * side, fist, 2.9);
  }
  fillOval(pen, fur, 0, -24, 7);
  fillOval(pen, SKIN, 0, -23.6, 4.4, 2.2);
  fillOval(pen, SKIN, 0, -21, 3.6, 2.6);
  fillRounded(pen, brow, -4.6, -27.2, 9.2, 2.5, 1.2);
  for (const side of [-2, 2]) fillOval(pen, "#1F1A17", side, -23.8, 0.9);
  fillRounded(pen, brow, -1.8, -20.6, 3.6, 0.8, 0.4);
  pen.restore();
}

export function paintBanana(pen: Pen, x: number, y: number, turned: number, zoom: number): void {
  pen.save();
  pen.translate(x, y);
  // Turning after the move makes the banana spin around (x, y) and not around the canvas corner.
  pen.rotate(turned);
  pen.scale(zoom, zoom);
  beginLine(pen, "#8A6A10", 1.2);
  pen.arc(0, -3, 8, 0.03 * TURN, 0.47 * TURN);
  // Leads from the left end of the arc back to its start at about (7.9, -1.5), which closes the
  // crescent.
  pen.quadraticCurveTo(0, 3.5, 7.9, -1.5);
  pen.fillStyle = "#F2C230";
  // The fill comes second and covers the inner half of the outline, leaving a thin dark rim.
  pen.stroke();
  pen.fill();
  pen.restore();
}
