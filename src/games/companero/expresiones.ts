import { cheekAt } from "./art/animals/cheek";
import { pupilLine } from "./art/animals/pupil";
import type { FaceData } from "./face-data";
import { entry, rounded } from "./markup";

export interface FaceSet {
  animales: Record<string, FaceData>;
  /** The y of the top of each head. */
  cabeza: Record<string, number>;
}

const EXPRESSIONS = [
  "contento",
  "feliz",
  "antojado",
  "dormido",
  "sorprendido",
  "guino",
  "sonrojado",
  "mareado",
  "nam",
];

const WHITE = "#FFFFFF";
const CHEEK = "#EF5B7B";
const TONGUE = "#F0727F";
const GREY = "#7D7A8A";
const LIGHT = "#FFFDF4";

/** By kind of eye: stroke widths of a closed lid and a dizzy spiral, and the spiral's relative size. */
const LINES = {
  punto: { lid: 2.8, spiral: 1.6, size: 1.2 },
  pupila: { lid: 3.4, spiral: 2, size: 1.2 },
  panda: { lid: 2.4, spiral: 1.6, size: 1.1 },
};

/** Changes a drawn animal's mood by replacing its eyes and mouth. */
export const CompaneroExpresiones = {
  EXPRESIONES: EXPRESSIONS,

  /** The drawing of `animal` in a mood; unchanged for `contento`, the face in the original drawing. */
  expresar(svg: string, animal: string, expression: string, datos: FaceSet): string {
    const face = entry(datos.animales, animal);
    if (!face || expression === "contento" || !EXPRESSIONS.includes(expression)) return svg;
    const features = [
      expression === "sonrojado" ? cheek(face, 0) + cheek(face, 1) : "",
      eye(face, 0, expression),
      eye(face, 1, expression),
      face.boca ? mouth(face.boca, face.boca.color ?? face.color, expression) : "",
      expression === "dormido" ? snores(entry(datos.cabeza, animal) ?? 0) : "",
    ].join("");
    return CompaneroExpresiones.quitarRasgos(svg, face).replace(
      /<\/g>\s*<\/svg>\s*$/,
      () => `${features}</g>\n</svg>\n`,
    );
  },

  /** The drawing without its original eyes and mouth. */
  quitarRasgos(svg: string, { ojos, pupilas, boca }: FaceData): string {
    let bare = svg;
    for (const [x, y, r] of [...ojos, ...(pupilas ?? [])]) {
      bare = without(bare, `<circle cx="${x}" cy="${y}" r="${r}"`);
    }
    return boca ? without(bare, `<path d="${boca.d}"`) : bare;
  },

  /** The drawing without a mood's shapes. Doesn't restore the original eyes and mouth. */
  sinExpresion: (svg: string) =>
    svg.replace(/<(?:path|circle|ellipse|g)\s(?:[^>]*\s)?data-expr="1"[^>]*\/>/g, ""),
};

/** The drawing without the shapes whose markup starts with `beginning`. */
function without(svg: string, beginning: string): string {
  const [first = "", ...others] = svg.split(beginning);
  return first + others.map((rest) => rest.slice(rest.indexOf("/>") + 2)).join("");
}

const shape = (tag: string, attributes: string) => `<${tag} data-expr="1" ${attributes}/>`;

const dot = (x: number, y: number, r: number, color: string) =>
  shape("circle", `cx="${rounded(x)}" cy="${rounded(y)}" r="${rounded(r)}" fill="${color}"`);

const pupil = (x: number, y: number, r: number, color: string) =>
  shape("circle", `cx="${rounded(x)}" cy="${rounded(y)}" r="${rounded(r)}" ${pupilLine(color)}`);

const oval = (x: number, y: number, rx: number, ry: number, paint: string) =>
  shape(
    "ellipse",
    `cx="${rounded(x)}" cy="${rounded(y)}" rx="${rounded(rx)}" ry="${rounded(ry)}" ${paint}`,
  );

/** A line with round ends. */
const stroke = (color: string, width: number, d: string) =>
  shape(
    "path",
    `d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"`,
  );

/** Template tag for path data: rounds the numbers. */
const path = (parts: TemplateStringsArray, ...numbers: number[]) =>
  parts.map((part, i) => part + (i < numbers.length ? rounded(numbers[i] ?? 0) : "")).join("");

const shine = (x: number, y: number, r: number) => dot(x - 0.35 * r, y - 0.35 * r, 0.3 * r, WHITE);

function cheek(face: FaceData, side: 0 | 1): string {
  const r = face.ojos[side][2];
  return oval(...cheekAt(face, side), 1.2 * r, 0.7 * r, `fill="${CHEEK}" fill-opacity="0.75"`);
}

