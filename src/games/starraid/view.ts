/*
 * Paints the shooter's field in layers: the sky gradient, the drifting stars, the battle, the
 * upgrade chips, the effects and, last, a text band or banner. Positions and blinking are worked
 * out from the raid state and its clock `t`, so no animation state is kept between frames.
 * `makeSkyView` sets up the board, the effects and the sky stamp once, and its `draw` runs the
 * layers for a live frame. The share card reuses `paintRun`, so it shows the same scene without
 * effects or banner.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { fillOval, fillRounded, type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { pageFont, writeBand, writePlain } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { DROP_COL, ENEMY_SHOT, OWN_SHOT, SKIES, type Sky } from "./colors";
import { makeEffects } from "./effects";
import { drawPickup, drawRaider, drawShip } from "./figures";
import { type DropKind, H, PY, type Raid, W, WAVES } from "./raid";
import { type Page, stageName } from "./stage-names";

const BANNER_Y = 0.42 * H;
const BANNER_LINE = 38;
const CHIP_Y = H - 16;

/** Values for a text about points: Persian uses `n`, the other languages `gain`, as in "+250". */
export const gained = (points: number) => ({
  n: Tavrin.num(points),
  gain: Tavrin.pair([`+${points}`]),
});

/** Places the stars from a fixed seed: the sky is the same for everyone. */
function makeStars() {
  // The seed must not be 0, or every later value would be 0 too. The products stay far below 2^53,
  // so plain numbers hold them exactly.
  let seed = 7;
  function next(): number {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  }
  // Each star takes four values in the order x, y, depth, phase. Reordering the fields would
  // change the whole sky.
  return Array.from({ length: 80 }, () => ({
    x: next() * W,
    y: next() * H,
    depth: 1 + Math.floor(next() * 3),
    phase: next() * 6,
  }));
}

const STARS = makeStars();
/**
 * Read anew on each call, so a change of theme shows at the next painting.
 */
const skyNow = (): Sky => SKIES[Tavrin.isDark() ? "dark" : "light"];

function skyGradient(pen: Pen, height: number): CanvasGradient {
  const gradient = pen.createLinearGradient(0, 0, 0, height);
  gradient.addColorStop(0, skyNow().top);
  gradient.addColorStop(1, skyNow().bottom);
  return gradient;
}

function drawStars(pen: Pen, sky: Sky, t: number): void {
  pen.fillStyle = sky.star;
  for (const { x, y, depth, phase } of STARS) {
    // Deeper stars are brighter: depth 1 twinkles between 0.3 and 0.6, depth 3 between 0.7 and 1,
    // so the value stays within the valid range.
    pen.globalAlpha = 0.25 + 0.2 * depth + 0.15 * Math.sin(2 * t + phase);
    // The fall is computed from `t`, not stored. Larger depths fall faster, and the remainder
    // brings a star back in at the top.
    pen.fillRect(x, (y + 14 * depth * t) % H, 0.8 * depth, 0.8 * depth);
  }
  pen.globalAlpha = 1;
}

/** Pick-ups are drawn first, so that they never hide a shot. */
function drawBattle(pen: Pen, S: Raid): void {
  const { t, p, up } = S;
  for (const { x, y, k } of S.drops) drawPickup(pen, x, y, k, t, 11);
  for (const { x, y } of S.eb) {
    fillOval(pen, ENEMY_SHOT.halo, x, y, 7);
    fillOval(pen, ENEMY_SHOT.core, x, y, 3.5);
  }
  for (const { x, y } of S.pb) fillRounded(pen, OWN_SHOT, x - 1.6, y - 7, 3.2, 14, 1.6);
  // Waiting raiders already have a position but haven't flown in yet.
  for (const raider of S.foes) if (raider.st !== "wait") drawRaider(pen, S, raider);

  // While `inv` lasts, the ship is hidden in every other tenth: at t = 3.14 the floor is 31, odd,
  // so hidden; at 3.25 it is 32, so shown. A won raid stops the blinking.
  const isBlinkedOut = !S.won && p.inv > 0 && Math.floor(10 * t) % 2 === 1;
  if (p.dead > 0 || isBlinkedOut) return;
  drawShip(pen, p.x, PY, t, up.wl);
  if (!up.sh) return;
  pen.globalAlpha = 0.55 + 0.25 * Math.sin(5 * t);
  strokeRing(pen, DROP_COL.S, 2, p.x, PY - 3, 25);
  pen.globalAlpha = 1;
}

