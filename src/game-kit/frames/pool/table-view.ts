import type { BoardPainter } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { CueLibrary } from "../../../cue/cue";
import type { Ball, Point, Run, Sink, Table } from "../../../cue/records";
import { makeSurface, type Shape, type Size } from "../../boards/canvas";
import { followColors } from "../../boards/page-colors";
import { type Pen, strokeRing } from "../../boards/shapes";
import { svgElement } from "../../boards/svg";
import { fittedBoard } from "../../page/share-board";
import { ahead } from "../../rules/shots/points";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { CueState, TableLook } from "./pool-parts";
import { paintAim, paintCue, paintTable, type TableColors, tableColors } from "./table-art";

/** What is on the table now. */
export interface TableScene<Frame> {
  F: Frame;
  run: Run | null; // the shot being shown
  cue: CueState | null; // null while nobody is aiming
  isPlacing: boolean; // a person has the cue ball in hand
}

export interface TableViewOptions<Frame> {
  prefix: string;
  engine: { Cue: CueLibrary; T: Table };
  look: TableLook<Frame>;
  redraw(): void;
}

/** The table is only turned if that makes it larger by this factor. */
const WORTH_TURNING = 1.08;

/** The table on the screen: horizontal with its head on the left, or upright with its head below. */
export function makeTableView<Frame extends PoolFrame>(options: TableViewOptions<Frame>) {
  const { prefix, look, redraw } = options;
  const { Cue, T } = options.engine;
  const { rail } = look;
  const whole = { width: T.L + 2 * rail, height: T.W + 2 * rail };
  let colors: TableColors | null = null; // read when first needed
  let sinks: Sink[] = [];
  let isUpright = false;

  // set up first, so that it runs before the surface redraws itself
  followColors(() => {
    colors = null;
  });
  const board = makeSurface({ prefix, label: look.label, shape, redraw });

  /** Turns the table, either way, when that makes it clearly larger. */
  function shape({ width, height }: Size): Shape {
    const lying = Math.min(width / whole.width, height / whole.height);
    const upright = Math.min(width / whole.height, height / whole.width);
    isUpright = upright > (isUpright ? 1 / WORTH_TURNING : WORTH_TURNING) * lying;
    return { ...whole, turns: isUpright ? 3 : 0 };
  }

  /** A ball that is put back on the table appears there when it has sunk. */
  const isDropping = (id: number) => sinks.some((sink) => sink.id === id);

  /** The cue ball is painted last: a bot that has it in hand lifts it over the others. */
  function paintBalls(pen: Pen, balls: Ball[], upright: number): void {
    for (let i = 1; i <= balls.length; i++) {
      const { id, x, y, inPlay } = balls[i % balls.length];
      if (!inPlay || isDropping(id)) continue;
      pen.save();
      pen.translate(x, y);
      look.paintBall(pen, id, upright);
      pen.restore();
    }
  }

  function paintSinks(pen: Pen, now: number): void {
    for (const sink of sinks) {
      const { x, y, k, a } = Cue.sinkAt(T, sink, Math.max(0, (now - sink.t0) / Cue.SINK_MS));
      pen.save();
      pen.globalAlpha = a;
      pen.transform(k, 0, 0, k, x, y);
      look.paintBall(pen, sink.id, board.upright());
      pen.restore();
    }
  }

  function sightOf(F: Frame, angle: number, bad: string) {
    const [ball] = F.balls;
    const contact = Cue.aim(T, F.balls, ball.x, ball.y, angle, 0);
    const met = F.balls.find(({ id }) => id === contact.ball);
    const wrong = met && !look.isOn(F, met.id) ? bad : null;
    return { from: ahead(ball, angle, T.r), contact, met, wrong };
  }

  function paintRings(pen: Pen, { F, isPlacing }: TableScene<Frame>, gold: string): void {
    const ringed = look.ringed?.(F);
    const on = F.balls.find(({ id, inPlay }) => inPlay && id === ringed);
    if (on) strokeRing(pen, "rgba(255,255,255,.55)", 0.35, on.x, on.y, 1.6 * T.r);
    if (!isPlacing) return;
    pen.setLineDash(look.inHand.dashes);
    strokeRing(pen, gold, look.inHand.width, F.balls[0].x, F.balls[0].y, look.inHand.radius);
    pen.setLineDash([]);
  }

  function draw(scene: TableScene<Frame>, now: number): void {
    if (!board.isFitted()) return;
    const { F, run } = scene;
    if (sinks.length > 0) sinks = sinks.filter(({ t0 }) => now - t0 < Cue.SINK_MS);
    const cue = isDropping(0) ? null : scene.cue;
    const pen = board.begin();
    colors ??= tableColors(prefix);
    pen.clearRect(0, 0, whole.width, whole.height);
    pen.translate(rail, rail);
    paintTable(pen, T, look, colors);
    if (cue) paintAim(pen, T, look, sightOf(F, cue.aimA, colors.bad));
    paintBalls(pen, (run ?? F).balls, board.upright());
    if (!run && !F.over && !isDropping(0)) paintRings(pen, scene, colors.gold);
    if (cue) paintCue(pen, T, look, F.balls[0], cue);
    paintSinks(pen, now);
  }

  return {
    box: board.box,
    canvas: board.canvas,
    draw,
    /** CSS pixels per table unit. */
    scale: board.scale,
    /** The point of the table under a pointer. */
    toTable(pointer: { clientX: number; clientY: number }): Point {
      const { x, y } = board.pointAt(pointer);
      return { x: x - rail, y: y - rail };
    },
    /** Converts an offset on the screen to one on the table. */
    wayOnTable: (x: number, y: number): Point => (board.turns() === 0 ? { x, y } : { x: -y, y: x }),
    /** Starts showing how the balls sink that dropped in the run's last step. */
    sink(run: Run, now: number): void {
      if (!Tavrin.ui.reduceMotion()) sinks.push(...Cue.sinksOf(run, now));
    },
    isSinking: () => sinks.length > 0,
    /** Returns the painter that draws these balls on the share card. */
    cardPaint: (balls: Ball[]): BoardPainter =>
      fittedBoard(whole, (pen) => {
        pen.translate(rail, rail);
        paintTable(pen, T, look, tableColors(prefix));
        paintBalls(pen, balls, 0);
      }),
  };
}

export type TableView = Omit<ReturnType<typeof makeTableView>, "draw">;

/** Visible around a black ball on a dark card, and around a white one on a light card. */
const CHIP_RIM = "rgba(128,120,110,.8)";

/** A small ball for a player's card. `fill` is markup of a filled disc of radius 18 around 22, 22. */
export function chipBall(fill: string): SVGElement {
  const rim = `<circle cx="22" cy="22" r="18" fill="none" stroke="${CHIP_RIM}" stroke-width="2"/>`;
  return svgElement("svg", { class: "tv-pool__chip", viewBox: "0 0 44 44" }, fill + rim);
}

/** The markup of such a disc in one colour. */
export const chipDisc = (color: string): string =>
  `<circle cx="22" cy="22" r="18" fill="${color}"/>`;
