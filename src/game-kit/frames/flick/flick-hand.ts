import type { Ball, Point } from "../../../cue/records";
import type { BoardCanvas } from "../../boards/canvas";
import { type Drag, followDrags, WINDOW_EDGE } from "../../input/drag";
import { isPress } from "../../input/press-key";
import { angleTo, distance, nearestFirst } from "../../rules/shots/points";
import type { Aimed, FlickHandling } from "./flick-parts";

const MIN_POWER = 0.06; // a finger that lets go near the piece's centre doesn't shoot
const DRAG_START_PX = 8; // a finger must move this far before it counts as a slide or a pull
const SLIDE_RATIO = 3; // a slide goes at least this many times further sideways than up or down
const TURNS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };
const POWERS: Record<string, number> = { ArrowUp: 0.05, ArrowDown: -0.05 };

export interface FlickHandOptions<State> {
  view: { board: BoardCanvas; origin: Point };
  /** The game's state on a person's turn to shoot, otherwise null. */
  onTurn(): State | null;
  shoot(shot: Aimed): void;
  /** Called when a finger starts to pull or slide. */
  onTouch(): void;
  onChange(): void;
}

/** How a person aims and shoots: a finger pulls back from a piece and lets go, or keys are used. */
export function makeFlickHand<State>(
  handling: FlickHandling<State>,
  { view: { board, origin }, onTurn, shoot, onTouch, onChange }: FlickHandOptions<State>,
) {
  const byKeys: Aimed = { id: 0, angle: 0, power: 0.6 }; // the power carries over from turn to turn
  let showsKeys = false;
  let pull: (Aimed & { finger: Point }) | null = null;

  function pointAt(event: PointerEvent): Point {
    const { x, y } = board.pointAt(event);
    return { x: x - origin.x, y: y - origin.y };
  }

  /**
   * Returns the factor by which a pull counts as longer. It is above 1 where the window's edge is too
   * near for a full pull, so that reaching the edge gives full power.
   */
  function stretch(piece: Point, finger: Point, { clientX, clientY }: PointerEvent): number {
    const [x, y] = [finger.x - piece.x, finger.y - piece.y].map((offset) => offset * board.scale());
    const room = [
      x > 0 ? (innerWidth - WINDOW_EDGE - clientX) / x : (WINDOW_EDGE - clientX) / x,
      y > 0 ? (innerHeight - WINDOW_EDGE - clientY) / y : (WINDOW_EDGE - clientY) / y,
    ].filter(Number.isFinite);
    const reach = distance(finger, piece) * (1 + Math.min(...room));
    return Math.max(1, handling.fullPull / reach);
  }

  function pullFrom(piece: Ball, at: Point): Drag {
    const { id } = piece;
    byKeys.id = id;
    pull = { id, angle: 0, power: 0, finger: at };
    return {
      move(event) {
        const finger = pointAt(event);
        const power = handling.powerAt(distance(finger, piece) * stretch(piece, finger, event));
        pull = { id, angle: angleTo(finger, piece), power, finger };
        onChange();
      },
      end({ type }) {
        const shot = pull;
        pull = null;
        if (shot && shot.power >= MIN_POWER && type === "pointerup" && onTurn()) shoot(shot);
        onChange();
      },
    };
  }

  function slideWith(slide: (to: Point) => void): Drag {
    const move = (event: PointerEvent) => {
      slide(pointAt(event));
      onChange();
    };
    return { move, end: onChange };
  }

  /** Drags a piece that can also slide. The first clear movement decides: sideways slides it. */
  function slideOrPull(piece: Ball, at: Point, slide: (to: Point) => void): Drag {
    const pulling = pullFrom(piece, at);
    const offset = piece.x - at.x;
    let chosen: Drag | null = null;
    return {
      move(event) {
        const to = pointAt(event);
        if (!chosen && distance(at, to) * board.scale() < DRAG_START_PX) return;
        if (!chosen && Math.abs(to.x - at.x) > SLIDE_RATIO * Math.abs(to.y - at.y)) {
          pull = null;
          chosen = slideWith(({ x, y }) => slide({ x: x + offset, y }));
        }
        chosen ??= pulling;
        chosen.move(event);
      },
      end: (event) => (chosen ?? pulling).end?.(event),
    };
  }

  function dragAt(M: State, at: Point): Drag | null {
    const [piece] = nearestFirst(handling.pieces(M), at);
    const { units, pixels } = handling.reach;
    const slide = handling.slideAt?.(M, at);
    if (distance(piece, at) <= Math.max(units, pixels / board.scale())) {
      return slide ? slideOrPull(piece, at, slide) : pullFrom(piece, at);
    }
    if (!slide) return null;
    slide(at);
    return slideWith(slide);
  }

  const drags = followDrags(board.canvas, (event): Drag | null => {
    const M = onTurn();
    const drag = M && !drags.isHeld() && dragAt(M, pointAt(event));
    if (!drag) return null;
    showsKeys = false;
    onTouch();
    onChange();
    return drag;
  });

  function useKey(event: KeyboardEvent): boolean {
    const M = onTurn();
    if (!M) return false;
    const { key, shiftKey } = event;
    if (isPress(event)) {
      if (showsKeys) shoot({ ...byKeys });
    } else if (TURNS[key]) byKeys.angle += TURNS[key] * (shiftKey ? 0.01 : handling.keyTurn);
    else if (POWERS[key]) byKeys.power = Math.max(0.1, Math.min(1, byKeys.power + POWERS[key]));
    else if (!handling.useKey(M, event, byKeys)) return false;
    showsKeys = true;
    onChange();
    return true;
  }

  /** Ends a drag without shooting. */
  function drop(): void {
    drags.drop();
    pull = null;
  }

  return {
    useKey,
    drop,
    isTouching: drags.isHeld,
    /** Called when a person's turn begins. */
    beginTurn: (M: State): void => void Object.assign(byKeys, handling.firstAim(M)),
    hideKeys(): void {
      showsKeys = false;
    },
    /** The shot being aimed, if any. */
    aimed: () => pull ?? (showsKeys ? byKeys : null),
  };
}
