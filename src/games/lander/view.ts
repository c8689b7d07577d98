import { Tavrin } from "../../core/tavrin";
import { makeSurface } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import type { FrameTime } from "../../game-kit/time/timing";
import { drawEarth, drawGround, drawPad, drawShip, drawStars, drawWreck } from "./art";
import { type Burst, makeBurst } from "./burst";
import type { Controls } from "./controls";
import { DT, FLOOR, type Pose, type Ship, TOP } from "./flight";
import { W } from "./ground";
import { drawReadouts, drawWind, drawZones } from "./hud";
import type { Mission } from "./mission";
import { DAY, NIGHT, type Palette } from "./palette";

const MIN_SEEN_HEIGHT = TOP + 3 - FLOOR; // the least height shown, in metres

/** The moon on the screen. `redraw` is called when its size or colours have changed. */
export function makeMoonView(label: string, redraw: () => void) {
  const board = makeSurface({ prefix: "ln", label, least: 160, redraw });
  const before: Pose = { x: 0, y: 0, a: 0 }; // as it was before the last step
  let share = 1; // how much of a step has passed since the last one
  let clock: number | null = null; // seconds; null while nothing may twinkle or blink
  let burst: Burst | null = null;

  /** Must be called before each step: the ship is drawn between this place and its new one. */
  function remember({ x, y, a }: Ship): void {
    before.x = x;
    before.y = y;
    before.a = a;
  }

  function reset(S: Ship): void {
    remember(S);
    burst = null;
  }

  function explode(S: Ship): void {
    burst = makeBurst(S);
  }

  /** Returns whether a crash is still being shown. */
  function animate({ now, dt, ahead, isHeld }: FrameTime): boolean {
    clock = isHeld || Tavrin.ui.reduceMotion() ? null : now / 1000;
    share = isHeld ? 1 : ahead / DT;
    if (!burst?.move(dt)) burst = null;
    return burst !== null;
  }

  function pose(S: Ship): Pose {
    if (S.landed) return S;
    const between = (key: keyof Pose) => before[key] + (S[key] - before[key]) * share;
    return { x: between("x"), y: between("y"), a: between("a") };
  }

  function draw({ S, grade }: Mission, look: number, controls: Controls): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const { width, height } = board;
    const colors = Tavrin.isDark() ? NIGHT : DAY;
    const scale = Math.min(width / W, height / MIN_SEEN_HEIGHT);
    const horizon = height + FLOOR * scale; // the y of the height 0

    const sky = pen.createLinearGradient(0, 0, 0, height);
    sky.addColorStop(0, colors.sky0);
    sky.addColorStop(1, colors.sky1);
    pen.fillStyle = sky;
    pen.fillRect(0, 0, width, height);
    if (colors === NIGHT) drawStars(pen, colors, board, clock);

    pen.save();
    pen.transform(scale, 0, 0, -scale, (width - W * scale) / 2, horizon);
    drawWorld(pen, colors, S, look, 1 / scale);
    pen.restore();

    drawReadouts(pen, colors, board, S);
    drawWind(pen, colors, board, S);
    if (!S.landed && !S.over) drawZones(pen, colors, board, scale, controls);
    if (!grade) return;
    pen.font = pageFont(Math.round(Tavrin.clamp(width / 10, 22, 40)));
    pen.textAlign = "center";
    pen.fillStyle = colors.text;
    pen.fillText(
      `+${Tavrin.num(grade.points)}`,
      width / 2,
      Math.max(horizon - (TOP - 6) * scale, 70),
    );
  }

  function drawWorld(pen: Pen, colors: Palette, S: Ship, look: number, pixel: number): void {
    const beyond = (board.width * pixel - W) / 2;
    drawEarth(pen, colors, pixel);
    drawGround(pen, colors, S.L, beyond, pixel);
    if (beyond > pixel) {
      pen.globalAlpha = 0.08;
      pen.fillStyle = colors.zone;
      for (const x of [-beyond, W]) pen.fillRect(x, FLOOR, beyond, board.height * pixel);
      pen.globalAlpha = 1;
    }
    drawPad(pen, colors, S.L, S.landed || clock === null || Math.sin(6 * clock) > -0.3, pixel);
    const flame = clock === null ? 1.8 : 1.5 + 0.7 * Math.random();
    if (S.over) drawWreck(pen, colors, S);
    else drawShip(pen, colors, look, pose(S), S.burn ? flame : 0);
    burst?.draw(pen, colors, pixel);
  }

  return { board, remember, reset, explode, animate, draw };
}
