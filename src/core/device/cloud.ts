import { NAMES } from "../language/names";
import type { StatsRecord } from "../player/state";
import { NS, type RawStorage } from "../player/storage";
import type { GamesPlugin } from "./phone-shell";

export interface CloudPlayer {
  authenticated: boolean; // signed in to the games service
  name?: string;
}

export interface BoardRow {
  rank: number;
  name: string; // may be empty
  score: number;
  me: boolean;
}

/**
 * The result of looking for the player's save. `kept`: this device keeps its own progress. `empty`:
 * there is no usable save. `restored`: the save is now in storage, and the page is reloading.
 * `failed`: the service can't be reached, or storage is full.
 */
export type CloudOutcome = "kept" | "empty" | "restored" | "failed";

const SAVE_NAME = "progress";
const SAVE_VERSION = 1; // of the save's format
const TOP_ROWS = 10;
const NAME_LENGTH = 40;
/** Storage key: set while an install that began without progress hasn't read the cloud yet. */
const UNSEEN = "cloudUnseen";
/** Its value after the player erased everything, which the cloud most likely still has. */
const ERASED = "erased";

/**
 * Saves all progress in the games service's cloud, and puts the week's points on its leaderboard.
 *
 * An install that began without progress must not replace the player's old save with its few
 * records. It pushes nothing until it has read the cloud, however many pages that takes.
 */
export function makeCloud(plugin: GamesPlugin, raw: RawStorage, reload: () => void) {
  const store = raw.open("app");
  let player: CloudPlayer = { authenticated: false };
  let isSettled = false; // false while looking for a save, and after restoring one
  let pushed = ""; // the last save that this page has pushed

  if (raw.fresh) store.set(UNSEEN, true);
  const isUnseen = () => store.has(UNSEEN);

  /** A player who is signing in right now wants the progress from the cloud. */
  async function restore(record: unknown, isSigningIn: boolean): Promise<CloudOutcome> {
    if (isRecord(record)) player = { ...record, authenticated: record.authenticated === true };
    if (!player.authenticated || !raw.works || !isUnseen()) return "kept";
    if (!isSigningIn && store.get(UNSEEN) === ERASED) {
      store.remove(UNSEEN); // the next push replaces the save
      return "kept";
    }
    const save = await plugin.load({ name: SAVE_NAME });
    if (!isUnseen()) return "kept"; // another page of the app was faster
    const texts = textsOf(isRecord(save) ? save.data : null);
    if (!texts) return "empty"; // `UNSEEN` stays, so that a newer version's save is never replaced

    const played = playsIn(raw.get(STATS)) > playsIn(texts.get(STATS));
    if (texts.size && !played) {
      for (const [key, text] of texts) raw.set(key, text);
      for (const [key, text] of texts) if (raw.get(key) !== text) return "failed"; // storage is full
    }
    store.remove(UNSEEN);
    if (!texts.size) return "empty";
    if (played) return "kept";
    raw.seal();
    reload();
    return "restored";
  }

  /** Finds out who the player is, and restores their save if this install needs it. */
  async function look(ask: () => Promise<unknown>, isSigningIn = false): Promise<CloudOutcome> {
    isSettled = false;
    let outcome: CloudOutcome = "failed";
    try {
      outcome = await restore(await ask(), isSigningIn);
    } catch {
      // a later page tries again
    }
    isSettled = outcome !== "restored";
    return outcome;
  }

  const ready = look(() => plugin.status());

  async function signIn(): Promise<CloudPlayer> {
    await ready;
    await look(() => plugin.signIn(), true);
    return player;
  }

  /** Erases everything on this device, and stops the next start from restoring it. */
  function wipe(): void {
    const mark = isUnseen() ? store.get(UNSEEN) : ERASED;
    raw.wipe();
    store.set(UNSEEN, mark);
  }

  /** Saves the progress if it has changed. */
  async function push(): Promise<boolean> {
    if (!isSettled || !player.authenticated || !raw.works || isUnseen()) return false;
    const keys: Record<string, string | null> = {};
    for (const key of raw.keys()) if (isOurs(key)) keys[key] = raw.get(key);
    const data = JSON.stringify({ v: SAVE_VERSION, keys });
    if (data === pushed) return false;
    pushed = data;
    const saved = await succeeds(() =>
      plugin.save({ name: SAVE_NAME, data, description: NAMES.plus }),
    );
    if (!saved) pushed = "";
    return saved;
  }

  /** Puts the week's points on the leaderboard. */
  async function score(points: number): Promise<boolean> {
    if (!player.authenticated || !plugin.submitScore || !(points > 0)) return false;
    return succeeds(() => plugin.submitScore?.({ score: Math.round(points) }));
  }

  /** The week's best players, and the player if not among them; null without a leaderboard. */
  async function top(): Promise<BoardRow[] | null> {
    if (!player.authenticated || !plugin.loadScores) return null;
    try {
      const board = await plugin.loadScores({ max: TOP_ROWS });
      if (!isRecord(board)) return [];
      const entries: unknown[] = Array.isArray(board.rows) ? board.rows : [];
      const rows = entries.map(boardRow).filter((row): row is BoardRow => row !== null);
      rows.sort((a, b) => a.rank - b.rank);
      const mine = boardRow(board.me);
      if (mine && !rows.some((row) => row.me)) rows.push({ ...mine, me: true });
      return rows;
    } catch {
      return null;
    }
  }

  /** Opens the service's own leaderboard screen. */
  async function board(): Promise<boolean> {
    if (!player.authenticated || !plugin.showLeaderboard) return false;
    return succeeds(() => plugin.showLeaderboard?.({}));
  }

  return {
    ready,
    get player() {
      return player;
    },
    signIn,
    wipe,
    push,
    score,
    top,
    board,
  };
}

