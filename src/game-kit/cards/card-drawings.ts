import { Tavrin } from "../../core/tavrin";
import { svgCard } from "./card-art";

/** A tutorial's drawing, 200 by 110, that runs from left to right in every language. */
export const cardDrawing = (...parts: string[]): string =>
  `<svg viewBox="0 0 200 110" width="100%" direction="ltr">${parts.join("")}</svg>`;

/** Bold text centred on x; `text` is markup. */
export const svgText = (x: number, y: number, size: number, ink: string, text: string): string =>
  `<text x="${x}" y="${y}" text-anchor="middle" font-size="${size}" font-weight="800" fill="${ink}">${text}</text>`;

/**
 * A card of the shared deck, 34 by 48, with its rank written as on the table. "QH" is the queen of
 * hearts.
 */
export function svgFace(x: number, y: number, name: string): string {
  const { GLYPH, isRed, rankText } = Tavrin.cards;
  const suit = "CDHS".indexOf(name[1]);
  const index = rankText("A23456789TJQK".indexOf(name[0]));
  const ink = `var(${isRed(suit) ? "--c-bad" : "--c-text"})`;
  return (
    svgCard(x, y, index, isRed(suit)) +
    svgOutline(x, y, "var(--c-text-faint)", 0.6) +
    svgText(x + 19, y + 40, 22, ink, GLYPH[suit])
  );
}

export const svgBack = (x: number, y: number): string =>
  `${svgCard(x, y, "", false, true)}<path d="M${x + 17} ${y + 10}l10 14-10 14-10-14zm0 9 3.5 5-3.5 5-3.5-5z" fill="none" stroke="#FBF5E6" stroke-width="1.2" opacity=".7"/>`;

/** An outline around the card at x, y. */
export const svgOutline = (x: number, y: number, ink: string, width: number): string =>
  `<rect x="${x}" y="${y}" width="34" height="48" rx="5" fill="none" stroke="${ink}" stroke-width="${width}"/>`;

/** A horizontal arrow in the game's colour, with its head at `to`. */
export function svgArrow(from: number, to: number, y: number, width = 4): string {
  const head = 1.8 * width * Math.sign(to - from);
  return `<path d="M${from} ${y}H${to}m${-head} ${-head}L${to} ${y}l${-head} ${head}" fill="none" stroke="var(--game-text)" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

/**
 * Makes a function that draws cards of this width, with rank and suit across the middle. `indexOf`
 * writes the rank; by default as on the table. Ring the cards that the drawing is about.
 */
export const namedCards =
  (width: number, indexOf = Tavrin.cards.rankText) =>
  (x: number, y: number, name: string, isRinged = false): string => {
    const suit = "CDHS".indexOf(name[1]);
    const label = indexOf("A23456789TJQK".indexOf(name[0])) + Tavrin.cards.GLYPH[suit];
    const ink = `var(${Tavrin.cards.isRed(suit) ? "--c-bad" : "--c-text"})`;
    const edge = isRinged ? '"var(--game-text)" stroke-width="3"' : '"var(--c-text-faint)"';
    const part = (share: number) => Math.round(share * width);
    return (
      `<rect x="${x}" y="${y}" width="${width}" height="${part(1.41)}" rx="6" fill="var(--c-surface)" stroke=${edge}/>` +
      svgText(x + width / 2, y + part(0.88), part(name[0] === "T" ? 0.38 : 0.45), ink, label)
    );
  };

/** An arrow in the game's colour along a path, which includes its head. */
export const svgPointer = (path: string): string =>
  `<path d="${path}" fill="none" stroke="var(--game-text)" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A face for a column: its suit stays visible above the next card, too. */
export function svgIndexed(x: number, y: number, name: string): string {
  const suit = "CDHS".indexOf(name[1]);
  const ink = `var(${Tavrin.cards.isRed(suit) ? "--c-bad" : "--c-text"})`;
  return svgFace(x, y, name) + svgText(x + 27, y + 14, 11, ink, Tavrin.cards.GLYPH[suit]);
}
