import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { fillOval, fillRounded, type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import { type Board, isOwnPit, STORE } from "./board";
import {
  COLUMN,
  HEIGHT,
  PIT_RADIUS,
  pitPlace,
  pitsX,
  ROW,
  rowTop,
  type StonePlace,
  stoneInPit,
  stoneInStore,
  storePlace,
  WIDTH,
} from "./geometry";

/** The board, and what is marked on it. */
export interface Picture {
  board: Board;
  turn?: number | null; // the player whose row is highlighted
  /** The move that is being animated, and the positions that are ringed for it. */
  move?: { player: number; ringed: number[] };
  legal?: number[]; // pits that a person may sow
  cursor?: number | null; // the pit under the keyboard cursor
  /** The latest seed while it is falling; `part` goes from 0 to 1. */
  falling?: { position: number; part: number };
}

const STONES = ["#B5838D", "#C9A15A", "#7A9E7E", "#6F8FB8", "#C77D5E"];
const GRAIN_LINES = 30;

/** The page's colours, which follow its theme. */
function readColors() {
  const read = colorReader();
  return {
    wood: [read("--mc-wood-hi"), read("--mc-wood"), read("--mc-wood-lo")],
    grain: read("--mc-grain"),
    pit: [read("--mc-pit"), read("--mc-pit-lo")],
    rim: read("--mc-rim"),
    ink: read("--mc-ink"),
    faint: read("--mc-ink-faint"),
    tag: read("--mc-tag"),
    felts: [read("--mc-felt0"), read("--mc-felt1")],
    seats: [read("--mc-p0"), read("--mc-p1")],
    counts: [read("--mc-count0"), read("--mc-count1")],
  };
}

type Colors = ReturnType<typeof readColors>;

/** Draws the bare wood centred on 0, 0, as stamps are. */
export function paintWood(pen: Pen): void {
  const { wood, grain, rim } = readColors();
  const left = -WIDTH / 2;
  const top = -HEIGHT / 2;
  pen.save();
  const light = pen.createLinearGradient(0, top, 0, -top);
  for (const [k, color] of wood.entries()) light.addColorStop(k / 2, color);
  Tavrin.rrect(pen, left, top, WIDTH, HEIGHT, 30);
  pen.fillStyle = light;
  pen.fill();
  pen.clip();
  pen.strokeStyle = grain;
  for (let k = 0; k < GRAIN_LINES; k++) {
    const y = top + ((k + 0.5) * HEIGHT) / GRAIN_LINES + 5 * Math.sin(2.4 * k);
    pen.globalAlpha = 0.07 + 0.09 * Math.abs(Math.sin(1.7 * k));
    pen.lineWidth = 1 + 2.2 * Math.abs(Math.sin(0.9 * k + 1));
    pen.beginPath();
    pen.moveTo(left, y);
    pen.bezierCurveTo(
      left / 3,
      y + 16 * Math.sin(0.5 * k),
      -left / 3,
      y - 14 * Math.sin(0.4 * k + 1),
      -left,
      y + 5 * Math.sin(k),
    );
    pen.stroke();
  }
  pen.restore();
  // the edge is lit at the top and dark at the bottom
  const edge = pen.createLinearGradient(0, top, 0, -top);
  edge.addColorStop(0, rim);
  edge.addColorStop(0.5, "rgba(0,0,0,0)");
  edge.addColorStop(1, "rgba(0,0,0,.3)");
  Tavrin.rrect(pen, left + 1.5, top + 1.5, WIDTH - 3, HEIGHT - 3, 28.5);
  pen.strokeStyle = edge;
  pen.lineWidth = 3;
  pen.stroke();
}

/** Draws the board with its corner at 0, 0. `wood` draws the bare board, centred at a given point. */
export function paintBoard(
  pen: Pen,
  picture: Picture,
  wood: (x: number, y: number) => void = (x, y) => {
    pen.translate(x, y);
    paintWood(pen);
    pen.translate(-x, -y);
  },
): void {
  const colors = readColors();
  const { board, turn } = picture;
  wood(WIDTH / 2, HEIGHT / 2);
  if (turn === 0 || turn === 1) lightRow(pen, turn, colors);
  for (const player of [0, 1]) paintStore(pen, player, picture, colors);
  board.forEach((_, position) => {
    if (!STORE.includes(position)) paintPit(pen, position, picture, colors);
  });
}

function lightRow(pen: Pen, player: number, { seats }: Colors): void {
  pen.globalAlpha = 0.12;
  fillRounded(pen, seats[player], pitsX, rowTop(player), 6 * COLUMN, ROW, 25);
  pen.globalAlpha = 0.75;
  pen.strokeStyle = seats[player];
  pen.lineWidth = 2.5;
  pen.stroke();
  pen.globalAlpha = 1;
}

function paintStore(pen: Pen, player: number, picture: Picture, colors: Colors): void {
  const { x, y, width, height } = storePlace(player);
  const seeds = picture.board[STORE[player]];
  const round = width / 2;
  const shape = (grown: number, down = 0) =>
    Tavrin.rrect(
      pen,
      x - grown,
      y - grown + down,
      width + 2 * grown,
      height + 2 * grown,
      round + grown,
    );

  shape(1, 2.5);
  pen.fillStyle = colors.rim;
  pen.fill();
  shape(0);
  const depth = pen.createLinearGradient(0, y, 0, y + height);
  depth.addColorStop(0, colors.pit[1]);
  depth.addColorStop(0.16, colors.pit[0]);
  depth.addColorStop(1, colors.pit[0]);
  pen.fillStyle = depth;
  pen.fill();
  pen.globalAlpha = 0.72;
  pen.fillStyle = colors.felts[player];
  pen.fill();
  pen.globalAlpha = 1;
  if (picture.move?.ringed.includes(STORE[player])) {
    pen.strokeStyle = colors.seats[player];
    pen.lineWidth = 5;
    pen.stroke();
  }
  paintStones(pen, STORE[player], picture, (k) => stoneInStore(player, k));

  const middle = { x: x + width / 2, y: y + height / 2 };
  pen.globalAlpha = 0.9;
  fillOval(pen, colors.tag, middle.x, middle.y, 27);
  pen.globalAlpha = 1;
  write(pen, seeds, middle, pageFont(30, 800), colors.counts[player]);
}

function paintPit(pen: Pen, pit: number, picture: Picture, colors: Colors): void {
  const { x, y, countY } = pitPlace(pit);
  const seeds = picture.board[pit];
  fillOval(pen, colors.rim, x, y + 2.5, PIT_RADIUS);
  // the upper wall is in shadow
  const depth = pen.createRadialGradient(x, y + 12, 16, x, y + 6, PIT_RADIUS + 6);
  depth.addColorStop(0, colors.pit[0]);
  depth.addColorStop(1, colors.pit[1]);
  pen.fillStyle = depth;
  pen.beginPath();
  pen.arc(x, y, PIT_RADIUS, 0, 2 * Math.PI);
  pen.fill();
  paintStones(pen, pit, picture, (k) => stoneInPit(pit, k));
  paintRing(pen, pit, picture, colors);
  write(pen, seeds, { x, y: countY }, pageFont(24, 700), seeds > 0 ? colors.ink : colors.faint);
}

function paintRing(pen: Pen, pit: number, picture: Picture, { seats }: Colors): void {
  const { move, cursor, legal } = picture;
  const { x, y } = pitPlace(pit);
  const ring = (player: number, width: number, opacity: number) => {
    pen.globalAlpha = opacity;
    strokeRing(pen, seats[player], width, x, y, PIT_RADIUS - width / 2);
    pen.globalAlpha = 1;
  };
  const owner = isOwnPit(0, pit) ? 0 : 1;
  if (move?.ringed.includes(pit)) ring(move.player, 6, 1);
  else if (pit === cursor) ring(owner, 6, 0.7);
  else if (legal?.includes(pit)) ring(owner, 4, 0.5);
}

/** Draws the stones of a position, as far as there is room for them. */
function paintStones(
  pen: Pen,
  position: number,
  { board, falling }: Picture,
  placeOf: (k: number) => StonePlace | null,
): void {
  for (let k = 0; k < board[position]; k++) {
    const place = placeOf(k);
    if (!place) return;
    const isLatest = falling?.position === position && k === board[position] - 1;
    paintStone(pen, place, isLatest ? falling.part : 1);
  }
}

/** Draws a stone. Until it has `fallen` all the way, to 1, it is larger because it is nearer. */
function paintStone(pen: Pen, { x, y, radius, color }: StonePlace, fallen: number): void {
  const above = 1 - fallen;
  const r = radius * (1 + 0.7 * above);
  const top = y - 16 * above;
  fillOval(pen, "rgba(0,0,0,.32)", x + 0.12 * r, y + 0.24 * r, r);
  fillOval(pen, STONES[color], x, top, r);
  fillOval(pen, "rgba(255,255,255,.38)", x - 0.3 * r, top - 0.32 * r, 0.38 * r);
}

/** Writes a number with its visible centre at a point, since Persian digits sit higher than others. */
function write(pen: Pen, count: number, { x, y }: Point, font: string, color: string): void {
  const text = Tavrin.num(count);
  pen.font = font;
  pen.fillStyle = color;
  pen.textAlign = "center";
  pen.textBaseline = "middle";
  // web views before 2019 don't measure glyphs: there, the middle of the line has to do
  const { actualBoundingBoxAscent: above = 0, actualBoundingBoxDescent: below = 0 } =
    pen.measureText(text);
  pen.fillText(text, x, y + (above - below) / 2);
}
