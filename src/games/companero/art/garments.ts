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
  /** If set, the garment is placed on the eyes instead of the slot's anchor. */
  anclaje?: "ojos";
}

/** Markup of a garment's front and back layers; empty if missing. The origin is the slot's anchor. */
export interface Piece {
  frente: string;
  atras: string;
}

export interface Spot {
  x: number;
  y: number;
}

/** Where each slot's garments go on an animal, in the units of its drawing. */
export interface Anchors extends Record<Slot, Spot> {
  /** The x of both eyes, their y and their radius. */
  ojos: { izq: number; der: number; y: number; r: number };
  /** By slot: how far garments move down on this animal, and their scale. */
  ajustes: Partial<Record<Slot, { dy?: number; escala?: number }>>;
}

export interface GarmentSet {
  catalogo: Garment[];
  piezas: Record<string, Piece>;
  anclajes: Record<string, Anchors>;
}

/** Each slot's garments, in the order of their cards. */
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

/** Garment layers behind the body. */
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

/** The anchors of an animal. All bodies have the same shape; heads and eyes differ. */
function anchors(id: string, { crown, face }: Animal): Anchors {
  const [[izq, y, r], [der]] = face.ojos;
  return {
    cabeza: { x: 60, y: crown },
    cuello: { x: 60, y: 100 },
    cuerpo: { x: 60, y: 130 },
    pies: { x: 60, y: 160 },
    // the panda's glasses go around its dark patches
    ojos: id === "panda" ? { izq: 45, der: 75, y: 57, r: 11 } : { izq, der, y, r },
    ajustes: { cabeza: ON_HEAD[id] },
  };
}

/** Adjustments for hats: below the owl's brows, and between the rabbit's ears. */
const ON_HEAD: Record<string, { dy: number; escala?: number }> = {
  owl: { dy: 4 },
  conejo: { dy: 2, escala: 0.75 },
};

const anclajes: Record<string, Anchors> = {};
for (const [id, animal] of Object.entries(ANIMALS)) anclajes[id] = anchors(id, animal);

export const GARMENTS: GarmentSet = { catalogo, piezas: lazily(pieces), anclajes };
