import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { VIEW } from "./camera";
import { palette } from "./colors";
import { drawHud, drawMessage, drawPedal, type RideText } from "./hud";
import { makePops } from "./pops";
import type { Ride } from "./ride";
import { cameraOf, makeScene } from "./scene";

const ENDING_MS = 1500; // how long the end of a ride is shown

/** The road on the page. Calls `redraw` when its size or colours have changed. */
export function makeRoadView(t: RideText, redraw: () => void) {
  const board = makeCanvas({ prefix: "mr", label: t("scene"), ...VIEW, isSlow: true, redraw });
  const scene = makeScene();
  const pops = makePops();
  let flash = 0; // of the nitro bar, after a can
  let endedAt: number | null = null; // ms

  const colorsOf = (S: Ride) => palette(Tavrin.isDark(), S);

  function moment({ over, won }: Ride) {
    const isCalm = Tavrin.ui.reduceMotion();
    const past = isCalm ? ENDING_MS : performance.now() - (endedAt ?? 0);
    return { isCalm, crashed: over && !won ? past : null };
  }

  /** `message` is shown while the ride waits for a tap. */
  function draw(S: Ride, message: string | null): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const colors = colorsOf(S);
    pen.save();
    scene.draw(pen, colors, S, moment(S));
    drawHud(pen, colors, t, S, flash);
    pops.draw(pen, colors, cameraOf(S));
    if (!S.over) drawPedal(pen, colors, t, S);
    if (message) drawMessage(pen, message);
    pen.restore();
  }

  return {
    board,
    draw,
    /** The place of the refill button, below the score, in the page's pixels. */
    refillPlace() {
      const { offsetLeft, offsetTop } = board.canvas;
      const scale = board.scale();
      return { x: offsetLeft + 8 * scale, y: offsetTop + 84 * scale, h: Math.max(32, 30 * scale) };
    },
    pop: pops.add,
    glow(): void {
      flash = 1;
    },
    /** Called when the ride has ended, which starts the animation of a crash. */
    end(): void {
      endedAt = performance.now();
    },
    reset(): void {
      scene.reset();
      pops.clear();
      flash = 0;
      endedAt = null;
    },
    /** Fades the effects. Returns whether the end of a ride is still being shown. */
    age(seconds: number): boolean {
      pops.age(seconds);
      flash = Math.max(0, flash - 3 * seconds);
      if (endedAt === null) return false;
      return performance.now() - endedAt < ENDING_MS || !pops.isEmpty();
    },
    /** Paints the last scene for the share card. */
    paint: (S: Ride) =>
      sceneCard(
        VIEW,
        () => colorsOf(S).grass,
        (pen) =>
          scene.draw(pen, colorsOf(S), S, { isCalm: true, crashed: S.won ? null : ENDING_MS }),
      ),
  };
}
