/*
 * Holds the bowling game's entry as plain data, with its name and summary in nine languages, and
 * passes on its awards, so that both can be imported from one place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The page makes two score cards and `BALL_COLORS` has two entries, so a larger `people` would
 * need more of both.
 */
export const about: GameAbout = {
  id: "bowling",
  cat: "skill",
  people: 2,
  name: {
    fa: "بولینگ",
    en: "Bowling",
    zh: "保龄球",
    de: "Bowling",
    es: "Bolos",
    pl: "Kręgle",
    fr: "Bowling",
    ar: "البولينغ",
    hi: "बॉलिंग",
  },
  summary: {
    fa: "انگشتت را بکش، به توپ پیچ بده و هر ده پین را بینداز.",
    en: "Swipe, spin the ball and knock down all ten pins.",
    zh: "滑动出球，加上旋转，击倒全部十个球瓶。",
    de: "Wische, gib der Kugel Drall und räume alle zehn Pins ab.",
    es: "Desliza, dale efecto a la bola y tira los diez bolos.",
    pl: "Przesuń palcem, podkręć kulę i zbij wszystkie dziesięć kręgli.",
    fr: "Balaie l’écran, donne de l’effet à la boule et renverse les dix quilles.",
    ar: "مرّر إصبعك وأدر الكرة وأسقط القوارير العشر كلها.",
    hi: "स्वाइप करें, गेंद घुमाएँ और दसों पिन गिराएँ।",
  },
  color: "#3C4F9A",
  soft: "#E3E6F4",
  added: "2026-10-18",
  updated: "2026-10-18",
};
