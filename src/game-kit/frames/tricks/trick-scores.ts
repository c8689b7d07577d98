import { Tavrin } from "../../../core/tavrin";
import { refill } from "../../input/focus";

/** The contents of the three boxes above the table. */
export interface Scores {
  /** By team: its points in the match, and what it has taken in this hand. */
  teams: { points: number; taken: (HTMLElement | false)[] }[];
  /** Text of the middle box, after the trump's symbol once a trump is named. */
  call: string;
  label: string; // below it, in small letters
}

export const scoreText = (score: number): string =>
  score < 0 ? Tavrin.pair([`−${-score}`]) : Tavrin.num(score);

/** A gain or loss with its sign; zero has none. */
export const changeText = (change: number): string =>
  change > 0 ? Tavrin.pair([`+${change}`]) : scoreText(change);

export const suitSign = (suit: number): HTMLElement =>
  Tavrin.el("span", {
    class: Tavrin.cards.isRed(suit) ? "tv-suit tv-suit--red" : "tv-suit",
    text: Tavrin.cards.GLYPH[suit],
  });

/** A label, followed by its count. */
export const countLine = (label: string, count: number): HTMLElement =>
  Tavrin.el("span", { class: "tv-team__count" }, [
    label,
    Tavrin.el("b", { text: scoreText(count) }),
  ]);

export function makeScoreboard() {
  const { el, t } = Tavrin;
  const teams = ["us", "them"].map((name) => ({
    name: t(name),
    box: el("div", { class: `tv-team tv-team--${name}` }),
  }));
  const contract = el("div", { class: "tv-contract" });
  const root = el("div", { class: "tv-tricks__scores" }, [teams[0].box, contract, teams[1].box]);

  function show(scores: Scores, trump: number): void {
    teams.forEach(({ name, box }, i) => {
      const { points, taken } = scores.teams[i];
      refill(box, [
        el("div", {}, [el("b", { text: name }), countLine(t("points"), points)]),
        el("div", {}, taken),
      ]);
    });
    refill(contract, [
      el("b", {}, [trump >= 0 && suitSign(trump), scores.call]),
      el("small", { text: scores.label }),
    ]);
  }

  return { root, show };
}
