import type { Aim, Point, Table } from "../../../cue/records";
import { colorReader } from "../../boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  through,
} from "../../boards/shapes";
import { ahead } from "../../rules/shots/points";
import type { TableLook } from "./pool-parts";

type Look = Omit<TableLook<never>, "isOn" | "ringed">;

/** The colours of a table in the page's theme; the game's style sheet defines them. */
export function tableColors(prefix: string) {
  const read = colorReader();
  const own = (name: string) => read(`--${prefix}-${name}`);
  return {
    cloth: own("cloth"),
    cloth2: own("cloth-2"),
    rail: own("rail"),
    rail2: own("rail-2"),
    pocket: own("pocket"),
    line: own("line"),
    gold: read("--c-gold"),
    bad: read("--c-bad"),
  };
}

export type TableColors = ReturnType<typeof tableColors>;

const white = (alpha: number) => `rgba(255,255,255,${alpha})`;

/** Paints the rails, cloth, marks and pockets. */
export function paintTable(pen: Pen, T: Table, look: Look, colors: TableColors): void {
  const { L, W } = T;
  const { rail, band } = look;
  const inner = rail - 1;
  fillRounded(pen, colors.rail2, -rail, -rail, L + 2 * rail, W + 2 * rail, 0.9 * rail);
  fillRounded(pen, colors.rail, -inner, -inner, L + 2 * inner, W + 2 * inner, 0.8 * rail);
  pen.fillStyle = colors.cloth2;
  pen.fillRect(0, 0, L, W);
  pen.fillStyle = colors.cloth;
  pen.fillRect(band, band, L - 2 * band, W - 2 * band);
  look.paintMarks(pen, colors.line);
  T.pockets.forEach(({ x, y }, i) => {
    fillOval(pen, colors.pocket, x, y, i < 4 ? look.cornerHole * T.corner : T.side / 2);
  });
}

/** Makes a flat disc look like a ball, with a shadow under it and light on it. */
export function makeBallLight(
  r: number,
  { shadow, shine, fade, rim }: Record<"shadow" | "shine" | "fade" | "rim", number>,
) {
  let light: CanvasGradient | undefined;

  return {
    under: (pen: Pen) => fillOval(pen, `rgba(0,0,0,${shadow})`, 0.15 * r, 0.2 * r, r),
    over(pen: Pen): void {
      if (!light) {
        light = pen.createRadialGradient(-0.35 * r, -0.35 * r, 0.1 * r, 0, 0, r);
        light.addColorStop(0, white(shine));
        light.addColorStop(fade, white(0));
        light.addColorStop(1, `rgba(0,0,0,${rim})`);
      }
      pen.fillStyle = light;
      pen.beginPath();
      pen.arc(0, 0, r, 0, 2 * Math.PI);
      pen.fill();
    },
  };
}

function line(pen: Pen, color: string, width: number, from: Point, to: Point): void {
  beginLine(pen, color, width);
  through(pen, from.x, from.y, to.x, to.y);
  pen.stroke();
}

/** What a shot would do, up to its first contact. */
export interface Sight {
  from: Point; // the cue ball's edge
  contact: Aim;
  met: Point | undefined; // the ball that is hit
  wrong: string | null; // a warning colour, if that ball may not be hit first
}

export function paintAim(pen: Pen, { L, W, r }: Table, { aim }: Look, sight: Sight): void {
  const { from, contact, met, wrong } = sight;
  pen.save();
  pen.beginPath();
  pen.rect(-r, -r, L + 2 * r, W + 2 * r);
  pen.clip();
  line(pen, white(0.75), aim.line, from, contact);
  strokeRing(pen, white(0.9), aim.ghost, contact.x, contact.y, r);
  if (contact.ball !== null && met) {
    const objectWay = aim.objectWay[0] + aim.objectWay[1] * Math.cos(contact.cut);
    line(pen, wrong ?? white(0.85), aim.object, met, ahead(met, contact.obj, objectWay));
    if (wrong) {
      const { x, y } = contact;
      beginLine(pen, wrong, aim.object);
      for (const by of [aim.cross, -aim.cross]) {
        through(pen, x - by, y - aim.cross, x + by, y + aim.cross);
      }
      pen.stroke();
    }
    if (contact.cueSpeed > 0.05) {
      const glanceWay = aim.glanceWay[0] + aim.glanceWay[1] * contact.cueSpeed;
      pen.setLineDash([aim.dash, aim.dash]);
      line(pen, white(0.4), aim.glance, contact, ahead(contact, contact.cue, glanceWay));
    }
  }
  pen.restore();
}

/** Distance of the cue's tip from the cue ball's centre before a pull, in ball radii. */
export const TIP_GAP = 1.4;

/** Paints the cue behind the cue ball, drawn back according to the power. */
export function paintCue(
  pen: Pen,
  { r }: Table,
  { stick }: Look,
  ball: Point,
  { aimA, power }: { aimA: number; power: number },
): void {
  const tip = ahead(ball, aimA, -(TIP_GAP * r + 22 * power));
  const butt = ahead(tip, aimA, -stick.length);
  const shifted = ({ x, y }: Point) => ({ x: x + stick.shadow.x, y: y + stick.shadow.y });
  line(pen, "rgba(0,0,0,.25)", stick.shadow.width, shifted(tip), shifted(butt));

  const wood = pen.createLinearGradient(tip.x, tip.y, butt.x, butt.y);
  for (const [at, color] of stick.shades) wood.addColorStop(at, color);
  pen.strokeStyle = wood;
  pen.lineWidth = stick.width;
  pen.lineCap = "butt";
  pen.beginPath();
  through(pen, tip.x, tip.y, butt.x, butt.y);
  pen.stroke();
}
