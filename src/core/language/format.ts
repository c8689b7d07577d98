import { keyToDate, pad2 } from "../days";
import type { AppStore } from "../player/state";
import { localeOf } from "./locale";

interface FormatNeeds {
  t(key: string): string;
}

const FA_DIGITS = "۰۱۲۳۴۵۶۷۸۹";
const ZERO = 48; // the code of "0"

const DAY = 86400; // seconds
const AGO_UNITS: [Intl.RelativeTimeFormatUnit, number][] = [
  ["year", 365 * DAY],
  ["month", 30 * DAY],
  ["week", 7 * DAY],
  ["day", DAY],
  ["hour", 3600],
  ["minute", 60],
];

interface When {
  t: number; // ms since the epoch
  day: boolean; // a whole day rather than a moment
}

/** Parses a day key or an ISO time in UTC; null for anything else. */
export function parseWhen(text: string): When | null {
  if (/^\d{4}-\d\d-\d\d$/.test(text)) return { t: keyToDate(text).getTime(), day: true };
  if (!/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?Z$/.test(text)) return null;
  const t = Date.parse(text);
  return Number.isNaN(t) ? null : { t, day: false };
}

/**
 * Whether the browser supports the characters that isolate text from its surroundings. Web views of
 * 2018 don't, and even reverse the digits of a figure. They are recognised by a CSS property that
 * they lack.
 */
const supportsIsolates = (): boolean =>
  typeof CSS === "undefined" || CSS.supports("aspect-ratio", "1");

export function makeFormat(core: FormatNeeds, app: AppStore) {
  const locale = () => localeOf(app.state.settings.lang);

  /** The text of a value, with Persian digits if the interface is Persian. */
  function num(value: unknown): string {
    const text = String(value);
    if (app.state.settings.lang !== "fa") return text;
    // boards call this for every cell: a plain loop avoids a function call for each digit
    let written = "";
    for (let i = 0; i < text.length; i++) {
      const digit = text.charCodeAt(i) - ZERO;
      written += digit >= 0 && digit <= 9 ? FA_DIGITS[digit] : text[i];
    }
    return written;
  }

  /** A number with the language's decimal separator, and all of its decimals or only `places`. */
  const decimal = (value: number, places?: number): string =>
    num(places === undefined ? value : value.toFixed(places)).replace(".", locale().point);

  /** Makes a text read from left to right everywhere, even between right-to-left words. */
  const fromLeft = (text: string): string =>
    supportsIsolates() ? `\u2066${text}\u2069` : `\u200f\u202a${text}\u202c\u200f`;

  /**
   * Joins figures that belong together, such as 5 / 3 or 47 – 44, or the names of the players they
   * belong to. The first one is always on the left, even between right-to-left words.
   */
  function pair(parts: readonly unknown[], between = " / "): string {
    if (locale().dir !== "rtl") return parts.map(num).join(between);
    if (!supportsIsolates()) return fromLeft(parts.map(num).join(`\u200e${between}\u200e`));
    // otherwise, right-to-left names would swap places
    const alone = (part: string) => (/\p{L}/u.test(part) ? `\u2068${part}\u2069` : part);
    return fromLeft(parts.map((part) => alone(num(part))).join(between));
  }

  /** A duration as a clock shows it: 0:59, 12:34, 1:00:00. */
  function time(ms: number): string {
    const seconds = Math.max(0, Math.floor(ms / 1000));
    const hours = Math.floor(seconds / 3600);
    const minutes = Math.floor(seconds / 60) % 60;
    const tail = pad2(seconds % 60);
    return num(hours > 0 ? `${hours}:${pad2(minutes)}:${tail}` : `${minutes}:${tail}`);
  }

  /** A duration in whole minutes, or in whole hours from one hour on. */
  function duration(ms: number): string {
    const minutes = Math.round(ms / 60000);
    if (minutes < 60) return `${num(minutes)} ${core.t("minutes")}`;
    return `${num(Math.floor(minutes / 60))} ${core.t("hours")}`;
  }

  function exactDate(when: string): string {
    const parsed = parseWhen(when);
    if (!parsed) return "";
    const style = { dateStyle: "medium", timeStyle: "short" } as const;
    try {
      return new Intl.DateTimeFormat(locale().date, parsed.day ? {} : style).format(parsed.t);
    } catch {
      return num(when.slice(0, 10));
    }
  }

  /** How long ago something was, in words. Day keys are compared by calendar days, not by hours. */
  function ago(when: string, now: number = Date.now()): string {
    const parsed = parseWhen(when);
    if (!parsed) return "";
    let seconds = Math.max(0, (now - parsed.t) / 1000);
    if (parsed.day) {
      const midnight = new Date(now).setHours(0, 0, 0, 0);
      seconds = Math.max(0, Math.round((midnight - parsed.t) / 1000 / DAY)) * DAY;
    }
    try {
      const words = new Intl.RelativeTimeFormat(locale().tag, { numeric: "auto" });
      for (const [unit, length] of AGO_UNITS) {
        if (parsed.day && length < DAY) break;
        if (length <= seconds) return words.format(-Math.floor(seconds / length), unit);
      }
      return words.format(0, parsed.day ? "day" : "second");
    } catch {
      return exactDate(when);
    }
  }

  return { num, decimal, fromLeft, pair, time, duration, ago, exactDate };
}
