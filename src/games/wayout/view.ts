import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import type { Size } from "../../game-kit/boards/canvas";
import { makeScrollFrame } from "../../game-kit/boards/scroll-frame";
import { pointIn, svgElement } from "../../game-kit/boards/svg";
import { DX, DY } from "../../game-kit/rules/compass";
import { bodyPath, CELL, headPath, pointOf } from "./art";
import { type Arrow, type Board, isFree, playable, roomAhead } from "./board";

/** From a tap until its arrow has left. */
export const OUT_MS = 380;
// limits for a cell's side on the screen, in px; if cells would be smaller, the board scrolls
const SMALLEST_CELL = 20;
const LARGEST_CELL = 110;

/** The board. It is drawn once; after that, taps only change classes and start transitions. */
export function makeView(label: string) {
  const { ui } = Tavrin;
  const picture = svgElement("svg", { class: "wo-board", role: "group", "aria-label": label });
  const scroll = Tavrin.el("div", { class: "wo-scroll", dir: "ltr" }, picture);
  const { root, markEdges } = makeScrollFrame(scroll, "wo-frame");
  const layer = svgElement("g");
  const ring = svgElement("circle", { class: "wo-cur", r: 18 });
  const guide = svgElement("path");
  let board: Board;
  let nodes: SVGElement[] = [];
  let flying = 0;

  /** How far an arrow must travel until its tail is out of sight. */
  const runOf = ({ d, c }: Arrow) => (roomAhead(board, c[0], d) + c.length + 1) * CELL;

  /** The body is a dash on a path that leads off the board. Moving the dash takes it around bends. */
  function arrowNode(arrow: Arrow): SVGElement {
    const length = (arrow.c.length - 1) * CELL;
    const run = runOf(arrow);
    const path = `d="${bodyPath(board, arrow, run)}" stroke-dasharray="${length} ${length + run + CELL}"`;
    const parts = `<path class="wo-glow" ${path}/><path class="wo-body" ${path}/><path class="wo-head" d="${headPath(board, arrow)}"/>`;
    // its box includes the invisible part of the path, so the centre has to be set
    const [x, y] = pointOf(board, arrow.c[arrow.c.length >> 1]);
    return svgElement("g", { class: "wo-arrow", style: `transform-origin:${x}px ${y}px` }, parts);
  }

  function popIn(node: SVGElement, i: number): void {
    node.style.animationDelay = `${Math.min(9 * i, 420)}ms`;
    node.classList.add("wo-arrow--in");
    node.onanimationend = () => endPop(node);
  }

  function endPop(node: SVGElement): void {
    node.classList.remove("wo-arrow--in");
    node.style.animationDelay = "";
  }

  function build(next: Board): void {
    board = next;
    const tile = (cell: number) => {
      const [x, y] = pointOf(board, cell);
      return `<rect class="wo-cell" x="${x - 17}" y="${y - 17}" width="34" height="34" rx="7"/>`;
    };
    picture.setAttribute(
      "viewBox",
      `${-CELL / 2} ${-CELL / 2} ${(board.w + 1) * CELL} ${(board.h + 1) * CELL}`,
    );
    picture.innerHTML = playable(board).map(tile).join("");
    nodes = board.arrows.map(arrowNode);
    const shown = nodes.filter((_, a) => !board.gone[a]);
    if (!ui.reduceMotion()) shown.forEach(popIn);
    layer.textContent = "";
    layer.append(...shown);
    picture.append(layer);
  }

  function fit(room: Size): void {
    const across = board.w + 1;
    const down = board.h + 1;
    const high = Math.max(96, room.height);
    const fitting = Math.floor(Math.min(room.width / across, high / down));
    const cell = Tavrin.clamp(fitting, SMALLEST_CELL, LARGEST_CELL);
    const width = Math.min(room.width, across * cell);
    const height = Math.min(high, down * cell);
    picture.style.width = `${across * cell}px`;
    picture.style.height = `${down * cell}px`;
    root.style.width = `${width}px`;
    root.style.height = `${height}px`;
    root.parentElement?.style.setProperty("--fit-ar", String(width / height));
    scroll.classList.toggle("wo-scroll--on", fitting < SMALLEST_CELL);
    markEdges();
  }

  /** `cursor` is the arrow selected with the keys, or -1. */
  function draw(cursor: number): void {
    nodes.forEach(({ classList }, a) => {
      classList.toggle("wo-arrow--struck", board.struck[a]);
      classList.toggle("wo-arrow--hint", a === board.hint);
    });
    guide.remove();
    ring.remove();
    if (cursor < 0) return;
    ring.setAttribute("transform", `translate(${pointOf(board, board.arrows[cursor].c[0])})`);
    picture.append(ring);
  }

  /** Scrolls an arrow's head into view. */
  function showArrow(a: number): void {
    const scale = picture.getBoundingClientRect().width / (board.w + 1) / CELL;
    const [x, y] = pointOf(board, board.arrows[a].c[0]).map((units) => (units + CELL / 2) * scale);
    const margin = 1.5 * CELL * scale; // clear of the marks on the edges
    const { scrollLeft, scrollTop, clientWidth, clientHeight } = scroll;
    const isCut = (at: number, from: number, length: number) =>
      at < from + margin || at > from + length - margin;
    if (isCut(x, scrollLeft, clientWidth)) scroll.scrollLeft = x - clientWidth / 2;
    if (isCut(y, scrollTop, clientHeight)) scroll.scrollTop = y - clientHeight / 2;
  }

  /** Shows an arrow's way out, and returns whether it is free. */
  function showGuide(a: number): boolean {
    const { d, c } = board.arrows[a];
    const room = roomAhead(board, c[0], d);
    const free = isFree(board, a);
    if (board.gone[a] || room === 0) return free;
    guide.setAttribute("class", `wo-guide wo-guide--${free ? "free" : "blocked"}`);
    guide.setAttribute(
      "d",
      `M${pointOf(board, c[0], d, CELL)}L${pointOf(board, c[0], d, room * CELL)}`,
    );
    picture.append(guide);
    Tavrin.haptic("tap");
    return free;
  }

  /** `step` is how brightly the arrow shines in a chain of exits; -1 for not at all. */
  function slideOut(a: number, step: number): void {
    const node = nodes[a];
    const arrow = board.arrows[a];
    const run = runOf(arrow);
    node.remove();
    if (ui.reduceMotion()) return;
    node.setAttribute("class", step < 0 ? "wo-arrow" : "wo-arrow wo-arrow--chain");
    node.style.setProperty("--glow", String(0.2 + 0.15 * step));
    layer.append(node);
    node.getBoundingClientRect(); // forces a layout, so that the arrow starts from its place
    node.style.setProperty("--run", `${-run}px`);
    node.style.setProperty("--away", `translate(${DX[arrow.d] * run}px, ${DY[arrow.d] * run}px)`);
    flying++;
    setTimeout(() => {
      node.remove();
      flying--;
    }, OUT_MS);
  }

  function refuse(a: number): void {
    const node = nodes[a];
    endPop(node);
    ui.shake(node);
    node.classList.add("wo-arrow--bad");
    setTimeout(() => node.classList.remove("wo-arrow--bad"), 520);
  }

  root.addEventListener("contextmenu", (event) => event.preventDefault());
  return {
    root,
    scroll,
    build,
    fit,
    draw,
    showArrow,
    showGuide,
    slideOut,
    refuse,
    hideGuide: () => guide.remove(),
    isFlying: () => flying > 0,
    /** The position of a pointer, in cells; null while the picture isn't displayed. */
    cellAt: (spot: Spot) => pointIn(picture, spot, CELL),
  };
}

export type View = ReturnType<typeof makeView>;
