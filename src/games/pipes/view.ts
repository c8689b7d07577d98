import { Tavrin } from "../../core/tavrin";
import type { CellGrid } from "../../game-kit/boards/cell-grid";
import { replay } from "../../game-kit/boards/replay";
import type { TextOf } from "../../game-kit/page/page";
import { makeCurrent } from "./current";
import { DROP, pipe } from "./drawing";
import type { PipesEngine, PipesGame } from "./engine";
import type { texts } from "./texts";
import type { Mask } from "./tiles";
import type { Flow } from "./water";

const FILL_STEP_MS = 70; // from one ring of new water to the next
export const WAVE_STEP_MS = 45; // the same for the wave of light over a solved board
const FLOW_MS = 2650; // how long the current is shown once all new water has arrived

interface Tile {
  cell: HTMLElement;
  pipe: SVGElement;
  turns: number; // quarter turns as shown; they only increase, so that it never spins backwards
}

const svg = (name: string, content: string): string =>
  `<svg class="${name}" viewBox="0 0 100 100" aria-hidden="true">${content}</svg>`;

const shapes = new Map<string, Element>();

/** A tile's drawing. It is cloned from another of the same shape, which is faster than parsing it. */
function pipeOf(mask: Mask, isSource: boolean): SVGElement {
  const key = `${mask} ${isSource}`;
  const holder =
    shapes.get(key) ?? Tavrin.el("div", { html: svg("pw-pipe", pipe(mask, isSource)) });
  shapes.set(key, holder);
  return holder.firstChild?.cloneNode(true) as SVGElement;
}

/** Draws the pipes, the water that fills them ring by ring, and the current in it. */
export function makeView(engine: PipesEngine, t: TextOf<typeof texts>) {
  let tiles: Tile[] = [];
  let drawn: Flow | null = null; // the water as currently shown on the board
  let current: ReturnType<typeof makeCurrent> | null = null;

  function build({ n, base, rot }: PipesGame, grid: CellGrid): void {
    drawn = null;
    tiles = grid.cells().map((cell, i) => {
      const isSource = i === engine.source(n);
      const pipe = cell.appendChild(pipeOf(base[i], isSource));
      if (isSource) cell.insertAdjacentHTML("beforeend", svg("pw-drop", DROP));
      return { cell, pipe, turns: rot[i] };
    });
    current?.stop();
    current = makeCurrent(grid.root, n);
  }

  function draw(game: PipesGame, grid: CellGrid, isSolved: boolean): void {
    const { n, base, rot, locked } = game;
    const flow = engine.flow(n, base, rot);
    const before = drawn ?? flow;
    const isCalm = isSolved || Tavrin.ui.reduceMotion(); // all new water shows at once
    const delays = engine.fillDelays(isCalm ? flow.wet : before.wet, flow, FILL_STEP_MS);
    tiles.forEach((tile, i) => {
      const { cell } = tile;
      tile.turns += (rot[i] - (tile.turns % 4) + 4) % 4;
      tile.pipe.style.transform = `rotate(${90 * tile.turns}deg)`;
      cell.style.setProperty("--fill", `${delays[i]}ms`);
      cell.style.setProperty("--wave", `${WAVE_STEP_MS * flow.dist[i]}ms`);
      cell.classList.toggle("pw-cell--wet", flow.wet[i]);
      showLock(cell, locked[i]);
      const water = i === engine.source(n) ? "stSource" : flow.wet[i] ? "stWet" : "stDry";
      grid.describe(i, t(water), ...(locked[i] ? [t("stLocked")] : []));
    });
    current?.draw(engine.masks(base, rot), flow, delays);
    if (!Tavrin.ui.reduceMotion()) {
      if (isSolved) current?.run();
      else if (flow.count > before.count) current?.run(FLOW_MS + Math.max(...delays));
    }
    drawn = flow;
  }

  function showLock(cell: HTMLElement, isLocked: boolean): void {
    const lock = cell.querySelector(".pw-lock");
    cell.classList.toggle("pw-cell--locked", isLocked);
    if (!isLocked) lock?.remove();
    else if (!lock) cell.append(Tavrin.icon("lock", 18, "pw-lock"));
  }

  /** Shakes a locked tile that was tapped. Each tap restarts the animation. */
  function refuse(i: number): void {
    const { cell } = tiles[i];
    replay(cell, "pw-cell--bad");
    cell.addEventListener("animationend", () => cell.classList.remove("pw-cell--bad"), {
      once: true,
    });
  }

  return { build, draw, refuse };
}
