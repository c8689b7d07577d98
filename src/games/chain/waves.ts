import { Tavrin } from "../../core/tavrin";
import { byMotion } from "../../game-kit/time/bot-turn";
import type { Board, Wave } from "./board";
import type { Picture } from "./picture";

const LONG_CHAIN = 14; // more waves than this are played faster
const AUDIBLE_WAVES = 6; // of each move

/** Animates the waves of one move. `first` is the board right after the orb was added. */
export function makeWaves(first: Board, waves: Wave[], turn: number, onEnd: () => void) {
  const duration = byMotion(waves.length > LONG_CHAIN ? 90 : 170, 40); // ms per wave
  let board = first;
  let index = 0;
  let since = performance.now();
  Tavrin.feedback("flint");

  /** Returns what to draw now; null after the last wave. Late frames never skip a wave. */
  function pictureAt(now: number): Picture | null {
    if (now - since >= duration) {
      const { owner, orbs } = waves[index++];
      board = { ...board, owner, orbs };
      since = now;
      if (index === waves.length) {
        onEnd();
        return null;
      }
      if (index < AUDIBLE_WAVES) Tavrin.feedback("clack");
    }
    const progress = Math.max(0, now - since) / duration;
    return { board, turn, wave: { burst: waves[index].burst, progress } };
  }

  return { pictureAt, turn };
}
