/*
 * Describes the game as plain data: its category, its names and summaries in nine languages, its
 * colours and its dates. The awards are passed on from their own module, so both can be imported
 * from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The award texts quote the game's name, in Polish in an inflected form, so a new name here has to
 * be carried over there. A new language needs an entry in both modules.
 */
export const about: GameAbout = {
  id: "petgame",
  cat: "skill",
  people: 1,
  name: {
    fa: "بازی حیوانات خانگی",
    en: "Pet Game",
    zh: "宠物游戏",
    de: "Tierspiel",
    es: "Juego para mascotas",
    pl: "Gra dla zwierząt",
    fr: "Jeu pour animaux",
    ar: "لعبة الحيوانات الأليفة",
    hi: "पालतू खेल",
  },
  summary: {
    fa: "برای گربه‌ها، سگ‌ها و کوچولوها: موش و حشره و پروانه می‌دوند و با یک لمس می‌ترکند.",
    en: "For cats, dogs and little ones: mice, bugs and butterflies run about, and a touch pops them.",
    zh: "给猫咪、狗狗和小宝宝玩：老鼠、甲虫和蝴蝶到处跑，一碰就消失。",
    de: "Für Katzen, Hunde und Kleinkinder: Mäuse, Käfer und Schmetterlinge flitzen umher und verpuffen beim Antippen.",
    es: "Para gatos, perros y peques: ratones, escarabajos y mariposas corretean y desaparecen al tocarlos.",
    pl: "Dla kotów, psów i maluchów: myszki, żuczki i motyle biegają po ekranie i pryskają od dotyku.",
    fr: "Pour les chats, les chiens et les tout-petits : souris, coccinelles et papillons détalent et éclatent quand on les touche.",
    ar: "للقطط والكلاب والصغار: فئران وخنافس وفراشات تركض هنا وهناك، وتفرقع عند لمسها.",
    hi: "बिल्लियों, कुत्तों और नन्हे बच्चों के लिए: चूहे, कीड़े और तितलियाँ दौड़ते हैं, और छूते ही फुर्र हो जाते हैं।",
  },
  color: "#005050",
  soft: "#E3EFEE",
  added: "2026-11-15",
  updated: "2026-11-15",
  daily: false,
};
