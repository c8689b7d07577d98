/*
 * Paints one frame of the board from a view and keeps nothing between frames. The layers go from
 * the field through stacks, marks and sliding checkers to the dice and trays, and later ones cover
 * earlier ones. The position already includes the step being animated, so a checker that is still
 * on its way is left out of its stack and drawn by drawSlides instead. The helpers for opacity and
 * dashes reset the pen after use, so that later drawing isn't affected.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { fillOval, fillRounded, type Pen, strokeRing, through } from "../../game-kit/boards/shapes";
import { diceLeft } from "./dice";
import { type Motion, STILL } from "./effects";
import { centerOf, type Geometry, inFrom, maxDrawn, rowTop, topSpot } from "./geometry";
import { drawChecker, drawCount, drawDie, PC } from "./pieces";
import { absPoint, CHECKERS, own, type Player, type Position } from "./position";
import type { Target } from "./targets";
import { without } from "./turns";

export type BoardColors = Record<
  "surface2" | "surface3" | "text" | "dim" | "game" | "gold" | "good",
  string
>;

/** What the board shows. Optional parts that are missing aren't drawn. */
export interface BoardView extends Position {
  turn: Player;
  /**
   * The dice as thrown, and those not yet played.
   */
  roll?: { dice: number[]; left: number[] };
  sel?: Target | null;
  dests?: Target[];
  focus?: Target; // the keyboard focus
  lastTo?: Target | null;
  fx?: Motion | null;
  upright?: number; // the angle that keeps counts and dice upright on a rotated board
}

interface Scene {
  pen: Pen;
  g: Geometry;
  colors: BoardColors;
  view: BoardView;
}

const DASHES = [4, 3];
const PLAYERS: Player[] = [1, 2];

export function drawBoard(pen: Pen, g: Geometry, colors: BoardColors, view: BoardView): void {
  const scene = { pen, g, colors, view };
  drawField(scene);
  view.pts.forEach((checkers, i) => {
    // The sign tells the owner: -3 at index 5 means three checkers of player 2 on point 6.
    if (checkers !== 0) drawStack(scene, i + 1, checkers > 0 ? 1 : 2, Math.abs(checkers));
  });
  for (const player of PLAYERS) drawStack(scene, "bar", player, view.bar[player]);
  drawMarks(scene);
  drawSlides(scene);
  drawDice(scene);
  for (const player of PLAYERS) drawTray(scene, player);
}

function stroke(pen: Pen, color: string, width: number): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.stroke();
}

function wash(pen: Pen, color: string, opacity: number): void {
  pen.globalAlpha = opacity;
  pen.fillStyle = color;
  pen.fill();
  pen.globalAlpha = 1;
}

/** Highlights the current path as a destination of the selected checker. */
function offer({ pen, colors }: Scene): void {
  // The path must still be current here, so callers offer it right after filling it and before
  // starting another.
  wash(pen, colors.good, 0.35);
  stroke(pen, colors.good, 3);
}

function dashed(pen: Pen, draw: () => void): void {
  pen.setLineDash(DASHES);
  draw();
  pen.setLineDash([]);
}

function drawField(scene: Scene): void {
  const { pen, g, colors, view } = scene;
  const { x0, y0, bw, boardH, rh } = g;
  pen.save();
  fillRounded(pen, colors.surface2, x0, y0, bw, boardH, 0.3 * rh);
  // The clip uses the path that fillRounded has just filled and trims the strips and points at the
  // round corners. It has to be lifted before the border is drawn, or the outer half of that line
  // would be cut off.
  pen.clip();
  pen.fillStyle = colors.surface3;
  pen.fillRect(x0 + g.colW, y0, g.mid, boardH);
  pen.fillRect(x0, g.barY, bw, g.barH);
  for (let point = 1; point <= 24; point++) {
    const top = rowTop(g, point);
    const base = inFrom(g, point <= 12, 0);
    const tip = inFrom(g, point <= 12, 0.95 * g.colW);
    pen.beginPath();
    through(pen, base, top + 1, tip, top + rh / 2, base, top + rh - 1);
    pen.closePath();
    wash(pen, colors.game, point % 2 ? 0.85 : 0.4);
    if (view.dests?.includes(point)) offer(scene);
  }
  pen.restore();
  Tavrin.rrect(pen, x0, y0, bw, boardH, 0.3 * rh);
  stroke(pen, colors.game, 3);
}

const isArriving = ({ fx }: BoardView, player: Player, key: Target) =>
  fx?.slides.some(({ p, to }) => p === player && to.key === key) === true;

function drawStack({ pen, g, view }: Scene, key: Target, player: Player, checkers: number): void {
  const radius = key === "bar" ? 0.9 * g.cr : g.cr;
  const most = maxDrawn(key);
  // With three checkers and one arriving, two are drawn and the slide ends on the third place.
  // With seven, min(5, 6) still draws a full stack of five, and the count of 7 goes on the last.
  const drawn = Math.min(most, isArriving(view, player, key) ? checkers - 1 : checkers);
  for (let k = 0; k < drawn; k++) drawChecker(pen, centerOf(g, player, { key, k }), radius, player);
  if (checkers <= most) return;
  const look = { radius, ink: PC[player].ink, angle: view.upright ?? 0 };
  drawCount(pen, centerOf(g, player, topSpot(key, checkers)), checkers, look);
}

