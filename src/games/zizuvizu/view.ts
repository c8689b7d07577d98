import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { VIEW } from "./camera";
import { palette } from "./colors";
import { drawHud, drawMessage, drawPedal, type RideText } from "./hud";
import { makePops } from "./pops";
import type { Ride } from "./ride";
import { cameraOf, makeScene } from "./scene";

const ENDING = 1500; // ms in which the end of a ride is to be seen

/** The road on the page. `redraw` is asked for when it changed size or colours. */
export function makeRoadView(t: RideText, redraw: () => void) {
  const board = makeCanvas({ prefix: "mr", label: t("scene"), ...VIEW, isSlow: true, redraw });
  const scene = makeScene();
  const pops = makePops();
  let flash = 0; // of the nitro bar, after a can
  let endedAt: number | null = null; // ms

  const colors = (S: Ride) => palette(Tavrin.isDark(), S);

  function moment({ over, won }: Ride) {
    const isCalm = Tavrin.ui.reduceMotion();
    const past = isCalm ? ENDING : performance.now() - (endedAt ?? 0);
    return { isCalm, crashed: over && !won ? past : null };
  }

  /** `message` is what a ride that waits for a tap says. */
  function draw(S: Ride, message: string | null): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const P = colors(S);
    pen.save();
    scene.draw(pen, P, S, moment(S));
    drawHud(pen, P, t, S, flash);
    pops.draw(pen, P, cameraOf(S));
    if (!S.over) drawPedal(pen, P, t, S);
    if (message) drawMessage(pen, message);
    pen.restore();
  }

  return {
    board,
    draw,
    /** Where the refill lies, in the page's pixels: under the score. */
    refillPlace() {
      const { offsetLeft, offsetTop } = board.canvas;
      const k = board.scale();
      return { x: offsetLeft + 8 * k, y: offsetTop + 84 * k, h: Math.max(32, 30 * k) };
    },
    pop: pops.add,
    glow(): void {
      flash = 1;
    },
    /** The ride has ended: the bike falls, or comes through. */
    end(): void {
      endedAt = performance.now();
    },
    reset(): void {
      scene.reset();
      pops.clear();
      flash = 0;
      endedAt = null;
    },
    /** Lets the effects fade. Tells whether the end of a ride is still to be seen. */
    age(seconds: number): boolean {
      pops.age(seconds);
      flash = Math.max(0, flash - 3 * seconds);
      if (endedAt === null) return false;
      return performance.now() - endedAt < ENDING || !pops.isEmpty();
    },
    /** The last scene on the share card. */
    paint: (S: Ride) =>
      sceneCard(
        VIEW,
        () => colors(S).grass,
        (pen) => scene.draw(pen, colors(S), S, { isCalm: true, crashed: S.won ? null : ENDING }),
      ),
  };
}
