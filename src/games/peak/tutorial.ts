/*
 * Draws the three SVG pictures of the tutorial, in the order in which the page matches them to its
 * texts 1 to 3. They are built when `drawings` is called, not on import.
 */
import { Tavrin } from "../../core/tavrin";
import { cardDrawing, svgArrow, svgText } from "../../game-kit/cards/card-drawings";
import { snowCap } from "./card";

const INK = "var(--game-text)";
const FADED = 'opacity=".45"';

/** A small card, 34 by 48; `extra` is attributes for its group. */
const svgCard = (x: number, y: number, face: number, extra = ""): string =>
  `<g ${extra}><rect x="${x}" y="${y}" width="34" height="48" rx="5" fill="var(--c-surface)" stroke="var(--c-text-faint)"/>` +
  svgText(x + 17, y + 22, 16, "var(--c-text)", Tavrin.num(face)) +
  `<path d="M${x + 4} ${y + 44}L${x + 17} ${y + 38 - face}L${x + 30} ${y + 44}z" fill="${INK}"/></g>`;

/**
 * The fallen 4 is turned about its own centre: 36 + 17 = 53 and 34 + 24 = 58.
 */
const knockedDown = () =>
  cardDrawing(
    svgCard(36, 34, 4, `${FADED} transform="rotate(-12 53 58)"`),
    svgArrow(118, 86, 54, 5),
    svgCard(130, 30, 9),
  );

/**
 * The 9 is faded because the pair's 10 beats it, although 9 is the higher face.
 */
const twins = () =>
  cardDrawing(
    svgCard(28, 18, 5),
    svgCard(68, 18, 5),
    svgCard(138, 18, 9, FADED),
    svgText(65, 90, 16, INK, Tavrin.num("5×2 = 10")),
    svgText(155, 90, 16, "var(--c-text-dim)", Tavrin.num(9)),
  );

/**
 * The cap fits the slopes, which spread 62 over a height of 70: 22 down, that is about 19.5 to
 * either side.
 */
const summit = () =>
  cardDrawing(
    `<path d="M14 104 52 66l38 38zm96 0 40-46 36 46z" fill="${INK}" opacity=".45"/>`,
    `<path d="M38 104l62-70 62 70z" fill="${INK}"/>`,
    snowCap([100, 34], 19.5, 22, INK),
    '<path d="m101 7 22 7-22 8z" fill="var(--c-bad)"/>',
    '<path d="M100 35V6" stroke="var(--c-text)" stroke-width="2.4" stroke-linecap="round"/>',
  );

export const drawings = () => [knockedDown(), twins(), summit()];
