/**
 * Draws the tutorial pictures as SVG strings, joining circles and paths in order, so that later
 * shapes lie on top of earlier ones.
 */
const peg = (x: number, y: number, color = "--game"): string =>
  `<circle cx="${x}" cy="${y}" r="15" fill="var(${color})"/>`;

const hole = (x: number, y: number): string =>
  `<circle cx="${x}" cy="${y}" r="7" fill="var(--c-surface-3)"/>`;

const line = (path: string, color: string, dashes = "none"): string =>
  `<path d="${path}" fill="none" stroke="var(${color})" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" stroke-dasharray="${dashes}"/>`;

/**
 * Nine holes in a square. The middle one, at 100, 55, is where the second picture puts its peg,
 * whose radius of 15 covers the hole's 7.
 */
const block = () => [20, 55, 90].flatMap((y) => [65, 100, 135].map((x) => hole(x, y))).join("");

export const tutorial = () =>
  [
    peg(50, 72) +
      peg(100, 72) +
      hole(150, 72) +
      line("M56 51Q100 2 147 58", "--game", "5 7") +
      line("M91 63l18 18m0-18L91 81", "--c-bad"),
    block() + peg(100, 55),
    peg(50, 40) +
      hole(100, 40) +
      peg(150, 40, "--c-surface-3") +
      line("M146 62Q100 108 55 62m0 12V62H67", "--game"),
  ].map((drawing) => `<svg viewBox="0 0 200 110">${drawing}</svg>`);
