/*
 * Draws the dealt tray for sharing. It uses `start` instead of `tiles`, so the picture shows the
 * puzzle and not the player's progress.
 */
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import { fillRounded } from "../../game-kit/boards/shapes";
import { squareBoard } from "../../game-kit/page/share-board";
import type { Tray } from "./engine";

/** Paints the tray on the share card, as it was dealt. */
export const cardPaint = ({ n, start }: Tray) =>
  squareBoard((pen, side) => {
    const read = colorReader();
    const color = (name: string) => read(`--sp-${name}`) || "#999";
    const cell = (0.94 * side) / n;
    const size = 0.94 * cell;
    fillRounded(pen, color("tray"), 0, 0, side, side, 0.06 * side);
    pen.font = Tavrin.cardFont(0.42 * size);
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    start.forEach((tile, place) => {
      if (!tile) return;
      // With a side of 1000 and n = 4, a cell is 235 wide. Place 5 is column 1, row 1, so x and y
      // are both 30 + 1.03 * 235, about 272.
      const [x, y] = [place % n, Math.floor(place / n)].map((i) => 0.03 * side + (i + 0.03) * cell);
      fillRounded(pen, color("tile-edge"), x, y, size, size, 0.12 * size);
      // The face is a little shorter than the edge painted before it, which leaves a strip showing
      // below.
      fillRounded(pen, color("tile"), x, y, size, 0.94 * size, 0.12 * size);
      pen.fillStyle = color("ink");
      pen.fillText(Tavrin.num(tile), x + size / 2, y + 0.47 * size);
    });
  });
