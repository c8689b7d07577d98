import { Tavrin } from "../../core/tavrin";
import { beginLine, fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import type { TextOf } from "../../game-kit/page/page";
import { VIEW } from "./camera";
import { fillBolt } from "./can";
import { ACCENT, NITRO, type Palette, RIVAL, shade } from "./colors";
import type { Ride } from "./ride";
import { bikeOf, COMBO_MAX, COMBO_T, DAILY_P, RACE_P, topSpeed } from "./road";
import type { texts } from "./texts";

export type RideText = TextOf<typeof texts>;

const PEDAL = { x: VIEW.width - 80, y: VIEW.height - 98, width: 68, height: 86 };
const PEDAL_MARGIN = 10; // for a thumb
const TRACK = { x: 8, y: 132, width: 344, height: 6 };
const GAUGE = { x: 308, y: 50, radius: 28, from: 0.85 * Math.PI, sweep: 1.3 * Math.PI };
const STILL = 15; // m/s, where the speedometer begins
const FONT_SIZE = 16;

/** Whether a point of the view lies on the gas pedal. */
export const isOnPedal = ({ x, y }: { x: number; y: number }): boolean =>
  x >= PEDAL.x - PEDAL_MARGIN &&
  x <= PEDAL.x + PEDAL.width + PEDAL_MARGIN &&
  y >= PEDAL.y - PEDAL_MARGIN &&
  y <= VIEW.height;

/**
 * Writes in the pen's alignment. Letters of every size are drawn from one: a browser sets up each size of
 * a font anew, which takes longer than all the writing.
 */
function write(pen: Pen, text: string, x: number, y: number, fill: string, size: number): void {
  const scale = size / FONT_SIZE;
  pen.save();
  pen.translate(x, y);
  pen.scale(scale, scale);
  pen.font = pageFont(FONT_SIZE);
  pen.fillStyle = fill;
  pen.fillText(text, 0, 0);
  pen.restore();
}

function widthOf(pen: Pen, text: string, size: number): number {
  pen.font = pageFont(FONT_SIZE);
  return (pen.measureText(text).width * size) / FONT_SIZE;
}

/** What the player has to know while they ride. `flash` is the glow of a nitro bar that grew, 0 to 1. */
export function drawHud(pen: Pen, P: Palette, t: RideText, S: Ride, flash: number): void {
  pen.textBaseline = "alphabetic";
  pen.textAlign = "left";
  drawScore(pen, P, t, S, flash);
  pen.textAlign = "center";
  drawSpeed(pen, P, t, S);
  drawLevel(pen, t, S);
  if (S.combo > 0) drawCombo(pen, S);
  if (S.rival) drawRace(pen, P, t, S, S.rival);
  else if (S.daily) drawTrack(pen, P, S.p / DAILY_P);
}

function drawScore(pen: Pen, P: Palette, t: RideText, S: Ride, flash: number): void {
  fillRounded(pen, P.panel, 8, 8, 132, 72, 12);
  write(pen, t("score"), 18, 25, P.textDim, 12);
  write(pen, Tavrin.num(Math.floor(S.score)), 18, 49, P.text, 24);

  const { boostT, cans } = bikeOf(S.bike);
  const burns = S.boostT > 0;
  const color = burns ? NITRO : P.can;
  const full = burns ? S.boostT / boostT : S.bar;
  fillBolt(pen, color, 20, 54, 10, 17);
  fillRounded(pen, P.bar, 36, 57, 94, 10, 5);
  if (full > 0) fillRounded(pen, color, 36, 57, Math.max(10, 94 * Math.min(1, full)), 10, 5);
  pen.fillStyle = P.panel;
  for (let i = 1; i < cans; i++) pen.fillRect(35 + (94 * i) / cans, 57, 2, 10);
  if (flash <= 0) return;
  pen.globalAlpha = flash;
  pen.strokeStyle = P.can;
  pen.lineWidth = 2;
  Tavrin.rrect(pen, 34, 55, 98, 14, 7);
  pen.stroke();
  pen.globalAlpha = 1;
}

function drawSpeed(pen: Pen, P: Palette, t: RideText, S: Ride): void {
  const { x, y, radius, from, sweep } = GAUGE;
  const share = (S.v - STILL) / (topSpeed(S.diff, S.bike) - STILL);
  fillRounded(pen, P.panel, 262, 8, 90, 64, 12);
  beginLine(pen, P.bar, 5);
  pen.arc(x, y, radius, from, from + sweep);
  pen.stroke();
  beginLine(pen, S.boostT > 0 ? NITRO : P.accent, 5);
  pen.arc(x, y, radius, from, from + sweep * Tavrin.clamp(share, 0, 1));
  pen.stroke();
  write(pen, Tavrin.num(Math.round(3.6 * S.v)), x, 54, P.text, 20);
  write(pen, t("kmh"), x, 68, P.textDim, 10);
}

function drawLevel(pen: Pen, t: RideText, S: Ride): void {
  const text = t("levelN", { n: Tavrin.num(S.lvl) });
  const wide = Math.max(70, widthOf(pen, text, 13) + 22);
  const right = VIEW.width - 8;
  fillRounded(pen, ACCENT, right - wide, 78, wide, 24, 12);
  write(pen, text, right - wide / 2, 95, "#FFFFFF", 13);
}

/** It fades as the combo's time runs out. */
function drawCombo(pen: Pen, { combo, comboT }: Ride): void {
  pen.globalAlpha = 0.35 + (0.65 * comboT) / COMBO_T;
  fillRounded(pen, ACCENT, 150, 12, 60, 28, 14);
  const times = Tavrin.decimal(1 + 0.25 * Math.min(combo, COMBO_MAX));
  write(pen, `×${times}`, 180, 32, "#FFFFFF", 17);
  pen.globalAlpha = 1;
}

const along = (share: number): number => TRACK.width * Tavrin.clamp(share, 0, 1);

function drawTrack(pen: Pen, P: Palette, share: number): void {
  const { x, y, width, height } = TRACK;
  fillRounded(pen, P.bar, x, y, width, height, 3);
  fillRounded(pen, P.accent, x, y, Math.max(6, along(share)), height, 3);
}

function drawRace(pen: Pen, P: Palette, t: RideText, S: Ride, rival: Ride): void {
  drawTrack(pen, P, S.p / RACE_P);
  for (const [color, p] of [
    [RIVAL, rival.p],
    [P.accent, S.p],
  ] as const) {
    const x = TRACK.x + along(p / RACE_P);
    fillOval(pen, color, x, 135, 6);
    pen.strokeStyle = P.panel;
    pen.lineWidth = 2;
    pen.stroke();
  }
  const gap = Math.round(rival.p - S.p);
  if (gap === 0) return;
  const text = t(gap > 0 ? "rivalAhead" : "rivalBehind", { n: Tavrin.num(Math.abs(gap)) });
  pen.direction = Tavrin.isRtl() ? "rtl" : "ltr";
  const wide = widthOf(pen, text, 12) + 16;
  fillRounded(pen, P.panel, (VIEW.width - wide) / 2, 110, wide, 18, 9);
  write(pen, text, VIEW.width / 2, 123, P.text, 12);
  pen.direction = "ltr";
}

/** The gas pedal in the corner; it gives way while it is pressed. */
export function drawPedal(pen: Pen, P: Palette, t: RideText, { gas }: Ride): void {
  const { x, y, width, height } = PEDAL;
  const top = y + (gas ? 15 : 10);
  const high = gas ? 45 : 50;
  fillRounded(pen, P.panel, x, y, width, height, 16);
  fillRounded(pen, gas ? shade(ACCENT, -0.3) : "rgba(0,0,0,.28)", x + 13, top + 3, 42, high, 9);
  fillRounded(pen, gas ? ACCENT : "#8F8C99", x + 13, top, 42, high, 9);
  pen.fillStyle = gas ? "rgba(255,255,255,.35)" : "rgba(255,255,255,.4)";
  for (let i = 0; i < 4; i++) {
    pen.fillRect(x + 19, top + 8 + ((high - 16) * i) / 3 - 1.5, 30, 3);
  }
  const color = gas ? (P.isDark ? "#FFFFFF" : ACCENT) : P.text;
  pen.textAlign = "center";
  pen.textBaseline = "alphabetic";
  write(pen, t("gasL"), x + width / 2, y + height - 9, color, 12);
}

/** A message over the road, while the ride waits for a tap. */
export function drawMessage(pen: Pen, text: string): void {
  const wide = widthOf(pen, text, 19) + 40;
  fillRounded(pen, "rgba(0,0,0,.55)", (VIEW.width - wide) / 2, 262, wide, 44, 22);
  pen.textAlign = "center";
  pen.textBaseline = "middle";
  write(pen, text, VIEW.width / 2, 285, "#FFFFFF", 19);
}
