/*
 * Supplies the help and the tutorial of the jigsaw as data and SVG text for the shared page code.
 * The tutorial's pieces get their outlines from the engine, so they have the same knobs and holes
 * as those in play. Colours are CSS variables, which lets the drawings follow the page's theme.
 */
import type { Help, KeyRow } from "../../game-kit/page/help";
import type { TextOf } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import type { JigsawEngine } from "./engine";
import { pathText } from "./pieces";
import type { texts } from "./texts";

/**
 * A daily has no row for R. `satisfies` keeps that row a pair, where a plain array could widen to
 * a list of strings.
 */
export const help = (t: TextOf<typeof texts>, isDaily: boolean): Help => ({
  rules: t("rules"),
  keys: [
    ["← →", t("keysPick")],
    ["Enter / Space", t("keysLift")],
    ["← ↑ → ↓", t("keysAim")],
    ["Esc", t("keysCancel")],
    ["P", t("preview")],
    ...(isDaily ? [] : [["R", t("newPicture")] satisfies KeyRow]),
  ],
});

const drawing = (...parts: string[]) =>
  `<svg viewBox="0 0 200 110" direction="ltr">${parts.join("")}</svg>`;

const BOX = 'stroke="var(--c-line)" stroke-width="1.5"';
/**
 * Has no stroke width, so each path that uses it adds its own.
 */
const LINE = 'fill="none" stroke="var(--game)" stroke-linecap="round" stroke-linejoin="round"';

/** A frame with a gap in its top row, and an arrow to it from the tray, which is below or beside. */
function dragging(engine: JigsawEngine, isSide: boolean): string {
  // x, y is the corner of the body; knobs reach out beyond it. The top is flat because these
  // pieces belong in the top row.
  function piece(
    x: number,
    y: number,
    size: number,
    [right, bottom, left]: number[],
    look: string,
  ) {
    const path = pathText(engine.outline({ top: 0, right, bottom, left }, size, size));
    return `<path transform="translate(${x} ${y})" d="${path}" ${look}/>`;
  }
  const placed = 'fill="var(--game-soft)" stroke="var(--c-text-faint)" stroke-width="1.2"';
  const loose = (x: number, y: number, left: number) =>
    piece(x, y, 16, [1, -1, left], 'fill="var(--game)"');
  const tray = (place: string) => `<rect ${place} rx="8" fill="var(--c-surface)" ${BOX}/>`;
  const arrow = (path: string) => `<path d="${path}" ${LINE} stroke-width="3"/>`;
  // The loose piece must match the gap. Beside the frame, the gap is the left corner, so its left
  // edge is flat (0); below, the gap is in the middle, and a hole (-1) takes the left neighbour's
  // knob.
  const way = isSide
    ? [
        piece(88, 8, 24, [1, -1, -1], placed),
        tray('x="12" y="4" width="32" height="102"'),
        loose(18, 12, 0),
        arrow("M42 20H76m-7 -7l7 7l-7 7"),
      ]
    : [
        piece(64, 8, 24, [1, -1, 0], placed),
        tray('x="40" y="80" width="120" height="26"'),
        loose(92, 85, -1),
        arrow("M100 75V38m-7 7l7-7l7 7"),
      ];
  // With the tray beside it, the drawing spans 12 to 138, so a shift of 25 centres it on 100.
  return drawing(
    `<g transform="translate(${isSide ? 25 : 0})">`,
    `<rect x="62" y="6" width="76" height="60" rx="5" fill="var(--c-surface-2)" ${BOX}/>`,
    piece(112, 8, 24, [0, 1, -1], placed),
    ...way,
    "</g>",
  );
}

const eye = () =>
  drawing(
    `<path d="M52 55Q100 5 148 55Q100 105 52 55Z" ${LINE} stroke-width="5"/>`,
    '<circle cx="100" cy="55" r="11" fill="var(--game)"/>',
  );

/** `isSide` returns whether the loose pieces are beside the frame now. */
export const tutorial = (t: TextOf<typeof texts>, engine: JigsawEngine, isSide: () => boolean) =>
  tutorialPages(t, [1, 2], () => [dragging(engine, isSide()), eye()]);
