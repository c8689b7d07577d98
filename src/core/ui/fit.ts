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

  function refit(): void {
    if (!node.isConnected) return;
    node.style.removeProperty("zoom");
    const { offsetWidth, offsetHeight } = node;
    const room = roomOf(area);
    // smaller still would be too small to tap: fit the width alone and scroll
    const scrolls = room.width > 0 && room.height > 0 && offsetHeight * min > room.height + 1;
    area.classList.toggle(SCROLL, scrolls);
    const { width, height } = roomOf(area); // beside the bar by which it scrolls
    const zoom = scrolls
      ? Math.min(1, width / offsetWidth)
      : fitScale(offsetWidth, offsetHeight, width, height, min, max);
    if (Math.abs(zoom - 1) > 0.02) node.style.setProperty("zoom", zoom.toFixed(2));
  }

  onResize([area, node], refit);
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
 * Lays a page out where the browser knows no container queries: the rules for its game area are told
 * when they hold, styles learn the area's size, and boards get theirs in pixels.
 */
export function fitFallback(area?: HTMLElement | null): (() => void) | null {
  if (!area || hasContainerQueries()) return null;
  const root = document.documentElement;
  root.classList.add("tv-nocq");
  root.classList.toggle("tv-nogap", !supports("color", "revert")); // see old-views.css
  const rules = Array.from(document.styleSheets).flatMap(areaRules);
  const nodes = [area, ...$$(".tv-fit", area)];

  // It only writes: some of these browsers miss a change of size that is measured between reports.
  function fit(node: HTMLElement, room: Room): void {
    if (node !== area) {
      fitBoard(node, room);
      return;
    }
    area.style.setProperty("--game-w", px(room.width));
    area.style.setProperty("--game-h", px(room.height));
    area.classList.toggle("tv-wide", room.width >= WIDE * room.height);
    for (const { media, query } of rules) {
      const told = holds(query, room) ? "all" : "not all";
      if (media.mediaText !== told) media.mediaText = told;
    }
  }

  return onReports(nodes, fit);
}

/** The rules for the game area as the build writes them for these browsers: for a medium called `game`. */
function areaRules(from: CSSStyleSheet | CSSRule): { media: MediaList; query: string }[] {
  const { media } = from as Partial<CSSMediaRule>;
  const query = media?.mediaText ?? "";
  if (media && query.startsWith("game ")) return [{ media, query }];
  try {
    return Array.from((from as Partial<CSSMediaRule>).cssRules ?? []).flatMap(areaRules);
  } catch {
    return []; // a page that is opened as a plain file may not read its shared sheet
  }
}

/** Whether a room fulfils a query such as `game and (min-aspect-ratio: 5/4) and (max-height: 460px)`. */
export const holds = (query: string, room: Room): boolean =>
  query.split(",").some((way) => (way.match(/\(.+?\)/g) ?? []).every((size) => has(room, size)));

function has({ width, height }: Room, size: string): boolean {
  const [, bound, name, limit, share = 1] =
    /(min|max)-([a-z-]+): ?([\d.]+)(?:px)?(?: ?\/ ?([\d.]+))?/.exec(size) ?? [];
  const value = name === "width" ? width : name === "height" ? height : width / height;
  const over = value - Number(limit) / Number(share);
  return bound === "min" ? over >= 0 : over <= 0;
}

/** Tells a slot's board its size. Its height, too: the rows of a grid need more than a ratio. */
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

/** Runs now and whenever a size has changed. An observer's first report tells sizes that are known. */
function onResize(nodes: HTMLElement[], run: () => void): void {
  const measure = () => JSON.stringify(nodes.map(roomOf));
  let sizes = "";
  onReports(nodes, () => {
    if (measure() === sizes) return;
    run();
    sizes = measure();
  });
}

/** Tells the room in each node now and whenever it changes; the result tells it anew. */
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
