import { addDays, dateKey, isDayKey, keyToDate } from "../days";
import { clamp, rng } from "../random";
import type { AppStore, LeagueRecord } from "./state";

interface LeagueNeeds {
  t(key: "you"): string;
  achievements: { unlock(id: string): void };
  cloud: { score(points: number): unknown } | null;
}

export interface Tier {
  id: number; // 1 to 5
  key: string; // text key of its name
  color: string;
  up: number; // weekly points needed to be promoted, -1 in the highest tier
  down: number; // weekly points needed not to be demoted, -1 in the lowest tier
}

export interface LeagueRow {
  id: string;
  name: string;
  country: string; // region code or empty
  points: number;
  me: boolean;
  rank: number;
}

const TIERS: readonly Tier[] = [
  { id: 1, key: "bronze", color: "#B08050", up: 300, down: -1 },
  { id: 2, key: "silver", color: "#9AA3AB", up: 700, down: 150 },
  { id: 3, key: "gold", color: "#D9A441", up: 1400, down: 420 },
  { id: 4, key: "diamond", color: "#6BB6C4", up: 2600, down: 950 },
  { id: 5, key: "legend", color: "#A57BD1", up: -1, down: 1900 },
];
const TIER_AWARDS = ["tier-silver", "tier-gold", "tier-diamond", "tier-legend"]; // from tier 2 on

const RIVALS = 19;
const RIVAL_NAMES =
  "آرش نیلوفر کاوه مهسا بهرام رؤیا سامان پریسا تورج شیرین Lena Mateo Yuki Omar Ingrid Diego " +
  "Anya Kwame Sofia Noor رستم گلنار Hugo Mira Tariq Elif Jonas Priya";
const RIVAL_COUNTRIES = "IR IR IR DE ES JP EG SE MX TR IN BR FR GH IT NL";
const TOP_TIER_TARGET = 3200;

const WEEK_MS = 7 * 86_400_000;
const HISTORY_LENGTH = 12; // seasons

/** Midnight at the start of the Saturday on which the current season began. */
function seasonStart(): Date {
  const now = new Date();
  return addDays(now, -((now.getDay() + 1) % 7));
}

export function makeLeague(core: LeagueNeeds, app: AppStore) {
  const save = (league: LeagueRecord) => void app.store.set("league", league);
  const tierOf = ({ tier }: LeagueRecord) => TIERS.find(({ id }) => id === tier) ?? TIERS[0];

  /** Returns the league record, after closing the last season if its week is over. */
  function state(): LeagueRecord {
    const season = dateKey(seasonStart());
    const league = app.state.league;
    if (!league) {
      const first = { season, tier: 1, points: 0, history: [], lastResult: null };
      app.state.league = first;
      save(first);
      return first;
    }
    // a clock that is set back, as on a flight west, doesn't end the season
    if (league.season < season || !isDayKey(league.season)) closeSeason(league, season);
    else if (league.season > dateKey(addDays(seasonStart(), 7))) {
      league.season = season; // the clock was wrong when that season began
      save(league);
    }
    return league;
  }

  function closeSeason(league: LeagueRecord, next: string): void {
    const { season, points } = league;
    const { id: tier, up, down } = tierOf(league);
    const promoted = up > 0 && points >= up;
    const demoted = !promoted && points < down;
    const result = promoted ? "promoted" : demoted ? "demoted" : "stayed";
    league.tier = tier + Number(promoted) - Number(demoted);
    league.points = 0;
    league.season = next;
    league.history = [{ season, points, tier, result }, ...league.history].slice(0, HISTORY_LENGTH);
    league.lastResult = { result, tier: league.tier, season };
    save(league);
    for (const award of TIER_AWARDS.slice(0, league.tier - 1)) core.achievements.unlock(award);
  }

  /** Milliseconds until the season ends. */
  function endsIn(): number {
    return Math.max(0, addDays(keyToDate(state().season), 7).getTime() - Date.now());
  }

  /** Adds a game's points to the week. Returns how many were added. */
  function add(points: number): number {
    const league = state();
    const added = Math.max(0, Math.round(points) || 0);
    league.points += added;
    save(league);
    if (added > 0) core.cloud?.score(league.points);
    return added;
  }

  /**
   * Returns the week's table: the player among simulated rivals, which differ by season, tier and
   * player. Rivals start the week with 15 % of their final points, and gain the rest steadily.
   */
  function table(): LeagueRow[] {
    const league = state();
    const { name, country, uid } = app.state.profile;
    const draw = rng(`league|${league.season}|${league.tier}|${uid}`);
    const progress = clamp((Date.now() - keyToDate(league.season).getTime()) / WEEK_MS, 0, 1);
    const { up } = tierOf(league);
    const target = up > 0 ? up : TOP_TIER_TARGET;
    const names = draw.shuffle(RIVAL_NAMES.split(" ")).slice(0, RIVALS);
    const countries = RIVAL_COUNTRIES.split(" ");
    const rows = names.map((rival, i) => {
      const power = 0.3 + draw() * 0.95;
      const jitter = 0.9 + draw() * 0.2;
      const reached = Math.round(target * power * (0.15 + 0.85 * progress) * jitter);
      return {
        id: `bot-${i}`,
        name: rival,
        country: draw.pick(countries),
        points: reached,
        me: false,
      };
    });
    const me = { name: name || core.t("you"), country: country || "", points: league.points };
    rows.push({ id: uid, ...me, me: true });
    return rows
      .sort((a, b) => b.points - a.points || Number(a.me) - Number(b.me))
      .map((row, i) => ({ ...row, rank: i + 1 }));
  }

  function clearLastResult(): void {
    const { league } = app.state;
    if (!league) return;
    league.lastResult = null;
    save(league);
  }

  return { tiers: TIERS, tier: () => tierOf(state()), state, table, endsIn, add, clearLastResult };
}
