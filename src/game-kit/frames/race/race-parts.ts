import type { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import type { BoardCanvas } from "../../boards/canvas";
import type { KeyOptions } from "../../input/keys";
import type { Options } from "../../page/choices";
import type { PageResult } from "../../page/finish";
import type { Help } from "../../page/help";
import type { Sitter } from "../../panels/seats";
import type { Fields } from "../../rules/checks";
import type { Level } from "../../rules/levels";

/** The state that every race has. The whole record is saved. */
export interface Race {
  players: number;
  s: { turn: number; winner: number; rolls: number };
  /** The die or dice that have landed but aren't played yet; 0 or null between turns. */
  roll: number | number[] | null;
}

/** Waiting for a throw, waiting for a person to pick a token, or playing by itself. */
export type Phase = "roll" | "choose" | "busy";

/** A stop on a token's path. */
export interface Stop {
  ms: number; // time until the next stop
  sound?: Parameters<typeof Tavrin.feedback>[0];
}

/** The race on the page. While a token is moving, `G` is still the game before that move. */
export interface Racing<Game, Point> {
  G: Game;
  phase: Phase;
  message: string; // what happened last
  walk: { stop: Point; since: number } | null;
}

/** What is chosen before a race, and how a race is made from it. */
export interface RaceSetup<Choice, Game extends Race> {
  options: Options<Choice>;
  /** The choices a game was started with; `preferred` supplies what its record doesn't hold. */
  choiceOf(G: Game, preferred: Choice): Choice;
  /** The choices of the daily; without them the game has none. */
  daily?: Choice;
  /** The controls of the new-game dialog. */
  rows(choice: Choice, rebuild: () => void): HTMLElement[];
  fresh(choice: Choice): Game;
  /** Returns null for a damaged game. `choice` was read from its record; null if a value is bad. */
  restore(saved: Fields, choice: Choice | null): Game | null;
  sitter(G: Game, seat: number): Sitter;
  /** The bot's level, shown when there is only one bot; without it the game has no levels. */
  level?(G: Game): Level;
  /** The game's `roll` between turns. */
  noRoll: Game["roll"];
  /** Rolls the dice for the seat to move, and counts the player's own throws. */
  throwDice(G: Game): Game["roll"];
  /** Pauses in ms: before a bot throws, while the dice are in the air, and before the result. */
  pauses(): { bot: number; air: number; result: number };
  /** Unlocks a game's awards, and returns its result. `won` is null if several people played. */
  end(G: Game, won: boolean | null): Pick<PageResult, "coins" | "points" | "lines" | "paint">;
}

/** A race's board, and what its turns do. */
export interface RaceView {
  prefix: string;
  board: BoardCanvas;
  dice: number;
  /** SVG markup of one die, 44 by 44, in `currentColor`. Face 0 is a die before the throw. */
  dieFace(face: number): string;
  /** Index of a seat's colour, `--<prefix>-c0` to `-c3`; the seat's number by default. */
  colorOf?(seat: number): number;
  /** The row above the board. */
  badges(): HTMLElement[];
  /** A seat's progress: a score beside its name, or a note under it. */
  standing(seat: number): { score?: string; note?: string };
  /** Lines of the status text. */
  status(): string[];
  /** Draws the board. Returns whether anything is still moving. */
  draw(now: number): boolean;
  /** Plays the dice that have landed; `isReplay` after a pause or a reload. */
  playRoll(isReplay: boolean): void;
  /** If the seat to move must miss its turn: what ends the turn, and the pause before that. */
  missedTurn?(): { ms: number; pass(): void } | null;
  /** Handles keys while a person picks a token. */
  useKey?(event: KeyboardEvent): boolean;
  keyOptions?: KeyOptions;
  /** Called when another game is put on the board. */
  reset?(): void;
  /** Called when the die is tapped. */
  onTap?(): void;
  tutorial: TutorialPage[];
  help(): Help;
}
