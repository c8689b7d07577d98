import type { ByLang } from "../language/locale";
import type { IconName } from "../look/icons";

/** What the collection knows of a game without opening it. */
export interface GameAbout {
  /** Lower-case letters and hyphens; names the folder, the stored data and the daily seeds. */
  id: string;
  cat: "puzzle" | "board" | "cards" | "skill";
  /** The most people who can play together on one phone. */
  people: 1 | 2 | 4;
  name: ByLang<string>;
  /** One short sentence: what the player does, and the main modes. */
  summary: ByLang<string>;
  /** The accent, `#RRGGBB`. */
  color: string;
  /** A light tint of it. */
  soft: string;
  /** Day key on which the game joined. */
  added: string;
  /** Day key of the last change that a player can see. */
  updated: string;
  /** Scripts of its own that the page loads before engine and page script, by stem. */
  files?: string[];
  /** Scripts of its own that the page loads between engine and page script, by stem. */
  between?: string[];
  /** Can be played between two phones. */
  link?: true;
  /** Has no daily challenge. */
  daily?: false;
}

/** A game's awards in their order, by id: `<prefix>-<name>`, the prefix naming the game. */
export type AwardRows = Record<string, AwardRow>;

/** An award: its title and, in one sentence, the condition that earns it. */
export interface AwardRow {
  icon: IconName;
  title: ByLang<string>;
  sub: ByLang<string>;
}
