import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import type { Controls, Steering } from "./steering";
import type { texts } from "./texts";

const BUTTONS = [
  [
    "hold",
    "holdKey",
    "M8 4h8a4 4 0 0 1 4 4v8a4 4 0 0 1-4 4H8a4 4 0 0 1-4-4V8a4 4 0 0 1 4-4M9 12h6",
  ],
  ["left", "left", "m15 5-7 7 7 7"],
  ["cw", "rotate", "M19.5 13.5a7.6 7.6 0 1 1-1.6-6.3L20 9.5M20 4v5.5h-5.5"],
  ["right", "right", "m9 5 7 7-7 7"],
  ["soft", "softDrop", "M12 5v14m-6-6 6 6 6-6"],
  ["drop", "hardDrop", "M12 3v12m-5-5 5 5 5-5M5 20h14"],
] as const;

/** The six buttons beside the board. They act on press, not on release. */
export function makePad(
  t: TextOf<typeof texts>,
  { act }: Controls,
  steering: Steering,
): HTMLElement {
  const { el } = Tavrin;
  const buttons = BUTTONS.map(([kind, label, glyph]) => {
    const button = el("button", {
      class: `bd-btn bd-btn--${kind}`,
      type: "button",
      title: t(label),
      "aria-label": t(label),
    });
    button.innerHTML = `<svg viewBox="0 0 24 24" aria-hidden="true"><path d="${glyph}"/></svg>`;
    const isHeld = kind === "left" || kind === "right" || kind === "soft";

    button.addEventListener("pointerdown", (event) => {
      if (event.button > 0) return;
      event.preventDefault();
      // without capture, a finger that slides off a button releases it
      if (button.hasPointerCapture(event.pointerId)) button.releasePointerCapture(event.pointerId);
      if (isHeld) steering.press(kind);
      else act(kind);
    });
    for (const end of isHeld ? ["pointerup", "pointercancel", "pointerleave"] : []) {
      button.addEventListener(end, () => isHeld && steering.lift(kind));
    }
    // for keyboard clicks, which can't hold a button down; a pointer has already acted on press
    button.addEventListener("click", ({ detail }) => {
      if (detail === 0) act(kind === "soft" ? "drop" : kind);
      else button.blur();
    });
    return button;
  });
  return el("div", { class: "bd-pad tv-ingame" }, buttons);
}
