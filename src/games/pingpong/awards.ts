/*
 * Holds the titles and descriptions of the three awards as plain data; the conditions for earning
 * them are in the game's page.ts.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The keys have to match the ids that page.ts returns from `awards` and `matchAwards`. A win
 * against the hard bot gives both "pp-win" and "pp-hard". The 20 in the texts of "pp-rally"
 * repeats `LONG_RALLY`, so a new limit means changing it in all seven languages here. Hits of both
 * players count towards it, but the serve does not, since the engine raises `hits` only when a
 * paddle returns the ball.
 */
export const awards: AwardRows = {
  "pp-win": {
    icon: "trophy",
    title: {
      fa: "سرویس برنده",
      en: "Winning serve",
      zh: "制胜发球",
      de: "Siegreicher Aufschlag",
      es: "Saque ganador",
      ar: "إرسال الفوز",
      hi: "जीत की सर्विस",
    },
    sub: {
      fa: "یک مسابقهٔ پینگ‌پنگ را از ربات ببر",
      en: "Win a Ping Pong match against the bot",
      zh: "在乒乓球中赢机器人一场",
      de: "Gewinne ein Pingpong-Match gegen den Bot",
      es: "Gana un partido de ping-pong contra el bot",
      ar: "اربح مباراة تنس الطاولة ضد الروبوت",
      hi: "पिंग पोंग में बॉट से एक मैच जीतें",
    },
  },
  "pp-hard": {
    icon: "brain",
    title: {
      fa: "دست‌های فرز",
      en: "Quick hands",
      zh: "眼疾手快",
      de: "Flinke Hände",
      es: "Manos rápidas",
      ar: "يدان سريعتان",
      hi: "तेज़ हाथ",
    },
    sub: {
      fa: "پینگ‌پنگ را در سطح سخت از ربات ببر",
      en: "Beat the hard bot at Ping Pong",
      zh: "在乒乓球中战胜困难机器人",
      de: "Schlag den schweren Bot im Pingpong",
      es: "Gana un partido de ping-pong al bot difícil",
      ar: "اهزم الروبوت الصعب في تنس الطاولة",
      hi: "पिंग पोंग में कठिन बॉट को हराएँ",
    },
  },
  "pp-rally": {
    icon: "flame",
    title: {
      fa: "رالی بلند",
      en: "Long rally",
      zh: "多拍相持",
      de: "Langer Ballwechsel",
      es: "Peloteo largo",
      ar: "تبادل طويل",
      hi: "लंबी रैली",
    },
    sub: {
      fa: "در پینگ‌پنگ یک رالی ۲۰ ضربه‌ای بازی کن",
      en: "Play a 20-hit rally in Ping Pong",
      zh: "在乒乓球中打出 20 拍的回合",
      de: "Spiel im Pingpong einen Ballwechsel mit 20 Schlägen",
      es: "Haz un peloteo de 20 golpes en un partido de ping-pong",
      ar: "العب تبادلًا من 20 ضربة في تنس الطاولة",
      hi: "पिंग पोंग में 20 शॉट की रैली खेलें",
    },
  },
};
