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

/** What every match is played with; a game adds its own options. */
export interface MatchChoice {
  mode: string;
  level: Level; // the bot's; kept in every mode
}

/** A match: the game's position `P` and the player's choice `C` in one record. */
export type Match<P, C> = P &
  C & {
    done: boolean;
  };

/** The coins for a win against a person. */
export const PEOPLE_COINS = 8;

/** What a finished match earns and says. */
export interface MatchResult extends Pick<PageResult, "won" | "title" | "note" | "lines"> {
  /** Without what a daily adds or takes. */
  pay: Pay;
  /** The awards that it earns; false is none. */
  awards: (string | false)[];
  /** The record that it may set. */
  best?: [key: string, value: number, lowerIsBetter?: boolean] | false;
  /** What is kept of it if it is a daily. */
  daily: DailyResult;
  /** The last line of the share text. */
  shareLine: string;
  /** Stands in its first line; the game's Persian name when not given. */
  shareName?: string;
  /** From the end of the last move to the result sheet, in ms; a breath when not given. */
  pause?: number;
}

/** How a match lies in the saved game. */
export interface MatchSaving<P, C> {
  key: "s" | "g";
  /** Its fields; position and choice as they are when not given. */
  write?(game: Match<P, C>): object;
  /** Reads them again; null when they are damaged. */
  read(saved: Fields): (P & C) | null;
  /** What the saved game holds beside the match, such as a copy of the preferences. */
  beside?(): object;
}

/** The rules of a board game played in turns. Its seats are whatever numbers it likes. */
export interface MatchRules<P, C extends MatchChoice> {
  choices: Pick<Choices<C>, "last" | "keep" | "of">;
  /** What a daily is played with. */
  daily: C;
  saving: MatchSaving<P, C>;
  /**
   * The first position; its fields hold over those of the choice. A daily draws its opening from
   * `random`, and a resumed one asks for it too, to learn its `ply`.
   */
  create(choice: C, random: (() => number) | null): P;
  /** The seats of a match, in the order of their cards. */
  seats(game: Match<P, C>): readonly number[];
  sitter(game: Match<P, C>, seat: number): Sitter;
  /** The seat to move. */
  turn(game: Match<P, C>): number;
  /**
   * How far the match has come; 0 in the first position of all but a daily. It tags the draws of a
   * daily's bot, and tells whether the match is under way.
   */
  ply(game: Match<P, C>): number;
  isOver(game: Match<P, C>): boolean;
  /** From the beginning of the bot's turn to its move, in ms. */
  botDelay(game: Match<P, C>): number;
  /** Makes the bot's move. An answer that comes later holds only while `isStillAsked`. */
  moveBot(game: Match<P, C>, random: () => number, isStillAsked: () => boolean): void;
  /** Takes moves back, with the sound of it; false when the position stays. */
  takeBack(game: Match<P, C>): boolean;
  /** Asked once, when the match is over. */
  result(game: Match<P, C>): MatchResult;
  /** Whether nobody here may move, because a rival's phone is to move or out of reach. */
  waitsForOtherPhone?(game: Match<P, C>): boolean;
  /** Another match comes, new or resumed. */
  reset?(): void;
  /** The player wants another match like this one. */
  onAgain?(game: Match<P, C>): void;
}

/** What the players see and touch of it. */
export interface MatchView<P, C> {
  screen: MatchScreen;
  /** How the next match is chosen: `byPickers` or `byDialog`. */
  chooser: Chooser<C>;
  /** The texts of a daily's two badges. */
  daily: { title: string; rival: string };
  help: Help;
  tutorial: TutorialPage[];
  /** In place of the usual greeting, once the first match stands. */
  greet?(isResumed: boolean): void;
  /** Another match comes, new or resumed: cursors go home and motions end. */
  reset?(game: Match<P, C>): void;
  /** The page's `turnMarks` tells who is to move. */
  cards(game: Match<P, C>): PlayerCards;
  /** Shows the board and what the game has put beside it; called after every change. */
  draw(game: Match<P, C>): void;
  /** Gets every key, and tells whether it was used. Most games pass it on to the page's `useKeys`. */
  useKey(event: KeyboardEvent): boolean;
  keyOptions?: KeyOptions;
  /** Draws the finished board on the share card. */
  paint(game: Match<P, C>): BoardPainter;
}
