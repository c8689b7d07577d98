import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import { takePress } from "../../game-kit/frames/run/run-screen";
import { isOn } from "../../game-kit/input/pointers";
import { setText } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { makeBoard } from "./board";
import { THEMED_COLORS } from "./drawing";
import { NN } from "./pieces";
import { makeQueue } from "./queue";
import type { Flood, Mode } from "./run";
import { buttonText, cellLabel, noteTexts, statusParts, type Text, timerText } from "./words";

export interface ViewOptions {
  /** How long the board is locked after a swap, in seconds. */
  lockTime: number;
  /** Called for a press on a cell, or with -1 for a press on the frame or the note. */
  onPress(cell: number): void;
  onButton(): void;
}

/** The board with its note, the queue, the status and the button. Updates only what has changed. */
export function makeView(t: Text, { lockTime, onPress, onButton }: ViewOptions) {
  const { el } = Tavrin;
  const board = makeBoard();
  const queue = makeQueue(t);
  const status = makeStatus();
  const title = el("b");
  const line = el("span");
  const note = el("div", { class: "fl-note", role: "status" }, [title, line]);
  const timer = el("span", { class: "fl-timer", role: "timer" });
  const button = el("button", {
    class: "tv-btn tv-btn--primary",
    type: "button",
    onclick: onButton,
  });
  const box = el("div", { class: "fl-box" }, [board.root, note]);
  const root = boardWithSide(box, [
    queue.root,
    status.root,
    el("div", { class: "fl-actions tv-ingame" }, [timer, button]),
  ]);
  root.style.cssText = THEMED_COLORS;

  /** The cell at a point, or -1 on the frame or the note. */
  const cellAt = (spot: Spot) => (isOn(note, spot) ? -1 : board.cellAt(spot));
  box.toggleAttribute("data-once", true); // a double tap would swap the piece
  // not a click, because the cell may be redrawn between press and release
  box.addEventListener("pointerdown", (event) => takePress(event) && onPress(cellAt(event)));
  box.addEventListener("contextmenu", (event) => event.preventDefault());

  /** `cursor` is -1 unless the keyboard is in use. `message` appears briefly over a running level. */
  function draw(flood: Flood, mode: Mode, cursor: number, message: string): void {
    const { level } = flood;
    const label = facts(t("flBoard"), cursor >= 0 && cellLabel(t, level, cursor));
    board.draw(level, mode === "end" ? -1 : cursor, label);
    queue.draw(level.queue, level.busy / lockTime);
    status.list(statusParts(t, level));
    setText(timer, timerText(t, level));
    setText(button, buttonText(t, level, mode));
    button.disabled = mode === "end" || (mode === "play" && level.hurry);

    const texts = noteTexts(t, flood, mode, message);
    setText(title, texts[0]);
    setText(line, texts[1]);
    note.classList.toggle("tv-hidden", !texts[0]);
    note.classList.toggle("fl-note--top", level.src >= NN / 2); // so that it never hides the source
  }

  return { root, draw, animate: board.animate, focus: () => board.root.focus() };
}
