/*
 * Shows the state of the engine on a canvas, with a strip for the time left, and on the share
 * card. The engine moves in ticks of `DT` seconds; `draw` gets the seconds since the last tick as
 * `ahead` and moves things on by that much, without changing the state. What the engine doesn't
 * know is kept here: the way the hedgehog faces, the glow round a burrow and the floating words.
 * The caller sets these through the returned methods, fades them with `age`, and clears them with
 * `reset` for a new game.
 */
import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { beginLine, fillRounded, type Pen, TURN } from "../../game-kit/boards/shapes";
import { makeFloatingWords } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import type { Crossing, CrossingEngine } from "./engine";
import { drawHopping, drawMishap, drawSleeper } from "./hedgehog";
import { CELL, drawRipples, HEIGHT, HOLE_Y, middle, paintLand, WIDTH } from "./land";
import { DARK, GLOW, LIGHT, type Palette } from "./palette";
import { drawLog, drawTurtles, drawVehicle } from "./things";

const TIME_STRIP = 24; // height of the strip below the board that shows the time left
/**
 * Quarter turns clockwise from facing up.
 */
const QUARTERS: Record<Direction, number> = { up: 0, right: 1, down: 2, left: -1 };

/**
 * Looked up at each use, so that a change of theme shows in the next drawing.
 */
const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);

