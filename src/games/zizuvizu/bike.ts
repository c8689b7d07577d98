/*
 * Draws the player's bike and, in a race, the rival, both seen from behind. drawBike places the
 * pen at the rear wheel on the road, then leans or topples it, and scales it so that the figure
 * can be drawn in its own units, with the ground at y = 0 and up negative. The parts are painted
 * from back to front, so their order decides what covers what. The rival is a simpler figure that
 * shares only the jacket's shape and shrinks with distance.
 */
import { fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { BACK, type Camera, laneX, scaleAt, screenX, screenY } from "./camera";
import { ACCENT, NITRO, type Palette, RIVAL, shade } from "./colors";
import { fallen, fallWay, UNIT } from "./fall";
import { fillShape } from "./fills";
import type { Ride } from "./ride";
import { BIKES } from "./road";
import { drawGlow } from "./vehicles";

const FALL_MS = 900;
const MAX_LEAN = 0.35; // radians

/** Draws the player's bike. `crashed` is the time since a ride was lost, in ms; null otherwise. */
export function drawBike(
  pen: Pen,
  colors: Palette,
  camera: Camera,
  S: Ride,
  t: number,
  crashed: number | null,
): void {
  const x = screenX(camera, laneX(S.x), 0);
  const y = screenY(0);
  // The lean grows with the distance still to go to the target lane: one lane gives 0.3, two would
  // give 0.6 and are cut to 0.35.
  const lean = Math.min(MAX_LEAN, Math.max(-MAX_LEAN, (S.tl - S.x) * 0.3));
  // The share of the fall that has passed: 450 ms give 0.5, and it stays at 1 after 900. While
  // riding it is 0, so no sparks appear.
  const past = Math.min(1, (crashed ?? 0) / FALL_MS);
  pen.save();
  pen.translate(x, y);
  if (crashed === null) {
    // Drawn before the rotation, so that the shadow stays flat on the road. The scale isn't set
    // yet either, hence the factors of UNIT.
    fillOval(pen, colors.shadow, 0, UNIT, 16 * UNIT, 4 * UNIT);
    pen.rotate(lean);
  } else {
    // The last two arguments are places 6.4 m left and right of the road's centre, as x on the
    // screen.
    const fall = fallen(past, fallWay(S), x, screenX(camera, -6.4, 0), screenX(camera, 6.4, 0));
    pen.translate(fall.dx, fall.dy);
    // The shadow stretches from 16 to 30 units as the bike goes down.
    const long = (16 + 14 * fall.past) * UNIT;
    fillOval(pen, colors.shadow, fall.way * 26 * UNIT * fall.past, UNIT, long, 4 * UNIT);
    // The lean at the moment of the crash fades out while the angle of the fall takes over, so the
    // bike doesn't jump.
    pen.rotate(lean * (1 - fall.past) + fall.angle);
  }
  pen.scale(UNIT, UNIT);
  if (crashed === null && colors.isDark) drawBeam(pen);
  if (S.boostT > 0 && !S.over) drawFlame(pen, t);
  drawFigure(pen, colors, BIKES[S.bike].color);
  // The sparks are placed in the view's own coordinates, so the bike's shift, turn and scale must
  // be gone by then.
  pen.restore();
  if (past > 0 && past < 1) drawSparks(pen, x, y, past);
}

/** The headlight's beam on the road ahead, which fades with distance. */
function drawBeam(pen: Pen): void {
  const light = pen.createLinearGradient(0, -30, 0, -150);
  light.addColorStop(0, "rgba(255,240,190,.24)");
  light.addColorStop(1, "rgba(255,240,190,0)");
  fillShape(pen, light, -6, -30, -60, -150, 60, -150, 6, -30);
}

/** The flame comes from the exhaust, which is on the right. */
function drawFlame(pen: Pen, t: number): void {
  // The length swings between 4 and 16 units.
  const long = 10 + 6 * Math.sin(40 * t);
  // Draws a curved tongue from (x, y) and back; `share` is how much of the flame's length it gets.
  // At a length of 16, a share of 0.6 puts the tip at 16.6, 3.6.
  const tongue = (color: string, x: number, y: number, side: number, share: number) => {
    pen.fillStyle = color;
    pen.beginPath();
    pen.moveTo(x, y);
    pen.quadraticCurveTo(side, -11 + share * long, 7 + share * long, -6 + share * long);
    pen.quadraticCurveTo(3, -6 + 0.5 * share * long, x, y);
    pen.fill();
  };
  // The wide outer tongue comes first, so the pale, shorter one lies on top.
  tongue(NITRO, 4, -12, 15, 0.6);
  tongue("#FFF2B0", 5, -11, 12, 0.35);
}

function drawFigure(pen: Pen, colors: Palette, color: string): void {
  const dark = "#2F2D36";
  fillRounded(pen, colors.tyre, -3.4, -15, 6.8, 15, 3);
  pen.fillStyle = "rgba(255,255,255,.16)";
  pen.fillRect(-0.4, -13, 0.8, 12);
  fillRounded(pen, "#9A98A2", 2.5, -14, 4.5, 3.6, 1.6);
  fillRounded(pen, dark, -5, -22, 10, 8, 3);
  fillRounded(pen, color, -7, -29, 14, 8, 3.5);
  if (colors.isDark) drawGlow(pen, 0, -21, 11);
  fillRounded(pen, "#FF3B3B", -3.2, -22.5, 6.4, 2.6, 1.2);
  for (const left of [-10, 5.5]) fillRounded(pen, "#2A3550", left, -30, 4.5, 12, 2);
  for (const left of [-11, 5.5]) fillRounded(pen, "#1F1D24", left, -20, 5.5, 4, 1.5);

  pen.fillStyle = dark;
  pen.fillRect(-15, -41, 30, 2.2);
  for (const way of [-1, 1]) {
    fillOval(pen, dark, 13 * way, -45, 2.9, 2.1);
    fillOval(pen, color, 13 * way, -45, 2.1, 1.3); // the mirrors
  }
  const sleeve = shade(ACCENT, -0.25);
  for (const way of [-1, 1]) {
    fillShape(pen, sleeve, 8 * way, -37, 14.5 * way, -40.5, 13 * way, -42.5, 6 * way, -42);
  }
  for (const way of [-1, 1]) fillOval(pen, dark, 14 * way, -41, 1.7);
  fillJacket(pen, ACCENT);
  fillShape(pen, "rgba(0,0,0,.14)", 4.5, -29, 4, -45, 7.5, -44, 8.5, -29);
  pen.fillStyle = "rgba(255,255,255,.75)";
  pen.fillRect(-7.6, -36.5, 15.2, 1.6);
  fillOval(pen, colors.isDark ? "#ECE6DA" : "#FFFFFF", 0, -50, 6.4);
  fillRounded(pen, ACCENT, -1.3, -56.3, 2.6, 12.6, 1.2);
  pen.fillStyle = "rgba(20,22,50,.16)";
  // Two arcs, the second running backwards around a centre further left, enclose a crescent that
  // shades the helmet's right side.
  pen.beginPath();
  pen.arc(0, -50, 6.4, -0.9, 1.8);
  pen.arc(-2.4, -50.8, 6.6, 1.35, -0.5, true);
  pen.fill();
}

/**
 * The path isn't closed by hand, because filling joins its last point to its first.
 */
function fillJacket(pen: Pen, color: string): void {
  pen.fillStyle = color;
  pen.beginPath();
  pen.moveTo(-8.5, -29);
  pen.lineTo(-7.5, -44);
  pen.quadraticCurveTo(0, -47, 7.5, -44);
  pen.lineTo(8.5, -29);
  pen.fill();
}

/** The sparks stay where the bike crashed. */
function drawSparks(pen: Pen, x: number, y: number, past: number): void {
  pen.fillStyle = "#FFD15C";
  pen.globalAlpha = 1 - past;
  // The directions and reaches depend only on the index, so each spark flies straight on from
  // frame to frame. Steps of 2.39 radians spread them around, and the remainder by 3 gives three
  // reaches: halfway through the fall 23, 30.5 and 38.
  for (let i = 0; i < 10; i++) {
    const angle = 2.39 * i + 0.4;
    const far = 8 + 60 * past * (0.5 + (i % 3) / 4);
    pen.fillRect(x + far * Math.cos(angle), y - 26 + 0.6 * far * Math.sin(angle), 3, 3);
  }
  pen.globalAlpha = 1;
}

/** Draws the rival of a race, semi-transparent, and even fainter after a crash. */
export function drawRival(pen: Pen, camera: Camera, rival: Ride, a: number): void {
  // Skips a rival less than 2 m in front of the camera, where it would be huge, or more than 320 m
  // ahead.
  if (a < 2 - BACK || a > 320) return;
  // Equals UNIT level with the player and halves at 10.8 m ahead, where the distance from the
  // camera has doubled.
  const scale = (UNIT * scaleAt(a)) / scaleAt(0);
  pen.save();
  pen.globalAlpha = rival.over && !rival.won ? 0.35 : 0.75;
  pen.translate(screenX(camera, laneX(rival.x), a), screenY(a));
  pen.scale(scale, scale);
  fillRounded(pen, "#1C1B21", -3.4, -15, 6.8, 15, 3);
  fillRounded(pen, "#1C1B21", -5, -22, 10, 8, 3);
  fillRounded(pen, RIVAL, -7, -29, 14, 8, 3.5);
  fillJacket(pen, RIVAL);
  fillOval(pen, "#F2F2F4", 0, -50, 6.4);
  fillRounded(pen, RIVAL, -1.3, -56.3, 2.6, 12.6, 1.2);
  pen.restore();
}
