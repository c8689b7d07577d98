/*
 * Fills a grid with digits and targets and keeps its look in step with the game. build writes the
 * texts of a new board; draw then sets classes, descriptions and pressed buttons from the current
 * state, so it can be repeated after each change. Nothing here alters the game: a tool button only
 * reports to onTool.
 */
import { Tavrin } from "../../core/tavrin";
import type { CellGrid } from "../../game-kit/boards/cell-grid";
import type { TextOf } from "../../game-kit/page/page";
import type { SumsEngine, SumsGame } from "./engine";
import { ERASED, KEPT } from "./lines";
import type { texts } from "./texts";

export interface Game extends SumsGame {
  miss: number[]; // cells where a mistake was made
  hinted: number[]; // cells that a hint decided
}

export type Tool = "erase" | "keep";

/** Draws the digits, marks and targets, and makes the buttons of the two tools. */
export function makeView(
  engine: SumsEngine,
  t: TextOf<typeof texts>,
  onTool: (tool: Tool) => void,
) {
  const { el, icon, num } = Tavrin;
  const toolButton = (tool: Tool, picture: "eraser" | "pencil", title: string) =>
    el(
      "button",
      { class: "su-tool", type: "button", "aria-label": title, title, onclick: () => onTool(tool) },
      icon(picture, 24),
    );
  const erase = toolButton("erase", "eraser", t("erase"));
  const keep = toolButton("keep", "pencil", t("keepT"));
  const tools = el("div", { class: "su-tools", role: "group", "aria-label": t("toolsL") }, [
    erase,
    keep,
  ]);

  function build(game: Game, grid: CellGrid): void {
    // A span is appended at each call, so a second build on the same cells would show the digits
    // twice.
    grid.cells().forEach((cell, i) => void cell.append(el("span", { text: num(game.d[i]) })));
    grid.heads().forEach((head, k) => {
      const v = num(engine.target(game, k));
      // Heads are numbered like the engine's lines, rows first. With n = 5, head 7 is a column,
      // and 7 % 5 + 1 makes it the third.
      const place = num((k % game.n) + 1);
      head.textContent = v;
      head.setAttribute("aria-label", t(k < game.n ? "rowT" : "colT", { r: place, c: place, v }));
    });
  }

  function draw(game: Game, grid: CellGrid, tool: Tool): void {
    grid.cells().forEach(({ classList }, i) => {
      const isKept = game.st[i] === KEPT;
      const isGone = game.st[i] === ERASED;
      classList.toggle("su-cell--kept", isKept);
      classList.toggle("su-cell--gone", isGone);
      // Traces of mistakes and hints show only on ringed digits; an erased cell gets neither
      // class.
      classList.toggle("su-cell--miss", isKept && game.miss.includes(i));
      classList.toggle("su-cell--hint", isKept && game.hinted.includes(i));
      if (isKept || isGone) grid.describe(i, t(isKept ? "kept" : "gone"));
      else grid.describe(i);
    });
    grid.heads().forEach(({ classList }, k) => {
      // A line counts as done only when its remaining digits are ringed too, not as soon as its
      // extras are gone.
      classList.toggle("su-t--done", engine.lineDone(game, game.st, k));
    });
    erase.setAttribute("aria-pressed", String(tool === "erase"));
    keep.setAttribute("aria-pressed", String(tool === "keep"));
  }

  return { tools, makeHead: () => el("div", { class: "su-t", role: "img" }), build, draw };
}
