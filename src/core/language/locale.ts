export const LANGS = ["fa", "en", "zh", "de", "es", "pl", "fr", "ar", "hi"] as const;
export type Lang = (typeof LANGS)[number];

/** A value for each of the nine languages. */
export type ByLang<T> = Record<Lang, T>;
/** Texts by key, in each of the nine languages. */
export type Strings<Key extends string = string> = ByLang<Record<Key, string>>;

export interface Locale {
  code: Lang;
  label: string; // the language's own name
  dir: "rtl" | "ltr";
  tag: string; // for the document, relative times, region names and sorting
  date: string; // for the date formatter
  point: string; // decimal separator
}

/** In the order of the language pickers. Arabic and Hindi dates use Latin digits, as games do. */
export const LOCALES: readonly Locale[] = [
  { code: "fa", label: "فارسی", dir: "rtl", tag: "fa", date: "fa-IR-u-ca-persian", point: "٫" },
  { code: "en", label: "English", dir: "ltr", tag: "en", date: "en-US", point: "." },
  { code: "zh", label: "中文", dir: "ltr", tag: "zh-Hans", date: "zh-CN", point: "." },
  { code: "de", label: "Deutsch", dir: "ltr", tag: "de", date: "de-DE", point: "," },
  { code: "es", label: "Español", dir: "ltr", tag: "es", date: "es-ES", point: "," },
  { code: "pl", label: "Polski", dir: "ltr", tag: "pl", date: "pl-PL", point: "," },
  { code: "fr", label: "Français", dir: "ltr", tag: "fr", date: "fr-FR", point: "," },
  { code: "ar", label: "العربية", dir: "rtl", tag: "ar", date: "ar-u-nu-latn", point: "." },
  { code: "hi", label: "हिन्दी", dir: "ltr", tag: "hi", date: "hi-IN-u-nu-latn", point: "." },
];

const PERSIAN = LOCALES[0] as Locale;

/** The locale with this code; Persian for unknown codes. */
export const localeOf = (code: string): Locale =>
  LOCALES.find((locale) => locale.code === code) ?? PERSIAN;
