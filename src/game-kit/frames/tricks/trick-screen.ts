import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import { makeCardRow, setClasses } from "../../cards/card-row";
import { dealBehindStart, dealFrom } from "../../cards/first-deal";
import { refill } from "../../input/focus";
import type { Help, KeyRow } from "../../page/help";
import type { GamePage } from "../../page/page";
import { makeCardTop } from "../../panels/card-top";
import { dailyBadge, setText } from "../../panels/elements";
import { facts } from "../../panels/facts";
import { SUIT_ORDER } from "../../rules/pack";
import { type ClosedTrick, legal, type TrickState } from "../../rules/tricks";
import { makeScoreboard, type Scores, suitSign } from "./trick-scores";
import { makeTable, type SeatSight, seatName } from "./trick-table";
import type { TrickText } from "./trick-texts";

/** State of the screen that isn't part of the match and is never saved. */
export interface Passing {
  held: ClosedTrick | null; // on the table until it slides to its winner
  cursor: number; // the card in the hand that is selected by keys; -1 for none
}

/** What a game adds to the screen that all trick games share. */
export interface TrickView<Match> {
  prefix: string; // of the game's CSS classes
  gear: HTMLElement;
  /** The badge of a daily, the line above the choice of trump, and the rules in the help. */
  text: { daily: string; chooseSub: string; rules: string };
  tutorial: TutorialPage[];
  /** The top row of an ordinary match; called once per hand. */
  badges(match: Match): (string | HTMLElement)[];
  /** Called when a hand is dealt or resumed: drops any choice the player had begun. */
  onDeal?(): void;
  scores(match: Match): Scores;
  seat(match: Match, seat: number): Partial<SeatSight>;
  /** How many cards lie face down in the middle. */
  faceDown?(match: Match): number;
  /** The seat that takes them when they leave; -1 for none. */
  taker?(match: Match): number;
  /** The status line before the first card of a hand. */
  prompt(match: Match): string;
  /** The panel of the game's own question to the player; null while there is none. */
  question?(match: Match): HTMLElement | null;
  /** For games in which the player also selects cards without playing them. */
  picking?: { isOn(match: Match): boolean; has(card: number): boolean; toggle(card: number): void };
  /** The game's own keys; they take precedence. */
  keys?: KeyRow[];
  useKey?(event: KeyboardEvent, match: Match): boolean;
}

interface Moves {
  tapCard(card: number): void;
  pickTrump(suit: number): void;
}

const DEAL_MS = 280;
/** Between two dealt cards. A whole hand has arrived before a bot bids or plays. */
const DEAL_GAP_MS = 25;
const MIN_PER_ROW = 7; // cards

export const namesTrump = ({ phase, turn }: TrickState): boolean => phase === "trump" && turn === 0;

