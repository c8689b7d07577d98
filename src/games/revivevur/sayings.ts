/*
 * Decides who sits at each side and what the status area says about a scene. `shownRoll` comes
 * first: while it returns an attack, the dice are shown, and `statusText` is needed only when it
 * returns null.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { makeSeats, type Seats } from "../../game-kit/panels/seats";
import { isBotsTurn, isOver, isStuck, type Match, type Outcome, type Scene } from "./match";
import type { Attack } from "./rules";
import type { texts } from "./texts";

export type Text = TextOf<typeof texts>;

/** Who plays each side. `match` returns the match on the map. */
export const makeSides = (t: Text, match: () => Match): Seats =>
  makeSeats(t, {
    seats: () => Array.from({ length: match().S.sides }, (_, side) => side),
    sitter(side) {
      if (match().mode === "two") return "person";
      // Bots take sides 1 and up, so the side number doubles as the bot's number.
      return side === 0 ? "owner" : { is: "bot", name: t("botN", { n: Tavrin.num(side) }) };
    },
  });

const isAttack = (outcome: Outcome): outcome is Attack => "win" in outcome;

/** The attack whose dice should be shown; null if the status shows a text instead. */
export function shownRoll(scene: Scene): Attack | null {
  const { last, sel, effect } = scene;
  if (!last || !isAttack(last) || isStuck(scene)) return null;
  // Once a region is selected, the prompt for a target replaces the old dice, unless the hit is
  // still being shown.
  return sel < 0 || effect?.kind === "hit" ? last : null;
}

export function statusText(t: Text, scene: Scene, sides: Seats): string {
  const { match, sel, effect, last } = scene;
  const { S } = match;
  const n = sides.name(S.turn);
  // This comes before the other cases because `endTurn` has already passed the turn on: the dice
  // belong to `last.side`, not to `S.turn`.
  if (effect?.kind === "gain" && last && !isAttack(last)) {
    const k = Tavrin.num(last.gain);
    if (sides.isOwner(last.side)) return t("myDice", { k });
    return t("reinforce", { n: sides.name(last.side), k });
  }
  if (isOver(match)) return "";
  if (isBotsTurn(match)) return t("thinking", { n });
  if (effect) return sides.whoseTurn(S.turn);
  if (sel >= 0) return t("pickTarget");
  if (isStuck(scene)) return t("noMove");
  return facts(match.mode !== "bot" && sides.whoseTurn(S.turn), t("pickRegion"));
}