function eye(face: FaceData, side: 0 | 1, expression: string): string {
  const { tipo, color, ojos } = face;
  const [x, y, r] = ojos[side];
  const { lid, spiral, size } = LINES[tipo];
  switch (expression) {
    case "antojado":
    case "sorprendido":
      return tipo === "panda" ? pandaEye(face, side, expression) : darkEye(face, side, expression);
    case "dormido":
      return stroke(color, lid, path`M${x - r} ${y}Q${x} ${y + 0.9 * r} ${x + r} ${y}`);
    case "mareado":
      return stroke(color, spiral, spiralPath(x, y, r * size));
    case "guino":
      if (side === 0) {
        return tipo === "panda" ? pandaEye(face, side, "") : dot(x, y, r, color) + shine(x, y, r);
      }
  }
  const ends = y + 0.4 * r;
  return stroke(color, lid, path`M${x - r} ${ends}Q${x} ${y - 1.4 * r} ${x + r} ${ends}`);
}

/**
 * An eye that glances up to one side, or is wide with surprise. An owl's light disc is already wide, so
 * its pupil shrinks instead.
 */
function darkEye({ tipo, color, ojos }: FaceData, side: 0 | 1, expression: string): string {
  const [x, y, r] = ojos[side];
  const [toX, toY, size] =
    expression === "antojado"
      ? [x + 0.5 * r, y - 0.35 * r, r]
      : [x, y, r * (tipo === "pupila" ? 0.6 : 1.3)];
  return dot(toX, toY, size, color) + shine(toX, toY, size);
}

function pandaEye(
  { color, ojos, pupila = "", pupilas = ojos }: FaceData,
  side: 0 | 1,
  expression: string,
): string {
  const [x, y, r] = ojos[side];
  const [pupilX, pupilY, pupilR] = pupilas[side];
  if (expression === "sorprendido") return dot(x, y, 1.3 * r, color) + pupil(x, y, pupilR, pupila);
  const light = dot(x, y, r, color);
  if (expression !== "antojado") {
    return light + pupil(pupilX, pupilY, pupilR, pupila) + shine(pupilX, pupilY, pupilR);
  }
  const toX = pupilX + 1.4;
  const toY = pupilY - 0.9;
  return light + pupil(toX, toY, pupilR, pupila) + shine(toX, toY, 1.6 * pupilR);
}

/** A spiral of three arcs winding outwards, each at least half a circle. */
function spiralPath(x: number, y: number, r: number): string {
  const s = r / 4;
  const arc = (size: number, toX: number) => path`A${size} ${size} 0 1 1 ${toX} ${y}`;
  return path`M${x - s} ${y}` + arc(s, x + s) + arc(2 * s, x - 2.5 * s) + arc(3 * s, x + 3 * s);
}

function mouth(
  { cx, cy, ancho: w, prefijo }: NonNullable<FaceData["boca"]>,
  color: string,
  expression: string,
): string {
  const line = (d: string) => stroke(color, 3, d);
  const left = cx - w / 2;
  const fromNose = prefijo ? line(prefijo) : "";
  switch (expression) {
    case "feliz":
      return laugh(cx, cy - 1.5, 1.25 * Math.max(w, 12), color);
    case "antojado":
      return (
        fromNose +
        oval(cx + 0.12 * w, cy + 2.4, 2.6, 3, `fill="${TONGUE}"`) +
        line(smile(cx - 0.3 * w, cy, 0.6 * w, 1.2, 1.8))
      );
    case "dormido":
      return fromNose + line(path`M${cx - 0.2 * w} ${cy + 0.5}H${cx + 0.2 * w}`);
    case "sorprendido":
      return fromNose + oval(cx, cy + 1, 2.6, 3.2, `fill="${color}"`);
    case "mareado":
      return (
        fromNose +
        line(path`M${left} ${cy}Q${left + w / 4} ${cy - 3} ${cx} ${cy}T${left + w} ${cy}`)
      );
    case "nam": {
      const y = cy - 1;
      const low = y + 3.5;
      return (
        fromNose +
        line(
          path`M${left} ${y}Q${left + w / 4} ${low} ${cx} ${y}Q${cx + w / 4} ${low} ${left + w} ${y}`,
        )
      );
    }
    default:
      return fromNose + line(smile(left, cy - 1, w, 2, 3.5));
  }
}

/** A wide open mouth with its tongue. It has no line from the nose, which would touch it. */
function laugh(cx: number, top: number, w: number, color: string): string {
  const left = cx - w / 2;
  const right = cx + w / 2;
  const low = top + 0.8 * w;
  const d = path`M${left} ${top}H${right}C${right} ${low} ${left} ${low} ${left} ${top}Z`;
  return (
    shape("path", `d="${d}" fill="${color}"`) +
    oval(cx, top + 0.42 * w, 0.26 * w, 0.14 * w, `fill="${TONGUE}"`)
  );
}

/** A curve from left to right. Its handles are `inwards` from its ends and `down` below them. */
const smile = (x: number, y: number, width: number, inwards: number, down: number) =>
  path`M${x} ${y}C${x + inwards} ${y + down} ${x + width - inwards} ${y + down} ${x + width} ${y}`;

/** Two Zs beside the head, clear of the ears. A light outline keeps them visible on a dark card. */
function snores(top: number): string {
  const z = (x: number, y: number, width: number, height: number) =>
    path`M${x} ${y}H${x + width}L${x} ${y + height}H${x + width}`;
  const both = z(104, top - 1, 6, 7) + z(111.5, top - 11, 4.5, 5.5);
  return stroke(LIGHT, 4, both) + stroke(GREY, 1.8, both);
}
