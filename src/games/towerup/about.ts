/*
 * Describes a game as plain data: its id, category, number of players, colours and dates, with a
 * name and a summary in nine languages. It also passes on `awards`, so both can be imported from
 * one place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The name and the summary have the same nine language codes, so a new language needs an entry in
 * both. The declared type makes the compiler reject a misspelt field.
 */
export const about: GameAbout = {
  id: "towerup",
  cat: "skill",
  people: 1,
  name: {
    fa: "برج‌ساز",
    en: "Tower Up",
    zh: "叠高楼",
    de: "Turmbau",
    es: "Torre arriba",
    pl: "Wieżowiec",
    fr: "Gratte-ciel",
    ar: "البرج العالي",
    hi: "ऊँचा टावर",
  },
  summary: {
    fa: "هر بلوک را درست روی قبلی بینداز و بلندترین برج را بساز؛ معمولی یا سخت.",
    en: "Drop each sliding block right on the last and build the tallest tower, normal or hard.",
    zh: "把滑动的方块一块块对准叠上去，盖出最高的楼；有普通和困难两种。",
    de: "Setze jeden gleitenden Block genau auf den letzten und baue den höchsten Turm, normal oder schwer.",
    es: "Suelta cada bloque justo sobre el anterior y levanta la torre más alta, en normal o difícil.",
    pl: "Upuszczaj klocek dokładnie na poprzedni i zbuduj najwyższą wieżę, w trybie normalnym lub trudnym.",
    fr: "Lâche chaque bloc pile sur le précédent et bâtis la plus haute tour, en normal ou en difficile.",
    ar: "أسقط كل مكعب فوق سابقه تمامًا وابنِ أعلى برج، في الوضع العادي أو الصعب.",
    hi: "हर खिसकते ब्लॉक को ठीक पिछले पर गिराएँ और सबसे ऊँचा टावर बनाएँ, सामान्य या कठिन।",
  },
  color: "#8458E8",
  soft: "#F0EBFC",
  added: "2026-10-27",
  updated: "2026-10-27",
};
