/*
 * Imitates a phone's games service in the browser, including slow and failing answers. Its whole
 * state is one JSON entry in local storage, so pages of the same origin share it. The plugin's
 * methods go through `answer`, which applies the chosen behaviour, while `readService` and
 * `changeService` reach the state directly and at once.
 */
import type { GamesPlugin } from "../core/device/phone-shell";

/** The state of the games service that all phones of this browser share, and how it behaves. */
export interface Service {
  signedIn: boolean;
  answers: "fast" | "slowly" | "with errors";
  /** The saved progress; null for none. */
  save: string | null;
  score: number;
}

const KEY = "games service";
const SLOW_MS = 5000;
const RIVALS = ["Ada", "بهار", "Chidi", "Dana", "Emre", "Fen", "Gita", "Hugo", "", "Jun"];

/** Makes a stand-in for the platform's games service. */
export function makeGames(storage = window.localStorage): GamesPlugin {
  // The behaviour is read at the start of each call, so a switch takes effect from the next one. A
  // failing call rejects before `value` runs and therefore changes nothing.
  async function answer<T>(value: (service: Service) => T): Promise<T> {
    const service = readService(storage);
    if (service.answers === "slowly") await new Promise((done) => setTimeout(done, SLOW_MS));
    if (service.answers === "with errors") throw new Error("The games service is out of reach.");
    return value(service);
  }
  // The stored state is read afresh inside `changeService`, after the wait, so changes made
  // meanwhile are merged and not overwritten by an old copy.
  const change = (changes: Partial<Service>) => answer(() => changeService(changes, storage));
  const status = () =>
    answer(({ signedIn }) => ({ authenticated: signedIn, name: signedIn ? "Developer" : "" }));

  return {
    status,
    async signIn() {
      // Signing in takes two answers in a row, so about 10 seconds when the service is slow.
      await change({ signedIn: true });
      return status();
    },
    load: () => answer(({ save }) => (save === null ? null : { data: save })),
    save: ({ data }) => change({ save: data }),
    submitScore: ({ score }) => change({ score }),
    // Rivals fall by 300 per rank, from 4000 to 1300 for the tenth. The player's rank stays 57
    // whatever the score.
    loadScores: () =>
      answer(({ score }) => ({
        rows: RIVALS.map((name, i) => ({ rank: i + 1, name, score: 4000 - 300 * i, me: false })),
        me: { rank: 57, name: "Developer", score },
      })),
    showLeaderboard: () => answer(() => console.info("The service shows its leaderboard.")),
  };
}

export function readService(storage = window.localStorage): Service {
  const stored = JSON.parse(storage.getItem(KEY) ?? "{}") as Partial<Service>;
  // Stored fields come last and win over the defaults, so an entry that lacks a field, or no entry
  // at all, still gives a complete state.
  return { signedIn: true, answers: "fast", save: null, score: 0, ...stored };
}

export function changeService(changes: Partial<Service>, storage = window.localStorage): void {
  storage.setItem(KEY, JSON.stringify({ ...readService(storage), ...changes }));
}
