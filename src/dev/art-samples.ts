/*
 * Supplies the samples that show drawn artwork: icons, mascots, playing cards and the share card.
 * Small helpers each build a row of elements through `Tavrin`, and `artSamples` wraps them in
 * `parts` functions, so nothing is built until a page asks for it.
 */
import type { IconName } from "../core/look/icons";
import { Tavrin } from "../core/tavrin";
import { card, row, type Sample, say } from "./sample";

/** A record, so that the types reject a missing icon. */
// biome-ignore format: many short words
const ICONS: Record<IconName, 0> = {
  home: 0, calendar: 0, trophy: 0, medal: 0, user: 0, back: 0, forward: 0, close: 0,
  search: 0, eye: 0, expand: 0, collapse: 0, check: 0, gear: 0, star: 0, pin: 0, flame: 0,
  coin: 0, gem: 0, crown: 0, moon: 0, tower: 0, shield: 0, infinity: 0, grid: 0, list: 0,
  brain: 0, sparkle: 0, bolt: 0, mine: 0, box: 0, link: 0, palette: 0, sound: 0, mute: 0,
  music: 0, vibrate: 0, share: 0, refresh: 0, rotate: 0, pause: 0, play: 0, undo: 0,
  pencil: 0, eraser: 0, bulb: 0, flag: 0, help: 0, keyboard: 0, trash: 0, info: 0,
  globe: 0, sun: 0, lock: 0, plus: 0, minus: 0,
};

const icons = (size: number): HTMLElement => {
  const line = row();
  // The icons appear in the order in which the keys of `ICONS` are written; the zeros are never
  // read.
  line.append(...(Object.keys(ICONS) as IconName[]).map((name) => Tavrin.icon(name, size)));
  return line;
};

const mascots = (size: number): HTMLElement =>
  row(...Tavrin.mascotNames.map((name) => Tavrin.el("div", { html: Tavrin.mascot(name, size) })));

function cards(width: number, codes: number[]): HTMLElement {
  const line = row(...codes.map((code) => Tavrin.cards.el(code)), Tavrin.cards.back());
  // The width is set once on the row as a custom property, which the cards inherit, rather than on
  // each card.
  line.style.setProperty("--cw", `${width}px`);
  return line;
}

/** A button that opens the share card of a game whose board is a plain disc. */
function shareCard(): HTMLElement {
  const button = Tavrin.el("button", {
    class: "tv-btn tv-btn--soft",
    type: "button",
    text: Tavrin.t("share"),
  });
  // The card is put together on each click. 754000 ms is 12 minutes 34 seconds, which `text`
  // spells out by hand, so change the two together.
  button.addEventListener("click", () =>
    Tavrin.shareCard({
      game: say("آزمون", "Sample"),
      title: Tavrin.t("won"),
      note: say("رکورد تازه", "New best"),
      stars: 2,
      lines: [
        { label: Tavrin.t("time"), value: Tavrin.time(754000) },
        { label: Tavrin.t("coins"), value: `+${Tavrin.num(25)}`, gold: true },
      ],
      text: "Sample 12:34",
      // The board is a square as high as the canvas, centred across it. At 600 by 400 it starts at
      // x = 100, and the disc around (300, 200) has a radius of about 133.
      paint(g, w, h, colors) {
        g.fillStyle = colors.surface2;
        Tavrin.rrect(g, (w - h) / 2, 0, h, h, 40);
        g.fill();
        g.fillStyle = colors.game;
        g.beginPath();
        g.arc(w / 2, h / 2, h / 3, 0, 2 * Math.PI);
        g.fill();
      },
    }),
  );
  return button;
}

/**
 * `parts` must return new elements at every call: the page is rebuilt after a change of language,
 * and the texts from `say` and `Tavrin.t` are looked up while building.
 */
export const artSamples: Sample[] = [
  { title: "Icons", parts: () => [card(icons(20)), card(icons(40))] },
  { title: "Characters", parts: () => [card(mascots(28), mascots(56), mascots(110))] },
  {
    title: "Playing cards",
    parts: () => [
      cards(110, [40, 45, 50]),
      cards(56, [47, 42, 49, 3, 38]),
      row(Tavrin.cards.backPicker(), Tavrin.cards.speedGear()),
    ],
  },
  { title: "Share card", parts: () => [row(shareCard())] },
];