/** Draws rings on the last landing, the selection and the focus, and dots on the destinations. */
function drawMarks({ pen, g, colors, view }: Scene): void {
  const { turn, sel, focus, lastTo, dests = [] } = view;
  const { cr } = g;

  /** Returns the centre of the mover's top checker there, or with `more` 1 of the next to land. */
  function topOf(key: number | "bar", more = 0): Point {
    // The own function counts points from the player's side, so the board's number is converted
    // first.
    const checkers = key === "bar" ? view.bar[turn] : own(view, turn, absPoint(turn, key));
    return centerOf(g, turn, topSpot(key, checkers + more));
  }

  const ring = ({ x, y }: Point, color: string, width: number, radius: number) =>
    strokeRing(pen, color, width, x, y, radius);

  // The landing is cleared when a turn ends, so it belongs to the player to move. Its ring waits
  // until the slide is over.
  if (typeof lastTo === "number" && !isArriving(view, turn, lastTo)) {
    dashed(pen, () => ring(topOf(lastTo), colors.gold, 2, cr + 1));
  }
  if (sel && sel !== "off") ring(topOf(sel), colors.gold, 4, cr + (sel === "bar" ? 1 : 2));
  pen.globalAlpha = 0.85;
  for (const dest of dests) {
    // A tray is highlighted in drawTray instead, since it has no stack to put a dot on.
    if (dest === "off") continue;
    const { x, y } = topOf(dest, 1);
    fillOval(pen, colors.good, x, y, 0.38 * cr);
  }
  pen.globalAlpha = 1;
  if (!focus || focus === "off") return;
  // A focused destination gets the ring where the checker would land, a focused source on its top
  // checker.
  const place = topOf(focus, dests.includes(focus) ? 1 : 0);
  dashed(pen, () => ring(place, colors.text, 2, cr + (focus === "bar" ? 4 : 5)));
}

function drawSlides({ pen, g, view }: Scene): void {
  for (const { p, from, to, progress } of (view.fx ?? STILL).slides) {
    const start = centerOf(g, p, from);
    const end = centerOf(g, p, to);
    // The checker slows down towards its goal: at progress 0.5 it has covered 1 - 0.125 = 0.875 of
    // the way.
    const way = 1 - (1 - progress) ** 3;
    const place = { x: start.x + (end.x - start.x) * way, y: start.y + (end.y - start.y) * way };
    // It grows by up to 12% halfway and has its normal size at both ends.
    drawChecker(pen, place, g.cr * (1 + 0.12 * Math.sin(Math.PI * progress)), p);
  }
}

function drawDice({ pen, g, view }: Scene): void {
  if (!view.roll) return;
  // A double shows four dice, which are drawn smaller to fit.
  const dice = diceLeft(view.roll.dice);
  const { roll } = view.fx ?? STILL;
  const side = Math.min(g.barH * (dice.length === 2 ? 0.74 : 0.62), 0.9 * g.rh);
  // The sine lifts the dice in the middle of a roll and is 0 at its start and end.
  const y = g.barY + g.barH / 2 - Math.sin(Math.PI * roll) * 0.35 * side;
  // The dice start 1.25 turns away from their final angle and unwind ever more slowly.
  const spin = (1 - roll) ** 2 * 2.5 * Math.PI;
  let { left } = view.roll;
  dice.forEach((die, i) => {
    // Each die found is taken out of the local list, so equal dice are matched one by one. After
    // 3-3 with two left, the first two are shown as unplayed and the other two as spent.
    const isLeft = left.includes(die);
    if (isLeft) left = without(left, die);
    const x = g.x0 + g.bw / 2 + (i - (dice.length - 1) / 2) * 1.22 * side;
    // The faces change until 70% of the roll, then show the real value. At 0.5, the first die with
    // a 4 shows 1 + (8 + 0 + 4) % 6 = 1. Dice are drawn as spent only once the roll is over.
    drawDie(pen, { x, y }, view.turn, {
      side,
      face: roll < 0.7 ? 1 + ((Math.floor(16 * roll) + 2 * i + die) % 6) : die,
      angle: (view.upright ?? 0) + (i % 2 ? -spin : spin),
      isSpent: !isLeft && roll === 1,
    });
  });
}

function drawTray(scene: Scene, player: Player): void {
  const { pen, g, colors, view } = scene;
  const { colW, trayY, trayH, rh } = g;
  const isRight = player === 1;
  fillRounded(
    pen,
    colors.surface3,
    inFrom(g, isRight, isRight ? colW : 0),
    trayY,
    colW,
    trayH,
    rh / 4,
  );
  if (player === view.turn) {
    if (view.dests?.includes("off")) offer(scene);
    if (view.focus === "off") dashed(pen, () => stroke(pen, colors.text, 2));
  }
  // The 15 slabs share what remains of the width after 8 at each side and one row height for the
  // count.
  const pitch = (colW - 16 - rh) / CHECKERS;
  const slab = Math.max(2, pitch - 2);
  for (let k = 0; k < view.off[player]; k++) {
    // Both trays fill from the outer edge inwards. A slab is drawn from its left side, which on
    // the right is the far one, hence k + 1 there.
    const x = inFrom(g, isRight, 8 + (isRight ? k + 1 : k) * pitch) + 1;
    fillRounded(pen, PC[player].fill, x, trayY + 0.18 * trayH, slab, 0.64 * trayH, 2);
    stroke(pen, PC[player].edge, 1);
  }
  const place = { x: inFrom(g, isRight, colW - rh / 2), y: trayY + trayH / 2 };
  const look = { radius: 0.8 * g.cr, ink: colors.dim, angle: view.upright ?? 0 };
  drawCount(pen, place, view.off[player], look);
}
