import { Tavrin } from "../../core/tavrin";
import { topTarget } from "./layout";
import { CELL, FOUND, type Freecell, pileAt, runLength, type Source } from "./position";

export interface CursorActions {
  /** Moves cards to the best place for them. */
  tap(source: Source): void;
  /** Moves as many of the cards as fit on a place. Returns false if none do. */
  put(source: Source, to: number): boolean;
}

/** The keyboard cursor: moves between places, picks up cards and puts them down. */
export function makeCursor({ tap, put }: CursorActions) {
  const { clamp, feedback } = Tavrin;
  let place = 0;
  let n = 1; // how many cards it selects, counted from the exposed one
  let isShown = false;
  let picked: Source | null = null;

  /** The selected cards of a run, or null on a foundation or an empty place. */
  function source(game: Freecell): Source | null {
    const run = place < FOUND ? runLength(pileAt(game, place)) : 0;
    return run ? { src: place, n: Math.min(n, run) } : null;
  }

  function goTo(next: number): void {
    place = next;
    n = 1;
  }

  function sideways(by: number): void {
    const slot = place % CELL;
    goTo(place - slot + clamp(slot + by, 0, CELL - 1));
  }

  function up(game: Freecell): void {
    if (place >= CELL) return;
    if (n < runLength(game.cols[place])) n++;
    else goTo(place + CELL);
  }

  function down(): void {
    if (place >= CELL) goTo(place - CELL);
    else n = Math.max(1, n - 1);
  }

  function send(game: Freecell): void {
    const cards = source(game);
    n = 1;
    if (cards) tap(cards);
    else feedback("bad");
  }

  function pickUp(game: Freecell): void {
    picked = source(game);
    feedback(picked ? "select" : "bad");
  }

  function putDown(game: Freecell, cards: Source): void {
    const [card] = pileAt(game, cards.src).slice(-cards.n);
    const to = place < CELL ? place : topTarget(game, place - CELL, card);
    picked = null;
    n = 1;
    if (place !== cards.src && to !== cards.src && !put(cards, to)) feedback("bad");
  }

  return {
    /** Where to draw the cursor's ring, or null if the keyboard is not in use. */
    ring: (game: Freecell): Source | null =>
      isShown ? (source(game) ?? { src: place, n: 0 }) : null,
    pickedCards: (game: Freecell): number[] =>
      picked ? pileAt(game, picked.src).slice(-picked.n) : [],
    dropPick(): void {
      picked = null;
    },
    hide(): void {
      isShown = false;
    },
    reset: () => goTo(0),
    /** Handles a key and returns whether it did. The table is left to right in every language. */
    useKey(game: Freecell, key: string): boolean {
      if (key === "ArrowLeft") sideways(-1);
      else if (key === "ArrowRight") sideways(1);
      else if (key === "ArrowUp") up(game);
      else if (key === "ArrowDown") down();
      else if (key === "Enter") send(game);
      else if (key === " " && picked) putDown(game, picked);
      else if (key === " ") pickUp(game);
      else if (key === "Escape" && picked) picked = null;
      else return false;
      isShown = true;
      return true;
    },
  };
}
