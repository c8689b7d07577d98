/**
 * Builds three small SVG pictures of a mancala board as strings, for sowing, capturing and the end
 * of a match. Small helpers return the markup of one shape each, and drawing lays the given parts
 * over a shared board with 4 pits in a row instead of the game's 6. Later parts cover earlier
 * ones.
 */
const OWN = "#D7A0AB";
const RIVAL = "#8FB4E0";
const ROWS = [32, 64]; // the centres of the upper and the lower row
const RADIUS = 13;

/**
 * Gives x = 55, 85, 115 and 145 for k from 0 to 3, which keeps the pits between the stores at 13
 * to 35 and 165 to 187.
 */
const column = (k: number) => 55 + 30 * k;

/** A pit with a bright lower rim. */
const pit = (k: number, y: number) =>
  `<circle cx="${column(k)}" cy="${y + 1.2}" r="${RADIUS}" fill="var(--mc-rim)"/>` +
  `<circle cx="${column(k)}" cy="${y}" r="${RADIUS}" fill="var(--mc-pit)"/>`;

const store = (x: number, player: number) =>
  `<rect x="${x}" y="15.2" width="22" height="68" rx="11" fill="var(--mc-rim)"/>` +
  `<rect x="${x}" y="14" width="22" height="68" rx="11" fill="var(--mc-felt${player})"/>`;

const seed = (x: number, y: number, color = OWN) =>
  `<circle cx="${x}" cy="${y}" r="5.5" fill="${color}"/>` +
  `<circle cx="${x - 1.7}" cy="${y - 1.8}" r="2" fill="#fff" fill-opacity=".45"/>`;

const ring = (k: number, y: number) =>
  `<circle cx="${column(k)}" cy="${y}" r="${RADIUS - 1.2}" fill="none" stroke="var(--mc-p0)" stroke-width="2.6"/>`;

/** A board with four pits in each row, and the given parts on top. */
const drawing = (...parts: string[]) =>
  `<svg viewBox="0 0 200 110" direction="ltr">` +
  `<rect x="6" y="8" width="188" height="84" rx="16" fill="var(--mc-pit)"/>` +
  `<rect x="6" y="6" width="188" height="84" rx="16" fill="var(--mc-wood)"/>` +
  `${store(13, 1)}${store(165, 0)}${[0, 1, 2, 3].flatMap((k) => ROWS.map((y) => pit(k, y))).join("")}` +
  `${parts.join("")}</svg>`;

/**
 * Leads from under column 0, the pit that was emptied, to the store on the right; the second path
 * is the arrowhead.
 */
const way =
  `<g fill="none" stroke="var(--game-text)" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round">` +
  `<path d="M55 96C75 109 150 109 174 97" stroke-dasharray="5 5"/><path d="M165 95.5l9.5 1l-3.5 9"/></g>`;

/**
 * The capture has 1 own seed facing 2 of the rival's. The end has 4 seeds against 2, stacked
 * upwards from y = 71 in steps of 13: 71, 58, 45, 32.
 */
export const drawings = (): string[] => [
  drawing(...[1, 2, 3].map((k) => seed(column(k), ROWS[1])), seed(176, 48), way),
  drawing(
    ...ROWS.map((y) => ring(2, y)),
    seed(column(2), ROWS[1]),
    seed(column(2) - 5, ROWS[0] + 2, RIVAL),
    seed(column(2) + 5, ROWS[0] - 2, RIVAL),
  ),
  drawing(
    ...[0, 1, 2, 3].map((k) => seed(176, 71 - 13 * k)),
    ...[0, 1].map((k) => seed(24, 71 - 13 * k, RIVAL)),
  ),
];
