/** A game of Echo. The whole sequence is drawn at the start; each round plays its first notes. */
export interface Echo {
  seq: number[]; // pads, 0 to 3
  len: number; // the number of the round, which is also its number of notes
  pos: number; // index of the note that is due
  best: number; // rounds completed
  over: boolean;
}

export type PressOutcome = "over" | "wrong" | "ok" | "round";

export function SimonEngineFactory() {
  const PADS = 4;
  /** The number of notes in every sequence, and so in the longest round. */
  const LONG = 400;

  const sequence = (random: () => number, n?: number): number[] =>
    Array.from({ length: n || LONG }, () => Math.floor(random() * PADS));

  function game(random: () => number, round = 1): Echo {
    const len = Math.max(1, round);
    return { seq: sequence(random), len, pos: 0, best: len - 1, over: false };
  }

  /** Presses a pad. After a wrong press, `pos` stays at the note that was due. */
  function press(echo: Echo, pad: number): PressOutcome {
    if (echo.over) return "over";
    if (pad !== echo.seq[echo.pos]) {
      echo.over = true;
      return "wrong";
    }
    if (++echo.pos < echo.len) return "ok";
    echo.best = echo.len;
    echo.len = Math.min(echo.len + 1, LONG);
    echo.pos = 0;
    return "round";
  }

  /** How long each note of a round lights its pad. */
  const noteMs = (len: number): number => Math.max(260, 560 - 18 * len);
  /** The pause between two notes. */
  const gapMs = (len: number): number => Math.round(noteMs(len) * 0.45);

  return { PADS, LONG, sequence, game, press, noteMs, gapMs };
}
