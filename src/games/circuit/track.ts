import { wrap } from "../../game-kit/rules/wrap";

/** Size of the world. One unit is one pixel of the picture; x grows to the right, y downwards. */
export const VW = 240;
export const VH = 320;
/** Approximate distance between two samples of the centre line. */
export const SP = 3;
/** Half the road's width, including the kerb. */
export const HW = 13;
const KERB = 2.5;
/** Width of the grass between the road and the tyre wall. */
export const VERGE = 7;
/** Distance from the centre line to the face of the tyre wall. */
export const WALL = HW + VERGE;
export const WALL_WIDTH = 3;
/** Radius of the tightest bend a track may have, which a car at full lock can still take. */
export const RMIN = 30;

const MIN_BORDER = 22; // between the centre line and the world's border
const DEFAULT_RADIUS = 40; // of corners
const LENGTH = { least: 450, most: 1100 };
const MIN_SEPARATION = 2 * WALL + 6; // between two stretches, so that cars can't switch over
const SAME_STRETCH = 80; // points closer than this along the track are part of the same stretch

/** A corner of the polygon that a track is drawn from, and the radius of the arc that rounds it. */
export type Corner = readonly [x: number, y: number, radius?: number];

/** A point of the centre line. Angles grow clockwise from the x axis, in radians. */
export interface Sample {
  x: number;
  y: number;
  ang: number; // driving direction
  s: number; // distance from the start line, along the track
}

export interface TrackCheck {
  minR: number; // radius of the tightest bend
  minSep: number; // smallest distance between two stretches
  inside: boolean; // whether the whole track fits into the world
  ok: boolean;
}

export interface Track {
  pts: Sample[]; // in driving order, from the start line on
  n: number;
  L: number; // length of a lap
  step: number; // distance between two samples
  check: TrackCheck;
}

/** The result for a polygon whose corners can't be rounded. */
export interface NoTrack {
  bad: true;
  check: TrackCheck;
}

/** The surfaces on either side of the centre line, from the inside out. */
const SURFACES = ["road", "kerb", "grass", "wall", "out"] as const;
/** Distance from the centre line to the outer edge of each surface. */
const EDGES = [HW - KERB, HW, WALL, WALL + WALL_WIDTH, Number.POSITIVE_INFINITY];

export type Surface = (typeof SURFACES)[number];

export interface Spot {
  kind: Surface;
  i: number; // index of the nearest sample
  d: number; // distance from the centre line
  a: number; // distance ahead of the sample
}

interface Place {
  x: number;
  y: number;
}

/** Adds or subtracts full turns to bring an angle between -π and π. */
export const wrapAng = (angle: number): number =>
  angle - 2 * Math.PI * Math.round(angle / (2 * Math.PI));

/** Builds a track from a polygon by rounding each corner into an arc. */
export function build(ctrl: readonly Corner[]): Track | NoTrack {
  const loop = rounded(ctrl);
  if (!loop) return { bad: true, check: { ok: false, minR: 0, minSep: 0, inside: false } };
  const { points, length } = sampled(loop);
  const n = points.length;
  const step = length / n;
  const headings = points.map((_, i) => {
    const from = points[(i + n - 1) % n];
    const to = points[(i + 1) % n];
    return Math.atan2(to.y - from.y, to.x - from.x);
  });
  const start = straightest(headings);
  const pts = points.map((_, i) => {
    const k = (start + i) % n;
    return { x: points[k].x, y: points[k].y, ang: headings[k], s: i * step };
  });
  const line = { pts, n, L: length, step };
  return { ...line, check: check(line) };
}

/** Returns closely spaced points on the corners' arcs; null if two arcs don't fit on their edge. */
function rounded(ctrl: readonly Corner[]): Place[] | null {
  const n = ctrl.length;
  const edges = ctrl.map(([x, y], i) => {
    const [fromX, fromY] = ctrl[(i + n - 1) % n];
    const length = Math.hypot(x - fromX, y - fromY);
    return { length, x: (x - fromX) / length, y: (y - fromY) / length };
  });
  if (edges.some(({ length }) => !(length >= 1e-6))) return null;

  const arcs = ctrl.map(([x, y, radius], i) => {
    const r = radius || DEFAULT_RADIUS;
    const into = edges[i];
    const out = edges[(i + 1) % n];
    const turn = Math.atan2(into.x * out.y - into.y * out.x, into.x * out.x + into.y * out.y);
    return { x, y, r, into, turn, tangent: r * Math.tan(Math.abs(turn) / 2) };
  });
  const fits = arcs.every(
    ({ tangent }, i) => tangent + arcs[(i + n - 1) % n].tangent <= edges[i].length - 4,
  );
  return fits ? arcs.flatMap(arcPoints) : null;
}

interface Arc extends Place {
  r: number;
  into: Place; // unit vector towards the corner
  turn: number;
  tangent: number; // distance from the corner to the arc's ends
}

function arcPoints({ x, y, r, into, turn, tangent }: Arc): Place[] {
  const side = turn >= 0 ? 1 : -1;
  const firstX = x - tangent * into.x;
  const firstY = y - tangent * into.y;
  const centreX = firstX - r * side * into.y;
  const centreY = firstY + r * side * into.x;
  const from = Math.atan2(firstY - centreY, firstX - centreX);
  const steps = Math.max(2, Math.ceil((Math.abs(turn) * r) / 1.5));
  return Array.from({ length: steps + 1 }, (_, k) => ({
    x: centreX + r * Math.cos(from + (turn * k) / steps),
    y: centreY + r * Math.sin(from + (turn * k) / steps),
  }));
}

