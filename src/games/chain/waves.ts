import { Tavrin } from "../../core/tavrin";
import { byMotion } from "../../game-kit/time/bot-turn";
import type { Board, Wave } from "./board";
import type { Picture } from "./picture";

const LONG_CHAIN = 14; // more waves than this are played faster
const HEARD = 6; // waves of a move

/** Plays the waves of one move by the clock. `first` is the board with the new orb in it. */
export function makeWaves(first: Board, waves: Wave[], turn: number, onEnd: () => void) {
  const duration = byMotion(waves.length > LONG_CHAIN ? 90 : 170, 40); // of a wave, ms
  let board = first;
  let index = 0;
  let since = performance.now();
  Tavrin.feedback("flint");

  /** What is to be seen now; null after the last wave. No wave is skipped. */
  function pictureAt(now: number): Picture | null {
    if (now - since >= duration) {
      const { owner, orbs } = waves[index++];
      board = { ...board, owner, orbs };
      since = now;
      if (index === waves.length) {
        onEnd();
        return null;
      }
      if (index < HEARD) Tavrin.feedback("clack");
    }
    const progress = Math.max(0, now - since) / duration;
    return { board, turn, wave: { burst: waves[index].burst, progress } };
  }

  return { pictureAt, turn };
}
