import type { BoardPainter } from "../../core/look/share-card";
import { makeSurface } from "../../game-kit/boards/canvas";
import { fillRounded } from "../../game-kit/boards/shapes";
import { type Arena, COLOURS, MAXSEG, radius, type Snake } from "./arena";
import { drawFood, drawSnake, isSeen } from "./figures";
import { drawFloor } from "./floor";
import { drawHud, drawMap, type Overlay } from "./hud";
import { palette } from "./palette";

const WIDEST = 1900; // most units along the longer side
const MARGIN = 40; // units around the view in which things are still drawn

/** How many units the shorter side should show. */
const viewFor = ({ len }: Snake): number => 560 + Math.min(420, 22 * Math.sqrt(len));

/** The view of the arena, which follows the player's head. */
export function makeArenaView(label: string, redraw: () => void) {
  const board = makeSurface({ prefix: "wg", label, least: 60, redraw });
  const camera = { x: 0, y: 0, view: 0 };
  const before = new WeakMap<Snake, { pts: Float32Array; count: number }>(); // before the last step

  /** Must be called before every step, as bodies are drawn between their last two positions. */
  function remember({ snakes }: Arena): void {
    for (const snake of snakes) {
      if (!snake.alive) continue;
      const copy = before.get(snake) ?? { pts: new Float32Array(2 * MAXSEG), count: 0 };
      copy.pts.set(snake.pts);
      copy.count = snake.pts.length;
      before.set(snake, copy);
    }
  }

  function between(snake: Snake, share: number): (i: number) => number {
    const { pts } = snake;
    const copy = before.get(snake);
    return (i) => (copy && i < copy.count ? copy.pts[i] + (pts[i] - copy.pts[i]) * share : pts[i]);
  }

  /** `share` is how much of a step has passed since the last one, from 0 to 1. */
  function draw(S: Arena, share: number, overlay: Overlay): void {
    if (!board.isFitted()) return;
    const [player] = S.snakes;
    if (player.alive) {
      const at = between(player, share);
      camera.x = at(0);
      camera.y = at(1);
      camera.view += 0.05 * (viewFor(player) - camera.view);
    }
    const pen = board.begin();
    const colors = palette();
    const { width, height } = board;
    const zoom = Math.max(Math.min(width, height) / camera.view, Math.max(width, height) / WIDEST);
    const across = width / (2 * zoom) + MARGIN;
    const down = height / (2 * zoom) + MARGIN;
    const seen = {
      x0: camera.x - across,
      x1: camera.x + across,
      y0: camera.y - down,
      y1: camera.y + down,
    };

    pen.save();
    pen.transform(zoom, 0, 0, zoom, width / 2 - zoom * camera.x, height / 2 - zoom * camera.y);
    drawFloor(pen, colors, seen);
    drawFood(pen, colors, S.food, seen, performance.now() / 1000);
    for (let i = S.snakes.length - 1; i >= 0; i--) {
      const snake = S.snakes[i];
      const skin = i === 0 ? colors.player : colors.bots[snake.col & (COLOURS - 1)];
      if (snake.alive && isSeen(snake, seen)) drawSnake(pen, snake, skin, between(snake, share));
    }
    pen.restore();
    drawMap(pen, colors, board, S, camera);
    drawHud(pen, colors, board, overlay);
  }

  return {
    board,
    draw,
    remember,
    reset({ snakes: [player] }: Arena): void {
      Object.assign(camera, {
        x: player.pts[0],
        y: player.pts[1],
        view: viewFor(player),
      } satisfies Partial<typeof camera>);
    },
  };
}

/** Paints the player's wriggler, as it was at the end, on the share card. */
export const paintShare =
  (player: Snake): BoardPainter =>
  (pen, width, height) => {
    const [across, down] = [0, 1].map((axis) => {
      const places = player.pts.filter((_, i) => i % 2 === axis);
      const low = Math.min(...places);
      const high = Math.max(...places);
      return { middle: (low + high) / 2, size: Math.max(40, high - low + 2 * radius(player.len)) };
    });
    const zoom = Math.min((width - 40) / across.size, (height - 40) / down.size, 2.5);
    fillRounded(pen, palette().floor, 0, 0, width, height, 18);
    pen.save();
    pen.transform(
      zoom,
      0,
      0,
      zoom,
      width / 2 - zoom * across.middle,
      height / 2 - zoom * down.middle,
    );
    drawSnake(pen, player, palette().player, (i) => player.pts[i]);
    pen.restore();
  };
