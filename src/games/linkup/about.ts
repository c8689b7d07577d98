/*
 * Describes the game as plain data: its id, category, number of people, colours, dates, and texts
 * in nine languages. The page hands this object to openPage. The awards are passed on from their
 * own module, so both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * name and summary hold the same nine languages, so a new language needs an entry in both.
 */
export const about: GameAbout = {
  id: "linkup",
  cat: "board",
  people: 4,
  name: {
    fa: "پل‌بند",
    en: "Link Up",
    zh: "连桥",
    de: "Brückenschlag",
    es: "Enlaces",
    pl: "Połączenia",
    fr: "Liaisons",
    ar: "الوصل",
    hi: "कड़ी जोड़ो",
  },
  summary: {
    fa: "زودتر از رنگ دیگر دو لبه‌ات را با پل به هم برسان. دونفره، چهارنفره یا با ربات.",
    en: "Link your two edges before the other colour does. For two, for four, or versus the bot.",
    zh: "抢在对方之前连通你的两条边。可双人、四人或对战机器人。",
    de: "Verbinde deine beiden Ränder vor der anderen Farbe. Zu zweit, zu viert oder gegen den Bot.",
    es: "Une tus dos bordes antes que el otro color. Entre dos, entre cuatro o contra el bot.",
    pl: "Połącz swoje krawędzie, zanim zrobi to drugi kolor. We dwoje, we czworo albo z botem.",
    fr: "Relie tes deux bords avant l’autre couleur. À deux, à quatre ou contre le bot.",
    ar: "صِل حافتيك قبل اللون الآخر. بين لاعبَين أو أربعة أو ضد الروبوت.",
    hi: "दूसरे रंग से पहले अपने दोनों किनारे जोड़ें। दो या चार खिलाड़ी, या बॉट के साथ।",
  },
  color: "#245890",
  soft: "#DEE6EE",
  added: "2026-10-25",
  updated: "2026-10-25",
};
