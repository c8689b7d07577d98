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

/** A board at rest, as its engine keeps it. Seat 0 begins; against the bot it is the player's. */
export interface FlickState {
  b: Ball[]; // by id
  turn: number;
  winner: number; // -1 for none
}

/** A game in play, and who plays it. */
export interface Flicking<State> extends Sides {
  M: State;
}

/** A shot, and the piece that makes it. */
export interface Aimed extends Shot {
  id: number;
}

export interface BotAim extends Aimed {
  /** Moves the piece to where it is shot from, so many ms after the choice. */
  approach?(ms: number): void;
}

export interface FlickRules<State extends FlickState, Move extends Run, Outcome> {
  DT: number; // seconds of a step
  fresh(sides: Sides): State;
  /** The fields of a saved game that are the game's own. */
  snapshot(M: State): object;
  restore(saved: Fields): State | null;
  /** Shots so far, of both seats. */
  played(M: State): number;
  isOver(M: State): boolean;
  /** Null when the shot can't be played. */
  shoot(M: State, shot: Aimed): Move | null;
  step(move: Move): boolean;
  resolve(M: State, move: Move): Outcome;
  /** What counts as the turn's shot when none can be played, and why; null while one can. */
  forfeit?(M: State): { move: Move; why: string } | null;
  choose(M: State, level: string, random: () => number): BotAim;
}

/** How a person shoots. */
export interface FlickHandling<State> {
  /** The pieces that the seat on turn may shoot. */
  pieces(M: State): Ball[];
  /** A finger takes the nearest one within the larger of these. */
  reach: { units: number; pixels: number };
  /** The power when the finger is so far from the piece's centre, and where it is full. */
  powerAt(distance: number): number;
  fullPull: number;
  /** What a finger does that comes down on the line along which a piece slides; null for nothing. */
  slideAt?(M: State, at: Point): ((to: Point) => void) | null;
  /** Where the keys aim when a turn begins. */
  firstAim(M: State): { id: number; angle: number };
  keyTurn: number; // radians
  /** The game's own keys; tells whether it used this one. */
  useKey(M: State, event: KeyboardEvent, aim: Aimed): boolean;
}

/** What there is to draw. */
export interface FlickScene<State> {
  M: State;
  bodies: Ball[]; // as they move, or rest
  now: number;
  isMoving: boolean;
  isTouched: boolean; // a finger pulls or slides
  held: number | null; // the piece that a finger or the keys have
  guide: (Aimed & { finger?: Point }) | null;
}

export interface FlickView<State, Move> {
  board: BoardCanvas;
  /** Where on the canvas the engine's point 0, 0 lies. */
  origin: Point;
  /** The pen draws in the engine's units. */
  draw(pen: CanvasRenderingContext2D, scene: FlickScene<State>): void;
  glow: GlowLook;
  /** What glows while a person is to shoot. */
  glowing(scene: FlickScene<State>): Point[];
  /** A step of the shot was taken. */
  onStep(move: Move, now: number): void;
  /** A shot is over, or the game on the board is another one. */
  onRest?(): void;
  onNewGame?(): void;
  /** Whether something of its own still moves. */
  isBusy?(now: number): boolean;
  /** Draws the finished game on the share card. */
  cardPaint(M: State): BoardPainter;
}

/** Ms: as a rule, and for a player who wants little motion. */
export type Wait = [usual: number, reduced: number];

/** What a game of pulling back and letting go hands to its page. */
export interface FlickGame<State extends FlickState, Move extends Run, Outcome> {
  prefix: string; // of its own classes
  rules: FlickRules<State, Move, Outcome>;
  handling: FlickHandling<State>;
  keyOptions?: KeyOptions;
  view: FlickView<State, Move>;
  sounds: { shot: "shoot" | "tap"; hit: "hit" | "tap" };
  /** From its choice the bot's guide `shows` after some ms and `grows` for some; then it shoots. */
  botPace: { shows: number; grows: number; shoots: Wait };
  resultWait: Wait;
  text: { newGame: string; daily: string; refused?: string };
  help: Help;
  tutorial: TutorialPage[];
  /** What stands in the top row behind the badge of the mode or the day. */
  badges(M: State): (HTMLElement | false)[];
  card(M: State, seat: number): Omit<PlayerCard, "name">;
  /** The status line, of the last message and the call to the seat on turn; either may be empty. */
  status(message: string, prompt: string): string;
  /** What to say of a shot, and how it sounds. */
  tell(game: Flicking<State>, outcome: Outcome): { message: string; feedback: Feedback | null };
  /** The figures of the two seats that are the short result, and the sheet's lines. */
  score(M: State): number[];
  lines(M: State, score: string): CardLine[];
  /** Of a game that was won against the bot. */
  awards(game: Flicking<State>): (string | false)[];
}

export type Feedback = "good" | "bad" | "thud";
