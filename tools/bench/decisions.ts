import { type Limits, ROWS } from "./rows";

/** Times a piece of work and gives its result. */
export type Timed = <T>(work: () => T) => T;

/**
 * Adds a row of many figures, such as every decision of a bot in some games: `play` plays them and
 * hands each to `timed`. It plays twice, and the first time only warms the code up.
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
    return [times[0], ...times]; // the table leaves out a row's first figure
  }
  ROWS.push({ name, figures, ...limits });
}
