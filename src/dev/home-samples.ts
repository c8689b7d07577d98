/*
 * Builds the home page's components from made-up games, players and numbers. `homeSamples` is the
 * way in: each `parts` calls the helpers above it and returns new elements, so colours, digits and
 * the reading direction are looked up at that call and not at import. Nothing is kept between
 * calls, and no element gets a click handler. Game cards and awards both run through `COLORS`,
 * where a colour's position decides which state its card or award shows.
 */
import { Tavrin } from "../core/tavrin";
import { card, type Sample, say } from "./sample";

/**
 * Each colour gives one game card and one award. `games` and `awards` also go by the position, so
 * a changed order moves the badges and the locked awards.
 */
const COLORS = ["#E07A5F", "#4E93A8", "#6E9E63", "#C96A9B"];

/** A plain game icon, so that the page needs no game. */
const gameIcon = (color: string): string =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" fill="${color}"/><circle cx="32" cy="32" r="15" fill="#fff" opacity=".9"/></svg>`,
  )}`;

/**
 * The empty `alt` marks the picture as decoration, so a screen reader passes over it.
 */
const image = (color: string, look: string, size: number): HTMLElement =>
  Tavrin.el("img", { class: look, src: gameIcon(color), width: size, height: size, alt: "" });

const text = (look: string, content: string): HTMLElement =>
  Tavrin.el("div", { class: look, text: content });

/**
 * With `summary` off, the child list holds `false` in place of the second line of text.
 */
function games(look: string, summary: boolean): HTMLElement {
  const { el, textOnLight, textOnDark, alpha } = Tavrin;
  const cards = COLORS.map((color, i) => {
    // Made anew for each card, since an element can have only one parent. Cards 0 and 2 use it;
    // cards 1 and 3 keep an empty row.
    const badge = el("span", { class: "tv-badge tv-badge--good", text: say("ادامه", "Resume") });
    // Custom properties are inherited, so everything inside the card can use its colour.
    const hooks = { "--game": color, "--game-soft": alpha(color, 0.16) };
    // Both inks are set on the card; choosing between them is left to the style sheet.
    const inks = { "--game-text-light": textOnLight(color), "--game-text-dark": textOnDark(color) };
    const style = { ...hooks, ...inks };
    return el("div", { class: "tv-card tv-game tv-tap", tabindex: 0, role: "link", style }, [
      image(color, "tv-game__icon", 62),
      el("div", { class: "tv-game__body" }, [
        text("tv-game__name", say("ماهجونگ تک‌نفره", "Mahjong Solitaire")),
        summary && text("tv-game__sum", say("کاشی‌های جفت را بردار.", "Take the tiles in pairs.")),
        el("div", { class: "tv-game__meta" }, i % 2 ? [] : [badge]),
      ]),
    ]);
  });
  return el("div", { class: `tv-games ${look}` }, cards);
}

/**
 * Neither sorts nor counts: the caller gives the place as `n` and keeps the rows in order.
 */
const rank = (n: number, name: string, points: number, look = ""): HTMLElement =>
  Tavrin.el("div", { class: `tv-rank ${look}` }, [
    Tavrin.el("span", { class: "tv-rank__n", text: Tavrin.num(n) }),
    Tavrin.el("span", { class: "tv-rank__name", text: name }),
    Tavrin.el("span", { class: "tv-rank__pts", text: Tavrin.num(points) }),
  ]);

/**
 * Builds one of two layouts from the same title and trophy: a tile with the game's icon, or a list
 * row with an explanation and a chip that names the game.
 */
function award(color: string, earned: boolean, list: boolean): HTMLElement {
  const { el, icon } = Tavrin;
  const title = text("tv-ach__n", say("ده برد پیاپی", "Ten wins in a row"));
  const drawing = el("span", { style: `color: var(${earned ? "--c-gold" : "--c-text-faint"})` }, [
    icon("trophy", list ? 40 : 48),
  ]);
  const look = `tv-ach${earned ? "" : " tv-ach--locked"}`;
  // The tile returns here, before the chip is made. Title and trophy are thus placed once per
  // call, in one layout or the other.
  if (!list) {
    const owner = image(color, "tv-ach__gicon", 20);
    return el("div", { class: look, tabindex: 0, role: "button" }, [owner, drawing, title]);
  }
  const chip = el("span", { class: "tv-badge tv-ach__chip" }, [
    image(color, "tv-ach__gicon", 14),
    el("span", { text: say("ماهجونگ", "Mahjong") }),
  ]);
  return el("div", { class: look, tabindex: 0, role: "button" }, [
    drawing,
    el("div", { class: "tv-ach__body" }, [
      title,
      text("tv-ach__sub", say("ده بار پشت هم برنده شو.", "Win ten times without a loss.")),
      el("div", { class: "tv-ach__meta" }, chip),
    ]),
  ]);
}

/**
 * The first two awards are earned and the last two locked, so both states show in either layout.
 */
const awards = (list: boolean): HTMLElement =>
  Tavrin.el(
    "div",
    { class: `tv-achs${list ? " tv-achs--list" : ""}` },
    COLORS.map((color, i) => award(color, i < 2, list)),
  );

/**
 * `stats(3)` shows 12, 340 and 7, and `stats(4)` adds 25. A count above 4 would change the class
 * but still give four cells.
 */
const stats = (count: number): HTMLElement =>
  Tavrin.el(
    "div",
    { class: `tv-stats tv-stats--${count}` },
    [12, 340, 7, 25]
      .slice(0, count)
      .map((value) =>
        Tavrin.el("div", { class: "tv-stat" }, [
          Tavrin.el("b", { text: Tavrin.num(value) }),
          Tavrin.el("span", { text: say("بازی", "Games") }),
        ]),
      ),
  );

function days(): HTMLElement {
  const { el, num } = Tavrin;
  // One entry per day. An empty look is a past day that was played only in part, or not at all.
  const looks = ["", "", "tv-day--done", "", "tv-day--today", "tv-day--future", "tv-day--future"];
  const cells = looks.map((look, day) => {
    const dots = Array.from({ length: 83 }, (_, i) => {
      // A done day lights all 83 dots, and today and future days none. For the others the pattern
      // repeats every 30 dots: index 1 lights dots 0, 30 and 60, index 3 lights nine, and index 0
      // none.
      const played = look === "tv-day--done" || (!look && i % 30 < day);
      return el("i", { class: `tv-day__dot${played ? " tv-day__dot--on" : ""}` });
    });
    const parts = [el("span", { text: num(day + 1) }), el("div", { class: "tv-day__dots" }, dots)];
    return el("button", { class: `tv-day ${look}`, disabled: look === "tv-day--future" }, parts);
  });
  return el("div", { class: "tv-cal" }, cells);
}

/**
 * The owl, at index 1, is shown as chosen. `aria-pressed` needs the words `true` or `false`, hence
 * `String`.
 */
function characters(): HTMLElement {
  const { el, mascot } = Tavrin;
  const names = ["fox", "owl", "cat", "bear"];
  return el(
    "div",
    { class: "tv-chars" },
    names.map((name, i) =>
      el("button", { class: "tv-char", "aria-pressed": String(i === 1) }, [
        el("span", { html: mascot(name, 56) }),
        name,
      ]),
    ),
  );
}

export const homeSamples: Sample[] = [
  { title: "Games", parts: () => [games("tv-games--grid", false), games("", true)] },
  { title: "Calendar and statistics", parts: () => [card(days()), stats(3), stats(4)] },
  {
    title: "League",
    parts: () => {
      const { el } = Tavrin;
      const tier = el("div", { class: "tv-tier", style: "--tier-c: #4E93A8" }, [
        el("div", { class: "tv-grow" }, [
          text("tv-sm", say("ردهٔ تو", "Your tier")),
          el("h2", { text: say("الماس", "Diamond") }),
        ]),
        el("b", { text: Tavrin.num(420) }),
      ]);
      // Stands for the places left out between 2 and 37.
      const gap = el("div", { class: "tv-rank tv-rank--gap", text: "⋯" });
      // Has the same 420 points as the tier above; change both together.
      const me = rank(37, say("تو", "You"), 420, "tv-rank--me");
      return [tier, card(rank(1, "Mina", 980), rank(2, "Jonas", 910), gap, me)];
    },
  },
  { title: "Awards", parts: () => [awards(false), awards(true)] },
  { title: "Choice of a character", parts: () => [characters()] },
];
