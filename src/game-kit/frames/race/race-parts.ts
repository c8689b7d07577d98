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

/** What every race keeps. All of a game's record is saved. */
export interface Race {
  players: number;
  s: { turn: number; winner: number; rolls: number };
  /** The die or the dice that have landed and are not yet played; 0 or null between turns. */
  roll: number | number[] | null;
}

/** Waiting for the throw, waiting for a person to pick a token, or something is under way. */
export type Phase = "roll" | "choose" | "busy";

/** A point on a token's way. */
export interface Stop {
  ms: number; // until the next one
  sound?: Parameters<typeof Tavrin.feedback>[0];
}

/** The race on the page. While a token walks, `G` is still the game before its move. */
export interface Racing<Game, Point> {
  G: Game;
  phase: Phase;
  message: string; // what happened last
  walk: { stop: Point; since: number } | null;
}

/** What is chosen before a race, and how a race is made of it. */
export interface RaceSetup<Choice, Game extends Race> {
  options: Options<Choice>;
  /** The choices with which a game was begun; `preferred` has what the game leaves open. */
  choiceOf(G: Game, preferred: Choice): Choice;
  /** Without it the game has no daily. */
  daily?: Choice;
  /** The controls of the new-game dialog. */
  rows(choice: Choice, rebuild: () => void): HTMLElement[];
  fresh(choice: Choice): Game;
  /** Null for a damaged game. `choice` is what its record says of it, null for an unknown value. */
  restore(saved: Fields, choice: Choice | null): Game | null;
  sitter(G: Game, seat: number): Sitter;
  /** Of a bot that plays alone; without it the game has no levels. */
  level?(G: Game): Level;
  /** The game's `roll` between turns. */
  noRoll: Game["roll"];
  /** Draws the dice of the seat to move, and counts the throw. */
  throwDice(G: Game): Game["roll"];
  /** In ms: before a bot throws, while the dice are in the air, and before the result. */
  waits(): { bot: number; air: number; result: number };
  /** Gives a finished game's awards, and says what it pays and shows. Null: several people played. */
  end(G: Game, won: boolean | null): Pick<PageResult, "coins" | "points" | "lines" | "paint">;
}

/** A race's board, and what its turns do. */
export interface RaceView {
  prefix: string;
  board: BoardCanvas;
  dice: number;
  /** The drawing of one die, 44 by 44, in `currentColor`; face 0 waits for the throw. */
  dieFace(face: number): string;
  /** Which of the page's colours, `--<prefix>-c0` to `-c3`, a seat has; its own number without it. */
  colorOf?(seat: number): number;
  /** The row over the board. */
  badges(): HTMLElement[];
  /** How far a seat has come: a score beside its name, or a note under it. */
  standing(seat: number): { score?: string; note?: string };
  /** The lines of the status. */
  status(): string[];
  /** Tells whether something still moves. */
  draw(now: number): boolean;
  /** Plays the dice that have landed; `isReplay` after a pause or a reload. */
  playRoll(isReplay: boolean): void;
  /** What lets the turn of the seat to move go by, if it has to miss it. */
  missedTurn?(): { ms: number; pass(): void } | null;
  /** Keys while a person chooses. */
  useKey?(event: KeyboardEvent): boolean;
  keyOptions?: KeyOptions;
  /** Another game takes the board. */
  reset?(): void;
  /** The die was tapped. */
  onTap?(): void;
  tutorial: TutorialPage[];
  help(): Help;
}
