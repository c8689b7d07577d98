/*
 * Holds the icons and translated texts of three awards for beating the AI. It is data only:
 * `settle` in result.ts decides when an award is earned and unlocks it by its key.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The keys must equal the strings that `settle` passes to `achievements.unlock`. The texts also
 * state its conditions, so both must change together: "under 5 minutes" is `FAST_MS`, where
 * 299,999 ms earns the award and 300,000 ms does not, and "without an undo" means that `undos` is
 * 0. One quick win without an undo unlocks all three.
 */
export const awards: AwardRows = {
  "xq-win": {
    icon: "medal",
    title: {
      fa: "آن سوی رود",
      en: "Across the river",
      zh: "过河",
      de: "Über den Fluss",
      es: "Al otro lado del río",
      ar: "عبور النهر",
      hi: "नदी के पार",
    },
    sub: {
      fa: "یک بازی شطرنج چینی را از هوش مصنوعی ببر",
      en: "Beat the AI at Chinese chess",
      zh: "在中国象棋中战胜 AI",
      de: "Schlag die KI im chinesischen Schach",
      es: "Vence a la IA al ajedrez chino",
      ar: "اهزم الذكاء الاصطناعي في الشطرنج الصيني",
      hi: "चीनी शतरंज में AI को हराएँ",
    },
  },
  "xq-fast": {
    icon: "bolt",
    title: {
      fa: "یورش برق‌آسا",
      en: "Swift general",
      zh: "兵贵神速",
      de: "Flinker General",
      es: "General veloz",
      ar: "القائد السريع",
      hi: "फुर्तीला सेनापति",
    },
    sub: {
      fa: "در شطرنج چینی زیر ۵ دقیقه از هوش مصنوعی ببر",
      en: "Beat the AI at Chinese chess in under 5 minutes",
      zh: "5 分钟内在中国象棋中战胜 AI",
      de: "Schlag die KI im chinesischen Schach in weniger als 5 Minuten",
      es: "Vence a la IA al ajedrez chino en menos de 5 minutos",
      ar: "اهزم الذكاء الاصطناعي في الشطرنج الصيني في أقل من 5 دقائق",
      hi: "चीनी शतरंज में AI को 5 मिनट से कम में हराएँ",
    },
  },
  "xq-clean": {
    icon: "shield",
    title: {
      fa: "بی‌عقب‌نشینی",
      en: "No retreat",
      zh: "落子无悔",
      de: "Kein Rückzug",
      es: "Sin retirada",
      ar: "بلا تراجع",
      hi: "पीछे नहीं हटे",
    },
    sub: {
      fa: "در شطرنج چینی بدون برگرداندن حرکت از هوش مصنوعی ببر",
      en: "Beat the AI at Chinese chess without an undo",
      zh: "不悔棋，在中国象棋中战胜 AI",
      de: "Schlag die KI im chinesischen Schach, ohne einen Zug zurückzunehmen",
      es: "Vence a la IA al ajedrez chino sin deshacer",
      ar: "اهزم الذكاء الاصطناعي في الشطرنج الصيني دون تراجع",
      hi: "कोई चाल वापस लिए बिना चीनी शतरंज में AI को हराएँ",
    },
  },
};
