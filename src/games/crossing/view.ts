import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { beginLine, fillRounded, type Pen, TURN } from "../../game-kit/boards/shapes";
import { makeFloatingWords } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import type { Crossing, CrossingEngine } from "./engine";
import { drawHopping, drawMishap, drawSleeper } from "./hedgehog";
import { BOARD, drawRipples, HOLE_Y, middle, paintLand, T, WIDTH } from "./land";
import { DARK, GLOW, LIGHT, type Palette } from "./palette";
import { drawLog, drawTurtles, drawVehicle } from "./things";

const STRIP = 24; // under the board, for the time
const QUARTERS: Record<Direction, number> = { up: 0, right: 1, down: 2, left: -1 };

const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);

/** The crossing on the page. `redraw` is asked for when it changed size or colours. */
export function makeCrossingView(engine: CrossingEngine, label: string, redraw: () => void) {
  const { COLS, DT, BURROWS, HOP, LIFE, DYING, MID, START } = engine;
  const board = makeCanvas({ prefix: "cx", label, width: WIDTH, height: BOARD + STRIP, redraw });
  const land = board.stamp(WIDTH, BOARD, (pen) => {
    pen.translate(-WIDTH / 2, -BOARD / 2);
    paintLand(pen, palette(), BURROWS);
  });
  const words = makeFloatingWords(0.8);
  const glow = { burrow: 0, life: 0 };
  let facing: Direction = "up";

  function draw(S: Crossing, ahead: number): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const P = palette();
    pen.clearRect(0, 0, WIDTH, BOARD + STRIP);
    land(WIDTH / 2, BOARD / 2);
    drawScene(pen, P, S, ahead);
    if (glow.life > 0) drawGlow(pen);
    if (!S.won) drawPlayer(pen, P, S, ahead);

    const left = Tavrin.clamp(S.time / LIFE, 0, 1);
    fillRounded(pen, P.bar, 4, BOARD + 7, WIDTH - 8, 10, 5);
    if (left > 0) fillRounded(pen, P.fill, 4, BOARD + 7, (WIDTH - 8) * left, 10, 5);
    words.draw(pen, { fill: P.text, outline: P.shade, edge: 5 });
  }

  /** What moves in the lanes, and who sleeps in the burrows. */
  function drawScene(pen: Pen, P: Palette, S: Crossing, ahead: number): void {
    drawRipples(pen, P, S.lanes, S.tick * DT + ahead);
    for (let row = 1; row < START; row++) if (row !== MID) drawLane(pen, P, S, row, ahead);
    BURROWS.forEach((column, burrow) => {
      if (!S.filled[burrow]) return;
      pen.save();
      pen.translate(middle(column), HOLE_Y);
      drawSleeper(pen, P);
      pen.restore();
    });
  }

  function drawLane(pen: Pen, P: Palette, S: Crossing, row: number, ahead: number): void {
    const { kind, dir, v, paint } = S.lanes[row];
    engine.objects(S, row).forEach(({ x, len, depth }, i) => {
      if (x > COLS || x + len < 0) return;
      pen.save();
      pen.translate((x + dir * v * ahead + len / 2) * T, middle(row));
      if (kind !== "log") pen.scale(dir, 1);
      if (kind === "log") drawLog(pen, P, len);
      else if (kind === "turtle") drawTurtles(pen, P, len, depth, S.tick * DT);
      else drawVehicle(pen, P, kind, len, P.cars[(paint + i) % P.cars.length]);
      pen.restore();
    });
  }

  function drawGlow(pen: Pen): void {
    pen.globalAlpha = glow.life;
    beginLine(pen, GLOW, 3);
    pen.arc(middle(BURROWS[glow.burrow]), HOLE_Y, 26 - 10 * glow.life, 0, TURN);
    pen.stroke();
    pen.globalAlpha = 1;
  }

  function drawPlayer(pen: Pen, P: Palette, S: Crossing, ahead: number): void {
    const angle = (QUARTERS[facing] * TURN) / 4;
    pen.save();
    if (S.dying > 0) {
      const past = Math.max(0, 1 - S.dying / DYING);
      pen.translate(middle(S.px), middle(S.row));
      drawMishap(pen, P, { cause: S.cause, angle, past }, S.tick * DT);
    } else {
      const lane = S.lanes[S.row];
      const px = engine.isRiver(S.row) ? S.px + lane.dir * lane.v * ahead : S.px;
      const toGo = S.from ? Math.max(0, S.cd - ahead / DT) / HOP : 0; // of the hop
      const from = S.from ?? S;
      pen.translate(middle(px + (from.px - px) * toGo), middle(S.row + (from.row - S.row) * toGo));
      drawHopping(pen, P, angle, Math.sin(toGo * Math.PI));
    }
    pen.restore();
  }

  return {
    board,
    draw,
    face(direction: Direction): void {
      facing = direction;
    },
    lightBurrow: (burrow: number): void => void Object.assign(glow, { burrow, life: 1 }),
    /** Shows a word over the middle verge, in place of the last one. */
    say(text: string, life = 1): void {
      words.clear();
      words.add({ text, x: WIDTH / 2, y: middle(MID), rise: 8, size: 26, life });
    },
    /** Lets the effects fade; false when there are none left. */
    age(seconds: number): boolean {
      words.age(seconds);
      glow.life = Math.max(0, glow.life - 1.2 * seconds);
      return glow.life > 0 || !words.isEmpty();
    },
    reset(): void {
      facing = "up";
      glow.life = 0;
      words.clear();
    },
    /** The last scene on the share card. */
    paint: (S: Crossing) =>
      sceneCard(
        { width: WIDTH, height: BOARD },
        () => palette().grass,
        (pen) => {
          paintLand(pen, palette(), BURROWS);
          drawScene(pen, palette(), S, 0);
        },
      ),
  };
}