/** Places evenly spaced points along a closed line, about `SP` apart. */
function sampled(loop: Place[]): { points: Place[]; length: number } {
  const lengths = loop.map((from, i) => {
    const to = loop[(i + 1) % loop.length];
    return Math.hypot(to.x - from.x, to.y - from.y);
  });
  const length = lengths.reduce((sum, part) => sum + part, 0);
  const n = Math.round(length / SP);
  const points: Place[] = [];
  let part = 0;
  let behind = 0; // the length of the parts before this one
  for (let i = 0; i < n; i++) {
    const s = (i * length) / n;
    while (part < loop.length - 1 && behind + lengths[part] < s) behind += lengths[part++];
    const from = loop[part];
    const to = loop[(part + 1) % loop.length];
    const share = (s - behind) / (lengths[part] || 1e-9);
    points.push({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
  }
  return { points, length };
}

/** Returns the sample around which the track is straightest, where the cars start. */
function straightest(headings: number[]): number {
  const n = headings.length;
  const bends = headings.map((ang, i) => Math.abs(wrapAng(headings[(i + 1) % n] - ang)));
  let best = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let i = 0; i < n; i++) {
    let bend = 0;
    for (let j = -8; j <= 8 && bend < least - 1e-9; j++) bend += bends[(i + j + n) % n];
    if (bend >= least - 1e-9) continue;
    least = bend;
    best = i;
  }
  return best;
}

/** Checks that no bend is too tight, and no stretch too near another one or the border. */
export function check({ pts, n, L, step }: Omit<Track, "check">): TrackCheck {
  let minR = Number.POSITIVE_INFINITY;
  for (let i = 0; i < n; i++) {
    const bend = Math.abs(wrapAng(pts[(i + 5) % n].ang - pts[i].ang));
    if (bend > 1e-6) minR = Math.min(minR, (5 * step) / bend);
  }
  const inside = pts.every(
    ({ x, y }) =>
      x >= MIN_BORDER && x <= VW - MIN_BORDER && y >= MIN_BORDER && y <= VH - MIN_BORDER,
  );

  const far = Math.ceil(SAME_STRETCH / step);
  let minSep = Number.POSITIVE_INFINITY;
  for (let i = 0; i < n; i++) {
    const { x, y } = pts[i];
    const last = Math.min(n - 1, i + n - far);
    for (let j = i + far; j <= last; ) {
      const dx = pts[j].x - x;
      const dy = pts[j].y - y;
      const apart = Math.sqrt(dx * dx + dy * dy);
      minSep = Math.min(minSep, apart);
      j += Math.max(1, Math.floor((apart - minSep) / step)); // skips samples that can't be nearer
    }
  }
  const fits = L >= LENGTH.least && L <= LENGTH.most;
  return { minR, minSep, inside, ok: minR >= RMIN && minSep >= MIN_SEPARATION && inside && fits };
}

/**
 * Returns the sample nearest to a point. A `span` limits the search to that many samples before and
 * after `i`.
 */
export function nearest({ pts, n }: Track, x: number, y: number, i = 0, span = 0): number {
  const first = span ? i - span : 0;
  const last = span ? i + span : n - 1;
  let best = 0;
  let least = Number.POSITIVE_INFINITY;
  for (let j = first; j <= last; j++) {
    const k = span ? wrap(j, n) : j;
    const dx = x - pts[k].x;
    const dy = y - pts[k].y;
    const distance = dx * dx + dy * dy;
    if (distance >= least) continue;
    least = distance;
    best = k;
  }
  return best;
}

/** Returns how far a point is to the right of a sample in driving direction; negative for left. */
export function lateral({ pts }: Track, i: number, x: number, y: number): number {
  const { ang, x: fromX, y: fromY } = pts[i];
  return -Math.sin(ang) * (x - fromX) + Math.cos(ang) * (y - fromY);
}

/** Returns how far a point is ahead of a sample. */
export function along({ pts }: Track, i: number, x: number, y: number): number {
  const { ang, x: fromX, y: fromY } = pts[i];
  return Math.cos(ang) * (x - fromX) + Math.sin(ang) * (y - fromY);
}

/** Returns the position `s` along the track and `d` to the right of its centre line. */
export function at({ pts, n, L, step }: Track, s: number, d: number) {
  const along = wrap(s, L);
  const i = Math.min(n - 1, Math.floor(along / step)); // rounding can give n just before the start
  const from = pts[i];
  const to = pts[(i + 1) % n];
  const share = (along - from.s) / step;
  const ang = from.ang + wrapAng(to.ang - from.ang) * share;
  return {
    x: from.x + (to.x - from.x) * share - Math.sin(ang) * d,
    y: from.y + (to.y - from.y) * share + Math.cos(ang) * d,
    ang,
    i,
  };
}

/** Returns the surface at a point. */
export function surface(track: Track, x: number, y: number): Spot {
  const i = nearest(track, x, y);
  const across = Math.abs(lateral(track, i, x, y));
  const ahead = along(track, i, x, y);
  const straight = Math.sqrt(across * across + ahead * ahead);
  // on the outside of a bend, a point may not be level with any sample
  const d = straight > across + track.step ? straight : across;
  return { kind: kindAt(d), i, d, a: ahead };
}

/** Returns the index of the surface at a distance from the centre line, from 0 for the road. */
export function bandAt(d: number): number {
  let band = 0;
  while (d > EDGES[band]) band++;
  return band;
}

export const kindAt = (d: number): Surface => SURFACES[bandAt(d)];
