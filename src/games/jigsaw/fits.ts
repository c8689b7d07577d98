import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";

/** Bold pictures read well in a few large pieces; busy ones only make a puzzle when cut fine. */
export type Fit = "simple" | "detailed" | "both";

/** The pictures, and the cuts that each suits. The dailies hang on this order: never change it. */
export const FITS = {
  girih: "both",
  carpet: "detailed",
  dunes: "simple",
  lake: "both",
  night: "both",
  garden: "both",
  sail: "simple",
  lighthouse: "both",
  harbour: "detailed",
  dhow: "both",
  wave: "both",
  autumn: "both",
  pines: "both",
  birches: "detailed",
  hyrcan: "both",
  mushroom: "simple",
  pomegranate: "detailed",
  watermelon: "simple",
  oranges: "simple",
  grapes: "detailed",
  apples: "detailed",
  peacock: "detailed",
  cranes: "simple",
  parrot: "simple",
  owl: "simple",
  hoopoe: "simple",
  fishes: "detailed",
  reef: "detailed",
  jelly: "simple",
  turtle: "simple",
  whale: "simple",
  tulips: "both",
  sunflowers: "simple",
  roses: "both",
  irises: "both",
  lotus: "both",
  balloons: "simple",
  kites: "simple",
  rainbow: "simple",
  planes: "simple",
  aurora: "both",
  masuleh: "detailed",
  kandovan: "both",
  abyaneh: "detailed",
  windcatchers: "both",
  seaside: "detailed",
  planets: "simple",
  moonrise: "simple",
  rocket: "simple",
  galaxy: "detailed",
  comet: "simple",
  rings: "simple",
  stripes: "simple",
  bulge: "detailed",
  triangles: "detailed",
  sunrays: "simple",
  orosi: "detailed",
  rosewin: "both",
  triptych: "detailed",
  fanlight: "simple",
  lattice: "detailed",
  samovar: "both",
  teapot: "simple",
  pottery: "both",
  lanterns: "both",
  books: "simple",
  terraces: "both",
  wheat: "both",
  teafield: "detailed",
  saffron: "detailed",
  blossom: "both",
  snowman: "simple",
  snowvillage: "detailed",
  cabin: "both",
  skating: "simple",
  snowflakes: "simple",
  hextiles: "detailed",
  mihrab: "detailed",
  strapwork: "detailed",
  haftrang: "both",
  qashqai: "both",
  prayerrug: "both",
  gardenrug: "detailed",
  kilim: "detailed",
  oasis: "both",
  desertnight: "simple",
  caravanserai: "both",
  mesas: "simple",
  damavand: "both",
  autumnlake: "detailed",
  frozenlake: "simple",
  waterfall: "both",
  bridge: "both",
  rooftops: "detailed",
  tower: "both",
  bazaar: "detailed",
  charbagh: "detailed",
  orangegrove: "both",
  arbour: "both",
  columns: "both",
} satisfies Record<string, Fit>;

export type PictureId = keyof typeof FITS;

export const PICS = Object.keys(FITS) as PictureId[];

export const isPicture = (id: unknown): id is PictureId => PICS.includes(id as PictureId);

/** The counts that take simple pictures. */
const SMALL = [12, 24];

export function picsFor(count: number): PictureId[] {
  const fit: Fit = SMALL.includes(count) ? "simple" : "detailed";
  return PICS.filter((id) => FITS[id] === "both" || FITS[id] === fit);
}

/**
 * Draws the next picture among those not yet finished at this count; after the last of them all come
 * round again. It is the one before only where no other is left. Gives the list to keep with it.
 */
export function pick(
  count: number,
  finished: string[] | undefined,
  last: string | null,
  rnd: Random,
) {
  const pool = picsFor(count);
  const done = (finished ?? []).filter(isPicture).filter((id) => pool.includes(id));
  const open = pool.filter((id) => !done.includes(id));
  const left = open.length ? open : pool;
  const candidates = left.length > 1 ? left.filter((id) => id !== last) : left;
  return { id: withDraws(rnd).pick(candidates), finished: open.length ? done : [] };
}
