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
  /** Whether a king in check is highlighted. */
  showsCheck: boolean;
}

/** A row above or below the board. */
export interface Row {
  isOn: boolean;
  parts: HTMLElement[];
}

/** Everything around the board. */
export interface Panel {
  /** Shown beside the mode picker; on a daily, instead of it. */
  top: HTMLElement | null;
  upper: Row;
  lower: Row | null;
  status: string;
  isThinking: boolean;
  actions: HTMLElement[];
}

/** What is being played on the page: one game or one set of puzzles. */
export interface Play {
  mode: Mode;
  /** Called when the page has switched to it. */
  start(): void;
  /** Called before the page switches to another. It must do nothing after that. */
  stop(): void;
  scene(): Scene;
  panel(): Panel;
  mayMove(): boolean;
  isOver(): boolean;
  /** Whether the player would lose something by leaving it. */
  isAtStake(): boolean;
  commit(move: Move): void;
  undo(): void;
  askNew(): void;
  snapshot(): Snapshot | null;
}

/** What the page provides to the current `Play`. */
export interface Table extends GamePage<keyof typeof texts.en> {
  engine: ChessEngine;
  prefs(): Readonly<Prefs>;
  /** Changes and stores preferences. */
  prefer(change: Partial<Prefs>): void;
  /** Selects a square; -1 for none. */
  select(square: number): void;
  /** Removes the selection and the cursor. */
  clearBoard(): void;
  render(): void;
  /** Starts a new game or set in the preferred mode. */
  newGame(): void;
  /** Starts the next set of a tier. */
  newSet(tier: Level): void;
  /** Asks for the level and side of a new game against the bot. */
  askSetup(): void;
}

export const sideName = (side: Side): string => Tavrin.t(side === "w" ? "white" : "black");

/** Clears the selection, plays the move's sound, and returns the line with the move. */
export function applyMove({ engine, select }: Table, line: Line, move: Move): Line {
  select(-1);
  Tavrin.audio.sfx(move.captured ? "pop" : "place");
  return engine.withMove(line, move);
}
