/*
 * Describes how a Hokm match looks to the shared screen for trick games. Most of makeView is small
 * functions that take the current match and return what to show, so they hold no state and can be
 * called again after each move. The pickers send changes back through choose. When a hand ends,
 * handSheet builds the summary from its result and the running score.
 */
import { Tavrin } from "../../core/tavrin";
import { cardDrawing, namedCards, svgText } from "../../game-kit/cards/card-drawings";
import type { MatchChoice, TrickMatch } from "../../game-kit/frames/tricks/trick-match";
import { countLine } from "../../game-kit/frames/tricks/trick-scores";
import type { TrickView } from "../../game-kit/frames/tricks/trick-screen";
import { seatName } from "../../game-kit/frames/tricks/trick-table";
import type { TextOf } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelPicker, quietPicker } from "../../game-kit/panels/card-top";
import { facts } from "../../game-kit/panels/facts";
import { type HandResult, type Hokm, TRICKS_TO_WIN } from "./rules";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

/**
 * The points a match may be played to. The page takes the first as its fallback, so the order
 * matters.
 */
export const TARGETS = [3, 7];

const small = namedCards(34);
const large = namedCards(44);

/**
 * One drawing for each tutorial page, in order: the highest card of the suit led takes the trick,
 * a small trump beats an ace and a king, and seven tricks to nothing.
 */
const drawings = () => [
  cardDrawing(
    small(83, 59, "KH"),
    small(126, 31, "9H"),
    small(40, 31, "4H"),
    small(83, 3, "AH", true),
  ),
  cardDrawing(large(20, 24, "AC"), large(70, 24, "KC"), large(136, 24, "2S", true)),
  cardDrawing(svgText(100, 72, 48, "var(--game-text)", Tavrin.num("7 - 0"))),
];

/** A small card for each trick needed to win the hand, filled in once it is taken. */
const trickMarks = (taken: number): HTMLElement =>
  Tavrin.el(
    "span",
    { class: "hk-marks" },
    Array.from({ length: TRICKS_TO_WIN }, (_, i) =>
      Tavrin.el("i", { class: i < taken && "hk-taken" }),
    ),
  );

export function makeView(
  t: Text,
  choose: (choice: MatchChoice) => void,
): TrickView<TrickMatch<Hokm>> {
  // The labels are made once for each view, not at every redraw.
  const lengths = TARGETS.map((value) => ({
    value,
    label: t("matchTo", { n: Tavrin.num(value) }),
  }));
  return {
    prefix: "hk",
    gear: Tavrin.cards.speedGear(),
    text: { daily: t("dailyHk"), chooseSub: t("chooseSub"), rules: t("rules") },
    tutorial: tutorialPages(t, [1, 2, 3], drawings),
    // Each picker changes one setting and passes the other on as it is, because choose takes the
    // full choice.
    badges: ({ level, target }) => [
      levelPicker(level, (other) => choose({ level: other, target })),
      quietPicker(lengths, target, (other) => choose({ level, target: other }), t("matchLen")),
    ],
    // Trump is below zero until it is named, and a question mark stands in its place. The teams
    // follow the order of tricks, so the same index finds their points.
    scores: ({ score, tricks, trump }) => ({
      teams: tricks.map((taken, team) => ({
        points: score[team],
        taken: [trickMarks(taken), countLine(t("tricks"), taken)],
      })),
      call: trump < 0 ? "?" : "",
      label: t("trump"),
    }),
    // While trump is being named only the hakem holds real cards, and just five of them, yet each
    // seat shows the 13 it will have. The crown follows the last result while there is one: if
    // hakem 1 loses, the match already says 2, but the crown stays at seat 1.
    seat: (match, seat) => ({
      backs: match.phase === "trump" ? 13 : match.hands[seat].length,
      // the crown doesn't move until the next deal
      crown: seat === (match.lastHand ?? match).hakem && t("hakem"),
    }),
    // Names the hakem, as the one being waited for while trump is open.
    prompt: ({ hakem }) => t("thinking", { n: seatName(hakem) }),
  };
}

/**
 * Expects a score that already includes this hand, as the rules add the points before they build
 * the result.
 */
export function handSheet(t: Text, hand: HandResult, score: number[]) {
  const { el, num } = Tavrin;
  // Pairs run by team number with ours first, so a hand we lose without a trick reads 0 - 7.
  const pair = (counts: number[]) => Tavrin.pair(counts, " - ");
  // Team 0 is the person's team, as the person sits in seat 0.
  const isOurs = hand.team === 0;
  return {
    isOurs,
    title: t(isOurs ? "handUs" : "handThem"),
    body: [
      el("p", { class: "tv-handover tv-handover--large", dir: "ltr" }, [
        hand.kot && el("bdi", { text: t(hand.hakemKot ? "hakemKot" : "kot") }),
        hand.kot && " ",
        facts(pair(hand.tricks), `+${num(hand.points)}`),
      ]),
      el("p", {
        class: "tv-handover",
        text: t("labelled", {
          label: t("points"),
          value: Tavrin.pair([t("us"), pair(score), t("them")], " "),
        }),
      }),
    ],
  };
}
