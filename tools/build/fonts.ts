import { createHash } from "node:crypto";
import { mkdir, readFile, rename, writeFile } from "node:fs/promises";
import { join } from "node:path";
import subsetFont from "subset-font";
import { joinFonts } from "./join-fonts";
import { ROOT } from "./paths";
import type { Build, Files } from "./site";

const PACKAGES = join(ROOT, "node_modules");
const CACHE = join(PACKAGES, ".cache/fonts");

interface Face {
  /** Its name among the site's fonts. */
  name: string;
  /** The slices that hold its characters, and its licence. */
  files: string[];
  licence: string;
  /** First and last character of each range; these and the weights are all that is kept. */
  ranges: [number, number][];
  weights: { min: number; max: number };
}

const NUNITO = "@fontsource-variable/nunito";
const NOTO = "@fontsource-variable/noto-sans-devanagari";

/** The faces, cut from larger fonts. Where the style sheet names ranges, they are the same. */
const CUT: Face[] = [
  {
    name: "vazirmatn-variable",
    files: ["vazirmatn/fonts/webfonts/Vazirmatn[wght].woff2"],
    licence: "vazirmatn/OFL.txt",
    // All but the Latin letters and digits, which Nunito draws. With its own spaces and signs a
    // Persian page needs no second font.
    ranges: [
      [0x20, 0x2f],
      [0x3a, 0x40],
      [0x5b, 0x60],
      [0x7b, 0xbf],
      [0xd7, 0xd7],
      [0xf7, 0xf7],
      [0x250, 0x1dff],
      [0x2000, 0x25ff],
      [0xfb50, 0xfeff],
    ],
    weights: { min: 400, max: 900 },
  },
  {
    name: "nunito-latin",
    files: ["latin", "latin-ext", "vietnamese"].map(
      (slice) => `${NUNITO}/files/nunito-${slice}-wght-normal.woff2`,
    ),
    licence: `${NUNITO}/LICENSE`,
    ranges: [
      [0x20, 0x7e],
      [0xa0, 0x24f],
      [0x1e00, 0x1eff],
      [0x2010, 0x205e],
      [0x20ac, 0x20ac],
      [0x2122, 0x2122],
      [0x2212, 0x2212],
    ],
    weights: { min: 400, max: 900 },
  },
  {
    name: "noto-devanagari",
    files: [`${NOTO}/files/noto-sans-devanagari-devanagari-wght-normal.woff2`],
    licence: `${NOTO}/LICENSE`,
    ranges: [
      [0x900, 0x97f],
      [0x25cc, 0x25cc],
    ],
    weights: { min: 400, max: 800 },
  },
];

/** The three fonts and their licences. */
export async function fonts({ once }: Build): Promise<Files> {
  return (await once("fonts", makeFonts)).files;
}

async function makeFonts(): Promise<{ files: Files; inputs: string[] }> {
  const files: Files = new Map();
  for (const face of CUT) {
    files.set(`fonts/${face.name}.woff2`, await cached(face));
    const licence = `fonts/${face.name.replace("-variable", "")}-OFL.txt`;
    files.set(licence, await readFile(join(PACKAGES, face.licence)));
  }
  return { files, inputs: [] };
}

/** Cutting takes a second, so each result is kept under what it was made from. */
async function cached(face: Face): Promise<Buffer> {
  const slices = await Promise.all(face.files.map((file) => readFile(join(PACKAGES, file))));
  const key = createHash("sha1").update(JSON.stringify(face));
  for (const slice of slices) key.update(slice);
  const file = join(CACHE, `${face.name}-${key.digest("hex").slice(0, 12)}.woff2`);
  try {
    return await readFile(file);
  } catch {
    const made = await cutFace(face, slices);
    await mkdir(CACHE, { recursive: true });
    await writeFile(`${file}.${process.pid}`, made);
    await rename(`${file}.${process.pid}`, file); // another build may read it right now
    return made;
  }
}

async function cutFace({ ranges, weights }: Face, slices: Buffer[]): Promise<Buffer> {
  const characters = ranges
    .flatMap(([from, to]) =>
      Array.from({ length: to - from + 1 }, (_, i) => String.fromCodePoint(from + i)),
    )
    .join("");
  const plain = await Promise.all(
    slices.map((slice) => subsetFont(slice, characters, { targetFormat: "sfnt" })),
  );
  return subsetFont(plain.length > 1 ? joinFonts(plain) : plain[0], characters, {
    targetFormat: "woff2",
    variationAxes: { wght: weights },
  });
}
