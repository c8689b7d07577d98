import { Tavrin } from "../../core/tavrin";
import { makeFrameLoop } from "../time/timing";
import { drawFigures, paintCard, readInk } from "./card-art";

/** A card that is going to fly, and where it starts. */
export interface Flier {
  card: number;
  x: number; // its top left corner, in pixels of the board
  y: number;
  /** Called when it takes off: removes it from its pile. */
  leave?(): void;
}

export interface CascadeOptions {
  board: HTMLElement;
  /** The class of the canvas. */
  className: string;
  /** In the order in which they fly. */
  cards: Flier[];
  cardWidth: number;
  /** Steps from one start to the next; there are 60 steps per second. */
  stepsBetween: number;
  /** Time before the first start, in ms: the last card that was played has to land. */
  delay: number;
  /** Paints a card the way that its table does; by default its face is painted. */
  paint?(pen: CanvasRenderingContext2D, card: number, x: number, y: number): void;
}

export interface Cascade {
  /** Resolves when the last card is gone, the player taps, the board is resized, or the time is up. */
  over: Promise<void>;
  stop(): void;
}

interface Flight extends Flier {
  vx: number; // pixels per step
  vy: number;
}

/** Paints faces like those on the table. */
function facePainter(board: HTMLElement, width: number): NonNullable<CascadeOptions["paint"]> {
  const ink = readInk();
  const card = Tavrin.$(".tv-pcard", board);
  if (card) {
    const { backgroundColor, borderTopColor } = getComputedStyle(card);
    ink.face = backgroundColor;
    ink.line = borderTopColor;
  }
  const figureOf = drawFigures(ink, width);
  return (pen, card, x, y) => paintCard(pen, ink, card, x, y, width, figureOf(card));
}

const TIME_LIMIT_MS = 5000;
const GRAVITY = 0.6; // pixels per step, added in each step
const BOUNCE = 0.72; // fraction of the speed that a bounce keeps

/** Celebrates a won patience: its cards jump off their piles, bounce, and leave trails. */
export function cascade(options: CascadeOptions): Cascade {
  const { board, className, cards, cardWidth, stepsBetween, delay } = options;
  const { clientWidth: width, clientHeight: height } = board;
  const canvas = Tavrin.el("canvas", { class: className });
  const g = canvas.getContext("2d");
  if (Tavrin.ui.reduceMotion() || !width || !height || !g) {
    return { over: Promise.resolve(), stop() {} };
  }
  const ratio = Math.min(devicePixelRatio || 1, 2); // more costs time and doesn't show
  canvas.width = Math.round(width * ratio);
  canvas.height = Math.round(height * ratio);
  g.scale(ratio, ratio);

  const paint = options.paint ?? facePainter(board, cardWidth);
  const floor = height - 1.4 * cardWidth;
  const waiting = cards.slice();
  let flying: Flight[] = [];
  let steps = 0;

  /** The canvas is never cleared: what was painted before forms the trails. */
  function step(pen: CanvasRenderingContext2D): void {
    const next = steps++ % stepsBetween === 0 ? waiting.shift() : undefined;
    if (next) {
      next.leave?.();
      const side = Math.random() < 0.5 ? -1 : 1;
      flying.push({ ...next, vx: side * (2 + 4 * Math.random()), vy: -6 * Math.random() });
    }
    for (const flight of flying) {
      flight.vy += GRAVITY;
      flight.x += flight.vx;
      flight.y += flight.vy;
      if (flight.y > floor) {
        flight.y = floor;
        flight.vy *= -BOUNCE;
      }
      paint(pen, flight.card, flight.x, flight.y);
    }
    flying = flying.filter(({ x }) => x > -cardWidth && x < width);
  }

  let finish = () => {};
  const over = new Promise<void>((resolve) => {
    finish = resolve;
  });
  function stop(): void {
    canvas.remove();
    finish();
  }

  const start = performance.now() + delay;
  const loop = makeFrameLoop({
    step: 1 / 60,
    frame({ steps: due, now }) {
      for (let i = 0; i < due && now >= start; i++) step(g);
      const isResized = board.clientWidth !== width || board.clientHeight !== height;
      if ((!waiting.length && !flying.length) || now - start > TIME_LIMIT_MS || isResized) stop();
      return canvas.isConnected;
    },
  });
  canvas.addEventListener("pointerdown", stop);
  board.appendChild(canvas);
  loop.start();
  return { over, stop };
}
