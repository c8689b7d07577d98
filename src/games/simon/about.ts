/*
 * Gives the game's listing entry, with its names, summaries, colours and dates, and passes on its
 * awards, so one import supplies both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * page.ts draws the day's sequence and result.ts looks up the best result under this `id`, so it
 * has to stay the same even if a name changes. The `fa` name also goes into the shared result.
 */
export const about: GameAbout = {
  id: "simon",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "سایمون",
    en: "Echo",
    zh: "闪灯记忆",
    de: "Echo",
    es: "Eco",
    pl: "Echo",
    fr: "Écho",
    ar: "الصدى",
    hi: "गूँज",
  },
  summary: {
    fa: "چراغ‌ها را ببین، نت‌ها را بشنو و زنجیره‌ای را که مدام بلندتر می‌شود تکرار کن.",
    en: "Watch the lights, hear the notes and repeat a sequence that keeps growing.",
    zh: "看灯光、听音符，重复越来越长的顺序。",
    de: "Sieh die Lichter, hör die Töne und wiederhole eine Folge, die immer länger wird.",
    es: "Mira las luces, escucha las notas y repite una secuencia que no deja de crecer.",
    pl: "Patrz na światła, słuchaj dźwięków i powtarzaj coraz dłuższą sekwencję.",
    fr: "Regarde les lumières, écoute les notes et répète une suite toujours plus longue.",
    ar: "راقب الأضواء واسمع النغمات وكرّر تسلسلًا يطول باستمرار.",
    hi: "रोशनी देखें, सुर सुनें और लगातार बढ़ते क्रम को दोहराएँ।",
  },
  color: "#2C64FC",
  soft: "#E1E9FF",
  added: "2026-10-24",
  updated: "2026-10-24",
};
