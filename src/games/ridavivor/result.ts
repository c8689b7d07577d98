/*
 * Turns a ride that is over into its result: title, pay, lines and share text. recordRide works
 * out the basic pay from the distance and the coins picked up, then takes one of three paths: a
 * race if there is a bot, a plain ride if the page has no day, and a daily otherwise. The race
 * adds a bonus for a win, while a lost daily drops the basic pay.
 */
import { Tavrin } from "../../core/tavrin";
import type { Run as FrameRun, RunResult } from "../../game-kit/frames/run/run-game";
import type { GamePage } from "../../game-kit/page/page";
import { type Pay, recordDaily, shareText } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import type { Cause, Run } from "./drive";
import type { RidavivorEngine } from "./engine";
import { FINISH, type Ride } from "./ride";
import type { texts } from "./texts";

type Page = GamePage<keyof (typeof texts)["en"]>;

const ENDS = { head: "crashT", stuck: "stuckT", fuel: "emptyT", "": "crashT" } as const;
const titleOf = ({ t }: Page, cause: Cause): string => t(ENDS[cause]);

/** A time with tenths of a second, rounded down. */
const raceTime = (t: number): string =>
  Tavrin.time(1000 * t) + Tavrin.decimal((Math.floor(10 * t) % 10) / 10, 1).slice(1);

/** Works out how the bot's ride will end, without moving the bot on the page. */
function arrival(engine: RidavivorEngine, B: Run, level: Ride["level"]): Run {
  // driveOn changes the run it is given, so it gets one rebuilt from a snapshot.
  const ahead = engine.restore(engine.snapshot(B)) ?? B;
  engine.driveOn(ahead, level);
  return ahead;
}

/** Records a ride that is over and returns its result. */
export function recordRide(
  page: Page,
  engine: RidavivorEngine,
  { state, tries }: FrameRun<Ride>,
): RunResult {
  const { S, B, level } = state;
  const m = engine.metres(S);
  // Both amounts are capped. For example, 1000 metres and 16 coins give 2 + 6 + 2 = 10 coins and 6
  // + 33 = 39 points.
  const pay = {
    coins: Math.min(40, 2 + Math.floor(m / 150) + Math.floor(S.coins / 8)),
    points: Math.min(120, 6 + Math.floor(m / 30)),
  };
  // The bot may still be on the road when the player's ride ends, so its ride is driven to the end
  // before the two are compared.
  if (B) return raceResult(page, engine, state, arrival(engine, B, level), pay);
  return page.day === null ? rideResult(page, S, m, pay) : dailyResult(page, S, m, pay, tries);
}

const distance = ({ t }: Page, m: number): string => t("distM", { n: Tavrin.num(m) });

function raceResult(
  page: Page,
  engine: RidavivorEngine,
  { S, level }: Ride,
  B: Run,
  { coins, points }: Pay,
): RunResult {
  const { about, t } = page;
  const shown = (run: Run) => (run.won ? raceTime(run.t) : distance(page, engine.metres(run)));
  // Times only matter if both reach the flag; a bot that didn't loses to a player who did, however
  // long that took.
  const won = S.won && (!B.won || S.t < B.t); // the bot wins a tie
  const own = S.won ? `${S.t.toFixed(1)} ثانیه` : `${engine.metres(S)} متر`;
  return {
    won,
    title: won ? t("rcWin") : S.won ? t("rcLose") : titleOf(page, S.cause),
    coins: coins + (won ? 5 : 0),
    points: points + (won ? 15 : 0),
    lines: [
      { label: t("rcYou"), value: shown(S) },
      { label: facts(t("rcBotTime"), t(level)), value: shown(B) },
      { label: t("coinsGot"), value: Tavrin.num(S.coins) },
    ],
    shareText: shareText(about.name.fa, null, `مسابقه · ${own}`),
  };
}

/** A daily only counts if its flag is reached. Otherwise there is just a small consolation. */
function dailyResult(page: Page, S: Run, m: number, full: Pay, tries: number): RunResult {
  const { about, t, day } = page;
  // The label takes FINISH instead of m, so it doesn't show how far past the flag the car got.
  const kept = { label: distance(page, FINISH), win: true, tries };
  if (S.won) Tavrin.achievements.unlock("hr-daily");
  // Only a won ride goes through recordDaily. Spreading false adds nothing, so a lost one has no
  // onRetry key at all.
  return {
    won: S.won,
    title: S.won ? t("flagT") : titleOf(page, S.cause),
    ...(S.won ? recordDaily(about.id, day, full, kept) : { coins: 1, points: 2 }),
    lines: [
      { label: t("distance"), value: distance(page, m) },
      { label: t("coinsGot"), value: Tavrin.num(S.coins) },
      { label: t("tries"), value: Tavrin.num(tries) },
    ],
    shareText: shareText(about.name.fa, day, `${m} متر`),
    ...(S.won && { onRetry: null }),
  };
}

function rideResult(page: Page, S: Run, m: number, { coins, points }: Pay): RunResult {
  const { about, t } = page;
  const { stats, achievements, num } = Tavrin;
  if (m >= 1000) achievements.unlock("hr-1k");
  // Read this before the call to best below, or the milestone coins could be worked out from a
  // best that already includes this ride. No earlier best counts as 0.
  const before = stats.getBest(about.id, "metres") ?? 0;
  const isBest = stats.best(about.id, "metres", m, false);
  const best = stats.getBest(about.id, "metres") ?? m;
  return {
    won: null,
    title: titleOf(page, S.cause),
    note: isBest ? t("bestM", { n: num(m) }) : null,
    coins: coins + stats.milestoneCoins(before, m, 1000),
    points,
    lines: [
      { label: t("distance"), value: distance(page, m) },
      { label: t("coinsGot"), value: num(S.coins) },
      { label: t("best"), value: distance(page, best) },
    ],
    shareText: shareText(about.name.fa, null, `${m} متر`),
  };
}
