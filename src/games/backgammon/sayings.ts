/*
 * Chooses the translated messages for the status row and for the opening roll. The status is
 * worked out afresh from the match and the standing on each call, so nothing is stored between
 * calls. Names come from the seats, which also tell whether a player is addressed as "you".
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import type { Seats } from "../../game-kit/panels/seats";
import { isBotsTurn, type Match } from "./match";
import type { texts } from "./texts";

export type Text = TextOf<typeof texts>;

/** The state of the current turn. */
export interface Standing {
  canEnd: boolean;
  isSelected: boolean;
  isPassing: boolean; // the bot is showing that it can't move
}

/** The page's messages about the players and their game. */
export function makeSayings(t: Text, { name, label, isYou }: Seats) {
  const { num } = Tavrin;

  function prompt(match: Match, { canEnd, isSelected }: Standing): string {
    // The turn can end both after the last playable step and when there was none at all; an empty
    // history tells the second case.
    if (canEnd) return t(match.hist.length > 0 ? "pressDone" : "noMoves");
    return t(isSelected ? "pickDest" : "pickChecker");
  }

  function status(match: Match, standing: Standing): string {
    // The order matters: a finished game has no status, and the bot's turn must be caught before
    // the prompts meant for a person.
    if (match.winner) return "";
    if (isBotsTurn(match)) return t(standing.isPassing ? "rivalNoMoves" : "thinking");
    if (match.mode === "ai") return prompt(match, standing);
    const whose = t(isYou(match.turn) ? "yourTurn" : "turnOf", { n: name(match.turn) });
    return facts(whose, prompt(match, standing));
  }

  function opening(match: Match) {
    const [x, y] = match.opening.map((die) => num(die));
    // Compares the dice as newGame does, so the message names the player who really begins: 3 and
    // 5 give player 2.
    const starter = match.opening[0] > match.opening[1] ? 1 : 2;
    return {
      title: t(isYou(starter) ? "youStart" : "starts", { n: name(starter) }),
      sub: t("openingRoll", { a: label(1), x, b: label(2), y }),
    };
  }

  return { status, opening };
}
