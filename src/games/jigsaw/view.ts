import { Tavrin } from "../../core/tavrin";
import { keepFocus } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import type { JigsawEngine, JigsawState } from "./engine";
import { makeFrame } from "./frame";
import type { PictureSet } from "./pictures";
import { type Cutter, makeCutter, painted } from "./pieces";
import type { Layout, Room } from "./sizes";
import type { texts } from "./texts";
import { makeTray, TRAY_H, TRAY_W, trayScale } from "./tray";

/** Gives the cut different random numbers from the deal, although both have the same seed. */
const CUT_SALT = 0x9e3779b9;
const SLOT_GAP = 6;
const COLUMN_EDGE = 22; // padding and scroll bar of the column of loose pieces
const PICKER_W = 222; // width of the picker above that column, with its five counts
const PADDING = 24; // of the game area on a screen without a notch, both sides together

interface ViewOptions {
  engine: JigsawEngine;
  pictures: PictureSet;
  t: TextOf<typeof texts>;
  /** The game area. */
  main: HTMLElement;
}

/** The board: the frame, the loose pieces below or beside it, the top row and the status line. */
export function makeView({ engine, pictures, t, main }: ViewOptions) {
  const { el } = Tavrin;
  const frame = makeFrame(t("board"));
  const tray = makeTray(t("tray"), (piece) => t("pieceN", { n: Tavrin.num(piece + 1) }));
  const status = makeStatusLine("jg");
  const top = el("div", { class: "jg-top" });
  const aside = el("div", { class: "jg-aside" });
  const mid = el("div", { class: "jg-mid" });
  const wrap = el("div", { class: "jg-wrap" });
  let cutter: Cutter;
  let laidIn: Room | null = null;
  let laidArea = [0, 0];

  /** The size of the game area, without the space for a notch or a home bar. */
  function area(): [width: number, height: number] {
    const style = getComputedStyle(main);
    const notch = (...sides: string[]) =>
      sides.reduce((sum, side) => sum + Number.parseFloat(side), -PADDING);
    if (!main.clientWidth || !main.clientHeight) return [innerWidth, innerHeight];
    return [
      main.clientWidth - notch(style.paddingLeft, style.paddingRight),
      main.clientHeight - notch(style.paddingTop, style.paddingBottom),
    ];
  }

  const room = () => engine.room(...area(), TRAY_W, TRAY_H);

  function arrange(isSide: boolean): void {
    wrap.classList.toggle("jg-wrap--side", isSide);
    if (isSide) {
      aside.append(top, tray.frame, status.root);
      mid.append(frame.root, aside);
      wrap.append(mid);
    } else {
      aside.remove();
      mid.append(frame.root, tray.frame);
      wrap.append(top, mid, status.root);
    }
  }

  /** Two to four pieces, depending on the space left, but at least the width of the picker above. */
  function columnWidth(layout: Layout): number {
    const slot = Math.ceil((layout.cw + 2 * layout.m) * trayScale(layout)) + SLOT_GAP;
    const spare = area()[0] - layout.w - engine.GAP - engine.SIDES;
    const slots = Tavrin.clamp(Math.floor((spare - COLUMN_EDGE) / slot), 2, 4);
    return Math.max(PICKER_W, slots * slot + COLUMN_EDGE);
  }

  /** Fits the empty board to the window. */
  function fit(count: number): Layout {
    const space = room();
    const layout = engine.layout(space.w, space.h, count);
    if (space.side !== laidIn?.side) keepFocus(wrap, () => arrange(space.side));
    laidIn = space;
    laidArea = area();
    aside.style.cssText = `width:${columnWidth(layout)}px;height:${layout.h}px`;
    tray.frame.style.cssText = space.side ? "" : `width:${space.w}px;height:${TRAY_H}px`;
    top.style.maxWidth = space.side ? "" : `${space.w}px`;
    frame.root.style.cssText = `width:${layout.w}px;height:${layout.h}px`;
    return layout;
  }

  /** Fits the board to the window and redraws every piece. */
  function layOut(game: JigsawState): void {
    const layout = fit(game.count);
    const cut = engine.cut(game.cols, game.rows, Tavrin.rng(game.seed ^ CUT_SALT));
    cutter = makeCutter(engine, painted(pictures, game.pic, layout.w, layout.h), cut, layout);
    frame.show(cutter, game.placed);
    tray.buildTray(cutter, game.tray);
  }

  /** Shows whether the game is finished, and how many misses there are. */
  function render({ done, misses }: JigsawState): void {
    frame.root.classList.toggle("jg-frame--done", done);
    wrap.classList.toggle("jg-wrap--done", done);
    if (done) status.say(t("doneIt"));
    else status.say(misses ? t("labelled", { label: t("wrongs"), value: Tavrin.num(misses) }) : "");
  }

  // a mouse wheel doesn't scroll sideways by itself
  tray.root.addEventListener(
    "wheel",
    (event) => {
      if (laidIn?.side || Math.abs(event.deltaY) <= Math.abs(event.deltaX)) return;
      event.preventDefault();
      tray.root.scrollLeft += event.deltaY;
    },
    { passive: false },
  );

  return {
    root: wrap,
    top,
    frame,
    tray,
    room,
    fit,
    layOut,
    render,
    cutter: () => cutter,
    isSide: () => laidIn?.side === true,
    /** How much wider and higher the game area is than at the last layout, in px. */
    grown: () => area().map((size, i) => size - laidArea[i]),
  };
}

export type View = ReturnType<typeof makeView>;

/** What dragging and keys need to play the game. */
export interface Moves {
  engine: JigsawEngine;
  game(): JigsawState;
  /** Called when a piece finds its place. `from` is where it glides from, if not from the tray. */
  landed(piece: number, from?: DOMRect): void;
  missed(piece: number): void;
}
