import { Tavrin } from "../../core/tavrin";
import { type Aim, aimOf, islandAt, isMove, type Point, type Press, PULL } from "./aim";
import { boardSide, cursorRing, dots, islandMarkup, toCells } from "./drawing";
import type { Bridges, BridgesEngine, IslandGraph } from "./engine";
import { bridgeMarkup } from "./lines";
import { ARROWS, stepFrom } from "./steps";
import { POP_MS, waveDelays } from "./wave";

const REFUSED_MS = 500; // how long the board shows what was in the way

export interface ViewOptions {
  label: string;
  engine: BridgesEngine;
  /** The player builds on an edge; -1 when there is no island on that side. */
  onBuild(edge: number): void;
}

/** The board on the screen: draws it, and takes fingers, the mouse and the arrow keys. */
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
  let isOpen = false; // takes moves
  let press: Press | null = null;
  let aim: Aim | null = null;
  let refusal = 0; // timer
  let cursor = 0; // an island
  let isKeyed = false; // the cursor shows from the first arrow key on

  const drawBridges = (built: Aim | null = null) => {
    bridgeLayer.innerHTML = bridgeMarkup(engine, { graph, bridges, aim, built });
  };

  const drawCursor = () => {
    cursorLayer.innerHTML = isKeyed && isOpen ? cursorRing(graph.islands[cursor]) : "";
  };

  function drawIslands(): void {
    graph.islands.forEach(({ n }, i) => {
      const more = engine.sumAt(graph, bridges, i) - n;
      const state = more === 0 ? "br-done" : more > 0 ? "br-over" : "";
      islandLayer.children[i].setAttribute("class", state);
    });
  }

  /** Lets islands pop, each after its delay in ms. */
  function pop(islands: number[], delays: number[] = []): void {
    const discs = islands.map((i) => islandLayer.children[i].firstElementChild as SVGElement);
    for (const disc of discs) disc.classList.remove("br-pop");
    void root.offsetWidth; // without a look at the layout a running pop would not start anew
    discs.forEach((disc, i) => {
      disc.style.animationDelay = `${delays[i] ?? 0}ms`;
      disc.classList.add("br-pop");
    });
  }

  function aimAt(next: Aim | null): void {
    clearTimeout(refusal);
    aim = next;
    drawBridges();
  }

  /** Where a pointer stands; null while the board is not shown. */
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
    aimAt(aimOf(engine, graph, press, at));
    try {
      drawing.setPointerCapture(event.pointerId);
    } catch {
      // it is followed as long as it stays on the board
    }
  });

  drawing.addEventListener("pointermove", (event) => {
    const at = pointAt(event);
    if (at && event.pointerId === press?.pointer) aimAt(aimOf(engine, graph, press, at));
  });

  drawing.addEventListener("pointerup", (event) => {
    const at = pointAt(event);
    if (!at || event.pointerId !== press?.pointer) return;
    const last = aimOf(engine, graph, press, at);
    press = null;
    if (last.island >= 0) {
      cursor = last.island;
      drawCursor();
    }
    aimAt(isMove(last) ? last : null);
    if (aim) onBuild(last.edge);
  });

  drawing.addEventListener("pointercancel", (event) => {
    if (event.pointerId !== press?.pointer) return;
    press = null;
    aimAt(null);
  });

  /** Tells whether the key was one of the board's. */
  function useKey({ key, shiftKey }: KeyboardEvent): boolean {
    const way = ARROWS.indexOf(key);
    if (!isOpen || way < 0) return false;
    if (isKeyed && shiftKey) {
      const edge = graph.dir[cursor][way];
      aimAt({ edge, island: cursor, way, far: PULL });
      onBuild(edge);
    } else if (isKeyed) cursor = stepFrom(graph, cursor, way);
    isKeyed = true;
    drawCursor();
    return true;
  }

  return {
    root,
    useKey,

    /** Shows another puzzle; the lists that it gets are those that the moves change. */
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
      aimAt(null);
      drawIslands();
      drawCursor();
    },

    /** Shows a move that was just made, and lets the islands pop that it completed. */
    build(edge: number, completed: number[]): void {
      const built = bridges[edge] > 0 ? aim : null;
      aim = null;
      drawBridges(built);
      drawIslands();
      pop(completed);
    },

    /** Shows that the bridge under way can't be built, and what is in its way. */
    refuse(): void {
      Tavrin.ui.shake(root);
      refusal = window.setTimeout(aimAt, REFUSED_MS, null);
    },

    /** A move was taken back. */
    tookBack(): void {
      aimAt(null);
      drawIslands();
    },

    /**
     * The puzzle is solved: a wave runs over the islands from the last bridge on. Gives its length in
     * ms.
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
