/*
 * Holds the icons and texts of the game's three awards as data, with a title and a sub text in
 * seven languages. The conditions aren't checked here: `result` in `page.ts` decides which keys a
 * finished match earns.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The keys have to match the strings that `result` in `page.ts` lists, so rename both together.
 * They add up: a win against the hard bot with black on 0, 7, 56 and 63 earns the three at once.
 * The corners award also needs a match against the bot, at whatever level.
 */
export const awards: AwardRows = {
  "rv-win": {
    icon: "medal",
    title: {
      fa: "برگردان",
      en: "Flipper",
      zh: "翻转者",
      de: "Umdreher",
      es: "Volteador",
      ar: "قالب الأقراص",
      hi: "पलटू",
    },
    sub: {
      fa: "یک بازی ریورسی را از هوش مصنوعی ببر",
      en: "Win a reversi match against the AI",
      zh: "在黑白棋中战胜 AI",
      de: "Gewinne eine Partie Reversi gegen die KI",
      es: "Gana una partida de reversi contra la IA",
      ar: "اربح مباراة ريفرسي ضد الذكاء الاصطناعي",
      hi: "रिवर्सी में AI को हराएँ",
    },
  },
  "rv-hard": {
    icon: "brain",
    title: {
      fa: "دورزن",
      en: "Outflanker",
      zh: "包抄高手",
      de: "Überflügler",
      es: "Maestro del flanco",
      ar: "سيد الالتفاف",
      hi: "घेराबंदी के उस्ताद",
    },
    sub: {
      fa: "ریورسی را در سطح سخت از هوش مصنوعی ببر",
      en: "Beat the hard AI at reversi",
      zh: "在黑白棋中战胜困难 AI",
      de: "Schlag die schwere KI im Reversi",
      es: "Vence a la IA difícil al reversi",
      ar: "اهزم الذكاء الاصطناعي الصعب في ريفرسي",
      hi: "रिवर्सी में कठिन AI को हराएँ",
    },
  },
  "rv-corners": {
    icon: "crown",
    title: {
      fa: "چهار گوشه",
      en: "Four corners",
      zh: "四角尽占",
      de: "Vier Ecken",
      es: "Las cuatro esquinas",
      ar: "الزوايا الأربع",
      hi: "चारों कोने",
    },
    sub: {
      fa: "ریورسی را با هر چهار گوشه ببر",
      en: "Win at reversi holding all four corners",
      zh: "占住四个角并赢下黑白棋",
      de: "Gewinne Reversi mit allen vier Ecken",
      es: "Gana al reversi con las cuatro esquinas",
      ar: "اربح في ريفرسي وأنت تملك الزوايا الأربع",
      hi: "चारों कोने अपने पास रखकर रिवर्सी जीतें",
    },
  },
};
