import type { Random } from "../../game-kit/rules/draws";
import { comesTo, type Match, type Plan, PW, predictX, V0, W } from "./table";

interface Skill {
  speed: number; // of its paddle
  err: number; // its largest error at the speed of a serve
  react: number; // seconds
  predict: boolean; // it reads the ball's path, and does not just follow the ball
  aim: number; // the chance that it plays away from the other paddle
}

const BOT: Record<string, Skill> = {
  easy: { speed: 230, err: 34, react: 0.3, predict: false, aim: 0 },
  medium: { speed: 320, err: 20, react: 0.16, predict: true, aim: 0.35 },
  hard: { speed: 440, err: 13, react: 0.08, predict: true, aim: 0.8 },
};

export const skillOf = ({ level }: Plan): Skill => BOT[level] ?? BOT.medium;

/** The ball has turned towards a seat: a bot there plans. Dailies hang on the order of its draws. */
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

/** The x that a bot's paddle makes for; null while it stands still. */
export function botTarget(S: Match, seat: number, bot: Plan): number | null {
  const { ball } = S;
  if (S.phase !== "play" || !comesTo(ball, seat)) return W / 2 + (ball.x - W / 2) * 0.25;
  if (bot.delay > 0) return null;
  const crossing = skillOf(bot).predict ? predictX(S, seat) : ball.x;
  return crossing === null ? null : crossing - bot.off;
}
