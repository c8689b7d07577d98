/*
 * Sets up eight-ball frames, judges shots and works out the frame that follows. makeRules ties
 * everything to one table from the cue library, and the functions it returns share that table's
 * measures. A shot passes through judge, which reads the frame as it stood before the shot and
 * settles fouls, groups and the outcome, and then through apply, which turns that verdict into the
 * next frame. A daily frame takes a shorter way through both: seven balls without the 8, no
 * groups, and no change of turn.
 */
import { withDraws } from "../../core/random";
import type { CueLibrary } from "../../cue/cue";
import type { Ball, Run, ShotEvents } from "../../cue/records";
import { isWhole } from "../../game-kit/rules/checks";
import {
  afterRun,
  ballAt,
  type FrameOptions,
  freshFrame,
  idsInPlay,
  isCounts,
  isOpenFrame,
  makePlacing,
  makeShoot,
  putBall,
  scatter,
  triangle,
} from "../../game-kit/rules/shots/pool-frame";
import { type Foul, type Frame, group, isObjectBall, other, type Verdict } from "./frame";

const SOLIDS = [1, 2, 3, 4, 5, 6, 7];
const STRIPES = [9, 10, 11, 12, 13, 14, 15];
const DAILY_BALLS = 7;
const DAILY_MAX = 30; // shots allowed

