import { lazily } from "../markup";
import { ANIMALS } from "./animals/animals";
import type { Animal } from "./animals/figure";
import { BODY, capeBack } from "./garments/body";
import { FEET } from "./garments/feet";
import { HEAD } from "./garments/head";
import { NECK } from "./garments/neck";

/** Where a garment is worn: head, neck, body, feet. */
export type Slot = "cabeza" | "cuello" | "cuerpo" | "pies";

export interface Garment {
  id: string;
  espacio: Slot;
  /** Follows the eyes instead of the slot's anchor. */
  anclaje?: "ojos";
}

/** A garment's layers as markup around its slot's anchor; empty where it has none. */
export interface Piece {
  frente: string;
  atras: string;
}

export interface Spot {
  x: number;
  y: number;
}

/** Where an animal wears what, in the units of its drawing. */
export interface Anchors extends Record<Slot, Spot> {
  /** The x of both eyes, their y and their radius. */
  ojos: { izq: number; der: number; y: number; r: number };
  /** What a slot's garments are moved down and scaled by on this animal. */
  ajustes: Partial<Record<Slot, { dy?: number; escala?: number }>>;
}

export interface GarmentSet {
  catalogo: Garment[];
  piezas: Record<string, Piece>;
  anclajes: Record<string, Anchors>;
}

/** Each slot's garments in the order in which they are offered. */
const WORN: Record<Slot, Record<string, () => string>> = {
  cabeza: HEAD,
  cuello: NECK,
  cuerpo: BODY,
  pies: FEET,
};

const catalogo = Object.entries(WORN).flatMap(([slot, drawings]) =>
  Object.keys(drawings).map((id): Garment => {
    const garment = { id, espacio: slot as Slot };
    return id === "lentes" ? { ...garment, anclaje: "ojos" } : garment;
  }),
);

const group = (id: string, shapes: string) => `<g id="${id}">${shapes}</g>`;

/** What hangs behind the body. */
const BACKS: Record<string, () => string> = { capa: capeBack };

const pieces: Record<string, () => Piece> = {};
for (const drawings of Object.values(WORN)) {
  for (const [id, draw] of Object.entries(drawings)) {
    const back = BACKS[id];
    pieces[id] = () =>
      back
        ? { frente: group("prenda-frente", draw()), atras: group("prenda-atras", back()) }
        : { frente: group("prenda", draw()), atras: "" };
  }
}

/** Bodies are alike; heads and eyes are not. */
function anchors(id: string, { crown, face }: Animal): Anchors {
  const [[izq, y, r], [der]] = face.ojos;
  return {
    cabeza: { x: 60, y: crown },
    cuello: { x: 60, y: 100 },
    cuerpo: { x: 60, y: 130 },
    pies: { x: 60, y: 160 },
    // the panda's glasses go round its patches
    ojos: id === "panda" ? { izq: 45, der: 75, y: 57, r: 11 } : { izq, der, y, r },
    ajustes: { cabeza: ON_HEAD[id] },
  };
}

/** Heads on which a hat sits otherwise: under the owl's brows, between the rabbit's ears. */
const ON_HEAD: Record<string, { dy: number; escala?: number }> = {
  owl: { dy: 4 },
  conejo: { dy: 2, escala: 0.75 },
};

const anclajes: Record<string, Anchors> = {};
for (const [id, animal] of Object.entries(ANIMALS)) anclajes[id] = anchors(id, animal);

export const GARMENTS: GarmentSet = { catalogo, piezas: lazily(pieces), anclajes };
