/*
 * Builds the controls used before a battle and passes each action on to `placing`, which holds the
 * rules. The buttons are made once and only switched on or off, while `show` makes the chips anew
 * from the match. It must therefore be called after each change to the selection or the fleet.
 */
import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { FLEET } from "./fleet";
import type { Match } from "./match";
import type { Placing } from "./placing";
import type { texts } from "./texts";

/** The controls for placing the fleet: a chip for each ship, and three buttons. */
export function makeTray(t: TextOf<typeof texts>, placing: Placing, onStart: () => void) {
  const { el, icon } = Tavrin;
  const chips = el("div", { class: "bs-tray" });

  /** Creates a button without double taps, which would rotate a ship back or deal another fleet. */
  function tool(sign: "refresh" | "sparkle", text: string, use: () => void) {
    const onclick = () => {
      Tavrin.feedback("tap");
      use();
    };
    return el("button", { class: "tv-btn tv-btn--soft", "data-once": true, onclick }, [
      icon(sign, 18),
      text,
    ]);
  }

  const tools = [
    tool("refresh", t("rotate"), placing.rotateSel),
    tool("sparkle", t("randomFleet"), placing.randomize),
  ];
  const start = el("button", {
    class: "tv-btn tv-btn--primary",
    text: t("startBattle"),
    onclick: onStart,
  });
  const root = el("div", { class: "bs-placing" }, [
    chips,
    el("div", { class: "bs-actions" }, [...tools, start]),
  ]);

  function chip({ ships, sel }: Match, slot: number): HTMLElement {
    const len = FLEET[slot];
    // Entries that don't apply are false or null and are filtered out before joining.
    const look = ["bs-chip", slot === sel && "bs-chip--on", ships[slot] && "bs-chip--placed"];
    return el(
      "button",
      {
        class: look.filter(Boolean).join(" "),
        "aria-label": t("ship", { n: Tavrin.num(len) }),
        "aria-pressed": String(slot === sel),
        // No feedback is given here, because `select` in placing gives its own.
        onclick: () => placing.selectShip(slot),
      },
      Array.from({ length: len }, () => el("i")),
    );
  }

  function show(match: Match, mayStart: boolean): void {
    refill(
      chips,
      FLEET.map((_, slot) => chip(match, slot)),
    );
    // A fleet that is ready is final, and `placing` ignores changes to it. The start button
    // follows `mayStart` alone.
    for (const button of tools) button.disabled = match.ready;
    start.disabled = !mayStart;
  }

  return { root, show };
}
