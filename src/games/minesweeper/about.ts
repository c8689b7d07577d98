/*
 * Describes minesweeper as plain data: its category, names, summaries and colours. It also passes
 * on the game's awards, so both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` have the same nine languages as keys. The summary promises three sizes, a
 * custom one and boards that need no guessing, so its texts depend on those rules.
 */
export const about: GameAbout = {
  id: "minesweeper",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "مین‌روب",
    en: "Minesweeper",
    zh: "扫雷",
    de: "Minesweeper",
    es: "Buscaminas",
    pl: "Saper",
    fr: "Démineur",
    ar: "كاسحة الألغام",
    hi: "माइनस्वीपर",
  },
  summary: {
    fa: "همهٔ خانه‌های بی‌مین را باز کن؛ سه اندازه و اندازهٔ دلخواه، بدون حدس زدن.",
    en: "Open every cell without a mine: three sizes and your own, no guessing needed.",
    zh: "翻开所有没有地雷的格子：三种大小，也可自定义，不用猜。",
    de: "Öffne alle Felder ohne Mine: drei Größen und deine eigene, ganz ohne Raten.",
    es: "Abre todas las casillas sin mina: tres tamaños y el tuyo propio, sin adivinar.",
    pl: "Odkryj wszystkie pola bez min: trzy rozmiary i twój własny, bez zgadywania.",
    fr: "Ouvre toutes les cases sans mine : trois tailles et la tienne, sans jamais deviner.",
    ar: "افتح كل الخانات الخالية من الألغام: ثلاثة أحجام وحجم من اختيارك، بلا تخمين.",
    hi: "बिना सुरंग वाले सारे खाने खोलें: तीन आकार और अपना मनचाहा, बिना अंदाज़ा लगाए।",
  },
  color: "#E4A853",
  soft: "#F9EDD8",
  added: "2026-09-05",
  updated: "2026-11-08",
};