/** Shows the game. Calls `redraw` when the canvas has changed its size or colours. */
export function makeCrossingView(engine: CrossingEngine, label: string, redraw: () => void) {
  const { COLS, DT, BURROWS, HOP, LIFE, DYING, MID, START } = engine;
  const board = makeCanvas({
    prefix: "cx",
    label,
    width: WIDTH,
    height: HEIGHT + TIME_STRIP,
    redraw,
  });
  // The shift puts the middle of the land at the stamp's origin, and `draw` therefore places the
  // stamp by its middle.
  const land = board.stamp(WIDTH, HEIGHT, (pen) => {
    pen.translate(-WIDTH / 2, -HEIGHT / 2);
    paintLand(pen, palette(), BURROWS);
  });
  const words = makeFloatingWords(0.8);
  // `life` falls from 1 to 0, and `burrow` matters only while it is above 0.
  const glow = { burrow: 0, life: 0 };
  let facing: Direction = "up";

  function draw(S: Crossing, ahead: number): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const colors = palette();
    pen.clearRect(0, 0, WIDTH, HEIGHT + TIME_STRIP);
    land(WIDTH / 2, HEIGHT / 2);
    drawScene(pen, colors, S, ahead);
    // The check of `filled` keeps the glow off a burrow that is empty in the state being drawn.
    if (glow.life > 0 && S.filled[glow.burrow]) drawGlow(pen);
    if (!S.won) drawPlayer(pen, colors, S, ahead);

    const left = Tavrin.clamp(S.time / LIFE, 0, 1);
    fillRounded(pen, colors.bar, 4, HEIGHT + 7, WIDTH - 8, 10, 5);
    if (left > 0) fillRounded(pen, colors.fill, 4, HEIGHT + 7, (WIDTH - 8) * left, 10, 5);
    words.draw(pen, { fill: colors.text, outline: colors.shade, edge: 5 });
  }

  /** Draws what moves in the lanes, and the hedgehogs asleep in their burrows. */
  function drawScene(pen: Pen, colors: Palette, S: Crossing, ahead: number): void {
    drawRipples(pen, colors, S.lanes, S.tick * DT + ahead);
    for (let row = 1; row < START; row++) if (row !== MID) drawLane(pen, colors, S, row, ahead);
    BURROWS.forEach((column, burrow) => {
      if (!S.filled[burrow]) return;
      pen.save();
      pen.translate(middle(column), HOLE_Y);
      drawSleeper(pen, colors);
      pen.restore();
    });
  }

  function drawLane(pen: Pen, colors: Palette, S: Crossing, row: number, ahead: number): void {
    const { kind, dir, v, paint } = S.lanes[row];
    engine.objects(S, row).forEach(({ x, len, depth }, i) => {
      // Skips what is completely outside the board. Something that just touches the edge is kept,
      // since `ahead` may bring it into view.
      if (x > COLS || x + len < 0) return;
      pen.save();
      // `x` is the left end in cells and `v` is in cells per second. With x 3, length 2, speed 2
      // to the right and 0.01 seconds ahead, the middle is at 4.02 cells.
      pen.translate((x + dir * v * ahead + len / 2) * CELL, middle(row));
      // `dir` is 1 or -1, and -1 mirrors the drawing. Logs aren't mirrored, so their cut end stays
      // on the right.
      if (kind !== "log") pen.scale(dir, 1);
      if (kind === "log") drawLog(pen, colors, len);
      else if (kind === "turtle") drawTurtles(pen, colors, len, depth, S.tick * DT);
      else drawVehicle(pen, colors, kind, len, colors.cars[(paint + i) % colors.cars.length]);
      pen.restore();
    });
  }

  function drawGlow(pen: Pen): void {
    pen.globalAlpha = glow.life;
    beginLine(pen, GLOW, 3);
    // The ring grows from 16 to 26 as it fades.
    pen.arc(middle(BURROWS[glow.burrow]), HOLE_Y, 26 - 10 * glow.life, 0, TURN);
    pen.stroke();
    pen.globalAlpha = 1;
  }

  function drawPlayer(pen: Pen, colors: Palette, S: Crossing, ahead: number): void {
    const angle = (QUARTERS[facing] * TURN) / 4;
    pen.save();
    if (S.dying > 0 || S.over) {
      // `dying` counts down, so `past` runs from 0 to 1. It stays at 1 when the game is over and
      // the countdown has ended.
      const past = Math.max(0, 1 - S.dying / DYING);
      pen.translate(middle(S.px), middle(S.row));
      drawMishap(pen, colors, { cause: S.cause, angle, past }, S.tick * DT);
    } else {
      const lane = S.lanes[S.row];
      // On the river the hedgehog drifts with its lane, just as `drawLane` moves the logs. Without
      // this it would jerk against its log between ticks.
      const px = engine.isRiver(S.row) ? S.px + lane.dir * lane.v * ahead : S.px;
      // `cd` is counted in ticks, so `ahead` is converted too. With 3 of 6 ticks left and half a
      // tick gone since, the share is 2.5 / 6, or about 0.42.
      const toGo = S.from ? Math.max(0, S.cd - ahead / DT) / HOP : 0; // share of the hop left
      const from = S.from ?? S;
      // A share of 1 gives the place the hop started from, and 0 the place it leads to.
      pen.translate(middle(px + (from.px - px) * toGo), middle(S.row + (from.row - S.row) * toGo));
      // The sine is 0 at both ends of the hop and 1 halfway.
      drawHopping(pen, colors, angle, Math.sin(toGo * Math.PI));
    }
    pen.restore();
  }

  return {
    board,
    draw,
    face(direction: Direction): void {
      facing = direction;
    },
    lightBurrow: (burrow: number): void =>
      void Object.assign(glow, { burrow, life: 1 } satisfies Partial<typeof glow>),
    /** Shows a message over the middle verge, replacing the last one. */
    say(text: string, life = 1): void {
      words.clear();
      words.add({ text, x: WIDTH / 2, y: middle(MID), rise: 8, size: 26, life });
    },
    /** Fades the effects, and returns whether any are still visible. */
    age(seconds: number): boolean {
      words.age(seconds);
      // A full glow lasts about 0.83 seconds.
      glow.life = Math.max(0, glow.life - 1.2 * seconds);
      return glow.life > 0 || !words.isEmpty();
    },
    reset(): void {
      facing = "up";
      glow.life = 0;
      words.clear();
    },
    /** Paints the final scene on the share card. */
    paint: (S: Crossing) =>
      sceneCard(
        { width: WIDTH, height: HEIGHT },
        () => palette().grass,
        (pen) => {
          // The card leaves out the player, the glow, the words and the time strip.
          paintLand(pen, palette(), BURROWS);
          drawScene(pen, palette(), S, 0);
        },
      ),
  };
}
