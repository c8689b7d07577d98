import type { GameAbout } from "../core/game/about";
import type { Lang } from "../core/language/locale";
import { Tavrin } from "../core/tavrin";

type Names = Partial<Record<Lang, string>>;

/** A game as the served catalogue lists it. What an older or newer file may lack is optional. */
export interface GameEntry
  extends Pick<GameAbout, "id" | "color" | "soft" | "added" | "link" | "daily"> {
  cat: string;
  people?: number; // the most who can play together on one phone; 1 when missing
  name: Names;
  summary: Names;
  updated?: string; // counts from `added` when missing
  path: string; // the game's page, relative to the home page
  icon: string;
}

/** The games in catalogue order; empty until the catalogue is read. */
export const GAMES: GameEntry[] = [];
export let loadError = false;

/** Reads the catalogue once; settles in every case and leaves the outcome above. */
export async function loadCatalogue(): Promise<void> {
  try {
    const { games } = (await fetchJson("games.json")) as { games: GameEntry[] };
    GAMES.push(...games);
  } catch {
    loadError = true;
  }
}

/** Native shells may show the pages from plain files, which `fetch` refuses to read. */
function fetchJson(url: string): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open("GET", url);
    request.responseType = "json"; // null when it is none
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
export const gname = (game: GameEntry): string => inLanguage(game.name);
/** A game's summary in the current language. */
export const gsum = (game: GameEntry): string => inLanguage(game.summary);
