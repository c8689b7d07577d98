import { Tavrin } from "../../core/tavrin";
import { penOf } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import { drawCar } from "./car-art";
import type { CarId } from "./choices";
import type { Palette } from "./palette";
import type { Pose } from "./pose";

/** How much higher the bot's car is drawn, behind the road's edge, so that the two never coincide. */
const LANE = 0.45;
/** No part of a car is further from its centre than this, whichever way it is turned. */
const CAR_RADIUS = 2.6;

/**
 * Draws the bot's car in a race, half transparent. It is first painted on a separate canvas: if
 * each part were faded by itself, the wheels would show through the body.
 */
export function makeGhost() {
  const layer = Tavrin.el("canvas");
  const layerPen = penOf(layer);

  /** `pen` draws in metres; `scale` is the number of canvas pixels per metre. */
  return (pen: Pen, colors: Palette, car: CarId, pose: Pose, wind: number, scale: number): void => {
    const side = Math.ceil(2 * CAR_RADIUS * scale);
    if (layer.width !== side) {
      layer.width = side;
      layer.height = side;
    }
    layerPen.setTransform(1, 0, 0, 1, 0, 0);
    layerPen.clearRect(0, 0, side, side);
    layerPen.setTransform(
      scale,
      0,
      0,
      -scale,
      side / 2 - pose.x * scale,
      side / 2 + pose.y * scale,
    );
    drawCar(layerPen, colors, car, pose, wind);
    layerPen.setTransform(1, 0, 0, 1, 0, 0);
    layerPen.globalCompositeOperation = "source-atop";
    layerPen.globalAlpha = 0.6;
    layerPen.fillStyle = Tavrin.isDark() ? "#9FC2FF" : "#2F5FB8";
    layerPen.fillRect(0, 0, side, side);
    layerPen.globalCompositeOperation = "source-over";
    layerPen.globalAlpha = 1;

    pen.save();
    pen.translate(pose.x, pose.y + LANE);
    pen.scale(1 / scale, -1 / scale);
    pen.globalAlpha = 0.5;
    pen.drawImage(layer, -side / 2, -side / 2);
    pen.restore();
  };
}
