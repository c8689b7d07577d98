import { fillOval, type Pen } from "../../game-kit/boards/shapes";
import { type Camera, HORIZON, VIEW } from "./camera";
import type { Palette } from "./colors";
import { fillOvals } from "./fills";
import type { Biome } from "./roadside";

const CLOUDS = [
  { x: 60, y: 104, size: 1 },
  { x: 250, y: 86, size: 1.3 },
  { x: 180, y: 120, size: 0.8 },
];

/** Something that rises above a skyline: its centre, its height and half its width, in pixels. */
type Rise = readonly [middle: number, high: number, half: number];

const COPSES: Rise[] = [
  [22, 7, 15],
  [46, 5, 9],
  [196, 8, 20],
  [228, 6, 11],
  [306, 7, 17],
];
const POPLARS = [128, 136, 144, 152, 264, 272];
const STEEPLE = 88;

const PEAKS: Rise[] = [
  [34, 77, 62],
  [98, 58, 46],
  [168, 80, 66],
  [268, 73, 60],
  [330, 58, 56],
];

const TABLES: Rise[] = [
  [34, 42, 30],
  [108, 53, 10],
  [132, 45, 2],
  [186, 37, 24],
  [270, 55, 13],
  [294, 38, 3],
  [338, 46, 15],
];

const highest = (rises: Rise[], at: (rise: Rise) => number): number => Math.max(...rises.map(at));

/** A number from 0 to 1 that varies irregularly from one x to the next. */
const jag = (x: number): number => (Math.sin(91.7 * x + 0.7) * 437.5 + 438) % 1;

/** Height of the distant mountains above the horizon. Their outline alone identifies each land. */
const RIDGES: Record<Biome, (x: number) => number> = {
  // long downs with copses, poplars and a village church
  fields(x) {
    const down = 24 + 5 * Math.sin(x / 47 + 0.4) + 2 * Math.sin(x / 21 + 2);
    const copse = highest(COPSES, ([middle, high, half]) => {
      const beside = Math.abs(x - middle) / half;
      return beside < 1 ? high * Math.sqrt(1 - beside ** 2) : 0;
    });
    const church = x === STEEPLE ? 20 : x > STEEPLE && x <= STEEPLE + 12 ? 7 : 0;
    return down + Math.max(copse, church, POPLARS.includes(x) ? 10 : 0);
  },
  // slopes full of firs
  forest(x) {
    const slope = 31 + 9 * Math.sin(x / 58 + 4) + 4 * Math.sin(x / 19);
    return slope + (x % 8 === 0 ? 5 + 9 * jag(x) : 3 * jag(x) - 2);
  },
  // jagged peaks, high enough for snow
  pass: (x) =>
    highest(PEAKS, ([middle, high, half]) => {
      const beside = Math.abs(x - middle) / half;
      return Math.max(25, high * (1 - Math.min(1, beside)) ** 1.15);
    }) -
    5 * jag(x),
  // table mountains and needles of rock, each on its scree
  desert: (x) =>
    highest(TABLES, ([middle, high, half]) => {
      const beside = Math.abs(x - middle) - half;
      if (beside <= 0) return high - jag(x);
      return Math.max(14 + 2 * Math.sin(x / 30), 0.62 * high - 0.55 * beside);
    }),
};

const RIDGE_STEP = 4; // pixels
const ridges: Partial<Record<Biome, number[]>> = {};

/** The heights of a land's mountains across the view. They never change, so they are cached. */
function ridgeOf(biome: Biome): number[] {
  const count = VIEW.width / RIDGE_STEP + 1;
  ridges[biome] ??= Array.from({ length: count }, (_, i) => RIDGES[biome](i * RIDGE_STEP));
  return ridges[biome];
}

/** Fills everything from an outline down to the horizon. */
function fillOutline(
  pen: Pen,
  color: string | CanvasGradient,
  step: number,
  high: (x: number) => number,
): void {
  pen.fillStyle = color;
  pen.beginPath();
  pen.moveTo(0, HORIZON + 1);
  for (let x = 0; x <= VIEW.width; x += step) pen.lineTo(x, HORIZON - high(x));
  pen.lineTo(VIEW.width, HORIZON + 1);
  pen.fill();
}

export function drawSky(pen: Pen, colors: Palette, camera: Camera): void {
  const air = pen.createLinearGradient(0, 0, 0, HORIZON);
  air.addColorStop(0, colors.sky0);
  air.addColorStop(1, colors.sky1);
  pen.fillStyle = air;
  pen.fillRect(0, 0, VIEW.width, HORIZON + 1);
  if (colors.star) drawStars(pen, colors);
  else drawClouds(pen, colors, camera);
  drawMountains(pen, colors);
  // the nearer a row of hills, the more it moves in the opposite direction to the bike
  const drift = 6 * camera.X;
  fillOutline(pen, colors.hill2, 8, (x) => hills((x + 0.6 * drift) * 0.011, 22));
  fillOutline(pen, colors.hill, 8, (x) => hills((x + 1.2 * drift) * 0.019, 14));
}

const hills = (u: number, high: number): number =>
  high * (0.55 + 0.45 * Math.sin(u) * Math.sin(0.37 * u + 1.3));

function drawStars(pen: Pen, colors: Palette): void {
  pen.fillStyle = colors.star;
  for (let i = 0; i < 34; i++) {
    pen.globalAlpha = 0.4 + 0.15 * ((7 * i) % 5);
    pen.fillRect((97 * i + 13) % 360, (53 * i + 7) % 132, 1.6, 1.6);
  }
  pen.globalAlpha = 1;
  fillOval(pen, colors.moon, 232, 98, 13);
  pen.globalAlpha = 0.85;
  pen.fillStyle = colors.sky1;
  pen.beginPath();
  pen.arc(232, 98, 13, -1.699, 0.31); // its dark part must not extend into the sky
  pen.arc(238, 93, 11, 0.952, 3.942);
  pen.fill();
  pen.globalAlpha = 1;
}

function drawClouds(pen: Pen, colors: Palette, camera: Camera): void {
  const drift = (2 * camera.X) % 40;
  for (const { x, y, size } of CLOUDS) {
    const left = x - drift;
    fillOvals(
      pen,
      colors.cloud,
      [left, y, 22 * size, 7 * size],
      [left + 12 * size, y - 5 * size, 13 * size, 8 * size],
    );
  }
}

/** The mountains are too far away to move. */
function drawMountains(pen: Pen, colors: Palette): void {
  const { from, to, t } = colors.land;
  const before = ridgeOf(from);
  const now = ridgeOf(to);
  fillOutline(
    pen,
    colors.snowcap === colors.mount ? colors.mount : snowy(pen, colors),
    RIDGE_STEP,
    (x) => {
      const i = x / RIDGE_STEP;
      return before[i] * (1 - t) + now[i] * t;
    },
  );
}

/** The fill for high mountains with snow on top. */
function snowy(pen: Pen, colors: Palette): CanvasGradient {
  const rock = pen.createLinearGradient(0, HORIZON - 80, 0, HORIZON);
  rock.addColorStop(0, colors.snowcap);
  rock.addColorStop(0.45, colors.mount);
  rock.addColorStop(1, colors.mount);
  return rock;
}
