import { Tavrin } from "../../core/tavrin";
import { capture, keepMoves } from "../../game-kit/input/pointers";
import { aimOf, islandAt, type Point, type Press } from "./aim";
import {
  boardSide,
  bridgeSegs,
  cursorRing,
  dots,
  islandMarkup,
  lineMarkup,
  toCells,
} from "./drawing";
import type { Bridges, BridgesEngine, IslandGraph } from "./engine";
import { ARROWS, stepFrom } from "./steps";
import { POP_MS, waveDelays } from "./wave";

export interface ViewOptions {
  label: string;
  engine: BridgesEngine;
  /** Called when the player builds on an edge; -1 if there is no island in that direction. */
  onBuild(edge: number): void;
}

/** The board on the screen. It handles touch, mouse and arrow keys. */
export function makeView({ label, engine, onBuild }: ViewOptions) {
  const layers = ["grid", "bridges", "cursor", "islands"].map((name) => `<g class="br-${name}"/>`);
  const root = Tavrin.el("div", {
    class: "br-board",
    html: `<svg role="img">${layers.join("")}</svg>`,
  });
  const drawing = root.firstElementChild as SVGSVGElement;
  const [gridLayer, bridgeLayer, cursorLayer, islandLayer] = Array.from(drawing.children);
  drawing.setAttribute("aria-label", label);

  let graph: IslandGraph;
  let bridges: Bridges;
  let isOpen = false; // whether moves can be made
  let press: Press | null = null;
  let cursor = 0; // index of an island
  let usesKeys = false; // the cursor is hidden until an arrow key is pressed

  /** Draws all bridges. The last one on the edge `built` is animated. */
  function drawBridges(built = -1): void {
    const lines = bridges.flatMap((count, edge) =>
      bridgeSegs(graph, edge, count).map((line, i) =>
        lineMarkup(line, edge === built && i === count - 1 ? "br-new" : ""),
      ),
    );
    bridgeLayer.innerHTML = lines.join("");
  }

  const drawCursor = () => {
    cursorLayer.innerHTML = usesKeys && isOpen ? cursorRing(graph.islands[cursor]) : "";
  };

  function drawIslands(): void {
    graph.islands.forEach(({ n }, i) => {
      const more = engine.sumAt(graph, bridges, i) - n;
      const state = more === 0 ? "br-done" : more > 0 ? "br-over" : "";
      islandLayer.children[i].setAttribute("class", state);
    });
  }

  /** Makes islands pop, each after its delay in ms. */
  function pop(islands: number[], delays: number[] = []): void {
    const discs = islands.map((i) => islandLayer.children[i].firstElementChild as SVGElement);
    for (const disc of discs) disc.classList.remove("br-pop");
    void root.offsetWidth; // forces a layout, or a running animation wouldn't restart
    discs.forEach((disc, i) => {
      disc.style.animationDelay = `${delays[i] ?? 0}ms`;
      disc.classList.add("br-pop");
    });
  }

  /** Returns a pointer's position on the board; null while the board isn't shown. */
  function pointAt({ clientX, clientY }: PointerEvent): Point | null {
    const matrix = drawing.getScreenCTM()?.inverse();
    if (!matrix) return null;
    const { a, b, c, d, e, f } = matrix;
    return {
      x: toCells(a * clientX + c * clientY + e),
      y: toCells(b * clientX + d * clientY + f),
    };
  }

  drawing.addEventListener("pointerdown", (event) => {
    const at = pointAt(event);
    if (!isOpen || !at || event.button !== 0) return;
    press = { pointer: event.pointerId, at, island: islandAt(graph.islands, at) };
    capture(drawing, event);
  });
  keepMoves(drawing, () => press !== null);

  drawing.addEventListener("pointerup", (event) => {
    const at = pointAt(event);
    if (!at || event.pointerId !== press?.pointer) return;
    const { island } = press;
    const edge = aimOf(engine, graph, bridges, press, at);
    press = null;
    if (island >= 0) {
      cursor = island;
      drawCursor();
    }
    if (edge !== null) onBuild(edge);
  });

  drawing.addEventListener("pointercancel", (event) => {
    if (event.pointerId === press?.pointer) press = null;
  });

  /** Returns whether the key was meant for the board. */
  function useKey({ key, shiftKey }: KeyboardEvent): boolean {
    const way = ARROWS.indexOf(key);
    if (!isOpen || way < 0) return false;
    if (usesKeys && shiftKey) onBuild(graph.dir[cursor][way]);
    else if (usesKeys) cursor = stepFrom(graph, cursor, way);
    usesKeys = true;
    drawCursor();
    return true;
  }

  return {
    root,
    useKey,

    /** Shows another puzzle. `nextBridges` must be the array that moves will change. */
    show(nextGraph: IslandGraph, nextBridges: Bridges): void {
      graph = nextGraph;
      bridges = nextBridges;
      isOpen = true;
      press = null;
      cursor = 0;
      const side = boardSide(graph.size);
      drawing.setAttribute("viewBox", `0 0 ${side} ${side}`);
      gridLayer.innerHTML = dots(graph.size);
      islandLayer.innerHTML = graph.islands.map(islandMarkup).join("");
      drawBridges();
      drawIslands();
      drawCursor();
    },

    /** Shows a move that was just made. The islands that it completed pop. */
    build(edge: number, completed: number[]): void {
      drawBridges(edge);
      drawIslands();
      pop(completed);
    },

    /** Shakes only the islands: if the whole board moved, the next tap would be misplaced. */
    refuse: (): void => Tavrin.ui.shake(islandLayer),

    /** Shows the board after an undo. */
    tookBack(): void {
      drawBridges();
      drawIslands();
    },

    /**
     * Closes the board of a solved puzzle and runs a wave over the islands, starting at the last
     * bridge. Returns its duration in ms.
     */
    finish(lastEdge: number): number {
      isOpen = false;
      press = null;
      drawCursor();
      if (Tavrin.ui.reduceMotion()) return 0;
      const delays = waveDelays(graph.islands, graph.edges[lastEdge]?.a ?? 0);
      pop(Array.from(delays.keys()), delays);
      return Math.max(...delays) + POP_MS;
    },
  };
}
