/*
 * Builds the board once and then updates it in place. render compares each square with what it
 * last showed, marks the squares for the keyboard and for possible moves, and fills the trays.
 * animate must follow a render of the same move, because it looks up the pieces in their new
 * places. Taps go out through onTap, and no rule is applied to them here.
 */
import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { facts } from "../../game-kit/panels/facts";
import { GLYPHS, glyphSvg, pieceSvg, placeOf } from "./drawings";
import { dest, EMPTY, type MoveReport, N, type SenetState, WATER } from "./rules";
import { colorName, type Text } from "./sayings";

export const pieceNode = (side: number): HTMLElement =>
  Tavrin.el("span", { class: `sn-piece sn-p${side}`, "aria-hidden": "true", html: pieceSvg(side) });

/** Thirty squares between two trays: three columns on a tall screen, three rows on a wide one. */
export function makeBoardView(t: Text, onTap: (square: number) => void) {
  const { el, num, ui } = Tavrin;
  const cells = Array.from({ length: N }, (_, square) => cellNode(square));
  const trays = [0, 1].map((side) =>
    el("div", { class: `sn-tray sn-tray--${side}`, "aria-hidden": "true" }),
  );
  const root = el(
    "div",
    { class: "sn-board", dir: "ltr", role: "group", "aria-label": t("board") },
    [...trays, ...cells],
  );
  // The side last drawn on each square, kept in step with the nodes in pieces by put.
  const shown: number[] = cells.map(() => EMPTY);
  const pieces: (HTMLElement | null)[] = cells.map(() => null);

  function cellNode(square: number): HTMLElement {
    const { line, along } = placeOf(square);
    const glyph = GLYPHS[square];
    // The buttons stay out of the tab order; the selection with the arrow keys is drawn through
    // sn-sel.
    const cell = el("button", {
      class: glyph ? "sn-cell sn-special" : "sn-cell",
      type: "button",
      tabindex: "-1",
      html: glyph ? glyphSvg(glyph) : "",
      style: { "--line": String(line + 2), "--along": String(along + 1) },
      onclick: () => onTap(square),
    });
    cell.append(el("small", { class: "sn-num", text: num(square + 1) }));
    return cell;
  }

  /** Only replaces a piece that has changed: replacing one under a finger would swallow the tap. */
  function put(square: number, side: number): void {
    if (shown[square] === side) return;
    shown[square] = side;
    pieces[square]?.remove();
    pieces[square] = side === EMPTY ? null : cells[square].appendChild(pieceNode(side));
  }

  /** `movable` pieces get a ring; `sel` is the square selected with the keyboard, or -1. */
  function render(state: SenetState, movable: number[], sel: number): void {
    // With sel at -1 or no throw pending, dest returns null and no target is marked.
    const target = dest(state, sel, state.roll);
    cells.forEach((cell, square) => {
      const side = state.b[square];
      const name = t("sqN", { n: num(square + 1) });
      put(square, side);
      cell.setAttribute("aria-label", facts(name, side !== EMPTY && colorName(t, side)));
      cell.classList.toggle("sn-can", movable.includes(square));
      cell.classList.toggle("sn-sel", square === sel);
      // A piece that would fall into the water is shown the square where it comes back, not the
      // water.
      cell.classList.toggle("sn-to", square === (target?.back ?? target?.to));
    });
    trays.forEach((tray, side) => {
      // Matches the count in both directions, so a new game empties the trays too. Pieces are
      // added at the end, where animate looks for the latest one.
      while (tray.childElementCount > state.off[side]) tray.lastChild?.remove();
      while (tray.childElementCount < state.off[side]) tray.append(pieceNode(side));
    });
  }

  /** Animates a move. The pieces are already in their new places, and seem to arrive there. */
  function animate({ kind, side, from, to, back }: MoveReport): void {
    // A piece that has left has no square to look up, as its target lies past the last cell, so
    // the tray's newest piece flies.
    if (kind === "off") ui.fly(trays[side].lastChild as HTMLElement, cells[from], { ms: 360 });
    else if (kind === "water") ui.fly(pieces[back], cells[WATER], { ms: 420 });
    else ui.fly(pieces[to], cells[from], { ms: 320 });
    // The enemy piece now stands where the mover began, so it flies the opposite way at the same
    // time.
    if (kind === "swap") ui.fly(pieces[from], cells[to], { ms: 320 });
  }

  // The board's own proportions decide between rows and columns, not the window's.
  followSize(root, () => root.classList.toggle("sn-wide", root.offsetWidth > root.offsetHeight));
  return { root, render, animate };
}
