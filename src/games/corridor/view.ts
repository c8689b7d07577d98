/*
 * Builds the board canvas with its two rows of controls and returns them with a show function.
 * Each call of show stores the state, the right to move and the marks, then refreshes the controls
 * and paints. Taps and buttons go to the aim and change nothing here themselves; their effect
 * appears with the next show. The canvas can repaint by itself from what was stored last.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { refill } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { middleRow } from "../../game-kit/panels/elements";
import type { Aim, Mode } from "./aim";
import type { CorridorState } from "./board";
import { SIDE } from "./layout";
import { type Marks, paintBoard } from "./picture";
import type { texts } from "./texts";

/** The board, the choice between pawn and wall, and the tools for placing a wall. */
export function makeBoardView(t: TextOf<typeof texts>, aim: Aim) {
  const { el, icon } = Tavrin;
  // Null until the first show; until then taps do nothing and draw returns early.
  let shown: { state: CorridorState; mayMove: boolean; marks: Marks } | null = null;

  const canvas = makeCanvas({
    prefix: "cr",
    label: t("board"),
    onTap: (point) => shown?.mayMove && aim.press(point),
    width: SIDE,
    height: SIDE,
    redraw: draw,
  });

  const picker = middleRow();
  picker.classList.add("cr-picker");
  const small = "tv-btn tv-btn--sm";
  // The aim's functions are handed over without their object, here and below, so they can't rely
  // on this.
  const placeButton = el("button", {
    class: `${small} tv-btn--primary`,
    text: t("place"),
    onclick: aim.place,
  });
  const tools = middleRow(
    // a wall has only two directions, so a double tap would turn it back
    el("button", { class: `${small} tv-btn--soft`, "data-once": true, onclick: aim.rotate }, [
      icon("rotate", 16),
      t("rotate"),
    ]),
    placeButton,
    el(
      "button",
      {
        class: "tv-iconbtn tv-iconbtn--plain",
        title: t("drop"),
        "aria-label": t("drop"),
        onclick: aim.drop,
      },
      icon("close", 18),
    ),
  );
  tools.classList.add("cr-tools");

  function draw(): void {
    if (!shown || !canvas.isFitted()) return;
    const pen = canvas.begin();
    pen.clearRect(0, 0, SIDE, SIDE);
    paintBoard(pen, shown.state, shown.marks);
  }

  /** The picker shows how many walls `seat` has left. */
  function show(state: CorridorState, seat: number, mayMove: boolean): void {
    // When the player may not move, spreading false adds nothing and the turn alone is left. It
    // becomes -1 after the game, which removes the ring.
    const marks = { ...(mayMove && aim.marks()), turn: state.winner < 0 ? state.turn : -1 };
    shown = { state, mayMove, marks };
    const modes: { value: Mode; label: string }[] = [
      { value: "pawn", label: t("modePawn") },
      { value: "wall", label: t("modeWall", { n: Tavrin.num(state.left[seat]) }) },
    ];
    refill(picker, [Tavrin.ui.segmented(modes, aim.mode(), aim.choose, t("kWall"))]);
    picker.classList.toggle("cr-waiting", !mayMove);
    tools.classList.toggle("cr-tools--on", Boolean(marks.preview));
    // Also disabled when there is no preview at all, since the missing value counts as not
    // fitting.
    placeButton.disabled = !marks.preview?.fits;
    draw();
  }

  return { root: canvas.box, rows: [picker, tools], show };
}
