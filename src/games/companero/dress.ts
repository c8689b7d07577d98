import { CompaneroArte } from "./arte";
import { CompaneroDisenos } from "./disenos";
import type { Outfit, Slot } from "./economia";
import { CompaneroExpresiones } from "./expresiones";
import { entry } from "./markup";
import { CompaneroPrendas } from "./prendas";

const { cuerpos, disenos, prendas, expresiones } = CompaneroArte;

/** The animals, in the order of their cards. */
export const ANIMALS = ["vossamer", "fox", "owl", "cat", "bear", "conejo", "panda", "nutria"];
export const SLOTS: Slot[] = ["cabeza", "cuello", "cuerpo", "pies"];
export const DESIGNS = disenos.disenos.map(({ id }) => id);
export const garmentsOf = (slot: Slot): string[] =>
  prendas.catalogo.filter(({ espacio }) => espacio === slot).map(({ id }) => id);

/** A stored outfit with defaults for an unknown animal or coat, and without unknown garments. */
export function shown({ animal, diseno, prendas: worn }: Outfit): Outfit {
  const known: Outfit["prendas"] = {};
  for (const slot of SLOTS) {
    const id = entry(worn, slot);
    if (id && garmentsOf(slot).includes(id)) known[slot] = id;
  }
  return {
    animal: ANIMALS.includes(animal) ? animal : "fox",
    diseno: DESIGNS.includes(diseno) ? diseno : "natural",
    prendas: known,
  };
}

/** The animal without clothes, in its natural coat and with its default face. */
export const bare = (animal: string): string => entry(cuerpos, animal) ?? cuerpos.fox ?? "";

/**
 * The drawing of the companion. The order matters: the coat recolours the shapes that the face
 * adds, but must not recolour the garments.
 */
export function dressed({ animal, diseno, prendas: worn }: Outfit, face = "contento"): string {
  const moody = CompaneroExpresiones.expresar(bare(animal), animal, face, expresiones);
  const coated = CompaneroDisenos.aplicar(moody, animal, diseno, disenos);
  const garments = SLOTS.flatMap((slot) => worn[slot] ?? []);
  return garments.length ? CompaneroPrendas.componer(coated, animal, garments, prendas) : coated;
}
