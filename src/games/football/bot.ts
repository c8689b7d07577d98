import type { Ball, Point, Shot } from "../../cue/records";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { bestOf, type Hand, noisy } from "../../game-kit/rules/shots/flicks";
import { lowestValueFor, rollOut } from "../../game-kit/rules/shots/library";
import { angleTo, distance, nearestFirst, wayTo } from "../../game-kit/rules/shots/points";
import type { Flick, Flicks } from "./flick";
import type { Match } from "./match";
import { D, discs, L, RB, RD, W } from "./pitch";

/** A flick, with the disc to use. */
export interface Choice extends Shot {
  id: number;
}

interface Search {
  discs: number; // how many discs to try, nearest to the ball first
  aims: number[]; // distances from the centre of the goal
  powers: number[];
  defend: number; // weight of threats to the bot's own goal
}

const LEVELS: Record<Level, Hand & ({ sim: false } | ({ sim: true } & Search))> = {
  easy: { sim: false, aimSd: 0.1, powSd: 0.22 },
  medium: { sim: true, discs: 3, aims: [0], powers: [0.7, 1], defend: 0, aimSd: 0.04, powSd: 0.1 },
  hard: {
    sim: true,
    discs: 5,
    aims: [-9, 0, 9],
    powers: [0.5, 0.75, 1],
    defend: 1,
    aimSd: 0.012,
    powSd: 0.05,
  },
};

/** The centre of the goal that a team defends. */
const goalOf = (team: number): Point => ({ x: W / 2, y: team === 0 ? L + D / 2 : -D / 2 });

/** How much a team's goal is threatened by the other team's discs; 0 if not at all. */
function threat(bodies: Ball[], team: number): number {
  const [ball] = bodies;
  const way = wayTo(ball, goalOf(team));
  const isBlocked = discs({ b: bodies }, team).some(({ x, y }) => {
    const along = (x - ball.x) * way.x + (y - ball.y) * way.y;
    const aside = Math.abs((x - ball.x) * way.y - (y - ball.y) * way.x);
    return along > 0 && along < way.length && aside < RD + RB + 1;
  });
  const behind = { x: ball.x - (RD + RB) * way.x, y: ball.y - (RD + RB) * way.y };
  const dangers = discs({ b: bodies }, 1 - team)
    .map((disc) => wayTo(disc, behind))
    .filter(({ x, y, length }) => length <= 90 && x * way.x + y * way.y >= 0.45)
    .map(({ length }) => (90 - length) * (1.4 - way.length / 160));
  return Math.max(0, ...dangers) * (isBlocked ? 0.35 : 1);
}

function judge({ by, goal, kickoff, balls, ev }: Flick, defend: number): number {
  if (goal >= 0 && kickoff) return -30;
  if (goal >= 0) return goal === by ? 10000 : -10000;
  const { x, y } = balls[0];
  const gained = by === 0 ? L - y : y;
  const value = gained - (Math.abs(x - W / 2) * 0.12 * gained) / L - (ev.first === null ? 12 : 0);
  return defend ? value - threat(balls, by) * defend : value;
}

/** A shot at goal, `aim` from its centre. Empty if the disc would only graze the ball. */
function strike({ b, turn }: Match, disc: Ball, aim: number, power: number): Choice[] {
  const [ball] = b;
  const way = wayTo(ball, { x: W / 2 + aim, y: goalOf(1 - turn).y });
  const reach = 0.97 * (RD + RB);
  const there = wayTo(disc, { x: ball.x - reach * way.x, y: ball.y - reach * way.y });
  if (there.x * way.x + there.y * way.y < 0.2) return [];
  return [{ id: disc.id, angle: Math.atan2(there.y, there.x), power }];
}

const straightAt = (target: Point, disc: Ball, power: number): Choice => ({
  id: disc.id,
  angle: angleTo(disc, target),
  power,
});

export function makeBot({ Cue, T, flick, run }: Flicks) {
  const travel = (power: number) => rollOut(T, Cue.speedOf(T, power));
  const powerFor = (way: number) => lowestValueFor(travel, way, 1, 30);

  /** Flicks that move a disc between the ball and the team's own goal. */
  function blocks(M: Match): Choice[] {
    const [ball] = M.b;
    const goal = goalOf(M.turn);
    const post = { x: goal.x + (ball.x - goal.x) * 0.35, y: goal.y + (ball.y - goal.y) * 0.3 };
    return nearestFirst(discs(M, M.turn), post)
      .slice(0, 2)
      .filter((disc) => distance(disc, post) > RD)
      .map((disc) => straightAt(post, disc, powerFor(distance(disc, post))));
  }

  function search(M: Match, near: Ball[], skill: Search, random: () => number): Choice {
    const candidates = near
      .slice(0, skill.discs)
      .flatMap((disc) => [
        ...skill.aims.flatMap((aim) =>
          skill.powers.flatMap((power) => strike(M, disc, aim, power)),
        ),
        ...[0.65, 1].map((power) => straightAt(M.b[0], disc, power)),
      ]);
    if (skill.defend) candidates.push(...blocks(M));

    const tryOut = ({ id, angle, power }: Choice) => {
      const trial = flick(M, id, angle, power);
      if (!trial) return Number.NEGATIVE_INFINITY;
      trial.quick = true;
      return judge(run(trial), skill.defend);
    };
    return bestOf(candidates, tryOut, random);
  }

  function firstStrike(M: Match, near: Ball[], random: () => number): Choice {
    for (const disc of near) {
      const [shot] = strike(M, disc, 0, 0.6 + 0.4 * random());
      if (shot) return shot;
    }
    return straightAt(M.b[0], near[0], 0.8);
  }

  /** Chooses a flick for the team to move. Dailies depend on the order of its random numbers. */
  function choose(M: Match, level: string, random: () => number = Math.random): Choice {
    const skill = LEVELS[readLevel(level)];
    const near = nearestFirst(discs(M, M.turn), M.b[0]);
    const meant = skill.sim ? search(M, near, skill, random) : firstStrike(M, near, random);
    return noisy(meant, skill, random);
  }

  return { LEVELS, travel, powerFor, threat, choose };
}
