/*
 * Turns the result of a finished hand into translated text and page elements. A result is either a
 * showdown or a drawn hand, and the two are told apart by the `draw` property. Seat 0 is the
 * player and the other seat is the rival, both in `knocker` and in `winner`.
 */
import { Tavrin } from "../../core/tavrin";
import { cornerFace } from "../../game-kit/cards/hand";
import { makeStill } from "../../game-kit/cards/piles";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import type { DrawnHand, Showdown } from "./rules";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;
type Result = Showdown | DrawnHand;

export const sideName = (t: Text, seat: number): string => t(seat === 0 ? "you" : "rival");

/** Says who won a hand, and how many points. */
export function handText(t: Text, { winner, points }: Result): string {
  // A negative winner stands for a draw, and then no points are shown.
  if (winner < 0) return t("handDraw");
  return t(winner === 0 ? "wonHand" : "lostHand", { n: Tavrin.num(points) });
}

/** Says how a hand ended. */
export function endText(t: Text, result: Result): string {
  // This test must come first: it narrows the type, and `knocker` and `gin` are read only from a
  // showdown.
  if ("draw" in result) return t("handDraw");
  const { knocker, gin } = result;
  if (knocker === 0) return t(gin ? "youGin" : "youKnock");
  return t(gin ? "botGin" : "botKnock");
}

/** Both hands as melds and deadwood, the knocker's first. Empty if the hand is a draw. */
export function showdownBody(t: Text, result: Result): (string | HTMLElement)[] {
  if ("draw" in result) return [];
  const { el, num } = Tavrin;
  const { knocker, off } = result;

  // Sorts a copy, so the melds in the result keep their order. Cards that are listed in `off` get
  // an extra class wherever they lie.
  function group(cards: number[], className: string): HTMLElement {
    const faces = [...cards]
      .sort((a, b) => a - b)
      .map((card) => {
        const face = makeStill(cornerFace(card));
        face.classList.toggle("gr-off", off.includes(card));
        return face;
      });
    return el("div", { class: `gr-group ${className}` }, faces);
  }

  const side = (seat: number, melds: number[][], dead: number[], points: number) =>
    el("div", { class: "gr-side" }, [
      el("h3", { text: facts(sideName(t, seat), t("deadwood", { n: num(points) })) }),
      el("div", { class: "gr-groups" }, [
        ...melds.map((meld) => group(meld, "")),
        dead.length > 0 && group(dead, "gr-group--dead"),
      ]),
    ]);

  // An undercut takes the place of the usual ending, which would only tell who knocked.
  const note = result.undercut ? t("undercut") : endText(t, result);
  return [
    facts(note, off.length > 0 && t("layoff")),
    el("div", { class: "gr-sides" }, [
      side(knocker, result.kMelds, result.kDead, result.kPts),
      side(1 - knocker, result.dMelds, result.dDead, result.dPts),
    ]),
  ];
}
