import { Tavrin } from "../../core/tavrin";

/** The colours of the mountains, each for the faces from `from` up. */
const BANDS: [from: number, colour: string][] = [
  [2, "#4F8A4B"],
  [6, "#3D7F86"],
  [10, "#5C6690"],
  [14, "#7A5C8E"],
  [18, "#8E4A4A"],
];

export const SNOW = "#FBFAF6";
const SNOW_FROM = 10;
/** The height of a mountain picture; its width is 100. */
const GROUND = 60;

type Point = [x: number, y: number];

const polygon = (paint: string, ...points: Point[]): string =>
  `<polygon points="${points.map((point) => point.map((at) => at.toFixed(1))).join(" ")}" ${paint}/>`;

/** A jagged snow cap below a summit, `deep` high and `wide` to either side, with an `edge` colour. */
export const snowCap = ([x, y]: Point, wide: number, deep: number, edge: string): string =>
  polygon(
    `fill="${SNOW}" stroke="${edge}" stroke-linejoin="round"`,
    [x, y],
    [x - wide, y + deep],
    [x - 0.35 * wide, y + 0.72 * deep],
    [x, y + deep],
    [x + 0.35 * wide, y + 0.72 * deep],
    [x + wide, y + deep],
  );

/** The higher the face, the higher its mountain. */
function mountain(face: number): string {
  const [, colour] = BANDS.filter(([from]) => face >= from).pop() ?? BANDS[0];
  const height = 18 + (face - 2) * 2.3;
  const hill = (left: number, top: number, right: number, share: number, paint: string) =>
    polygon(paint, [left, GROUND], [top, GROUND - share * height], [right, GROUND]);
  const parts = [
    hill(0, 20, 42, 0.45, 'opacity=".5"'),
    hill(58, 82, 100, 0.55, 'opacity=".5"'),
    hill(4, 50, 96, 1, ""),
    face >= SNOW_FROM ? snowCap([50, GROUND - height], 0.3 * 46, 0.3 * height, colour) : "",
  ];
  return `<svg viewBox="0 0 100 ${GROUND}" preserveAspectRatio="none" fill="${colour}">${parts.join("")}</svg>`;
}

/** A card of this game's deck, with its number and its mountain. */
export function cardEl(face: number, className = ""): HTMLButtonElement {
  const { el, num } = Tavrin;
  const look = `tv-pcard pk-card ${className}`;
  return el("button", { class: look, type: "button", "aria-label": num(face) }, [
    el("span", { class: "pk-art", "aria-hidden": "true", html: mountain(face) }),
    el("span", { class: "pk-n", text: num(face) }),
  ]);
}
