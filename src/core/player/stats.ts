import { addDays, dateKey, isDayKey, keyToDate } from "../days";
import { own } from "../own";
import {
  type AppStore,
  type DailyRecord,
  type GameStats,
  readDay,
  type StatsRecord,
} from "./state";

interface StatsNeeds {
  league: { add(points: number): number };
  coins: { add(amount: number, silent: boolean): void };
  achievements: { check(): void };
  bump(counter: string): void;
}

export interface Play {
  gameId: string;
  won: boolean;
  continued?: boolean; // continues a game that has already been counted
  timeMs?: number;
  points?: number;
  coins?: number;
}

const KEEP_DAYS = 14; // daily totals are kept for this many days before today
const MILESTONE_COINS = 5;
const SATURDAY = 6;
const MONDAY = 1;

export function makeStats(core: StatsNeeds, app: AppStore) {
  const get = (): StatsRecord => app.state.stats;

  /** Returns a game's record, creating it if necessary. */
  function game(id: string): GameStats {
    const { byGame } = get();
    byGame[id] ??= { plays: 0, wins: 0, timeMs: 0, best: {} };
    return byGame[id];
  }

  /** Counts a finished game, and pays its points and coins. */
  function record(play: Play): { points: number; coins: number } {
    const { gameId, won, continued } = play;
    const timeMs = Math.max(0, play.timeMs || 0);
    const coins = play.coins || 0;
    const stats = get();
    const mine = game(gameId);
    const plays = continued ? 0 : 1;
    const wins = won && !continued ? 1 : 0;
    mine.plays += plays;
    stats.plays += plays;
    mine.wins += wins;
    mine.timeMs += timeMs;
    stats.timeMs += timeMs;
    addToDay(gameId, plays, wins, timeMs);
    touchStreak();
    app.saveStats();
    const points = core.league.add(play.points || 0);
    if (coins) core.coins.add(coins, true);
    core.achievements.check();
    return { points, coins };
  }

  function addToDay(gameId: string, plays: number, wins: number, timeMs: number): void {
    const stats = get();
    const now = new Date();
    const today = dateKey(now);
    stats.days ??= {};
    stats.days[today] ??= { p: 0, t: 0, w: 0, g: [] };
    const day = stats.days[today];
    day.p += plays;
    day.t += timeMs;
    day.w += wins;
    if (!day.g.includes(gameId)) day.g.push(gameId);
    const oldest = addDays(now, -KEEP_DAYS);
    for (const key of Object.keys(stats.days)) {
      if (keyToDate(key) < oldest) delete stats.days[key];
    }
  }

  function touchStreak(): void {
    const { streak } = get();
    const now = new Date();
    const today = dateKey(now);
    // today has already been counted, even if the clock has been set back since
    if (streak.last >= today && isDayKey(streak.last)) {
      const tomorrow = dateKey(addDays(now, 1));
      // more than a change of time zone: the clock was wrong
      if (streak.last > tomorrow) streak.last = today;
      return;
    }
    streak.count = streak.last === dateKey(addDays(now, -1)) ? streak.count + 1 : 1;
    streak.last = today;
    streak.best = Math.max(streak.best, streak.count);
  }

  /** Stores a value if it beats the stored one. Returns whether it did. */
  function best(gameId: string, key: string, value: number, lowerIsBetter = false): boolean {
    const bests = game(gameId).best;
    const old = bests[key] ?? null;
    if (old !== null && !(lowerIsBetter ? value < old : value > old)) return false;
    bests[key] = value;
    app.saveStats();
    return true;
  }

  /** The results of a day, by game id. The day may come from the page's address. */
  const dailyOf = (day: string): Record<string, DailyRecord> =>
    own(get().daily, day) ? readDay(get().daily[day]) : {};

  const dailyDone = (gameId: string, day: string): boolean => own(dailyOf(day), gameId);

  /** Records the result of a game's daily challenge. Returns false if the day already has one. */
  function daily(gameId: string, day: string, payload: Partial<DailyRecord>): boolean {
    if (dailyDone(gameId, day)) return false;
    core.bump("dailyDone");
    const stats = get();
    const result: DailyRecord = { at: Date.now(), ...payload };
    // copied, because a plain assignment would lose a day called `__proto__`
    stats.daily = { ...stats.daily, [day]: { ...dailyOf(day), [gameId]: result } };
    app.saveStats();
    core.achievements.check();
    return true;
  }

  /** Adds up the totals of a week: the one that contains `from`, or `back` weeks earlier. */
  function week(back = 0, from: Date | number = Date.now()) {
    const firstWeekday = app.state.settings.lang === "fa" ? SATURDAY : MONDAY;
    const now = new Date(from);
    const start = addDays(now, -((now.getDay() - firstWeekday + 7) % 7) - 7 * back);
    const sum = { from: dateKey(start), plays: 0, timeMs: 0, wins: 0, days: 0, games: 0 };
    const games = new Set<string>();
    for (let i = 0; i < 7; i++) {
      const day = get().days?.[dateKey(addDays(start, i))];
      if (!day) continue;
      sum.plays += day.p;
      sum.timeMs += day.t;
      sum.wins += day.w;
      if (day.p || day.t) sum.days++;
      for (const id of day.g) games.add(id);
    }
    sum.games = games.size;
    return sum;
  }

  /** Returns the coins for the milestones, one every `step`, passed for the first time. */
  function milestoneCoins(previousBest: unknown, reached: unknown, step: number): number {
    const before = distance(previousBest);
    const now = distance(reached);
    if (!(step > 0) || now <= before) return 0;
    return MILESTONE_COINS * (Math.floor(now / step) - Math.floor(before / step));
  }

  return {
    get,
    game,
    record,
    best,
    getBest: (gameId: string, key: string): number | undefined => get().byGame[gameId]?.best[key],
    daily,
    dailyDone,
    dailyOf,
    week,
    milestoneCoins,
  };
}

const distance = (value: unknown): number => Math.max(0, Number(value) || 0);
