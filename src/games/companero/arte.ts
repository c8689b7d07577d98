/*
 * Gathers the drawing modules into one object, turning the animals' records into tables that hold
 * one kind of drawing data each, keyed by animal id.
 */
import { ANIMALS } from "./art/animals/animals";
import type { Animal } from "./art/animals/figure";
import { DESIGNS } from "./art/designs";
import { GARMENTS } from "./art/garments";
import { SCENES } from "./art/scenes";
import { lazily } from "./markup";

/**
 * The keys come from `ANIMALS`, so an animal added there reaches each table built here.
 */
function ofEach<T>(pick: (animal: Animal) => T): Record<string, T> {
  const picked: Record<string, T> = {};
  for (const [id, animal] of Object.entries(ANIMALS)) picked[id] = pick(animal);
  return picked;
}

/** The companion's drawings, and the positions that other modules need to change them. */
export const CompaneroArte = {
  cuerpos: lazily(ofEach(({ draw }) => draw)),
  disenos: { disenos: DESIGNS, colores: ofEach(({ coat }) => coat) },
  prendas: GARMENTS,
  expresiones: { animales: ofEach(({ face }) => face), cabeza: ofEach(({ crown }) => crown) },
  escenas: SCENES,
};
