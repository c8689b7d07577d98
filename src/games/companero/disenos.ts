import type { Coat } from "./art/animals/figure";
import { entry } from "./markup";

export type PatternKind = "manchitas" | "rayas" | "brillitos";

export interface Design {
  id: string;
  /** The coat's colours. Several base colours form a gradient from top to bottom. */
  colores?: { base: string | string[]; oscuro: string; claro: string };
  patron?: PatternKind;
}

export interface DesignSet {
  disenos: Design[];
  /** Each animal's natural coat, its colours written exactly as in the drawing. */
  colores: Record<string, Coat>;
}

/** Height of the drawings' view box. */
const HEIGHT = 170;

/** Side and shapes of each pattern's square tile. Some shapes take the coat's dark colour. */
const PATTERNS: Record<PatternKind, (color: string) => [number, string]> = {
  manchitas: (color) => [
    18,
    `<g fill="${color}" fill-opacity="0.85"><circle cx="4" cy="4" r="3.4"/><circle cx="13" cy="12" r="2.8"/></g>`,
  ],
  rayas: (color) => [12, `<rect width="12" height="4" fill="${color}" fill-opacity="0.45"/>`],
  brillitos: () => [
    22,
    '<path d="M5 2.5L5.8 5.2L8.5 6L5.8 6.8L5 9.5L4.2 6.8L1.5 6L4.2 5.2Z" fill="#FFFFFF" fill-opacity="0.85"/><circle cx="16" cy="16" r="1.2" fill="#FFFFFF" fill-opacity="0.8"/>',
  ],
};

/** Changes a drawn animal's coat by editing the drawing's markup. Stateless. */
export const CompaneroDisenos = {
  /** The drawing of `animal` in a design; unchanged for the natural coat and unknown designs. */
  aplicar(svg: string, animal: string, disenoId: string, datos: DesignSet): string {
    const design = datos.disenos.filter(({ id }) => id === disenoId).pop();
    const natural = entry(datos.colores, animal);
    if (!design || !natural || disenoId === "natural") return svg;

    // the same id always has the same definition, so it doesn't matter which of them the page uses
    const pair = `${animal}-${disenoId}`;
    const definitions: string[] = [];
    let drawing = svg;
    let { base, oscuro } = natural;
    if (design.colores) {
      const { base: main, claro } = design.colores;
      ({ oscuro } = design.colores);
      if (typeof main === "string") base = main;
      else {
        definitions.push(gradient(`g-${pair}`, main));
        base = `url(#g-${pair})`;
      }
      drawing = recolored(drawing, natural, { base, oscuro, claro });
    }
    if (design.patron) {
      definitions.push(pattern(`p-${pair}`, design.patron, oscuro));
      drawing = patterned(drawing, base, `url(#p-${pair})`, design.patron);
    }
    return definitions.length
      ? drawing.replace(/<svg\b[^>]*>/, (tag) => `${tag}<defs>${definitions.join("")}</defs>`)
      : drawing;
  },
};

function gradient(id: string, colors: string[]): string {
  const stops = colors.map((color, i) => {
    const offset = (i / (colors.length - 1)).toFixed(2);
    return `<stop offset="${offset}" stop-color="${color}"/>`;
  });
  return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${HEIGHT}">${stops.join("")}</linearGradient>`;
}

function pattern(id: string, kind: PatternKind, color: string): string {
  const [side, shapes] = PATTERNS[kind](color);
  return `<pattern id="${id}" patternUnits="userSpaceOnUse" width="${side}" height="${side}">${shapes}</pattern>`;
}

/** Replaces the coat's three colours in one pass, so that none is replaced twice. */
function recolored(svg: string, from: Coat, to: Coat): string {
  const colors = new Map([
    [from.base.toUpperCase(), to.base],
    [from.claro.toUpperCase(), to.claro],
    [from.oscuro.toUpperCase(), to.oscuro],
  ]);
  return svg.replace(/(\s(?:fill|stroke)=")([^"]*)"/gi, (whole, start, color) => {
    const other = colors.get(color.toUpperCase());
    return other ? `${start}${other}"` : whole;
  });
}

/** Covers each shape in the coat's base colour with a copy of it, filled with the pattern. */
function patterned(svg: string, base: string, paint: string, kind: PatternKind): string {
  return svg.replace(/<(path|ellipse|circle)(\s[^>]*?)\s*\/>/g, (shape, tag, attributes) => {
    if (!attributes.includes(` fill="${base}"`)) return shape;
    const others = attributes.replace(/\s(?:fill|id)="[^"]*"/g, "");
    return `${shape}<${tag}${others} fill="${paint}" data-patron="${kind}"/>`;
  });
}
