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

  /** Fills the old card if it can: the ring of the one to move fades, and a blinking one goes on. */
  function card(player: PlayerCard, old: Element | undefined): HTMLElement {
    const { name, color, piece, mark, note, score, scoreLabel, onTap } = player;
    const tag = onTap ? "button" : "div";
    const node = old?.matches(`${tag}.tv-player`) ? (old as HTMLElement) : el(tag);
    const faded = node.matches(".tv-thinking") ? getComputedStyle(node).opacity : "";
    node.className = named(
      "player",
      name === Tavrin.state.profile.name && "player--own",
      player.isOn && "player--on",
      player.isOut && "player--out",
      player.isThinking && "thinking",
    );
    node.classList.toggle("tv-tap", Boolean(onTap));
    // a card that stops blinking would flare up, and its ring with it
    if (faded && !player.isThinking && node.animate) node.animate({ opacity: [faded, 1] }, 120);
    node.onclick = onTap ?? null;
    refill(node, [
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
    ]);
    return node;
  }

  const before = Array.from(row.children);
  const cards = players.map((player, i) =>
    player instanceof HTMLElement ? player : card(player, before[i]),
  );
  const isSame = cards.length === before.length && cards.every((node, i) => node === before[i]);
  if (!isSame) refill(row, cards);
}
