/*
 * Turns rows of letters into small SVG chess diagrams and returns the three pictures anew at each
 * call of drawings(). Every square is a group of its own that holds the background, an optional
 * mark and an optional piece.
 */
import { pieceShape } from "./pieces";

const SQUARE = 22.5;

/** Draws four rows of four squares, in FEN letters. "+" is a marked square, "*" a marked pawn. */
function artBoard(...rows: string[]): string {
  const squares = rows.flatMap((row, r) =>
    Array.from(row, (sign, c) => {
      const color = (c + r) % 2 ? "dark" : "light";
      const mark = "+*".includes(sign) ? '<circle cx="22.5" cy="22.5" r="8" opacity=".3"/>' : "";
      // "*" becomes the letter "p", while "+" and "." leave an empty string, which draws no piece.
      const piece = sign.replace("*", "p").replace(/[+.]/, "");
      return (
        `<g transform="translate(${55 + c * SQUARE} ${10 + r * SQUARE}) scale(.5)">` +
        `<rect width="45" height="45" style="fill:var(--cs-${color})"/>` +
        `${mark}${piece && pieceShape(piece)}</g>`
      );
    }),
  );
  return `<svg viewBox="0 0 200 110">${squares.join("")}</svg>`;
}

export const drawings = () => [
  artBoard("....", "+.*.", "...+", ".N.."),
  artBoard("...p", "P...", "....", ".RK."),
  artBoard("k...", ".Q..", "..K.", "...."),
];
