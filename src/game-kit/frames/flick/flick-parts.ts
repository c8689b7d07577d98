import type { BoardPainter, CardLine } from "../../../core/look/share-card";
import type { TutorialPage } from "../../../core/ui/guides";
import type { Ball, Point, Run, Shot } from "../../../cue/records";
import type { BoardCanvas } from "../../boards/canvas";
import type { KeyOptions } from "../../input/keys";
import type { Help } from "../../page/help";
import type { PlayerCard } from "../../panels/players";
import type { Sides } from "../../panels/two-sides";
import type { Fields } from "../../rules/checks";
import type { GlowLook } from "./flick-glow";

/** A board at rest, as the engine stores it. Seat 0 begins; against the bot it is the player's. */
export interface FlickState {
  b: Ball[]; // indexed by id
  turn: number;
  winner: number; // -1 for none
}

/** A game in play, and who plays it. */
export interface Flicking<State> extends Sides {
  M: State;
}

/** A shot, with the id of the piece that is shot. */
export interface Aimed extends Shot {
  id: number;
}

export interface BotAim extends Aimed {
  /** Moves the piece towards where it is shot from; `ms` is the time since the shot was chosen. */
  approach?(ms: number): void;
}

export interface FlickRules<State extends FlickState, Move extends Run, Outcome> {
  DT: number; // seconds per step
  fresh(sides: Sides): State;
  /** What to save of the game's state. */
  snapshot(M: State): object;
  restore(saved: Fields): State | null;
  /** Shots so far, by both seats. */
  played(M: State): number;
  isOver(M: State): boolean;
  /** Starts a shot. Returns null when it can't be played. */
  shoot(M: State, shot: Aimed): Move | null;
  step(move: Move): boolean;
  resolve(M: State, move: Move): Outcome;
  /** When no shot can be played: what counts as the turn's shot, and why. Otherwise null. */
  forfeit?(M: State): { move: Move; why: string } | null;
  choose(M: State, level: string, random: () => number): BotAim;
}

/** How a person shoots. */
export interface FlickHandling<State> {
  /** The pieces that the seat to move may shoot. */
  pieces(M: State): Ball[];
  /** A finger picks the nearest of them, within the larger of these distances. */
  reach: { units: number; pixels: number };
  /** The power for a finger's distance from the piece's centre; `fullPull` gives full power. */
  powerAt(distance: number): number;
  fullPull: number;
  /** Returns the function that slides a piece, if `at` is on the line where it can slide. */
  slideAt?(M: State, at: Point): ((to: Point) => void) | null;
  /** Where the keys aim when a turn begins. */
  firstAim(M: State): { id: number; angle: number };
  keyTurn: number; // radians
  /** Handles the game's own keys. Returns whether it used this one. */
  useKey(M: State, event: KeyboardEvent, aim: Aimed): boolean;
}

/** What there is to draw. */
export interface FlickScene<State> {
  M: State;
  bodies: Ball[]; // as the players see them now, moving or at rest
  now: number;
  isMoving: boolean;
  isTouched: boolean; // a finger is pulling or sliding
  held: number | null; // id of the piece that a person is aiming with
  guide: (Aimed & { finger?: Point }) | null;
}

export interface FlickView<State, Move> {
  board: BoardCanvas;
  /** The point of the canvas that is 0, 0 for the engine. */
  origin: Point;
  /** Returns the bodies as the players see them, if that isn't where the engine has them. */
  seen?(bodies: Ball[]): Ball[];
  /** Draws the board; the pen is set to the engine's units. */
  draw(pen: CanvasRenderingContext2D, scene: FlickScene<State>): void;
  glow: GlowLook;
  /** The pieces that glow while a person is to shoot. */
  glowing(scene: FlickScene<State>): Point[];
  /** Called after each step of a shot. */
  onStep(move: Move, now: number): void;
  /** Called when a shot is over, or another game is on the board. */
  onRest?(): void;
  onNewGame?(): void;
  /** Whether an animation of the view is still running. */
  isBusy?(now: number): boolean;
  /** Returns the painter that draws the finished game on the share card. */
  cardPaint(M: State): BoardPainter;
}

/** Milliseconds: normally, and with reduced motion. */
export type Wait = [usual: number, reduced: number];

/** What a game of pulling back and letting go passes to its page. */
export interface FlickGame<State extends FlickState, Move extends Run, Outcome> {
  prefix: string; // of the game's CSS classes
  rules: FlickRules<State, Move, Outcome>;
  handling: FlickHandling<State>;
  keyOptions?: KeyOptions;
  view: FlickView<State, Move>;
  sounds: { shot: "shoot" | "tap"; hit: "hit" | "tap" };
  /**
   * In ms. `shows` and `shoots` count from the bot's choice of a shot to its guide and to the shot;
   * `grows` is how long the guide takes to reach its full length.
   */
  botPace: { shows: number; grows: number; shoots: Wait };
  resultWait: Wait;
  text: { newGame: string; daily: string; refused?: string };
  help: Help;
  tutorial: TutorialPage[];
  /** What follows the badge of the mode or day in the top row; false entries are skipped. */
  badges(M: State): (HTMLElement | false)[];
  card(M: State, seat: number): Omit<PlayerCard, "name">;
  /** Joins the last message and the prompt to the seat to move; either may be empty. */
  status(message: string, prompt: string): string;
  /** The message about a shot, and its sound. */
  tell(game: Flicking<State>, outcome: Outcome): { message: string; feedback: Feedback | null };
  /** The two seats' scores, which make up the short result. */
  score(M: State): number[];
  /** Lines of the result sheet; `score` is the short result. */
  lines(M: State, score: string): CardLine[];
  /** The awards of a game won against the bot; false entries are skipped. */
  awards(game: Flicking<State>): (string | false)[];
}

export type Feedback = "good" | "bad" | "thud";
