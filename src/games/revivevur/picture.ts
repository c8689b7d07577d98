import { Tavrin } from "../../core/tavrin";
import type { Point, Size } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { beginLine, fillRounded, type Pen, TURN } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import type { Layout } from "./layout";
import { pwin } from "./odds";
import { foes, regionsOf, type War } from "./rules";

/** What the map shows of a game, apart from effects. */
export interface Picture {
  S: War;
  sel: number; // the selected region; -1 for none
  /** Whether to show the odds on the regions that the selected one can attack. */
  showsTargets: boolean;
  cursor: number; // the region under the keyboard cursor; -1 for none
}

interface Colors {
  grounds: string[]; // by side
  strong: string[]; // by side
  ink: string;
  line: string;
  pill: string;
  die: string; // a die's top and its pips
  edge: string; // the lines around and between dice
}

const SIDES = [0, 1, 2, 3];

/** The positions of the dots in a hexagon, in units from its centre. */
const DOTS = [
  [-0.43, -0.38],
  [0.43, -0.38],
  [0, 0.38],
];

function readColors(): Colors {
  const read = colorReader();
  return {
    grounds: SIDES.map((side) => read(`--dl-f${side}`)),
    strong: SIDES.map((side) => read(`--dl-s${side}`)),
    ink: read("--dl-ink"),
    line: read("--dl-line"),
    pill: read("--dl-pill"),
    die: read("--dl-die"),
    edge: read("--dl-edge"),
  };
}

/** The size of the dice and the numbers on a map. */
const sizesOf = ({ unit }: Layout) => ({
  die: Math.max(7, 0.95 * unit),
  font: Math.max(12, Math.round(unit)),
});

/**
 * Adds a hexagon's part of a side's pattern: stripes, dots or cross-hatching; side 0 is plain. The
 * lines run from edge to edge of the hexagon, so that nothing has to be clipped at a border.
 */
function addPattern(pen: Pen, side: number, { x, y }: Point, unit: number): void {
  if (side === 2) {
    for (const [right, down] of DOTS) {
      const dot = { x: x + right * unit, y: y + down * unit };
      pen.moveTo(dot.x + 0.17 * unit, dot.y);
      pen.arc(dot.x, dot.y, 0.17 * unit, 0, TURN);
    }
    return;
  }
  const dx = (Math.sqrt(3) / 4) * unit;
  const dy = 0.75 * unit; // to the middle of a side
  pen.moveTo(x - dx, y + dy);
  pen.lineTo(x + dx, y - dy);
  if (side < 3) return;
  pen.moveTo(x - dx, y - dy);
  pen.lineTo(x + dx, y + dy);
}

function paintGrounds(pen: Pen, { S }: Picture, layout: Layout, colors: Colors): void {
  for (const side of SIDES.slice(0, S.sides)) {
    const regions = regionsOf(S, side);
    const ground = new Path2D();
    for (const region of regions) layout.addGround(ground, region);
    pen.fillStyle = colors.grounds[side];
    pen.fill(ground);
    if (side === 0) continue;
    pen.globalAlpha = side === 2 ? 0.28 : 0.2;
    beginLine(pen, colors.ink, 0.26 * layout.unit);
    pen.lineCap = "butt";
    for (const region of regions) {
      for (const cell of layout.cells[region]) addPattern(pen, side, cell, layout.unit);
    }
    pen.fillStyle = colors.ink;
    if (side === 2) pen.fill();
    else pen.stroke();
    pen.globalAlpha = 1;
  }
}

function paintLines(pen: Pen, picture: Picture, layout: Layout, colors: Colors): void {
  const { S, sel, showsTargets, cursor } = picture;
  const { unit } = layout;

  function stroke(path: Path2D, color: string, width: number): void {
    beginLine(pen, color, width);
    pen.stroke(path);
  }

  stroke(layout.borders, colors.line, Math.max(1.5, 0.26 * unit));
  pen.globalAlpha = 0.55;
  stroke(layout.coast, colors.ink, Math.max(1.5, 0.22 * unit));
  pen.globalAlpha = 1;
  if (sel >= 0) {
    pen.globalAlpha = 0.3;
    pen.fillStyle = colors.line;
    const ground = new Path2D();
    layout.addGround(ground, sel);
    pen.fill(ground);
    pen.globalAlpha = 1;
    stroke(layout.outline(sel), colors.ink, Math.max(2.5, 0.34 * unit));
  }
  if (showsTargets) {
    pen.setLineDash([0.55 * unit, 0.6 * unit]);
    for (const target of foes(S, sel)) {
      stroke(layout.outline(target), colors.ink, Math.max(2, 0.26 * unit));
    }
    pen.setLineDash([]);
  }
  if (cursor >= 0) {
    stroke(layout.outline(cursor), colors.strong[S.owner[cursor]], Math.max(2, 0.28 * unit));
  }
}

/** A stack of dice, seen from above with an edge in front. */
interface Stack extends Point {
  side: number;
  dice: number;
}

