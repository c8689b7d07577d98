/*
 * Supplies the drawings for the six die faces and the four buildings as strings of SVG markup.
 * They have no svg element of their own, so the user must wrap them and set the scale; the view
 * uses a viewBox of 100 by 100 and the tutorial a scaled group. Within a drawing, later shapes
 * cover earlier ones, so their order matters.
 */
import type { Kind } from "./engine";

// All drawn on a square of 100 units, in colours that work on both light and dark backgrounds.

const ROUND = 'stroke-linecap="round" stroke-linejoin="round"';

/**
 * The trunk comes first so that the lower triangle hides its top. Strokes in the fill's own colour
 * round off the corners.
 */
const TIMBER = `<rect x="44" y="68" width="12" height="19" rx="2" fill="#7A4B2A"/>
<path d="M50 34 79 71H21z" fill="#2F7D3A" stroke="#2F7D3A" stroke-width="4" ${ROUND}/>
<path d="M50 14 71 46H29z" fill="#3C9648" stroke="#3C9648" stroke-width="4" ${ROUND}/>`;

/**
 * The lighter top starts 4 units below the outline's highest corner, which leaves the dark border
 * visible.
 */
const STONE = `<path d="M45 22 77 33 84 73 28 80 16 49z" fill="#9AA0A6" stroke="#6B7177" stroke-width="4" ${ROUND}/>
<path d="M45 26 73 35 53 52 22 49z" fill="#C3C8CD"/>
<path d="m53 52 7 21" stroke="#6B7177" stroke-width="2.5" opacity=".5" ${ROUND}/>`;

/**
 * The outer heads mirror each other: their centres, 29.5 and 70.5, add up to 100, and each turns
 * 12 degrees about its own centre.
 */
const REED = `<path d="M50 86V13M42 86Q33 68 26 28M58 86q9-18 16-58" fill="none" stroke="#B8973C" stroke-width="5" ${ROUND}/>
<g fill="#6E4F22" stroke="#B8973C" stroke-width="3.5"><ellipse cx="50" cy="34" rx="7.5" ry="16"/>
<ellipse cx="29.5" cy="47" rx="7" ry="14" transform="rotate(-12 29.5 47)"/>
<ellipse cx="70.5" cy="47" rx="7" ry="14" transform="rotate(12 70.5 47)"/></g>`;

/**
 * The arc is a half circle of radius 26, from x 76 back to 24, that closes the drop at y 86.
 */
const WATER = `<path d="M50 12C60 29 76 43 76 60a26 26 0 0 1-52 0c0-17 16-31 26-48z" fill="#3A8FD6"/>
<path d="M35 60q1 12 12 15" fill="none" stroke="#BFE0F7" stroke-width="5" ${ROUND}/>`;

/**
 * The stem ends at y 66 and the seed's top is at 60, so the seed, drawn later, hides the stem's
 * foot.
 */
const SEED = `<path d="M50 66V38" stroke="#3C8A3A" stroke-width="6" ${ROUND}/>
<path d="M49 48C29 50 19 40 18 24c19-2 30 7 31 24zM51 41c0-18 12-27 31-25-1 17-12 27-31 25z" fill="#5DAE45"/>
<ellipse cx="50" cy="73" rx="19" ry="13" fill="#D9A621"/>
<path d="M38 72q3-6 9-6" fill="none" stroke="#F6DC8C" stroke-width="3" ${ROUND}/>`;

/**
 * The rays start 27 units from the centre, well outside the radius of 19, so their round caps
 * don't touch the disc.
 */
const SUN = `<circle cx="50" cy="50" r="19" fill="#F2B21A"/>
<path d="M50 14v9m0 54v9M14 50h9m54 0h9M25 25l6 6m38 38 6 6m0-50-6 6M31 69l-6 6" stroke="#F2B21A" stroke-width="7" ${ROUND}/>`;

/** The drawing on a die's face. */
export const symbol = (face: number): string => [TIMBER, STONE, REED, WATER, SEED, SUN][face - 1];

/**
 * Record makes the compiler demand a drawing for each kind. In the path, every rx is half the
 * height, which gives the slabs fully rounded ends.
 */
export const BUILDINGS: Record<Kind, string> = {
  path: `<g fill="#B59A6B" stroke="#8C7449" stroke-width="4"><rect x="6" y="66" width="48" height="25" rx="12.5"/>
<rect x="31" y="37" width="42" height="22" rx="11"/><rect x="57" y="12" width="36" height="18" rx="9"/></g>
<path d="M18 75h14M42 45h12M66 19h9" stroke="#DCC8A0" stroke-width="4" ${ROUND}/>`,
  hut: `<path d="M19 46h62v43H19z" fill="#C9A06A"/><path d="M19 48h62v9H19z" fill="#B08650"/>
<path d="M50 12 91 49H9z" fill="#8B4A2B" stroke="#8B4A2B" stroke-width="5" ${ROUND}/>
<path d="M39 89V72a11 11 0 0 1 22 0v17z" fill="#5E3019"/><circle cx="50" cy="36" r="6" fill="#F6DC8C"/>`,
  well: `<path d="M22 30h8v34h-8zM70 30h8v34h-8zM48.5 30h3v14h-3zM42 43h16l-2 11H44z" fill="#7A4B2A"/>
<path d="M50 9 88 32H12z" fill="#8B4A2B" stroke="#8B4A2B" stroke-width="5" ${ROUND}/>
<path d="M15 66v17c0 13 70 13 70 0V66z" fill="#9AA0A6"/>
<ellipse cx="50" cy="66" rx="32.5" ry="8.5" fill="#3A8FD6" stroke="#C3C8CD" stroke-width="5"/>
<path d="M33 79v9m17-7v9m17-11v9" stroke="#6B7177" stroke-width="2.5" ${ROUND}/>`,
  field: `<rect x="8" y="14" width="84" height="76" rx="12" fill="#B58B4F"/>
<path d="M26 80V48m0 20-7-8m7 8 7-8M50 80V48m0 20-7-8m7 8 7-8M74 80V48m0 20-7-8m7 8 7-8" fill="none" stroke="#6FA33A" stroke-width="6" ${ROUND}/>
<g fill="#D9A621" stroke="#F6DC8C" stroke-width="2.5"><ellipse cx="26" cy="37" rx="7" ry="13"/>
<ellipse cx="50" cy="37" rx="7" ry="13"/><ellipse cx="74" cy="37" rx="7" ry="13"/></g>`,
};
