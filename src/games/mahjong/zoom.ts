import { Tavrin } from "../../core/tavrin";
import type { Point, Size } from "../../game-kit/boards/canvas";

const MOST = 3;
const TAP_TRAVEL = 8; // px
const LATE_CLICK = 350; // ms after a gesture in which a click still belongs to it

/**
 * Lets a board be zoomed with two fingers and panned with one, in a view that clips it. `onZoom` is
 * told whether it is zoomed in.
 */
export function makeZoom(view: HTMLElement, board: HTMLElement, onZoom: (isIn: boolean) => void) {
  const Z = { z: 1, x: 0, y: 0 }; // the scale, and the board's corner in the view
  let room: Size = { width: 0, height: 0 };
  let whole: Size = room; // the board at its own size

  const touches = new Map<number, Point>(); // where each pointer was last
  let pressed: Point = { x: 0, y: 0 }; // where the first one came down
  let pinch: { z: number; middle: Point } | null = null;
  let hasMoved = false;
  let deafUntil = 0; // for clicks

  /** What fits stands in the middle; what doesn't leaves no gap beside it. */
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

  /** What lies under a point of the window stays there. */
  function zoomAt(point: Point, scale: number): void {
    const { left, top } = view.getBoundingClientRect();
    const x = point.x - left;
    const y = point.y - top;
    const z = Tavrin.clamp(scale, 1, MOST);
    Object.assign(Z, { z, x: x - ((x - Z.x) * z) / Z.z, y: y - ((y - Z.y) * z) / Z.z });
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
    deafUntil = 0;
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
    if (touches.delete(pointerId) && hasMoved) deafUntil = performance.now() + LATE_CLICK;
  }

  function swallow(click: Event): void {
    if (performance.now() < deafUntil) click.stopPropagation();
    deafUntil = 0;
  }

  view.addEventListener("pointerdown", press);
  addEventListener("pointermove", move);
  addEventListener("pointerup", lift);
  addEventListener("pointercancel", lift);
  view.addEventListener("click", swallow, true);
  // the browser scrolls to a tile that gets the focus, behind the back of these offsets
  view.addEventListener("scroll", () => view.scrollTo(0, 0));

  /** Whether a stretch of the board is seen whole at an offset. */
  function isSeen(offset: number, start: number, length: number, seen: number): boolean {
    const at = offset + start * Z.z;
    return at >= 0 && at + length * Z.z <= seen;
  }

  /** The offset at which a stretch of the board is seen: in the middle, unless it is seen already. */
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
     * The view or the board has another size. What lay in the middle of the view stays there:
     * `moved` tells where a point of the old board lies on the new one.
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
    /** Goes back to the whole board unless all of these are in view. */
    showAll(tiles: HTMLElement[]): void {
      if (!tiles.every(isInView)) fitBoard();
    },
  };
}