/** The column of a trick-taking game: top row, scores, table, question, hand and status line. */
export function makeScreen<Match extends TrickState>(
  { day, t }: GamePage<TrickText>,
  view: TrickView<Match>,
  moves: Moves,
) {
  const { cards, el } = Tavrin;
  const top = makeCardTop("tv-tricks__top", view.gear);
  const scoreboard = makeScoreboard();
  const table = makeTable();
  const ask = el("div", { class: "tv-tricks__ask" });
  const hand = makeCardRow("tv-tricks__hand tv-endroom", t("yourHand"), moves.tapCard);
  const status = el("div", { class: "tv-tricks__status", role: "status", "aria-live": "polite" });
  const root = el("div", { class: `tv-tricks ${view.prefix}-wrap` }, [
    top.root,
    scoreboard.root,
    el("div", { class: "tv-tricks__middle" }, [table.root, ask]),
    hand.root,
    status,
  ]);
  const trumpPicker = el("div", {}, [
    el("p", { class: "tv-tricks__question", text: view.text.chooseSub }),
    el("div", { class: "tv-tricks__suits" }, SUIT_ORDER.map(suitButton)),
  ]);

  function suitButton(suit: number): HTMLElement {
    const label = `${t("trump")} ${cards.GLYPH[suit]}`;
    const onclick = () => moves.pickTrump(suit);
    return el(
      "button",
      { class: "tv-tap", type: "button", "aria-label": label, onclick },
      suitSign(suit),
    );
  }

  /** The cards in the hand that the player can play or select now. */
  function choicesOf(match: Match, { held }: Passing): number[] {
    if (view.picking?.isOn(match)) return match.hands[0];
    return held ? [] : legal(match, 0);
  }

  /** Prepares the screen for another deal or match: new badges, and an empty hand. */
  function clear(match: Match): void {
    view.onDeal?.();
    top.show(day === null ? view.badges(match) : [dailyBadge(view.text.daily, day), t("vsHard")]);
    hand.show([]);
  }

  /** Draws everything. Returns the cards that are new in the hand. */
  function draw(match: Match, passing: Passing): HTMLElement[] {
    const { held } = passing;
    const question = namesTrump(match) ? trumpPicker : (view.question?.(match) ?? null);
    const text = statusOf(match, passing);
    if (!held) scoreboard.show(view.scores(match), match.trump); // a trick counts once it is taken
    table.showSeats((seat) => ({
      backs: match.hands[seat].length,
      isOn: match.phase === "play" && !held && match.turn === seat,
      ...view.seat(match, seat),
    }));
    const taker = placeTaking(view.taker?.(match) ?? -1);
    table.showMiddle(held?.cards ?? match.trick, view.faceDown?.(match) ?? 0, taker);
    if (ask.firstChild !== question) refill(ask, [question]);
    setText(status, text);
    return drawHand(match, passing);
  }

  /** Where cards slide that a seat takes. */
  function placeTaking(seat: number): HTMLElement | undefined {
    return seat > 0 ? table.fanOf(seat) : seat === 0 ? hand.root : undefined;
  }

  function drawHand(match: Match, passing: Passing): HTMLElement[] {
    const held = match.hands[0];
    const choices = choicesOf(match, passing);
    const picking = view.picking?.isOn(match) ? view.picking : null;
    const perRow = Math.max(MIN_PER_ROW, Math.ceil(held.length / 2));
    hand.root.style.setProperty("--per-row", String(perRow));
    return hand.show(held, (node, card, i) => {
      const inRow = i < perRow ? Math.min(perRow, held.length) : held.length - perRow;
      node.style.setProperty("--column", String((i % perRow) - inRow / 2));
      node.style.setProperty("--row", String(Math.floor(i / perRow)));
      node.disabled = !choices.includes(card);
      if (picking) node.setAttribute("aria-pressed", String(picking.has(card)));
      else node.removeAttribute("aria-pressed");
      setClasses(node, {
        "tv-tricks__legal": !picking && !node.disabled,
        "tv-tricks__barred": choices.length > 0 && node.disabled,
        "tv-tricks__cursor": card === passing.cursor && !node.disabled,
      });
    });
  }

  function statusOf(match: Match, { held }: Passing): string {
    if (held || match.phase === "handover" || match.done) return "";
    if (namesTrump(match)) return t("chooseTrump");
    if (match.phase !== "play") return view.prompt(match);
    if (match.turn > 0) return t("thinking", { n: seatName(match.turn) });
    const isBound = legal(match, 0).length < match.hands[0].length;
    return facts(t("yourTurn"), isBound && t("mustFollow"));
  }

  function dealIn(dealt: HTMLElement[]): void {
    if (!dealt.length) return;
    dealBehindStart(hand.root, () => {
      dealFrom(table.centre, dealt, { ms: DEAL_MS, gap: DEAL_GAP_MS });
    });
  }

  const help = (): Help => ({
    rules: view.text.rules,
    keys: [
      ...(view.keys ?? []),
      ["← →", t("kbCards")],
      ["Space / Enter", t("playKey")],
      ["1 2 3 4", t("suitKey")],
    ],
  });

  return {
    root,
    table,
    choicesOf,
    clear,
    draw,
    dealIn,
    help,
    /** The place that a seat's card is played from. */
    placeOf: (seat: number, card: number) =>
      seat === 0 ? hand.placeOf(card) : table.placeOf(seat),
    /** Slides a closed trick to its winner. */
    sweep(trick: ClosedTrick, onDone: () => void): void {
      table.sweep(trick, placeTaking(trick.winner), onDone);
    },
  };
}
