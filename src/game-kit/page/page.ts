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

/** Starts the page of a game: its frame, its texts and, on a daily, its day. */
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
    /** A new game takes the page: the last result goes, and the time begins at nothing. */
    begin(): void {
      ctx.begin();
      clock.start();
    },
    /** The game that has ended goes on: its result goes, and its time runs again. */
    goOn(): void {
      ctx.begin();
      clock.goOn();
    },
    /** Ends the game. */
    finish: makeFinish(ctx, clock, day),
  };
}

export type GamePage<Key extends string = never> = ReturnType<typeof openPage<Key>>;

/** The day for which the page was opened, as its address says it; null for none. */
function dailyDay(): string | null {
  try {
    return new URLSearchParams(location.search).get("daily") || null;
  } catch {
    return null;
  }
}

/** Chance; on a daily the draws of its day, or of the stream of that day which `tags` name. */
export const dayDraws = ({ about, day }: GamePage, ...tags: (string | number)[]): (() => number) =>
  day === null ? Math.random : Tavrin.daily(about.id, [day, ...tags].join("|")).rng;

/**
 * Tells that the day's challenge is already recorded; it can be played again. `say` makes a sentence
 * of the short result.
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

/** Does it at once, or asks first when the game under way would be lost. */
export function askFirst(
  atStake: boolean,
  title: string,
  go: () => void,
  onCancel?: () => void,
): void {
  if (!atStake) go();
  else Tavrin.ui.confirm({ title, body: Tavrin.t("resetWarn"), onOk: go, onCancel });
}