// Positions of the pips on the two visible sides of a die: to the right in side widths, up in edges.
const PIPS = [
  [-0.5, 0.75],
  [0.3, 0.53],
  [0.7, 0.97],
];
const SMALL_PIPS = [
  [-0.5, 0.75],
  [0.5, 0.75],
];

/** Paints all stacks together, one kind of face at a time: one by one takes ten times as long. */
function paintStacks(pen: Pen, stacks: Stack[], edge: number, colors: Colors): void {
  const wide = (Math.sqrt(3) / 2) * edge;

  /** Adds a polygon. Corners are given relative to a point: right in side widths, up in edges. */
  function shape({ x, y }: Point, ...corners: [right: number, up: number][]): void {
    corners.forEach(([right, up], i) => {
      const at = [x + right * wide, y - up * edge] as const;
      if (i === 0) pen.moveTo(...at);
      else pen.lineTo(...at);
    });
  }

  function fill(color: string, some: Stack[], add: (stack: Stack) => void): void {
    pen.fillStyle = color;
    pen.beginPath();
    some.forEach(add);
    pen.fill();
  }

  function dot(x: number, y: number, across: number, down = across): void {
    pen.moveTo(x + across, y);
    pen.ellipse(x, y, across, down, 0, 0, TURN);
  }

  for (const side of SIDES) {
    const own = stacks.filter((stack) => stack.side === side);
    fill(colors.strong[side], own, (stack) => {
      const top = stack.dice + 0.5;
      shape(stack, [0, 0], [-1, 0.5], [-1, top], [1, top], [1, 0.5]);
    });
  }
  fill("rgba(0, 0, 0, .25)", stacks, (stack) =>
    shape(stack, [0, 0], [1, 0.5], [1, stack.dice + 0.5], [0, stack.dice]),
  );
  fill(colors.die, stacks, (stack) => {
    const { x, y, dice } = stack;
    shape(stack, [0, dice], [1, dice + 0.5], [0, dice + 1], [-1, dice + 0.5]);
    const radius = (edge < 8 ? 0.18 : 0.15) * edge;
    for (let k = 0; k < dice; k++) {
      for (const [right, up] of edge < 8 ? SMALL_PIPS : PIPS) {
        dot(x + right * wide, y - (k + up) * edge, radius);
      }
    }
  });
  beginLine(pen, colors.edge, Math.max(0.8, 0.1 * edge));
  for (const stack of stacks) {
    const top = stack.dice + 0.5;
    for (let k = 1; k <= stack.dice; k++) shape(stack, [-1, k + 0.5], [0, k], [1, k + 0.5]);
    shape(stack, [0, 0], [-1, 0.5], [-1, top], [0, top + 0.5], [1, top], [1, 0.5], [0, 0]);
  }
  pen.stroke();
  for (const side of SIDES) {
    const own = stacks.filter((stack) => stack.side === side);
    fill(colors.strong[side], own, ({ x, y, dice }) =>
      dot(x, y - (dice + 0.5) * edge, 0.28 * edge, 0.17 * edge),
    );
  }
}

/** A number on a pill-shaped background, centred at x, y. */
interface Label extends Point, Size {
  text: string;
  font: number;
}

function labelAt(pen: Pen, text: string, { x, y }: Point, font: number): Label {
  pen.font = pageFont(font);
  const width = text.length > 1 ? pen.measureText(text).width + 0.8 * font : 1.5 * font;
  return { text, x, y, font, width, height: 1.45 * font };
}

function paintLabel(pen: Pen, label: Label, edge: string, colors: Colors): void {
  const { text, x, y, font, width, height } = label;
  fillRounded(pen, colors.pill, x - width / 2, y - height / 2, width, height, height / 2);
  pen.strokeStyle = edge;
  pen.lineWidth = Math.max(1.5, 0.14 * font);
  pen.stroke();
  pen.font = pageFont(font);
  pen.fillStyle = colors.ink;
  pen.direction = "ltr";
  pen.textAlign = "center";
  pen.textBaseline = "middle";
  pen.fillText(text, x, y + 0.05 * font);
}

/** Paints the dice of all regions and the numbers below them. Returns the labels with the numbers. */
function paintArmies(pen: Pen, { S }: Picture, layout: Layout, colors: Colors): Label[] {
  const { die, font } = sizesOf(layout);
  const edge = 0.64 * die;
  const stacks = layout.middles.flatMap(({ x, y }, region): Stack[] => {
    const side = S.owner[region];
    const dice = S.dice[region];
    const foot = y + 0.95 * die - 0.45 * font;
    if (dice <= 4) return [{ side, dice, x, y: foot }];
    const aside = 0.85 * edge;
    return [
      { side, dice: dice - 4, x: x + aside, y: foot - edge / 4 },
      { side, dice: 4, x: x - aside, y: foot },
    ];
  });
  paintStacks(pen, stacks, edge, colors);
  const counts = layout.middles.map(({ x, y }, region) =>
    labelAt(pen, Tavrin.num(S.dice[region]), { x, y: y + 0.95 * die }, font),
  );
  // after all the dice, so that the numbers stay readable where two regions are close
  counts.forEach((label, region) => {
    paintLabel(pen, label, colors.strong[S.owner[region]], colors);
  });
  return counts;
}

