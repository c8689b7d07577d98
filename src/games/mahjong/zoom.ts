import { Tavrin } from "../../core/tavrin";
import type { Point, Size } from "../../game-kit/boards/canvas";

const MAX_ZOOM = 3;
const TAP_TRAVEL = 8; // px that a finger may move in a tap
const LATE_CLICK_MS = 350; // a click this soon after a gesture still belongs to it

/**
 * Lets players zoom a board with two fingers and pan it with one, inside a view that clips it. `onZoom`
 * is called with whether the board is zoomed in.
 */
export function makeZoom(view: HTMLElement, board: HTMLElement, onZoom: (isIn: boolean) => void) {
  const Z = { z: 1, x: 0, y: 0 }; // the scale, and the position of the board's corner in the view
  let room: Size = { width: 0, height: 0 };
  let whole: Size = room; // the board's size at scale 1

  const touches = new Map<number, Point>(); // where each pointer was last
  let pressed: Point = { x: 0, y: 0 }; // where the latest one came down
  let pinch: { z: number; middle: Point } | null = null;
  let hasMoved = false;
  let ignoresClicksUntil = 0;

  /** Centres the board where it fits; where it doesn't, it must leave no gap at either edge. */
  const held = (offset: number, spare: number) =>
    spare >= 0 ? spare / 2 : Tavrin.clamp(offset, spare, 0);

  function applyZoom(isGliding = false): void {
    Z.x = held(Z.x, room.width - whole.width * Z.z);
    Z.y = held(Z.y, room.height - whole.height * Z.z);
    board.classList.toggle("is-gliding", isGliding);
    board.style.transform = `translate(${Z.x}px, ${Z.y}px) scale(${Z.z})`;
    onZoom(Z.z > 1.01);
  }

  function pan(from: Point, to: Point): void {
    Z.x += to.x - from.x;
    Z.y += to.y - from.y;
  }

  /** Zooms around a point of the window: whatever is there stays there. */
  function zoomAt(point: Point, scale: number): void {
    const { left, top } = view.getBoundingClientRect();
    const x = point.x - left;
    const y = point.y - top;
    const z = Tavrin.clamp(scale, 1, MAX_ZOOM);
    Object.assign(Z, {
      z,
      x: x - ((x - Z.x) * z) / Z.z,
      y: y - ((y - Z.y) * z) / Z.z,
    } satisfies Partial<typeof Z>);
    applyZoom();
  }

  Tavrin.ui.pinch(view, {
    start(middle) {
      pinch = { z: Z.z, middle };
    },
    move(scale, middle) {
      if (!pinch) return;
      pan(pinch.middle, middle);
      pinch.middle = middle;
      zoomAt(middle, pinch.z * scale);
    },
  });

  function press({ pointerId, isPrimary, clientX: x, clientY: y }: PointerEvent): void {
    if (isPrimary) touches.clear();
    touches.set(pointerId, { x, y });
    hasMoved = touches.size > 1;
    pressed = { x, y };
    ignoresClicksUntil = 0;
  }

  function move({ pointerId, clientX: x, clientY: y }: PointerEvent): void {
    const last = touches.get(pointerId);
    if (!last) return;
    touches.set(pointerId, { x, y });
    hasMoved ||= Math.hypot(x - pressed.x, y - pressed.y) > TAP_TRAVEL;
    if (!hasMoved || touches.size > 1 || Z.z === 1) return;
    pan(last, { x, y });
    applyZoom();
  }

  function lift({ pointerId }: PointerEvent): void {
    if (touches.delete(pointerId) && hasMoved) {
      ignoresClicksUntil = performance.now() + LATE_CLICK_MS;
    }
  }

  function swallow(click: Event): void {
    if (performance.now() < ignoresClicksUntil) click.stopPropagation();
    ignoresClicksUntil = 0;
  }

  view.addEventListener("pointerdown", press);
  addEventListener("pointermove", move);
  addEventListener("pointerup", lift);
  addEventListener("pointercancel", lift);
  view.addEventListener("click", swallow, true);
  // the browser scrolls to a tile that gets the focus, which these offsets don't know about
  view.addEventListener("scroll", () => view.scrollTo(0, 0));

  /** Whether a section of the board is completely visible at an offset. */
  function isSeen(offset: number, start: number, length: number, seen: number): boolean {
    const at = offset + start * Z.z;
    return at >= 0 && at + length * Z.z <= seen;
  }

  /** The offset that shows a section of the board: centred, unless it is already visible. */
  const revealing = (offset: number, start: number, length: number, seen: number): number =>
    isSeen(offset, start, length, seen) ? offset : seen / 2 - (start + length / 2) * Z.z;

  const isInView = ({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement): boolean =>
    isSeen(Z.x, offsetLeft, offsetWidth, room.width) &&
    isSeen(Z.y, offsetTop, offsetHeight, room.height);

  function fitBoard(): void {
    Z.z = 1;
    applyZoom(true);
  }

  return {
    /**
     * Adapts to a new size of the view or the board. Whatever was in the centre of the view stays
     * there: `moved` converts a point on the old board to the same point on the new one.
     */
    resize(
      viewSize: Size,
      boardSize: Size,
      isGliding: boolean,
      moved: (point: Point) => Point,
    ): void {
      const middle = moved({
        x: (room.width / 2 - Z.x) / Z.z,
        y: (room.height / 2 - Z.y) / Z.z,
      });
      [room, whole] = [viewSize, boardSize];
      Z.x = room.width / 2 - middle.x * Z.z;
      Z.y = room.height / 2 - middle.y * Z.z;
      applyZoom(isGliding);
    },
    fitBoard,
    showTile({ offsetLeft, offsetTop, offsetWidth, offsetHeight }: HTMLElement): void {
      Z.x = revealing(Z.x, offsetLeft, offsetWidth, room.width);
      Z.y = revealing(Z.y, offsetTop, offsetHeight, room.height);
      applyZoom(true);
    },
    /** Zooms out to the whole board unless all of these are in view. */
    showAll(tiles: HTMLElement[]): void {
      if (!tiles.every(isInView)) fitBoard();
    },
  };
}
