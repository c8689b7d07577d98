import { type Limits, ROWS } from "./rows";

/** Measures the time of a piece of work, and returns the work's result. */
export type Timed = <T>(work: () => T) => T;

/**
 * Adds a row with many figures, such as the times of all decisions of a bot in some games. `play`
 * plays the games and passes each decision to `timed`. It is called twice; the first time is only a
 * warm-up.
 */
export function measureEach(name: string, limits: Limits, play: (timed: Timed) => void): void {
  async function figures(): Promise<number[]> {
    const times: number[] = [];
    play((work) => work());
    play((work) => {
      const started = performance.now();
      const result = work();
      times.push(performance.now() - started);
      return result;
    });
    return [times[0], ...times]; // the first figure of a row is ignored
  }
  ROWS.push({ name, figures, ...limits });
}
