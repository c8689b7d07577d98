/**
 * Shows the companion's drawings side by side, composed as on its own page. The address says which:
 *
 *   sheet=animals     all animals, with the home page's mascots. Other sheets: designs, garments,
 *                     faces, foods, and scenes (dressed animals in every care scene)
 *   ids=fox,cat       only these animals     only=feliz,nam   only these columns
 *   width=136         of each, in px         shuffle=1        shuffled by this seed, without names
 */
import { rng } from "../core/random";
import { Tavrin } from "../core/tavrin";
import { CompaneroArte as art } from "../games/companero/arte";
import { CompaneroDisenos } from "../games/companero/disenos";
import { CompaneroEscenas } from "../games/companero/escenas";
import { CompaneroExpresiones } from "../games/companero/expresiones";
import { CompaneroPrendas } from "../games/companero/prendas";

/**
 * A field left out falls back to the defaults in `compose`; `garments` has none there and is
 * passed on as undefined.
 */
interface Look {
  face?: string;
  design?: string;
  garments?: string[];
}

/**
 * `draw` returns markup for one cell, and `width` applies unless the address gives another.
 */
interface Sheet {
  columns: string[];
  draw(animal: string, column: string): string;
  width: number;
}

const animals = Object.keys(art.cuerpos);
const designs = art.disenos.disenos.map(({ id }) => id);

/** The animals' outfits in the scenes. Every garment is part of one. */
const OUTFITS = [
  ["gorra", "panuelo", "sueter", "zapatillas"],
  ["corona", "perlas", "capa", "botas"],
  ["diadema", "lazo", "vestido", "sandalias"],
  ["mono", "perlas", "gala", "zapatillas"],
  ["lentes", "panuelo", "falda", "botas"],
];

/**
 * The three steps each take the drawing that the one before returned: first the face, then the
 * coat, then the garments over both. An animal without a body starts from an empty string.
 */
function compose(animal: string, { face = "contento", design = "natural", garments }: Look) {
  const moody = CompaneroExpresiones.expresar(
    art.cuerpos[animal] ?? "",
    animal,
    face,
    art.expresiones,
  );
  const coated = CompaneroDisenos.aplicar(moody, animal, design, art.disenos);
  return CompaneroPrendas.componer(coated, animal, garments, art.prendas);
}

function inScene(animal: string, scene: string): string {
  // Adding the two positions shifts design, outfit and food by one from each cell to the next,
  // along a row as well as down a column. The third animal in the second scene gets 2 + 1 = 3, so
  // the fourth outfit; the remainders below wrap each list at its own length.
  const i = animals.indexOf(animal) + CompaneroEscenas.ESCENAS.indexOf(scene);
  // A scene not listed here gives undefined, and `compose` then uses its default face.
  const face = { comer: "nam", banio: "sonrojado", jugar: "feliz" }[scene];
  // `jabon` is kept among the foods but must not be served as one, so it is dropped before the
  // choice.
  const foods = Object.keys(art.escenas.comidas).filter((id) => id !== "jabon");
  const svg = compose(animal, {
    face,
    design: designs[i % designs.length],
    garments: OUTFITS[i % OUTFITS.length],
  });
  const comida = foods[i % foods.length];
  return CompaneroEscenas.escena(svg, animal, scene, art.escenas, { comida });
}

const SHEETS: Record<string, Sheet> = {
  animals: { columns: ["natural"], width: 360, draw: (animal) => compose(animal, {}) },
  designs: { columns: designs, width: 136, draw: (animal, design) => compose(animal, { design }) },
  garments: {
    columns: art.prendas.catalogo.map(({ id }) => id),
    width: 136,
    draw: (animal, garment) => compose(animal, { garments: [garment] }),
  },
  faces: {
    columns: CompaneroExpresiones.EXPRESIONES,
    width: 136,
    draw: (animal, face) => compose(animal, { face }),
  },
  scenes: { columns: CompaneroEscenas.ESCENAS, width: 136, draw: inScene },
  foods: {
    columns: Object.keys(art.escenas.comidas),
    width: 160,
    // This sheet has no animals, so the first argument goes unused.
    draw: (_, food) => art.escenas.comidas[food] ?? "",
  },
};

const query = new URLSearchParams(location.search);
/**
 * A list in the address replaces the default and keeps its own order: `only=nam,feliz` puts `nam`
 * first. Names are not checked against `all`.
 */
const chosen = (key: string, all: string[]) => query.get(key)?.split(",") ?? all;
const name = query.get("sheet") ?? "animals";
const sheet = SHEETS[name];
const main = document.querySelector("main");

// A sheet name that `SHEETS` does not have leaves the page as it was.
if (main && sheet) {
  const columns = chosen("only", sheet.columns);
  // Foods need one row and no animal. The empty name makes the grid a single row, and the caption
  // below leaves it out; `ids` has no effect here.
  const rows = name === "foods" ? [""] : chosen("ids", animals);
  const width = Number(query.get("width") ?? sheet.width);
  let cells = rows.flatMap((animal) =>
    columns.map((column) => ({
      caption: [animal, column].filter(Boolean).join(" "),
      html: sheet.draw(animal, column),
    })),
  );
  if (name === "animals") {
    const mascots = Tavrin.mascotNames.map((id) => ({
      caption: `home: ${id}`,
      html: Tavrin.mascot(id, width),
    }));
    // The mascots join before the shuffle, so that a shuffled sheet mixes them with the animals.
    cells.push(...mascots);
  }
  const seed = query.get("shuffle");
  if (seed) {
    // Numbers are given after shuffling, so a caption tells the place in the grid and nothing
    // about what is drawn.
    cells = rng(seed)
      .shuffle(cells)
      .map(({ html }, i) => ({ caption: `${i + 1}`, html }));
  }

  main.style.setProperty("--width", `${width}px`);
  // Cells flow into the grid row by row, so its column count has to equal the sheet's for each
  // animal to get its own row. The animals sheet has one drawing per animal and wraps after four
  // instead.
  main.style.gridTemplateColumns = `repeat(${name === "animals" ? 4 : columns.length}, auto)`;
  for (const { caption, html } of cells) {
    const figure = Tavrin.el("figure", { html });
    figure.append(Tavrin.el("figcaption", { text: caption }));
    main.append(figure);
  }
}
