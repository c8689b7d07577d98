/*
 * Describes the dice game for listings, with its names and summaries in nine languages, and passes
 * on its awards from the same module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The id is also what the engine test gives to daily(), so changing it may change the daily games.
 * The summaries promise one to three bots, which fits the two to four sides that the test deals;
 * people stays at 2 because it leaves the bots out.
 */
export const about: GameAbout = {
  id: "revivevur",
  cat: "board",
  people: 2,
  name: {
    fa: "rozaviz",
    en: "Revivevur",
    zh: "骰子大陆",
    de: "Würfelland",
    es: "Tierra de dados",
    pl: "Krainy kości",
    fr: "Terres de dés",
    ar: "أرض النرد",
    hi: "पासों का देश",
  },
  summary: {
    fa: "با تاس به همسایه‌ها حمله کن و همهٔ نقشه را بگیر. با یک تا سه ربات یا دونفره.",
    en: "Attack your neighbours with dice and take the whole map. Against one to three bots, or two players.",
    zh: "用骰子进攻邻居，占领整张地图。对战一到三个机器人，或双人对战。",
    de: "Greif mit Würfeln deine Nachbarn an und erobere die ganze Karte. Gegen ein bis drei Bots oder zu zweit.",
    es: "Ataca a tus vecinos con dados y conquista todo el mapa. Contra uno, dos o tres bots, o entre dos.",
    pl: "Atakuj sąsiadów kośćmi i zajmij całą mapę. Z jednym, dwoma lub trzema botami albo we dwoje.",
    fr: "Attaque tes voisins aux dés et prends toute la carte. Contre un à trois bots, ou à deux joueurs.",
    ar: "هاجم جيرانك بالنرد واستولِ على الخريطة كلها. ضد روبوت واحد إلى ثلاثة روبوتات، أو بين لاعبَين.",
    hi: "पासों से पड़ोसियों पर हमला करें और पूरा नक़्शा जीतें। एक से तीन बॉट के साथ या दो खिलाड़ी।",
  },
  color: "#0030FC",
  soft: "#E0E6FF",
  added: "2026-11-15",
  updated: "2026-11-15",
};
