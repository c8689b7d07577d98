import type { Run, Sink, Table } from "./records";

/** How long a potted ball takes to sink. */
export const SINK_MS = 220;

/** The balls that dropped in the last step. */
export const sinksOf = (run: Run, now: number): Sink[] =>
  run.pots.map(({ id, pocket }) => {
    const { x, y } = run.balls.find((ball) => ball.id === id) ?? run.T.pockets[pocket];
    return { id, pocket, x, y, t0: now };
  });

/** A sinking ball's position, scale `k` and opacity `a`. `progress` goes from 0 to 1. */
export function sinkAt(T: Table, sink: Sink, progress: number) {
  const pocket = T.pockets[sink.pocket];
  const share = progress * progress;
  return {
    x: sink.x + (pocket.x - sink.x) * share,
    y: sink.y + (pocket.y - sink.y) * share,
    k: 1 - 0.85 * share,
    a: 1 - share,
  };
}
