import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";

/** Bold pictures suit a few large pieces. Busy ones are only a puzzle with many small pieces. */
export type Fit = "simple" | "detailed" | "both";

/** The pictures, and the kind of cut that suits each. Dailies depend on the order: never change it. */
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

/** The numbers of pieces for which simple pictures are used. */
const SMALL = [12, 24];

export function picsFor(count: number): PictureId[] {
  const fit: Fit = SMALL.includes(count) ? "simple" : "detailed";
  return PICS.filter((id) => FITS[id] === "both" || FITS[id] === fit);
}

/**
 * Draws the next picture from those not yet finished with this count. Once all are finished, it starts
 * over. It repeats the `last` picture only if there is no other. Also returns the new list of finished
 * pictures.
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
