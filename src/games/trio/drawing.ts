/** Drawn in a box of 40 x 80 units. */
const SHAPES = [
  '<circle cx="20" cy="40" r="15"/>',
  '<path d="M20 22 37 54H3Z"/>',
  '<rect x="5" y="25" width="30" height="30" rx="3"/>',
];

/** One symbol of a card, in the text colour. Its stripes need an `id` that is unique on the page. */
export function symbol(shape: number, fill: number, id: string): string {
  const stripes = `<pattern id="${id}" width="40" height="5" patternUnits="userSpaceOnUse"><rect y="1.4" width="40" height="2.2" fill="currentColor"/></pattern>`;
  const paint = ["none", `url(#${id})`, "currentColor"][fill];
  return `<svg viewBox="0 0 40 80" aria-hidden="true">${fill === 1 ? stripes : ""}<g fill="${paint}" stroke="currentColor" stroke-width="3" stroke-linejoin="round">${SHAPES[shape]}</g></svg>`;
}
