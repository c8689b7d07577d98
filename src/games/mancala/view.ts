import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { arrowStep } from "../../game-kit/input/arrows";
import { typedDigit } from "../../game-kit/input/keys";
import { isPress } from "../../game-kit/input/press-key";
import { isWhole } from "../../game-kit/rules/checks";
import { makeDrawLoop } from "../../game-kit/time/timing";
import type { Board, Sown } from "./board";
import { HEIGHT, pitAt, pitIn, WIDTH } from "./geometry";
import { type Picture, paintBoard, paintWood } from "./picture";
import { makeSowing, pace, type Sowing } from "./sowing";

interface Shown {
  board: Board;
  turn: number | null; // null when the match is over
  legal: number[] | null; // null while no person may move
}

interface ViewOptions {
  label: string;
  /** Called when a finger or a key picks a pit, which may be empty or the rival's. */
  onTap(pit: number): void;
  /** Called when a seed falls into a pit or a store. */
  onSeed(position: number): void;
}

/** The board on the screen: draws it, animates moves seed by seed, and handles taps and keys. */
export function makeBoardView({ label, onTap, onSeed }: ViewOptions) {
  let shown: Shown | null = null;
  let column = -1; // the keyboard cursor's column, from the left; -1 while it is hidden
  let fellAt = 0; // when the latest seed started to fall, in the time of animation frames

  const canvas = makeCanvas({
    prefix: "mc",
    label,
    onTap(point) {
      if (sowing.current()) {
        sowing.finish();
        return;
      }
      const pit = pitAt(point);
      if (pit < 0) return;
      column = -1;
      draw();
      onTap(pit);
    },
    width: WIDTH,
    height: HEIGHT,
    ratio: 3,
    redraw: () => paint(performance.now()),
  });
  const wood = canvas.stamp(WIDTH, HEIGHT, paintWood);
  const draw = makeDrawLoop(paint);
  const sowing = makeSowing(({ sown, fallen, isCapturing }) => {
    if (!isCapturing) {
      fellAt = performance.now();
      onSeed(sown.path[fallen - 1]);
    }
    draw();
  });

  function pictureOf({ board, turn, legal }: Shown, now: number): Picture {
    const move = sowing.current();
    if (move) return { turn, ...movePicture(move, now) };
    const hasCursor = legal && turn !== null && column >= 0;
    return { board, turn, legal: legal ?? [], cursor: hasCursor ? pitIn(turn, column) : null };
  }

  function movePicture({ board, sown, fallen, isCapturing }: Sowing, now: number): Picture {
    const latest = fallen > 0 ? sown.path[fallen - 1] : sown.pit;
    const part = Tavrin.ui.reduceMotion() ? 1 : Tavrin.clamp((now - fellAt) / pace(sown), 0, 1);
    return {
      board,
      move: { player: sown.player, ringed: isCapturing ? [latest, sown.captureFrom] : [latest] },
      falling: fallen > 0 ? { position: latest, part } : undefined,
    };
  }

  /** Returns whether a seed is still falling. */
  function paint(now: number): boolean {
    if (!shown || !canvas.isFitted()) return false;
    const picture = pictureOf(shown, now);
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, HEIGHT);
    paintBoard(pen, picture, wood);
    return picture.falling !== undefined && picture.falling.part < 1;
  }

  /** Arrows and digits move the cursor; Space and Enter play its pit. Returns whether it used the key. */
  function useKey(event: KeyboardEvent): boolean {
    const turn = shown?.turn ?? 0;
    const digit = typedDigit(event);
    if (isPress(event)) {
      if (column < 0) return false;
      onTap(pitIn(turn, column));
      return true;
    }
    if (isWhole(digit, 1, 6)) column = digit - 1;
    else if (event.key !== "ArrowLeft" && event.key !== "ArrowRight") return false;
    else if (column < 0) column = turn === 0 ? 0 : 5;
    else column = Tavrin.clamp(column + arrowStep(event)[0], 0, 5);
    draw();
    return true;
  }

  return {
    root: canvas.box,
    /** The board with the seeds that have fallen so far; null while no move is shown. */
    falling: (): Board | null => sowing.current()?.board ?? null,
    show(next: Shown): void {
      shown = next;
      draw();
    },
    sow: (before: Board, sown: Sown): Promise<void> => sowing.start(before, sown),
    /** Skips to the end of the move. */
    skip: sowing.finish,
    /** Cancels the animation, for a move that was taken back. */
    drop: sowing.drop,
    /** Prepares the view for another match. */
    reset(): void {
      sowing.drop();
      column = -1;
    },
    useKey,
  };
}
