import { Tavrin } from "../../core/tavrin";
import { penOf } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import { stepAt } from "../../game-kit/frames/throw/artillery";
import { paintBlast, paintSky, paintWind } from "../../game-kit/frames/throw/artillery-art";
import type { Flight } from "../../game-kit/frames/throw/throw-parts";
import { facing } from "../../game-kit/rules/ballistics";
import { paintBanana, paintGorilla, paintSkyline, paintSun, palette, SUN } from "./art";
import { type City, H, W, WIND } from "./city";
import type { Banana, Game } from "./game";

const THROW_POSE_MS = 260;
const DANCE_STEP_MS = 220;

const nearSun = ([x, y]: number[]) => Math.hypot(x - SUN.x, y - SUN.y) < 30;

/** Draws the city, the gorillas and the bananas. */
export function makeCityView(calm: string) {
  const gauge = { x: W / 2, y: 552, width: 148, height: 22, reach: 52, calm };
  const layer = Tavrin.el("canvas");
  let painted: { city: City; holes: number; scale: number } | null = null;
  let isFirst = true; // whether the next frame is the first in this size and these colours

  /** Draws the skyline from a cached layer, or directly if that makes the first frame appear sooner. */
  function drawSkyline(pen: Pen, city: City): void {
    if (isFirst && city.holes.length === 0) paintSkyline(pen, city);
    else pen.drawImage(skyline(city, pen.getTransform().a), 0, 0, W, H);
    isFirst = false;
  }

  function skyline(city: City, scale: number): HTMLCanvasElement {
    const holes = city.holes.length;
    if (painted?.city === city && painted.holes === holes && painted.scale === scale) return layer;
    painted = { city, holes, scale };
    layer.width = Math.round(W * scale);
    layer.height = Math.round(H * scale);
    const pen = penOf(layer);
    pen.scale(layer.width / W, layer.height / H);
    paintSkyline(pen, city);
    return layer;
  }

  function raisedArm({ M, dance }: Game, seat: number, now: number, thrownAt?: number): number {
    if (dance !== undefined) {
      const step = Tavrin.ui.reduceMotion() ? 0 : Math.floor((now - dance) / DANCE_STEP_MS);
      return step % 2 ? -1 : 1;
    }
    const isThrowing = seat === M.turn && thrownAt !== undefined && now - thrownAt < THROW_POSE_MS;
    return isThrowing ? facing(seat) : 0;
  }

  /** Paints everything but the banana and explosions. Also used for the share card. */
  function paintCity(pen: Pen, G: Game, now: number, zoom = 1, flight?: Flight<Banana> | null) {
    const { city, roundWinner } = G.M;
    paintSky(pen, palette().sky, W, H);
    paintSun(pen, flight?.shot.path.some(nearSun) ?? false);
    drawSkyline(pen, city);
    for (const seat of roundWinner < 0 ? [0, 1] : [roundWinner]) {
      paintGorilla(pen, city.g[seat], raisedArm(G, seat, now, flight?.t0));
    }
    paintWind(pen, gauge, city.wind / WIND, zoom);
  }

  /** Paints a frame. Returns whether an animation is running. */
  function paint(pen: Pen, G: Game, now: number, zoom: number, flight: Flight<Banana> | null) {
    const { blast, dance } = G;
    paintCity(pen, G, now, zoom, flight);
    if (flight) {
      const { path } = flight.shot;
      paintBanana(pen, ...path[stepAt(path, now - flight.t0)], (now - flight.t0) / 90, zoom);
    }
    const isBig = blast?.kind === "gorilla";
    const age = blast ? Math.max(0, now - blast.t0) / (isBig ? 700 : 420) : 1;
    if (blast && age < 1) paintBlast(pen, { ...blast, r: isBig ? 46 : 26 }, age);
    return age < 1 || (dance !== undefined && !Tavrin.ui.reduceMotion());
  }

  return {
    paint,
    paintCity,
    /** Discards the cached skyline: the colours may have changed, or the device may have dropped it. */
    forget(): void {
      painted = null;
      isFirst = true;
    },
  };
}

export type CityView = ReturnType<typeof makeCityView>;
