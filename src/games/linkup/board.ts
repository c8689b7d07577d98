import { isWhole } from "../../game-kit/rules/checks";

export const SIZES = { s: 4, m: 5, l: 6 };
export type SizeKey = keyof typeof SIZES;
export const SIZE_KEYS = Object.keys(SIZES) as SizeKey[];

export const FREE = -1;

/** Team 0, orange, connects top and bottom; team 1, blue, connects left and right. */
export const TEAMS = [0, 1];
export const team = (seat: number): number => seat % 2;

export interface LinkUpState {
  size: SizeKey;
  n: number; // dots along each edge
  seats: 2 | 4;
  own: number[]; // the team that holds each crossing, or FREE
  turn: number; // a seat
  winner: number; // a team; -1 while the game is running
  plies: number;
  last: number; // the crossing taken last; -1 for none
}

/** A board of M by M points, numbered row by row. Points with an odd row + column are dots. */
export interface Geometry {
  n: number;
  M: number;
  cells: [row: number, column: number][]; // of each crossing
  at: Record<number, number | undefined>; // the crossing at a point
  // by team:
  ends: number[][][]; // by crossing: the two dots that the team's link there connects
  dots: number[][];
  starts: number[][];
  goals: number[][];
  around: [crossing: number, far: number][][][]; // by dot: its possible links and their far dots
}

function measure(n: number): Geometry {
  const M = 2 * n + 1;
  const points = Array.from({ length: M * M }, (_, point) => point);
  const placeOf = (point: number): [number, number] => [Math.floor(point / M), point % M];
  const crossings = points.filter(
    (point) => point % 2 === 0 && placeOf(point).every((line) => isWhole(line, 1, M - 2)),
  );
  const dots = TEAMS.map((side) =>
    points.filter((point) => point % 2 === 1 && placeOf(point)[side] % 2 === 0),
  );
  const onLine = (line: number) =>
    TEAMS.map((side) => dots[side].filter((dot) => placeOf(dot)[side] === line));
  const ends = TEAMS.map((side) =>
    crossings.map((point) => {
      const reach = dots[side].includes(point - 1) ? 1 : M;
      return [point - reach, point + reach];
    }),
  );
  const around = ends.map((links) => {
    const touching = points.map((): [number, number][] => []);
    links.forEach(([one, other], crossing) => {
      touching[one].push([crossing, other]);
      touching[other].push([crossing, one]);
    });
    return touching;
  });
  const at: Geometry["at"] = {};
  crossings.forEach((point, crossing) => {
    at[point] = crossing;
  });
  return {
    n,
    M,
    cells: crossings.map(placeOf),
    at,
    ends,
    dots,
    starts: onLine(0),
    goals: onLine(M - 1),
    around,
  };
}

const known: Record<number, Geometry> = {};

export const geom = (n: number): Geometry => (known[n] ??= measure(n));

export const free = ({ own }: LinkUpState): number[] =>
  own.flatMap((holder, crossing) => (holder === FREE ? crossing : []));
