import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import { showNumber } from "../../game-kit/frames/score/number-tile";
import { boardLayer, makeUnitBoard, setCell } from "../../game-kit/frames/score/unit-board";
import { followDrags } from "../../game-kit/input/drag";
import type { NumberDrop, NumberDropEngine, Turn } from "./engine";
import { makeFilm } from "./film";

// in the board's units
const PITCH = 19.5;
const MARGIN = 1.25; // beside the outer columns

interface Flow {
  /** Whether a block can be dropped now. */
  isOpen(): boolean;
  dropAt(column: number): void;
  onChain(merges: number): void;
}

/** The well with its five columns, the block to drop above them, and the next block. */
export function makeDropView({ COLS, ROWS, isOver }: NumberDropEngine, flow: Flow) {
  const { el, ui } = Tavrin;
  const parts = (look: string, count: number) =>
    Array.from({ length: count }, (_, i) =>
      setCell(el("i", { class: look }), Math.floor(i / COLS), i % COLS),
    );
  const bands = parts("nd-band", COLS);
  const waiting = el("div");
  const lane = el("div", { class: "nd-waiting" }, waiting);
  const chip = el("div");
  const film = makeFilm({ ...flow, columns: COLS, pitch: (): number => PITCH * board.unit() });
  const board = makeUnitBoard(
    "nd-board",
    el("i", { class: "nd-well" }),
    ...parts("nd-cell", COLS * ROWS),
    ...bands,
    film.layer,
    boardLayer(lane),
  );
  let hover = 0; // the column under the waiting block

  function setHover(column: number): void {
    bands[hover].classList.remove("is-on");
    hover = Tavrin.clamp(column, 0, COLS - 1);
    bands[hover].classList.add("is-on");
    setCell(lane, -1, hover);
  }

  function aim(event: PointerEvent): void {
    if (flow.isOpen()) setHover(columnAt(event));
  }

  function release(event: PointerEvent): void {
    if (event.type !== "pointerup") return;
    aim(event);
    flow.dropAt(hover);
  }

  const columnAt = (spot: Spot) => Math.floor((board.units(spot).x - MARGIN) / PITCH);
  board.root.toggleAttribute("data-once", true); // a double tap would drop two blocks
  const drags = followDrags(board.root, (event) => {
    if (drags.isHeld() || !flow.isOpen()) return null;
    aim(event);
    return { move: aim, end: release };
  });
  board.root.addEventListener("pointermove", (event) => {
    if (event.pointerType === "mouse" && !drags.isHeld()) aim(event);
  });
  setHover(Math.floor(COLS / 2));

  /** Shows a game, with a film of the turn that led to it. A film still running is cut short. */
  function show(S: NumberDrop, turn?: Turn): void {
    showNumber(waiting, "nd", S.cur);
    showNumber(chip, "nd", S.next);
    lane.hidden = isOver(S.g);
    if (!turn || ui.reduceMotion()) {
      film.cut(S.g);
      return;
    }
    film.play(turn);
    const arriving = { opacity: [0, 1], transform: ["scale(0.6)", "scale(1)"] };
    waiting.animate(arriving, { duration: 160, easing: "ease-out" });
  }

  return {
    show,
    setHover,
    board: board.root,
    next: el("div", { class: "nd-next" }, chip),
    hover: () => hover,
    timeLeft: film.timeLeft,
    shake: (column: number) => ui.shake(bands[column]),
  };
}
