import type { ByLang } from "../language/locale";
import type { IconName } from "../look/icons";

/** What the collection knows about a game without opening its page. */
export interface GameAbout {
  /** Lower-case letters and hyphens. Part of the folder, the storage keys and the daily seeds. */
  id: string;
  cat: "puzzle" | "board" | "cards" | "skill";
  /** How many people can play together on one phone, at most. */
  people: 1 | 2 | 4;
  name: ByLang<string>;
  /** One short sentence: what the player does, and the main modes. */
  summary: ByLang<string>;
  /** The accent, `#RRGGBB`. */
  color: string;
  /** A light tint of the accent, for the home page. */
  soft: string;
  /** Day key of the game's first release. */
  added: string;
  /** Day key of the last change that a player can see. */
  updated: string;
  /** Names, without extension, of the game's scripts that the page loads before the engine. */
  files?: string[];
  /** The same, for scripts loaded after the engine and before the page's own script. */
  between?: string[];
  /** Can be played between two phones. */
  link?: true;
  /** Has no daily challenge. */
  daily?: false;
}

/** A game's awards in order, by id: `<prefix>-<name>`, where the prefix stands for the game. */
export type AwardRows = Record<string, AwardRow>;

/** An award: its title and, in one sentence, the condition that earns it. */
export interface AwardRow {
  icon: IconName;
  title: ByLang<string>;
  sub: ByLang<string>;
}
