/*
 * Draws the breakout field on a canvas and keeps short effects apart from the game state, which it
 * only reads. `shatter` and `squash` record when an effect began, and `draw` works out from the
 * clock how far it has come, so frames have to continue while `isMoving` is true. `draw` also
 * notes the paddle's position for `isStill`. The share card uses the same brick and play drawing,
 * without the effects.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import { writeWord } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { about } from "./about";
import { type Box, type BrickEvent, type Field, H, PH, PW, PY, R, W } from "./field";

const FLASH_MS = 220;
const SQUASH_MS = 140;

function readColors() {
  const read = colorReader();
  return {
    field: read("--bo-field") || "#F4F9FC",
    /** Indexed by the hits that a brick still takes, minus one. */
    bricks: [read("--bo-b1") || "#7CC3E6", about.color, read("--bo-b3") || "#23739B"],
    steel: read("--bo-steel") || "#9AA3AB",
    ball: read("--c-text") || "#2C2620",
    hint: read("--c-text-dim") || "#7C7063",
  };
}

function drawBrick(pen: Pen, color: string, { x, y, w, h }: Box, grown = 0): void {
  // Normally 1.5 units stay free on each side; with `grown` at 3 the brick reaches 1.5 beyond its
  // box instead.
  const inset = 1.5 - grown;
  fillRounded(pen, color, x + inset, y + inset, w - 2 * inset, h - 2 * inset, 4);
}

/** The field on the page. Calls `redraw` when its size or colours have changed. */
export function makeFieldView(label: string, redraw: () => void) {
  let colors = readColors();
  let flashes: (BrickEvent & { at: number })[] = [];
  // Infinitely long ago, so the first frames show no squash.
  let squashAt = Number.NEGATIVE_INFINITY;
  let drawnX = 0; // where the paddle was last drawn
  const board = makeCanvas({
    prefix: "bo",
    label,
    width: W,
    height: H,
    redraw() {
      // Colours are read again first, or the redraw would still use the old ones.
      colors = readColors();
      redraw();
    },
  });

  function drawBricks(pen: Pen, { bricks }: Field): void {
    for (const brick of bricks) {
      if (brick.hp > 0) {
        // A brick with 1 hit left uses index 0. Bricks at 0 were skipped above, so the index is
        // never negative.
        drawBrick(pen, brick.steel ? colors.steel : colors.bricks[brick.hp - 1], brick);
      }
    }
  }

  function drawFlashes(pen: Pen, now: number): void {
    flashes = flashes.filter(({ at }) => now - at < FLASH_MS);
    for (const flash of flashes) {
      // Age runs from 0 to 1: after 110 ms the flash is half transparent and 1.5 units larger on
      // each side.
      const age = (now - flash.at) / FLASH_MS;
      pen.globalAlpha = 1 - age;
      drawBrick(pen, colors.bricks[flash.max - 1], flash, 3 * age);
    }
    // Without this reset the ball and paddle, drawn next, would be as faint as the last flash.
    pen.globalAlpha = 1;
  }

  /** Draws the ball and the paddle, which can be squashed by 0 to 1. */
  function drawPlay(pen: Pen, { px, ball }: Field, squash: number): void {
    const width = PW * (1 + 0.12 * squash);
    const height = PH * (1 - 0.3 * squash);
    // The lower edge stays at PY + PH, so a squashed paddle sinks from the top and widens evenly
    // around `px`.
    fillRounded(pen, about.color, px - width / 2, PY + PH - height, width, height, 5);
    fillOval(pen, colors.ball, ball.x, ball.y, R);
  }

  function draw(S: Field, hint: string | null): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const now = performance.now();
    drawnX = S.px;
    const squashed = (now - squashAt) / SQUASH_MS;
    pen.fillStyle = colors.field;
    pen.fillRect(0, 0, W, H);
    drawBricks(pen, S);
    drawFlashes(pen, now);
    // Half a sine wave: no squash at 0 ms, full at 70 ms and none again at 140 ms.
    drawPlay(pen, S, squashed < 1 ? Math.sin(Math.PI * squashed) : 0);
    if (hint) {
      writeWord(pen, hint, W / 2, 370, { size: 16, fill: colors.hint, outline: colors.field });
    }
  }

  /** Makes a broken brick flash and throw sparks. */
  function shatter(brick: BrickEvent): void {
    // Sparks are placed in window pixels, so the brick's centre is scaled from field units and
    // moved by the canvas's corner. One factor serves both axes, which relies on the canvas
    // keeping the field's proportions.
    const { left, top, width } = board.canvas.getBoundingClientRect();
    const [x, y] = [brick.x + brick.w / 2, brick.y + brick.h / 2].map(
      (units) => (units * width) / W,
    );
    const color = colors.bricks[brick.max - 1];
    flashes.push({ ...brick, at: performance.now() });
    Tavrin.ui.burst(
      { x: left + x, y: top + y },
      {
        count: 10,
        speed: 200,
        size: 2.6,
        life: 480,
        colors: [color, color, "#FFFFFF"],
      },
    );
  }

  return {
    board,
    draw,
    shatter,
    squash(): void {
      squashAt = performance.now();
    },
    /** Whether there is nothing new to draw: the ball rests on a paddle that hasn't moved. */
    isStill: (S: Field): boolean => S.attached && S.px === drawnX,
    isMoving: (): boolean => flashes.length > 0 || performance.now() - squashAt < SQUASH_MS,
    clear: (): void => void flashes.splice(0),
    /** The finished field on the share card. */
    paint: (S: Field) =>
      sceneCard(
        board,
        () => "transparent",
        (pen) => {
          fillRounded(pen, colors.field, 0, 0, W, H, 18);
          drawBricks(pen, S);
          drawPlay(pen, S, 0);
        },
      ),
  };
}
