import type { GameAbout } from "../../core/game/about";
import type { GameConfig } from "../../core/game/game-shell";
import type { Strings } from "../../core/language/locale";
import type { STR } from "../../core/language/texts";
import { Tavrin } from "../../core/tavrin";
import { makePlayClock } from "../time/play-clock";
import { makeFinish } from "./finish";
import { type Word, words } from "./words";

export type CoreKey = keyof (typeof STR)["en"];

/** A page's text lookup: a key that neither the page nor the core has fails the type check. */
export type PageText<Key extends string> = (
  key: Key | Word | CoreKey,
  vars?: Record<string, unknown>,
) => string;

/** The text lookup of a page with these texts: `TextOf<typeof texts>`. */
export type TextOf<Texts extends { en: object }> = PageText<keyof Texts["en"] & string>;

export type PageOptions = Pick<GameConfig, "mood" | "accentSoft" | "scroll" | "cardSpeed">;

/**
 * Opens a game's page: boots the core, sets up the page shell with the game's texts, and reads from
 * the address whether this is a daily.
 */
export function openPage<Key extends string>(
  about: GameAbout,
  texts: Strings<Key>,
  options: PageOptions = {},
) {
  Tavrin.boot({});
  Tavrin.strings(words);
  const ctx = Tavrin.game({
    id: about.id,
    name: about.name,
    accent: about.color,
    strings: texts,
    ...options,
  });
  const day = about.daily === false ? null : dailyDay();
  const clock = makePlayClock();
  return {
    about,
    ctx,
    t: Tavrin.t as PageText<Key>,
    /** The day whose challenge is played; null for an ordinary game. */
    day,
    /** The time played, which is saved with the game. */
    clock,
    /** Call it when a new game starts. Removes the last result, and restarts the clock from 0. */
    begin(): void {
      ctx.begin();
      clock.start();
    },
    /** Call it when a finished game continues. Removes its result, and lets the clock run on. */
    goOn(): void {
      ctx.begin();
      clock.goOn();
    },
    /** Ends the game. */
    finish: makeFinish(ctx, clock, day),
  };
}

export type GamePage<Key extends string = never> = ReturnType<typeof openPage<Key>>;

/** The day whose challenge the page's address asks for; null for an ordinary game. */
function dailyDay(): string | null {
  try {
    return new URLSearchParams(location.search).get("daily") || null;
  } catch {
    return null;
  }
}

/**
 * The random numbers for a game: `Math.random`, or on a daily those of its day. `tags` name a
 * separate stream of the same day.
 */
export const dayDraws = ({ about, day }: GamePage, ...tags: (string | number)[]): (() => number) =>
  day === null ? Math.random : Tavrin.daily(about.id, [day, ...tags].join("|")).rng;

/**
 * Tells the player if the day's challenge is already recorded; it can still be played again. `say`
 * turns the short result into a sentence.
 */
export function tellAlreadyDone(
  id: string,
  day: string | null,
  say = (label: string) => label,
): void {
  if (day === null || !Tavrin.stats.dailyDone(id, day)) return;
  const label = Tavrin.stats.dailyOf(day)[id]?.label;
  Tavrin.ui.toast({ icon: "check", title: Tavrin.t("dailyDone"), sub: label && say(label) });
}

/** Calls `go` at once, or asks the player first if the game under way would be lost. */
export function askFirst(
  atStake: boolean,
  title: string,
  go: () => void,
  onCancel?: () => void,
): void {
  if (!atStake) go();
  else Tavrin.ui.confirm({ title, body: Tavrin.t("resetWarn"), onOk: go, onCancel });
}
