/**
 * Builds the three tutorial drawings as SVG strings, joining the markup of simple shapes and
 * wrapping each scene in the same 200 by 110 view box. Shapes joined later lie on top.
 */
const drawing = (scene: string): string =>
  `<svg viewBox="0 0 200 110" width="100%" aria-hidden="true">${scene}</svg>`;

const paddle = (y: number): string =>
  `<rect x="65" y="${y}" width="70" height="11" rx="5.5" fill="var(--game)"/>`;

const ball = (x: number, y: number): string =>
  `<circle cx="${x}" cy="${y}" r="6" fill="var(--c-text)"/>`;

const line = (path: string, dashes = "none"): string =>
  `<path d="${path}" fill="none" stroke="var(--c-text-dim)" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round" stroke-dasharray="${dashes}"/>`;

/**
 * Bricks are 41 wide and start 45 apart, so four of them span 12 to 188 and leave equal margins.
 */
const brick = (color: string, i: number): string =>
  `<rect x="${12 + 45 * i}" y="26" width="41" height="20" rx="5" fill="var(--${color})"/>`;

export const tutorialDrawings = (): string[] =>
  [
    paddle(48) + ball(100, 40) + line("M42 80h120", "4 7") + line("m42 73-8 7 8 7m116-14 8 7-8 7"),
    paddle(90) +
      line("M100 85V24M73 85 34 48M127 85l39-37", "4 7") +
      ball(100, 15) +
      ball(28, 42) +
      ball(172, 42),
    ["bo-b1", "game", "bo-b3", "bo-steel"].map(brick).join("") +
      [78, 100, 122].map((x) => ball(x, 78)).join(""),
  ].map(drawing);