/** Draws the ship's current upgrades in the corner. */
function drawChips(pen: Pen, { up }: Raid): void {
  let x = 16;
  // Each chip moves `x` on for the next one, so a missing upgrade leaves no gap.
  function chip(kind: DropKind, level?: number): void {
    drawPickup(pen, x, CHIP_Y, kind, 0, 8);
    if (level) {
      writePlain(pen, Tavrin.pair([`×${level}`]), x + 11, CHIP_Y - 6, {
        size: 13,
        weight: 800,
        fill: "#FFF",
        align: "left",
      });
    }
    x += 44;
  }
  // A `wl` of 1 is the ship's plain state and gets no chip, whereas `rf` starts at 0.
  if (up.wl > 1) chip("W", up.wl);
  if (up.rf > 0) chip("R", up.rf);
  if (up.sh) chip("S");
}

function drawBanner(pen: Pen, { t, day }: Page, sky: Sky, S: Raid): void {
  const { num } = Tavrin;
  function write(line: number, text: string, fill: string, size = 18): void {
    pen.font = pageFont(size, line === 0 ? 800 : 700);
    pen.direction = Tavrin.isRtl() && text !== num(day) ? "rtl" : "ltr";
    pen.textAlign = "center";
    pen.textBaseline = "middle";
    pen.fillStyle = fill;
    pen.fillText(text, W / 2, BANNER_Y + line * BANNER_LINE, W - 40);
  }
  // Between waves `S.wave` still counts the wave just finished, because `startWave` raises it.
  const nextWave = t("waveN", { n: num(S.wave + 1) });
  if (S.wave === 0) {
    write(-1, day === null ? t("stageN", { n: num(S.stage) }) : num(day), sky.dim);
    write(0, day === null ? stageName(t, S.stage) : t("dailySr"), sky.text, 32);
    write(1, nextWave, sky.dim);
    return;
  }
  write(0, S.wave < WAVES ? nextWave : t("stageClear"), sky.text, 30);
  if (S.wave === WAVES - 1) write(-1, t("bossWave"), "#FF8FB1");
  // A bonus of 0 means the last wave wasn't clean, so the line is left out.
  if (S.bonus !== 0) write(1, t("cleanN", gained(S.bonus)), DROP_COL.P);
}

/** The sky on the page. Calls `redraw` when its size or colours have changed. */
export function makeSkyView(page: Page, redraw: () => void) {
  const board = makeCanvas({ prefix: "sr", label: page.t("field"), width: W, height: H, redraw });
  const effects = makeEffects();
  // The shift by half the size matches `draw`, which places the stamp by its middle.
  const night = board.stamp(W, H, (pen) => {
    pen.translate(-W / 2, -H / 2);
    pen.fillStyle = skyGradient(pen, H);
    pen.fillRect(0, 0, W, H);
  });

  function paintRun(pen: Pen, S: Raid): void {
    drawStars(pen, skyNow(), S.t);
    drawBattle(pen, S);
    drawChips(pen, S);
  }

  function draw(S: Raid, isWaiting: boolean): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    night(W / 2, H / 2);
    paintRun(pen, S);
    effects.draw(pen);
    // The prompt to start takes the place of the banner, so the two never overlap.
    if (isWaiting) writeBand(pen, board, page.t("tapGo"));
    else if (S.phase === "gap") drawBanner(pen, page, skyNow(), S);
  }

  return {
    board,
    effects,
    draw,
    /** Paints the last scene for the share card. */
    paint: (S: Raid) => sceneCard(board, skyGradient, (pen) => paintRun(pen, S)),
  };
}
