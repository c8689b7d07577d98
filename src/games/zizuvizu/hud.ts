/*
 * Draws the instruments over the road: score, nitro bar, speedometer, level, combo, race or daily
 * progress, the gas pedal and messages. Each frame is drawn from the ride's current state, which
 * is only read here. Text goes through one helper that uses the pen's alignment, so the caller has
 * to set that first. The pedal's box serves both its drawing and the test for touches, which keeps
 * the two together.
 */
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
const PEDAL_MARGIN = 10; // pixels around the pedal that also count, for a thumb
const TRACK = { x: 8, y: 132, width: 344, height: 6 };
/**
 * Canvas angles run clockwise from the right, so the arc goes from the lower left over the top to
 * the lower right and leaves its gap at the bottom, for the unit.
 */
const GAUGE = { x: 308, y: 50, radius: 28, from: 0.85 * Math.PI, sweep: 1.3 * Math.PI };
const GAUGE_START = 15; // m/s, the lowest speed on the speedometer
const FONT_SIZE = 16;

/** Whether a point of the view is on the gas pedal. */
export const isOnPedal = ({ x, y }: { x: number; y: number }): boolean =>
  x >= PEDAL.x - PEDAL_MARGIN &&
  x <= PEDAL.x + PEDAL.width + PEDAL_MARGIN &&
  y >= PEDAL.y - PEDAL_MARGIN &&
  y <= VIEW.height;

/**
 * Writes in the pen's alignment. All text is scaled from a single font size, because a browser
 * prepares every size of a font separately, which takes longer than writing the text.
 */
function write(pen: Pen, text: string, x: number, y: number, fill: string, size: number): void {
  // A size of 24 gives a scale of 1.5. Moving the origin before scaling keeps x and y in pixels of
  // the view.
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
  // Has to be set again, because `write` restores the previous font when it is done. The width is
  // measured at the shared size and then scaled just like the text.
  pen.font = pageFont(FONT_SIZE);
  return (pen.measureText(text).width * size) / FONT_SIZE;
}

/** Draws what players need to see as they ride. `flash` is the nitro bar's glow after a can, 0 to 1. */
export function drawHud(pen: Pen, colors: Palette, t: RideText, S: Ride, flash: number): void {
  pen.textBaseline = "alphabetic";
  // Only the score is written from the left; everything drawn after it relies on centred text.
  pen.textAlign = "left";
  drawScore(pen, colors, t, S, flash);
  pen.textAlign = "center";
  drawSpeed(pen, colors, t, S);
  drawLevel(pen, t, S);
  if (S.combo > 0) drawCombo(pen, S);
  if (S.rival) drawRace(pen, colors, t, S, S.rival);
  else if (S.daily) drawTrack(pen, colors, S.p / DAILY_P);
}

function drawScore(pen: Pen, colors: Palette, t: RideText, S: Ride, flash: number): void {
  fillRounded(pen, colors.panel, 8, 8, 132, 72, 12);
  write(pen, t("score"), 18, 25, colors.textDim, 12);
  write(pen, Tavrin.num(Math.floor(S.score)), 18, 49, colors.text, 24);

  const { boostT, cans } = bikeOf(S.bike);
  const isBurning = S.boostT > 0;
  const color = isBurning ? NITRO : colors.can;
  // While nitro burns, the bar shows the time left as a share of this bike's full burn; otherwise
  // it shows how far the cans have filled it.
  const full = isBurning ? S.boostT / boostT : S.bar;
  fillBolt(pen, color, 20, 54, 10, 17);
  fillRounded(pen, colors.bar, 36, 57, 94, 10, 5);
  // At least 10 pixels wide, so that the round ends of radius 5 fit. An empty bar draws nothing.
  if (full > 0) fillRounded(pen, color, 36, 57, Math.max(10, 94 * Math.min(1, full)), 10, 5);
  pen.fillStyle = colors.panel;
  // One mark between every two cans: with 4 cans they are at 58.5, 82 and 105.5.
  for (let i = 1; i < cans; i++) pen.fillRect(35 + (94 * i) / cans, 57, 2, 10);
  if (flash <= 0) return;
  pen.globalAlpha = flash;
  pen.strokeStyle = colors.can;
  pen.lineWidth = 2;
  Tavrin.rrect(pen, 34, 55, 98, 14, 7);
  pen.stroke();
  pen.globalAlpha = 1;
}

function drawSpeed(pen: Pen, colors: Palette, t: RideText, S: Ride): void {
  const { x, y, radius, from, sweep } = GAUGE;
  const share = (S.v - GAUGE_START) / (topSpeed(S.diff, S.bike) - GAUGE_START);
  fillRounded(pen, colors.panel, 262, 8, 90, 64, 12);
  beginLine(pen, colors.bar, 5);
  pen.arc(x, y, radius, from, from + sweep);
  pen.stroke();
  beginLine(pen, S.boostT > 0 ? NITRO : colors.accent, 5);
  // Below the gauge's lowest speed the share is negative, and without the clamp the arc would run
  // backwards.
  pen.arc(x, y, radius, from, from + sweep * Tavrin.clamp(share, 0, 1));
  pen.stroke();
  // From metres per second to kilometres per hour: 25 becomes 90.
  write(pen, Tavrin.num(Math.round(3.6 * S.v)), x, 54, colors.text, 20);
  write(pen, t("kmh"), x, 68, colors.textDim, 10);
}

