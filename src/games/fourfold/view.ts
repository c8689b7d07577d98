import { Tavrin } from "../../core/tavrin";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowTarget } from "../../game-kit/input/arrows";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import {
  DARK,
  type FourfoldState,
  HOLLOW,
  over,
  PIECES,
  ROUND,
  SIDE,
  SIXTEEN,
  TALL,
} from "./board";
import { pieceSvg } from "./piece";
import type { texts } from "./texts";

const HOME_CELL = 5; // where the cursor starts
const GIVE_MS = 380; // for a piece to fly from the tray to the hand
const PLACE_MS = 340; // for a piece to fly from the hand to its cell
const SPARKS = { count: 10, colors: ["#E3BFD8", "#584A5A", "#F6E7C8"] };

interface Shown {
  state: FourfoldState;
  picked: number; // the piece selected in the tray, or -1
  won: number[]; // cells of the winning lines
  mayMove: boolean; // whether a person may move now
}

export interface TableInput {
  onCell(cell: number): void;
  /** `isKey`: selected with the keyboard instead of a tap. */
  onSlot(piece: number, isKey: boolean): void;
}

/**
 * The board, the hand and the tray. Their elements are updated and never replaced, because a finger
 * may be on one.
 */
export function makeTable(t: TextOf<typeof texts>, { onCell, onSlot }: TableInput) {
  const { el, ui } = Tavrin;
  let shown: Shown | null = null;
  let curCell = HOME_CELL;
  let curSlot = 0;

  const may = (phase: FourfoldState["phase"]) =>
    shown?.mayMove === true && shown.state.phase === phase;

  const cursor = makeArrowCursor({
    move(event, wasHidden) {
      if (wasHidden) return;
      if (may("place")) curCell = arrowTarget(event, curCell, SIDE);
      else curSlot = arrowTarget(event, curSlot, trayCols(), { height: PIECES / trayCols() });
    },
    onTap: () => (may("place") ? onCell(curCell) : onSlot(curSlot, true)),
    redraw: draw,
  });

  const cells = SIXTEEN.map((cell) =>
    el("button", { class: "fo-cell", type: "button", onclick: () => tapCell(cell) }),
  );
  const slots = SIXTEEN.map((piece) =>
    el("button", {
      class: "fo-slot",
      type: "button",
      "aria-label": traits(piece),
      html: pieceSvg(piece),
      onclick: () => tapSlot(piece),
    }),
  );
  const rows = [0, 1, 2, 3].map((row) =>
    el(
      "div",
      { class: "fo-row", role: "row" },
      cells
        .slice(row * SIDE, (row + 1) * SIDE)
        .map((cell) => el("div", { role: "gridcell" }, cell)),
    ),
  );
  const board = el(
    "div",
    { class: "fo-box", role: "grid", "aria-label": t("board"), dir: "ltr" },
    el("div", { class: "fo-rows" }, rows),
  );
  const hand = el("div", { class: "fo-hand", role: "img" });
  const tray = el(
    "div",
    // a double tap would hand over the piece that the first tap only picked
    { class: "fo-tray", role: "group", "aria-label": t("trayL"), dir: "ltr", "data-once": true },
    slots,
  );

  function traits(piece: number): string {
    return facts(
      t(piece & TALL ? "tTall" : "tShort"),
      t(piece & DARK ? "tDark" : "tLight"),
      t(piece & ROUND ? "tRound" : "tSquare"),
      t(piece & HOLLOW ? "tHollow" : "tSolid"),
    );
  }

  const trayCols = () => Number(getComputedStyle(tray).getPropertyValue("--columns")) || 8;

  function tapCell(cell: number): void {
    if (!may("place")) return;
    cursor.hide();
    onCell(cell);
  }

  function tapSlot(piece: number): void {
    if (!may("give")) return;
    cursor.hide();
    curSlot = piece;
    onSlot(piece, false);
  }

  /** Shows a piece in a cell or the hand, unless it is already there; -1 empties it. */
  function hold(holder: HTMLElement, piece: number, label: string): void {
    if (holder.dataset.piece === String(piece)) return;
    holder.dataset.piece = String(piece);
    holder.innerHTML = piece < 0 ? "" : pieceSvg(piece);
    holder.setAttribute("aria-label", label);
  }

  function renderBoard({ state, won }: Shown): void {
    cells.forEach((button, cell) => {
      const piece = state.board[cell];
      hold(button, piece, piece < 0 ? t("emptyCell") : traits(piece));
      button.classList.toggle("fo-cell--win", won.includes(cell));
      button.classList.toggle("fo-cell--last", cell === state.last && !over(state));
      button.classList.toggle("fo-cell--ok", piece < 0 && may("place"));
      button.classList.toggle("fo-cell--cur", cell === curCell && cursor.isShown() && may("place"));
    });
  }

  function renderHand({ state, picked }: Shown): void {
    const piece = state.phase === "place" ? state.hand : picked;
    hold(hand, piece, piece < 0 ? t("handL") : `${t("handL")}: ${traits(piece)}`);
    hand.classList.toggle("fo-hand--preview", state.phase === "give");
  }

  function renderTray({ state, picked }: Shown): void {
    slots.forEach((button, piece) => {
      button.disabled = piece === state.hand || state.board.includes(piece);
      button.setAttribute("aria-pressed", String(piece === picked));
      button.classList.toggle("fo-slot--gone", button.disabled);
      button.classList.toggle("fo-slot--sel", piece === picked && may("give"));
      button.classList.toggle("fo-slot--cur", piece === curSlot && cursor.isShown() && may("give"));
    });
  }

  function draw(): void {
    if (!shown) return;
    renderBoard(shown);
    renderHand(shown);
    renderTray(shown);
  }

  const drawingIn = (holder: HTMLElement) => holder.firstElementChild as HTMLElement | null;

  return {
    board,
    hand,
    tray,
    useKey: cursor.useKey,
    show(next: Shown): void {
      shown = next;
      draw();
    },
    /** Animates a piece that was just handed over, from its slot in the tray. */
    flyToHand: (piece: number): void => void ui.fly(drawingIn(hand), slots[piece], { ms: GIVE_MS }),
    /** Animates a piece that was just placed, from the hand. */
    flyToCell: (cell: number): void => void ui.fly(drawingIn(cells[cell]), hand, { ms: PLACE_MS }),
    /** Shows sparks along the winning lines. */
    celebrate(lines: number[][]): void {
      for (const line of lines) {
        line.forEach((cell, k) => {
          setTimeout(() => ui.burst(cells[cell], SPARKS), 80 * k);
        });
      }
    },
    reset(): void {
      curCell = HOME_CELL;
      curSlot = 0;
    },
  };
}
