import { $$ } from "../dom";
import { clamp } from "../random";

export interface ZoomBounds {
  min?: number; // 0.7 when missing
  max?: number; // 2 when missing
}

/** The game area without its paddings. */
interface Room {
  width: number;
  height: number;
}

const WIDE = 1.25; // width to height from which a board stands beside its other rows
const SCROLL = "tv-gamemain--scroll";
const SMALLEST_LINE = 0.8; // of its size; smaller reads worse than nothing

/** The zoom that fits a layout into its room, within bounds; 1 while a size is missing. */
export function fitScale(
  w: number,
  h: number,
  roomW: number,
  roomH: number,
  lo: number,
  hi: number,
): number {
  if (!(w > 0 && h > 0 && roomW > 0 && roomH > 0)) return 1;
  return clamp(Math.min(roomW / w, roomH / h), lo, hi);
}

/** Reads a board's aspect as styles write it: a number or `calc(w / h)`; 1 when it says nothing. */
export function fitRatio(value: string): number {
  const division = /^calc\(\s*([\d.]+)\s*\/\s*([\d.]+)\s*\)$/.exec(value.trim());
  const ratio = division ? Number(division[1]) / Number(division[2]) : Number.parseFloat(value);
  return Number.isFinite(ratio) && ratio !== 0 ? ratio : 1;
}

/**
 * Zooms a layout of fixed pixel sizes so that it fills the game area, now and whenever the area
 * changes. Call the result when the layout itself has changed size.
 */
export function zoomFit(node: HTMLElement, area: HTMLElement, bounds: ZoomBounds = {}): () => void {
  const min = bounds.min || 0.7;
  const max = bounds.max || 2;
  let room: Room = { width: 0, height: 0 };

  function refit(): void {
    if (!node.isConnected) return;
    room = roomOf(area);
    const { width, height } = room;
    node.style.removeProperty("zoom");
    const { offsetWidth, offsetHeight } = node;
    let zoom = fitScale(offsetWidth, offsetHeight, width, height, min, max);
    // smaller still would be too small to tap: fit the width alone and scroll
    const scrolls = width > 0 && height > 0 && offsetHeight * min > height + 1;
    if (scrolls) zoom = Math.min(1, width / offsetWidth);
    area.classList.toggle(SCROLL, scrolls);
    if (Math.abs(zoom - 1) > 0.02) node.style.setProperty("zoom", zoom.toFixed(2));
  }

  refit();
  // the size that the area has already is reported, too, and each fit lays everything out twice
  onResize([area], () => {
    const { width, height } = roomOf(area);
    if (width !== room.width || height !== room.height) refit();
  });
  return refit;
}

/**
 * Keeps a line of text whole in a box that clips it: it shrinks a little where it is too long, and
 * goes where that is not enough.
 */
export function keepWhole(line: HTMLElement, box: HTMLElement): void {
  onResize([box, line], () => {
    const scale = Math.min(1, box.clientWidth / line.offsetWidth || 1);
    // the line keeps its own size, or it would be measured for ever
    line.style.transform = scale < 1 ? `scale(${scale.toFixed(3)})` : "";
    line.style.visibility = scale < SMALLEST_LINE ? "hidden" : "";
  });
}

export const hasContainerQueries = (): boolean => supports("width", "1cqw");

/**
 * Lays boards out in pixels where the style sheet cannot do it for want of container queries. The
 * rules are those of the sheet's `tv-fit` and `tv-split`.
 */
export function fitFallback(area?: HTMLElement | null): (() => void) | null {
  if (!area || hasContainerQueries()) return null;
  document.documentElement.classList.add("tv-nocq");
  const heightToo = !supports("aspect-ratio", "1"); // else such boards would be 0 pixels tall

  const refit = () => {
    if (!area.isConnected) return;
    const room = roomOf(area);
    const wide = room.width >= WIDE * room.height;
    area.classList.toggle("tv-wide", wide);
    for (const slot of $$(".tv-fit", area)) {
      // read after the mark is set, which may give the board another shape
      const ratio = fitRatio(getComputedStyle(slot).getPropertyValue("--fit-ar"));
      fitSlot(slot, ratio, room, wide);
      fitBoard(slot, ratio, heightToo);
    }
  };

  refit();
  onResize([area, ...$$(".tv-fit", area)], refit);
  return refit;
}

function fitSlot(slot: HTMLElement, ratio: number, room: Room, wide: boolean): void {
  const split = slot.parentElement?.classList.contains("tv-split") ? slot.parentElement : null;
  const side = split?.querySelector<HTMLElement>(":scope > .tv-side");
  if (split && wide) {
    const sideWidth = clamp(0.28 * room.width, 240, 380);
    const gap = Number.parseFloat(getComputedStyle(split).columnGap) || 12;
    if (side) side.style.width = px(sideWidth);
    slot.style.maxHeight = "none";
    slot.style.width = px(Math.min(room.height * ratio, room.width - sideWidth - gap));
  } else {
    if (side) side.style.width = "";
    slot.style.width = "";
    slot.style.maxHeight = px(slot.offsetWidth / ratio);
  }
}

function fitBoard(slot: HTMLElement, ratio: number, heightToo: boolean): void {
  const board = slot.firstElementChild;
  if (!(board instanceof HTMLElement)) return;
  const width = Math.min(slot.offsetWidth, slot.offsetHeight * ratio);
  board.style.width = px(width);
  if (heightToo) board.style.height = px(width / ratio);
}

const px = (size: number): string => `${Math.max(0, Math.floor(size))}px`;

function roomOf(area: HTMLElement): Room {
  const style = getComputedStyle(area);
  const padding = (...sides: string[]) =>
    sides.reduce((sum, side) => sum + (Number.parseFloat(side) || 0), 0);
  return {
    width: area.clientWidth - padding(style.paddingLeft, style.paddingRight),
    height: area.clientHeight - padding(style.paddingTop, style.paddingBottom),
  };
}

function supports(property: string, value: string): boolean {
  try {
    return CSS.supports(property, value);
  } catch {
    return false;
  }
}

function onResize(nodes: Element[], run: () => void): void {
  if (typeof ResizeObserver === "function") {
    const observer = new ResizeObserver(run);
    for (const node of nodes) observer.observe(node);
  } else {
    addEventListener("resize", run);
  }
}
