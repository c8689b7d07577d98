/*
 * Holds the listing data for the raid game: its id, its texts in nine languages, its colours and
 * its dates, and passes on the awards next to it. The ship drawing also reads `color`, for the
 * oval on the hull, so a new value changes the game itself. Each summary spells out the number of
 * stages as text, which does not follow `STAGES`.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

export const about: GameAbout = {
  id: "starraid",
  cat: "skill",
  people: 1,
  name: {
    fa: "یورش",
    en: "Star Raid",
    zh: "星际突袭",
    de: "Sternenangriff",
    es: "Asalto estelar",
    pl: "Gwiezdny najazd",
    fr: "Raid stellaire",
    ar: "غارة النجوم",
    hi: "अंतरिक्ष धावा",
  },
  summary: {
    fa: "در نه مرحله مهاجم‌ها و ناوهای فرمانده را بزن و سر راه سفینه‌ات را ارتقا بده.",
    en: "Shoot down raiders and flagships through nine stages, and upgrade your ship on the way.",
    zh: "闯过九关，击落入侵者和旗舰，一路升级飞船。",
    de: "Schieß in neun Etappen Angreifer und Flaggschiffe ab und rüste dein Schiff unterwegs auf.",
    es: "Derriba invasores y naves insignia en nueve fases y mejora tu nave por el camino.",
    pl: "Zestrzeliwuj najeźdźców i okręty flagowe w dziewięciu etapach, ulepszając po drodze statek.",
    fr: "Abats pillards et vaisseaux amiraux sur neuf étapes, et améliore ton vaisseau en route.",
    ar: "أسقط الغزاة وسفن القيادة عبر تسع مراحل، وطوّر سفينتك في الطريق.",
    hi: "नौ चरणों में हमलावरों और मुख्य यानों को गिराएँ और रास्ते में अपना यान अपग्रेड करें।",
  },
  color: "#133DE7",
  soft: "#E3E8FC",
  added: "2026-11-04",
  updated: "2026-11-04",
};
