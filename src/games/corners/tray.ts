/*
 * Builds one button per piece and keeps the buttons in step with the game. A press is handed to
 * the carry and a click to the listener, both only while the button is enabled and the player may
 * move. `show` compares each button's new look with the one it drew last and touches only those
 * that differ, so frequent calls stay cheap.
 */
import { Tavrin } from "../../core/tavrin";
import { facts } from "../../game-kit/panels/facts";
import { type CarryListener, makeCarry } from "./carry";
import type { CornersEngine } from "./engine";
import { pieceSvg } from "./piece-art";

export interface TrayListener extends CarryListener {
  mayMove(): boolean;
  onChoose(piece: number): void;
}

/** A side's 21 pieces. Buttons are updated and never replaced, because a finger may be on one. */
export function makeTray({ ORIENT, PIECES }: CornersEngine, label: string, listener: TrayListener) {
  const { el, num } = Tavrin;
  const root = el("div", { class: "cn-tray", role: "listbox", "aria-label": label });
  const carry = makeCarry(root, listener);

  const slots = PIECES.map((cells, piece) => {
    const isFree = (): boolean => !button.disabled && listener.mayMove();
    const button = el("button", {
      class: "cn-piece",
      type: "button",
      role: "option",
      "aria-label": facts(`${label} ${num(piece + 1)}`, num(cells.length)),
    });
    button.addEventListener("pointerdown", (event) => isFree() && carry.press(piece, event));
    // A click that the carry counts as its own aftermath is ignored, or the end of a drag could
    // also choose the piece.
    button.addEventListener(
      "click",
      (event) => isFree() && !carry.isAftermath(event) && listener.onChoose(piece),
    );
    root.append(button);
    return { button, drawn: "" };
  });

  function show(side: number, used: number[], held: { p: number; o: number } | null): void {
    slots.forEach((slot, piece) => {
      const { button } = slot;
      const isHeld = held?.p === piece;
      const o = isHeld ? held.o : 0;
      // Everything that the drawing depends on, as one string: side 0 holding an unused piece in
      // orientation 2 gives "0,2,true,0". Anything new that affects the look must be added here,
      // or the button would go stale.
      const look = String([side, o, isHeld, used[piece]]);
      if (look === slot.drawn) return;
      slot.drawn = look;
      button.innerHTML = pieceSvg(ORIENT[piece][o], side);
      button.disabled = used[piece] === 1;
      button.classList.toggle("cn-piece--on", isHeld);
      button.setAttribute("aria-selected", String(isHeld));
    });
  }

  return {
    root,
    show,
    /** Scrolls a piece into view. */
    reveal: (piece: number): void => slots[piece].button.scrollIntoView({ block: "nearest" }),
  };
}