/** The area that two boxes have in common. Their positions are those of their centres. */
function overlap(a: Point & Size, b: Point & Size): number {
  const across = Math.min(a.width, b.width, (a.width + b.width) / 2 - Math.abs(a.x - b.x));
  const down = Math.min(a.height, b.height, (a.height + b.height) / 2 - Math.abs(a.y - b.y));
  return Math.max(0, across) * Math.max(0, down);
}

/** Paints the odds above each target's number, or beside or below it if that hides less. */
function paintOdds(pen: Pen, picture: Picture, layout: Layout, counts: Label[], colors: Colors) {
  const { S, sel } = picture;
  const { width, height } = layout.room;
  const room = { x: width / 2, y: height / 2, width, height };
  const labels = [...counts];
  /** How much of a label would be off the map, plus how much of it would overlap other labels. */
  const hidden = (label: Label) =>
    labels.reduce(
      (area, other) => area + overlap(label, other),
      label.width * label.height - overlap(label, room),
    );

  for (const target of foes(S, sel)) {
    const count = counts[target];
    const odds = Math.round(100 * pwin(S.dice[sel], S.dice[target]));
    const label = labelAt(pen, `${Tavrin.num(odds)}%`, count, count.font);
    const aside = (count.width + label.width) / 2;
    const above = 1.5 * count.font;
    const places = [
      { ...label, y: count.y - above },
      { ...label, x: count.x + aside },
      { ...label, x: count.x - aside },
      { ...label, y: count.y + above },
    ];
    const best = places.reduce((a, b) => (hidden(b) < hidden(a) ? b : a));
    paintLabel(pen, best, colors.strong[S.owner[sel]], colors);
    labels.push(best);
  }
}

/** Draws the map, placed as in `layout`. */
export function paintMap(pen: Pen, picture: Picture, layout: Layout): void {
  const colors = readColors();
  paintGrounds(pen, picture, layout, colors);
  paintLines(pen, picture, layout, colors);
  const counts = paintArmies(pen, picture, layout, colors);
  if (picture.showsTargets) paintOdds(pen, picture, layout, counts, colors);
}

/** Draws the arrow of an attack, from number to number. Its dashes have been moving for `ms`. */
export function paintArrow(pen: Pen, layout: Layout, from: number, to: number, ms: number): void {
  const { unit } = layout;
  const { die, font } = sizesOf(layout);
  const { ink, line } = readColors();
  const [a, b] = [from, to].map((region) => layout.middles[region]);
  const angle = Math.atan2(b.y - a.y, b.x - a.x);
  const length = Math.hypot(b.x - a.x, b.y - a.y);
  const rim = 0.8 * font; // of a number's label
  const head = Math.max(9, unit);
  const tip = length - rim;
  const shaft = Math.max(3, 0.36 * unit);

  pen.save();
  pen.translate(a.x, a.y + 0.95 * die);
  pen.rotate(angle);
  for (const [color, width] of [
    [line, shaft + 3],
    [ink, shaft],
  ] as const) {
    beginLine(pen, color, width);
    if (color === ink) {
      pen.setLineDash([0.7 * unit, 0.5 * unit]);
      pen.lineDashOffset = -(ms / 14) % (1.2 * unit);
    }
    pen.moveTo(rim, 0);
    pen.lineTo(Math.max(rim, tip - 0.8 * head), 0);
    pen.stroke();
    pen.setLineDash([]);
    beginLine(pen, color, color === ink ? 1 : 4);
    pen.fillStyle = color;
    pen.moveTo(tip, 0);
    pen.lineTo(tip - head, -0.6 * head);
    pen.lineTo(tip - head, 0.6 * head);
    pen.closePath();
    pen.fill();
    pen.stroke();
  }
  pen.restore();
}

/** Draws how many dice each region got. The numbers rise and fade as `age` goes from 0 to 1. */
export function paintGains(pen: Pen, layout: Layout, placed: number[], age: number): void {
  const { die, font } = sizesOf(layout);
  const { ink, line } = readColors();
  pen.save();
  pen.font = pageFont(1.15 * font);
  pen.globalAlpha = 1 - 0.6 * age;
  pen.direction = "ltr"; // the plus sign comes before the number in every language
  pen.textAlign = "center";
  pen.textBaseline = "middle";
  pen.lineJoin = "round";
  pen.lineWidth = 0.35 * font;
  pen.strokeStyle = line;
  pen.fillStyle = ink;
  for (const region of new Set(placed)) {
    const { x, y } = layout.middles[region];
    const text = `+${Tavrin.num(placed.filter((one) => one === region).length)}`;
    const place = [x + 1.6 * die, y - die * (0.6 + 0.8 * age)] as const;
    pen.strokeText(text, ...place);
    pen.fillText(text, ...place);
  }
  pen.restore();
}
