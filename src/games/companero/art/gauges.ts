/**
 * Wraps path data in a 24-unit icon that takes its colour from the surrounding text and is hidden
 * from screen readers. An empty `solid` adds nothing to the markup; for `comer` it adds the filled
 * knife blade over the outlines.
 */
const icon = (path: string, solid = "") =>
  `<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round" aria-hidden="true"><path d="${path}"/>${solid && `<path d="${solid}" fill="currentColor"/>`}</svg>`;

/** Icons of the cravings: a plate between fork and knife, a ball, three bubbles. */
export const GAUGE_ICONS = {
  comer: icon(
    "M1.1 3.8v4.4a2.2 2.2 0 0 0 4.4 0V3.8M3.3 3.8v16.4M8.4 12a4 4 0 1 0 8 0 4 4 0 1 0-8 0zM21.9 20.2v-8",
    "M21.9 3.8c-1.5 1.3-2.2 4.6-2.1 8.8h2.1z",
  ),
  jugar: icon(
    "M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0zM12 3c-3.3 4.8-3.3 13.2 0 18M3 12c4.8 3.3 13.2 3.3 18 0",
  ),
  banio: icon(
    "M2.6 14.6a6 6 0 1 0 12 0 6 6 0 1 0-12 0zM5.9 14a2.8 2.8 0 0 1 2.2-2.2M13.8 5.9a3.7 3.7 0 1 0 7.4 0 3.7 3.7 0 1 0-7.4 0zM17.4 16a2.1 2.1 0 1 0 4.2 0 2.1 2.1 0 1 0-4.2 0z",
  ),
};
