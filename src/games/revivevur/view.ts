import { Tavrin } from "../../core/tavrin";
import { makeSurface, penOf } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowStep } from "../../game-kit/input/arrows";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { type Layout, layOut, regionToward } from "./layout";
import { type Effect, mayAct, type Scene } from "./match";
import { type Picture, paintArrow, paintGains, paintMap } from "./picture";
import { regionsOf } from "./rules";

const RISE = 500; // ms, of the new dice's figures

/** The map on the screen. It takes presses and keys. */
export function makeMapView(label: string, onTap: (region: number) => void) {
  let scene: Scene | null = null;
  let layout: Layout | null = null; // of the scene's map in the surface's present size
  let cursorAt = 0;
  /** The map as it stands, for the frames in which only an effect moves over it. */
  const backdrop = Tavrin.el("canvas");
  let isKept = false; // whether the backdrop holds what is to be seen

  const surface = makeSurface({
    prefix: "dl",
    label,
    isSlow: true,
    onTap(point) {
      if (!scene || !mayAct(scene)) return;
      const region = layout?.regionAt(point) ?? -1;
      cursor.hide();
      if (region >= 0) onTap(region);
    },
    redraw() {
      layout = null;
      isKept = false;
      if (paint(performance.now())) run();
    },
  });
  const run = makeDrawLoop(paint);
  const cursor = makeArrowCursor({
    move(event, wasHidden) {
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
    isKept = false;
    run();
  }

  /** Tells whether something moves. */
  function paint(now: number): boolean {
    if (!scene || !surface.isFitted()) return false;
    const { width, height, canvas } = surface;
    const { effect } = scene;
    const moves = effect !== null && !Tavrin.ui.reduceMotion();
    const pen = surface.begin();
    layout ??= layOut(scene.match.S, surface);
    pen.clearRect(0, 0, width, height);
    if (isKept) pen.drawImage(backdrop, 0, 0, width, height);
    else paintMap(pen, pictureOf(scene), layout);
    if (moves && !isKept) {
      backdrop.width = canvas.width;
      backdrop.height = canvas.height;
      penOf(backdrop).drawImage(canvas, 0, 0);
      isKept = true;
    }
    if (effect) paintEffect(pen, layout, effect, moves ? Math.max(0, now - effect.since) : 0);
    return moves;
  }

  return {
    root: surface.box,
    useKey: cursor.useKey,
    show(next: Scene): void {
      scene = next;
      redraw();
    },
    /** The keys go on from this region. */
    moveCursor(region: number): void {
      cursorAt = region;
    },
    /** Another map comes. */
    reset(next: Scene): void {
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
  if (effect.kind === "gain") paintGains(pen, layout, effect.placed, Math.min(1, ms / RISE));
  else paintArrow(pen, layout, effect.from, effect.to, ms);
}
