/*
 * Builds the three fixed tray slots once and swaps the pieces inside them as the game goes on.
 * `slots` and `pieces` share one index, so build, dim, take and mark all work by slot number.
 * build fills `pieces` from the state, and the other functions then act on those same nodes.
 */
import { Tavrin } from "../../core/tavrin";
import { setCell } from "../../game-kit/frames/score/unit-board";
import type { TrayState } from "../../game-kit/rules/tray";
import type { FitTenEngine } from "./engine";
import { IN_TRAY, pieceNode } from "./pieces";

/** The three slots, with their pieces. */
export function makeTray({ SHAPES, fits }: FitTenEngine, label: (slot: number) => string) {
  const slots = [0, 1, 2].map((slot) =>
    setCell(Tavrin.el("i", { class: "ft-slot", role: "img", "aria-label": label(slot) }), 0, slot),
  );
  let pieces: (HTMLElement | null)[] = [];

  // Replaces the pieces at once; a fresh tray also slides in from left to right, 70 ms apart.
  function build(S: TrayState, isFresh: boolean): void {
    for (const piece of pieces) piece?.remove();
    pieces = S.tray.map((si, slot) =>
      si < 0 ? null : slots[slot].appendChild(pieceNode(SHAPES[si], IN_TRAY)),
    );
    // dim has to run before the animation, because the end opacity below is read from the class
    // that it sets.
    dim(S);
    if (!isFresh || Tavrin.ui.reduceMotion()) return;
    for (const [slot, piece] of pieces.entries()) {
      const opacity = [0, piece?.classList.contains("is-out") ? 0.32 : 1];
      const easing = "cubic-bezier(.2,.7,.3,1.2)";
      piece?.animate(
        { transform: ["translateY(40%) scale(0.6)", "none"], opacity },
        { duration: 320, delay: 70 * slot, easing, fill: "backwards" },
      );
    }
  }

  /** Dims the pieces that don't fit anywhere on the board. */
  function dim({ g, tray }: TrayState): void {
    for (const [slot, piece] of pieces.entries()) {
      // For an empty slot the optional chain stops before `fits` is called, so a negative shape
      // index never reaches it.
      piece?.classList.toggle("is-out", !fits(g, tray[slot]));
    }
  }

  function take(slot: number): void {
    pieces[slot]?.remove();
    pieces[slot] = null;
  }

  // A number that matches no slot, such as -1, clears the mark from all three.
  function mark(picked: number): void {
    for (const [slot, node] of slots.entries()) node.classList.toggle("is-sel", slot === picked);
  }

  return { slots, build, dim, take, mark, piece: (slot: number) => pieces[slot] };
}
