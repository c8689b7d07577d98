import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { NEON } from "./art";
import type { AirHockeyEngine } from "./engine";
import type { Match, Point } from "./rink";

type Pen = CanvasRenderingContext2D;

const GOAL_MS = 600;
const KNOCK_MS = 260;
const TAIL = 9; // frames that the puck's tail goes back
const DOTS = 2; // of light for each of them

/** A light that goes out by itself. */
interface Light extends Point {
  since: number; // the time of the frame in which it came on, ms
  color: string;
}

/** What play lights up: the half in which a goal fell, the place of a knock, the puck's way. */
export function makeRinkLights({ W, H, RP }: AirHockeyEngine, board: BoardCanvas) {
  const goal: Light = { x: 0, y: 0, since: Number.NEGATIVE_INFINITY, color: "" };
  const knock: Light = { ...goal };
  const tail: Point[] = Array.from({ length: TAIL }, () => ({ x: W / 2, y: H / 2 }));
  const dots = NEON.map((color) =>
    board.stamp(3 * RP, 3 * RP, (pen) => {
      const soft = pen.createRadialGradient(0, 0, 0, 0, 0, 1.4 * RP);
      soft.addColorStop(0, color);
      soft.addColorStop(1, `${color}00`);
      pen.fillStyle = soft;
      pen.fillRect(-1.5 * RP, -1.5 * RP, 3 * RP, 3 * RP);
    }),
  );

  /** Lights the half of the seat that let the goal in, in the scorer's colour. */
  function lightGoal(scorer: number, now: number): void {
    goal.y = scorer === 0 ? 0 : H / 2;
    goal.color = NEON[scorer];
    goal.since = now;
  }

  function lightKnock({ puck, touched }: Match, now: number): void {
    knock.x = puck.x;
    knock.y = puck.y;
    knock.color = NEON[touched];
    knock.since = now;
  }

  function drawGoal(pen: Pen, now: number): void {
    const part = (now - goal.since) / GOAL_MS;
    if (part >= 1) return;
    pen.globalAlpha = 0.35 * (1 - part);
    pen.fillStyle = goal.color;
    pen.fillRect(0, goal.y, W, H / 2);
    pen.globalAlpha = 1;
  }

  function drawKnock(pen: Pen, now: number): void {
    const part = (now - knock.since) / KNOCK_MS;
    if (part >= 1) return;
    pen.globalAlpha = 0.6 * (1 - part);
    pen.strokeStyle = knock.color;
    pen.lineWidth = 5 - 4 * part;
    pen.beginPath();
    pen.arc(knock.x, knock.y, RP * (1 + 1.6 * part), 0, 2 * Math.PI);
    pen.stroke();
    pen.globalAlpha = 1;
  }

  /** The puck is at x, y now; its tail has the colour of the seat that sent it. */
  function drawTail(pen: Pen, x: number, y: number, touched: number): void {
    const newest = tail[TAIL - 1]; // the oldest one serves again
    newest.x = x;
    newest.y = y;
    tail.copyWithin(1, 0);
    tail[0] = newest;
    if (touched < 0) {
      // somebody put it down here
      for (const point of tail) Object.assign(point, newest);
      return;
    }
    const dot = dots[touched];
    for (let i = (TAIL - 1) * DOTS - 1; i > 0; i--) {
      const from = tail[Math.floor(i / DOTS)];
      const to = tail[Math.floor(i / DOTS) + 1];
      const part = (i % DOTS) / DOTS;
      pen.globalAlpha = 0.3 * (1 - i / ((TAIL - 1) * DOTS));
      dot(from.x + part * (to.x - from.x), from.y + part * (to.y - from.y));
    }
    pen.globalAlpha = 1;
  }

  return { lightGoal, lightKnock, drawGoal, drawKnock, drawTail };
}
