/*
 * Paints a solved puzzle for the share card, stroking all bridges as one path and then the
 * islands, whose filled discs hide the line ends.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { squareBoard } from "../../game-kit/page/share-board";
import { boardSide, bridgeSegs, px, RADIUS } from "./drawing";
import type { Bridges, IslandGraph } from "./engine";

/** Returns a painter that draws a solved puzzle on the share card. */
export function cardPaint(graph: IslandGraph, bridges: Bridges): BoardPainter {
  // An edge with a count of 0 adds no lines, and one with 2 adds two.
  const lines = bridges.flatMap((count, edge) => bridgeSegs(graph, edge, count));
  return squareBoard((pen, side, { game }) => {
    // Fits the board into the card's square, so everything below is given in board units.
    const scale = side / boardSide(graph.size);
    pen.scale(scale, scale);

    pen.strokeStyle = game;
    pen.lineWidth = 5;
    pen.lineCap = "round";
    pen.beginPath();
    for (const [x1, y1, x2, y2] of lines) {
      pen.moveTo(x1, y1);
      pen.lineTo(x2, y2);
    }
    pen.stroke();

    pen.font = Tavrin.cardFont(26);
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    for (const { r, c, n } of graph.islands) {
      pen.beginPath();
      pen.arc(px(c), px(r), RADIUS, 0, 2 * Math.PI);
      pen.fillStyle = game;
      pen.fill();
      pen.fillStyle = "#FFFFFF";
      pen.fillText(Tavrin.num(n), px(c), px(r) + 1);
    }
  });
}
