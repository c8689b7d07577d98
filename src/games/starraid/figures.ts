/*
 * Draws the ship, the raiders and the pick-ups on a canvas from the current state, without
 * changing it. Each figure is drawn around the origin after the pen has been moved to its place,
 * and save and restore keep that shift from reaching the next figure. Movement such as flapping or
 * flickering is computed from the raid's time, so it stops when that time stops.
 */
import { clamp } from "../../core/random";
import { beginLine, fillOval, type Pen, strokeRing, through } from "../../game-kit/boards/shapes";
import { about } from "./about";
import { BOSS, COLORS, DOME, DROP_COL, HULL, INK, OWN_SHOT, WINGS } from "./colors";
import { rad } from "./difficulty";
import { OUTLINES, SIGNS } from "./outlines";
import { type DropKind, KIND, type Raid, type Raider } from "./raid";

/**
 * Parsed outlines, keyed by their text. Entries are never removed, so outlines should be constants
 * and not be built anew for each frame.
 */
const paths = new Map<string, Path2D>();

function pathOf(outline: string): Path2D {
  const path = paths.get(outline) ?? new Path2D(outline);
  paths.set(outline, path);
  return path;
}

function fill(pen: Pen, color: string, outline: string): void {
  pen.fillStyle = color;
  pen.fill(pathOf(outline));
}

function stroke(pen: Pen, color: string, width: number, outline: string): void {
  beginLine(pen, color, width);
  pen.stroke(pathOf(outline));
}

/** A pulsing ring says "catch me", not "dodge me". With `t` 0 the ring is left out. */
export function drawPickup(
  pen: Pen,
  x: number,
  y: number,
  kind: DropKind,
  t: number,
  r: number,
): void {
  pen.save();
  pen.translate(x, y);
  if (t !== 0) {
    pen.globalAlpha = 0.5 + 0.4 * Math.sin(6 * t);
    // The ring swings between 2.5 and 5.5 beyond the disc, and is brightest when widest.
    strokeRing(pen, DROP_COL[kind], 1.5, 0, 0, r + 4 + 1.5 * Math.sin(6 * t));
    // Without this the disc and its sign would pulse as well.
    pen.globalAlpha = 1;
  }
  fillOval(pen, DROP_COL[kind], 0, 0, r);
  // Signs are drawn for a radius of 11, so `r` 22 doubles them. The disc comes before the scaling
  // because it already uses `r`.
  pen.scale(r / 11, r / 11);
  // A closed outline, ending in a small z, is filled, and an open one is stroked. A new sign must
  // follow this.
  if (SIGNS[kind].endsWith("z")) fill(pen, INK, SIGNS[kind]);
  else stroke(pen, INK, 2.2, SIGNS[kind]);
  pen.restore();
}

function drawFlame(pen: Pen, color: string, half: number, length: number): void {
  pen.fillStyle = color;
  pen.beginPath();
  through(pen, -half, 11, 0, 11 + length, half, 11);
  pen.fill();
}

export function drawShip(pen: Pen, x: number, y: number, t: number, barrels: number): void {
  // The flame is 4 to 10 units long.
  const flame = 7 + 3 * Math.sin(38 * t);
  pen.save();
  pen.translate(x, y);
  drawFlame(pen, "#FF9F43", 5, flame);
  drawFlame(pen, "#FFE08A", 2.5, 0.6 * flame);
  fill(pen, WINGS, OUTLINES.wings);
  fill(pen, "#7FD3FF", "M-17 2h3v9h-3zM14 2h3v9h-3z");
  if (barrels > 1) fill(pen, OWN_SHOT, "M-8-6h2.4v9H-8zM5.6-6H8v9H5.6z");
  fill(pen, HULL, OUTLINES.hull);
  fillOval(pen, about.color, 0, -5, 2.8, 5.5);
  pen.restore();
}

