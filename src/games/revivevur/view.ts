/*
 * Draws the map of a match and turns taps and arrow keys into region numbers for `onTap`. `show`
 * stores a scene and starts the draw loop, whose `paint` lays the map out if needed, paints it and
 * puts the scene's effect on top. While an effect moves, later frames reuse a copy of the painted
 * map. Until the first `show` there is no scene, and paints do nothing.
 */
import { Tavrin } from "../../core/tavrin";
import { makeSurface, penOf } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowStep } from "../../game-kit/input/arrows";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { type Layout, layOut, regionToward } from "./layout";
import { type Effect, mayAct, type Scene } from "./match";
import { type Picture, paintArrow, paintGains, paintMap } from "./picture";
import { regionsOf } from "./rules";

const GAIN_MS = 500; // for the numbers of new dice to rise and fade

/** The map on the screen. It handles taps and keys. */
export function makeMapView(label: string, onTap: (region: number) => void) {
  let scene: Scene | null = null;
  let layout: Layout | null = null; // of the scene's map at the surface's current size
  let cursorAt = 0;
  /** A copy of the map, for the frames in which only an effect moves on top of it. */
  const backdrop = Tavrin.el("canvas");
  let isBackdropFresh = false;

  const surface = makeSurface({
    prefix: "dl",
    label,
    isSlow: true,
    onTap(point) {
      if (!scene || !mayAct(scene)) return;
      // A tap before the first layout counts as one beside the map: -1, which hides the cursor but
      // selects nothing.
      const region = layout?.regionAt(point) ?? -1;
      cursor.hide();
      if (region >= 0) onTap(region);
    },
    redraw() {
      layout = null;
      isBackdropFresh = false;
      if (paint(performance.now())) run();
    },
  });
  const run = makeDrawLoop(paint);
  const cursor = makeArrowCursor({
    move(event, wasHidden) {
      // The key press that brings back a hidden cursor leaves it where it was; only the next ones
      // move it.
      if (layout && !wasHidden) cursorAt = regionToward(layout, cursorAt, arrowStep(event));
    },
    onTap: () => onTap(cursorAt),
    redraw,
  });

  function pictureOf(shown: Scene): Picture {
    const isFree = mayAct(shown);
    return {
      S: shown.match.S,
      sel: shown.sel,
      showsTargets: isFree && shown.sel >= 0,
      cursor: isFree && cursor.isShown() ? cursorAt : -1,
    };
  }

  function redraw(): void {
    isBackdropFresh = false;
    run();
  }

  /** Returns whether something is moving. */
  function paint(now: number): boolean {
    if (!scene || !surface.isFitted()) return false;
    const { width, height, canvas } = surface;
    const { effect } = scene;
    const isMoving = effect !== null && !Tavrin.ui.reduceMotion();
    const pen = surface.begin();
    layout ??= layOut(scene.match.S, surface);
    pen.clearRect(0, 0, width, height);
    if (isBackdropFresh) pen.drawImage(backdrop, 0, 0, width, height);
    else paintMap(pen, pictureOf(scene), layout);
    // The copy has to be taken before the effect is painted, or the effect's first frame would
    // stay visible under all later ones. It has the canvas's own pixel size, so nothing is lost
    // when it is drawn back.
    if (isMoving && !isBackdropFresh) {
      backdrop.width = canvas.width;
      backdrop.height = canvas.height;
      penOf(backdrop).drawImage(canvas, 0, 0);
      isBackdropFresh = true;
    }
    if (effect) paintEffect(pen, layout, effect, isMoving ? Math.max(0, now - effect.since) : 0);
    return isMoving;
  }

  return {
    root: surface.box,
    useKey: cursor.useKey,
    show(next: Scene): void {
      scene = next;
      redraw();
    },
    /** Moves the keyboard cursor to a region. */
    moveCursor(region: number): void {
      cursorAt = region;
    },
    /** Prepares for another map. */
    reset(next: Scene): void {
      // `show` has to follow before anything is painted: `scene` is still the old one, and a paint
      // in between would lay out the old map and keep that layout.
      layout = null;
      cursorAt = regionsOf(next.match.S, next.match.S.turn)[0];
    },
  };
}

function paintEffect(
  pen: CanvasRenderingContext2D,
  layout: Layout,
  effect: Effect,
  ms: number,
): void {
  // The gain's progress stops at 1: 250 ms give 0.5, and 800 ms still give 1. The arrow gets the
  // plain time.
  if (effect.kind === "gain") paintGains(pen, layout, effect.placed, Math.min(1, ms / GAIN_MS));
  else paintArrow(pen, layout, effect.from, effect.to, ms);
}
