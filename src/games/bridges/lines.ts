import { type Aim, isMove } from "./aim";
import { bridgeSegs, type Line, lineMarkup, px } from "./drawing";
import type { Bridges, BridgesEngine, IslandGraph } from "./engine";
import { WAYS } from "./ways";

/** What the drawing shows of the bridges. */
export interface Scene {
  graph: IslandGraph;
  bridges: Bridges;
  aim: Aim | null; // of the finger on the board
  built: Aim | null; // what made the last bridge, which still grows to its whole length
}

const STUB = 0.65; // cells; a pull towards no island gets no further

/** All bridges, and what lifting the finger would do to them. */
export function bridgeMarkup(engine: BridgesEngine, scene: Scene): string {
  const { graph, bridges, aim, built } = scene;
  const aimed = aim && isMove(aim) ? aim.edge : -1;
  const leaves = bridges[aimed] === 2;
  const isRefused = aimed >= 0 && !leaves && engine.blocked(graph, bridges, aimed);
  const inWay = isRefused ? graph.cross[aimed] : [];

  const lines = bridges.map((count, edge) => {
    if (edge === built?.edge) return growing(graph, built, count, "br-new");
    const isPulled = edge === aim?.edge && aim.island >= 0 && (edge === aimed || count === 0);
    if (isPulled && !leaves) {
      return growing(graph, aim, count + 1, isRefused ? "br-pulled br-bad" : "br-pulled");
    }
    const name = inWay.includes(edge) ? "br-bad" : leaves && edge === aimed ? "br-leaving" : "";
    return bridgeSegs(graph, edge, count)
      .map((line) => lineMarkup(line, name))
      .join("");
  });
  return track(graph, aimed, isRefused) + lines.join("") + stub(graph, aim);
}

/** The lines on an edge while the last of them comes over from the island where it was begun. */
function growing(graph: IslandGraph, aim: Aim, count: number, name: string): string {
  const { b, cells } = graph.edges[aim.edge];
  const part = Math.min(1, aim.far / (cells.length + 1));
  return bridgeSegs(graph, aim.edge, count)
    .map(([x1, y1, x2, y2], i) => {
      const line: Line = aim.island === b ? [x2, y2, x1, y1] : [x1, y1, x2, y2];
      return lineMarkup(line, name, part > 0 && i < count - 1 ? 1 : part);
    })
    .join("");
}

/** Marks the edge that a finger means. */
function track(graph: IslandGraph, edge: number, isRefused: boolean): string {
  if (edge < 0) return "";
  const [line] = bridgeSegs(graph, edge, 1);
  return lineMarkup(line, isRefused ? "br-track br-bad" : "br-track");
}

/** A bridge that is pulled to where no island is. */
function stub({ islands }: IslandGraph, aim: Aim | null): string {
  if (!aim || aim.edge >= 0 || aim.island < 0) return "";
  const { r, c } = islands[aim.island];
  const { down, right } = WAYS[aim.way];
  const far = Math.min(STUB, aim.far);
  return lineMarkup([px(c), px(r), px(c + right * far), px(r + down * far)], "br-bad");
}