function drawScout(pen: Pen, phase: number): void {
  const leg = 3 * Math.sin(phase);
  beginLine(pen, COLORS.s, 2);
  for (let side = -1; side <= 1; side += 2) {
    through(pen, 6 * side, -6, 9 * side, -12);
    // Subtracting `side * leg` moves the two legs in opposite directions: with `leg` 3 the right
    // one ends at 3, the left one at 9.
    through(pen, 8 * side, 2, 13 * side, 6 - side * leg);
  }
  pen.stroke();
  fillOval(pen, COLORS.s, 0, 0, 9);
  fillOval(pen, INK, -3.5, 2, 2.2);
  fillOval(pen, INK, 3.5, 2, 2.2);
}

function drawWinged(pen: Pen, phase: number): void {
  // The wings reach between half and full width.
  const span = 0.75 + 0.25 * Math.sin(1.3 * phase);
  pen.fillStyle = COLORS.w;
  pen.beginPath();
  for (let side = -1; side <= 1; side += 2) {
    through(pen, 0, -4, 15 * span * side, -10, 12 * span * side, 4, 3 * side, 6);
  }
  pen.fill();
  fillOval(pen, "#FFD1E6", 0, 1, 4.5, 9);
  fillOval(pen, INK, 0, 5, 2);
}

function drawArmoured(pen: Pen, isCracked: boolean): void {
  fill(pen, isCracked ? "#B86E14" : COLORS.b, "M0-14 12.1-7V7L0 14-12.1 7V-7z");
  fill(pen, "#5A3200", "M0-8 6.9-4V4L0 8-6.9 4V-4z");
  fillOval(pen, "#FFE3A8", 0, 1, 3);
  if (isCracked) stroke(pen, "#3A2000", 1.5, "M-10-6-4-2-7 4M9 5 4 2");
}

function drawFlagship(pen: Pen, S: Raid, raider: Raider): void {
  // The figure is drawn at the base radius and scaled to the stage's hit radius, so picture and
  // target grow together.
  const scale = rad(S, raider) / KIND.k.r;
  const [lower, upper] = BOSS[S.stage - 1];
  pen.save();
  pen.scale(scale, scale);
  fillOval(pen, lower, 0, 4, 34, 13);
  fillOval(pen, upper, 0, 0, 30, 11);
  fill(pen, DOME, "M-12-6a12 9 0 0 1 24 0z");
  for (let n = -2; n <= 2; n++) {
    // Neighbouring lamps differ by 1, so every other one is lit, and they swap four times a
    // second.
    fillOval(pen, Math.floor(4 * S.t + n) & 1 ? "#FFE08A" : "#2A0F5C", 11 * n, 4, 2.4);
  }
  pen.restore();
  pen.fillStyle = "rgba(255,255,255,.25)";
  // Drawn after the restore, so the health bar gets wider with the ship but stays 4 units high.
  pen.fillRect(-28 * scale, -14 * scale - 12, 56 * scale, 4);
  pen.fillStyle = DOME;
  pen.fillRect(-28 * scale, -14 * scale - 12, (56 * scale * raider.hp) / raider.hpMax, 4);
}

export function drawRaider(pen: Pen, S: Raid, raider: Raider): void {
  const phase = 7 * S.t + raider.id; // neighbours move out of step
  pen.save();
  pen.translate(raider.x, raider.y);
  // The lower end swings towards the flight direction: `vx` 90 turns it by -0.3, and from 150 on
  // the tilt stays at 0.5.
  if (raider.st === "dive") pen.rotate(clamp(-raider.vx / 300, -0.5, 0.5));
  if (raider.k === "s") drawScout(pen, phase);
  else if (raider.k === "w") drawWinged(pen, phase);
  else if (raider.k === "b") drawArmoured(pen, raider.hp < KIND.b.hp);
  else drawFlagship(pen, S, raider);
  // Comes last, so that the flash covers the figure.
  if (raider.fl > 0) fillOval(pen, "rgba(255,255,255,.6)", 0, 0, 0.8 * rad(S, raider));
  pen.restore();
}
