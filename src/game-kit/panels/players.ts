import { Tavrin } from "../../core/tavrin";
import { refill } from "../input/focus";

export interface PlayerCard {
  name: string | Node;
  color?: string; // the colour of the player's pieces
  /** A drawing of the pieces, in place of a dot in their colour. */
  piece?: Node;
  /** A small sign between the name and the score. */
  mark?: Node | false;
  /** A second line, under the name. */
  note?: string | Node;
  score?: string;
  /** What the score counts, for a screen reader. */
  scoreLabel?: string;
  isOn?: boolean; // it is this player's turn
  isThinking?: boolean; // the others are waiting for this player
  isOut?: boolean; // knocked out
  onTap?: (() => void) | null;
}

/** Cards in order. An element among them is shown as it is. */
export type PlayerCards = (PlayerCard | HTMLElement)[];

/**
 * Shows the players' cards: who they are, and how the game is going for them. Their style is
 * `players.css`.
 */
export function showPlayers(row: HTMLElement, prefix: string, players: PlayerCards): void {
  const { el } = Tavrin;
  /** The classes of a part: the look that games share, and the game's own. */
  const named = (...parts: (string | false | undefined)[]) =>
    parts
      .map((part) => part && `tv-${part} ${prefix}-${part}`)
      .filter(Boolean)
      .join(" ");

  const card = ({
    name,
    color,
    piece,
    mark,
    note,
    score,
    scoreLabel,
    onTap,
    ...state
  }: PlayerCard) => {
    const look = named(
      "player",
      name === Tavrin.state.profile.name && "player--own",
      state.isOn && "player--on",
      state.isOut && "player--out",
      state.isThinking && "thinking",
    );
    return el(
      onTap ? "button" : "div",
      { class: onTap ? `${look} tv-tap` : look, onclick: onTap },
      [
        piece ?? (color && el("i", { class: named("player__piece"), style: { color } })),
        el("span", { class: named("player__name") }, [
          el("bdi", {}, name),
          note && el("small", { class: named("player__note") }, note),
        ]),
        mark,
        score &&
          el("b", {
            class: named("player__score"),
            role: "img",
            "aria-label": scoreLabel ? `${scoreLabel}: ${score}` : score,
            text: score,
          }),
      ],
    );
  };

  refill(
    row,
    players.map((player) => (player instanceof HTMLElement ? player : card(player))),
  );
}
