import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { takePress } from "../../game-kit/frames/run/run-screen";
import { SIDE_KEYS, trackKeys } from "../../game-kit/input/held-keys";
import { DT, PW, W } from "./field";

const KEY_SPEED = 420; // units per second
const TAP_TRAVEL = 12; // px

export interface PaddleGame {
  isPaused(): boolean;
  /** Ends a pause; returns whether there was one. */
  go(): boolean;
  serve(): void;
}

/** Follows where finger, mouse and keys want the paddle. A short tap serves, a drag never does. */
export function makePaddle(area: HTMLElement, board: BoardCanvas, game: PaddleGame) {
  const keys = trackKeys(SIDE_KEYS, () => {});
  let aim = W / 2;
  /** The newest comes first and controls the paddle. */
  const drags: { id: number; x: number; y: number; mayServe: boolean }[] = [];
  const dragOf = (event: PointerEvent) => drags.find(({ id }) => id === event.pointerId);

  function aimAt(x: number): void {
    aim = Tavrin.clamp(x, PW / 2, W - PW / 2);
  }

  area.addEventListener("pointerdown", (event) => {
    if (!takePress(event)) return;
    const mayServe = !game.go();
    drags.unshift({ id: event.pointerId, x: event.clientX, y: event.clientY, mayServe });
    if (mayServe) aimAt(board.pointAt(event).x);
  });
  window.addEventListener("pointermove", (event) => {
    if (game.isPaused()) return;
    const drag = dragOf(event);
    if (drag) {
      const travel = Math.abs(event.clientX - drag.x) + Math.abs(event.clientY - drag.y);
      if (travel >= TAP_TRAVEL) drag.mayServe = false;
      if (drag !== drags[0]) return;
    } else if (event.pointerType !== "mouse" || Tavrin.ui.dialogOpen()) return;
    aimAt(board.pointAt(event).x);
  });
  for (const end of ["pointerup", "pointercancel"] as const) {
    window.addEventListener(end, (event) => {
      const drag = dragOf(event);
      if (!drag) return;
      if (end === "pointerup" && drag.mayServe) game.serve();
      drags.splice(drags.indexOf(drag), 1);
    });
  }

  return {
    /** Returns where the paddle should be. Call it once per step, as each call applies held keys. */
    input(): number {
      aimAt(aim + keys.sideways() * KEY_SPEED * DT);
      return aim;
    },
    centre: (): void => aimAt(W / 2),
    release(): void {
      keys.release();
      drags.length = 0;
    },
  };
}
