import { Tavrin } from "../../core/tavrin";
import { makeScrollFrame } from "../../game-kit/boards/scroll-frame";
import { disarmPresses } from "../../game-kit/input/long-press";
import type { Text } from "./board";
import type { MinesEngine } from "./engine";

interface Point {
  x: number;
  y: number;
}

interface Room {
  width: number;
  height: number;
}

/** On narrower upright screens, a column beside the board would take up more than half the width. */
const NARROW_PX = 440;

/**
 * The frame around the board, as large as its room allows. A board that is larger than that, or is
 * zoomed, scrolls in it: one finger scrolls, two fingers zoom.
 */
export function makeFrame(t: Text, engine: MinesEngine, board: HTMLElement) {
  const { el, icon, ui } = Tavrin;
  const scroll = el("div", { class: "ms-scroll" }, board);
  const { root, markEdges } = makeScrollFrame(scroll, "ms-frame");
  let size = { rows: 1, cols: 1 };
  let room: Room = { width: 0, height: 0 };
  let zoom = 1;

  const zoomButton = (name: "plus" | "minus", title: string, onclick: () => void) =>
    el("button", { class: "tv-iconbtn", type: "button", title, "aria-label": title, onclick }, [
      icon(name, 20),
    ]);
  const zoomOut = zoomButton("minus", t("zoomOut"), () => zoomBy(-1));
  const zoomIn = zoomButton("plus", t("zoomIn"), () => zoomBy(1));

  const fit = (at: number) => engine.fit(room.width, room.height, size.rows, size.cols, at);

  /**
   * Measures the room for the board. The other rows go above and below it or beside it, whichever lets
   * more of the board be seen.
   */
  function measure(): void {
    const view = root.parentElement;
    if (!view) return;
    root.classList.add("ms-frame--full");
    const isNarrow = view.clientWidth < Math.min(NARROW_PX, view.clientHeight);
    const ways = (isNarrow ? [false] : [false, true]).map((isBeside) => {
      view.classList.toggle("ms-view--beside", isBeside);
      room = { width: root.clientWidth, height: root.clientHeight };
      const { cs } = fit(1);
      const seen = Math.min(room.width, size.cols * cs) * Math.min(room.height, size.rows * cs);
      return { isBeside, room, seen };
    });
    const best = ways.reduce((one, other) => (other.seen > one.seen ? other : one));
    view.classList.toggle("ms-view--beside", best.isBeside);
    root.classList.remove("ms-frame--full");
    room = best.room;
  }

  function sizeCells(): void {
    const { cs, maxH } = fit(zoom);
    board.style.setProperty("--cs", `${cs}px`);
    scroll.style.maxHeight = maxH ? `${maxH}px` : "";
    zoomOut.disabled = zoom <= 1;
    zoomIn.disabled = fit(engine.ZOOM_MAX).cs <= cs;
    markEdges();
  }

  /** Converts a point in the window to a place on the board, as shares of its width and height. */
  function placeOf({ x, y }: Point): Point {
    const { left, top, width, height } = board.getBoundingClientRect();
    return { x: width ? (x - left) / width : 0.5, y: height ? (y - top) / height : 0.5 };
  }

  /** Zooms while keeping a place on the board at a point in the window. */
  function zoomTo(next: number, point: Point, place = placeOf(point)): void {
    zoom = engine.clampZoom(next);
    sizeCells();
    const { left, top, width, height } = board.getBoundingClientRect();
    scroll.scrollBy(left + place.x * width - point.x, top + place.y * height - point.y);
    markEdges();
  }

  function zoomBy(direction: number): void {
    const { left, top, width, height } = scroll.getBoundingClientRect();
    const middle = { x: left + width / 2, y: top + height / 2 };
    zoomTo(engine.zoomStep(zoom, direction), middle);
    Tavrin.feedback("select");
  }

  let held = { zoom, place: { x: 0.5, y: 0.5 } }; // the zoom and the place when two fingers came down
  ui.pinch(scroll, {
    start(middle) {
      disarmPresses();
      held = { zoom, place: placeOf(middle) };
    },
    move: (scale, middle) => zoomTo(held.zoom * scale, middle, held.place),
  });

  return {
    root,
    buttons: [zoomOut, zoomIn],
    zoomBy,
    /** Fits a board into the room that there is now. */
    fit(rows = size.rows, cols = size.cols): void {
      size = { rows, cols };
      measure();
      sizeCells();
    },
  };
}
