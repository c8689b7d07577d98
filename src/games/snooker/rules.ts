/*
 * Judges a shot and works out the frame that follows it. `judge` turns the events of a shot into a
 * verdict, and `apply` uses that verdict to keep the score, look for a winner, put colours back,
 * pass the turn and place the cue ball. This order matters: re-spotting depends on the phase of
 * the shot just played, which `moveOn` replaces, and `moveOn` in turn looks for the lowest colour
 * among those already put back.
 */
import type { Run, ShotEvents } from "../../cue/records";
import { isWhole } from "../../game-kit/rules/checks";
import {
  afterRun,
  idsInPlay,
  isCounts,
  isOpenFrame,
  makeShoot,
  putBall,
} from "../../game-kit/rules/shots/pool-frame";
import { type Foul, type Frame, isColour, isRed, type Verdict, value } from "./frame";
import type { SnookerTable } from "./table";

const BLACK = 27;
const DAILY_MAX = 40; // shots

const reds = (F: Frame) => idsInPlay(F, isRed);
const colours = (F: Frame) => idsInPlay(F, isColour);

function lowestColour(F: Frame): number {
  const values = colours(F).map(value);
  return values.length > 0 ? Math.min(...values) : 0;
}

/** The balls on. */
function targets(F: Frame): number[] {
  if (F.phase === "order") return idsInPlay(F, (id) => id === 20 + F.next);
  return F.phase === "red" ? reds(F) : colours(F);
}

/** The most points that can still be scored. */
function remaining(F: Frame): number {
  const values = colours(F)
    .map(value)
    .filter((worth) => F.phase !== "order" || worth >= F.next);
  // After a red a colour is still due, at best the black. With two reds left in that phase the
  // result is 27 + 2 × 8 + 7 = 50.
  const due = F.phase === "colour" ? 7 : 0;
  return values.reduce((sum, worth) => sum + worth, 8 * reds(F).length + due);
}

function foulOf(F: Frame, { first, potted }: ShotEvents): Foul | null {
  if (potted.includes(0)) return "inOff";
  if (first === null) return "noHit";
  if (!targets(F).includes(first)) return "wrongFirst";
  // a colour is nominated by hitting it first
  const isOn = (id: number) => (F.phase === "red" ? isRed(id) : id === first);
  // With nothing potted `every` is true, so a plain miss is no foul.
  return potted.every(isOn) ? null : "wrongPot";
}

function judge(F: Frame, events: ShotEvents): Verdict {
  const { first, potted } = events;
  const foul = foulOf(F, events);
  const values = potted.map(value);
  const points = foul ? 0 : values.reduce((sum, worth) => sum + worth, 0);
  // The penalty is the highest value involved, but at least 4: the colour on in the final order,
  // the ball hit first or a ball potted. Potting a red and the blue together costs 5.
  const inOrder = F.phase === "order" ? F.next : 0;
  return {
    foul,
    penalty: foul ? Math.max(4, inOrder, value(first ?? 0), ...values) : 0,
    points,
    first,
    potted: [...potted],
    inOff: foul === "inOff",
    continues: points > 0,
    ends: inOrder === 7 && (foul !== null || points > 0),
  };
}

function keepScore(F: Frame, { foul, penalty, points, continues }: Verdict): void {
  const seat = F.turn;
  if (foul) F.fouls[seat]++;
  if (F.mode !== "daily") F.scores[1 - seat] += penalty;
  F.scores[seat] += points;
  F.brk = continues ? F.brk + points : 0;
  F.best[seat] = Math.max(F.best[seat], F.brk);
}

/** Returns who wins on the last black; null if it has to be re-spotted. */
function winnerAtBlack({ mode, scores }: Frame, { foul }: Verdict): number | null {
  // A foul on the last black does not end a daily frame: null has the black put back and play goes
  // on.
  if (mode === "daily") return foul ? null : 0;
  if (scores[0] === scores[1]) return null;
  return scores[0] > scores[1] ? 0 : 1;
}

/** Sets who plays next, and which balls are on. */
function moveOn(F: Frame, continues: boolean): void {
  if (continues && F.phase === "red") {
    F.phase = "colour";
    return;
  }
  if (!continues && F.mode !== "daily") F.turn = 1 - F.turn;
  // Phase and colour on are read from the table, so a missed colour after the last red leads
  // straight to the order, and potting the yellow there makes the green next.
  F.phase = reds(F).length > 0 ? "red" : "order";
  F.next = F.phase === "red" ? 2 : lowestColour(F);
}

/** Simplified snooker: no free ball, no miss rule, and no shot is played again after a foul. */
export function makeRules({ Cue, T, CUE_HOME, freeSpot, respot }: SnookerTable) {
  function apply(before: Frame, run: Run, verdict: Verdict): Frame {
    const { foul, penalty, points, potted, ends } = verdict;
    const F = afterRun(Cue, before, run);
    F.last = { foul, penalty, points, potted: [...potted], by: F.turn };
    keepScore(F, verdict);
    const winner = ends ? winnerAtBlack(F, verdict) : null;
    if (winner !== null) return { ...F, over: true, winner, inHand: false };

    const isLevel = ends && F.mode !== "daily";
    // Reds stay down even after a foul. A colour stays down only when potted fairly in the final
    // order.
    const back = foul || F.phase === "colour" ? potted.filter(isColour) : [];
    if (isLevel && !back.includes(BLACK)) back.push(BLACK);
    // The highest colour goes first, so that it finds its own spot before a lower one with a
    // covered spot can take it.
    for (const id of back.sort((a, b) => b - a)) respot(F, id);

    // A black that levels the scores would let the player continue; passing false gives the turn
    // to the other one.
    moveOn(F, verdict.continues && !isLevel);
    if (isLevel) {
      F.shootout = true;
      F.brk = 0;
    }
    F.inHand = verdict.inOff || isLevel;
    // Comes after the re-spotting, so that the place chosen for the cue ball takes the returned
    // colours into account.
    if (F.inHand) putBall(F, 0, freeSpot(F, CUE_HOME.x, CUE_HOME.y));
    F.over = F.mode === "daily" && F.shots >= DAILY_MAX;
    return F;
  }

  /** Whether a stored value is a frame that can be resumed. */
  function isFrame(stored: unknown): stored is Frame {
    if (!isOpenFrame(T, (id) => value(id) > 0, stored)) return false;
    const { phase, next } = stored;
    const hasBall = (fits: (id: number) => boolean) => idsInPlay(stored, fits).length > 0;
    // The black is on the table in any unfinished frame, so phase "colour" needs no further check,
    // while the other phases need a ball that is on.
    return (
      isWhole(next, 2, 7) &&
      hasBall((id) => id === BLACK) &&
      (phase === "colour" ||
        (phase === "red" && hasBall(isRed)) ||
        (phase === "order" && hasBall((id) => id === 20 + next))) &&
      isWhole(stored.reds, 1, 15) &&
      isWhole(stored.brk, 0) &&
      isCounts(stored.scores) &&
      isCounts(stored.best)
    );
  }

  const shoot = makeShoot(Cue, T, judge, apply);
  return { DAILY_MAX, reds, colours, remaining, targets, judge, apply, shoot, isFrame };
}

export type Rules = ReturnType<typeof makeRules>;
