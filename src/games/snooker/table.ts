import type { CueLibrary } from "../../cue/cue";
import type { Ball, Point } from "../../cue/records";
import {
  ballAt,
  type FrameOptions,
  freshFrame,
  makePlacing,
  putBall,
  scatter,
  triangle,
} from "../../game-kit/rules/shots/pool-frame";
import { COLOURS, type Frame, value } from "./frame";

const R = 2;
const DAILY_REDS = 3;

/** The table with its D and spots, and the functions that place balls on it. */
export function makeTable(Cue: CueLibrary) {
  const T = Cue.table({ radius: R, cornerMouth: 5, sideMouth: 6.8 });
  const MID = T.W / 2;
  const BAULK = 0.2065 * T.L; // x of the baulk line
  const DR = 0.0818 * T.L; // radius of the D
  const CUE_HOME = { x: BAULK - 5, y: MID + 7 };
  /** The spots of the colours, by value. */
  const SPOT: Record<number, Point> = {
    2: { x: BAULK, y: MID + DR },
    3: { x: BAULK, y: MID - DR },
    4: { x: BAULK, y: MID },
    5: { x: T.L / 2, y: MID },
    6: { x: 0.75 * T.L, y: MID },
    7: { x: 0.909 * T.L, y: MID },
  };

  const inD = (x: number, y: number) => x <= BAULK && (x - BAULK) ** 2 + (y - MID) ** 2 <= DR * DR;

  const placing = makePlacing<Frame>((F, x, y) => inD(x, y) && Cue.free(T, F.balls, x, y, 0), {
    gap: 0.5,
    below: 2 * DR,
    directions: 24,
    otherwise: { x: BAULK - DR + R, y: MID },
  });

  const rack = (reds: number): Ball[] =>
    triangle({ x: SPOT[6].x + 2 * R + 0.3, y: MID }, R, reds).map((at, i) => ballAt(i + 1, at));

  const withoutReds = () => [
    ballAt(0, CUE_HOME),
    ...COLOURS.map((id) => ballAt(id, SPOT[value(id)])),
  ];

  function newFrame(options: FrameOptions & { reds?: number } = {}): Frame {
    const reds = Math.max(1, Math.min(15, Math.round(options.reds || 6)));
    return {
      ...freshFrame(options, [...withoutReds(), ...rack(reds)]),
      reds,
      scores: [0, 0],
      brk: 0,
      best: [0, 0],
      phase: "red",
      next: 2,
      shootout: false,
      last: null,
    };
  }

  function newDaily(random: () => number, day: string | null = null): Frame {
    const ids = rack(DAILY_REDS).map(({ id }) => id);
    const balls = scatter(T, withoutReds(), ids, { fromX: BAULK + 10, offPockets: 16 }, random);
    return { ...newFrame({ mode: "daily", reds: DAILY_REDS }), balls, isBreak: false, daily: day };
  }

  /**
   * Yields where a colour may be re-spotted: on its own spot, on the other spots from the highest
   * down, then along its line, first towards the top cushion and then away from it.
   */
  function* placesOf(id: number) {
    const own = SPOT[value(id)];
    yield own;
    for (let worth = 7; worth >= 2; worth--) yield SPOT[worth];
    for (let x = own.x + 0.25; x < T.L - R; x += 0.25) yield { x, y: own.y };
    for (let x = own.x - 0.25; x > R; x -= 0.25) yield { x, y: own.y };
  }

  function freePlace(F: Frame, id: number): Point {
    for (const place of placesOf(id)) if (Cue.free(T, F.balls, place.x, place.y, id)) return place;
    return SPOT[value(id)];
  }

  const respot = (F: Frame, id: number) => putBall(F, id, freePlace(F, id));

  return {
    Cue,
    T,
    R,
    BAULK,
    DR,
    SPOT,
    CUE_HOME,
    DAILY_REDS,
    ...placing,
    inD,
    rack,
    newFrame,
    newDaily,
    respot,
  };
}

export type SnookerTable = ReturnType<typeof makeTable>;
