/*
 * Builds the three tutorial pictures as SVG strings, from small helpers for boards, cells and
 * slots that are placed by their centre. The pieces come from the same outlines as in the game,
 * and the style sheet's properties supply nearly all colours. Positions are fixed numbers in an
 * area of 200 by 110, so arrows and marks must be moved by hand when a piece moves.
 */
import { DARK, HOLLOW, ROUND, TALL } from "./board";
import { pieceSvg } from "./piece";

/**
 * Attributes that are inserted into a tag as they are.
 */
const RING = 'stroke="var(--ff-ring)" stroke-width="2.5"';
const ARROW = `fill="none" ${RING} stroke-linecap="round" stroke-linejoin="round"`;

const drawing = (...parts: string[]) => `<svg viewBox="0 0 200 110">${parts.join("")}</svg>`;

/** A piece centred on a point. */
const pieceAt = (piece: number, x: number, y: number, size: number) =>
  pieceSvg(piece, `x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}"`);

const board = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="10" fill="var(--ff-board)"/>`;

/** A cell centred on a point, with its piece; -1 for none. */
const cell = (x: number, y: number, piece: number, look = "") =>
  `<circle cx="${x}" cy="${y}" r="20.5" fill="var(--ff-cell)" ${look}/>${piece < 0 ? "" : pieceAt(piece, x, y, 29)}`;

/** A slot of the tray, or the hand, centred on a point. */
const slot = (x: number, y: number, size: number, piece: number, look = "") =>
  `<rect x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" rx="8" fill="var(--ff-cell)" ${look}/>` +
  pieceAt(piece, x, y, 0.82 * size);

function tallRow(): string {
  // Tall is the only trait that all four share; each of the others is present in two and absent in
  // two.
  const pieces = [TALL, TALL | DARK | ROUND, TALL | DARK | HOLLOW, TALL | ROUND | HOLLOW];
  return drawing(
    board(3, 14, 194, 54),
    ...pieces.map((piece, k) => {
      // The centres are 29.5, 76.5, 123.5 and 170.5, symmetric about the middle of the picture at
      // 100.
      const x = 29.5 + 47 * k;
      return `${cell(x, 41, piece, RING)}<path d="M${x} 97V78m-6 6 6-6 6 6" ${ARROW}/>`;
    }),
  );
}

/**
 * A corner of the board with one free cell. The dashed arrow runs from the piece in the hand on
 * the left to that cell, which has the ring.
 */
const handedPiece = () =>
  drawing(
    board(92, 4, 102, 102),
    cell(119, 31, TALL | DARK | ROUND | HOLLOW),
    cell(167, 31, DARK | HOLLOW),
    cell(119, 79, ROUND),
    cell(167, 79, -1, RING),
    slot(36, 46, 52, TALL | DARK, `${RING} stroke-dasharray="5 4"`),
    `<path d="M40 78C58 114 132 116 163 84" ${ARROW} stroke-dasharray="5 5"/><path d="m154 85 10-2-1 10" ${ARROW}/>`,
  );

function tray(): string {
  const pieces = [
    0,
    DARK | ROUND,
    TALL | HOLLOW,
    ROUND | HOLLOW,
    TALL | ROUND,
    DARK | ROUND | HOLLOW,
  ];
  // Marks the selected slot more strongly than the usual ring does.
  const heavy = 'stroke="var(--ff-ring)" stroke-width="3.5"';
  // The slots are centred at 17.5, 50.5, 83.5 and so on. The arrow starts below the second one,
  // and the cross is centred at 149.5 on the fifth, so both depend on the order of `pieces`.
  return drawing(
    ...pieces.map((piece, k) => slot(17.5 + 33 * k, 36, 30, piece, k === 1 ? heavy : "")),
    '<path d="m137.5 24 24 24m0-24-24 24" stroke="#C0262D" stroke-width="3.5" stroke-linecap="round"/>',
    `<path d="M50.5 58Q54 88 104 88m-7-7 7 7-7 7" ${ARROW}/>`,
  );
}

/**
 * The order has to match the page numbers 1, 2 and 3 that the page passes along with it.
 */
export const drawings = (): string[] => [tallRow(), handedPiece(), tray()];
