/*
 * Builds the gin rummy table once and returns its parts, together with functions that update or
 * animate them. Taps and buttons change nothing here: they call `moves`, and the new state shows
 * up when `draw` is called with the match. `draw` derives melds, deadwood and the offered buttons
 * from the engine each time, so the view keeps no game state of its own.
 */
import { Tavrin } from "../../core/tavrin";
import { makeHand } from "../../game-kit/cards/hand";
import { makeDiscards, makeStock } from "../../game-kit/cards/piles";
import { makeRivalRow } from "../../game-kit/cards/rival-box";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import type { GinRummyEngine } from "./engine";
import type { Match } from "./match";
import type { Hand, Source } from "./rules";
import type { texts } from "./texts";

/**
 * What the player can ask for. `discard(true)` discards and knocks, `discard(false)` only
 * discards.
 */
interface Moves {
  draw(from: Source): void;
  tap(card: number): void;
  discard(knock: boolean): void;
  arrange(): void;
}

const DEAL_MS = 40;
/**
 * Melds take the classes `gr-m0` to `gr-m3` in turn; a fifth one would use `gr-m0` again.
 */
const MELD_COLOURS = 4;

export function makeView(engine: GinRummyEngine, t: TextOf<typeof texts>, moves: Moves) {
  const { el, num } = Tavrin;
  const button = (look: string, text: string, onclick: () => void) =>
    el("button", { class: `tv-btn ${look}`, type: "button", text, onclick });

  const rivals = makeRivalRow("gr");
  const stock = makeStock("gr", t("kbStock"), () => moves.draw("stock"));
  const pile = makeDiscards("gr-discards");
  const take = el("button", {
    class: "gr-pile",
    type: "button",
    "aria-label": t("kbPile"),
    onclick: () => moves.draw("discard"),
  });
  const hand = makeHand({ className: "gr-hand", label: t("yourHand"), onTap: moves.tap });
  const deadwood = el("span", { class: "tv-badge" });
  const discard = button("tv-btn--soft", t("discardBtn"), () => moves.discard(false));
  // The label is empty because `drawActions` writes it on each draw, as it depends on the
  // deadwood.
  const knock = button("tv-btn--primary", "", () => moves.discard(true));
  const actions = el("div", { class: "gr-actions" }, [
    el("div", null, [button("tv-btn--soft", t("arrange"), moves.arrange), deadwood]),
    el("div", { class: "gr-throw tv-endroom" }, [discard, knock]),
  ]);
  pile.root.append(take);

  /** `chosen` is the card that the player has selected, or -1. */
  function draw({ H, order, level }: Match, chosen: number): void {
    // The phase is tested too, so the rival isn't marked as active once the hand is over, whatever
    // `turn` says.
    const isOn = H.turn === 1 && H.phase !== "over";
    rivals.show([{ name: facts(t("rival"), t(level)), backs: H.hands[1].length, isOn }]);
    drawPiles(H);
    // The melds come from the hand itself and not from `order`, so arranging the cards doesn't
    // change their colours.
    const { melds } = engine.best(H.hands[0]);
    hand.show(order, (card) => {
      const meld = melds.findIndex((cards) => cards.includes(card));
      return [meld >= 0 && `gr-m${meld % MELD_COLOURS}`, card === chosen && "gr-sel"];
    });
    // Without a chosen card `indexOf` gives -1, so no position is picked.
    hand.setPicked(order.indexOf(chosen));
    drawActions(H, chosen);
  }

  function drawPiles(H: Hand): void {
    const isToDraw = H.turn === 0 && H.phase === "draw";
    stock.show(H.stock.length, isToDraw && !engine.stockDead(H));
    stock.root.classList.toggle("gr-hint", isToDraw);
    pile.show(H.discard);
    // A negative `top` means there is no card to take. The hint below follows this button, while
    // the stock's hint depends on the turn and phase alone.
    take.disabled = !isToDraw || engine.top(H) < 0;
    pile.root.classList.toggle("gr-hint", !take.disabled);
  }

  /** Hidden buttons keep their space, so that no other button moves away from a finger. */
  function offer(button: HTMLElement, isOffered: boolean): void {
    button.style.visibility = isOffered ? "" : "hidden";
  }

  function drawActions(H: Hand, chosen: number): void {
    // Counts the hand as if the chosen card were already gone, so the badge and the knock button
    // show what the player would be left with.
    const left = engine.deadwood(engine.without(H.hands[0], chosen));
    deadwood.textContent = t("deadwood", { n: num(left) });
    // Discarding is offered for the whole phase but stays disabled until a card is chosen.
    // Knocking appears only when the engine allows it with that card.
    offer(discard, H.turn === 0 && H.phase === "discard");
    discard.disabled = chosen < 0;
    offer(knock, engine.canKnock(H, chosen));
    knock.textContent = left === 0 ? t("gin") : t("knock", { n: num(left) });
  }

  function prompt({ H }: Match): string {
    if (H.phase === "over") return "";
    if (H.turn === 1) return t("thinking", { n: t("theRival") });
    return t(H.phase === "draw" ? "drawHint" : "discardHint");
  }

  /** Animates a drawn card into a seat's hand. */
  function flyDrawn(seat: number, card: number, from: Source): void {
    // The rival's animation gets only the starting place, not the card.
    const place = from === "stock" ? stock.place : pile.root;
    if (seat === 0) hand.flyIn(card, place, from === "stock");
    else rivals.boxOf(1).flyIn(place);
  }

  return {
    rivals: rivals.root,
    table: el("div", { class: "gr-table" }, [stock.root, pile.root]),
    actions,
    hand,
    pile,
    draw,
    prompt,
    flyDrawn,
    dealIn: () => hand.dealIn(stock.place, DEAL_MS),
    /** Where a seat's card flies from when it is discarded. */
    placeOf: (seat: number, card: number) =>
      seat === 0 ? hand.placeOf(card) : rivals.boxOf(1).placeOf(),
  };
}
