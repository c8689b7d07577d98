import { Tavrin } from "../../core/tavrin";
import { makeCanvas, penOf, type Stamp } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import { makeFloatingWords, pageFont, writeWord } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { speedOf } from "./beetles";
import type { MuncherEngine } from "./engine";
import { drawBeetle, drawMuncher } from "./figures";
import { drawFood, HEIGHT, middle, paintGarden, TILE, WIDTH } from "./garden";
import type { Maze, Tile, Walker } from "./maze";
import { DARK, LIGHT, type Palette } from "./palette";
import type { Beetle, MuncherRun } from "./run";

const WORDS_Y = middle(11); // the row under the den: no maze has seeds in the middle of it
const WORD_SIZE = 17;
const LEAVING_STEPS = 24; // in which a beetle is seen climbing out of the den

const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);

/** The maze on the page. `redraw` is called when its size or colours have changed. */
export function makeMazeView(
  { DT, DYING, LEVELS, pos }: MuncherEngine,
  text: { label: string; ready: string },
  redraw: () => void,
) {
  const { label } = text;
  const board = makeCanvas({ prefix: "mu", label, width: WIDTH, height: HEIGHT, redraw });
  const words = makeFloatingWords(0.9);
  let garden: { M: Maze; stamp: Stamp } | null = null; // cached for the maze drawn last

  function gardenOf(M: Maze): Stamp {
    if (garden?.M === M) return garden.stamp;
    const stamp = board.stamp(WIDTH, HEIGHT, (pen) => {
      pen.translate(-WIDTH / 2, -HEIGHT / 2);
      paintGarden(pen, palette(), M);
    });
    garden = { M, stamp };
    return stamp;
  }

  /** Where a walker is, `further` tiles on from its last step. */
  const placeOf = ({ x, y, d, t }: Walker, further: number): Tile =>
    pos({ x, y, d, t: Math.min(1, t + further) });

  /** Where a beetle in the den is. At the end of its wait, it moves to the tile outside the gate. */
  function placeAtHome({ exit }: Maze, { x, y, wait }: Beetle, seconds: number): Tile {
    const way = Tavrin.clamp(1 - (wait - seconds / DT) / LEAVING_STEPS, 0, 1);
    return { x: x + (exit.x - x) * way, y: y + (exit.y - y) * way };
  }

  function draw(S: MuncherRun, ahead: number): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const colors = palette();
    const seconds = S.tick * DT + ahead;
    const isPlaying = !S.ready && !S.clear && !S.dying && !S.over;
    const walked = isPlaying ? ahead : 0;
    gardenOf(S.M)(WIDTH / 2, HEIGHT / 2);
    drawFood(pen, colors, S.food, seconds);

    for (const beetle of S.dying === 0 || S.dying > DYING - 30 ? S.ch : []) {
      const { x, y } =
        beetle.st === "home"
          ? placeAtHome(S.M, beetle, walked)
          : placeOf(beetle, speedOf(S, beetle) * walked);
      drawWalker(pen, middle(x), middle(y), () =>
        drawBeetle(pen, colors, beetle, S.fright, seconds),
      );
    }

    const { x, y } = placeOf(S.p, LEVELS[S.level].me * walked);
    const chomp = isPlaying && S.p.d >= 0 ? Math.abs(Math.sin(0.35 * S.tick)) : 0.3;
    if (S.dying > 0) drawFall(pen, S, middle(x), middle(y));
    else if (!S.won) {
      drawWalker(pen, middle(x), middle(y), () => drawMuncher(pen, colors, S.p.face, chomp));
    }

    const ink = { fill: colors.text, outline: colors.shade, edge: 4 };
    if (S.ready > 0) writeWord(pen, text.ready, WIDTH / 2, WORDS_Y, { ...ink, size: WORD_SIZE });
    words.draw(pen, ink);
  }

  /** In a tunnel, a walker appears at both edges. `paint` draws it around the origin. */
  function drawWalker(pen: Pen, x: number, y: number, paint: () => void): void {
    for (let copy = x - WIDTH; copy < WIDTH + TILE; copy += WIDTH) {
      if (copy <= -TILE) continue;
      pen.save();
      pen.translate(copy, y);
      paint();
      pen.restore();
    }
  }

  function drawFall(pen: Pen, { dying, p }: MuncherRun, x: number, y: number): void {
    const progress = 1 - dying / DYING;
    if (progress >= 0.85) return;
    pen.save();
    pen.translate(x, y);
    pen.rotate(9 * progress);
    pen.scale(1 - progress, 1 - progress);
    drawMuncher(pen, palette(), p.face, 1);
    pen.restore();
  }

  /** The font size at which a message fits across the maze. */
  function sizeFor(said: string): number {
    const pen = penOf(board.canvas);
    pen.font = pageFont(WORD_SIZE);
    const fitting = Math.floor((WORD_SIZE * (WIDTH - 24)) / pen.measureText(said).width);
    return Tavrin.clamp(fitting, 9, WORD_SIZE);
  }

  return {
    board,
    draw,
    words,
    say: (said: string, life: number): void =>
      words.add({ text: said, x: WIDTH / 2, y: WORDS_Y, rise: 6, size: sizeFor(said), life }),
    /** Shows the points for a beetle, floating up from where it was caught. */
    showPoints: (points: string, { x, y }: Tile): void =>
      words.add({ text: points, x: middle(x), y: middle(y), rise: 10, size: 11, life: 1 }),
    /** Paints the share card: the last maze, with the food that was left. */
    paint: ({ M, food }: MuncherRun) =>
      sceneCard(
        board,
        () => palette().floor,
        (pen) => {
          paintGarden(pen, palette(), M);
          drawFood(pen, palette(), food, 0);
        },
      ),
  };
}
