import type { Random } from "../../game-kit/rules/draws";
import { isComingTo, type Match, type Plan, PW, predictX, V0, W } from "./table";

interface Skill {
  speed: number; // of its paddle
  err: number; // its largest error when the ball is as fast as a serve
  react: number; // reaction time in seconds
  predict: boolean; // whether it works out where the ball will arrive, rather than follow it
  aim: number; // chance that it plays away from the other paddle
}

const BOT: Record<string, Skill> = {
  easy: { speed: 230, err: 34, react: 0.3, predict: false, aim: 0 },
  medium: { speed: 320, err: 20, react: 0.16, predict: true, aim: 0.35 },
  hard: { speed: 440, err: 13, react: 0.08, predict: true, aim: 0.8 },
};

export const skillOf = ({ level }: Plan): Skill => BOT[level] ?? BOT.medium;

/** Lets a bot plan when the ball has turned towards it. Dailies depend on the order of its draws. */
export function plan(S: Match, seat: number, random: Random): void {
  const bot = S.bot[seat];
  if (!bot) return;
  const { err, aim, react } = skillOf(bot);
  bot.delay = react;
  bot.off = (2 * random() - 1) * err * (S.ball.speed / V0) ** 1.6;
  if (aim > 0 && random() < aim) {
    const away = S.pad[1 - seat].x > W / 2 ? -1 : 1;
    bot.off += away * (PW / 2) * (0.45 + 0.35 * random());
  }
}

/** The x that a bot's paddle moves to; null while it stays where it is. */
export function botTarget(S: Match, seat: number, bot: Plan): number | null {
  const { ball } = S;
  if (S.phase !== "play" || !isComingTo(ball, seat)) return W / 2 + (ball.x - W / 2) * 0.25;
  if (bot.delay > 0) return null;
  const crossing = skillOf(bot).predict ? predictX(S, seat) : ball.x;
  return crossing === null ? null : crossing - bot.off;
}
