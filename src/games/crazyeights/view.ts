/*
 * Builds the table and redraws it from the match it is given. It reads the rules through the
 * engine and never changes the round: taps go out through `moves`, and the page calls back with
 * animations and new states. The stock's place is the shared starting point for dealt and drawn
 * cards.
 */
import { Tavrin } from "../../core/tavrin";
import { replay } from "../../game-kit/boards/replay";
import { makeHand } from "../../game-kit/cards/hand";
import { makeDiscards, makeStock } from "../../game-kit/cards/piles";
import { makeRivalRow } from "../../game-kit/cards/rival-box";
import { rivalSights, thinkingText } from "../../game-kit/frames/card-match/seats";
import type { TextOf } from "../../game-kit/page/page";
import { bySuit } from "../../game-kit/rules/pack";
import type { CrazyEightsEngine } from "./engine";
import type { Match } from "./match";
import type { Round } from "./rules";
import type { texts } from "./texts";

/**
 * What the player can ask for. The page decides whether a move is allowed.
 */
interface Moves {
  play(card: number): void;
  draw(): void;
  pass(): void;
}

const DEAL_MS = 45;

export function makeView(engine: CrazyEightsEngine, t: TextOf<typeof texts>, moves: Moves) {
  const { cards, el, num, ui } = Tavrin;
  const rivals = makeRivalRow("ce");
  const stock = makeStock("ce", t("kbDraw"), moves.draw);
  const pile = makeDiscards("ce-pile");
  const glyph = el("span", { class: "ce-glyph" });
  const pending = el("span", { class: "tv-badge tv-badge--accent", dir: "ltr" });
  const suitBox = el("div", { class: "ce-suit" }, [
    glyph,
    el("span", { class: "ce-label", text: t("suitNow") }),
    pending,
  ]);
  const hand = makeHand({ className: "ce-hand", label: t("yourHand"), onTap: moves.play });
  const pass = el("button", {
    class: "tv-btn tv-btn--soft",
    type: "button",
    text: t("passTurn"),
    onclick: moves.pass,
  });

  function draw({ R: round, scores, daily }: Match): void {
    // After the round -1 matches no seat, so nobody is shown as moving and the hand gets no marks.
    const turn = round.winner < 0 ? round.turn : -1;
    const isMine = turn === 0;
    const legal = engine.legal(round, 0);
    // A daily is a single round, so there are no running scores to show.
    rivals.show(rivalSights(round.hands, turn, daily === null ? scores.map(num) : undefined));
    stock.show(round.stock.length, isMine);
    stock.root.classList.toggle("ce-stock--hint", isMine && engine.mustDraw(round));
    pile.show(round.discard);
    drawSuit(round);
    // Sorts a copy, since `sort` works in place and would reorder the hand in the round itself.
    hand.show([...round.hands[0]].sort(bySuit), (card) => [
      isMine && (legal.includes(card) ? "ce-ok" : "ce-no"),
    ]);
    // The page passes after a short delay in this case, so a button would only flash up.
    const passesByItself = round.drawn >= 0 && !legal.length;
    pass.hidden = !isMine || !engine.canPass(round) || passesByItself;
  }

  function drawSuit(round: Round): void {
    glyph.textContent = cards.GLYPH[round.suit];
    suitBox.classList.toggle("ce-suit--red", cards.isRed(round.suit));
    // Hidden for a debt of 0 and also under international rules, where the field is absent.
    pending.hidden = !round.pending;
    pending.textContent = Tavrin.pair([`+${round.pending}`]);
  }

  /** Animates the suit that a wild card has just named. */
  const popSuit = () => replay(suitBox, "ce-suit--new");

  function prompt({ R: round }: Match): string {
    if (round.winner >= 0) return "";
    if (round.turn !== 0) return thinkingText(round.turn);
    const fits = engine.legal(round, 0).length > 0;
    // A debt comes first because it limits the hand to sevens, whatever the suit.
    if (round.pending) return t(fits ? "sevenN" : "takeN", { k: num(round.pending) });
    // Empty when the drawn card doesn't fit, as the turn is about to pass without the player.
    if (round.drawn >= 0) return fits ? t("playDrawn") : "";
    if (!fits) return t(engine.mustDraw(round) ? "mustDraw" : "passTurn");
    return t(round.rules === "iran" ? "yourTurnIran" : "yourTurn");
  }

  /** Asks which suit a wild card names. The player can still cancel the move. */
  function askSuit(done: (suit: number) => void): void {
    // The index of a glyph is the suit's number, so it can be handed on as it is.
    const buttons = cards.GLYPH.map((text, suit) =>
      el("button", {
        class: cards.isRed(suit) ? "ce-suit--red" : null,
        type: "button",
        "aria-label": text,
        text,
        onclick() {
          // Closes before the suit is reported, so the dialog is gone when the move is made.
          // `dialog` is assigned below, but a click can only come after that.
          dialog.close();
          done(suit);
        },
      }),
    );
    const dialog = ui.modal({
      title: t("nameSuit"),
      body: el("div", { class: "ce-suits" }, buttons),
      actions: [{ label: t("cancel") }],
    });
    dialog.box.parentElement?.classList.add("ce-asks");
    if (ui.usesKeys()) buttons[0].focus();
  }

  /** Shows the cards that a seat has drawn flying from the stock. */
  function flyDrawn(seat: number, drawn: number[]): void {
    // A rival's cards stay hidden, so only their number is passed on. The player's own get growing
    // offsets: 0, 90 and 180 for three cards.
    if (seat > 0) rivals.boxOf(seat).flyIn(stock.place, drawn.length);
    else for (const [i, card] of drawn.entries()) hand.flyIn(card, stock.place, true, 90 * i);
  }

  return {
    rivals: rivals.root,
    table: el("div", { class: "ce-table" }, [stock.root, pile.root, suitBox]),
    actions: el("div", { class: "ce-actions tv-endroom" }, pass),
    hand,
    pile,
    draw,
    prompt,
    askSuit,
    popSuit,
    flyDrawn,
    dealIn: () => hand.dealIn(stock.place, DEAL_MS),
    /** Where a seat's card flies from when it is played. */
    placeOf: (seat: number, card: number) =>
      seat === 0 ? hand.placeOf(card) : rivals.boxOf(seat).placeOf(),
  };
}
