import type { BoardPainter } from "../../../core/look/share-card";
import type { Size } from "../../boards/canvas";
import type { Pen } from "../../boards/shapes";

/**
 * Returns the painter that draws a scene on the share card: in the scene's own units, as large as it
 * fits, on a background that fills the board's box.
 */
export const sceneCard =
  (
    scene: Size,
    background: (pen: Pen, height: number) => string | CanvasGradient,
    paint: (pen: Pen) => void,
  ): BoardPainter =>
  (pen, width, height) => {
    const scale = Math.min(width / scene.width, height / scene.height);
    pen.fillStyle = background(pen, height);
    pen.fillRect(0, 0, width, height);
    pen.translate((width - scale * scene.width) / 2, (height - scale * scene.height) / 2);
    pen.scale(scale, scale);
    pen.beginPath();
    pen.rect(0, 0, scene.width, scene.height);
    pen.clip();
    paint(pen);
  };
