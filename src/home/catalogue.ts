import type { GameAbout } from "../core/game/about";
import type { Lang } from "../core/language/locale";
import { Tavrin } from "../core/tavrin";

type Names = Partial<Record<Lang, string>>;

/** A game in the catalogue file. Fields that an older or newer file may lack are optional. */
export interface GameEntry
  extends Pick<GameAbout, "id" | "color" | "soft" | "added" | "link" | "daily"> {
  cat: string;
  people?: number; // maximum number of players on one phone; 1 when missing
  name: Names;
  summary: Names;
  updated?: string; // same as `added` when missing
  path: string; // the game's page, relative to the home page
  icon: string;
}

/** The games in catalogue order; empty until the catalogue is read. */
export const GAMES: GameEntry[] = [];
export let loadError = false;

/** Reads the catalogue into `GAMES`. It never rejects: if it fails, it sets `loadError`. */
export async function loadCatalogue(): Promise<void> {
  try {
    const { games } = (await fetchJson("games.json")) as { games: GameEntry[] };
    GAMES.push(...games);
  } catch {
    loadError = true;
  }
}

/** Avoids `fetch`, which can't read the plain files from which native shells may show the pages. */
function fetchJson(url: string): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open("GET", url);
    request.responseType = "json"; // the response is null if it isn't JSON
    request.onload = () => resolve(request.response);
    request.onerror = reject;
    request.send();
  });
}

/** The games that have a daily challenge. */
export const dailyGames = (): GameEntry[] => GAMES.filter((game) => game.daily !== false);

const inLanguage = (texts: Names): string =>
  texts[Tavrin.state.settings.lang] ?? texts.en ?? texts.fa ?? "";

/** A game's name in the current language. */
export const gameName = (game: GameEntry): string => inLanguage(game.name);
/** A game's summary in the current language. */
export const gameSummary = (game: GameEntry): string => inLanguage(game.summary);
