import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { makeCanvas, penOf } from "../../game-kit/boards/canvas";
import { type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { makeFloatingWords, pageFont, writeWord } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { seconds } from "./clock";
import { paintLand } from "./land";
import { DARK, LIGHT, type Palette } from "./palette";
import { mapPixels, type PixelMap } from "./pixels";
import type { Race } from "./race";
import { makeSprites } from "./sprites";
import { type Track, VH, VW } from "./track";

const WORLD = { width: VW, height: VH };
const STEPS_PER_COUNT = 50; // of the countdown
const BLINK_STEPS = 12;

const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);

/** The race on the page: a pixelated picture with sharp text over it. */
export function makeRaceView(label: string, redraw: () => void) {
  const land = makeLand(); // first: on the page's return, its listener must run before the board's
  const board = makeCanvas({
    prefix: "ci",
    label,
    ...WORLD,
    isSlow: true,
    isPixelated: true,
    redraw,
  });
  const words = makeFloatingWords(0.8);
  const start = makeFloatingWords(); // the word at the start of the race
  let flash = 0; // strength of the flash after a wall hit, from 1 down to 0

  /** Paints the picture without smoothing, so that its pixels stay sharp at any size. */
  function paintScene(pen: Pen, { T, cars }: Race): void {
    const { ground, drawCars } = land(T, palette());
    pen.imageSmoothingEnabled = false;
    pen.drawImage(ground, 0, 0, VW, VH);
    drawCars(pen, cars);
  }

  function draw(S: Race): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    paintScene(pen, S);

    const { text: fill, shade: outline, cars } = palette();
    const write = (text: string, y: number, size: number, x = VW / 2) =>
      writeWord(pen, text, x, y, { size, fill, outline, edge: Math.max(3, size / 5) });
    const me = S.cars[0];
    if (S.cd > 0) {
      const isLit = Math.floor(S.cd / BLINK_STEPS) % 2 === 0 || Tavrin.ui.reduceMotion();
      if (isLit) strokeRing(pen, cars[0], 1.5, me.x, me.y, 9);
      write(Tavrin.num(Math.ceil(S.cd / STEPS_PER_COUNT)), VH / 2, 44);
    } else if (!S.over && me.k >= 0) {
      const clock = seconds(S.t - me.lapAt);
      write(clock, 12, 12, VW / 2 + clockOffset(pen, clock, 12));
    }
    start.draw(pen, { fill, outline });
    words.draw(pen, { fill, outline });
    if (flash > 0) {
      pen.fillStyle = `rgba(255,255,255,${0.18 * flash})`;
      pen.fillRect(0, 0, VW, VH);
    }
  }

  /** Shows a text that floats away, optionally with a line below it. */
  function say(text: string, life: number, under = ""): void {
    const rise = Tavrin.ui.reduceMotion() ? 0 : 8;
    words.clear();
    words.add({ text, x: VW / 2, y: VH / 2, rise, size: 24, life });
    if (under) words.add({ text: under, x: VW / 2, y: VH / 2 + 22, rise, size: 15, life });
  }

  return {
    board,
    draw,
    say,
    sayStart(text: string): void {
      start.add({ text, x: VW / 2, y: VH / 2, rise: 0, size: 40, life: 0.9 });
    },
    flash(): void {
      if (!Tavrin.ui.reduceMotion()) flash = 1;
    },
    /** Removes the texts of the last race. */
    clear(): void {
      words.clear();
      start.clear();
      flash = 0;
    },
    /** Advances the texts and the flash; returns whether any of them is still visible. */
    animate(dt: number): boolean {
      words.age(dt);
      start.age(dt);
      flash = Math.max(0, flash - 3 * dt);
      return flash > 0 || !words.isEmpty() || !start.isEmpty();
    },
    /** Returns a painter that draws the race on the share card. */
    card: (S: Race): BoardPainter =>
      sceneCard(
        WORLD,
        () => palette().frame,
        (pen) => paintScene(pen, S),
      ),
  };
}

/**
 * Returns how far to shift a centred clock to the right so that its first digit doesn't move while
 * it runs: Persian digits differ in width.
 */
function clockOffset(pen: Pen, clock: string, size: number): number {
  pen.font = pageFont(size);
  const usual = clock.replace(/[^.,٫]/g, Tavrin.num(0));
  return (pen.measureText(clock).width - pen.measureText(usual).width) / 2;
}

/** Caches each track's pixel map, and the land and cars as painted in the current colours. */
function makeLand() {
  const maps = new Map<Track, PixelMap>();
  const ground = Tavrin.el("canvas", WORLD);
  const pen = penOf(ground);
  let painted: { T: Track; colors: Palette; drawCars: ReturnType<typeof makeSprites> } | null =
    null;

  // a device may have discarded the canvases of a hidden page
  document.addEventListener("visibilitychange", () => {
    painted = null;
  });

  return (T: Track, colors: Palette) => {
    if (painted?.T !== T || painted.colors !== colors) {
      const map = maps.get(T) ?? mapPixels(T);
      maps.set(T, map);
      pen.putImageData(new ImageData(paintLand(map, colors), VW, VH), 0, 0);
      painted = { T, colors, drawCars: makeSprites(colors) };
    }
    return { ground, drawCars: painted.drawCars };
  };
}
