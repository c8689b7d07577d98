import type { Snapshot } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
import type { GamePage } from "../../game-kit/page/page";
import type { Level } from "../../game-kit/rules/levels";
import type { ChessEngine } from "./engine";
import type { Line } from "./line";
import type { Move } from "./moves";
import type { Position, Side } from "./position";
import type { Mode, Prefs } from "./prefs";
import type { texts } from "./texts";

/** What the board shows. */
export interface Scene {
  position: Position;
  lastMove: Line["lastMove"];
  sans: string[];
  /** Seen from black's side. */
  flipped: boolean;
  /** Black's pieces face the player across the table. */
  faceToFace: boolean;
  /** Whether a king in check glows. */
  showsCheck: boolean;
}

/** A row above or under the board. */
export interface Row {
  isOn: boolean;
  parts: HTMLElement[];
}

/** What stands around the board. */
export interface Panel {
  /** Beside the picker of the mode; on a daily, in its place. */
  top: HTMLElement | null;
  upper: Row;
  lower: Row | null;
  status: string;
  isThinking: boolean;
  actions: HTMLElement[];
}

/** What is played on the page: one game, or one set of puzzles. */
export interface Play {
  mode: Mode;
  /** Once it is the page's play. */
  start(): void;
  /** Another takes its place: nothing of it may happen any more. */
  stop(): void;
  scene(): Scene;
  panel(): Panel;
  mayMove(): boolean;
  isOver(): boolean;
  /** Whether something is lost when it is dropped. */
  isAtStake(): boolean;
  commit(move: Move): void;
  undo(): void;
  askNew(): void;
  snapshot(): Snapshot | null;
}

/** What the page offers to what is played on it. */
export interface Table extends GamePage<keyof typeof texts.en> {
  engine: ChessEngine;
  prefs(): Readonly<Prefs>;
  /** Changes and stores preferences. */
  prefer(change: Partial<Prefs>): void;
  /** Selects a square; -1 for none. */
  select(square: number): void;
  /** Takes away the selection and the cursor. */
  clearBoard(): void;
  render(): void;
  /** Starts what the preferences say. */
  newGame(): void;
  /** Starts the next set of a tier. */
  newSet(tier: Level): void;
  /** Asks how to play against the bot. */
  askSetup(): void;
}

export const sideName = (side: Side): string => Tavrin.t(side === "w" ? "white" : "black");

/** Plays a move for eye and ear, and gives the longer line. */
export function applyMove({ engine, select }: Table, line: Line, move: Move): Line {
  select(-1);
  Tavrin.audio.sfx(move.captured ? "pop" : "place");
  return engine.withMove(line, move);
}
