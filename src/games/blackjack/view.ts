import { Tavrin } from "../../core/tavrin";
import type { Box } from "../../core/ui/flights";
import { gliding } from "../../game-kit/boards/glide";
import { makeCardRow, setClasses } from "../../game-kit/cards/card-row";
import { refill } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { makeCardTop } from "../../game-kit/panels/card-top";
import { dailyBadge } from "../../game-kit/panels/elements";
import { ownName } from "../../game-kit/panels/seats";
import type { BlackjackEngine, Hand } from "./engine";
import { COUNTS, countOf, isOver, type Match } from "./match";
import type { texts } from "./texts";

type Moves = Record<"hit" | "stand" | "advice" | "next", () => void>;

const RESULT_TEXTS = {
  win: "rWin",
  blackjack: "rBlackjack",
  lose: "rLose",
  bust: "rBust",
  push: "rPush",
} as const;

export function makeView(engine: BlackjackEngine, t: TextOf<typeof texts>, moves: Moves) {
  const { cards, el, num, ui } = Tavrin;
  const top = makeCardTop("bj-top", cards.speedGear());
  const shoe = cards.back("bj-shoe");
  const hole = cards.back("bj-hole");
  const flying = new Set<Element | undefined>();
  const dealer = makeSide(t("dealer"), " + ?");
  const player = makeSide(ownName());
  const message = el("div", { class: "bj-message", role: "status", "aria-live": "polite" });
  const advice = el("div", { class: "bj-advice", "aria-live": "polite" });
  // no double taps: players have to see a card before they ask for the next
  const actions = el("div", { class: "bj-actions tv-ingame", "data-once": true });
  const score = el("div", { class: "bj-score" });
  const root = el("div", { class: "bj-wrap" }, [
    top.root,
    el("div", { class: "tv-felt bj-felt" }, [
      dealer.label,
      dealer.row.root,
      message,
      player.row.root,
      player.label,
    ]),
    advice,
    actions,
    score,
  ]);
  top.root.prepend(shoe);

  /** `unknown` follows the total while it is that of a single card. */
  function makeSide(name: string, unknown = "") {
    const row = makeCardRow("bj-cards", name);
    const badge = el("b", { class: "bj-total", dir: "ltr" });
    const label = el("div", { class: "bj-label" }, [el("bdi", { text: name }), badge]);
    let shown: number[] = [];

    /** Shows the total of the cards that have landed. */
    function count(): void {
      const landed = shown.filter((card) => !flying.has(row.nodeOf(card)));
      const { value } = engine.total(landed);
      badge.textContent = landed.length ? num(value) + (landed.length > 1 ? "" : unknown) : "";
      setClasses(badge, {
        "bj-total--bust": value > 21,
        "bj-total--natural": engine.isBlackjack(landed),
      });
    }

    /** Shows the cards and returns the new ones. `hidden` is the number of face-down cards. */
    function show(faceUp: number[], hidden = 0): HTMLElement[] {
      shown = faceUp;
      row.root.style.setProperty("--count", String(faceUp.length + hidden));
      const fresh = row.show(faceUp);
      count();
      return fresh;
    }

    return { row, label, show, count };
  }

  /** Shows the dealer's first `faceUp` cards. Returns the new ones, including the hole card. */
  function showDealer(hand: Hand, faceUp: number): HTMLElement[] {
    return gliding(Array.from(dealer.row.root.children), () => {
      if (faceUp > 1) hole.remove();
      const fresh = dealer.show(hand.dealer.slice(0, faceUp), Number(faceUp === 1));
      if (faceUp > 1 || hole.parentNode) return fresh;
      return [...fresh, dealer.row.root.appendChild(hole)];
    });
  }

  /** Clears the table for a hand. Neither score nor buttons tell how it has ended. */
  function begin(match: Match): void {
    const { daily, n } = match;
    const badge = t("handN", { n: num(n), m: num(engine.HANDS) });
    top.show(daily === null ? [badge] : [dailyBadge(t("dailyBj"), daily), badge]);
    hole.remove();
    for (const side of [dealer, player]) side.show([]);
    message.textContent = "";
    showScore(match, countOf(engine, match.H));
    offerMoves();
  }

  function showScore(match: Match, uncounted: string | null = null): void {
    const figure = (count: (typeof COUNTS)[number]) =>
      num(match[count] - Number(count === uncounted));
    refill(
      score,
      COUNTS.map((count) => el("span", {}, [`${t(count)} `, el("b", { text: figure(count) })])),
    );
  }

  function resultText({ result, dealer: theirs }: Hand): string {
    if (result === null) return "";
    return t(
      result === "win" && engine.total(theirs).value > 21 ? "rDealerBust" : RESULT_TEXTS[result],
    );
  }

  const button = (look: string, text: string, onclick: () => void) =>
    el("button", { class: `tv-btn ${look}`, type: "button", text, onclick });

  function offerMoves(): void {
    refill(actions, [
      button("tv-btn--primary", t("hit"), moves.hit),
      button("tv-btn--soft", t("stand"), moves.stand),
      button("tv-btn--soft tv-btn--sm", t("advice"), moves.advice),
    ]);
  }

  function offerNext(match: Match): void {
    const text = t(isOver(engine, match) ? "finished" : "nextHand");
    refill(actions, [button("tv-btn--primary", text, moves.next)]);
  }

  /** Shows the hand's result and the way on, if it is settled, once all cards are on the table. */
  function showEnd(match: Match): void {
    const { H: hand } = match;
    refill(message, [hand.done && el("span", { dir: "auto", text: resultText(hand) })]);
    setClasses(message, { "bj-won": engine.won(hand.result), "bj-lost": engine.lost(hand.result) });
    if (hand.done) {
      flying.clear(); // on a slow device, the last card may still be about to land
      count();
      offerNext(match);
    }
    showScore(match);
  }

  function count(): void {
    for (const side of [dealer, player]) side.count();
  }

  /** Makes a card fly in. It counts once it has landed. */
  function fly(node: HTMLElement, from: Element | Box, delay = 0): void {
    const land = () => {
      flying.delete(node);
      count();
    };
    flying.add(node);
    if (!ui.fly(node, from, { delay, flip: node !== hole, onDone: land })) flying.delete(node);
    count();
  }

  /** Deals cards from the shoe, the first after `delay` ms and the others `gap` ms apart. */
  function flyIn(nodes: HTMLElement[], delay = 0, gap = 0): void {
    nodes.forEach((node, i) => {
      fly(node, shoe, delay + i * gap);
    });
  }

  /** Turns over the hole card in place, or deals the next card that the dealer drew. */
  function reveal(hand: Hand, faceUp: number): void {
    const from = hole.parentNode ? hole.getBoundingClientRect() : shoe;
    for (const node of showDealer(hand, faceUp)) fly(node, from);
  }

  return {
    root,
    begin,
    showDealer,
    showPlayer: (hand: Hand) =>
      gliding(Array.from(player.row.root.children), () => player.show(hand.player)),
    showEnd,
    flyIn,
    reveal,
    advise(text: string): void {
      advice.textContent = text;
    },
    dropActions: () => refill(actions, []),
  };
}
