import type { Anchors, GarmentSet } from "./art/garments";
import { drawnBefore, drawnOver, entry, rounded } from "./markup";

/** How much larger the radius of the glasses' rims is than the eye's. */
const AROUND_EYE = 3.5;

/** Dresses a drawn animal by editing the drawing's markup. Stateless. */
export const CompaneroPrendas = {
  /** The drawing of `animal` wearing `prendas`. Unknown garments are left out. */
  componer(svg: string, animal: string, prendas: string[] | undefined, datos: GarmentSet): string {
    const anchors = entry(datos.anclajes, animal);
    if (!anchors) return svg;

    let behind = "";
    let underArms = "";
    let inFront = "";
    let glasses = "";
    for (const id of prendas ?? []) {
      const garment = datos.catalogo.find((one) => one.id === id);
      const piece = entry(datos.piezas, id);
      if (!garment || !piece) continue;
      if (garment.anclaje === "ojos") {
        glasses += glassesOn(anchors, id);
        continue;
      }
      const slot = garment.espacio;
      const front = placed(piece.frente, id, slot, anchors);
      behind += placed(piece.atras, id, slot, anchors);
      // a sweater or a dress goes under the arms; only the clasp of a cape is in front, over everything
      if (slot === "cuerpo" && !piece.atras) underArms += front;
      else inFront += front;
    }

    const caped = drawnBefore(svg, '<g id="cuerpo">', behind);
    const clothed = drawnBefore(caped, '<g id="brazos">', underArms);
    return drawnOver(clothed, inFront + glasses);
  },
};

/** One layer of a garment, moved so that its origin is on the animal's anchor. */
function placed(layer: string, id: string, slot: keyof Anchors["ajustes"], anchors: Anchors) {
  if (!layer) return "";
  const { x, y } = anchors[slot];
  const { dy = 0, escala = 1 } = anchors.ajustes[slot] ?? {};
  const scale = escala === 1 ? "" : ` scale(${escala})`;
  return `<g data-prenda="${id}" transform="translate(${x} ${y + dy})${scale}">${layer}</g>`;
}

/** Two rims around this animal's eyes, joined by a bridge unless they touch. */
function glassesOn({ ojos: { izq, der, y, r } }: Anchors, id: string): string {
  const ring = rounded(r + AROUND_EYE);
  const from = rounded(izq + ring);
  const to = rounded(der - ring);
  const bridge = to > from ? `<path d="M${from} ${y}H${to}" fill="none"/>` : "";
  const rings = [izq, der].map((x) => `<circle cx="${x}" cy="${y}" r="${ring}"/>`).join("");
  const glints = [izq, der].map((x) => glint(x, y, 0.66 * ring)).join("");
  return `<g data-prenda="${id}" fill="#FFFFFF" fill-opacity="0.18" stroke="#2B2B33" stroke-width="2.5">${rings}${bridge}${glints}</g>`;
}

/** Light on the upper left of a lens, `away` from its centre. */
function glint(x: number, y: number, away: number): string {
  const cx = rounded(x - away * Math.SQRT1_2);
  const cy = rounded(y - away * Math.SQRT1_2);
  return `<ellipse cx="${cx}" cy="${cy}" rx="2.4" ry="1" fill-opacity="0.9" stroke="none" transform="rotate(-45 ${cx} ${cy})"/>`;
}
