/*
 * Builds the page elements of one sea and keeps what changes between frames: the cursor, the
 * hovered cell and the running splashes. The owner gives `show` a function instead of a finished
 * picture, and each paint calls it with the current pointing, so mouse and arrow keys can redraw
 * without the owner. Taps leave through `onTap`. Nothing is painted before the first `show`.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas, type Point } from "../../game-kit/boards/canvas";
import { arrowTarget } from "../../game-kit/input/arrows";
import { refill } from "../../game-kit/input/focus";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { FLEET, N, rowOf } from "./fleet";
import { engine } from "./match";
import { paintSea, type SeaPicture } from "./picture";
import type { Result } from "./sea";

const SPLASH_MS = 520;
const SPARKS = ["#E8913A", "#E07A5F", "#FFF1C9", "#6B5A4E"];
const PIP = 6; // px per cell of a ship
const MIDDLE_CELL = 44;

/** The cells under the keyboard cursor and the mouse; -1 for none. */
export interface Pointing {
  cursor: number;
  hover: number;
}

/** One sea on the screen, with its title, a pip for each ship and a keyboard cursor. */
export function makeSeaView(title: string, onTap: (cell: number) => void, onClick: () => void) {
  const { el, ui, clamp } = Tavrin;
  let pictureOf: ((pointing: Pointing) => SeaPicture) | null = null;
  let cursor = MIDDLE_CELL;
  let hover = -1;
  let splashes: { cell: number; since: number }[] = [];

  const canvas = makeCanvas({
    prefix: "bs",
    label: title,
    // The height copies the width, as `cellAt` uses one scale for both directions.
    shape: ({ width }) => ({ width: width || 300, height: width || 300 }),
    onTap(point) {
      // This comes before `onTap`, so that whatever the tap renders already knows that the mouse
      // or a finger is in use.
      onClick();
      onTap(cellAt(point));
      draw();
    },
    redraw: () => paint(performance.now()),
  });
  canvas.box.className = "bs-square";
  const draw = makeDrawLoop(paint);
  const pips = el("span", { class: "bs-pips" });
  const root = el("div", { class: "bs-box" }, [
    el("div", { class: "bs-label" }, [el("span", { text: title }), pips]),
    canvas.box,
  ]);

  function cellAt({ x, y }: Point): number {
    // A point on the far edge works out as N, one past the last cell, so it is clamped to N - 1.
    const [column, row] = [x, y].map((along) =>
      clamp(Math.floor((along / canvas.width) * N), 0, N - 1),
    );
    return row * N + column;
  }

  function hoverAt(cell: number): void {
    // The pointer moves many times within one cell, and only a change of cell needs a redraw.
    if (cell === hover) return;
    hover = cell;
    draw();
  }

  canvas.canvas.addEventListener("pointermove", (event) => {
    // Touches are left out, as a finger has no hover and would leave a preview behind.
    if (event.pointerType === "mouse") hoverAt(cellAt(canvas.pointAt(event)));
  });
  canvas.canvas.addEventListener("pointerleave", () => hoverAt(-1));

  /** Returns whether any splash is still spreading. */
  function paint(now: number): boolean {
    // Old splashes go first, even when nothing can be painted. This also keeps every age passed on
    // below 1.
    splashes = splashes.filter(({ since }) => now - since < SPLASH_MS);
    if (!pictureOf || !canvas.isFitted()) return false;
    const pen = canvas.begin();
    pen.clearRect(0, 0, canvas.width, canvas.height);
    paintSea(pen, canvas.width, {
      ...pictureOf({ cursor, hover }),
      splashes: splashes.map(({ cell, since }) => ({ cell, age: (now - since) / SPLASH_MS })),
    });
    return splashes.length > 0;
  }

  function show(next: (pointing: Pointing) => SeaPicture): void {
    pictureOf = next;
    // The function is called here as well as in each paint, so it must only describe the sea and
    // change nothing.
    const { board } = next({ cursor, hover });
    const sunk = board ? engine.wrecksOf(board).map(({ len }) => len) : [];
    const pipOf = (len: number, slot: number) => {
      // Ships of equal length must be neighbours in FLEET. If slots 3, 4 and 5 have the same
      // length and two such ships are sunk, the test is 2 > 0, 2 > 1 and 2 > 2, so the first two
      // pips are marked, whichever ships went down.
      const isSunk = sunk.filter((one) => one === len).length > slot - FLEET.indexOf(len);
      return el("i", {
        class: isSunk ? "bs-pip bs-pip--sunk" : "bs-pip",
        style: { width: `${PIP * len}px` },
      });
    };
    refill(pips, FLEET.map(pipOf));
    draw();
  }

  /** Shows rings on the water for a miss, and sparks for a hit. A sinking also shakes the sea. */
  function shotFx(cell: number, result: Result): void {
    if (result === "miss") {
      if (!ui.reduceMotion()) splashes.push({ cell, since: performance.now() });
      draw();
      return;
    }
    // The burst is placed by the canvas's position in the window, not by canvas coordinates.
    const { left, top, width } = canvas.canvas.getBoundingClientRect();
    const at = {
      x: left + (((cell % N) + 0.5) * width) / N,
      y: top + ((rowOf(cell) + 0.5) * width) / N,
    };
    const force =
      result === "sunk" ? { count: 30, speed: 300, ring: 30 } : { count: 16, speed: 220 };
    ui.burst(at, { colors: SPARKS, ...force });
    if (result === "sunk") ui.shake(canvas.canvas);
  }

  return {
    root,
    show,
    shotFx,
    shake: () => ui.shake(canvas.canvas),
    cursor: () => cursor,
    moveCursor(event: KeyboardEvent): void {
      cursor = arrowTarget(event, cursor, N);
      draw();
    },
    /** Clears the hover and the splashes for a new phase, as the sea may move on the page. */
    calm(): void {
      // Nothing is drawn here; the next `show` paints the cleared sea.
      hover = -1;
      splashes = [];
    },
  };
}
