import type { Seat } from "./match";

/** The rival's phone, which keeps the match too. */
export interface OtherPhone {
  label: string; // of the mode, in its picker
  name(): string; // of the rival
  /** The seat of this phone's player. */
  ownSeat(): Seat;
  isConnected(): boolean;
  /** A new match begins on this phone. */
  onBegin(): void;
  /** The player wants a new match: the other phone begins it too. */
  onAsk(): void;
  /** The player turns to another rival. */
  onLeave(): void;
  /** What is saved besides the match. */
  snapshot(): object;
  /** Goes on with a saved match; false when it cannot. */
  resume(saved: Record<string, unknown>): boolean;
  /** The match is over, and is paid now. */
  onFinish(): void;
}
