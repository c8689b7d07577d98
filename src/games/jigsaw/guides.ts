import type { Help } from "../../game-kit/page/help";
import type { TextOf } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import type { JigsawEngine } from "./engine";
import { pathText } from "./pieces";
import type { texts } from "./texts";

export const help = (t: TextOf<typeof texts>): Help => ({
  rules: t("rules"),
  keys: [
    ["← →", t("keysPick")],
    ["Enter / Space", t("keysLift")],
    ["← ↑ → ↓", t("keysAim")],
    ["Esc", t("keysCancel")],
    ["P", t("preview")],
    ["R", t("newPicture")],
  ],
});

const drawing = (...parts: string[]) =>
  `<svg viewBox="0 0 200 110" direction="ltr">${parts.join("")}</svg>`;

const BOX = 'stroke="var(--c-line)" stroke-width="1.5"';
const LINE = 'fill="none" stroke="var(--game)" stroke-linecap="round" stroke-linejoin="round"';

/** A frame with a gap in its top row, and the piece for it on its way up from the tray. */
function dragging(engine: JigsawEngine): string {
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
  return drawing(
    `<rect x="62" y="6" width="76" height="60" rx="5" fill="var(--c-surface-2)" ${BOX}/>`,
    piece(64, 8, 24, [1, -1, 0], placed),
    piece(112, 8, 24, [0, 1, -1], placed),
    `<rect x="40" y="80" width="120" height="26" rx="8" fill="var(--c-surface)" ${BOX}/>`,
    piece(92, 85, 16, [1, -1, -1], 'fill="var(--game)"'),
    `<path d="M100 75V38m-7 7l7-7l7 7" ${LINE} stroke-width="3"/>`,
  );
}

const eye = () =>
  drawing(
    `<path d="M52 55Q100 5 148 55Q100 105 52 55Z" ${LINE} stroke-width="5"/>`,
    '<circle cx="100" cy="55" r="11" fill="var(--game)"/>',
  );

export const tutorial = (t: TextOf<typeof texts>, engine: JigsawEngine) =>
  tutorialPages(t, [1, 2], () => [dragging(engine), eye()]);
