/*
 * Holds the fixed facts about the game, with its name and summary in nine languages, and passes on
 * its awards so that both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

export const about: GameAbout = {
  id: "tower-defence",
  cat: "skill",
  people: 1,
  name: {
    fa: "دفاع از برج",
    en: "Tower Defence",
    zh: "塔防",
    de: "Turm\u00ADverteidigung",
    es: "Defensa de torres",
    pl: "Tower Defence",
    fr: "Défense de tours",
    ar: "دفاع الأبراج",
    hi: "टावर डिफ़ेंस",
  },
  summary: {
    fa: "کنار مسیر برج بساز و در شش نقشه جلوی بیست موج بایست؛ بعد هم موج‌های بی‌پایان.",
    en: "Build towers beside the path and hold off twenty waves on six maps, then endless ones.",
    zh: "在路旁建塔，在六张地图上抵挡二十波敌人，之后还有无尽模式。",
    de: "Baue Türme am Weg und halte auf sechs Karten zwanzig Wellen auf, danach endlos viele.",
    es: "Construye torres junto al camino y frena veinte oleadas en seis mapas, y luego sin fin.",
    pl: "Stawiaj wieże przy drodze i odeprzyj dwadzieścia fal na sześciu mapach, a potem bez końca.",
    fr: "Bâtis des tours le long du chemin et repousse vingt vagues sur six cartes, puis sans fin.",
    ar: "ابنِ الأبراج بجانب المسار وصدّ عشرين موجة في ست خرائط، ثم موجات بلا نهاية.",
    hi: "रास्ते के किनारे टावर बनाएँ और छह नक़्शों पर बीस लहरें रोकें, फिर अंतहीन लहरें।",
  },
  color: "#E07A5F",
  soft: "#FAECE7",
  added: "2026-09-05",
  updated: "2026-09-05",
};
