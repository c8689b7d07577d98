import type { Ball, Point } from "../../../cue/records";
import type { BoardCanvas } from "../../boards/canvas";
import { type Drag, EDGE, followDrags } from "../../input/drag";
import { isPress } from "../../input/press-key";
import { angleTo, distance, nearestFirst } from "../../rules/shots/points";
import type { Aimed, FlickHandling } from "./flick-parts";

const LEAST_POWER = 0.06; // a finger that comes back onto the piece shoots nothing
const SLACK = 8; // a finger has to go so far before it means something, in pixels
const ALONG = 3; // a way so much longer across than up or down goes along the line
const TURNS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };
const PULLS: Record<string, number> = { ArrowUp: 0.05, ArrowDown: -0.05 };

export interface FlickHandOptions<State> {
  view: { board: BoardCanvas; origin: Point };
  /** The board while a person is to shoot, else null. */
  onTurn(): State | null;
  shoot(shot: Aimed): void;
  /** A finger begins to pull or to slide. */
  onTouch(): void;
  onChange(): void;
}

/** How a person aims and shoots: a finger pulls back from a piece and lets go, or keys do it. */
export function makeFlickHand<State>(
  handling: FlickHandling<State>,
  { view: { board, origin }, onTurn, shoot, onTouch, onChange }: FlickHandOptions<State>,
) {
  const byKeys: Aimed = { id: 0, angle: 0, power: 0.6 }; // the power stays from turn to turn
  let showsKeys = false;
  let pull: (Aimed & { finger: Point }) | null = null;

  function pointAt(event: PointerEvent): Point {
    const { x, y } = board.pointAt(event);
    return { x: x - origin.x, y: y - origin.y };
  }

  /** Where the window ends before a full pull does, the way to its edge counts as one. */
  function stretch(piece: Point, finger: Point, { clientX, clientY }: PointerEvent): number {
    const [x, y] = [finger.x - piece.x, finger.y - piece.y].map((way) => way * board.scale());
    const room = [
      x > 0 ? (innerWidth - EDGE - clientX) / x : (EDGE - clientX) / x,
      y > 0 ? (innerHeight - EDGE - clientY) / y : (EDGE - clientY) / y,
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
        if (shot && shot.power >= LEAST_POWER && type === "pointerup" && onTurn()) shoot(shot);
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

  /** On a piece that slides, too, the first real move decides: along its line it slides, else it pulls. */
  function take(piece: Ball, at: Point, slide: (to: Point) => void): Drag {
    const pulls = pullFrom(piece, at);
    const offset = piece.x - at.x;
    let meant: Drag | null = null;
    return {
      move(event) {
        const to = pointAt(event);
        if (!meant && distance(at, to) * board.scale() < SLACK) return;
        if (!meant && Math.abs(to.x - at.x) > ALONG * Math.abs(to.y - at.y)) {
          pull = null;
          meant = slideWith(({ x, y }) => slide({ x: x + offset, y }));
        }
        meant ??= pulls;
        meant.move(event);
      },
      end: (event) => (meant ?? pulls).end?.(event),
    };
  }

  function dragAt(M: State, at: Point): Drag | null {
    const [piece] = nearestFirst(handling.pieces(M), at);
    const { units, pixels } = handling.reach;
    const slide = handling.slideAt?.(M, at);
    if (distance(piece, at) <= Math.max(units, pixels / board.scale())) {
      return slide ? take(piece, at, slide) : pullFrom(piece, at);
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
    else if (PULLS[key]) byKeys.power = Math.max(0.1, Math.min(1, byKeys.power + PULLS[key]));
    else if (!handling.useKey(M, event, byKeys)) return false;
    showsKeys = true;
    onChange();
    return true;
  }

  /** Takes the finger off without a shot. */
  function drop(): void {
    drags.drop();
    pull = null;
  }

  return {
    useKey,
    drop,
    isTouching: drags.isHeld,
    /** A person's turn begins. */
    beginTurn: (M: State): void => void Object.assign(byKeys, handling.firstAim(M)),
    hideKeys(): void {
      showsKeys = false;
    },
    /** The shot that is being made ready, if any. */
    aimed: () => pull ?? (showsKeys ? byKeys : null),
  };
}
