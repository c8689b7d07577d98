import { Tavrin } from "../../../core/tavrin";
import { svgElement } from "../../boards/svg";
import { DICE, type DiceRounds, ROLLS } from "../../rules/dice-rounds";

export interface DiceLook {
  /** SVG markup of a face's symbol, on a square of 100 units. */
  symbol(face: number): string;
  /** Name of a thrown die for screen readers; `place` counts from 1. */
  dieName(place: number, face: number, isUsed: boolean): string;
}

const BODY = '<rect class="tv-dice__face" x="3" y="3" width="94" height="94" rx="20"/>';

const FLIGHT_MS = 380;
const GAP_MS = 45; // from one die to the next

/** Five dice to tap. Their buttons are never replaced, so no press is lost by a redraw. */
export function makeDiceRow(look: DiceLook, hold: (i: number) => void) {
  const { el, t, ui } = Tavrin;
  const dice = Array.from({ length: DICE }, (_, i) => {
    const picture = svgElement("svg", { viewBox: "0 0 100 100", "aria-hidden": "true" }, BODY);
    const button = el("button", { class: "tv-dice__die", type: "button", tabindex: "0" });
    button.append(picture);
    button.addEventListener("click", () => hold(i));
    return { button, picture, shown: 0 };
  });
  const buttons = dice.map(({ button }) => button);

  function render(S: DiceRounds): void {
    const isBlank = S.rolls === 0;
    dice.forEach((die, i) => {
      const { button } = die;
      const face = isBlank ? 0 : S.dice[i];
      const isUsed = !isBlank && Boolean(S.used?.[i]);
      if (face !== die.shown) die.picture.innerHTML = isBlank ? BODY : BODY + look.symbol(face);
      die.shown = face;
      button.classList.toggle("tv-dice__die--blank", isBlank);
      button.classList.toggle("tv-dice__die--used", isUsed);
      button.disabled = isBlank || isUsed || S.rolls === ROLLS;
      button.setAttribute("aria-pressed", String(!isBlank && S.held[i]));
      const name = isBlank ? t("dieBlank", { i: i + 1 }) : look.dieName(i + 1, face, isUsed);
      button.setAttribute("aria-label", name);
    });
  }

  /** Makes the thrown dice fly in one after another. Returns the time that takes, in ms. */
  function tumble(thrown: number[], from: Element): number {
    if (ui.reduceMotion()) return 0;
    thrown.forEach((i, n) => {
      const delay = GAP_MS * n;
      const direction = n % 2 === 0 ? 1 : -1;
      ui.fly(dice[i].button, from, { ms: FLIGHT_MS, delay });
      dice[i].picture.animate(
        [
          { transform: `rotate(${-260 * direction}deg) scale(.7)` },
          { transform: `rotate(${12 * direction}deg) scale(1.06)`, offset: 0.75 },
          { transform: "rotate(0deg) scale(1)" },
        ],
        { duration: 480, delay, easing: "cubic-bezier(.2,.8,.3,1)", fill: "backwards" },
      );
    });
    return FLIGHT_MS + GAP_MS * (thrown.length - 1);
  }

  return { root: el("div", { class: "tv-dice__row" }, buttons), buttons, render, tumble };
}

/** A drawing for the tutorial: five dice, those with an index in `held` raised, above `below`. */
export function diceArt(symbol: DiceLook["symbol"], faces: number[], held: number[], below = "") {
  const dice = faces.map((face, i) => {
    const isHeld = held.includes(i);
    const place = `translate(${11 + 37 * i} ${isHeld ? 7 : 17}) scale(.32)`;
    const style = isHeld ? ' class="tv-dice__held"' : "";
    return `<g${style} transform="${place}">${BODY}${symbol(face)}</g>`;
  });
  // with nothing below them, the dice are centred
  const box = `0 ${below ? 0 : -30} 200 120`;
  return `<svg class="tv-dice__art" viewBox="${box}">${dice.join("")}${below}</svg>`;
}
