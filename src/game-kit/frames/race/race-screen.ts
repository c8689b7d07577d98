import { Tavrin } from "../../../core/tavrin";
import { svgPips } from "../../boards/pips";
import { dropFocus } from "../../input/focus";
import { makeMatchScreen } from "../../panels/match-screen";
import type { PlayerCard } from "../../panels/players";
import { rollDie } from "../../rules/dice";
import type { Race, RaceView } from "./race-parts";

/** The pips of a die that is 44 by 44. */
export const diePips = (face: number, radius: number): string =>
  svgPips(face, { x: 22, y: 22, step: 12, radius });

/** A die that fills its button: pips, or a faint plus sign before the throw. */
export const bareDie = (face: number): string =>
  face > 0
    ? diePips(face, 4.6)
    : `<path d="M14 22h16M22 14v16" stroke="currentColor" stroke-width="3" stroke-linecap="round"
        opacity=".4"/>`;

/** The board, and beside it the badges, the seats, the status and the dice. Its style is `race.css`. */
export function makeRaceScreen(view: RaceView, rollLabel: string, onRoll: () => void) {
  const { el } = Tavrin;
  const { prefix } = view;
  const status = el("p", { class: `tv-race__status ${prefix}-status`, role: "status" });
  const die = el("button", {
    class: `tv-race__die ${prefix}-die tv-ingame`,
    type: "button",
    "aria-label": rollLabel,
    onclick() {
      dropFocus(); // so that Space and Enter move a token next
      view.onTap?.();
      onRoll();
    },
  });
  const bar = el("div", { class: `tv-race__bar ${prefix}-bar` }, [status, die]);
  const screen = makeMatchScreen(prefix, view.board.box, bar);
  const colorOf = (seat: number) => `var(--${prefix}-c${view.colorOf?.(seat) ?? seat})`;
  let color = ""; // of the seat to move
  let said = "";
  screen.root.classList.add("tv-race");

  function mark(state: "ready" | "roll", isOn: boolean): void {
    die.classList.toggle(`tv-race__die--${state}`, isOn);
    die.classList.toggle(`${prefix}-die--${state}`, isOn);
  }

  /** Draws the dice in the colour of the seat to move; they keep it after the turn has passed. */
  function drawFaces(faceOf: (die: number) => number): void {
    const drawing = (i: number) =>
      `<svg viewBox="0 0 44 44" width="44" height="44" fill="currentColor" aria-hidden="true"
        data-face="${faceOf(i)}">${view.dieFace(faceOf(i))}</svg>`;
    die.innerHTML = Array.from({ length: view.dice }, (_, i) => drawing(i)).join("");
    die.style.setProperty("--pc", color);
  }

  function say(lines: string[]): void {
    if (said === lines.join("\n")) return;
    said = lines.join("\n");
    status.textContent = "";
    status.append(...lines.map((text) => el("span", { text })));
  }

  return {
    root: screen.root,
    show(cards: PlayerCard[], toMove: number, canRoll: boolean): void {
      const isCrowded = cards.length > 2;
      color = colorOf(toMove);
      screen.root.style.setProperty("--pc", color);
      screen.root.classList.toggle("tv-race--many", isCrowded);
      screen.showTop(view.badges());
      screen.showPlayers(
        cards.map((card, seat) => {
          const { score, note } = view.standing(seat);
          const standing = isCrowded ? { note: note ?? score } : { score, note };
          return { ...card, ...standing, color: colorOf(seat) };
        }),
      );
      say(view.status());
      die.disabled = !canRoll;
      mark("ready", canRoll);
    },
    /** Shows the dice at rest; without a roll, as they look before a throw. */
    showDice(roll: Race["roll"]): void {
      mark("roll", false);
      drawFaces((i) => (Array.isArray(roll) ? roll[i] : (roll ?? 0)));
    },
    spinDice(): void {
      const faces = Array.from({ length: view.dice }, () => rollDie(Math.random));
      mark("roll", true);
      drawFaces((i) => faces[i]);
    },
  };
}

export type RaceScreen = ReturnType<typeof makeRaceScreen>;
