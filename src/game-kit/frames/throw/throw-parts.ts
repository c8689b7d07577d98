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
  level: Level; // the bot's; kept in every mode
}

/** A throw in flight. It was fully calculated when it was released, and is now only shown. */
export type Flight<Throw> = Throw & {
  t0: number; // its start, by `performance.now`
};

/** The state of the page. */
export interface Throwing<Game, Throw> {
  G: Game;
  /** `aim` while a person on this phone is to throw. */
  phase: "aim" | "busy";
  flight: Flight<Throw> | null;
  /** Says what the last throw did. */
  message: string;
}

/** A pause in which the player sees what has happened. */
export interface Wait {
  message: string;
  /** Time until the next turn or the result sheet. With 0 the turn begins at once. */
  ms: number;
  /** What follows, before the next turn. Hiding the page skips it; `readyTurn` makes up for that. */
  next?(): Wait;
}

/** The choices in the dialog for a new game. */
export interface ThrowChoices<Choice extends Who> {
  modes(): SegmentOption<Mode>[];
  daily: Choice;
  /** The game's own choices, besides who plays. */
  options: Options<Omit<Choice, keyof Who>>;
  /** The dialog's rows for them. */
  rows?(choice: Choice): HTMLElement[];
}

/** A finished game. By default, `pay` and `title` are those of a game for two. */
export interface Ending extends Pick<PageResult, "won" | "lines" | "shareText" | "paint"> {
  winner: number; // -1 for none
  title?: string;
  pay?: Pay;
  daily: DailyResult;
}

export interface ThrowRules<Choice extends Who, Game extends Choice, Throw> {
  choices: ThrowChoices<Choice>;
  fresh(choice: Choice): Game;
  /** The message of a new game, before its first throw. */
  opening?(G: Game): string;
  /** Returns the record to save; false while there is nothing worth saving. */
  snapshot(G: Game): object | false;
  /** Reads a saved record; null when it is damaged. */
  restore(saved: Fields, choice: Choice): Game | null;
  hasThrown(G: Game): boolean;
  isOver(G: Game): boolean;
  turn(G: Game): number;
  /** Who sits where. By default the player has the first seat, the bot or player two the second. */
  sitter?(G: Game, seat: number): Sitter;
  /** Whether the turn is played on another phone. */
  isElsewhere?(G: Game): boolean;
  /** Clears away what the last turn left behind. It may be called twice for one turn. */
  readyTurn(G: Game): void;
  /** Called when a turn has begun, or when a throw has landed and been saved. */
  afterStep?(): void;
  /** Time from the start of the bot's turn to its throw, in ms. */
  botDelay(): number;
  botThrow(G: Game): Throw;
  /** Plays the sound of a throw. Returns its flight time in ms; with 0 it lands at once. */
  release(G: Game, thrown: Throw): number;
  /** Flight time in ms when an interrupted flight is shown again. By default it lands at once. */
  replay?(thrown: Throw): number;
  /** Applies a throw to the game. */
  land(G: Game, thrown: Throw, seats: Seats): Wait;
  /** Records bests and awards. Returns null for a game that was already counted. */
  end(G: Game): Ending | null;
}

export interface ThrowView
  extends Pick<PageLife, "tutorial" | "help" | "useKey" | "greet" | "keyOptions"> {
  prefix: string;
  board: BoardCanvas;
  /** Controls below the status line. */
  pads?: HTMLElement[];
  badges(): HTMLElement[];
  cards(): PlayerCards;
  /** The text of the status line, and the longest one that it needs room for. */
  status(): [text: string, longest?: string];
  /** Updates the pads and the look of the status line. */
  showPads?(status: HTMLElement): void;
  /** Draws the board. Returns whether anything is moving besides a throw. */
  draw(now: number): boolean;
  /** Drops an unfinished aim. */
  dropAim(): void;
}
