import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";

/** The pins that each ball of a frame knocked down. */
export type Frame = number[];

export interface Bowling {
  frames: Frame[][]; // by player
  turn: number;
  frame: number; // 0 to 9
  standing: boolean[];
  done: boolean;
}

const fullRack = (): boolean[] => Array(10).fill(true);
const sum = (balls: number[]) => balls.reduce((all, pins) => all + pins, 0);

export const newGame = (players: number): Bowling => ({
  frames: Array.from({ length: players }, () => []),
  turn: 0,
  frame: 0,
  standing: fullRack(),
  done: false,
});

/** Returns what the sheet shows for ball `k` of frame `i`. */
export function mark(balls: Frame, i: number, k: number): string {
  if (k >= balls.length) return "";
  const isFresh = k === 0 || (i === 9 && ["X", "/"].includes(mark(balls, i, k - 1)));
  if (isFresh && balls[k] === 10) return "X";
  if (!isFresh && balls[k - 1] + balls[k] === 10) return "/";
  return balls[k] === 0 ? "-" : String(balls[k]);
}

function isComplete(balls: Frame, i: number): boolean {
  if (i < 9) return balls.length === 2 || balls[0] === 10;
  return balls.length === 3 || (balls.length === 2 && sum(balls) < 10);
}

/** Adds a ball to a copy of the sheet, and returns it with the ball's result; null after the end. */
export function roll(S: Bowling, down: boolean[]) {
  if (S.done) return null;
  const standing = S.standing.map((isStanding, i) => isStanding && !down[i]);
  const count = S.standing.filter((isStanding, i) => isStanding && down[i]).length;
  const state = { ...S, frames: S.frames.map((frames) => frames.map((balls) => [...balls])) };
  const balls = [...(S.frames[S.turn][S.frame] ?? []), count];
  const isEnded = isComplete(balls, S.frame);
  state.frames[S.turn][S.frame] = balls;
  state.standing = isEnded || !standing.includes(true) ? fullRack() : standing;
  if (isEnded) passTurn(state);
  const shown = mark(balls, S.frame, balls.length - 1);
  return { state, count, strike: shown === "X", spare: shown === "/" };
}

function passTurn(S: Bowling): void {
  S.turn = (S.turn + 1) % S.frames.length;
  if (S.turn > 0) return;
  if (S.frame < 9) S.frame++;
  else S.done = true;
}

/** Returns one player's running totals; null for frames that depend on balls still to come. */
export function score(frames: Frame[]): (number | null)[] {
  const totals: (number | null)[] = Array(10).fill(null);
  let running = 0;
  for (const [i, balls] of frames.entries()) {
    const wanted = sum(balls) >= 10 ? 3 : 2;
    const counted = frames.slice(i).flat().slice(0, wanted);
    if (counted.length < wanted) break;
    running += sum(counted);
    totals[i] = running;
  }
  return totals;
}

export const total = (frames: Frame[]): number =>
  Math.max(...score(frames).map((running) => running ?? 0));

const isFrame = (stored: unknown): stored is Frame =>
  isList(stored, (pins) => isWhole(pins, 0, 10)) && isWhole(stored.length, 1, 3);

/** Whether a stored value is an unfinished game for this number of players. */
export function isUnderWay(stored: unknown, players: number): stored is Bowling {
  const { frames, turn, frame, standing, done } = fieldsOf(stored) ?? {};
  if (!isWhole(frame, 0, 9) || !isWhole(turn, 0, players - 1) || done !== false) return false;

  function isSheet(sheet: unknown, seat: number): boolean {
    const ended = Number(frame) + Number(seat < Number(turn));
    return (
      isList(sheet, isFrame) &&
      isWhole(sheet.length, ended, ended + Number(seat === turn)) &&
      sheet.every((balls, i) => isComplete(balls, i) === i < ended)
    );
  }

  return (
    isList(standing, (isStanding) => typeof isStanding === "boolean") &&
    standing.length === 10 &&
    standing.includes(true) &&
    Array.isArray(frames) &&
    frames.length === players &&
    frames.every(isSheet)
  );
}
