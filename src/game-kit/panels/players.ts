import { Tavrin } from "../../core/tavrin";
import { refill } from "../input/focus";

export interface PlayerCard {
  name: string;
  color: string; // of the player's pieces
  score: string;
  /** What the score counts, for a screen reader. */
  scoreLabel: string;
  isOn?: boolean; // to move
  isThinking?: boolean; // the others wait for this player
  onTap?: (() => void) | null;
}

/** The cards of the players, who they are and how they stand. Their style is `players.css`. */
export function showPlayers(row: HTMLElement, prefix: string, players: PlayerCard[]): void {
  const { el } = Tavrin;
  /** The classes of a part: the look that games share, and the game's own. */
  const named = (...parts: (string | false | undefined)[]) =>
    parts
      .map((part) => part && `tv-${part} ${prefix}-${part}`)
      .filter(Boolean)
      .join(" ");

  const card = (player: PlayerCard) => {
    const { onTap } = player;
    const look = named("player", player.isOn && "player--on", player.isThinking && "thinking");
    return el(
      onTap ? "button" : "div",
      { class: onTap ? `${look} tv-tap` : look, onclick: onTap },
      [
        el("i", { class: named("player__piece"), style: { color: player.color } }),
        el("span", { class: named("player__name") }, el("bdi", { text: player.name })),
        el("b", {
          class: named("player__score"),
          role: "img",
          "aria-label": `${player.scoreLabel}: ${player.score}`,
          text: player.score,
        }),
      ],
    );
  };

  refill(row, players.map(card));
}
