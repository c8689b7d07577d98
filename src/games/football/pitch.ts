import type { Ball, Segment } from "../../cue/records";

// y increases towards the bottom end, which belongs to team 0.
export const W = 100;
export const L = 175;
export const D = 9; // depth of a goal
export const MOUTH = 32;
export const G0 = (W - MOUTH) / 2; // x of the posts
export const G1 = (W + MOUTH) / 2;
export const RD = 5.5; // radius of a disc
export const MD = 2; // mass of a disc
export const RB = 3; // radius of the ball
export const MB = 1; // mass of the ball
export const PULL = 42; // how far to pull for full power

const end = (line: number, back: number): Segment[] => [
  [0, line, G0, line],
  [G1, line, W, line],
  [G0, line, G0, back],
  [G0, back, G1, back],
  [G1, back, G1, line],
];

export const SEGS: Segment[] = [[0, 0, 0, L], [W, 0, W, L], ...end(0, -D), ...end(L, L + D)];

export const FORM_IDS = ["2-2", "1-2-1", "3-1", "1-3"] as const;
export type FormId = (typeof FORM_IDS)[number];

type Places = [x: number, y: number][];

/** Positions of the bottom team, keeper first: normally, and when it kicks off. */
// biome-ignore format: a table
export const FORMS: Record<FormId, { base: Places; kick: Places }> = {
  "2-2": {
    base: [[50, 164], [28, 142], [72, 142], [24, 111], [76, 111]],
    kick: [[50, 164], [28, 142], [72, 142], [50, 102], [20, 107]],
  },
  "1-2-1": {
    base: [[50, 164], [50, 143], [22, 125], [78, 125], [50, 110]],
    kick: [[50, 164], [50, 143], [22, 125], [78, 125], [50, 102]],
  },
  "3-1": {
    base: [[50, 164], [22, 143], [50, 146], [78, 143], [50, 112]],
    kick: [[50, 164], [22, 143], [50, 146], [78, 143], [50, 102]],
  },
  "1-3": {
    base: [[50, 164], [50, 140], [18, 112], [50, 111], [82, 112]],
    kick: [[50, 164], [50, 140], [18, 112], [50, 102], [82, 112]],
  },
};
export const { base: BASE, kick: KICK } = FORMS["2-2"];

export const readForm = (stored: unknown): FormId => FORM_IDS.find((id) => id === stored) ?? "2-2";

/** The formations of both teams. */
export const readForms = (stored: unknown): FormId[] =>
  [0, 1].map((team) => readForm(Array.isArray(stored) && stored[team]));

/** The team of a disc: 0 for discs 1 to 5, 1 for discs 6 to 10. The ball is 0 and returns -1. */
export function teamOf(id: number): number {
  if (id === 0) return -1;
  return id <= 5 ? 0 : 1;
}

export const body = (id: number, x: number, y: number): Ball => ({
  id,
  x,
  y,
  vx: 0,
  vy: 0,
  inPlay: true,
  r: id === 0 ? RB : RD,
  m: id === 0 ? MB : MD,
});

export const discs = ({ b }: { b: Ball[] }, team: number): Ball[] =>
  b.filter(({ id }) => teamOf(id) === team);

export const byId = (bodies: Ball[], id: number): Ball | null =>
  bodies.find((one) => one.id === id) ?? null;

export const powerOf = (pull: number): number => Math.max(0, Math.min(1, pull / PULL));

export function lineup(kicker: number, form?: readonly string[]): Ball[] {
  const [bottom, top] = readForms(form).map(
    (id, team) => FORMS[id][team === kicker ? "kick" : "base"],
  );
  const places = [[W / 2, L / 2], ...bottom, ...top.map(([x, y]) => [W - x, L - y])];
  return places.map(([x, y], id) => body(id, x, y));
}
