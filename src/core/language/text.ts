import { own } from "../own";
import type { AppStore } from "../player/state";
import { type ByLang, type Lang, LOCALES, type Locale, localeOf } from "./locale";

/** Hooks that a page can set on `Tavrin`. */
interface TextNeeds {
  pageTitle?: () => string;
  onLangChange?: () => void;
}

type Table = Record<string, string>;
export type Vars = Record<string, unknown>;

/** Texts for which the store edition has a variant. Its key is the same, with "Plus" at the end. */
const BRAND_KEYS = ["appName", "welcomeTitle", "welcomeSub", "aboutText", "privacyNone", "youSub"];

/** `plus` is true in the store edition. */
export function makeText(core: TextNeeds, app: AppStore, coreTexts: ByLang<Table>, plus: boolean) {
  /** Newest first, the core's last. A language is only read when one of its texts is needed. */
  const tables: Partial<ByLang<Table>>[] = [coreTexts];

  const locale = (): Locale => localeOf(app.state.settings.lang);

  /** Adds a page's texts; they are looked up before the core's. */
  function strings(table: Partial<ByLang<Table>>): void {
    tables.unshift(table);
  }

  function find(key: string): string {
    // English comes before Persian: a missing translation must not show right-to-left text
    for (const lang of [app.state.settings.lang, "en", "fa"] as Lang[]) {
      for (const table of tables) {
        const texts = own(table, lang) && table[lang];
        if (texts && own(texts, key)) return texts[key];
      }
    }
    return key;
  }

  /** The text of a key in the current language. `{name}` in the text is replaced by `vars.name`. */
  function t(key: string, vars?: Vars): string {
    let text = find(plus && BRAND_KEYS.includes(key) ? `${key}Plus` : key);
    if (vars) {
      for (const name of Object.keys(vars)) text = text.split(`{${name}}`).join(String(vars[name]));
    }
    return text;
  }

  function applyLang(): void {
    const { tag, dir } = locale();
    document.documentElement.lang = tag;
    document.documentElement.dir = dir;
    try {
      if (core.pageTitle) document.title = core.pageTitle();
    } catch {
      // the page keeps its title
    }
  }

  function setLang(code: string): void {
    app.state.settings.lang = localeOf(code).code;
    app.saveSettings();
    applyLang();
    core.onLangChange?.();
  }

  return {
    plus,
    locales: (): Locale[] => LOCALES.slice(),
    isRtl: (): boolean => locale().dir === "rtl",
    /** The current language's tag for the date formatter. */
    dateLocale: (): string => locale().date,
    strings,
    t,
    applyLang,
    setLang,
  };
}
