import { Tavrin } from "../../core/tavrin";
import { writeScores } from "../../game-kit/frames/duel/duel-art";
import type { AirHockeyEngine } from "./engine";

type Pen = CanvasRenderingContext2D;

/** The seats' colours, bottom first. They glow on a table that is dark in both themes. */
export const NEON = ["#2DE2E6", "#FF3FD8"] as const;

const MARKING = "rgba(140,160,255,.28)";
const CORNER_RADIUS = 22;

/** Makes everything drawn next glow, unless motion is reduced. */
function glow(pen: Pen, color: string, blur: number): void {
  pen.shadowColor = color;
  // canvas shadows are measured in pixels and ignore the pen's scale
  pen.shadowBlur = Tavrin.ui.reduceMotion() ? 0 : blur * pen.getTransform().a;
}

function circle(pen: Pen, x: number, y: number, radius: number): void {
  pen.beginPath();
  pen.arc(x, y, radius, 0, 2 * Math.PI);
}

/** Paints the rink, mallets and puck in the engine's units. */
export function makeRinkArt({ W, H, RP, RM, GOAL }: AirHockeyEngine) {
  function paintIce(pen: Pen): void {
    const night = pen.createRadialGradient(W / 2, H / 2, 40, W / 2, H / 2, 0.7 * H);
    night.addColorStop(0, "#141A45");
    night.addColorStop(1, "#070A1F");
    pen.fillStyle = night;
    pen.fillRect(0, 0, W, H);

    pen.strokeStyle = MARKING;
    pen.lineWidth = 2;
    pen.beginPath();
    pen.moveTo(0, H / 2);
    pen.lineTo(W, H / 2);
    pen.stroke();
    circle(pen, W / 2, H / 2, 54);
    pen.stroke();
    for (const end of [0, H]) {
      circle(pen, W / 2, end, GOAL / 2 + 6);
      pen.stroke();
    }
  }

  /** Each seat's boards run from its goalposts around the corners to the centre line. */
  function paintBoards(pen: Pen): void {
    const inset = 2.5;
    pen.lineWidth = 5;
    pen.lineCap = "round";
    for (const seat of [0, 1]) {
      const end = seat === 0 ? H - inset : inset;
      pen.strokeStyle = NEON[seat];
      glow(pen, NEON[seat], 14);
      for (const side of [-1, 1]) {
        const edge = W / 2 + side * (W / 2 - inset);
        pen.beginPath();
        pen.moveTo(W / 2 + (side * GOAL) / 2, end);
        pen.arcTo(edge, end, edge, H / 2, CORNER_RADIUS);
        pen.lineTo(edge, H / 2);
        pen.stroke();
      }
    }
    pen.shadowBlur = 0;
  }

  function paintTable(pen: Pen): void {
    paintIce(pen);
    paintBoards(pen);
  }

  function paintMallet(pen: Pen, x: number, y: number, color: string): void {
    glow(pen, color, 18);
    pen.strokeStyle = color;
    pen.lineWidth = 5;
    circle(pen, x, y, RM - 3);
    pen.stroke();
    pen.fillStyle = "rgba(255,255,255,.08)";
    pen.fill();
    pen.fillStyle = color;
    circle(pen, x, y, 9);
    pen.fill();
    pen.shadowBlur = 0;
  }

  function paintPuck(pen: Pen, x: number, y: number): void {
    glow(pen, "#FFFFFF", 16);
    pen.fillStyle = "#F4F7FF";
    circle(pen, x, y, RP);
    pen.fill();
    pen.shadowBlur = 0;
    pen.strokeStyle = "rgba(20,26,69,.5)";
    pen.lineWidth = 2;
    circle(pen, x, y, RP - 5);
    pen.stroke();
  }

  /** Writes each person's score faintly on their own half, the right way up for them. */
  const paintScores = (pen: Pen, score: readonly number[]): void =>
    writeScores(pen, { width: W, height: H }, score, 88, "rgba(255,255,255,.1)");

  return { paintTable, paintMallet, paintPuck, paintScores };
}
