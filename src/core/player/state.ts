import { LANGS, type Lang } from "../language/locale";
import { randomId } from "../random";
import type { RawStorage, Store } from "./storage";

export interface Settings {
  lang: Lang;
  theme: string; // auto, light, dark
  motion: string; // auto, on, off
  sfx: boolean;
  music: boolean;
  haptics: boolean;
  cardBack: string; // carpet, termeh
  cardSpeed: string; // slow, normal, fast
  pinned: string[]; // game ids, in the order they were pinned
  colors: string; // colour theme of every page
  // only used by the home page, and absent until it first stores them
  palette?: string;
  mascot?: string;
  gameView?: string;
  gameSort?: string;
  gameCat?: string;
  gamePeople?: string;
  pinHint?: boolean;
  awardSort?: string;
  awardView?: string;
}

export interface Profile {
  name: string;
  country: string; // region code or empty
  uid: string; // anonymous, created on the device; only sent with the player's own cloud save
}

export interface GameStats {
  plays: number;
  wins: number;
  timeMs: number;
  best: Record<string, number>;
}

/** The first result of a game's daily challenge, including any fields that the game adds. */
export interface DailyRecord {
  at: number; // ms since the epoch
  label?: string; // short result, shown in lists
  win?: boolean;
  [field: string]: unknown;
}

export interface DayTotals {
  p: number; // plays
  t: number; // ms played
  w: number; // wins
  g: string[]; // ids of the games played
}

export interface StatsRecord {
  plays: number;
  timeMs: number;
  byGame: Record<string, GameStats>;
  daily: Record<string, Record<string, DailyRecord>>; // day key -> game id -> result
  streak: { count: number; best: number; last: string };
  days?: Record<string, DayTotals>; // today and the 14 days before
}

export interface SeasonResult {
  season: string;
  points: number;
  tier: number;
  result: string; // promoted, demoted, stayed
}

export interface LeagueRecord {
  season: string; // day key of the Saturday that began it
  tier: number; // 1 to 5
  points: number;
  history: SeasonResult[]; // newest first
  lastResult: { result: string; tier: number; season: string } | null;
}

export interface AppState {
  settings: Settings;
  profile: Profile;
  coins: number;
  unlocks: string[]; // "mascot.<key>" and "palette.<key>"
  achievements: Record<string, number>; // id -> ms since the epoch
  stats: StatsRecord;
  league: LeagueRecord | null;
  counters: Record<string, number>;
}

export interface AppStore {
  /** The store of the namespace "app". */
  store: Store;
  /** This object stays the same as long as the page lives; only its fields are replaced. */
  state: AppState;
  reloadState(): void;
  /**
   * Changes a record that another open page may also have changed. It reads the stored value, lets
   * `fn` modify it or return a new one, and stores the result.
   */
  mutate<K extends keyof AppState>(
    key: K,
    // biome-ignore lint/suspicious/noConfusingVoidType: changing the value in place is the other way
    fn: (value: AppState[K]) => AppState[K] | void,
  ): AppState[K];
  saveSettings(): void;
  /**
   * Stores the statistics after the current script has run, since the end of a game changes them
   * several times.
   */
  saveStats(): void;
}

