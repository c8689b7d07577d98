/*
 * Describes the game as plain data: its id, category, colours, dates, and a name and summary in
 * nine languages. It also passes on `awards`, so an importer gets both from one module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Each summary spells out the number of pieces, in Persian digits in `fa`, and nothing ties it to
 * `PIECES`. A change to the set of pieces therefore means editing all nine texts.
 */
export const about: GameAbout = {
  id: "corners",
  cat: "board",
  people: 2,
  name: {
    fa: "گوشه‌به‌گوشه",
    en: "Corner to Corner",
    zh: "角对角",
    de: "Ecke an Ecke",
    es: "Esquina a esquina",
    pl: "Róg w róg",
    fr: "Coin à coin",
    ar: "زاوية بزاوية",
    hi: "कोने से कोना",
  },
  summary: {
    fa: "۲۱ تکه را طوری بچین که فقط از گوشه به هم برسند و بیشتر از حریف صفحه را بپوشان.",
    en: "Lay 21 pieces so that they touch only at their corners, and cover more of the board than your rival.",
    zh: "让 21 个拼块只以角相接，比对手盖住更多格子。",
    de: "Leg 21 Teile so, dass sie sich nur an den Ecken berühren, und bedecke mehr Felder als dein Gegner.",
    es: "Coloca 21 piezas que solo se toquen por las esquinas y cubre más tablero que tu rival.",
    pl: "Układaj 21 elementów tak, by stykały się tylko rogami, i zakryj więcej pól niż rywal.",
    fr: "Pose 21 pièces qui ne se touchent que par les coins, et couvre plus de cases que ton rival.",
    ar: "ضع 21 قطعة لا تتلامس إلا بزواياها، وغطِّ من اللوحة أكثر من خصمك.",
    hi: "21 टुकड़े ऐसे रखें कि सिर्फ़ कोनों से छुएँ, और प्रतिद्वंद्वी से ज़्यादा खाने ढकें।",
  },
  color: "#88008C",
  soft: "#F3DDF4",
  added: "2026-11-15",
  updated: "2026-11-15",
};
