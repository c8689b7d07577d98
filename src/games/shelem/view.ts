/*
 * Turns the state of a match into what the shared trick screen shows: a sight for each seat, the
 * prompt, the scores, the cards lying face down and the tutorial. makeView merges the questions
 * into the same object, so their panel, card picking and keys reach the screen with it. handSheet
 * stands apart and words the result of a finished hand. Both read the state without changing it.
 */
import { Tavrin } from "../../core/tavrin";
import { cardDrawing, namedCards, svgText } from "../../game-kit/cards/card-drawings";
import type { TrickMatch } from "../../game-kit/frames/tricks/trick-match";
import { changeText, countLine, scoreText } from "../../game-kit/frames/tricks/trick-scores";
import type { TrickView } from "../../game-kit/frames/tricks/trick-screen";
import { type SeatSight, seatName } from "../../game-kit/frames/tricks/trick-table";
import type { TextOf } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { openSettings, settingsButton } from "../../game-kit/panels/settings";
import { isBidding, isBurying, type makeQuestions } from "./questions";
import type { HandResult, Shelem } from "./rules";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

const largeNumber = (value: number) =>
  cardDrawing(svgText(100, 74, 56, "var(--game-text)", Tavrin.num(value)));

/**
 * One drawing for each tutorial page, in order. The three cards are the kinds that score: ace and
 * ten 10 each, five 5.
 */
const drawings = () => [
  largeNumber(120),
  cardDrawing(...["AS", "TH", "5C"].map((name, i) => namedCards(44)(24 + 54 * i, 24, name, true))),
  largeNumber(330),
];

/**
 * A redeal belongs here too, so the four passes stay visible until the new cards come.
 */
const isAuction = ({ phase }: Shelem): boolean => phase === "bid" || phase === "redeal";

export function makeView(
  t: Text,
  questions: ReturnType<typeof makeQuestions>,
  settingRows: () => HTMLElement[],
): TrickView<TrickMatch<Shelem>> {
  const { cards, num } = Tavrin;

  function seatSight(match: Shelem, seat: number): Partial<SeatSight> {
    // Once the auction is over, the declarer wears a crown in place of the calls.
    if (!isAuction(match)) return { crown: seat === match.declarer && t("bidWord") };
    // -1 reads as passed, 0 stays blank because the seat hasn't spoken, and a bid shows its
    // number.
    const bid = match.bids[seat];
    return {
      isOn: match.phase === "bid" && match.turn === seat,
      call: bid < 0 ? t("passed") : bid ? num(bid) : "",
    };
  }

  // The player's own questions come first; otherwise the line names the seat that is being waited
  // for, except during a redeal, when nobody is.
  function prompt(match: Shelem): string {
    if (isBidding(match)) return t("yourBid");
    if (isBurying(match)) return t("burySub");
    return match.phase === "redeal" ? "" : t("thinking", { n: seatName(match.turn) });
  }

  return {
    ...questions,
    prefix: "sh",
    gear: settingsButton(() => openSettings(settingRows(), t("optNote"), [cards.speedRow()])),
    text: { daily: t("dailySh"), chooseSub: t("chooseSub"), rules: t("rules") },
    tutorial: tutorialPages(t, [1, 2, 3], drawings),
    keys: [["↑ ↓ · Enter · P", t("bidKeys")]],
    badges: ({ handNo, target }) => [
      t("handN", { n: num(handNo) }),
      t("matchTo", { n: num(target) }),
    ],
    // Points taken stay hidden during the auction, when there are none yet. The high bid stays on
    // show through the play, and only its label changes once trump is named.
    scores: (match) => ({
      teams: match.score.map((points, team) => ({
        points,
        taken: [!isAuction(match) && countLine(t("taken"), match.taken[team])],
      })),
      call: match.high ? num(match.high) : "–",
      label: t(match.trump < 0 ? "bidWord" : "trump"),
    }),
    seat: seatSight,
    // The middle shows the widow's four cards in the auction and the four put back while trump is
    // being named. In play the widow is empty, so nothing lies there.
    faceDown: ({ phase, widow, buried }) => (phase === "trump" ? buried : widow).length,
    // the player's own widow is dealt to the hand instead
    taker: (match) => (isBurying(match) ? -1 : match.declarer),
    prompt,
  };
}

/**
 * Words the sheet from the player's side, with team 0 as us. The title follows the declarer's
 * fate, whichever team that is.
 */
export function handSheet(t: Text, hand: HandResult, score: number[]) {
  const { el, num } = Tavrin;
  const { declarer, bid, made, delta } = hand;
  const line = (text: string, look = "") => el("p", { class: `tv-handover ${look}`, text });
  // Takes the two teams' texts in order, for the change and for the total alike.
  const teams = ([ours, theirs]: string[]) => facts(`${t("us")} ${ours}`, `${t("them")} ${theirs}`);
  // The hand goes to the team with the better change, not to the declarer: a bid of 120 that falls
  // short with 90 gives -120 against 75.
  return {
    isOurs: delta[0] > delta[1],
    title: t(hand.shelem ? "shelemWin" : hand.set ? "down" : "made"),
    body: [
      line(facts(seatName(declarer), t("resLine", { v: num(bid), m: num(made) }))),
      line(teams(delta.map(changeText)), "tv-handover--large"),
      line(t("labelled", { label: t("points"), value: teams(score.map(scoreText)) })),
    ],
  };
}
