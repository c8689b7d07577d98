/*
 * Builds the visible table from the rivals' row, the board and the player's hand, and returns the
 * parts and functions that the page hands to the match frame. It keeps no game state of its own:
 * drawing, prompt and badges are worked out from the match passed in. Taps on cards go back to the
 * page through `onTap`.
 */
import { Tavrin } from "../../core/tavrin";
import { makeHand } from "../../game-kit/cards/hand";
import { makeRivalRow } from "../../game-kit/cards/rival-box";
import { rivalSights, thinkingText } from "../../game-kit/frames/card-match/seats";
import type { TextOf } from "../../game-kit/page/page";
import { bySuit } from "../../game-kit/rules/pack";
import { makeBoard } from "./board";
import type { NainJauneEngine } from "./engine";
import type { Match } from "./match";
import { tokensFigure } from "./results";
import type { texts } from "./texts";

/** Seventeen cards arrive before a rival who leads plays the first. */
const DEAL_MS = 25;

/** A card's label for use in a sentence, which may run right to left. */
export const cardText = (card: number): string => Tavrin.pair([Tavrin.cards.label(card)]);

export function makeView(
  engine: NainJauneEngine,
  t: TextOf<typeof texts>,
  onTap: (card: number) => void,
) {
  const { num } = Tavrin;
  const rivals = makeRivalRow("nj");
  const board = makeBoard(engine, t("dwarfName"));
  const hand = makeHand({ className: "nj-hand", label: t("yourHand"), onTap });

  /** `latest` is the last card played; -1 for none. */
  function draw({ R: deal, tokens }: Match, latest: number): void {
    // -1 once the deal is over, so that no seat is shown as having the turn and no card is marked
    // as playable.
    const turn = deal.winner < 0 ? deal.turn : -1;
    const mustFollow = turn === 0 && deal.last >= 0;
    rivals.show(rivalSights(deal.hands, turn, tokens.map(tokensFigure)));
    board.show(deal, latest);
    // Sorts a copy, because the deal keeps its hands in ascending card order. Within a sequence
    // just one card gets `nj-ok` and the others `nj-no`; when the player leads, neither is set.
    hand.show([...deal.hands[0]].sort(bySuit), (card) => [
      mustFollow && (card === engine.succ(deal.last) ? "nj-ok" : "nj-no"),
      card === engine.DWARF && "nj-dw",
    ]);
  }

  function prompt({ R: deal }: Match): string {
    if (deal.winner >= 0) return "";
    if (deal.turn > 0) return thinkingText(deal.turn);
    // `turn` is 0 here. Without a sequence any card will do; otherwise the prompt names the one
    // that must follow, such as the jack of diamonds after the ten.
    return deal.last < 0 ? t("yourLead") : t("yourFollow", { c: cardText(engine.succ(deal.last)) });
  }

  // The first badge is the daily's own element if there is one, else the deal's number. Exactly
  // one token needs its own text; 0 and negative counts use the general one.
  const badges = ({ round, deals, tokens: [mine] }: Match, daily: HTMLElement | null) => [
    daily ?? t("dealN", { n: num(round), m: num(deals) }),
    mine === 1 ? t("oneToken") : t("tokensN", { n: tokensFigure(mine) }),
  ];

  return {
    rivals: rivals.root,
    table: board.root,
    hand,
    board,
    draw,
    prompt,
    badges,
    dealIn: () => hand.dealIn(rivals.root, DEAL_MS),
    /** Where a seat's card flies from. */
    placeOf: (seat: number, card: number) =>
      seat === 0 ? hand.placeOf(card) : rivals.boxOf(seat).placeOf(),
  };
}
