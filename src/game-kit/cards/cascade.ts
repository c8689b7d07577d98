import { Tavrin } from "../../core/tavrin";
import { makeFrameLoop } from "../time/timing";
import { paintCard, readInk } from "./card-art";

/** A card that waits to fly, on the pile where it lies. */
export interface Flier {
  card: number;
  x: number; // its left upper corner, in pixels of the board
  y: number;
  /** It takes off: its pile shows it no longer. */
  leave?(): void;
}

export interface CascadeOptions {
  board: HTMLElement;
  /** Of its drawing surface. */
  className: string;
  /** The first one flies first. */
  cards: Flier[];
  cardWidth: number;
  /** Steps from one start to the next; a step is a sixtieth of a second. */
  every: number;
  /** Until the first start, in ms: the last card that was played has to land. */
  delay: number;
  /** Paints a card as a drawn table does; a plain face without it. */
  paint?(pen: CanvasRenderingContext2D, card: number, x: number, y: number): void;
}

export interface Cascade {
  /** Kept when the last card is gone, the player taps, or the time is over. */
  over: Promise<void>;
  stop(): void;
}

interface Flight extends Flier {
  vx: number; // pixels a step
  vy: number;
}

const LONGEST = 5000; // ms
const GRAVITY = 0.6; // pixels a step, each step
const BOUNCE = 0.72; // the speed that a bounce leaves

/** The end of a won patience: its cards leap off their piles, bounce, and leave trails. */
export function cascade(options: CascadeOptions): Cascade {
  const { board, className, cards, cardWidth, every, delay } = options;
  const { clientWidth: width, clientHeight: height } = board;
  const canvas = Tavrin.el("canvas", { class: className });
  const g = canvas.getContext("2d");
  if (Tavrin.ui.reduceMotion() || !width || !height || !g) {
    return { over: Promise.resolve(), stop() {} };
  }
  const ratio = Math.min(devicePixelRatio || 1, 2); // finer than this costs and does not show
  canvas.width = Math.round(width * ratio);
  canvas.height = Math.round(height * ratio);
  g.scale(ratio, ratio);

  const ink = readInk();
  const paint = options.paint ?? ((pen, card, x, y) => paintCard(pen, ink, card, x, y, cardWidth));
  const floor = height - 1.4 * cardWidth;
  const waiting = cards.slice();
  let flying: Flight[] = [];
  let steps = 0;

  /** The surface is never cleared: what was painted before is the trail. */
  function step(pen: CanvasRenderingContext2D): void {
    const next = steps++ % every === 0 ? waiting.shift() : undefined;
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
      if ((!waiting.length && !flying.length) || now - start > LONGEST) stop();
      return canvas.isConnected;
    },
  });
  canvas.addEventListener("pointerdown", stop);
  board.appendChild(canvas);
  loop.start();
  return { over, stop };
}
