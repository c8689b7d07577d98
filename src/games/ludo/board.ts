import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { fillOval, fillRounded, type Pen, strokeRing, through } from "../../game-kit/boards/shapes";
import {
  type BoardColors,
  fillStar,
  paintToken,
  spreadTokens,
} from "../../game-kit/frames/race/race-art";
import type { LudoState } from "./engine";
import { type Cell, cell, HOME, LAST, SAFE, TRACK } from "./track";

/** The board's side. Everything here is measured in cells. */
export const SIDE = 15;

const MIDDLE = SIDE / 2;
const BASE = [
  [0, 0],
  [9, 0],
  [9, 9],
  [0, 9],
];
const BASE_SPOT = [
  [2, 2],
  [4, 2],
  [2, 4],
  [4, 4],
];
const HOME_AT = [
  [6.65, 7.5],
  [7.5, 6.65],
  [8.35, 7.5],
  [7.5, 8.35],
];
/** The corners of the centre. A colour's triangle is between its own corner and the next. */
const CENTRE = [
  [6, 9],
  [6, 6],
  [9, 6],
  [9, 9],
];

/** A token as it is drawn. */
export interface Spot extends Point {
  seat: number;
  k: number;
  radius: number;
}

/** The tokens that are not drawn where the state has them. */
export interface Motion {
  /** The current seat's moving token, and the position that it has reached. */
  walker?: { k: number; p: number };
  flying?: (Point & { seat: number; k: number })[];
}

const middleOf = ([column, row]: Cell): Point => ({ x: column + 0.5, y: row + 0.5 });

export function tokenAt(s: LudoState, seat: number, k: number, p: number): Point {
  const colour = s.colours[seat];
  const onPath = cell(colour, p);
  if (onPath) return middleOf(onPath);
  if (p < 0) return { x: BASE[colour][0] + BASE_SPOT[k][0], y: BASE[colour][1] + BASE_SPOT[k][1] };
  const [x, y] = HOME_AT[colour];
  const aside = 0.28 * (k - (s.tokens - 1) / 2);
  return colour % 2 === 0 ? { x, y: y + aside } : { x: x + aside, y };
}

/** All tokens. Moving ones come last, so that they are drawn on top. */
export function spotsOf(s: LudoState, { walker, flying = [] }: Motion = {}): Spot[] {
  const tokens: (Spot & { square: number | null; isMoving: boolean })[] = [];
  for (const [seat, own] of s.pos.entries()) {
    for (const [k, rest] of own.entries()) {
      const isWalking = seat === s.turn && k === walker?.k;
      const p = isWalking ? walker.p : rest;
      const flight = flying.find((token) => token.seat === seat && token.k === k);
      const at = cell(s.colours[seat], p);
      const square = at && !flight ? at[1] * SIDE + at[0] : null;
      const radius = flight ? 0.42 : p === HOME ? 0.22 : 0.38;
      const point = flight ?? tokenAt(s, seat, k, p);
      tokens.push({ ...point, seat, k, radius, square, isMoving: isWalking || Boolean(flight) });
    }
  }
  return spreadTokens(tokens, -45)
    .map((token) => (token.isSmall ? { ...token, radius: 0.3 } : token))
    .sort((a, b) => Number(a.isMoving) - Number(b.isMoving));
}

/** The nearest token within a finger's reach of a point. */
export function spotAt(spots: Spot[], { x, y }: Point): Spot | undefined {
  const away = (spot: Spot) => Math.hypot(spot.x - x, spot.y - y);
  return spots
    .filter((spot) => away(spot) <= Math.max(1.6 * spot.radius, 0.6))
    .sort((a, b) => away(a) - away(b))[0];
}

function paintBase(pen: Pen, colour: number, isPlaying: boolean, colors: BoardColors): void {
  const [x, y] = BASE[colour];
  const color = colors.seats[colour];
  fillRounded(pen, Tavrin.alpha(color, isPlaying ? 1 : 0.25), x, y, 6, 6, 0.45);
  fillRounded(pen, colors.cell, x + 1, y + 1, 4, 4, 0.55);
  for (const [across, down] of BASE_SPOT) {
    fillOval(pen, Tavrin.alpha(color, isPlaying ? 0.3 : 0.14), x + across, y + down, 0.55);
  }
}

/** The board without tokens. `playing` are the colours that take part. */
export function paintBoard(pen: Pen, playing: number[], colors: BoardColors): void {
  function paintCell([x, y]: Cell, fill: string): void {
    pen.fillStyle = fill;
    pen.fillRect(x, y, 1, 1);
    pen.strokeRect(x, y, 1, 1);
  }

  fillRounded(pen, colors.background, 0, 0, SIDE, SIDE, 0.45);
  for (let colour = 0; colour < 4; colour++) {
    paintBase(pen, colour, playing.includes(colour), colors);
  }
  pen.strokeStyle = Tavrin.isDark() ? Tavrin.alpha(colors.faint, 0.6) : colors.line;
  pen.lineWidth = 0.055;
  for (const [sq, at] of TRACK.entries()) {
    const start = sq % 13 === 0 && colors.seats[sq / 13];
    paintCell(at, start || colors.cell);
    if (SAFE.includes(sq)) fillStar(pen, start ? "#FFF" : colors.faint, middleOf(at), 0.34, 0.153);
  }
  for (const [colour, color] of colors.seats.entries()) {
    for (let p = LAST + 1; p < HOME; p++) {
      const at = cell(colour, p);
      if (at) paintCell(at, Tavrin.alpha(color, 0.85));
    }
    pen.fillStyle = color;
    pen.beginPath();
    through(pen, ...CENTRE[colour], ...CENTRE[(colour + 1) % 4], MIDDLE, MIDDLE);
    pen.fill();
  }
}

export function paintTokens(pen: Pen, s: LudoState, spots: Spot[], colors: BoardColors): void {
  for (const spot of spots) paintToken(pen, colors.seats[s.colours[spot.seat]], spot, spot.radius);
}

/** The glow under a token that can move. Its pale edge stands out on squares of the token's colour. */
export function paintHalo(pen: Pen, color: string, { x, y, radius }: Spot, now: number): void {
  const reach = radius * (1.35 + 0.15 * (0.5 + 0.5 * Math.sin(now / 160)));
  fillOval(pen, "rgba(255, 255, 255, 0.6)", x, y, reach);
  fillOval(pen, Tavrin.alpha(color, 0.45), x, y, reach);
  strokeRing(pen, color, 0.05, x, y, reach);
}
