/*
 * Shows a position as layered SVG and reports the line that a tap or key selects, without changing
 * the position itself. `reset` has to run before `show`, as it sets the board size and creates the
 * touch areas. After that, `show` compares the position with the elements it has kept in two maps,
 * removes what was undone and adds what is new. The keyboard cursor belongs to the view and stays
 * separate from the position.
 */
import { Tavrin } from "../../core/tavrin";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { byMotion } from "../../game-kit/time/bot-turn";
import { type Cursor, curEdge, HOME, onBoard } from "./cursor";
import { dotsOf, edgePos, GAP, INSET, SEAT_COLORS, sideOf, spotOf } from "./layout";
import type { Position } from "./position";

const STAGGER_MS = 90; // between the two boxes of one line

/** The touch area of a line: everything closest to it, except the centres of the adjacent boxes. */
const TARGET = "M0 0l38-38h24l38 38-38 38H38z";

/**
 * SVG elements need this namespace; with plain `createElement` they wouldn't be drawn.
 */
function add(parent: Element, tag: string, attributes: Record<string, string | number> = {}) {
  const node = document.createElementNS("http://www.w3.org/2000/svg", tag);
  for (const [name, value] of Object.entries(attributes)) node.setAttribute(name, String(value));
  return parent.appendChild(node);
}

/** The board as an SVG. Existing elements are kept, so that new lines never interrupt an animation. */
export function makeBoardView(label: string, onLine: (line: number) => void) {
  const root = Tavrin.el("div", { class: "dt-board" });
  const svg = add(root, "svg", { class: "dt-svg", role: "img", "aria-label": label });
  const [boxLayer, baseLayer, lineLayer, cursorLayer, hitLayer, dotLayer] = [
    "boxes",
    "bases",
    "lines",
    "cursors",
    "hits",
    "dots",
  ].map((name) => add(svg, "g", { class: `dt-${name}` }));
  const lines = new Map<number, Element>();
  const boxes = new Map<number, Element>();
  let n = 0;
  let cursor = HOME;

  function reset({ board }: Position): void {
    n = board.C;
    cursor = HOME;
    lines.clear();
    boxes.clear();
    // This empties the layers but keeps them, since their order in the SVG decides what covers
    // what.
    for (const layer of svg.children) layer.textContent = "";
    svg.setAttribute("viewBox", `0 0 ${sideOf(n)} ${sideOf(n)}`);
    // Targets are added in the order of the line numbers, because `show` finds the target of a
    // line by its index in `hitLayer`.
    for (let line = 0; line < board.E; line++) {
      add(baseLayer, "line", edgePos(n, line));
      addTarget(line);
    }
    for (const { x, y } of dotsOf(n)) add(dotLayer, "circle", { cx: x, cy: y, r: 9 });
  }

  function addTarget(line: number): void {
    const { x1, y1, y2 } = edgePos(n, line);
    // The target shape runs to the right from its first dot. A quarter turn makes it point down,
    // so one path serves both directions.
    const transform = `translate(${x1} ${y1}) rotate(${y1 === y2 ? 0 : 90})`;
    const target = add(hitLayer, "g", { class: "dt-hit", transform });
    add(target, "path", { d: TARGET });
    add(target, "line", { x2: GAP });
    target.addEventListener("click", () => {
      // A tap ends keyboard selection: with the layer empty, Space or Enter draws nothing until a
      // key shows the cursor again. Its place is remembered.
      cursorLayer.textContent = "";
      onLine(line);
    });
  }

  function addBox(box: number, seat: number): Element {
    const { x, y } = spotOf(box, n);
    const group = add(boxLayer, "g", { fill: SEAT_COLORS[seat] });
    const side = GAP - 2 * INSET;
    add(group, "rect", { x: x + INSET, y: y + INSET, width: side, height: side, rx: 10 });
    add(group, "text", { x: x + GAP / 2, y: y + GAP / 2 + 13 }).textContent = Tavrin.num(seat);
    boxes.set(box, group);
    return group;
  }

  /** Fills new boxes one after another. All except the first box of a turn flash. */
  function fillIn(groups: Element[], turnBoxes: number): void {
    groups.forEach((group, i) => {
      // The expression counts the boxes taken earlier in this turn. If a line closes two at the
      // start of a turn, that gives 0 and 1, so just the second flashes; a single third box gives
      // 2 and flashes.
      const isChain = turnBoxes - groups.length + i >= 1;
      group.setAttribute("style", `--dt-delay:${i * byMotion(STAGGER_MS, 0)}ms`);
      group.children[0].setAttribute("class", isChain ? "dt-box dt-box--chain" : "dt-box");
      group.children[1].setAttribute("class", "dt-boxlabel--new");
    });
  }

  // `present` holds 0 for a line that is undrawn or a box without an owner. Deleting from a Map
  // during its own loop is allowed and skips no entry.
  function dropGone(shown: Map<number, Element>, present: number[]): void {
    for (const [index, node] of shown) {
      if (present[index]) continue;
      node.remove();
      shown.delete(index);
    }
  }

  function show(
    { edges, owner, edgeOwner, lastEdge, turnBoxes }: Position,
    mayMove: boolean,
  ): void {
    // Undone elements go first, so that a line or box that comes back later is created anew with
    // the colour of its new owner.
    dropGone(lines, edges);
    dropGone(boxes, owner);
    edges.forEach((isDrawn, line) => {
      // Targets of drawn lines stay in place and just lose the class; removing them would shift
      // the indexes of the others.
      hitLayer.children[line].classList.toggle("dt-hit--open", mayMove && !isDrawn);
      if (!isDrawn || lines.has(line)) return;
      const look = line === lastEdge ? "dt-line dt-line--new" : "dt-line";
      const stroke = SEAT_COLORS[edgeOwner[line]];
      lines.set(line, add(lineLayer, "line", { class: look, stroke, ...edgePos(n, line) }));
    });
    // The new boxes come out in the order of their numbers, which is also the order in which they
    // are filled.
    const added = owner.flatMap((seat, box) => (seat && !boxes.has(box) ? addBox(box, seat) : []));
    // After an undo or when a match is resumed, `lastEdge` is -1, so the boxes appear without the
    // animation.
    if (lastEdge >= 0) fillIn(added, turnBoxes);
    if (!edges.includes(0)) cursorLayer.textContent = "";
  }

  function highlight(next: Cursor): void {
    // Callers may pass a place off the board. On a 5 x 5 board, turning the line at row 5 upright
    // gives row 4, the last row where an upright line can start.
    cursor = onBoard(n, next);
    cursorLayer.textContent = "";
    add(cursorLayer, "line", { class: "dt-cursor", ...edgePos(n, curEdge(n, cursor)) });
  }

  function useKey(event: KeyboardEvent): boolean {
    if (Tavrin.keyIs(event, "r") || event.key === "Tab") {
      highlight({ ...cursor, isUpright: !cursor.isUpright });
    } else if (isArrow(event)) {
      const [columns, rows] = arrowStep(event);
      highlight({ ...cursor, row: cursor.row + rows, column: cursor.column + columns });
    } else if (isPress(event)) {
      if (cursorLayer.firstChild) onLine(curEdge(n, cursor)); // empty if a tap has hidden the cursor
    } else return false;
    // True means that the key was used, even if the press found no visible cursor and drew
    // nothing.
    return true;
  }

  return { root, reset, show, useKey };
}
