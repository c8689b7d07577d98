/*
 * Builds a still picture of a game's screen, to show how bar, board and side column share a given
 * space. `frame` puts the bar from `gameBar` above a main area with an empty board, and
 * `gameSamples` shows it in two sizes. The buttons have no handlers.
 */
import { Tavrin } from "../core/tavrin";
import { type Sample, say } from "./sample";

const stat = (value: string, label: string): HTMLElement =>
  Tavrin.el("div", { class: "tv-gamebar__stat" }, [
    Tavrin.el("b", { text: value }),
    Tavrin.el("span", { text: label }),
  ]);

const iconButton = (name: "back" | "forward" | "bulb" | "undo"): HTMLElement =>
  Tavrin.el(
    "button",
    { class: "tv-iconbtn tv-iconbtn--plain", type: "button", "aria-label": name },
    Tavrin.icon(name, 22),
  );

function gameBar(): HTMLElement {
  const { el, num } = Tavrin;
  // In a right-to-left language the way back points right, so the first button takes the other
  // arrow.
  return el("header", { class: "tv-gamebar" }, [
    iconButton(Tavrin.isRtl() ? "forward" : "back"),
    el("div", {
      class: "tv-gamebar__title tv-grow",
      text: say("سه در یک ردیف", "Three in a row"),
    }),
    stat(num(128), say("امتیاز", "Score")),
    stat(Tavrin.time(83000), say("زمان", "Time")),
    iconButton("undo"),
    iconButton("bulb"),
  ]);
}

/** A game's screen in a box of the given size, with a board of 3:4. */
function frame(width: number, height: number): HTMLElement {
  const { el } = Tavrin;
  const board = el("div", {
    style: {
      "aspect-ratio": "3 / 4",
      background: "var(--game-soft)",
      border: "2px solid var(--game)",
      "border-radius": "var(--r-md)",
    },
  });
  const main = el("div", { class: "tv-gamemain" }, [
    el("div", { class: "tv-split" }, [
      el("div", { class: "tv-fit", style: { "--fit-ar": "calc(3 / 4)" } }, board),
      el("div", { class: "tv-side" }, [
        el("div", { class: "tv-center tv-dim tv-above", text: say("نوبت شما", "Your turn") }),
        el("button", { class: "tv-btn tv-btn--primary", text: say("بازی تازه", "New game") }),
        el("button", { class: "tv-btn", text: say("راهنما", "Hint") }),
      ]),
    ]),
  ]);
  // `position: relative` makes the box the reference for anything inside that is positioned
  // absolutely, so it stays in the frame. On a page narrower than `width`, `max-width` shrinks the
  // box while its height stays.
  const size = { position: "relative", width: `${width}px`, height: `${height}px` };
  const look = { ...size, "max-width": "100%", border: "1px solid var(--c-line)" };
  return el("div", { class: "tv-gameroot", style: look }, [gameBar(), main]);
}

/**
 * One box is upright and one is wide. At a height of 330, a board of 3:4 can be at most 247.5
 * wide, which leaves room beside it.
 */
export const gameSamples: Sample[] = [
  { title: "Game frame", parts: () => [frame(360, 560), frame(528, 330)] },
];
