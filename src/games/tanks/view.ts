import { Tavrin } from "../../core/tavrin";
import type { Size } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import { paintAim, paintWind } from "../../game-kit/frames/throw/artillery-art";
import { fittedBoard } from "../../game-kit/page/share-board";
import type { Aim } from "../../game-kit/rules/ballistics";
import { about } from "./about";
import { paintField, paintImpact, paintShell, paintTank } from "./art";
import type { Flow } from "./game";
import { H, W } from "./ground";
import { hand, type Match, WIND } from "./match";

/** The greatest height of the view. Everything above the field is sky. */
const VIEW_H = 900;

/** The view is as wide as the field, and has as much sky above it as fits into the given size. */
export const viewShape = ({ width, height }: Size): Size => ({
  width: W,
  height: Tavrin.clamp(Math.floor((W * height) / width) || H, H, VIEW_H),
});

const gauge = () => ({
  x: W / 2,
  y: 432,
  width: 140,
  height: 20,
  reach: 50,
  calm: Tavrin.t("calm"),
});

function paintMatch(pen: Pen, M: Match, height: number, aim: Aim | null): void {
  paintField(pen, M.h, height);
  for (const seat of [0, 1]) {
    paintTank(pen, M, seat, (aim && seat === M.turn ? aim : M.last[seat]).angle);
  }
}

export interface Moment {
  now: number;
  height: number; // of the view
  zoom: number;
  aim: Aim | null; // of the seat on turn
}

/** Paints the match as it is now; returns whether anything is moving besides a shot. */
export function paintPlay(pen: Pen, flow: Flow, { now, height, zoom, aim }: Moment): boolean {
  const { G, flight } = flow.play();
  const { M } = G;
  paintMatch(pen, M, height, aim);
  if (aim) {
    const look = {
      length: 20 + 0.8 * aim.power,
      width: 3,
      color: about.color,
      fontSize: 14 * zoom,
    };
    paintAim(pen, hand(M, M.turn), M.turn, aim, look);
  }
  if (flight) for (const path of flight.sim.paths) paintShell(pen, path, now - flight.t0);
  const isAnimated = paintImpact(pen, G, now, zoom);
  paintWind(pen, gauge(), M.wind / WIND, zoom);
  return isAnimated;
}

export const cardPaint = (M: Match) =>
  fittedBoard({ width: W, height: H }, (pen) => {
    pen.beginPath();
    pen.rect(0, 0, W, H);
    pen.clip();
    paintMatch(pen, M, H, null);
    paintWind(pen, gauge(), M.wind / WIND);
  });
