import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { type Drag, followDrags } from "../../game-kit/input/drag";
import { dropFocus } from "../../game-kit/input/focus";
import { isPress } from "../../game-kit/input/press-key";
import { makeChoices } from "../../game-kit/page/choices";
import { dayDraws, type GamePage } from "../../game-kit/page/page";
import { RADIUS, SIDE } from "./art";
import type { Place } from "./board";
import type { DartsEngine } from "./engine";
import type { Flow } from "./game";

// Distances in board radii.
const WOBBLE = 0.09;
const SCATTER = 0.025;
const BAR_REACH = 1.15;
const KEY_REACH = 1.2;

/** How close to the window's bottom edge a finger can get, in pixels. */
const EDGE_GAP = 12;

const BAR_MS = 1300; // for a line to move from one end to the other

/** How far the aim is off at a time. Two slow waves in each direction keep the hand always moving. */
function wobble(ms: number): Place {
  const s = ms / 1000;
  return [
    (WOBBLE * (Math.sin(1.9 * s) + 0.6 * Math.sin(3.7 * s + 1.3))) / 1.6,
    (WOBBLE * (Math.cos(1.5 * s + 0.4) + 0.6 * Math.sin(2.9 * s + 2.1))) / 1.6,
  ];
}

/** The two ways to aim: by dragging a wobbling sight, or by stopping two moving lines. */
export function makeHand(page: GamePage, engine: DartsEngine, flow: Flow, board: BoardCanvas) {
  const choices = makeChoices<{ aim: "drag" | "bars" }>(page.ctx, {
    aim: { allowed: ["drag", "bars"], fallback: "drag" },
  });
  const drags = followDrags(board.canvas, press);
  board.canvas.toggleAttribute("data-once", true); // a double tap would act on the next dart, too
  let dragAim: Place | null = null;
  let keyAim: Place | null = null; // kept from dart to dart
  let sweep: { t0: number; phase: number } | null = null;
  let stoppedAt: number | null = null; // x of the vertical line
  let hasTouched = false;

  const usesBars = () => choices.last().aim === "bars";

  function release([x, y]: Place): void {
    const random = dayDraws(page, flow.play().G.s.thrown[0]);
    flow.launch(engine.land(x, y, SCATTER, random));
  }

  function sight(now: number): Place | null {
    const base = dragAim ?? keyAim;
    if (!base || Tavrin.ui.reduceMotion()) return base;
    const [dx, dy] = wobble(now);
    return [base[0] + dx, base[1] + dy];
  }

  /** Lines start at a random point of their sweep, so that players can't just count to hit a spot. */
  function movingBar(now: number): number {
    sweep ??= { t0: now, phase: 2 * Math.random() };
    return BAR_REACH * engine.sweep(sweep.phase + (now - sweep.t0) / BAR_MS);
  }

  function stopBar(): void {
    const at = movingBar(performance.now());
    if (stoppedAt !== null) release([stoppedAt, at]);
    else {
      stoppedAt = at;
      sweep = null;
      flow.play().message = "";
      Tavrin.feedback("tap");
      flow.render();
    }
  }

  /**
   * The point aimed at. The sight is above the finger, which would otherwise hide it. If the window
   * ends just below the board the sight moves closer to the finger, so that the lowest doubles can
   * be reached.
   */
  function toBoard(event: PointerEvent): Place {
    const { x, y } = board.pointAt(event);
    const room = Math.max(0, innerHeight - EDGE_GAP - event.clientY);
    const above = Math.min(70 / board.scale(), 0.16 * SIDE, room / board.scale());
    const lift = event.pointerType === "touch" ? above : 0;
    return [(x - SIDE / 2) / RADIUS, (y - lift - SIDE / 2) / RADIUS];
  }

  function press(down: PointerEvent): Drag | null {
    if (!flow.canAim()) return null;
    if (usesBars()) {
      stopBar();
      return null;
    }
    hasTouched ||= down.pointerType === "touch";
    keyAim = null;
    dragAim = toBoard(down);
    flow.render();
    return {
      move(event) {
        dragAim = toBoard(event);
      },
      end({ type }) {
        const at = sight(performance.now());
        dragAim = null;
        if (at && type === "pointerup" && flow.canAim()) release(at);
      },
    };
  }

  function steer(event: KeyboardEvent): void {
    const [x, y] = keyAim ?? engine.aimPoint("T20");
    const [right, down] = arrowStep(event);
    const moved = (from: number, way: number) =>
      Tavrin.clamp(from + way * (event.shiftKey ? 0.01 : 0.04), -KEY_REACH, KEY_REACH);
    keyAim = [moved(x, right), moved(y, down)];
  }

  function useKey(event: KeyboardEvent): boolean {
    const at = keyAim && sight(performance.now());
    if (isArrow(event) && !usesBars()) steer(event);
    else if (!isPress(event)) return false;
    else if (usesBars()) stopBar();
    else if (at) release(at);
    else keyAim = engine.aimPoint("T20");
    flow.kick();
    return true;
  }

  function drop(): void {
    drags.drop();
    dragAim = sweep = stoppedAt = null;
  }

  return {
    usesBars,
    sight,
    useKey,
    drop,
    bars: (now: number): [x: number, y?: number] =>
      stoppedAt === null ? [movingBar(now)] : [stoppedAt, movingBar(now)],
    /** The key of the text that says what to do next. */
    hint() {
      if (usesBars()) return stoppedAt === null ? "barX" : "barY";
      return hasTouched ? "aimTouch" : "aim";
    },
    toggle(): void {
      dropFocus(); // otherwise Space would press this button again instead of stopping a line
      choices.keep({ aim: usesBars() ? "drag" : "bars" });
      drop();
      keyAim = null;
      flow.render();
    },
  };
}
