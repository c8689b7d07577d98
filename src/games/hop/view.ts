import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { writePlain } from "../../game-kit/boards/writing";
import { drawClouds, drawHop, drawPlatform, paintSky } from "./art";
import type { Climb } from "./course";
import type { HopEngine } from "./engine";
import { DARK, LIGHT, type Palette } from "./palette";

const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);

/** The climb on the screen. `redraw` is called when its size or colours have changed. */
export function makeSkyView(
  engine: HopEngine,
  text: { label: string; summit: string },
  redraw: () => void,
) {
  const { W, VIEW, R, DT } = engine;
  const board = makeCanvas({ prefix: "hp", label: text.label, width: W, height: VIEW, redraw });
  const sky = board.stamp(W, VIEW, (pen) => {
    pen.translate(-W / 2, -VIEW / 2);
    paintSky(pen, palette());
  });
  const before = { y: 0, cam: 0 }; // as they were before the last step

  /** Draws between the last two steps, since guessing ahead of the last one would miss landings. */
  function draw(S: Climb, ahead: number): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const colors = palette();
    const back = ahead > 0 ? 1 - ahead / DT : 0; // how far to go back, as a share of a step
    const cam = S.cam + (before.cam - S.cam) * back;
    sky(W / 2, VIEW / 2);
    drawClouds(pen, colors, cam);

    for (const platform of S.plats) {
      const row = VIEW - (platform.y - cam);
      const x = platform.x - platform.vx * back * DT;
      if (row > -20 && row < VIEW + 20) drawPlatform(pen, colors, engine, platform, x, row);
    }
    const feet = VIEW - (S.y + (before.y - S.y) * back - cam);
    for (let x = S.x - S.vx * back * DT - W; x < W + 2 * R; x += W) {
      if (x > -2 * R) drawHop(pen, colors, engine, S, x, feet);
    }
    if (S.summit && !S.won) {
      const pixel = 1 / board.scale();
      const look = { size: 13 + 2 * pixel, weight: 700, fill: colors.text };
      writePlain(pen, text.summit, W / 2, 8 * pixel, look);
    }
  }

  return {
    board,
    draw,
    /** Must be called before every step. */
    remember({ y, cam }: Climb): void {
      before.y = y;
      before.cam = cam;
    },
  };
}
