import type { SegmentOption } from "../../../core/ui/controls";
import type { BoardCanvas } from "../../boards/canvas";
import type { Options } from "../../page/choices";
import type { PageResult } from "../../page/finish";
import type { PageLife } from "../../page/life";
import type { DailyResult, Pay } from "../../page/results";
import type { PlayerCards } from "../../panels/players";
import type { Seats, Sitter } from "../../panels/seats";
import type { Fields } from "../../rules/checks";
import type { Level } from "../../rules/levels";

/** Alone, against the bot on seat 1, two people on one phone, or two phones. */
export type Mode = "solo" | "bot" | "people" | "net";

export interface Who {
  mode: Mode;
  level: Level; // of the bot; kept while none plays
}

/** A throw on its way. It was worked out whole when it was let go, and is only shown. */
export type Flight<Throw> = Throw & {
  t0: number; // ms, as `performance.now` counts
};

/** What goes on on the page. */
export interface Throwing<Game, Throw> {
  G: Game;
  /** `aim` while a person on this phone is to throw. */
  phase: "aim" | "busy";
  flight: Flight<Throw> | null;
  /** What the last throw did. */
  message: string;
}

/** The time in which the player sees what has happened. */
export interface Wait {
  message: string;
  /** Until the next turn, or the result's sheet. With 0 the turn begins at once. */
  ms: number;
  /** What happens after it, before the next turn. A pause skips it: `readyTurn` makes up for that. */
  next?(): Wait;
}

/** What the dialog of a new game chooses. */
export interface ThrowChoices<Choice extends Who> {
  modes(): SegmentOption<Mode>[];
  daily: Choice;
  /** The game's own, besides who plays. */
  options: Options<Omit<Choice, keyof Who>>;
  /** The dialog's rows for them. */
  rows?(choice: Choice): HTMLElement[];
}

/** A game that is over. Without `pay` and `title` it has those of a game of two. */
export interface Ending extends Pick<PageResult, "won" | "lines" | "shareText" | "paint"> {
  winner: number; // -1 for none
  title?: string;
  pay?: Pay;
  daily: DailyResult;
}

export interface ThrowRules<Choice extends Who, Game extends Choice, Throw> {
  choices: ThrowChoices<Choice>;
  fresh(choice: Choice): Game;
  /** What a new game says before its first throw. */
  opening?(G: Game): string;
  /** The record to store; false while there is nothing to come back to. */
  snapshot(G: Game): object | false;
  /** Null for a damaged record. */
  restore(saved: Fields, choice: Choice): Game | null;
  hasThrown(G: Game): boolean;
  isOver(G: Game): boolean;
  turn(G: Game): number;
  /** Who sits where, unless it is the player on the first seat, and the bot or player two. */
  sitter?(G: Game, seat: number): Sitter;
  /** Whether the turn waits for another phone. */
  isElsewhere?(G: Game): boolean;
  /** Clears away what the last turn left. It may run twice for one turn. */
  readyTurn(G: Game): void;
  /** A turn has begun, or a throw has landed and is saved. */
  afterStep?(): void;
  /** From the beginning of the bot's turn to its throw, in ms. */
  botDelay(): number;
  botThrow(G: Game): Throw;
  /** Sounds a throw that leaves the hand, and gives the ms of its flight; with 0 it lands at once. */
  release(G: Game, thrown: Throw): number;
  /** The ms for which a flight that a pause broke off is shown anew. Without it, it lands at once. */
  replay?(thrown: Throw): number;
  /** Brings a throw into the game. */
  land(G: Game, thrown: Throw, seats: Seats): Wait;
  /** Records bests and awards. Null for a game that was counted before. */
  end(G: Game): Ending | null;
}

export interface ThrowView
  extends Pick<PageLife, "tutorial" | "help" | "useKey" | "greet" | "keyOptions"> {
  prefix: string;
  board: BoardCanvas;
  /** What stands under the status line. */
  pads?: HTMLElement[];
  badges(): HTMLElement[];
  cards(): PlayerCards;
  /** The status line's text, and the longest one that it needs room for. */
  status(): [text: string, longest?: string];
  /** Brings the pads up to date, and the look of the status line. */
  showPads?(status: HTMLElement): void;
  /** Tells whether something moves, besides a throw. */
  draw(now: number): boolean;
  /** Forgets an aim under way. */
  dropAim(): void;
}
