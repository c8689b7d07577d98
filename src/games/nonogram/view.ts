import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import { followSize } from "../../game-kit/boards/follow-size";
import { followColors } from "../../game-kit/boards/page-colors";
import { arrowTarget, isArrow } from "../../game-kit/input/arrows";
import { heldFor } from "../../game-kit/input/long-press";
import { capture, keepMoves } from "../../game-kit/input/pointers";
import { isPress } from "../../game-kit/input/press-key";
import { makeBrush } from "./brush";
import { makeEffects } from "./effects";
import type { NonogramEngine, NonogramState } from "./engine";
import { cellAt, fitBoard, type Geometry } from "./geometry";
import { clueFont, paintBoard } from "./paint";
import type { StrokeKind } from "./strokes";

const LONG_PRESS_MS = 430;

export interface ViewOptions {
  label: string;
  engine: NonogramEngine;
  game(): NonogramState;
  /** Whether the game is won. The board then shows the finished picture and takes no more strokes. */
  isDone(): boolean;
  /** What a finger paints. */
  mode(): StrokeKind;
  /** The colours of the finished picture, by cell. */
  solvedColour(): (cell: number) => string;
  /** Called when a stroke has changed the game. */
  onStroke(): void;
}

/** The board on the screen: clues and grid on one canvas, painted with a finger, mouse or keys. */
export function makeView(options: ViewOptions) {
  const { engine, game, isDone } = options;
  const canvas = Tavrin.el("canvas", {
    class: "ng-canvas",
    role: "img",
    "aria-label": options.label,
    dir: "ltr",
  });
  const root = Tavrin.el("div", { class: "ng-box" }, canvas);
  const pen = canvas.getContext("2d");
  const brush = makeBrush(engine, game);
  const effects = makeEffects(() => engine.linesDone(game()), draw);
  const cursor = { cell: 0, show: false };
  let board: Geometry | null = null;
  let finger = -1; // id of the pointer that paints; -1 for none
  let longPress = 0; // timer

  /** Fits the board into its box. */
  function layout(): void {
    if (!pen) return;
    const room = {
      width: Math.max(120, root.clientWidth),
      height: Math.max(120, root.clientHeight),
    };
    board = fitBoard(game(), room, (f) => {
      pen.font = clueFont(f);
      return (run) => pen.measureText(Tavrin.num(run)).width;
    });
    // a double tap would clear the cell again; further apart, the second tap is for the next cell
    canvas.setAttribute("data-once", `${board.s / 2}`);
    const dpr = devicePixelRatio || 1;
    canvas.width = Math.round(board.W * dpr);
    canvas.height = Math.round(board.H * dpr);
    canvas.style.width = `${board.W}px`;
    canvas.style.height = `${board.H}px`;
    pen.setTransform(dpr, 0, 0, dpr, 0, 0);
    draw();
  }

  function draw(): void {
    if (!pen || !board) return;
    paintBoard(pen, board, {
      game: game(),
      done: engine.linesDone(game()),
      solvedColour: isDone() ? options.solvedColour() : null,
      cursor: cursor.show && !isDone() ? cursor.cell : null,
      effects,
    });
  }

  function beginStroke(cell: number, how: StrokeKind): void {
    const before = game().cells;
    brush.begin(cell, how);
    effects.notePops(before, game().cells);
    cursor.cell = cell;
    draw();
  }

  /** Ends the current stroke as if the finger had been lifted. */
  function endStroke(): void {
    clearTimeout(longPress);
    finger = -1;
    const written = brush.end();
    if (written === null) {
      draw();
      return;
    }
    const sounds = {
      [engine.FILL]: "place",
      [engine.MARK]: "flag",
      [engine.BLANK]: "tap",
    } as const;
    Tavrin.audio.sfx(sounds[written]);
    Tavrin.haptic("tap");
    effects.noteLines();
    draw();
    options.onStroke();
  }

  /** Called on a long press: turns the fill into a cross. */
  function cross(): void {
    if (!brush.cross()) return;
    Tavrin.haptic("select");
    draw();
  }

  function cellUnder({ clientX, clientY }: Spot, isClamped: boolean): number {
    const seen = canvas.getBoundingClientRect();
    if (!board) return -1;
    return cellAt(board, clientX - seen.left, clientY - seen.top, isClamped);
  }

  canvas.addEventListener("pointerdown", (event) => {
    if (event.pointerId === finger) endStroke(); // its pointerup never reached the board
    if (isDone() || brush.isPainting()) return;
    const cell = cellUnder(event, false);
    if (cell < 0) return;
    event.preventDefault();
    capture(canvas, event);
    cursor.show = false;
    finger = event.pointerId;
    const how = event.button === 2 ? "mark" : options.mode();
    beginStroke(cell, how);
    if (event.pointerType !== "mouse" && how === "fill") {
      longPress = window.setTimeout(cross, LONG_PRESS_MS - heldFor(event));
    }
  });

  canvas.addEventListener("pointermove", (event) => {
    if (event.pointerId !== finger) return;
    const before = game().cells;
    if (!brush.moveTo(cellUnder(event, true))) return;
    clearTimeout(longPress);
    effects.notePops(before, game().cells);
    draw();
  });

  keepMoves(canvas, () => finger >= 0);

  const lift = (event: PointerEvent) => {
    if (event.pointerId === finger) endStroke();
  };
  canvas.addEventListener("pointerup", lift);
  // the device has taken over the touch for its own gesture, such as swiping back to the menu
  canvas.addEventListener("pointercancel", (event) => {
    if (event.pointerId !== finger) return;
    brush.cancel();
    endStroke();
  });
  canvas.addEventListener("contextmenu", (event) => event.preventDefault());

  /** Paints the cursor's cell, as a tap would. */
  function strike(how: StrokeKind): void {
    if (brush.isPainting()) return;
    cursor.show = true;
    beginStroke(cursor.cell, how);
    endStroke();
  }

  /** Returns whether the key was for the board. */
  function useKey(event: KeyboardEvent): boolean {
    if (isArrow(event)) {
      if (cursor.show) cursor.cell = arrowTarget(event, cursor.cell, game().n);
      cursor.show = true;
      draw();
    } else if (isPress(event)) strike("fill");
    else if (Tavrin.keyIs(event, "x")) strike("mark");
    else return false;
    return true;
  }

  followSize(root, layout);
  followColors(draw);

  return {
    root,
    draw,
    endStroke,
    useKey,
    /** Shows another puzzle. */
    show(): void {
      clearTimeout(longPress);
      brush.drop();
      cursor.cell = 0;
      cursor.show = false;
      effects.reset();
      if (board) layout(); // the first layout comes with the first frame
    },
    /** Called after an undo. Lines that are completed by it don't flash. */
    tookBack(): void {
      effects.noteLines(true);
      draw();
    },
  };
}