export function makeAppStore(raw: RawStorage): AppStore {
  const store = raw.open("app");

  const defaults = (): Settings => ({
    lang: deviceLang(),
    theme: "auto",
    motion: "auto",
    sfx: true,
    music: true,
    haptics: true,
    cardBack: "carpet",
    cardSpeed: "normal",
    pinned: [],
    colors: "default",
  });
  /** Reads a record and makes it usable, whatever is stored. */
  const read = <T>(key: keyof AppState, empty: T): T => filled(store.get(key), empty);
  function readSettings(): Settings {
    const settings = read("settings", defaults());
    if (!LANGS.includes(settings.lang)) settings.lang = deviceLang();
    return settings;
  }
  const readProfile = (uid: string) => read("profile", { name: "", country: "", uid });
  function readStats(): StatsRecord {
    const stats: StatsRecord = read("stats", {
      plays: 0,
      timeMs: 0,
      byGame: {},
      daily: {},
      streak: { count: 0, best: 0, last: "" },
    });
    fillEach(stats.byGame, () => ({ plays: 0, wins: 0, timeMs: 0, best: {} }));
    for (const { best } of Object.values(stats.byGame)) onlyNumbers(best);
    if ("days" in stats) stats.days = filled(stats.days, {});
    fillEach(stats.days ?? {}, () => ({ p: 0, t: 0, w: 0, g: [] }));
    return stats;
  }
  function readLeague(): LeagueRecord | null {
    const none: LeagueRecord = { season: "", tier: 1, points: 0, history: [], lastResult: null };
    const league = read("league", none);
    return league.season ? league : null;
  }

  /** Read on first use, because it grows with every daily and most games start without it. */
  let stats: StatsRecord | null = null;
  let isStatsStale = false; // another page may have changed what is stored

  const state: AppState = {
    settings: readSettings(),
    profile: readProfile(""),
    coins: read("coins", 0),
    unlocks: read("unlocks", []),
    achievements: read("achievements", {}),
    get stats() {
      if (!stats || (isStatsStale && store.get("stats"))) stats = readStats();
      isStatsStale = false;
      return stats;
    },
    set stats(record) {
      stats = record;
    },
    league: readLeague(),
    counters: onlyNumbers(read("counters", {})),
  };
  if (!state.profile.uid) {
    state.profile.uid = randomId();
    store.set("profile", state.profile);
  }

  let hasUnsavedStats = false;
  function saveStatsNow(): void {
    if (hasUnsavedStats) store.set("stats", state.stats);
    hasUnsavedStats = false;
  }

  function saveStats(): void {
    hasUnsavedStats = true;
    void Promise.resolve().then(saveStatsNow);
  }

  function reloadState(): void {
    saveStatsNow();
    state.settings = readSettings();
    state.profile = readProfile(state.profile.uid);
    state.coins = read("coins", 0);
    state.unlocks = read("unlocks", []);
    state.achievements = read("achievements", {});
    state.counters = onlyNumbers(read("counters", {}));
    isStatsStale = true;
    state.league = readLeague() ?? state.league;
  }

  const mutate: AppStore["mutate"] = (key, fn) => {
    const stored = store.get<AppState[typeof key] | null>(key, null);
    if (stored !== null && kindOf(stored) === kindOf(state[key])) state[key] = stored;
    const changed = fn(state[key]);
    if (changed !== undefined) state[key] = changed as AppState[typeof key];
    return store.set(key, state[key]);
  };

  return {
    store,
    state,
    reloadState,
    mutate,
    saveSettings: () => void store.set("settings", state.settings),
    saveStats,
  };
}

const kindOf = (value: unknown) => (Array.isArray(value) ? "list" : typeof value);

/**
 * Returns the stored value, or `empty` if it is of another type. Missing fields of a record are
 * added. This way pages still start if a record is damaged or comes from another version.
 */
function filled<T>(stored: unknown, empty: T): T {
  if (empty === null) return stored as T;
  if (stored === null || kindOf(stored) !== kindOf(empty)) return empty;
  if (kindOf(stored) === "object") {
    const record = stored as Record<string, unknown>;
    for (const [key, value] of Object.entries(empty ?? {})) {
      record[key] = filled(record[key], value);
    }
  }
  return stored as T;
}

/** Makes the stored results of one day usable. */
export function readDay(stored: unknown): Record<string, DailyRecord> {
  const day = filled(stored, {});
  fillEach(day, () => ({ at: 0 }));
  return day;
}

/** Makes every entry of a map usable. */
function fillEach<T>(map: Record<string, T>, empty: () => T): void {
  for (const key of Object.keys(map)) map[key] = filled(map[key], empty());
}

/** Removes everything that isn't a number from a map of numbers. */
function onlyNumbers(map: Record<string, number>): Record<string, number> {
  for (const key of Object.keys(map)) if (typeof map[key] !== "number") delete map[key];
  return map;
}

/**
 * The device's first language, or English if the app doesn't have it. Of Chinese it has only the
 * simplified script.
 */
function deviceLang(): Lang {
  let tag = "";
  try {
    tag = String(navigator.languages?.[0] ?? navigator.language ?? "").toLowerCase();
  } catch {
    return "fa";
  }
  if (tag === "zh" || /^zh-(cn|sg|hans)/.test(tag)) return "zh";
  const known = /^(\w+)/.exec(tag)?.[1];
  return LANGS.find((lang) => lang === known && lang !== "zh") ?? "en";
}
