import type { BoardPainter } from "../../../core/look/share-card";
import type { Size } from "../../boards/canvas";
import type { Pen } from "../../boards/shapes";

/**
 * Draws a scene on the card that is shared: in units of its own, as large as there is room for, on a
 * ground that fills that room.
 */
export const sceneCard =
  (
    scene: Size,
    ground: (pen: Pen, height: number) => string | CanvasGradient,
    paint: (pen: Pen) => void,
  ): BoardPainter =>
  (pen, width, height) => {
    const scale = Math.min(width / scene.width, height / scene.height);
    pen.fillStyle = ground(pen, height);
    pen.fillRect(0, 0, width, height);
    pen.translate((width - scale * scene.width) / 2, (height - scale * scene.height) / 2);
    pen.scale(scale, scale);
    pen.beginPath();
    pen.rect(0, 0, scene.width, scene.height);
    pen.clip();
    paint(pen);
  };
