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
 * How a look for the player's save ended: nothing to restore (kept), none that can be used (empty),
 * written into storage with the page reloading (restored), the service out of reach (failed).
 */
export type CloudOutcome = "kept" | "empty" | "restored" | "failed";

const NAME = "progress";
const VERSION = 1; // of the save's form
const TOP_ROWS = 10;
const NAME_LENGTH = 40;
/** Stored as long as an install that began without progress has not seen what the cloud holds. */
const UNSEEN = "cloudUnseen";
/** Its value after the player erased everything: what the cloud holds is most likely just that. */
const ERASED = "erased";

/**
 * Keeps the whole progress in the games service's cloud, and the week's points on its leaderboard.
 *
 * An install that began without progress must not put its few records over the player's old save:
 * it pushes nothing until it has read the cloud, however many pages that takes.
 */
export function makeCloud(plugin: GamesPlugin, raw: RawStorage, reload: () => void) {
  const store = raw.open("app");
  let player: CloudPlayer = { authenticated: false };
  let settled = false; // no look is under way, and none has restored a save
  let pushed = ""; // the save as it was last pushed from this page

  if (raw.fresh) store.set(UNSEEN, true);
  const unseen = () => store.has(UNSEEN);

  /** `asked` says that the player signs in now, and so wants what the cloud holds. */
  async function restore(record: unknown, asked: boolean): Promise<CloudOutcome> {
    if (isRecord(record)) player = { ...record, authenticated: record.authenticated === true };
    if (!player.authenticated || !raw.works || !unseen()) return "kept";
    if (!asked && store.get(UNSEEN) === ERASED) {
      store.remove(UNSEEN); // the next push replaces it
      return "kept";
    }
    const save = await plugin.load({ name: NAME });
    if (!unseen()) return "kept"; // another page of the app was faster
    const texts = textsOf(isRecord(save) ? save.data : null);
    if (!texts) return "empty"; // still unseen, so that this install never replaces it

    const played = playsIn(raw.get(STATS)) > playsIn(texts.get(STATS));
    if (texts.size && !played) {
      for (const [key, text] of texts) raw.set(key, text);
      for (const [key, text] of texts) if (raw.get(key) !== text) return "failed"; // no room
    }
    store.remove(UNSEEN);
    if (!texts.size) return "empty";
    if (played) return "kept";
    raw.seal();
    reload();
    return "restored";
  }

  /** Learns who the player is, and restores their save where this install needs it. */
  async function look(ask: () => Promise<unknown>, asked = false): Promise<CloudOutcome> {
    settled = false;
    let outcome: CloudOutcome = "failed";
    try {
      outcome = await restore(await ask(), asked);
    } catch {
      // a later page looks again
    }
    settled = outcome !== "restored";
    return outcome;
  }

  const ready = look(() => plugin.status());

  async function signIn(): Promise<CloudPlayer> {
    await ready;
    await look(() => plugin.signIn(), true);
    return player;
  }

  /** Erases everything here, and keeps the next start from taking it back out of the cloud. */
  function wipe(): void {
    const mark = unseen() ? store.get(UNSEEN) : ERASED;
    raw.wipe();
    store.set(UNSEEN, mark);
  }

  /** Saves the progress when it changed. */
  async function push(): Promise<boolean> {
    if (!settled || !player.authenticated || !raw.works || unseen()) return false;
    const keys: Record<string, string | null> = {};
    for (const key of raw.keys()) if (isOurs(key)) keys[key] = raw.get(key);
    const data = JSON.stringify({ v: VERSION, keys });
    if (data === pushed) return false;
    pushed = data;
    const saved = await succeeds(() => plugin.save({ name: NAME, data, description: NAMES.plus }));
    if (!saved) pushed = "";
    return saved;
  }

  /** Puts the week's points on the leaderboard. */
  async function score(points: number): Promise<boolean> {
    if (!player.authenticated || !plugin.submitScore || !(points > 0)) return false;
    return succeeds(() => plugin.submitScore?.({ score: Math.round(points) }));
  }

  /** The week's best, then the player's own row when it is not among them; null without a board. */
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
 * Saves whenever the page is hidden, since a hidden page may end without another word. Listens after
 * the page's own hooks, so that the save holds what they store.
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

/** The stored texts in a save by key; null when a newer version of the app made the save. */
function textsOf(data: unknown): Map<string, string> | null {
  const save = parse(data);
  if (!isRecord(save)) return new Map();
  if (Number(save.v) > VERSION) return null;
  const keys = save.v === VERSION && isRecord(save.keys) ? save.keys : {};
  const isText = (entry: [string, unknown]): entry is [string, string] =>
    isOurs(entry[0]) && typeof entry[1] === "string";
  return new Map(Object.entries(keys).filter(isText));
}

/** How many games a stored stats record counts. */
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
