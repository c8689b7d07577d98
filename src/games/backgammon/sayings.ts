import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { isBotsTurn, type Match, type Prefs } from "./match";
import type { Player } from "./position";
import type { texts } from "./texts";

export type Text = TextOf<typeof texts>;

/** How the turn stands. */
export interface Standing {
  canEnd: boolean;
  isSelected: boolean;
  isPassing: boolean; // the bot shows that it cannot move
}

/** What the page says of the players and their game. */
export function makeSayings(t: Text, prefs: Prefs) {
  const { num } = Tavrin;
  const goesByYou = (player: Player) => player === 1 && !Tavrin.state.profile.name;

  function name({ mode, level }: Match, player: Player): string {
    if (player === 1) return Tavrin.state.profile.name || t("you");
    return mode === "ai" ? `${t("rival")} · ${t(level)}` : prefs.p2name || t("player2");
  }

  function prompt(match: Match, { canEnd, isSelected }: Standing): string {
    if (canEnd) return t(match.hist.length > 0 ? "pressDone" : "noMoves");
    return t(isSelected ? "pickDest" : "pickChecker");
  }

  function status(match: Match, standing: Standing): string {
    if (match.winner) return "";
    if (isBotsTurn(match)) return t(standing.isPassing ? "rivalNoMoves" : "thinking");
    if (match.mode === "ai") return prompt(match, standing);
    const whose = t(goesByYou(match.turn) ? "yourTurn" : "turnOf", { n: name(match, match.turn) });
    return `${whose} · ${prompt(match, standing)}`;
  }

  function opening(match: Match) {
    const [x, y] = match.opening.map((die) => num(die));
    return {
      title: t(goesByYou(match.turn) ? "youStart" : "starts", { n: name(match, match.turn) }),
      sub: t("openingRoll", { a: name(match, 1), x, b: name(match, 2), y }),
    };
  }

  function ending(match: Match, winner: Player): string {
    if (match.mode === "ai" || goesByYou(winner)) return t(winner === 1 ? "won" : "lost");
    return t("playerWon", { n: name(match, winner) });
  }

  return { name, status, opening, ending };
}

export type Sayings = ReturnType<typeof makeSayings>;
