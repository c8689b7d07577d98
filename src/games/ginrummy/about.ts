/*
 * Plain data that describes the game: its category, a name and summary in nine languages, and two
 * colours. page.ts opens its page with this object and reuses `color` for its celebration. The
 * awards are exported again from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * Each summary spells out the 100 points that `TARGET` sets in rules.ts, so a new target means
 * editing these texts too.
 */
export const about: GameAbout = {
  id: "ginrummy",
  cat: "cards",
  people: 1,
  name: {
    fa: "جین رامی",
    en: "Gin Rummy",
    zh: "金拉米",
    de: "Gin Rommé",
    es: "Gin Rummy",
    pl: "Gin Rummy",
    fr: "Gin rami",
    ar: "جين رامي",
    hi: "जिन रमी",
  },
  summary: {
    fa: "کارت‌ها را جور کن، ناجورها را کم کن و دست را ببند یا جین کن؛ با ربات تا ۱۰۰ امتیاز.",
    en: "Make melds, cut your deadwood, then knock or go gin; against a bot to 100 points.",
    zh: "组成牌组、减少散牌，然后敲牌或做金；与机器人比到 100 分。",
    de: "Bilde Auslagen, senke deinen Rest, dann klopf oder mach Gin; gegen einen Bot bis 100 Punkte.",
    es: "Haz combinaciones, reduce tus cartas sueltas y cierra o haz gin; contra un bot, a 100 puntos.",
    pl: "Twórz układy, pozbywaj się luźnych kart, potem puknij lub zrób gin; z botem do 100 punktów.",
    fr: "Fais des combinaisons, réduis ton reste, puis frappe ou fais gin ; contre un bot, en 100 points.",
    ar: "اصنع تشكيلات وقلّل المتبقي، ثم اطرق أو حقق جين؛ ضد الروبوت حتى 100 نقطة.",
    hi: "मेल बनाएँ, बेमेल घटाएँ, फिर नॉक या जिन करें; बॉट के साथ 100 अंक तक।",
  },
  color: "#A45C54",
  soft: "#F6E2DF",
  added: "2026-10-22",
  updated: "2026-10-22",
};
