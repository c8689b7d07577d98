/*
 * Builds the board and reports presses to the page through `onPad` and `onHub`, without knowing
 * the rules. The page drives it back through the returned methods, which light pads, shake the
 * board and switch the hub between a start button and the round number. A pad's index here is its
 * number in the sequence.
 */
import { Tavrin } from "../../core/tavrin";
import { replay } from "../../game-kit/boards/replay";
import type { TextOf } from "../../game-kit/page/page";
import { PADS } from "./pads";
import type { texts } from "./texts";

const PLAY = '<svg viewBox="0 0 24 24" aria-hidden="true"><path d="M7 4 20 12 7 20Z"/></svg>';

/**
 * The four pads around the hub. `sinceLast` is the time since the previous press, in ms; it is left
 * out if that was on another pad.
 */
export function makeView(
  t: TextOf<typeof texts>,
  onPad: (pad: number, sinceLast?: number) => void,
  onHub: () => void,
) {
  const { el, num } = Tavrin;
  let last = { pad: -1, at: 0 };
  const pads = PADS.map(({ name, color, shape }, pad) =>
    el("button", {
      class: "sm-pad",
      type: "button",
      "aria-label": t(name),
      style: { "--pad": color },
      html: `<svg viewBox="0 0 24 24" aria-hidden="true"><path d="${shape}"/></svg>`,
      onpointerdown(event: PointerEvent) {
        event.preventDefault();
        const { timeStamp: at } = event;
        // The first press has no interval, as `last.pad` starts at -1. `last` is updated even when
        // the page ignores the press, so taps at 0, 100 and 200 ms report 100 twice, not 200.
        const sinceLast = pad === last.pad ? at - last.at : undefined;
        last = { pad, at };
        onPad(pad, sinceLast);
      },
      // only clicks made by a key: a pointer's press has already counted
      onclick: (event: MouseEvent) => event.detail === 0 && onPad(pad),
    }),
  );
  const figure = el("span", { class: "sm-hub__figure" });
  const label = el("span", { class: "sm-hub__label", dir: "auto" });
  const hub = el("button", { class: "sm-hub", type: "button", onclick: onHub }, [figure, label]);
  const root = el(
    "div",
    { class: "sm-board", role: "group", "aria-label": t("pads"), dir: "ltr" },
    [...pads, hub],
  );

  return {
    root,
    // The second argument sets the class outright, so turning off a pad that is already dark
    // changes nothing.
    setLit: (pad: number, isLit: boolean) => void pads[pad].classList.toggle("sm-pad--lit", isLit),
    shake: () => replay(root, "sm-board--wrong"),
    showStart(): void {
      figure.innerHTML = PLAY;
      label.textContent = t("start");
      hub.setAttribute("aria-label", t("start"));
    },
    // Replaces the figure, the label and the aria-label together, as showStart() does, so nothing
    // of the other state remains.
    showRound(round: number): void {
      figure.textContent = num(round);
      label.textContent = t("round");
      hub.setAttribute("aria-label", t("roundN", { n: num(round) }));
    },
  };
}
