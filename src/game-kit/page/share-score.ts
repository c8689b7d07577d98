import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../boards/page-colors";

/** Paints a score on the share card; `size` is the font size as a fraction of the height. */
export const paintScore =
  (score: string, size = 0.34): BoardPainter =>
  (pen, width, height, colors) => {
    Tavrin.rrect(pen, 0, 0, width, height, 18);
    pen.fillStyle = colors.surface2;
    pen.fill();
    pen.fillStyle = colorReader()("--game-text") || colors.game;
    pen.font = Tavrin.cardFont(Math.round(size * height));
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.fillText(score, width / 2, height / 2, 0.9 * width);
  };
