import { $$ } from "../dom";
import { clamp } from "../random";

export interface ZoomBounds {
  min?: number; // 0.7 by default
  max?: number; // 2 by default
}

/** The size of the game area, or of another box, without its padding. */
interface Room {
  width: number;
  height: number;
}

const WIDE_RATIO = 1.25; // width / height from which the other rows are beside the board
const SCROLL_CLASS = "tv-gamemain--scroll";
const MIN_LINE_SCALE = 0.8; // a text that would have to be smaller is hidden

/** The zoom that fits a layout into its room, between `lo` and `hi`; 1 if a size is unknown. */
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

/** Parses a board's aspect ratio from a style: a number or `calc(w / h)`; 1 if there is none. */
export function fitRatio(value: string): number {
  const division = /^calc\(\s*([\d.]+)\s*\/\s*([\d.]+)\s*\)$/.exec(value.trim());
  const ratio = division ? Number(division[1]) / Number(division[2]) : Number.parseFloat(value);
  return Number.isFinite(ratio) && ratio !== 0 ? ratio : 1;
}

/**
 * Zooms a layout with fixed pixel sizes so that it fills the game area, now and whenever the area
 * changes size. Returns a function to call when the layout itself has changed size.
 */
export function zoomFit(node: HTMLElement, area: HTMLElement, bounds: ZoomBounds = {}): () => void {
  const min = bounds.min || 0.7;
  const max = bounds.max || 2;

  function refit(): void {
    if (!node.isConnected) return;
    node.style.removeProperty("zoom");
    const { offsetWidth, offsetHeight } = node;
    const room = roomOf(area);
    // any smaller, and it would be hard to tap: fit only the width, and scroll
    const mustScroll = room.width > 0 && room.height > 0 && offsetHeight * min > room.height + 1;
    area.classList.toggle(SCROLL_CLASS, mustScroll);
    const { width, height } = roomOf(area); // measured again, as a scrollbar may have appeared
    const zoom = mustScroll
      ? Math.min(1, width / offsetWidth)
      : fitScale(offsetWidth, offsetHeight, width, height, min, max);
    if (Math.abs(zoom - 1) > 0.02) node.style.setProperty("zoom", zoom.toFixed(2));
  }

  onResize([area, node], refit);
  return refit;
}

/**
 * Prevents a line of text from being cut off by its box: shrinks it a little if it is too long, and
 * hides it if that isn't enough.
 */
export function keepWhole(line: HTMLElement, box: HTMLElement): void {
  onResize([box, line], () => {
    const scale = Math.min(1, box.clientWidth / line.offsetWidth || 1);
    // a transform, since it leaves the line's measured size alone: a new size would call this
    // function again
    line.style.transform = scale < 1 ? `scale(${scale.toFixed(3)})` : "";
    line.style.visibility = scale < MIN_LINE_SCALE ? "hidden" : "";
  });
}

export const hasContainerQueries = (): boolean => supports("width", "1cqw");

/**
 * Lays out a page in browsers without container queries: switches each rule for the game area on or
 * off by the area's size, and gives the styles that size and the size of the boards in pixels.
 */
export function fitFallback(area?: HTMLElement | null): (() => void) | null {
  if (!area || hasContainerQueries()) return null;
  const root = document.documentElement;
  root.classList.add("tv-nocq");
  root.classList.toggle("tv-nogap", !supports("color", "revert")); // see old-views.css
  const rules = Array.from(document.styleSheets).flatMap(areaRules);
  const nodes = [area, ...$$(".tv-fit", area)];

  // This only sets styles: some of these browsers miss a size change if the page is measured
  // between reports.
  function fit(node: HTMLElement, room: Room): void {
    if (node !== area) {
      fitBoard(node, room);
      return;
    }
    area.style.setProperty("--game-w", px(room.width));
    area.style.setProperty("--game-h", px(room.height));
    area.classList.toggle("tv-wide", room.width >= WIDE_RATIO * room.height);
    for (const { media, query } of rules) {
      const medium = matchesQuery(query, room) ? "all" : "not all";
      if (media.mediaText !== medium) media.mediaText = medium;
    }
  }

  return onReports(nodes, fit);
}

/** Finds the rules for the game area, which the build writes for a medium called `game`. */
function areaRules(from: CSSStyleSheet | CSSRule): { media: MediaList; query: string }[] {
  const { media } = from as Partial<CSSMediaRule>;
  const query = media?.mediaText ?? "";
  if (media && query.startsWith("game ")) return [{ media, query }];
  try {
    return Array.from((from as Partial<CSSMediaRule>).cssRules ?? []).flatMap(areaRules);
  } catch {
    return []; // a page that was opened as a file isn't allowed to read the shared style sheet
  }
}

/** Whether the room matches a query such as `game and (min-aspect-ratio: 5/4)`. */
export const matchesQuery = (query: string, room: Room): boolean =>
  query
    .split(",")
    .some((part) => (part.match(/\(.+?\)/g) ?? []).every((bound) => isWithin(room, bound)));

/** Whether the room is within one bound, such as `(max-height: 460px)`. */
function isWithin({ width, height }: Room, text: string): boolean {
  const [, bound, name, limit, share = 1] =
    /(min|max)-([a-z-]+): ?([\d.]+)(?:px)?(?: ?\/ ?([\d.]+))?/.exec(text) ?? [];
  const value = name === "width" ? width : name === "height" ? height : width / height;
  const over = value - Number(limit) / Number(share);
  return bound === "min" ? over >= 0 : over <= 0;
}

/** Sets the size of the board in a slot, height included: the rows of a grid need it. */
function fitBoard(slot: HTMLElement, room: Room): void {
  const ratio = fitRatio(getComputedStyle(slot).getPropertyValue("--fit-ar"));
  const width = Math.min(room.width, room.height * ratio);
  slot.style.setProperty("--fit-w", px(width));
  slot.style.setProperty("--fit-h", px(width / ratio));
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

/** Calls `run` now and whenever a node has changed size. Ignores reports of unchanged sizes. */
function onResize(nodes: HTMLElement[], run: () => void): void {
  const measure = () => JSON.stringify(nodes.map(roomOf));
  let sizes = "";
  onReports(nodes, () => {
    if (measure() === sizes) return;
    run();
    sizes = measure();
  });
}

/**
 * Calls `tell` with each node's room, now and at every change. Returns a function that does it on
 * demand.
 */
function onReports(
  nodes: HTMLElement[],
  tell: (node: HTMLElement, room: Room) => void,
): () => void {
  const tellAll = () => {
    for (const node of nodes) if (node.isConnected) tell(node, roomOf(node));
  };
  tellAll();
  if (typeof ResizeObserver === "function") {
    const observer = new ResizeObserver((reports) => {
      for (const { target, contentRect } of reports) tell(target as HTMLElement, contentRect);
    });
    for (const node of nodes) observer.observe(node);
  } else {
    addEventListener("resize", tellAll);
  }
  return tellAll;
}