function drawLevel(pen: Pen, t: RideText, S: Ride): void {
  const text = t("levelN", { n: Tavrin.num(S.lvl) });
  // The label keeps its right edge and grows to the left, with 11 pixels beside a long text.
  const wide = Math.max(70, widthOf(pen, text, 13) + 22);
  const right = VIEW.width - 8;
  fillRounded(pen, ACCENT, right - wide, 78, wide, 24, 12);
  write(pen, text, right - wide / 2, 95, "#FFFFFF", 13);
}

/** The combo fades as its time runs out. */
function drawCombo(pen: Pen, { combo, comboT }: Ride): void {
  // From fully opaque with all its time left, over 0.675 at half, to 0.35 at the end, so it stays
  // readable. The opacity must be set back to 1 for whatever is drawn next.
  pen.globalAlpha = 0.35 + (0.65 * comboT) / COMBO_T;
  fillRounded(pen, ACCENT, 150, 12, 60, 28, 14);
  // The first near miss shows 1.25, and the number stops growing at `COMBO_MAX`.
  const times = Tavrin.decimal(1 + 0.25 * Math.min(combo, COMBO_MAX));
  write(pen, `×${times}`, 180, 32, "#FFFFFF", 17);
  pen.globalAlpha = 1;
}

/**
 * The clamp keeps a marker on the track even if a ride has gone a little past the finish. Halfway
 * is 172 pixels.
 */
const along = (share: number): number => TRACK.width * Tavrin.clamp(share, 0, 1);

function drawTrack(pen: Pen, colors: Palette, share: number): void {
  const { x, y, width, height } = TRACK;
  fillRounded(pen, colors.bar, x, y, width, height, 3);
  fillRounded(pen, colors.accent, x, y, Math.max(6, along(share)), height, 3);
}

function drawRace(pen: Pen, colors: Palette, t: RideText, S: Ride, rival: Ride): void {
  drawTrack(pen, colors, S.p / RACE_P);
  // The player comes last, so that their marker is on top when both are level.
  for (const [color, p] of [
    [RIVAL, rival.p],
    [colors.accent, S.p],
  ] as const) {
    const x = TRACK.x + along(p / RACE_P);
    fillOval(pen, color, x, 135, 6);
    pen.strokeStyle = colors.panel;
    pen.lineWidth = 2;
    // Outlines the oval that was just filled, which is still the pen's current path.
    pen.stroke();
  }
  const gap = Math.round(rival.p - S.p);
  // A gap that rounds to 0 metres is neither ahead nor behind, so it gets no label.
  if (gap === 0) return;
  const text = t(gap > 0 ? "rivalAhead" : "rivalBehind", { n: Tavrin.num(Math.abs(gap)) });
  // The text mixes words and a number, whose order depends on the direction. It is set back below,
  // since the other texts don't set their own.
  pen.direction = Tavrin.isRtl() ? "rtl" : "ltr";
  const wide = widthOf(pen, text, 12) + 16;
  fillRounded(pen, colors.panel, (VIEW.width - wide) / 2, 110, wide, 18, 9);
  write(pen, text, VIEW.width / 2, 123, colors.text, 12);
  pen.direction = "ltr";
}

/** Draws the gas pedal in the corner, which moves down while it is pressed. */
export function drawPedal(pen: Pen, colors: Palette, t: RideText, { gas }: Ride): void {
  const { x, y, width, height } = PEDAL;
  // Pressed, the top drops by 5 pixels and the height shrinks by 5, so the lower edge stays 60
  // pixels below the top of the panel.
  const top = y + (gas ? 15 : 10);
  const high = gas ? 45 : 50;
  fillRounded(pen, colors.panel, x, y, width, height, 16);
  fillRounded(pen, gas ? shade(ACCENT, -0.3) : "rgba(0,0,0,.28)", x + 13, top + 3, 42, high, 9);
  fillRounded(pen, gas ? ACCENT : "#8F8C99", x + 13, top, 42, high, 9);
  pen.fillStyle = gas ? "rgba(255,255,255,.35)" : "rgba(255,255,255,.4)";
  for (let i = 0; i < 4; i++) {
    // Four ribs spread from 8 pixels below the top to 8 above the bottom, so they move closer
    // together when pressed. The 1.5 centres each one on its place.
    pen.fillRect(x + 19, top + 8 + ((high - 16) * i) / 3 - 1.5, 30, 3);
  }
  const color = gas ? (colors.isDark ? "#FFFFFF" : ACCENT) : colors.text;
  pen.textAlign = "center";
  pen.textBaseline = "alphabetic";
  write(pen, t("gasL"), x + width / 2, y + height - 9, color, 12);
}

/** Draws a message over the road, while the ride waits for a tap. */
export function drawMessage(pen: Pen, text: string): void {
  const wide = widthOf(pen, text, 19) + 40;
  fillRounded(pen, "rgba(0,0,0,.55)", (VIEW.width - wide) / 2, 262, wide, 44, 22);
  pen.textAlign = "center";
  // With this baseline the text is centred in the box. `drawHud` and `drawPedal` set their own
  // baseline, so the change doesn't carry over to them.
  pen.textBaseline = "middle";
  write(pen, text, VIEW.width / 2, 285, "#FFFFFF", 19);
}
