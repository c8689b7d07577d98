/*
 * Creates the elements once and returns the means to update them. `render` copies the state of a
 * match into them and has to be called after each change, as nothing here watches the match;
 * `toss` and `beckon` only animate.
 */
import { Tavrin } from "../../core/tavrin";
import { type Match, mayAct } from "./match";

/** The four sticks, what they count, and the button to throw them. */
export function makeDock(label: string, onclick: () => void) {
  const { el, ui } = Tavrin;
  const sticks = Array.from({ length: 4 }, () => el("i", { class: "sn-stick" }));
  const bundle = el("div", { class: "sn-sticks", "aria-hidden": "true" }, sticks);
  const number = el("b", { class: "sn-roll", "aria-live": "polite" });
  const button = el("button", {
    class: "tv-btn tv-btn--primary sn-throw",
    type: "button",
    "data-once": true, // after a throw without a move, a second tap would throw for the next player
    text: label,
    onclick,
  });

  return {
    root: el("div", { class: "sn-dock", dir: "ltr" }, [bundle, number, button]),
    render(match: Match): void {
      const { roll } = match.S;
      bundle.classList.toggle("sn-sticks--idle", match.sticks === null);
      for (const [k, stick] of sticks.entries()) {
        // Before a throw `match.sticks` is null, so the comparison is false and no stick is marked
        // as up.
        stick.classList.toggle("sn-stick--up", match.sticks?.[k] === 1);
      }
      number.textContent = roll ? Tavrin.num(roll) : "";
      // A roll above 0 blocks the button, so a number on show can't be thrown away for another.
      button.disabled = !mayAct(match) || roll > 0;
    },
    toss(): void {
      if (ui.reduceMotion()) return;
      for (const [k, stick] of sticks.entries()) {
        const inTheAir = `translateY(-14px) rotate(${k % 2 ? 160 : -160}deg)`;
        // Each stick lands 50 ms after the one before it, from 360 to 510 ms.
        stick.animate?.([{ transform: inTheAir }, { transform: "none" }], {
          duration: 360 + 50 * k,
          easing: "cubic-bezier(.2,.7,.3,1)",
        });
      }
    },
    beckon: () => ui.shake(button),
  };
}
