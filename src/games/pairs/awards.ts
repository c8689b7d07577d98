/*
 * Defines the three awards of the pairs game as data, each with an icon, a title and a line saying
 * how to earn it. No condition is tested here: `ending()` in result.ts decides when a finished
 * table earns one.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The keys are the ids that `ending()` passes to `achievements.unlock`, so renaming one here means
 * renaming it there. Any finished table earns "pr-win", and one of 36 cards also earns "pr-big".
 * The limit for "pr-sharp" is `perfect()` in the engine, which rounds up: 12 moves for 16 cards,
 * 18 for 24.
 */
export const awards: AwardRows = {
  "pr-win": {
    icon: "grid",
    title: {
      fa: "همه جفت شدند",
      en: "All paired",
      zh: "全部配对",
      de: "Alle Paare",
      es: "Todo emparejado",
      ar: "اكتملت الأزواج",
      hi: "सबकी जोड़ी बनी",
    },
    sub: {
      fa: "یک میز جفت‌ها را تمام کن",
      en: "Clear a table of Pairs",
      zh: "完成一局翻牌配对",
      de: "Räume in „Paare“ einen Tisch ab",
      es: "Completa una mesa de Parejas",
      ar: "أكمل طاولة في الأزواج",
      hi: "जोड़ियों की एक मेज़ पूरी करें",
    },
  },
  "pr-big": {
    icon: "crown",
    title: {
      fa: "سی‌وشش کارت",
      en: "Thirty-six cards",
      zh: "三十六张牌",
      de: "Sechsunddreißig Karten",
      es: "Treinta y seis cartas",
      ar: "ست وثلاثون ورقة",
      hi: "छत्तीस पत्ते",
    },
    sub: {
      fa: "میز ۶×۶ جفت‌ها را تمام کن",
      en: "Clear the 6×6 table in Pairs",
      zh: "完成 6×6 的翻牌配对",
      de: "Räume in „Paare“ den 6×6-Tisch ab",
      es: "Completa la mesa de 6×6 de Parejas",
      ar: "أكمل طاولة 6×6 في الأزواج",
      hi: "जोड़ियों में 6×6 की मेज़ पूरी करें",
    },
  },
  "pr-sharp": {
    icon: "brain",
    title: {
      fa: "حافظهٔ تیز",
      en: "Sharp memory",
      zh: "好记性",
      de: "Gutes Gedächtnis",
      es: "Buena memoria",
      ar: "ذاكرة حادة",
      hi: "तेज़ याददाश्त",
    },
    sub: {
      fa: "جفت‌ها را با حداکثر یک‌ونیم حرکت برای هر جفت تمام کن",
      en: "Finish Pairs in 1.5 moves a pair or fewer",
      zh: "平均每对不超过 1.5 步完成翻牌配对",
      de: "Schaffe „Paare“ mit höchstens 1,5 Zügen pro Paar",
      es: "Termina Parejas con 1,5 movimientos por pareja o menos",
      ar: "أنهِ الأزواج بحركة ونصف لكل زوج أو أقل",
      hi: "हर जोड़ी पर 1.5 या कम चालों में जोड़ियों की मेज़ पूरी करें",
    },
  },
};