export type Cloud = ReturnType<typeof makeCloud>;

/**
 * Saves whenever the page is hidden, since a hidden page may be closed without another event. Its
 * listeners are added after those for the page's own hooks, so that the save includes what they
 * store.
 */
export function keepInCloud(cloud: Cloud, weekPoints: () => number): void {
  document.addEventListener("visibilitychange", () => {
    if (document.visibilityState === "hidden") cloud.push();
  });
  window.addEventListener("pagehide", () => cloud.push());
  // the points of games that were played signed out or offline
  cloud.ready.then(() => cloud.score(weekPoints()));
}

const STATS = `${NS}.app.stats`;

const isOurs = (key: string) => key.startsWith(`${NS}.`);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null;

function parse(text: unknown): unknown {
  try {
    return JSON.parse(String(text));
  } catch {
    return null;
  }
}

/** The stored texts in a save, by key; null if a newer version of the app made the save. */
function textsOf(data: unknown): Map<string, string> | null {
  const save = parse(data);
  if (!isRecord(save)) return new Map();
  if (Number(save.v) > SAVE_VERSION) return null;
  const keys = save.v === SAVE_VERSION && isRecord(save.keys) ? save.keys : {};
  const isText = (entry: [string, unknown]): entry is [string, string] =>
    isOurs(entry[0]) && typeof entry[1] === "string";
  return new Map(Object.entries(keys).filter(isText));
}

/** The number of games played, from a stored stats record. */
function playsIn(stats: string | null | undefined): number {
  const record = parse(stats) as StatsRecord | null;
  return Number(record?.plays) || 0;
}

async function succeeds(call: () => unknown): Promise<boolean> {
  try {
    await call();
    return true;
  } catch {
    return false;
  }
}

function boardRow(entry: unknown): BoardRow | null {
  if (!isRecord(entry)) return null;
  const rank = Math.floor(Number(entry.rank));
  const score = Math.floor(Number(entry.score));
  if (!(rank >= 1 && score >= 0)) return null;
  const name = typeof entry.name === "string" ? entry.name.trim().slice(0, NAME_LENGTH) : "";
  return { rank, name, score, me: entry.me === true };
}
