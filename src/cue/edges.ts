/*
 * Keeps balls within the table's edges and takes those that reach a pocket out of play. A table
 * with segments has only boards to bounce off; any other has cushions, jaws and pockets, checked
 * in that order. All changes are made directly in the run: positions and speeds of its balls,
 * counts of bounces, and the list of potted balls.
 */
import type { Ball, Run, Segment, Table } from "./records";
import { nearestPocket } from "./table";

/** Checks every ball against the table's edges. Even one at rest may be close enough to a pocket. */
export function meetEdges(run: Run): void {
  const { balls } = run;
  const { L, W, r, corner, segs } = run.T;
  const end = Math.max(corner, 2 * r);
  for (let i = 0; i < balls.length; i++) {
    const ball = balls[i];
    if (!ball.inPlay) continue;
    if (segs) meetBoards(run, ball, segs);
    else if (ball.x < end || ball.x > L - end || ball.y < 2 * r || ball.y > W - 2 * r) {
      // Cushions come first because they move a ball back that has overshot the edge. Otherwise
      // drops() would take it for one that went through a pocket's mouth.
      meetCushions(run, ball);
      meetJaws(run, ball);
      if (drops(run.T, ball)) pot(run, ball);
    }
  }
}

function countBounce({ ev }: Run): void {
  ev.cushions++;
  // Counts only bounces after the first contact with another ball has been recorded.
  if (ev.first !== null) ev.cushionsAfter++;
}

function meetCushions(run: Run, ball: Ball): void {
  const { L, W, r, corner, side, cushion, cushionSlide } = run.T;
  if ((ball.x < r || ball.x > L - r) && ball.y >= corner && ball.y <= W - corner) {
    const isLow = ball.x < r;
    // Mirrors the ball at the cushion line, so the way it went too far becomes way back. If r were
    // 3, x 2.6 would become 3.4.
    ball.x = 2 * (isLow ? r : L - r) - ball.x;
    // A ball that already moves inwards keeps its speed, or it would be turned back into the
    // cushion.
    if (isLow ? ball.vx < 0 : ball.vx > 0) {
      ball.vx *= -cushion;
      ball.vy *= cushionSlide;
      countBounce(run);
    }
  }
  if (ball.y >= r && ball.y <= W - r) return;
  // There is no cushion in the mouths of the corner and side pockets.
  if (ball.x < corner || ball.x > L - corner || Math.abs(ball.x - L / 2) < side / 2) return;
  const isLow = ball.y < r;
  ball.y = 2 * (isLow ? r : W - r) - ball.y;
  if (isLow ? ball.vy < 0 : ball.vy > 0) {
    ball.vy *= -cushion;
    ball.vx *= cushionSlide;
    countBounce(run);
  }
}

function meetJaws(run: Run, ball: Ball): void {
  const { L, W, r, tips } = run.T;
  // the jaws are on the cushion lines
  if (ball.x >= r && ball.x <= L - r && ball.y >= r && ball.y <= W - r) return;
  // A slide of 1 keeps the speed past the jaw; only the part towards it is turned back.
  for (let i = 0; i < tips.length; i++) bounceOff(run, ball, tips[i].x, tips[i].y, r, 1);
}

function meetBoards(run: Run, ball: Ball, segs: Segment[]): void {
  const r = ball.r ?? run.T.r;
  for (let i = 0; i < segs.length; i++) {
    const seg = segs[i];
    const y1 = seg[1];
    const y2 = seg[3];
    if (isBeyond(ball.y, y1, y2, r)) continue;
    const x1 = seg[0];
    const x2 = seg[2];
    if (isBeyond(ball.x, x1, x2, r)) continue;
    const dx = x2 - x1;
    const dy = y2 - y1;
    const squared = dx * dx + dy * dy;
    // Finds the nearest point of the board as a share of its length. From (0, 0) to (10, 0), a
    // ball at (12, 1) gives 1.2, which is limited to 1, the end (10, 0). A board without length
    // counts as its first point.
    const along = squared > 0 ? ((ball.x - x1) * dx + (ball.y - y1) * dy) / squared : 0;
    const share = Math.max(0, Math.min(1, along));
    bounceOff(run, ball, x1 + dx * share, y1 + dy * share, r, run.T.cushionSlide);
  }
}

/**
 * True if the ball is more than r past both ends on the same side, whichever end comes first.
 */
const isBeyond = (at: number, one: number, other: number, r: number): boolean =>
  (at - one > r && at - other > r) || (one - at > r && other - at > r);

/** Bounces a ball off a point closer than `r`. `slide` scales its speed past the point. */
function bounceOff(run: Run, ball: Ball, x: number, y: number, r: number, slide: number): void {
  const dx = ball.x - x;
  const dy = ball.y - y;
  if (dx * dx + dy * dy >= r * r) return;
  const distance = Math.sqrt(dx * dx + dy * dy);
  // A ball right on the point has no direction to bounce in, and dividing by the distance would
  // give useless numbers.
  if (distance < 1e-6) return;
  const nx = dx / distance;
  const ny = dy / distance;
  ball.x = x + nx * r;
  ball.y = y + ny * r;
  const away = ball.vx * nx + ball.vy * ny;
  if (away >= 0) return;
  // Both values are negative here, so subtracting `back` sends the ball away. With nx 1, vx -10
  // and a cushion of 0.8, away is -10, back is -8 and vx becomes 8.
  const back = away * run.T.cushion;
  ball.vx = (ball.vx - away * nx) * slide - back * nx;
  ball.vy = (ball.vy - away * ny) * slide - back * ny;
  countBounce(run);
}

function drops({ L, W, r, corner, pockets }: Table, { x, y }: Ball): boolean {
  if (x < 0 || x > L || y < 0 || y > W) return true; // it can only get there through a pocket's mouth
  if (x >= corner && x <= L - corner && y >= r && y <= W - r) return false;
  for (let i = 0; i < pockets.length; i++) {
    const dx = x - pockets[i].x;
    const dy = y - pockets[i].y;
    if (dx * dx + dy * dy < pockets[i].cap * pockets[i].cap) return true;
  }
  return false;
}

/**
 * The ball stays in the list at the place where it dropped, but is skipped from now on, so it is
 * potted only once. Entries of `potted` and `pockets` with the same index belong together.
 */
function pot(run: Run, ball: Ball): void {
  const pocket = nearestPocket(run.T, ball.x, ball.y);
  ball.inPlay = false;
  ball.vx = 0;
  ball.vy = 0;
  run.ev.potted.push(ball.id);
  run.ev.pockets.push(pocket);
  run.pots.push({ id: ball.id, pocket, at: run.ticks });
}
