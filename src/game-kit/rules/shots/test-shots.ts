import { TavrinCue } from "../../../cue/cue";
import type { Run, ShotEvents, Table } from "../../../cue/records";
import type { PoolFrame } from "./pool-frame";

interface Rules<Frame, Verdict> {
  T: Table;
  judge(F: Frame, events: ShotEvents): Verdict;
  apply(F: Frame, run: Run, verdict: Verdict): Frame;
}

/**
 * For tests: applies the rules to a made-up shot that hits `first` first and pots `potted`. No ball
 * really moves.
 */
export const stagedShots =
  <Frame extends PoolFrame, Verdict>({ T, judge, apply }: Rules<Frame, Verdict>) =>
  (F: Frame, first: number | null, ...potted: number[]) => {
    const run = TavrinCue.start(T, without(F, ...potted).balls, { angle: 0, power: 0 }, -1);
    const res = judge(F, { ...run.ev, first, potted });
    return { res, F: apply(F, run, res) };
  };

/** The frame with these balls off the table. */
export const without = <Frame extends PoolFrame>(F: Frame, ...ids: number[]): Frame => ({
  ...F,
  balls: F.balls.map((ball) => (ids.includes(ball.id) ? { ...ball, inPlay: false } : ball)),
});
