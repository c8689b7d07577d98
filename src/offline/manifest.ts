/*
 * Composes the web app manifest as a plain object from the app's names, the page colour and the
 * list of games. Texts in several languages start as pairs of language code and text, and
 * localized() turns them into the records that manifests expect. English stands in the plain
 * fields, and the other languages stand beside it in the fields ending in "_localized". Paths are
 * relative, so the app can be served from any folder.
 */
import type { GameAbout } from "../core/game/about";
import { type Lang, localeOf } from "../core/language/locale";
import { NAMES } from "../core/language/names";
import { LIGHT_PAGE } from "../core/look/theme";

/** The languages, besides English, in which launchers show the names of games. */
const SHORTCUT_LANGS: Lang[] = ["fa", "zh", "de", "es"];

/**
 * English is missing here because the manifest's plain description has it. Each text puts in the
 * name that suits its language: appPersian for Persian, app for Chinese, German and Spanish, and
 * collection for the rest. A language added here needs nothing else in the manifest.
 */
const DESCRIPTIONS: [Lang, string][] = [
  ["fa", `مجموعه‌بازی ${NAMES.appPersian}: رایگان، متن‌باز، بدون تبلیغ، بدون ردیاب، کاملاً آفلاین.`],
  ["zh", `${NAMES.app} 游戏合集：免费、开源、无广告、无追踪，完全离线。`],
  [
    "de",
    `Spielesammlung ${NAMES.app}: kostenlos, Open Source, ohne Werbung, ohne Tracker, komplett offline.`,
  ],
  [
    "es",
    `Colección de juegos ${NAMES.app}: gratis, de código abierto, sin anuncios, sin rastreadores, totalmente sin conexión.`,
  ],
  [
    "pl",
    `Kolekcja gier ${NAMES.collection}: darmowa, otwartoźródłowa, bez reklam, bez śledzenia, w pełni offline.`,
  ],
  [
    "fr",
    `Collection de jeux ${NAMES.collection} : gratuite, libre, sans pub, sans pisteurs, entièrement hors ligne.`,
  ],
  [
    "ar",
    `مجموعة ألعاب ${NAMES.collection}: مجانية، مفتوحة المصدر، بلا إعلانات ولا تتبّع، وتعمل كليًا دون اتصال.`,
  ],
  ["hi", `${NAMES.collection} खेल संग्रह: मुफ़्त, ओपन सोर्स, बिना विज्ञापन, बिना ट्रैकर, पूरी तरह ऑफ़लाइन।`],
];

/** A text in several languages, in the form that manifests use. */
function localized(texts: [Lang, string][]) {
  // Keyed by the locale's tag, not by the app's own language code. If two codes shared a tag, the
  // later pair would replace the earlier one.
  const all: Record<string, { value: string; lang: string; dir: string }> = {};
  for (const [code, value] of texts) {
    // The direction goes with every text, because the manifest as a whole is declared as left to
    // right and a Persian or Arabic text would otherwise inherit that.
    const { tag, dir } = localeOf(code);
    all[tag] = { value, lang: tag, dir };
  }
  return all;
}

/**
 * A size of 192 gives "192x192", so the picture has to be square. The shortcuts pass no purpose;
 * it is then undefined, and JSON.stringify leaves such a field out.
 */
const picture = (src: string, size: number, purpose?: "any" | "maskable") => ({
  src,
  sizes: `${size}x${size}`,
  type: "image/png",
  purpose,
});

/**
 * The web app manifest. It is the same for all languages: the device picks the name. The launcher
 * offers the given games as shortcuts under the app's icon.
 */
export const manifest = (games: GameAbout[]) => ({
  id: "./",
  name: NAMES.app,
  short_name: NAMES.app,
  description: `${NAMES.app} game collection: free, open source, no ads, no trackers, fully offline.`,
  name_localized: localized([["fa", NAMES.appPersian]]),
  short_name_localized: localized([["fa", NAMES.appPersian]]),
  description_localized: localized(DESCRIPTIONS),
  lang: "en",
  dir: "ltr",
  start_url: "./",
  scope: "./",
  display: "standalone",
  display_override: ["window-controls-overlay", "standalone", "fullscreen"],
  orientation: "any",
  background_color: LIGHT_PAGE,
  theme_color: LIGHT_PAGE,
  categories: ["games"],
  icons: [
    picture("icon-192.png", 192, "any"),
    picture("icon-512.png", 512, "any"),
    picture("icon-maskable-512.png", 512, "maskable"),
  ],
  shortcuts: games.map(({ id, name }) => ({
    name: name.en,
    name_localized: localized(SHORTCUT_LANGS.map((lang) => [lang, name[lang]])),
    url: `games/${id}/index.html?from=shortcut`,
    icons: [picture(`games/${id}/icon-192.png`, 192)],
  })),
});