export function makeRules(Cue: CueLibrary) {
  const T = Cue.table();
  const R = T.r;
  const HEAD = 0.25 * T.L; // x of the head string
  const FOOT = { x: 0.75 * T.L, y: T.W / 2 };
  // 0.8 of HEAD is 0.2 * T.L, which is short of the head string at 0.25 * T.L, so the starting
  // place also meets the kitchen limit.
  const HOME = { x: 0.8 * HEAD, y: T.W / 2 }; // where the cue ball starts

  // While kitchen is set, the cue ball's centre may not lie beyond HEAD. apply clears the flag
  // after a shot, and then a free place anywhere will do.
  const placing = makePlacing<Frame>(
    (F, x, y) => Cue.free(T, F.balls, x, y, 0) && (!F.kitchen || x <= HEAD),
    { gap: 1, below: 120, directions: 16, otherwise: { x: 2 * R, y: 2 * R } },
  );

  /** A random rack with the 8 in the centre, and a solid and a stripe in the back corners. */
  function rack(random: () => number): Ball[] {
    const { shuffle } = withDraws(random);
    const solids = shuffle(SOLIDS);
    const stripes = shuffle(STRIPES);
    // splice takes the two corner balls out of the shuffled lists, so they can't turn up again
    // among the other twelve.
    const corners = [...solids.splice(-1), ...stripes.splice(-1)];
    if (random() < 0.5) corners.reverse();
    const ids = shuffle([...solids, ...stripes]).reverse();
    // Slots run row by row from the apex: slot 4 is the middle of the third row, and slots 10 and
    // 14 are the ends of the fifth. The insertions go in ascending order, because adding the 8
    // after the corner would push that ball from slot 10 to 11.
    ids.splice(4, 0, 8);
    ids.splice(10, 0, corners[0]);
    ids.push(corners[1]);
    return [ballAt(0, HOME), ...triangle(FOOT, R, 15).map((at, slot) => ballAt(ids[slot], at))];
  }

  const newFrame = (options: FrameOptions & { rnd?: () => number } = {}): Frame => ({
    ...freshFrame(options, rack(options.rnd ?? Math.random)),
    groups: [null, null],
    kitchen: true,
    potted: [0, 0],
    visit: 0,
    bestRun: [0, 0],
    last: null,
  });

  function newDaily(random: () => number, day: string | null = null): Frame {
    const ids = withDraws(random)
      .shuffle([...SOLIDS, ...STRIPES])
      .slice(0, DAILY_BALLS);
    // scatter has to draw before newFrame does. newFrame also racks fifteen balls from the same
    // random source, and these are replaced below, so swapping the two lines would change the
    // layout that a seed gives.
    const balls = scatter(T, [ballAt(0, HOME)], ids, { fromX: 5 * R, offPockets: 18 }, random);
    const F = newFrame({ mode: "daily", rnd: random });
    return { ...F, balls, kitchen: false, isBreak: false, daily: day };
  }

  const onTable = (F: Frame, kind: string) => idsInPlay(F, (id) => group(id) === kind);

  /** The balls that a seat may hit first. */
  function targets(F: Frame, seat: number): number[] {
    const own = F.groups[seat];
    if (F.mode === "daily" || !own) return idsInPlay(F, isObjectBall);
    const left = onTable(F, own);
    // A seat whose group is cleared may hit only the 8. For a daily the list above can be empty,
    // which apply takes as a win.
    return left.length > 0 ? left : [8];
  }

  function foulOf(F: Frame, { first, potted }: ShotEvents): Foul | null {
    // The order decides which foul is reported: a scratch that touched no other ball counts as a
    // scratch. On the break any ball may be hit first.
    if (potted.includes(0)) return "scratch";
    if (first === null) return "noHit";
    return F.isBreak || targets(F, F.turn).includes(first) ? null : "wrongFirst";
  }

  function judge(F: Frame, events: ShotEvents): Verdict {
    const foul = foulOf(F, events);
    const down = events.potted.filter(isObjectBall);
    const verdict: Verdict = {
      foul,
      scratch: foul === "scratch",
      first: events.first,
      potted: [...events.potted],
      own: 0,
      opp: 0,
      assigned: null,
      continues: false,
      win: false,
      lose: false,
      respot: false,
    };
    // Every object ball counts as the player's own, even on a foul.
    if (F.mode === "daily") return { ...verdict, own: down.length };

    const held = F.groups[F.turn];
    if (events.potted.includes(8)) {
      verdict.respot = F.isBreak;
      // The group must be gone before the shot, so potting the last solid together with the 8
      // loses. The 8 also loses on a foul or while the table is open; on the break it is respotted
      // and decides nothing.
      verdict.win = !F.isBreak && !foul && held !== null && onTable(F, held).length === 0;
      verdict.lose = !F.isBreak && !verdict.win;
    }
    // The first ball down chooses the group. Potting 9, 2 and 11 on an open table assigns stripes,
    // with own 2 and opp 1, and the turn continues.
    if (!held && !foul && !verdict.lose && down.length > 0) {
      verdict.assigned = group(down[0]) === "solid" ? "solid" : "stripe";
    }
    const own = held ?? verdict.assigned;
    if (own) {
      verdict.own = down.filter((id) => group(id) === own).length;
      verdict.opp = down.length - verdict.own;
    }
    verdict.continues = !foul && !verdict.win && !verdict.lose && verdict.own > 0;
    return verdict;
  }

  /** Puts the 8 back on the foot spot, or as close behind it as possible. */
  function respotEight(F: Frame): void {
    let { x } = FOOT;
    // Moves away from the head string in steps of 0.5. The bound on x ends the search even if no
    // place was free.
    while (x < 197 && !Cue.free(T, F.balls, x, FOOT.y, 8)) x += 0.5;
    putBall(F, 8, { x, y: FOOT.y });
  }

  function apply(before: Frame, run: Run, verdict: Verdict): Frame {
    const { foul, potted, assigned, respot, own } = verdict;
    const seat = before.turn;
    const F = afterRun(Cue, before, run);
    F.last = { foul, potted: [...potted], assigned, respot, by: seat };
    // Must be cleared before freeSpot runs below, or a scratch on the break would keep the cue
    // ball behind the head string.
    F.kitchen = false;
    F.potted[seat] += own;
    if (foul) F.fouls[seat]++;
    if (respot) respotEight(F);
    if (assigned) {
      F.groups[seat] = assigned;
      F.groups[1 - seat] = other(assigned);
    }
    if (verdict.win || verdict.lose) {
      // Losing hands the frame to the other seat. Returning here leaves the turn and the run
      // counts as they were.
      return { ...F, over: true, winner: verdict.win ? seat : 1 - seat, inHand: false };
    }

    if (F.mode === "daily") {
      // The winner is set before the shot limit is checked, so clearing the table with shot 30
      // still wins. Running out of shots ends the frame without setting a winner.
      if (targets(F, 0).length === 0) F.winner = 0;
      F.over = F.winner === 0 || F.shots >= DAILY_MAX;
    } else if (verdict.continues) {
      F.visit += own;
      F.bestRun[seat] = Math.max(F.bestRun[seat], F.visit);
    } else {
      F.turn = 1 - seat;
      F.visit = 0;
    }
    F.inHand = foul !== null;
    // Follows respotEight, so that the search for a free place takes the returned 8 into account.
    if (verdict.scratch) putBall(F, 0, placing.freeSpot(F, HOME.x, HOME.y));
    return F;
  }

  /** Whether a stored value is a frame that can be resumed. */
  function isFrame(stored: unknown): stored is Frame {
    if (!isOpenFrame(T, (id) => id <= 15, stored)) return false;
    // Potting the 8 ends a normal frame or puts the ball back, so an unfinished one must have it
    // in play, while a daily must not.
    const hasEight = stored.balls.some(({ id, inPlay }) => id === 8 && inPlay);
    // Comparing as text checks the length, order and values at once. Missing groups give
    // undefined, which is not in the list and is refused.
    const groups = JSON.stringify(stored.groups);
    return (
      hasEight === (stored.mode !== "daily") &&
      ["[null,null]", '["solid","stripe"]', '["stripe","solid"]'].includes(groups) &&
      isCounts(stored.potted) &&
      isCounts(stored.bestRun) &&
      isWhole(stored.visit, 0)
    );
  }

  return {
    Cue,
    T,
    R,
    HEAD,
    FOOT,
    HOME,
    DAILY_BALLS,
    DAILY_MAX,
    ...placing,
    onTable,
    rack,
    newFrame,
    newDaily,
    targets,
    judge,
    apply,
    shoot: makeShoot(Cue, T, judge, apply),
    isFrame,
  };
}

export type Rules = ReturnType<typeof makeRules>;
