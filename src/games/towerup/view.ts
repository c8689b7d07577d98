/*
 * Paints the tower on a canvas from two sources: the engine's tower for what stands, and the
 * effects' shared state for the camera, the sky, the flash and the falling pieces. It only reads
 * both. Later shapes cover earlier ones, so `draw` works from back to front: sky, pieces behind,
 * floors, sliding block, pieces in front, figures. The share card reuses the floors without the
 * sliding block and the animations.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import { writePlain } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { type BoxPainter, boxPainter, drawClouds, HEIGHT, skyFill, WIDTH } from "./blocks";
import type { Effects } from "./effects";
import type { Tower, TowerUpEngine } from "./engine";

const FLOORS_SEEN = 35;

/** The tower on the page. Calls `redraw` when its size or colours have changed. */
export function makeTowerView(
  { BH, height, top, hueAt, curPos }: TowerUpEngine,
  effects: Effects,
  text: { label: string; perfect: string },
  redraw: () => void,
) {
  const { num } = Tavrin;
  const { label } = text;
  const board = makeCanvas({ prefix: "tw", label, width: WIDTH, height: HEIGHT, redraw });

  function draw(tower: Tower): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const isDark = Tavrin.isDark();
    const { camY, hueShown, flash } = effects;
    const painter = boxPainter(pen, camY, isDark);
    const floors = height(tower);
    pen.fillStyle = skyFill(pen, HEIGHT, hueShown, isDark);
    pen.fillRect(0, 0, WIDTH, HEIGHT);
    drawClouds(pen, camY, isDark);

    drawFalls(pen, painter, tower, "behind");
    drawFloors(painter, tower, effects);
    if (flash > 0) painter.ring(top(tower), floors * BH, flash);
    // After a miss `cur` still holds the block, but by then it is among the falls and would appear
    // twice.
    if (!tower.over) {
      painter.box(curPos(tower), floors * BH, (floors + 1) * BH, hueAt(tower, floors + 1));
    }
    drawFalls(pen, painter, tower, "in front");
    writeFigures(pen, floors, isDark ? "rgba(244,238,228,.92)" : "rgba(31,26,23,.85)");
  }

  function drawFloors({ box }: BoxPainter, tower: Tower, newest = { settle: 0, flash: 0 }): void {
    const floors = height(tower);
    box(tower.blocks[0], -900, 0, hueAt(tower, 0));
    // With 40 floors this runs from 6 to 40, the newest 35; with 10 it starts at 1, as the plinth
    // is already painted.
    for (let i = Math.max(1, floors + 1 - FLOORS_SEEN); i <= floors; i++) {
      // Only the upper edge goes down, by 3 units after a perfect drop and 1.8 after a cut, and
      // comes back as `settle` fades.
      const pressed = i === floors ? 3 * newest.settle : 0;
      const glow = i === floors ? newest.flash : 0;
      box(tower.blocks[i], (i - 1) * BH, i * BH - pressed, hueAt(tower, i), glow);
    }
  }

  function drawFalls(pen: Pen, { box }: BoxPainter, tower: Tower, side: "behind" | "in front") {
    const { x, z } = top(tower);
    for (const fall of effects.falls) {
      // A smaller x + z counts as farther back. A piece at z = -98, cut from a floor now centred
      // at z = -48 with the same x, goes behind; one that hung over on the positive side goes in
      // front, and so does one with an equal sum.
      if (side !== (fall.x + fall.z < x + z ? "behind" : "in front")) continue;
      pen.globalAlpha = fall.a;
      box(fall, fall.y, fall.y + BH, fall.hue);
    }
    // Otherwise whatever is painted next would be as faint as the last piece.
    pen.globalAlpha = 1;
  }

  function writeFigures(pen: Pen, floors: number, fill: string): void {
    writePlain(pen, num(floors), WIDTH / 2, 18, { size: 44, weight: 800, fill });
    const { pop, streak } = effects;
    // `pop` does reach exactly 0, because the effects stop it there.
    if (pop === 0) return;
    const word = streak > 1 ? `${text.perfect}  ×${num(streak)}` : text.perfect;
    // The word stays fully opaque until `pop` falls below 0.625, while its position moves from 74
    // to 64.
    pen.globalAlpha = Math.min(1, 1.6 * pop);
    writePlain(pen, word, WIDTH / 2, 64 + 10 * pop, { size: 17, weight: 700, fill });
    pen.globalAlpha = 1;
  }

  /** Paints the top of a finished tower on the share card. */
  function paint(tower: Tower) {
    // The camera is set to the tower's full height and not read from the effects, where it may
    // still be on its way.
    const floors = height(tower);
    return sceneCard(
      board,
      (pen, high) => skyFill(pen, high, hueAt(tower, floors), Tavrin.isDark()),
      (pen) => drawFloors(boxPainter(pen, floors * BH, Tavrin.isDark()), tower),
    );
  }

  return { board, draw, paint };
}
