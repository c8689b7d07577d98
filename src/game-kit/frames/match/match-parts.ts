import type { BoardPainter } from "../../../core/look/share-card";
import type { TutorialPage } from "../../../core/ui/guides";
import type { KeyOptions } from "../../input/keys";
import type { Choices } from "../../page/choices";
import type { PageResult } from "../../page/finish";
import type { Help } from "../../page/help";
import type { DailyResult, Pay } from "../../page/results";
import type { MatchScreen } from "../../panels/match-screen";
import type { PlayerCards } from "../../panels/players";
import type { Sitter } from "../../panels/seats";
import type { Fields } from "../../rules/checks";
import type { Level } from "../../rules/levels";
import type { Chooser } from "./choosers";

/** The choices for every match; a game adds its own. */
export interface MatchChoice {
  mode: string;
  level: Level; // the bot's; kept in every mode
}

/** A match: the game's position `P` and the player's choice `C` in one record. */
export type Match<P, C> = P &
  C & {
    done: boolean;
  };

/** Coins for a win against a person. */
export const PEOPLE_COINS = 8;

/** What a finished match earns and reports. */
export interface MatchResult extends Pick<PageResult, "won" | "title" | "note" | "lines"> {
  /** The pay of an ordinary match; on a daily it is adjusted afterwards. */
  pay: Pay;
  /** The awards that it earns; false entries are skipped. */
  awards: (string | false)[];
  /** A record that it may have set. */
  best?: [key: string, value: number, lowerIsBetter?: boolean] | false;
  /** The record of the day, if it is a daily. */
  daily: DailyResult;
  /** Last line of the shared text. */
  shareLine: string;
  /** The game's name in the first line of that text; its Persian name by default. */
  shareName?: string;
  /** Time from the end of the last move to the result sheet, in ms; `resultDelay()` by default. */
  pause?: number;
}

/** How a match is saved. */
export interface MatchSaving<P, C> {
  key: "s" | "g"; // the field of the saved game that holds the match
  /** Returns the fields to save; position and choice as they are by default. */
  write?(game: Match<P, C>): object;
  /** Reads these fields. Returns null when they are damaged. */
  read(saved: Fields): (P & C) | null;
  /** Further fields of the saved game, such as a copy of the preferences. */
  beside?(): object;
}

/** The rules of a board game played in turns. It may number its seats as it likes. */
export interface MatchRules<P, C extends MatchChoice> {
  choices: Pick<Choices<C>, "last" | "keep" | "of">;
  /** The choices for every daily. */
  daily: C;
  saving: MatchSaving<P, C>;
  /**
   * Returns the first position; its fields override those of the choice. A daily draws its opening
   * from `random`. It is also called for a resumed daily, to find the `ply` of the first position.
   */
  create(choice: C, random: (() => number) | null): P;
  /** The seats of a match, in the order of the players' cards. */
  seats(game: Match<P, C>): readonly number[];
  sitter(game: Match<P, C>, seat: number): Sitter;
  /** The seat to move. */
  turn(game: Match<P, C>): number;
  /**
   * Number of moves so far; 0 in the first position, except on a daily. It seeds the draws of a
   * daily's bot, and shows whether the match is under way.
   */
  ply(game: Match<P, C>): number;
  isOver(game: Match<P, C>): boolean;
  /** Time from the start of the bot's turn to its move, in ms. */
  botDelay(game: Match<P, C>): number;
  /** Makes the bot's move. If that comes later, it only counts while `isStillAsked` returns true. */
  moveBot(game: Match<P, C>, random: () => number, isStillAsked: () => boolean): void;
  /** Undoes moves, with a sound. Returns false when there is nothing to undo. */
  takeBack(game: Match<P, C>): boolean;
  /** Called once, when the match is over. */
  result(game: Match<P, C>): MatchResult;
  /** Whether nobody on this phone may move, because a rival's phone is to move or out of reach. */
  waitsForOtherPhone?(game: Match<P, C>): boolean;
  /** Called when another match starts, new or resumed. */
  reset?(): void;
  /** Called when the player wants another match like this one. */
  onAgain?(game: Match<P, C>): void;
}

/** What the players see and use. */
export interface MatchView<P, C> {
  screen: MatchScreen;
  /** How the next match is chosen: `byPickers` or `byDialog`. */
  chooser: Chooser<C>;
  /** The texts of a daily's two badges. */
  daily: { title: string; rival: string };
  help: Help;
  tutorial: TutorialPage[];
  /** Replaces the usual greeting, once the first match is on the board. */
  greet?(isResumed: boolean): void;
  /** Called when another match starts, new or resumed: resets cursors and stops animations. */
  reset?(game: Match<P, C>): void;
  /** The players' cards. `turnMarks` of the page says who is to move. */
  cards(game: Match<P, C>): PlayerCards;
  /** Draws the board and whatever the game has beside it; called after every change. */
  draw(game: Match<P, C>): void;
  /** Handles a key. Returns whether it was used. Most games pass it on to the page's `useKeys`. */
  useKey(event: KeyboardEvent): boolean;
  keyOptions?: KeyOptions;
  /** Returns the painter that draws the finished board on the share card. */
  paint(game: Match<P, C>): BoardPainter;
}
