import { el } from "../dom";
import { icon } from "../look/icons";
import type { AppStore } from "../player/state";
import type { SegmentOption } from "../ui/controls";
import type { DialogOptions } from "../ui/dialogs";
import { afterStart } from "../ui/frames";
import { carpet } from "./carpet";
import { isRed, rank, suit } from "./code";
import { faceSvg } from "./court";
import { svgAddress, toPixels } from "./pixels";
import { termeh } from "./termeh";

interface CardsNeeds {
  t(key: string): string;
  num(value: unknown): string;
  feedback(kind: "tap"): void;
  ui: {
    modal(options: DialogOptions): unknown;
    segmented<Value>(
      options: SegmentOption<Value>[],
      value: Value,
      onChange: (value: Value) => void,
      label?: string,
    ): HTMLElement;
  };
}

/** The variation selector after each symbol prevents platforms from showing an emoji. */
const GLYPH = ["♣\uFE0E", "♦\uFE0E", "♥\uFE0E", "♠\uFE0E"];

const RANKS = ["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

/** The first letters of "ace", "soldier", "lady" and "shah" in Persian, in joined form. */
const PERSIAN: Record<number, string> = { 0: "تـ", 10: "سـ", 11: "بـ", 12: "شـ" };

const PICTURES = { carpet, termeh };
export type CardBack = keyof typeof PICTURES;
const BACKS = Object.keys(PICTURES) as CardBack[];

const SPEEDS = { slow: 1.5, normal: 1, fast: 0.6 };
export type CardSpeed = keyof typeof SPEEDS;

/** The text keys for the names of backs and speeds. */
const NAMES = {
  carpet: "backCarpet",
  termeh: "backTermeh",
  slow: "speedSlow",
  normal: "speedNormal",
  fast: "speedFast",
};

/**
 * The playing cards of all card games: their faces, backs and speed. A card is a number from 0 to
 * 51: rank * 4 + suit. The ranks go from the ace to the king, the suits are in the order of
 * `GLYPH`.
 */
export function makeCards(core: CardsNeeds, app: AppStore) {
  /** The styles with the pictures of the backs. Added when the page makes its first card. */
  let pictures: HTMLStyleElement | null = null;

  /** The rank as it is shown in a card's corner. */
  const rankText = (r: number): string =>
    (app.state.settings.lang === "fa" && PERSIAN[r]) || core.num(RANKS[r]);

  const label = (card: number): string => rankText(rank(card)) + GLYPH[suit(card)];

  function cardBack(): CardBack {
    const stored = app.state.settings.cardBack as CardBack;
    return BACKS.includes(stored) ? stored : BACKS[0];
  }

  const backSvg = (name: string): string => (name === "termeh" ? termeh() : carpet());

  /**
   * Marks the page with the chosen back. All backs get their picture from one style rule, so a new
   * choice changes them all at once. A page without cards never draws the picture.
   */
  function markBack(): void {
    const name = cardBack();
    document.documentElement.dataset.pback = name;
    if (!pictures || pictures.dataset[name]) return;
    pictures.dataset[name] = "drawn";
    const rule = pictures.appendChild(new Text());
    const show = (address: string) => {
      rule.data = `:root[data-pback=${name}] .tv-pback{background-image:url("${address}")}`;
    };
    afterStart(() => {
      const drawing = backSvg(name);
      show(svgAddress(drawing));
      void toPixels(drawing).then((address) => address && show(address));
    });
  }

  /** Makes every `tv-pback` on the page show the chosen picture, also those added later. */
  function applyBack(): void {
    if (!pictures) {
      pictures = el("style", { id: "tv-pbacks" });
      document.head.append(pictures);
    }
    markBack();
  }

  function setBack(name: string): boolean {
    if (!BACKS.includes(name as CardBack)) return false;
    app.state.settings.cardBack = name;
    app.saveSettings();
    markBack();
    return true;
  }

  /** A card's back. */
  function back(className = ""): HTMLElement {
    applyBack();
    return el("div", { class: `tv-pback ${className}`.trim(), "aria-hidden": "true" });
  }

  /** A button that shows the current back. Each tap changes to the next one. */
  function backPicker(): HTMLButtonElement {
    const button = el("button", { class: "tv-iconbtn tv-pbackbtn", type: "button" }, back());
    const rename = () => {
      const name = `${core.t("cardBack")}: ${core.t(NAMES[cardBack()])}`;
      button.setAttribute("aria-label", name);
      button.title = name;
    };
    rename();
    button.addEventListener("click", () => {
      setBack(BACKS[(BACKS.indexOf(cardBack()) + 1) % BACKS.length]);
      core.feedback("tap");
      rename();
    });
    return button;
  }

  /** A card's face, as a button. */
  function face(card: number, className = ""): HTMLButtonElement {
    applyBack(); // cards can fly in face down
    const look = `tv-pcard ${isRed(card) ? "tv-pcard--red " : ""}${className}`.trim();
    const glyph = GLYPH[suit(card)];
    const isCourt = rank(card) >= 10;
    return el("button", { class: look, type: "button", "aria-label": label(card) }, [
      el("span", { class: "tv-pcard__r", text: rankText(rank(card)) }),
      el("span", { class: isCourt ? "tv-pcard__mini" : "tv-pcard__s", text: glyph }),
      isCourt && courtFigure(rank(card)),
    ]);
  }

  function courtFigure(r: number): HTMLElement {
    const figure = el("span", { class: "tv-pcard__face" });
    afterStart(() => {
      figure.innerHTML = faceSvg(r);
    });
    return figure;
  }

  function cardSpeed(): CardSpeed {
    const stored = app.state.settings.cardSpeed;
    return stored === "slow" || stored === "fast" ? stored : "normal";
  }

  function setSpeed(name: string): boolean {
    if (!Object.keys(SPEEDS).includes(name)) return false;
    app.state.settings.cardSpeed = name;
    app.saveSettings();
    return true;
  }

  /** The choice of speed, as a row for a game's settings. */
  function speedRow(): HTMLElement {
    const names = Object.keys(SPEEDS) as CardSpeed[];
    const options = names.map((value) => ({ value, label: core.t(NAMES[value]) }));
    const choose = (value: CardSpeed) => {
      setSpeed(value);
      core.feedback("tap");
    };
    const title = core.t("cardSpeed");
    return el("div", { class: "tv-item" }, [
      el("div", { class: "tv-item__label", text: title }),
      core.ui.segmented(options, cardSpeed(), choose, title),
    ]);
  }

  /** A settings button for games that have no other setting than the speed. */
  function speedGear(): HTMLButtonElement {
    const title = core.t("settings");
    const open = () => {
      core.feedback("tap");
      core.ui.modal({
        title,
        body: el("div", { class: "tv-list" }, speedRow()),
        actions: [{ label: core.t("done"), kind: "primary" }],
      });
    };
    const props = { class: "tv-iconbtn", type: "button", "aria-label": title, title };
    return el("button", { ...props, onclick: open }, icon("gear", 20));
  }

  const speed = (): number => SPEEDS[cardSpeed()];

  return {
    GLYPH,
    RANKS,
    BACKS,
    SPEEDS,
    rank,
    suit,
    isRed,
    rankText,
    label,
    faceSvg,
    backSvg,
    markBack,
    applyBack,
    setBack,
    backPicker,
    el: face,
    back,
    speed,
    /** Adapts a pause in a card game, in ms, to the player's speed. */
    pace: (ms: number): number => Math.round(ms * speed()),
    setSpeed,
    speedRow,
    speedGear,
    /** Whether this page's flights follow the player's speed. Set by the page shell. */
    paced: false,
  };
}
